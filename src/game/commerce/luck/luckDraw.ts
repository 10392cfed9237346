import type { luckDrawItem, luckDrawView } from '../../../../interface/luckturn';
import { ActAndFunType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { partOf, rewardId, showReward } from '../../../widgets/rewards';

const STEP = 200;
/** The present in the middle shakes for so many steps, and opens at the last. */
const SHAKES = 3;
const BESIDE_SIGN = 22;
const Show = { open: 0, lit: 1, won: 2 } as const;
type Prize = Cfg<'LuckyTurntableReward'>;
const cellOf = (ui: object, order: number) => partOf<Bound<typeof luckDrawItem>>(ui, `item${order}`);

/** The places over which the lamp runs: two rounds over all that were open, and on to the prize. */
export function lampRun(open: readonly number[], won: number): number[] {
  return [...open, ...open, ...open.slice(0, open.indexOf(won) + 1)];
}

/** Each of ten prizes can be drawn once, for more every time. */
export class LuckDrawMediator extends BaseRender<Bound<typeof luckDrawView>> {
  private activityId = 0;
  private prizes: readonly Prize[] = [];
  private lamp = 0;
  /** The place to which the lamp runs; -1 while it rests. */
  private target = -1;
  /** As many wins as the screen shows; -1 until they are known. No other draw is paid for before it shows the last. */
  private shown = -1;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const activity = Mgr.way.firstActivity(ActAndFunType.LUCK_DRAW);
    this.activityId = activity?.activityId ?? 0;
    this.prizes = Mgr.cfg.rowsBy('LuckyTurntableReward', 'activityId', this.activityId);
    textureMgr.addPanelBg(ui.bgLoader, 'bg_luck.png');
    for (const { order, reward } of this.prizes) {
      const cell = cellOf(ui, order);
      if (!cell) continue;
      showReward(this, cell, reward[0]);
      textureMgr.addGLoader(cell.img_get, Paths.getWordImg('word_ylq'));
    }
    this.addClickEvent(ui.btn_do, this.tryLuck);
    this.showWith(CommonActivityCmd.LUCK_DRAW_UPDATE, ui.btn_do);
    this.listen(CommonActivityCmd.LUCK_DRAW_UPDATE, this.draw);
    this.listen(CommonActivityCmd.LUCK_DRAW_GET, this.run);
    this.onRelease(() => {
      TimeMgr.me.clearTimeOut(this.lamp);
      // Whoever doesn't wait for the lamp sees his prize all the same.
      if (this.target >= 0) this.showPrize();
    });
    this.shown = -1;
    controllers.offers.getLuckDrawInfo(this.activityId);
    const end = 1000 * (activity?.endTime ?? 0);
    countDown(this, ui.timeLab, end, TimeUtil.secondsToWordDHM, () => {
      ui.timeLab.text = '00:00:00';
      this.closeMe();
    });
  }

  private get won(): readonly number[] {
    return Mgr.data.CommonActivity.LuckTurn.takenId;
  }

  private get cost(): ItemInfo[] {
    return Mgr.cfg.getLuckDrawCost(this.activityId, this.won.length + 1);
  }

  /** It was drawn, or is a card that the player has already. */
  private readonly isGone = ({ order, reward }: Prize): boolean =>
    this.won.includes(order) || reward.every((thing) => Mgr.data.isOwned(rewardId(thing)));

  private get isOver(): boolean {
    return this.prizes.every(this.isGone);
  }

  private draw(): void {
    const { ui, cost } = this;
    this.shown = this.won.length;
    ui.status.selectedIndex = this.isOver ? 1 : 0;
    ui.costIcon.visible = cost.length > 0;
    if (cost.length > 0) renderLoader(this.textureMgr, ui.costIcon, cost[0].id);
    ui.costLab.text = cost.length > 0 ? String(cost[0].count) : clientText(Words.free);
    ui.costLab.x = (ui.width - ui.costLab.width) / 2 + (cost.length > 0 ? BESIDE_SIGN : 0);
    for (const prize of this.prizes) this.light(prize.order, this.isGone(prize) ? Show.won : Show.open);
  }

  private light(order: number, show: number): void {
    const cell = cellOf(this.ui, order);
    if (cell) cell.show.selectedIndex = show;
  }

  private tryLuck(): void {
    if (this.target >= 0 || this.shown !== this.won.length || this.isOver) return;
    if (this.cost.every(({ id, count }) => Mgr.data.isEnough({ entityID: id, value: count }, true))) {
      controllers.offers.luckDraw(this.activityId);
    }
  }

  private run(won: number): void {
    const open = this.prizes.filter((prize) => prize.order === won || !this.isGone(prize)).map(({ order }) => order);
    open.sort((a, b) => a - b);
    this.target = won;
    this.step(lampRun(open, won), 0);
  }

  private step(run: readonly number[], i: number): void {
    if (i > 0) this.light(run[i - 1], Show.open);
    this.light(run[i], Show.lit);
    if (i === Math.max(0, run.length - 1 - SHAKES)) playBurst(this, this.ui.present, 'draw_opens');
    TimeMgr.me.clearTimeOut(this.lamp);
    if (i + 1 < run.length) {
      this.lamp = TimeMgr.me.setTimeOut(() => this.step(run, i + 1), this, STEP);
      return;
    }
    this.showPrize();
    this.draw();
  }

  private showPrize(): void {
    const prize = Mgr.cfg.lastRow('LuckyTurntableReward', { activityId: this.activityId, order: this.target });
    this.target = -1;
    Mgr.ani.showItemsGet(ItemInfo.createItemsC(prize?.reward));
  }
}
