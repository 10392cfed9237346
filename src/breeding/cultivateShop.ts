import type { plantShopView, shopItem } from '../../interface/plantshop';
import { FixedItemId } from '../config/ids';
import { PathCenter } from '../framework/assets/paths';
import { clientText } from '../framework/text/clientTexts';
import { serverTime } from '../framework/time/serverTime';
import { TimeUtil } from '../framework/time/timeUtil';
import { CommonUtil } from '../hud/render/commonUtil';
import { countDown } from '../hud/widgets/countDown';
import { MainRender } from '../session/controller/mainRender';
import { Mgr } from '../session/locator/mgr';
import { ItemInfo } from '../session/records/itemInfo';
import type { OrderInfo } from '../session/records/orderInfo';
import type { Bound } from '../toolkit/bound';
import type { ItemListRender } from '../ui/list/itemListRender';
import { MainCmd } from '../ui/notify/names';
import { shopRefresh } from './rules';
import { freeRefreshes, refreshPrices } from './shopPrices';

const BOUGHT = 1;
/** A reply that doesn't come lets the player ask for other offers again after this time. */
const LAPSE = 3000;

/** Whether the player has it all; the first thing that is short is told. */
const canPay = (items: readonly ItemInfo[]): boolean =>
  items.every(({ Id, Count }) => Mgr.data.IsEnough({ entityID: Id, value: Count }, true));

/** Sells the materials of new flowers, each offer once. */
export class CultivateShopMediator extends MainRender<Bound<typeof plantShopView>> {
  private offers!: ItemListRender<OrderInfo>;
  /** Until then other offers are on their way. */
  private refreshTime = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    for (const button of [ui.btn_fresh1, ui.btn_fresh2]) {
      button.visible = false;
      this.addClickEvent(button, this.refresh);
    }
    this.refreshTime = 0;
    this.offers = this.list(ui.list, this.drawOffer);
    this.listen(MainCmd.PLANT_SHOP_UPDATE, this.update);
    this.controller.GetCultivateShopInfo();
  }

  private get next() {
    return shopRefresh(Mgr.data.Main.PlantingShop.Count, freeRefreshes(), refreshPrices());
  }

  private update(): void {
    const { ui } = this;
    const { left, price } = this.next;
    this.refreshTime = 0;
    ui.btn_fresh1.visible = left > 0;
    ui.btn_fresh2.visible = left === 0;
    ui.btn_fresh1.title.text = `${clientText('CN_136')}(${left}/${freeRefreshes()})`;
    CommonUtil.renderLoader(this.textureMgr, ui.btn_fresh2.costIcon, FixedItemId.Diamond);
    CommonUtil.renderCostBtn(ui.btn_fresh2, String(price?.[FixedItemId.Diamond] ?? 0));
    this.offers.render(Mgr.data.Main.PlantingShop.GetItems().sort((a, b) => a.Index - b.Index));
    countDown(this, ui['txt _time'], Mgr.data.Main.PlantingShop.Time, (left) =>
      left > 0 ? clientText('CN_225', TimeUtil.SecondsToHMS(left)) : '',
    );
  }

  private drawOffer(cell: Bound<typeof shopItem>, offer: OrderInfo): void {
    const { textureMgr } = this;
    const isBought = offer.Type === BOUGHT;
    const [goods] = offer.Reward;
    const [cost] = offer.Target;
    textureMgr.addGLoader(cell.icon_sell.iconLoader, PathCenter.me.getWordImg('img_sell'));
    cell.img_mask.visible = cell.icon_sell.visible = isBought;
    cell.btn_bug.grayed = isBought;
    cell.numBox.visible = !isBought;
    CommonUtil.renderLoader(textureMgr, cell.loader_item, goods.Id, false);
    CommonUtil.renderLoader(textureMgr, cell.btn_bug.costIcon, cost.Id);
    cell.txt_num.text = `x${goods.Count}`;
    cell.txt_count.text = String(Mgr.data.GetItemCount(goods.Id));
    cell.color.selectedIndex = CommonUtil.GetQuality(goods.Id);
    cell.nameLab.text = Mgr.cfg.GetItemName(goods.Id);
    cell.btn_bug.title.text = String(cost.Count);
    this.addClickEvent(cell.btn_bug, () => {
      if (!isBought && canPay(offer.Target)) this.controller.CultivateShopBuy(offer.Index);
    });
  }

  private refresh(): void {
    if (this.refreshTime > serverTime() || !canPay(ItemInfo.createItemsI(this.next.price))) return;
    this.refreshTime = serverTime() + LAPSE;
    this.controller.FreshCultivateShop();
  }
}
