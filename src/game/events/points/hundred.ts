import type {
  hunddadAdurorExchangeView,
  hunddadAdurorItem,
  hunddadAdurorView,
} from '../../../../interface/activity/points';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { OrderInfo } from '../../../core/session/records/orderInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts } from '../../../widgets/amounts';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { renderLoader, renderQuality } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { PointPage } from './frame';

const F = ActAndFunType;
/** Whoever taps after this has seen what lies there (ms). */
const SEEN = 2500;
const Order = { open: 0, waiting: 1 } as const;
const rowOf = (activityId: number) => Mgr.cfg.row('FlowersBlooming', activityId);
const red = (text: string | number) => HtmlUtil.getColorText(String(text), TextColor.Red);

/** Everybody brings flowers for a festival; the points for them become gold in the end. */
export class HunddadAdurorMediator extends PointPage<Bound<typeof hunddadAdurorView>> {
  protected readonly functionId = F.Hundred_Flower;
  protected readonly banner = 'bg_hundred.png';
  protected readonly told = ActivityCmd.HUNDRED_FLOWER_UPDATE;
  private orders!: ItemListRender<OrderInfo>;

  protected override begin(activity: Cfg<'Activity'>): void {
    const { ui } = this;
    this.orders = this.list(ui.list, this.drawOrder);
    ui.titleLab.text = clientText(activity.actName);
    ui.desLab.text = clientText(Words.fairOrderCoins, rowOf(activity.activityId)?.orderGoldTimes ?? 1);
    this.addClickEvent(ui.btn_right, () => {
      if (this.points > 0) Mgr.module.openModule(ModuleId.HunddadAdurorExchangeModule);
      else Msg.promptText(Words.noneYet, Mgr.cfg.getItemName(this.pack.pointId));
    });
    if (this.points === 0) this.showWith(this.told, ui.btn_right);
    super.begin(activity);
  }

  protected rowOf = rowOf;
  protected get packTime(): number {
    return Mgr.data.Activity.HunddadAduror.cdTime;
  }
  protected ask = () => controllers.events.getHundredInfo(this.activityId);
  protected buyPack = () => controllers.events.giftBuy(this.activityId);
  protected clearPack = () => controllers.events.giftFresh(this.activityId);
  protected drawList(): void {
    this.orders.render(Mgr.data.Activity.HunddadAduror.order.getValues(), false);
  }

  private drawOrder(cell: Bound<typeof hunddadAdurorItem>, order: OrderInfo): void {
    const { target, reward, canDoTime, index } = order;
    const { cdCostItems, orderCdTime } = this.pack as Cfg<'FlowersBlooming'>;
    const [asked] = target;
    showReward(this, { iconImg: cell.iconImg1, countLab: cell.countLab1 }, asked);
    cell.countLab1.text = asked ? HtmlUtil.getNumText(Mgr.data.getItemCount(asked.id), asked.count, true) : '';
    showReward(this, { iconImg: cell.iconImg2, countLab: cell.countLab2 }, reward[0]);
    showReward(this, { iconImg: cell.iconImg3, countLab: cell.countLab3, cell: cell.cell3 }, reward[1]);
    showCost(this, cell.btn_cost, cdCostItems[0]);
    const costs = target.map(({ id, count }) => ({ entityID: id, value: count }));
    this.addClickEvent(cell.btn_do, () => {
      if (canPay(costs)) controllers.events.getOrderReward(this.activityId, index);
    });
    const waitsSince = canDoTime - 1000 * orderCdTime;
    this.addClickEvent(cell.btn_cost, () => {
      // It comes where an order was just handed in: a second tap there isn't meant to pay.
      if (serverTime() < waitsSince + SEEN) return;
      if (canPay(cdCostItems, 1, true)) controllers.events.orderFresh(this.activityId, index);
    });
    const isWaiting = serverTime() < canDoTime;
    cell.status.selectedIndex = isWaiting ? Order.waiting : Order.open;
    const words = (seconds: number) => clientText(Words.nextOrder) + red(TimeUtil.secondsToHMS(seconds));
    if (!isWaiting) stopCountDown(this, cell.desLab);
    else countDown(this, cell.desLab, canDoTime, words, () => (cell.status.selectedIndex = Order.open));
  }
}

/** All points become gold. */
export class HunddadAdurorExchangeMediator extends EventPage<Bound<typeof hunddadAdurorExchangeView>> {
  protected readonly functionId = F.Hundred_Flower;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    const { Gold } = FixedItemId;
    const { eachangeRatio = 0, pointId = 0 } = rowOf(activityId) ?? {};
    const name = Mgr.cfg.getItemName(pointId);
    const rate = red(eachangeRatio) + Mgr.cfg.getItemName(Gold);
    followAmounts(this, () => {
      const points = Mgr.data.Activity.pointNow(activityId);
      ui.desLab1.text = clientText(Words.exchangeRate, name, rate, name, red(points));
      ui.countLab.text = String(points * eachangeRatio);
    });
    renderQuality(textureMgr, ui.qualityImg, Gold);
    renderLoader(textureMgr, ui.iconImg, Gold, false);
    this.addClickEvent(ui.btn_sure, () => {
      controllers.events.hundredExchange(activityId);
      this.closeMe();
    });
  }
}
