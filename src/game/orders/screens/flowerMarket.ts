import type { orderRewardItem, orderShopView } from '../../../../interface/order';
import { cellsOf, type ItemInfo } from '../../../core/config/itemInfo';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting, settingItems } from '../../../core/session/records/setting';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay, renderCostBtn } from '../../../widgets/render/prices';
import { followBoosts, orderFactor } from '../boosts';
import type { OrderShopInfo } from '../orderShopInfo';
import { drawReward } from '../rewardCell';

const SERVED = 1;
/** Where the button to deliver stands beside the other one, and alone. */
const BESIDE = 392;
const ALONE = 257;

/** What the train at the flower market takes along, and when the next one comes. */
export class OrderShopMediator extends BaseRender<Bound<typeof orderShopView>> {
  private rewards!: ItemListRender<ItemInfo>;
  /** Unknown until the server has answered. */
  private market: OrderShopInfo | undefined;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    this.market = undefined;
    ui.showTime.selectedIndex = 0;
    textureMgr.addGLoader(ui.img_light, Paths.getBgPath('lighting1', 'png'));
    this.rewards = this.list(ui.rewardList, this.drawReward);
    this.addClickEvent(ui.sureBtn, this.onSureClick);
    this.addClickEvent(ui.freshBtn, this.onFreshClick);
    this.showWith(MainCmd.ORDER_SHOP_INFO, ui.sureBtn, ui.freshBtn);
    this.listen(MainCmd.ORDER_SHOP_INFO, this.onGetInfo);
    this.listen(MainCmd.ORDER_SHOP_FRESH, this.onGetFresh);
    this.listen(MainCmd.ORDER_SHOP_COMPLETE, this.onGetComplete);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showInfo);
    this.every(1000, this.onSecondUpdate);
    followBoosts(this, this.showInfo);
    controllers.main.getOrderShopInfo();
  }

  override sleep(): void {
    this.market = undefined;
    super.sleep();
  }

  private onGetInfo(): void {
    this.market = Mgr.data.Main.Order.orderShop;
    this.onSecondUpdate();
    this.showInfo();
  }

  private onGetFresh(): void {
    this.playSoundEffect('Sound_Common_03');
    this.onGetInfo();
  }

  private onGetComplete(): void {
    this.playSoundEffect('Sound_Train_01');
    this.onGetInfo();
  }

  private showInfo(): void {
    const { ui, market } = this;
    if (!market) return;
    const most = setting('Trains');
    ui.desLab.text = clientText(Words.submissionsLeftToday, HtmlUtil.getHaveNumText(most - market.times, most));
    this.rewards.render(market.reward, true, false);
    const [goods] = market.target;
    if (!goods?.id) {
      this.closeMe();
      return;
    }
    const isServed = market.status !== 0;
    const owned = Mgr.data.getItemCount(goods.id);
    ui.nameLab.text = Mgr.cfg.getItemName(goods.id);
    renderLoader(this.textureMgr, ui.iconImg, goods.id);
    ui.countLab.text = isServed ? clientText(Words.orderAlreadySubmitted) : HtmlUtil.getNumText(owned, goods.count);
    ui.sureBtn.text = clientText(isServed ? Words.claimed : Words.submit);
    ui.sureBtn.grayed = isServed || owned < goods.count;
    ui.sureBtn.x = isServed ? ALONE : BESIDE;
    ui.freshBtn.visible = !isServed;
    this.showExchange(market.count > 0);
  }

  /** The first exchange of a train's goods is free. */
  private showExchange(isPaid: boolean): void {
    const { freshBtn } = this.ui;
    freshBtn.costIcon.visible = isPaid;
    freshBtn.costLab.visible = isPaid;
    freshBtn.btn.text = isPaid ? '' : clientText(Words.refreshFree);
    if (!isPaid) return;
    for (const { count } of settingItems('TrainPrice')) {
      renderCostBtn(freshBtn, count + clientText(Words.refresh));
    }
  }

  private onSecondUpdate(): void {
    const { ui, market } = this;
    if (!market) return;
    const left = market.nextTime - serverTime();
    ui.showTime.selectedIndex = left > 0 ? 1 : 0;
    if (left > 0) {
      const { timeLab, timeLab2 } = ui;
      timeLab2.text = TimeUtil.secondsToHMS(left / 1000);
      timeLab.x = (ui.width - timeLab.width - timeLab2.width) / 2;
      timeLab2.x = timeLab.x + timeLab.width;
      return;
    }
    if (market.status === SERVED) controllers.main.orderShopFresh(true);
  }

  private onFreshClick(): void {
    const { market } = this;
    if (!market) return;
    if (market.status !== 0) {
      Msg.promptText(Words.orderAlreadySubmitted);
      return;
    }
    const costs = market.count > 0 ? settingItems('TrainPrice') : [];
    if (canPay(cellsOf(costs), 1, true)) controllers.main.orderShopFresh(false);
  }

  private onSureClick(): void {
    const { market } = this;
    if (!market) return;
    if (market.status !== 0) {
      Msg.promptText(Words.orderAlreadySubmitted);
      return;
    }
    if (!canPay(cellsOf(market.target))) return;
    controllers.main.orderShopComplete();
    this.closeMe();
  }

  private drawReward(reward: Bound<typeof orderRewardItem>, item: ItemInfo): void {
    drawReward(this.textureMgr, reward, item, orderFactor(item.id));
  }
}
