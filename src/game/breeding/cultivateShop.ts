import type { plantShopView, shopItem } from '../../../interface/plantshop';
import { FixedItemId } from '../../core/config/ids';
import { cellsOf, ItemInfo } from '../../core/config/itemInfo';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { TimeUtil } from '../../core/framework/time/timeUtil';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import type { OrderInfo } from '../../core/session/records/orderInfo';
import { MainCmd } from '../../core/ui/notify/names';
import { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { countDown } from '../../widgets/countDown';
import { itemQuality, renderLoader } from '../../widgets/render/itemIcons';
import { canPay, renderCostBtn, renderPaid } from '../../widgets/render/prices';
import type { Priced } from '../commerce/shops/offer';
import { OfferList } from '../commerce/shops/offerList';
import type { Shop } from '../commerce/shops/shop';
import { shopRefresh } from './rules';
import { freeRefreshes, refreshPrices } from './shopPrices';

const BOUGHT = 1;

type PlantOffer = Priced & { readonly index: number };
const offerOf = ({ index, type, target, reward }: OrderInfo): PlantOffer => ({
  index,
  costItems: cellsOf(target),
  rewardItems: cellsOf(reward),
  limit: type === BOUGHT ? 0 : 1,
});
const plantShop: Shop<PlantOffer> = {
  sold: () => 0,
  buy: ({ index }) => controllers.main.cultivateShopBuy(index),
};

/** Sells the materials of new flowers, each offer once. */
export class CultivateShopMediator extends BaseRender<Bound<typeof plantShopView>> {
  private offers!: OfferList<PlantOffer, Bound<typeof shopItem>>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    for (const button of [ui.btn_fresh1, ui.btn_fresh2]) {
      button.visible = false;
      this.addClickEvent(button, this.refresh);
    }
    this.offers = new OfferList(this, ui.list, plantShop, this.dress.bind(this));
    this.listen(MainCmd.PLANT_SHOP_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showOffers);
    controllers.main.getCultivateShopInfo();
  }

  private get next() {
    return shopRefresh(Mgr.data.Main.PlantingShop.count, freeRefreshes(), refreshPrices());
  }

  private update(): void {
    const { ui } = this;
    const { left, price } = this.next;
    ui.btn_fresh1.visible = left > 0;
    ui.btn_fresh2.visible = left === 0;
    ui.btn_fresh1.title.text = `${clientText(Words.refresh)}(${left}/${freeRefreshes()})`;
    renderLoader(this.textureMgr, ui.btn_fresh2.costIcon, FixedItemId.Diamond);
    renderCostBtn(ui.btn_fresh2, String(price?.[FixedItemId.Diamond] ?? 0));
    this.showOffers();
    countDown(this, ui.txt__time, Mgr.data.Main.PlantingShop.time, (left) =>
      left > 0 ? clientText(Words.newGoodsIn, TimeUtil.secondsToHMS(left)) : '',
    );
  }

  private showOffers(): void {
    this.offers.show(Mgr.data.Main.PlantingShop.getItems().map(offerOf));
  }

  private dress(cell: Bound<typeof shopItem>, { costItems, rewardItems }: PlantOffer, isBought: boolean): void {
    const { textureMgr } = this;
    const [[goods], [cost]] = [rewardItems, costItems];
    const id = Number(goods.entityID);
    textureMgr.addGLoader(cell.icon_sell.iconLoader, Paths.getWordImg('img_sell'));
    cell.img_mask.visible = cell.icon_sell.visible = isBought;
    cell.numBox.visible = !isBought;
    renderLoader(textureMgr, cell.loader_item, id, false);
    renderLoader(textureMgr, cell.btn_bug.costIcon, Number(cost.entityID));
    renderPaid(cell.btn_bug, Number(cost.entityID));
    cell.txt_num.text = `x${goods.value}`;
    cell.txt_count.text = String(Mgr.data.getItemCount(id));
    cell.color.selectedIndex = itemQuality(id);
    cell.nameLab.text = Mgr.cfg.getItemName(id);
    cell.btn_bug.title.text = String(cost.value);
  }

  private refresh(): void {
    if (canPay(cellsOf(ItemInfo.createItemsI(this.next.price)))) controllers.main.freshCultivateShop();
  }
}
