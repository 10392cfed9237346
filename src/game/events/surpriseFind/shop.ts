import type { sfShopBuyItem, sfShopRewardItem, sfShopView } from '../../../../interface/surprisefind';
import { ActAndFunType, ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showCost } from '../../../widgets/goods';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { givenBy, rewardId, showReward } from '../../../widgets/rewards';
import { CountBuyMediator } from '../../commerce/shops/countBuy';
import type { Shop } from '../../commerce/shops/shop';
import { EventPage } from '../pages/eventPage';
import { FLOORS, isRising, isUnlimited, isUseless, priceOf } from './rules';
import { canEmpty, isDugUp, owned } from './states';

type Exchange = Cfg<'TreasureExchange'>;
type Rung = Cfg<'ActivityProgressReward'>;

const GAP = 6;
/** The most that is exchanged at once where there is no limit. */
const AT_ONCE = 99;

const usedOf = ({ indexId }: Exchange): number => Mgr.data.Activity.SurpriseFind.shopExchangeCount(indexId);
const isFree = (row: Exchange): boolean => {
  const activity = Mgr.cfg.row('Activity', row.activityId);
  return !!activity && isUnlimited(row, activity, TimeUtil.isTheSameDay);
};

/** What the points bring, what can be exchanged, and the way to the boxes. */
export class SurpriseFindShopMediator extends EventPage<Bound<typeof sfShopView>> {
  protected readonly functionId = ActAndFunType.Surprise_Find;

  private get points(): number {
    return Mgr.data.Activity.pointAll(this.activityId);
  }
  private get pointId(): number {
    return Mgr.data.Activity.pointId(this.activityId);
  }

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    renderLoader(textureMgr, ui.iconImg, this.pointId, false);
    textureMgr.addPanelBg(ui.lineLoader, 'line_bg.png');
    const rungs = this.list(ui.rewardList, this.drawRung);
    const drawRungs = () => {
      ui.countLab.text = String(this.points);
      renderImgOrLab([ui.desLab1, ui.iconImg, ui.countLab], [GAP, GAP]);
      rungs.render(Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId));
    };
    const offers = this.list(ui.buyList, this.drawOffer);
    const drawOffers = () => offers.render(Mgr.cfg.rowsBy('TreasureExchange', 'activityId', activityId));
    this.addClickEvent(ui.btn_box, () => void Mgr.module.openModule(ModuleId.SurpriseFindBoxModule));
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, drawRungs);
    for (const told of ['INFO', 'OPEN', 'SHOP_UPDATE'] as const)
      this.listen(ActivityCmd[`SURPRISE_FIND_${told}`], drawOffers);
    this.listen(ActivityCmd.SURPRISE_FIND_BOX_UPDATE, this.drawBoxMark);
    drawRungs();
    drawOffers();
    this.drawBoxMark();
  }

  private drawBoxMark(): void {
    const row = Mgr.cfg.row('Treasure', this.activityId);
    this.ui.btn_box.showImg.visible = !!row && FLOORS.some((floor) => canEmpty(row, floor));
  }

  private drawRung(cell: Bound<typeof sfShopRewardItem>, rung: Rung): void {
    const { activityId, points } = this;
    const { indexId, num } = rung;
    const isTaken = Mgr.data.Activity.isTaken(activityId, indexId);
    const [reward] = givenBy(rung, isTaken);
    showReward(this, { iconImg: cell.iconImg, countLab: cell.countLab }, reward);
    if (Mgr.cfg.row('Item', rewardId(reward))?.type === ItemKind.Vase) cell.countLab.text = '';
    cell.needLab.text = HtmlUtil.getNumText(points, num);
    cell.btn_get.text = clientText(isTaken ? Words.claimed : Words.claim);
    cell.btn_get.grayed = isTaken || points < num;
    this.addClickEvent(cell.btn_get, () => {
      if (isTaken) return;
      if (this.points >= num) controllers.events.getActivityReward(activityId, indexId);
      else Msg.promptText(Words.collectToClaim, num, Mgr.cfg.getItemName(this.pointId));
    });
  }

  private drawOffer(cell: Bound<typeof sfShopBuyItem>, row: Exchange): void {
    const used = usedOf(row);
    const isGone = (used >= row.limit && !isFree(row)) || isUseless(row, isDugUp(row.activityId));
    const [cost] = row.costItems;
    const price = { ...cost, value: priceOf(row, used, 1) };
    showReward(this, { iconImg: cell.iconImg, countLab: cell.countLab }, row.rewardItems[0]);
    showCost(this, cell.btn_cost, price);
    cell.btn_get.visible = cell.btn_get.grayed = isGone;
    cell.btn_cost.visible = !isGone;
    this.addClickEvent(cell.btn_cost, () => {
      if (isRising(row)) this.ask(row);
      else Mgr.module.openModule(ModuleId.SurpriseFindExchangeModule, row);
    });
  }

  private ask(row: Exchange): void {
    const { activityId, indexId, rewardItems } = row;
    // One that is on its way has raised the price already.
    const underway = Busy.sent('C_TREASURE_EXCHANGE').filter((sent) => sent.indexId === indexId).length;
    const price = { ...row.costItems[0], value: priceOf(row, usedOf(row) + underway, 1) };
    if (!Mgr.data.isEnough(price, false, true)) return;
    CoreFunction.alert({
      content: clientText(Words.askTrade, HtmlUtil.getCostItems([price]), HtmlUtil.getCostItems([rewardItems[0]])),
      okFunc: () => controllers.events.surpriseFindExchange(activityId, indexId, 1),
    });
  }
}

/** How often something is exchanged, opened with its row. */
export class SurpriseFindExchangeMediator extends CountBuyMediator<Exchange, Exchange> {
  protected readonly shop: Shop<Exchange> = {
    leads: true,
    sold: usedOf,
    buy: ({ activityId, indexId }, count) => controllers.events.surpriseFindExchange(activityId, indexId, count),
  };
  protected get offer(): Exchange {
    return this.openData;
  }
  protected override get most(): number {
    return isFree(this.offer) ? AT_ONCE : this.offer.limit - usedOf(this.offer);
  }
  protected override get owned(): number {
    const { activityId, rewardItems } = this.offer;
    return owned(Mgr.cfg.row('Treasure', activityId), rewardId(rewardItems[0]));
  }

  override awake(): void {
    super.awake();
    this.ui.desLab.text = clientText(isFree(this.offer) ? Words.lastDayNoLimit : Words.dailyLimit);
  }
}
