import type { cardExchangeItem, cardExchangeView, cardShopResItem, cardShopView } from '../../../../interface/card';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { rewardId, showReward } from '../../../widgets/rewards';
import { exchangeShop, sellExchanges } from '../../commerce/shops/eventShops';
import { OfferList } from '../../commerce/shops/offerList';
import { CardItem } from './plan';
import { closeWith, type Pool, poolOf } from './pools';

type Offer = Cfg<'ExchangeShop'>;

const { CARD, ITEM_CARD } = ActAndFunType;
const { ticket, stamp, craftTicket, craftStamp } = CardItem;
const CRAFT: readonly number[] = [craftTicket, craftStamp];
/** The list is moved so far beyond the row that is looked for, so that it doesn't lie at the edge. */
const BEYOND = 6;

/** Where the list of a shop goes when the player comes for what is paid with things of the workshop; 0 is the top. */
export function craftPlace(offers: readonly Pick<Offer, 'costItems'>[]): number {
  const first = offers.findIndex(({ costItems }) => CRAFT.includes(rewardId(costItems[0])));
  return first < 0 ? 0 : Math.min(first + BEYOND, offers.length - 1);
}

/** What the pools' stamps buy. */
export class CardShopMediator extends BaseRender<
  Bound<typeof cardShopView>,
  [pool?: Pool, isForCraft?: boolean] | undefined
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [pool = poolOf(CARD), isForCraft = false] = Array.isArray(this.openData) ? this.openData : [];
    if (!pool) {
      Msg.promptText(Words.eventIsOver);
      this.closeMe();
      return;
    }
    closeWith([pool], this);
    const offers = Mgr.cfg.getExchangeShopCfgByActivityId(pool.activityId).sort((a, b) => a.sort - b.sort);
    ui.status.selectedIndex = 1;
    this.textureMgr.addPanelBg(ui.bgLoader, 'bg_ef2.png');
    sellExchanges(this, ui.list, pool.activityId, offers);
    const place = isForCraft ? craftPlace(offers) : 0;
    if (place > 0) ui.list.scrollToView(place);
    const owned = this.list(ui.resList, this.drawOwned);
    const show = () => owned.render([stamp, ticket, ...(poolOf(ITEM_CARD) ? CRAFT : [])]);
    this.listen(MainCmd.EXCHANGE_UPDATE, show);
    this.listen(ActivityCmd.CARD_UPDATE, show);
    this.listen(MainCmd.AMOUNT_UPDATE, show);
    this.onRelease(() => this.dispatch(ActivityCmd.CARD_VIEW_UPDATE));
    show();
  }

  private drawOwned(cell: Bound<typeof cardShopResItem>, id: number): void {
    renderLoader(this.textureMgr, cell.iconLoader, id, false);
    cell.countLab.text = String(Mgr.data.getItemCount(id));
  }
}

/** What only those can have who have won the flower of the pool. */
export class CardOnlyMediator extends BaseRender<Bound<typeof cardExchangeView>, Pool> {
  override awake(): void {
    super.awake();
    const { ui, openData: pool, textureMgr } = this;
    closeWith([pool], this);
    const offers = Mgr.cfg.getExchangeShopCfgByActivityId(pool.activityId, true);
    textureMgr.addPanelBg(ui.bgLoader, pool.exchangeBg);
    ui.mainLoader.visible = pool.exchangeMain !== '';
    ui.ziLoader.visible = pool.exchangeWord !== '';
    if (pool.exchangeMain) {
      textureMgr.addPanelBg(ui.mainLoader, pool.exchangeMain);
      ui.mainLoader.setXY(pool.eMainX, pool.eMainY);
    }
    if (pool.exchangeWord) {
      textureMgr.addGLoader(ui.ziLoader, Paths.getWordImg(pool.exchangeWord));
      ui.ziLoader.setXY(pool.eWordX, pool.eWordY);
    }
    const list = new OfferList(this, ui.list, exchangeShop, this.dress);
    const draw = () => {
      this.showOwned(offers[0]);
      list.show(offers);
    };
    this.listen(MainCmd.EXCHANGE_UPDATE, draw);
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.showOwned(offers[0]));
    draw();
    controllers.main.getExchangeInfo(pool.activityId);
  }

  /** The flower that they belong to, and what the player has to pay with. */
  private showOwned(offer: Offer | undefined): void {
    const { ui, textureMgr } = this;
    const flower = offer?.unlock[0];
    const isThere = !!flower && Mgr.data.canUnlock(flower);
    ui.desLab.visible = ui.desBg.visible = !!flower;
    ui.desLab.text = clientText(isThere ? Words.alreadyOwned : Words.notOwned);
    ui.desLab.grayed = ui.desBg.grayed = !isThere;
    for (const [icon, label, id] of [
      [ui.iconLoader1, ui.countLab1, stamp],
      [ui.iconLoader2, ui.countLab2, ticket],
    ] as const) {
      renderLoader(textureMgr, icon, id, false);
      label.text = String(Mgr.data.getItemCount(id));
    }
  }

  private readonly dress = (cell: Bound<typeof cardExchangeItem>, { rewardItems }: Offer, isGone: boolean): void => {
    const { qualityImg, iconLoader, btn_cost, btn_show } = cell;
    showReward(this, { qualityImg, iconLoader }, rewardItems[0]);
    btn_cost.visible = !isGone;
    btn_show.visible = isGone;
    btn_show.grayed = true;
    btn_show.text = clientText(Words.soldOut);
  };
}
