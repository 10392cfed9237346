import type { guildShopItem, guildShopView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { FixedItemId } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { serverTime } from '../../../../core/framework/time/serverTime';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showAmount } from '../../../../widgets/amounts';
import { countDown } from '../../../../widgets/countDown';
import { showCost } from '../../../../widgets/goods';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { canPay, renderCostBtn } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';

const NO_BADGE = '-1';
/** The shop's new goods may be late: it is asked again after this time (ms). */
const PAUSE = 5000;

/** Everything in the guild's shop is there once, until other goods come. */
export class GuildShopMediator extends BaseRender<Bound<typeof guildShopView>> {
  private goods!: ItemListRender<number>;
  private lastAsked = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    const [cost] = Config.guildOtherCfg.shopRefreshCost;
    ui.btn_free.visible = ui.btn_fresh.visible = false;
    renderLoader(this.textureMgr, ui.btn_fresh.costIcon, Number(cost?.entityID), false);
    renderCostBtn(ui.btn_fresh, `${cost?.value}${clientText(Words.refresh)}`);
    renderLoader(this.textureMgr, ui.iconImg, FixedItemId.GuildCoin);
    showAmount(this, ui.countLab, FixedItemId.GuildCoin);
    this.goods = this.list(ui.list, this.draw);
    for (const button of [ui.btn_free, ui.btn_fresh]) this.addClickEvent(button, this.refresh);
    this.listen(GuildCmd.GUILD_SHOP_UPDATE, this.update);
    this.ask();
  }

  private ask(): void {
    this.lastAsked = serverTime();
    controllers.guild.getShopInfo();
  }

  private update(): void {
    const { ui } = this;
    const { shop } = Mgr.data.Guild;
    this.goods.render(shop.shopIndexs);
    ui.btn_fresh.visible = shop.shopTimes >= 1;
    ui.btn_free.visible = !ui.btn_fresh.visible;
    countDown(this, ui.timeLab, shop.shopTime, undefined, () => this.askAgain());
  }

  /** Once when the time is over, and then only now and then. */
  private askAgain(): void {
    const next = this.lastAsked + PAUSE;
    if (serverTime() >= next) this.ask();
    else
      countDown(
        this,
        this.ui.timeLab,
        next,
        () => '00:00:00',
        () => this.ask(),
      );
  }

  private refresh(): void {
    const { shopRefreshCount, shopRefreshCost } = Config.guildOtherCfg;
    if (Mgr.data.Guild.shop.shopTimes < shopRefreshCount || canPay(shopRefreshCost)) controllers.guild.shopFresh();
  }

  private draw(cell: Bound<typeof guildShopItem>, id: number): void {
    const row = Mgr.cfg.row('GuildShop', id);
    if (!row) return;
    const isBought = Mgr.data.Guild.shop.isShopBuy(id);
    const { qualityImg, iconImg, countLab, nameLab } = cell;
    cell.sold.selectedIndex = isBought ? 1 : 0;
    showReward(this, { qualityImg, iconImg, countLab, nameLab }, row.rewardItems[0], { count: String });
    showCost(this, cell.btn_buy, row.costItems[0]);
    const hasBadge = row.show !== NO_BADGE;
    cell.img_red.visible = cell.doubleLab.visible = hasBadge;
    if (hasBadge) cell.doubleLab.text = clientText(row.show);
    cell.btn_buy.touchable = !isBought;
    this.addClickEvent(cell.btn_buy, () => Mgr.module.openModule(ModuleId.GuildExchangeModule, id), false);
  }
}
