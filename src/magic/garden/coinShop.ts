/*
 * Draws the open offers of the coin shop into a list on the magic garden's screen and starts a
 * purchase. Each redraw empties the list and builds new cells, so the remaining limits are read
 * afresh from the session. A redraw follows a call of onExchangeUpdate or the end of a cell's
 * countdown. A purchase passes through a payment question before the exchange request is sent.
 */
import type { magicItem3 } from '../../../interface/magic';
import type { Cfg } from '../../config/tables';
import { PathCenter } from '../../framework/assets/paths';
import { clientText } from '../../framework/text/clientTexts';
import { HtmlUtil } from '../../framework/text/htmlUtil';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { countDown } from '../../hud/widgets/countDown';
import { showCost } from '../../hud/widgets/goods';
import { Mgr } from '../../session/locator/mgr';
import { ExchangeLimitType } from '../../session/records/kinds';
import type { Bound } from '../../toolkit/bound';
import { UIPackage } from '../../toolkit/package';
import { ModuleId } from '../../ui/screen/moduleId';
import { isOpen } from '../rules';
import { askToPay } from './costs';
import type { MagicMediator } from './magicGarden';

type Offer = Cfg<'GildingExchange'>;
type OfferCell = Bound<typeof magicItem3>;

const STEP = 204;

/**
 * What remains of the limit: with a limit of 5 and 3 exchanges made, 2. Zero or less counts as
 * sold out.
 */
const leftOf = ({ id, limit }: Offer) => limit - Mgr.data.Main.Magic.GetExchangeCount(id);
const isSoldOut = (offer: Offer) => leftOf(offer) <= 0;

/** What can be bought with magic coins. */
export class CoinShop {
  constructor(
    private readonly screen: MagicMediator,
    private readonly offers: readonly Offer[],
  ) {}

  /** What is sold out comes last. */
  onExchangeUpdate(): void {
    this.clear();
    // The filter returns a new array, so sorting it by id leaves the readonly offers in their own
    // order.
    const open = this.offers.filter((offer) => isOpen(offer, serverTime())).sort((a, b) => a.id - b.id);
    // Both filters keep the order by id: offers 1, 2 and 3 with 1 sold out are shown as 2, 3, 1.
    const sorted = [...open.filter((offer) => !isSoldOut(offer)), ...open.filter(isSoldOut)];
    for (const [i, offer] of sorted.entries()) {
      const cell = UIPackage.createObject('magic', 'magicItem3') as OfferCell;
      // The cells are placed by hand, one step apart: the third stands at y = 408.
      cell.setXY(0, STEP * i);
      this.screen.ui.elist.addChild(cell);
      this.draw(cell, offer);
    }
  }

  clear(): void {
    this.screen.ui.elist.removeChildren(0, -1, true);
  }

  private draw(cell: OfferCell, offer: Offer): void {
    const { textureMgr } = this.screen;
    const [reward] = offer.rewardItems;
    const [cost] = offer.costItems;
    const id = Number(reward.entityID);
    // Page 1 stands for a sold-out offer, and also for a reward for which IsExit holds, whatever
    // is left of the limit.
    cell.show.selectedIndex = isSoldOut(offer) || Mgr.data.IsExit(id) ? 1 : 0;
    CommonUtil.renderLoader(textureMgr, cell.iconLoader, id, false);
    cell.countLab.text = reward.value > 1 ? `X${reward.value}` : '';
    textureMgr.addGLoader(cell.img_get, PathCenter.me.getWordImg('icon_yiyongyou'));
    showCost(this.screen, cell.btn_cost, cost);
    cell.desLab.text = Mgr.cfg.GetItemName(id);
    cell.limitLab.text = CommonUtil.GetLimitTypeDes2(ExchangeLimitType.All, `${leftOf(offer)}/${offer.limit}`);
    cell.oldLab.text = String(offer.oPrice);
    // The end time is multiplied by 1000 to get milliseconds. When it has passed, the whole list
    // is drawn again and isOpen decides anew which offers stay.
    countDown(this.screen, cell.timeLab, offer.endTime * 1000, TimeUtil.SecondsToWordDHM, () =>
      this.onExchangeUpdate(),
    );
    this.screen.addClickEvent(cell.btn_cost, () => this.buy(offer), false);
    this.screen.addClickEvent(cell.rect, () => this.showFlowers(offer), false);
  }

  private buy(offer: Offer): void {
    // The click handler is attached to sold-out offers as well, so the limit is checked here
    // before anything is asked.
    if (isSoldOut(offer)) return;
    const { controller } = this.screen;
    const [reward] = offer.rewardItems;
    const question = clientText(
      'CN_2323',
      HtmlUtil.GetCostItems(offer.costItems),
      Mgr.cfg.GetItemName(Number(reward.entityID)),
    );
    askToPay(offer.costItems, question, () => controller.MagicExchange(offer.id, 1));
  }

  private showFlowers({ showFlowers }: Offer): void {
    if (showFlowers.length > 0) Mgr.module.openModule(ModuleId.ShowFlowerModule, showFlowers);
  }
}
