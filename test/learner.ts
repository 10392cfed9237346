import { Mgr } from '../src/core/session/locator/mgr';
import { LayerManager } from '../src/core/ui/layers/layerManager';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { Point } from '../src/engine/display/geometry';
import type { Sprite } from '../src/engine/display/sprite';
import { stage } from '../src/engine/display/stage';
import { SceneHand } from '../src/game/scene/rabbits/sceneHand';
import { Gardener, middleOf } from './gardener';

const LOOK = 300;
const SHOWN = 1000;
const TILE_MIDDLE = 16;

/** Somebody who has never seen the game: he taps what is pointed at, and closes what has opened by itself. */
export class Learner extends Gardener {
  /** The step of the guide that runs, if one does. */
  get step(): string {
    const { guideId, stepId } = Mgr.data.guide;
    return Mgr.guide.isRunning ? `${guideId}_${stepId}` : '';
  }

  /** What the guide shows: the speaker, or the place under the finger. */
  private get shown(): Sprite | undefined {
    const { isVisible, mask, dialog, pointer } = Mgr.guide;
    if (!isVisible || mask.isShown) return undefined;
    if (dialog.showing) return dialog.view.dialog.displayObject;
    return pointer.isPointing ? pointer.view.ctrl.displayObject : undefined;
  }

  /** Answers whether there was anything to tap. */
  async obey(): Promise<boolean> {
    const { shown } = this;
    if (shown) {
      const { x, y } = middleOf(shown);
      stage.tap(x, y);
    } else if (!Mgr.guide.isVisible && Mgr.guide.canShow) await this.closeScreen();
    await this.wait(LOOK);
    return shown !== undefined;
  }

  /** Taps the task card: it rewards what is done, or leads to what is to be done. */
  async followTask(): Promise<void> {
    await this.closeScreens();
    await this.takeReward();
    const card = this.screen(ModuleId.NewPlayerModule);
    if (!card) return;
    await this.tap(card.btn_go, SHOWN);
    const hand = LayerManager.instance.get2dLayerByType('map')!.children.find((child) => child instanceof SceneHand);
    if (hand) await this.work(hand as SceneHand);
    const order = this.screen(ModuleId.OrderModule);
    if (order) await this.tap(order.sureBtn);
    if (this.screen(ModuleId.OrderModule)) await this.growOrdered();
    const price = this.screen(ModuleId.FarmUnlockModule);
    if (price) await this.tap(price.btn_ok);
    await this.closeScreens();
  }

  /** The order stays open while flowers are missing. */
  private async growOrdered(): Promise<void> {
    await this.closeScreens();
    const { orderInfos } = Mgr.data.Main.Order;
    await this.tend(orderInfos[0].target.find(({ id, count }) => Mgr.data.getItemCount(id) < count)?.id);
  }

  /** Sows a little, and waters and picks all there is. */
  private async tend(flowerId?: number): Promise<void> {
    const { Scene } = Mgr.data;
    const plots = Scene.farms.filter(({ isTechnology, canSow }) => canSow && !isTechnology).map(({ farmId }) => farmId);
    for (const id of plots.slice(0, 2)) await this.sow(id, flowerId);
    const dry = Scene.farms.filter(({ canWater }) => canWater).map(({ farmId }) => farmId);
    await this.water(...dry);
    const ripe = Scene.farms.find(({ canReap }) => canReap);
    if (ripe) await this.harvest(ripe.farmId);
  }

  /** Taps what is under the hand, and the first button that opens over a plot. Where nothing opens, the whole field is meant. */
  private async work(hand: SceneHand): Promise<void> {
    const { x, y } = hand.localToGlobal(new Point(0, TILE_MIDDLE));
    stage.tap(x, y);
    await this.wait(SHOWN);
    const { plantView, reapView } = Mgr.sceneView.popups as any;
    if (plantView.isShown) await this.tap(plantView.view.flowe_0);
    else if (reapView.isShown) await this.tap(reapView.view.btn_harvest);
    else if (Mgr.module.getOpenModules().length === 0) await this.tend();
    await this.wait(SHOWN);
  }
}
