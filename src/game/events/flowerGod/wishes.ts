import type { fgDailyCostItem, fgDailyView } from '../../../../interface/flowergod';
import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { canPay } from '../../../widgets/render/prices';
import { type Reward, rewardCount, rewardId, rewardList, showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { flowerGodPlan } from './plan';

const Page = { done: 0, resting: 1, open: 2 } as const;
const words = [Words.allWishesFulfilledToday, Words.nextWish, Words.spiritWantsFlowers];
/** While the answer is on its way, the spirit is asked again at times. */
const AGAIN = 1000;

/** The little spirit in the mushroom wishes for flowers, several times a day, and rests in between. */
export class FlowerGodDailyMediator extends EventPage<Bound<typeof fgDailyView>> {
  protected readonly functionId = flowerGodPlan.functionId;
  private costs!: ItemListRender<Reward, Bound<typeof fgDailyCostItem> & GObject>;
  private rewards!: ItemListRender<Reward>;

  protected begin(activity: Cfg<'Activity'>): void {
    const { ui } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'fg_bg3.png');
    this.costs = this.list(ui.costList, this.drawCost);
    this.rewards = rewardList(this, ui.rewardList);
    const [price] = Config.FlowerGod?.refreshCost ?? [];
    if (price) showCost(this, ui.btn_speed, price);
    this.addClickEvent(ui.btn_do, this.grant);
    this.addClickEvent(ui.btn_speed, this.wake);
    this.showWith(ActivityCmd.FLOWER_GOD_TASK_UPDATE, ui.btn_do);
    this.listen(ActivityCmd.FLOWER_GOD_TASK_UPDATE, this.draw);
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.costs.fresh());
    controllers.events.getFlowerGodDailyInfo(activity.activityId);
  }

  private get god() {
    return Mgr.data.Activity.FlowerGod;
  }
  private get isDone(): boolean {
    return this.god.times >= (Config.FlowerGod?.submitLimit ?? 0);
  }
  private get wish(): Cfg<'FlowerGodTask'> | undefined {
    return Mgr.cfg.row('FlowerGodTask', this.god.id);
  }

  private draw(): void {
    const { ui, god, isDone } = this;
    stopCountDown(this, ui.timeLab);
    const limit = Config.FlowerGod?.submitLimit ?? 0;
    ui.countLab.text = `${clientText(Words.wishesFulfilledToday)}${HtmlUtil.getNumText(god.times, limit, true)}`;
    const page = isDone ? Page.done : serverTime() > god.time ? Page.open : Page.resting;
    ui.status.selectedIndex = page;
    ui.desLab.text = clientText(words[page]);
    ui.btn_do.grayed = page !== Page.open;
    if (page === Page.open) {
      this.costs.render(this.wish?.costItems ?? []);
      this.rewards.render(this.wish?.rewardItems ?? []);
    }
    if (page === Page.resting) countDown(this, ui.timeLab, god.time, undefined, () => this.askAgain());
  }

  /** The rest is over: the answer tells so, or another one has to be asked for. */
  private askAgain(): void {
    controllers.events.getFlowerGodDailyInfo(this.activityId);
    countDown(
      this,
      this.ui.timeLab,
      serverTime() + AGAIN,
      () => '00:00:00',
      () => this.askAgain(),
    );
  }

  private drawCost(cell: Bound<typeof fgDailyCostItem> & GObject, cost: Reward): void {
    const { iconLoader, qualityImg, nameLab } = cell;
    showReward(this, { iconLoader, qualityImg, nameLab }, cost);
    cell.countLab.text = HtmlUtil.getNumText(Mgr.data.getItemCount(rewardId(cost)), rewardCount(cost), true);
  }

  private grant(): void {
    if (this.isDone || serverTime() < this.god.time) return;
    if (canPay(this.wish?.costItems)) controllers.events.flowerGodDailyCommit(this.activityId);
  }

  private wake(): void {
    if (this.isDone || serverTime() >= this.god.time) return;
    if (canPay(Config.FlowerGod?.refreshCost)) controllers.events.flowerGodDailyClear(this.activityId);
  }
}
