import { jsonList } from '../../../core/framework/text/json';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { ViewMgr } from '../../../core/ui/screen/viewMgr';
import { services } from '../../../core/ui/services';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { isMapPopup, plotFor, rabbitOf, walkerOf } from './places';
import { GuideStep } from './steps';

/** How long a finger waits for what has gone (ms): longer in a screen that is open, where something may still go on. */
const Patience = { closed: 4000, open: 12_000 } as const;
/** Nothing comes of a tap: somebody stood in the way, or the place is no good. */
const VAIN_TAPS = 3;
/** What lies beyond the window or under a button is brought into the middle after this. */
const HIDDEN = 500;
const BOOK_TOUR = { guideId: 19, step: 4 };

abstract class PointerStep extends GuideStep {
  /** What is repeated anyway needn't be certain. */
  override get isDeed(): boolean {
    return !this.row.isRepeat;
  }

  protected get canSkip(): boolean {
    return this.row.showSkip > 0;
  }

  override leave(): void {
    super.leave();
    this.guide.pointer.hideView();
  }

  override watch(): void {
    const { pointer } = this.guide;
    if (!services.connection.isConnected) pointer.taps = 0;
    const isVain = pointer.taps >= VAIN_TAPS;
    const patience = !isVain && Mgr.module.isOpen(this.row.moduleId) ? Patience.open : Patience.closed;
    if (this.lasts(isVain || !pointer.isPointing, patience)) this.guide.goBack();
  }
}

/** A finger points at an element of the interface. */
export class ElementStep extends PointerStep {
  override get isInGarden(): boolean {
    const { moduleId } = this.row;
    return moduleId === ModuleId.MainModule || isMapPopup(moduleId);
  }

  override enter(): void {
    const { guideId, step, isClickNext } = this.row;
    const hasVaseArrow = guideId === BOOK_TOUR.guideId && step === BOOK_TOUR.step;
    const target = { look: () => this.look(), isClickNext: isClickNext === 1, hasVaseArrow };
    this.guide.pointer.pointTarget(target, this.canSkip);
    this.guide.mask.hide();
  }

  private look(): GObject | null {
    const { moduleId, targetParms, listItemParams } = this.row;
    const found = moduleId === ModuleId.MainModule ? this.onMainScreen() : this.onScreen();
    return found && targetParms ? Mgr.way.getTargetUI(found, [targetParms], listItemParams || undefined) : found;
  }

  private get names(): string[] {
    return jsonList<string>(this.row.targetName);
  }

  private onMainScreen(): GObject | null {
    const { mainMediator } = Mgr.startModule;
    const { targetId } = this.row;
    return (targetId > 0 ? mainMediator?.getMainIcon(targetId)?.ui : mainMediator?.getUITarget(this.names)) ?? null;
  }

  private onScreen(): GObject | null {
    const { moduleId } = this.row;
    return Mgr.way.getTargetUI(this.guide.viewOf(moduleId) ?? ViewMgr.me.getView(moduleId)?.view ?? null, this.names);
  }
}

/** A finger points at a place of the garden, or at somebody there. */
export class MapStep extends PointerStep {
  private walker: SceneActor | undefined;
  private place: readonly [x: number, y: number] = [0, 0];

  override enter(): void {
    const { row, guide } = this;
    const { isForce, isFollow, offsetX, offsetY } = row;
    guide.mask.hide();
    this.walker = walkerOf(row);
    if (this.walker && isFollow) {
      Mgr.scene.follower = this.walker;
      Mgr.scene.follow();
      guide.pointer.pointActor(this.walker, isForce === 1, this.canSkip);
      return;
    }
    this.walker?.stop();
    const place = this.walker ?? rabbitOf(row) ?? this.ground();
    if (!place) guide.passOver();
    else if (place.mapX > 0 && place.mapY > 0) {
      this.place = [place.mapX, place.mapY];
      guide.pointer.pointMap(...this.place, offsetX, offsetY, isForce === 1, this.canSkip);
    }
  }

  /** The tile of the step; null when its deed is done already. */
  private ground(): { mapX: number; mapY: number } | null {
    const { row } = this;
    if (row.actorType || !row.isForce) return row;
    const plot = plotFor(row, Mgr.data.guide.getGuideCfg(row.guideId, row.step + 1));
    return plot ? { mapX: plot.getMapX(), mapY: plot.getMapY() } : plot === null ? null : row;
  }

  override leave(): void {
    super.leave();
    if (!this.walker) return;
    Mgr.scene.stop();
    Mgr.scene.follower = null;
    this.walker.goOn();
  }

  override watch(): void {
    const { pointer } = this.guide;
    const isHidden = pointer.showing && !pointer.isPointing && !this.walker;
    if (!isHidden) super.watch();
    else if (this.lasts(true, HIDDEN)) {
      this.lasts(false, 0);
      Mgr.scene.move2MapPos(...this.place);
    }
  }
}
