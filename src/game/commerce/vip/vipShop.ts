import type { vipCostBtn1, vipShopItem, vipShopSItem, vipShopView } from '../../../../interface/vipshop';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { PagedList } from '../../../widgets/pagedList';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderPaid, renderVipCostBtn } from '../../../widgets/render/prices';
import { getLimitCountDes } from '../../../widgets/render/texts';
import { rewardId, showReward, times } from '../../../widgets/rewards';
import { CountBuyMediator } from '../shops/countBuy';
import { isOwned, leftOf } from '../shops/offer';
import { player } from '../shops/player';
import type { Shop } from '../shops/shop';
import { monthEnd } from './rules';

type Row = Cfg<'VipShop'>;
type Special = Bound<typeof vipShopSItem>;

const STANDING = 0;
const PER_PAGE = 8;
const MOST_AT_ONCE = 1000;
const Look = { price: 0, words: 1 } as const;

const vipShop: Shop<Row> = {
  sold: ({ id }) => Mgr.data.Main.VIP.getHasBuy(id),
  buy: ({ id }, count) => controllers.main.vipShopBuy(id, count),
  leads: true,
};
const left = (row: Row): number => leftOf(row, vipShop.sold(row), player);

/** What only VIPs can buy: shelves that are always full, and an offer each for the day and the month. */
export class VIPShopMediator extends BaseRender<Bound<typeof vipShopView>> {
  private shelves!: PagedList<Row>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.item0.visible = ui.item1.visible = false;
    this.shelves = new PagedList<Row>(this, ui, {
      perPage: PER_PAGE,
      draw: (cell: Bound<typeof vipShopItem>, row) => {
        showReward(this, cell.item, row.rewardItems[0]);
        cell.nameLab.text = Mgr.cfg.getItemName(rewardId(row.rewardItems[0]));
        const { limit, limitType } = row;
        cell.limitLab.text = limit < 0 ? '' : getLimitCountDes(limitType, limit, vipShop.sold(row), false);
        this.drawPrice(cell.btn_cost, row);
      },
    });
    this.listen(MainCmd.VIP_SHOP_INFO, this.show);
    this.listen(MainCmd.VIP_SHOP_UPDATE, this.show);
    Mgr.local.addTodayOpen(TodayOpenType.VIP_SHOP);
    this.dispatch(MainCmd.REDPOINT_MENU);
    controllers.main.getVIPShopInfo();
  }

  private show(): void {
    const { ui } = this;
    const { specialDayId, specialMonthId } = Mgr.data.Main.VIP;
    const standing = Mgr.cfg.rows('VipShop').filter(({ type }) => type === STANDING);
    this.shelves.render([...standing].sort((a, b) => a.id - b.id));
    this.drawSpecial(ui.item0, specialMonthId);
    this.drawSpecial(ui.item1, specialDayId);
  }

  private drawSpecial(panel: Special, id: number): void {
    const row = Mgr.cfg.row('VipShop', id);
    panel.visible = row !== undefined;
    if (!row) return;
    const isFlower = Mgr.data.Main.VIP.isSpecialFlower(id);
    const { qualityImg, iconLoader, countLab, timeLab } = panel;
    panel.isFlower.selectedIndex = isFlower ? 1 : 0;
    panel.desLab.text = clientText(isFlower ? Words.monthlyFlowerCard : Words.todaysOffer);
    showReward(this, { qualityImg, iconLoader, countLab }, row.rewardItems[0], { count: times });
    if (isFlower) countDown(this, timeLab, row.endTime * 1000 || monthEnd(serverTime()), TimeUtil.secondsToWordDHM);
    else stopCountDown(this, timeLab);
    this.drawPrice(panel.btn_cost, row);
  }

  /** What it costs, or why it can't be had. */
  private drawPrice(button: Bound<typeof vipCostBtn1>, row: Row): void {
    const [cost] = row.costItems;
    const gone = isOwned(row, player) ? Words.alreadyOwned : left(row) === 0 ? Words.soldOut : '';
    button.status.selectedIndex = gone ? Look.words : Look.price;
    button.grayed = gone !== '';
    if (!gone) renderLoader(this.textureMgr, button.iconImg, rewardId(cost), false);
    renderPaid(button, rewardId(cost));
    renderVipCostBtn(button, gone ? clientText(gone) : String(cost.value), !gone);
    this.addClickEvent(button, () => this.take(row));
  }

  private take(row: Row): void {
    if (!Mgr.data.User.isVip) {
      Msg.promptText(Words.notPremium);
      Mgr.way.openPay(ModuleId.VIPModule);
    } else if (isOwned(row, player)) return;
    else if (left(row) === 0) Msg.promptText(Words.soldOut);
    else Mgr.module.openModule(ModuleId.VIPShopBuyModule, row.id);
  }
}

/** How many of it; opened with the id of its row. */
export class VIPShopBuyMediator extends CountBuyMediator<Row, number> {
  protected readonly shop = vipShop;
  protected override readonly mostWords = Words.mostToBuy;

  override awake(): void {
    super.awake();
    this.addClickEvent(this.ui.labelRect, () => this.picker.ask());
    const before = left(this.offer);
    this.listen(MainCmd.VIP_SHOP_INFO, () => left(this.offer) !== before && this.closeMe());
  }

  protected get offer(): Row {
    return Mgr.cfg.row('VipShop', this.openData)!;
  }

  /** Also more than the player can pay: he is shown where to get it. */
  protected override get most(): number {
    return Math.min(MOST_AT_ONCE, left(this.offer));
  }
}
