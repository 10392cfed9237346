import type { magicItem3 } from '../../../../interface/magic';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { OfferList } from '../../commerce/shops/offerList';
import { type Shop, usedUpLast } from '../../commerce/shops/shop';
import type { MagicMediator } from './magicGarden';

type Offer = Cfg<'GildingExchange'>;

const nameOf = ({ rewardItems: [reward] }: Offer): string => Mgr.cfg.getItemName(Number(reward.entityID));

const coinShop: Shop<Offer> = {
  sold: ({ id }) => Mgr.data.Main.Magic.getExchangeCount(id),
  told: MainCmd.MAGIC_UPDATE,
  buy: ({ id }, count) => controllers.main.magicExchange(id, count),
  question: (offer) => clientText(Words.askTradeMagicItems, HtmlUtil.getCostItems(offer.costItems), nameOf(offer)),
};

/** What can be bought with magic coins. */
export class CoinShop {
  private readonly list: OfferList<Offer, Bound<typeof magicItem3>>;

  constructor(
    private readonly screen: MagicMediator,
    private readonly offers: readonly Offer[],
  ) {
    this.list = new OfferList(screen, screen.ui.elist, coinShop, (cell, offer) => this.dress(cell, offer));
  }

  onExchangeUpdate(): void {
    this.list.show(usedUpLast(coinShop, this.offers));
  }

  private dress(cell: Bound<typeof magicItem3>, offer: Offer): void {
    const { textureMgr } = this.screen;
    const [{ entityID, value }] = offer.rewardItems;
    renderLoader(textureMgr, cell.iconLoader, Number(entityID), false);
    cell.countLab.text = value > 1 ? `X${value}` : '';
    cell.desLab.text = nameOf(offer);
    cell.oldLab.text = String(offer.oPrice);
    textureMgr.addGLoader(cell.img_get, Paths.getWordImg('icon_yiyongyou'));
    this.screen.addClickEvent(cell.rect, () => showFlowers(offer), false);
  }
}

function showFlowers({ showFlowers }: Offer): void {
  if (showFlowers.length > 0) Mgr.module.openModule(ModuleId.ShowFlowerModule, showFlowers);
}
