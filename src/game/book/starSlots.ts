import type { vaseflowerShowView, vaseStarItem } from '../../../interface/vasebook';
import { GParticle } from '../../core/avatar/gParticle';
import { FixedItemId } from '../../core/config/ids';
import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { Msg } from '../../core/platform/prompt/msg';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { settingList } from '../../core/session/records/setting';
import { LayerManager } from '../../core/ui/layers/layerManager';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import { CoreFunction } from '../../core/ui/screen/coreFunction';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { Ease } from '../../engine/display/ease';
import { Point } from '../../engine/display/geometry';
import { Tween } from '../../engine/display/tween';
import type { Bound } from '../../engine/toolkit/bound';
import { renderImgOrLab } from '../../widgets/render/fit';
import { StarStateEnum } from '../../widgets/render/flowers';
import { renderLoader } from '../../widgets/render/itemIcons';
import type { Star } from './flowerStarInfo';
import { starText } from './starText';

type Slot = Bound<typeof vaseStarItem>;

const SLOTS = [0, 1, 2];
const GAP = 5;
/** The path of the light over a slot whose star opens. */
const LIGHT = { x: 84, y: 27, start: -50, way: 356, ms: 1000 };

const neededLevel = (slot: number) => settingList('StarLevels')[slot];
const starPrice = (slot: number) => settingList('StarPrices')[slot];

/** The three stars of the flower that is shown. */
export class StarSlots {
  private readonly slots: ItemListRender<number, Slot>;
  private flowerId = 0;
  private light: GParticle | null = null;

  constructor(private readonly screen: BaseRender<Bound<typeof vaseflowerShowView>>) {
    this.slots = screen.list(screen.ui.starList, (cell: Slot, slot: number) => this.draw(cell, slot));
    screen.onRelease(() => this.hideLight());
  }

  show(flowerId: number): void {
    this.flowerId = flowerId;
    this.slots.render(SLOTS);
  }

  /** The star in a slot, once it is open. */
  private starIn(slot: number): Star | undefined {
    const star = Mgr.data.Main.Vase.getFlowerStar(this.flowerId)?.getInfo(slot);
    return star?.state ? star : undefined;
  }

  private isReached(slot: number): boolean {
    return (Mgr.data.Main.Bag.getFlower(this.flowerId)?.level ?? 0) >= neededLevel(slot);
  }

  private draw(cell: Slot, slot: number): void {
    const star = this.starIn(slot);
    const isReached = this.isReached(slot);
    cell.status.selectedIndex = star ? 2 : isReached ? 1 : 0;
    cell.desLab3.text = `x${starPrice(slot)}`;
    renderLoader(this.screen.textureMgr, cell.iconImg, FixedItemId.Diamond);
    renderImgOrLab([cell.desLab2, cell.iconImg, cell.desLab3], [GAP, GAP]);
    cell.btn_do.text = clientText(star ? Words.replaceStar : Words.openStar);
    cell.btn_do.grayed = !star && !isReached;
    const { UN_LOCKED, PRE_UNLOCK, LOCKED } = StarStateEnum;
    cell.star.status.selectedIndex = star ? UN_LOCKED : isReached ? PRE_UNLOCK : LOCKED;
    if (star) cell.desLab1.text = starText(star);
    else cell.desLab1.text = isReached ? '' : clientText(Words.starOpensAtLevel, neededLevel(slot));
    this.screen.addClickEvent(cell.btn_do, () => this.onStarBtnClick(cell, slot), true, this);
  }

  private onStarBtnClick(cell: Slot, slot: number): void {
    const { flowerId } = this;
    const price = { entityID: FixedItemId.Diamond, value: starPrice(slot) };
    if (this.starIn(slot)) Mgr.module.openModule(ModuleId.VaseStarInfoModule, [flowerId, slot]);
    else if (!this.isReached(slot)) Msg.promptText(Words.starOpensAtLevel, neededLevel(slot));
    else if (Mgr.data.isEnough(price, false, true)) {
      const cost = HtmlUtil.getColorText(price.value, TextColor.Red) + Mgr.cfg.getItemName(price.entityID);
      const okFunc = () => {
        this.showLight(cell);
        controllers.main.activeFlowerStar(flowerId, slot + 1);
      };
      CoreFunction.alert({ type: 0, title: '', content: clientText(Words.askOpenStar, cost), okFunc });
    }
  }

  private showLight(cell: Slot): void {
    const layer = LayerManager.instance.get2dLayerByType('effect')!;
    const start = cell.localToGlobal(LIGHT.x, LIGHT.y);
    const { x, y } = layer.globalToLocal(new Point(start.x, start.y));
    if (!this.light) {
      this.light = new GParticle();
      this.light.load('draggingPlantParticle', 'level_up_03');
    }
    const { light } = this;
    Tween.clearAll(light);
    layer.addChild(light.pos(x + LIGHT.start, y));
    light.play();
    Tween.to(light, { x: light.x + LIGHT.way }, LIGHT.ms, Ease.linear, () => {
      light.stop();
      light.removeSelf();
    });
  }

  private hideLight(): void {
    if (!this.light) return;
    Tween.clearAll(this.light);
    this.light.destroy();
    this.light = null;
  }
}
