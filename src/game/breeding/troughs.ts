import type { cultivate, fertItem } from '../../../interface/cultivate';
import { FixedItemId } from '../../core/config/ids';
import type { CfgItem } from '../../core/config/tables/cells';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { whole } from '../../core/session/records/numbers';
import { StageUtil } from '../../core/ui/layers/stageUtil';
import type { ItemListRender } from '../../core/ui/list/itemListRender';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import { Ease } from '../../engine/display/ease';
import { Timeline } from '../../engine/display/tween';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader, renderQuality } from '../../widgets/render/itemIcons';
import { renderCostBtn } from '../../widgets/render/prices';
import { TopEffectPlay } from '../../widgets/topEffectPlay';
import { guideOn } from './guideSteps';

const PULSE = 700;
const REST = 200;
/** The materials fall into the earth this far below the middle of the stage. */
const EARTH = 180;

/** The three materials of a flower: each is put into the earth with a tap, or its rest is bought. */
export class Troughs {
  private readonly materials: ItemListRender<CfgItem>;
  private readonly pulses: Timeline[];
  private flowerId = 0;
  private applied = [false, false, false];

  constructor(
    private readonly screen: BaseRender<Bound<typeof cultivate>>,
    private readonly changed: (isReady: boolean) => void,
  ) {
    this.materials = screen.list(screen.ui.fertList, (cell, cost: CfgItem, i) => this.draw(cell, cost, i));
    this.pulses = this.arrows.map((arrow) => {
      arrow.alpha = 0.9;
      return new Timeline()
        .to(arrow, { alpha: 0.01 }, PULSE, Ease.cubicOut)
        .to(arrow, { alpha: 0.01 }, REST)
        .to(arrow, { alpha: 0.9 }, PULSE, Ease.cubicOut);
    });
    this.clear();
  }

  show(flowerId: number): void {
    this.flowerId = flowerId;
    this.applied = [false, false, false];
    this.materials.render(Mgr.cfg.row('Flower', flowerId)?.costItems);
    this.mark();
    for (const pulse of this.pulses) pulse.play(true);
  }

  /** The player has more or less of them. */
  update(): void {
    if (!this.flowerId) return;
    this.materials.fresh();
    this.mark();
  }

  clear(): void {
    this.flowerId = 0;
    for (const pulse of this.pulses) pulse.stop();
    for (const arrow of this.arrows) arrow.visible = false;
  }

  dispose(): void {
    this.clear();
    for (const pulse of this.pulses) pulse.destroy();
  }

  private get arrows() {
    const { img_a0, img_a1, img_a2 } = this.screen.ui;
    return [img_a0, img_a1, img_a2];
  }

  /** Arrows stand at what can be put in now. */
  private mark(): void {
    const costs = Mgr.cfg.row('Flower', this.flowerId)?.costItems ?? [];
    for (const [i, arrow] of this.arrows.entries()) {
      arrow.visible = !this.applied[i] && !!costs[i] && Mgr.data.isEnough(costs[i]);
    }
    this.changed(this.applied.every((isIn) => isIn));
  }

  private draw(cell: Bound<typeof fertItem>, cost: CfgItem, index: number): void {
    const { textureMgr } = this.screen;
    const id = whole(cost.entityID);
    const [owned, needed] = [Mgr.data.getItemCount(id), Number(cost.value)];
    const price = (Mgr.cfg.row('Item', id)?.price ?? 0) * (needed - owned);
    cell.txt_name.text = Mgr.cfg.getItemName(id);
    cell.txt_count.text = HtmlUtil.getNumText(owned, needed);
    renderLoader(textureMgr, cell.img_fert, id);
    renderQuality(textureMgr, cell.qualityImg, id);
    cell.img_full.visible = this.applied[index];
    cell.btn_icon.touchable = !this.applied[index];
    cell.btn_buy.visible = owned < needed;
    renderCostBtn(cell.btn_buy, String(price));
    const buy = () => {
      const canPay = Mgr.data.isEnough({ entityID: FixedItemId.Diamond, value: price }, false, true);
      if (canPay) controllers.main.cultivateBuy(this.flowerId, id);
    };
    this.screen.addClickEvent(cell.btn_buy, buy);
    this.screen.addClickEvent(cell.btn_icon, () => this.apply(cost, index), true, this, [], 'Sound_Falling_01');
  }

  private apply(cost: CfgItem, index: number): void {
    if (this.applied[index] || !Mgr.data.isEnough(cost, false, true)) return;
    this.applied[index] = true;
    this.materials.fresh();
    this.mark();
    const { stageWidth, stageHeight } = StageUtil;
    const [x, y] = [stageWidth / 2, stageHeight / 2 + EARTH];
    TopEffectPlay.me.play(`shifei${index + 1}`, 'animation', undefined, 'effect', x, y);
    guideOn('fertList', index);
  }
}
