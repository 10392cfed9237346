import type { dBShopItem1, dBShopItem2, dBShopView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { showCost, showGoods } from '../../../widgets/goods';
import { ButtonStyle, renderBtn, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { getLimitCountDes } from '../../../widgets/render/texts';
import { ifMany, showReward } from '../../../widgets/rewards';
import { exchangeShop, giftShop } from '../../commerce/shops/eventShops';
import { isGone } from '../../commerce/shops/offer';
import { OfferList } from '../../commerce/shops/offerList';
import { player } from '../../commerce/shops/player';
import { order } from '../../commerce/shops/shop';
import { untilMidnight } from '../pages/dresses';
import { EventPage } from '../pages/eventPage';
import { COIN, dragonBoatPlan } from './plan';
import { diceItem, ingredientPanel } from './scenery';

export const ShopTab = { packs: 1, exchange: 2 } as const;
export type ShopTab = (typeof ShopTab)[keyof typeof ShopTab];

type Pack = Cfg<'PaymentActivityShop'>;
type Good = Cfg<'ExchangeShop'>;
type GoodCell = Bound<typeof dBShopItem2>;

/** Which goods are made of ingredients: they have a dialog of their own. */
const FEATURED = 1;
const THINGS = 2;
const NAME_WIDTH = 150;
const SHELF = { columns: 3, wide: 183, high: 240, gap: 20 };

/** Gift packs with dice, and what the things of the river are exchanged for. */
export class DragonBoatShopMediator extends EventPage<
  Bound<typeof dBShopView>,
  [activityId: number, tab: ShopTab] | undefined
> {
  protected readonly functionId = dragonBoatPlan.functionId;
  private tab: ShopTab = ShopTab.packs;
  private packs!: OfferList<Pack, Bound<typeof dBShopItem1>>;
  private readonly goods = new Map<Good, GoodCell>();
  private readonly asked = new Set<ShopTab>();

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui } = this;
    this.asked.clear();
    this.packs = new OfferList(this, ui.list, giftShop(RechargePage.DRAGON_BOAT), (cell, pack) =>
      this.drawPack(cell, pack),
    );
    this.packs.show(Mgr.cfg.getRechargeActivityByActivityId(activityId));
    this.layGoods(activityId);
    this.showWith(MainCmd.EXCHANGE_UPDATE, ui.panel);
    for (const [tab, button, words] of [
      [ShopTab.packs, ui.tab1, Words.giftPacks],
      [ShopTab.exchange, ui.tab2, Words.exchangeShop],
    ] as const) {
      button.desLab1.text = button.desLab2.text = clientText(words);
      this.addClickEvent(button, () => this.open(tab), false);
    }
    ui.btn_type.show.selectedIndex = THINGS;
    ui.btn_type.nameLab.text = clientText(Words.materials);
    this.addClickEvent(
      ui.btn_type,
      ingredientPanel(this, ui, (isShown) => {
        ui.showType.selectedIndex = isShown ? 1 : 0;
      }),
    );
    this.addClickEvent(ui.btn_add, this.toRiver);
    this.listen(MainCmd.ACTIVITY_RECHARGE_UPDATE, this.draw);
    this.listen(MainCmd.EXCHANGE_UPDATE, this.draw);
    this.listen(MainCmd.AMOUNT_UPDATE, this.draw);
    untilMidnight(this, ui.timeLab);
    this.open(this.openData?.[1] ?? ShopTab.packs);
  }

  /** It may lie under the shop already. */
  private toRiver(): void {
    const river = ModuleId.DragonBoatMapModule;
    if (Mgr.module.isOpen(river) || Mgr.module.openModule(river)) this.closeMe();
  }

  private open(tab: ShopTab): void {
    const { ui, activityId } = this;
    const isExchange = tab !== ShopTab.packs;
    this.tab = tab;
    ui.tab1.show.selectedIndex = isExchange ? 0 : 1;
    ui.tab2.show.selectedIndex = ui.show.selectedIndex = isExchange ? 1 : 0;
    ui.titleLab.text = clientText(isExchange ? Words.exchangeShop : Words.giftPacks);
    this.draw();
    if (this.asked.has(tab)) return;
    this.asked.add(tab);
    const { main } = controllers;
    const ask = () => (isExchange ? main.getExchangeInfo(activityId) : main.getActivityRechargeTimes(activityId));
    ask();
    // What is sold out may be had again from midnight on.
    this.questions.push(ask);
  }

  private draw(): void {
    const { ui } = this;
    const purse = this.tab === ShopTab.packs ? diceItem() : COIN;
    renderLoader(this.textureMgr, ui.iconLoader, purse);
    ui.countLab.text = String(Mgr.data.getItemCount(purse));
    if (this.tab === ShopTab.packs) this.packs.show();
    else for (const [good, cell] of this.goods) this.drawGood(cell, good);
  }

  private drawPack(cell: Bound<typeof dBShopItem1>, pack: Pack): void {
    const { limit, limitType } = pack;
    showGoods(this, cell, pack);
    cell.countLab.text =
      limit === -1 ? '' : getLimitCountDes(limitType, limit, giftShop(RechargePage.DRAGON_BOAT).sold(pack), false);
  }

  // ---- what is exchanged
  private layGoods(activityId: number): void {
    const { panel } = this.ui;
    const { columns, wide, high, gap } = SHELF;
    const goods = Mgr.cfg.getExchangeShopCfgByActivityId(activityId, true);
    const featured = goods.filter(({ isOnly }) => isOnly === FEATURED);
    const lay = (group: Good[], heading: typeof panel.img_1) => {
      for (const [i, good] of group.entries()) {
        const cell = UIPackage.createObject('dragonboat', 'dBShopItem2') as GoodCell;
        cell.setXY(wide * (i % columns), heading.y + heading.height + gap + high * Math.floor(i / columns));
        panel.addChild(cell);
        this.goods.set(good, cell);
      }
    };
    const below = panel.desLab1.y - panel.img_1.y;
    lay(featured, panel.img_1);
    panel.img_2.y = panel.img_1.y + panel.img_1.height + gap + high * Math.ceil(featured.length / columns);
    panel.desLab2.y = panel.img_2.y + below;
    lay(
      goods.filter((good) => !featured.includes(good)),
      panel.img_2,
    );
    this.onRelease(() => {
      for (const cell of this.goods.values()) {
        for (const button of [cell.btn_do, cell.btn_cost, cell.btn_show]) this.removeClickEvent(button);
        this.removeTip(cell.iconLoader);
        cell.dispose();
      }
      this.goods.clear();
    });
  }

  private drawGood(cell: GoodCell, good: Good): void {
    const [reward] = good.rewardItems;
    const id = Number(reward?.entityID ?? 0);
    const isFeatured = good.isOnly === FEATURED;
    const { iconLoader, qualityImg, countLab } = cell;
    showReward(this, { iconLoader, qualityImg, countLab }, reward, { count: ifMany });
    renderSaveLab(cell.nameLab, Mgr.cfg.getItemName(id), NAME_WIDTH);
    cell.color.selectedIndex = Mgr.cfg.row('Item', id)?.quality ?? 0;
    cell.sold.selectedIndex = isGone(good, exchangeShop.sold(good), player) ? 1 : 0;
    this.textureMgr.addGLoader(cell.img_sold, Paths.getWordImg('icon_yiyongyou'));
    cell.btn_do.visible = isFeatured;
    cell.btn_cost.visible = !isFeatured;
    renderBtn(cell.btn_do, clientText(Words.exchange), ButtonStyle.green);
    if (good.costItems[0]) showCost(this, cell.btn_cost, good.costItems[0]);
    cell.btn_show.visible = good.showFlowers.length > 0;
    this.addClickEvent(cell.btn_show, () => Mgr.module.openModule(ModuleId.ShowFlowerModule, good.showFlowers));
    this.addClickEvent(cell.btn_do, () =>
      Mgr.module.openModule(ModuleId.DragonBoatExchangeModule, [this.activityId, good]),
    );
    this.addClickEvent(cell.btn_cost, () => order(exchangeShop, good));
  }
}
