import type { guildOrderHotItem, guildOrderView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { FixedItemId } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../../core/framework/time/timeUtil';
import type { guild } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../../core/session/settings/names';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd, MainCmd } from '../../../../core/ui/notify/names';
import { CoreFunction } from '../../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../../widgets/countDown';
import { showCost } from '../../../../widgets/goods';
import { renderPbAndSlider } from '../../../../widgets/render/fit';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay } from '../../../../widgets/render/prices';
import { FillWith, percentOf, speedUpPrice } from '../../rules/orders';
import { HouseRender } from '../house';
import { drawOrder, type OrderCell } from './orderCell';
import { showSteps } from './steps';

/** Where the refresh button stands when it is alone. */
const ALONE = 375;

/** The orders of the guild: every one that is filled brings all of them nearer to a reward. */
export class GuildOrderMediator extends HouseRender<Bound<typeof guildOrderView>> {
  private orders!: ItemListRender<guild.ORDER, OrderCell>;
  private inDemand!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.orders = this.list(
      ui.orderList,
      (cell: OrderCell, order: guild.ORDER) => drawOrder(this, cell, order),
      this.fill,
    );
    this.inDemand = this.list(ui.hotList, (cell: Bound<typeof guildOrderHotItem>, id: number) =>
      renderLoader(this.textureMgr, cell.iconImg, id, false),
    );
    this.showStorage();
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.GuildOrderLogModule));
    this.addClickEvent(ui.btn_left, () => !this.isWaiting && Mgr.module.openModule(ModuleId.GuildStorageModule));
    this.addClickEvent(ui.btn_right, () => !this.isWaiting && controllers.guild.freshOrder());
    this.addClickEvent(ui.btn_fresh, this.speedUp);
    this.addClickEvent(ui.btn_add, this.buyTime);
    this.listen(GuildCmd.GUILD_ORDER_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.orders.fresh());
    // What is known already needn't wait.
    if (Mgr.data.Guild.orders.orderList.length === 0) {
      this.showWith(GuildCmd.GUILD_ORDER_UPDATE, ui.pbLab, ui.leftBox, ui.rightBox, ui.countBox);
    }
    this.update();
    controllers.guild.getOrderInfo();
    Mgr.local.addTodayOpen(TodayOpenType.GUILD_ORDER);
    this.dispatch(MainCmd.REDPOINT_GUILD);
  }

  /** Only some positions may fill orders out of the guild's storage. */
  private showStorage(): void {
    const { ui } = this;
    ui.btn_left.visible = Config.ShowGuildStorage && Mgr.data.Guild.may('orderCommit');
    if (!ui.btn_left.visible) ui.btn_right.x = ALONE - ui.btn_right.width / 2;
  }

  /** The new orders are still on their way. */
  private get isWaiting(): boolean {
    return serverTime() < Mgr.data.Guild.orders.orderTime;
  }

  private update(): void {
    const { ui } = this;
    const { orders } = Mgr.data.Guild;
    this.orders.render(orders.orderList, true, false);
    this.showWaiting();
    showSteps(this, ui);
    const demanded = Mgr.cfg.row('GuildOrderHotFlower', orders.orderIndex)?.flowerIds ?? [];
    this.inDemand.render([...demanded].sort((a, b) => b - a));
    ui.pbLab.text = `${percentOf(orders.orderValue)}%`;
    renderPbAndSlider(ui.pb, percentOf(orders.orderValue), true);
    const most = Config.guildOtherCfg.orderCommitInit;
    ui.countLab.text = clientText(
      Words.stillToSubmit,
      `:${HtmlUtil.getNumText(Math.max(0, most - orders.orderTimes), most)}`,
    );
  }

  private showWaiting(): void {
    const { ui, isWaiting } = this;
    ui.orderList.visible = ui.desLab.visible = !isWaiting;
    ui.freshBox.visible = isWaiting;
    ui.btn_left.grayed = ui.btn_right.grayed = isWaiting;
    stopCountDown(this, ui.freshLab);
    if (!isWaiting) return;
    const words = (seconds: number) => {
      showCost(this, ui.btn_fresh, { entityID: FixedItemId.Diamond, value: this.price });
      return `${clientText(Words.newOrderComing)}\n${TimeUtil.secondsToHMS(seconds)}`;
    };
    countDown(this, ui.freshLab, Mgr.data.Guild.orders.orderTime, words, () => this.showWaiting());
  }

  private get price(): number {
    return speedUpPrice(Mgr.data.Guild.orders.orderTime - serverTime(), Config.guildOtherCfg.orderCdSpeedUp);
  }

  private speedUp(): void {
    const cost = { entityID: FixedItemId.Diamond, value: this.price };
    if (this.isWaiting && Mgr.data.isEnough(cost, false, true)) controllers.guild.orderFreshSpeed();
  }

  private fill(_cell: OrderCell, order: guild.ORDER): void {
    if (order.status) return;
    if (Mgr.data.Guild.orders.orderTimes >= Config.guildOtherCfg.orderCommitInit)
      Msg.promptText(Words.noTurnsLeftToday);
    else if (Mgr.data.getItemCount(order.itemId) >= order.num) {
      controllers.guild.orderCommit(FillWith.flowers, order.orderId);
    } else Mgr.module.openModule(ModuleId.GuildOrderAlertModule, order);
  }

  private buyTime(): void {
    const { orderCommitBuyLimit, orderCommitBuyCost } = Config.guildOtherCfg;
    if (Mgr.data.Guild.orders.orderBuyTimes >= orderCommitBuyLimit) Msg.promptText(Words.noPurchasesLeftToday);
    else if (canPay(orderCommitBuyCost, 1, true)) {
      const content = clientText(Words.askBuyOrderTurn, HtmlUtil.getCostItems(orderCommitBuyCost));
      CoreFunction.alert({ content, okFunc: () => controllers.guild.addOrderCount() });
    }
  }
}
