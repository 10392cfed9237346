import type { magicView } from '../../../../interface/magic';
import { ActAndFunType, FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { Tabs } from '../../../widgets/tabs';
import { cardActivity } from '../card';
import { MagicItem } from '../rules';
import { CoinShop } from './coinShop';
import { MonthCard } from './monthCard';
import { PrayerTable } from './prayerTable';

const Page = { prayerTable: 0, coinShop: 1, monthCard: 2 } as const;
const GAP = 20;
/** A tab of the track under the title. */
const TAB = 217;
const TRACK = { middle: 375, margin: 6 };

/** The magic garden: the prayer table, what its coins buy, and the month card. */
export class MagicMediator extends BaseRender<Bound<typeof magicView>> {
  private table!: PrayerTable;
  private shop!: CoinShop;
  private card: MonthCard | null = null;
  private hasAskedForTable = false;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.btn_back.visible = false;
    this.placeOrnaments();
    this.showPictures();

    const [magic] = Mgr.way.getActivityData(ActAndFunType.MAGIC);
    const card = cardActivity();
    this.table = new PrayerTable(this, Mgr.cfg.getMagicDouble());
    this.shop = new CoinShop(this, magic ? Mgr.cfg.rowsBy('GildingExchange', 'activityId', magic.activityId) : []);
    this.card = card ? new MonthCard(this, card) : null;
    this.placeTabs(card ? 3 : 2);
    this.hasAskedForTable = false;

    const tabs = new Tabs(this, this.tabs, (page) => this.showPage(page));
    for (const label of [ui.countLab1, ui.countLab2]) showAmount(this, label, MagicItem.coin);
    this.listen(MainCmd.MAGIC_TRADE_INFO, () => this.table.onTradeUpdate());
    this.listen(MainCmd.MAGIC_TRADE_UPDATE, this.onTableUpdate);
    this.listen(MainCmd.MAGIC_UPDATE, () => this.shop.onExchangeUpdate());
    this.listen(MainCmd.MAGIC_EXCHANGE_UPDATE, () => this.shop.onExchangeUpdate());
    this.listen(CommonActivityCmd.BIG_MONTH_CARD_UPDATE, () => this.card?.onCardUpdate());
    this.listen(MainCmd.TASK_UPDATE, () => this.card?.onTaskUpdate());
    controllers.main.getMagicBookInfo();

    tabs.select(Page.prayerTable);
    this.every(1000, () => this.table.tick());
  }

  private get tabs() {
    const { tab1, tab2, tab3 } = this.ui;
    return [tab1, tab2, tab3];
  }

  private placeTabs(count: number): void {
    const { bgImg } = this.ui;
    bgImg.width = TAB * count + 2 * TRACK.margin;
    bgImg.x = TRACK.middle - bgImg.width / 2;
    for (const [i, tab] of this.tabs.entries()) {
      tab.x = bgImg.x + TRACK.margin + TAB * i;
      tab.visible = i < count;
    }
  }

  /** They stand beside the words. */
  private placeOrnaments(): void {
    const { desLab1, img_des1, img_des2 } = this.ui;
    const middle = desLab1.x + desLab1.width / 2;
    img_des1.x = middle - desLab1.textWidth / 2 - GAP - img_des1.width;
    img_des2.x = middle + desLab1.textWidth / 2 + GAP;
  }

  private showPictures(): void {
    const { ui, textureMgr } = this;
    const { getWordImg } = Paths;
    textureMgr.addGLoader(ui.img_normal, getWordImg('bmc_normal'));
    textureMgr.addGLoader(ui.img_high, getWordImg('bmc_high'));
    textureMgr.addGLoader(ui.btn_back.nameLoader, getWordImg('txt_xchs'));
    textureMgr.addGLoader(ui.btn_unlock.nameLoader, getWordImg('txt_jsqy'));
    for (const loader of [ui.iconLoader1, ui.iconLoader2]) {
      renderLoader(textureMgr, loader, MagicItem.coin, false);
    }
    renderLoader(textureMgr, ui.iconLoader3, FixedItemId.MagicCardPoint, false);
    textureMgr.addPanelBg(ui.bgLoader0, 'magic_bg1.png');
  }

  private showPage(page: number): void {
    this.ui.status.selectedIndex = page;
    if (page === Page.coinShop) this.shop.onExchangeUpdate();
    else if (page === Page.monthCard) this.card?.show();
    else this.showTable();
  }

  private showTable(): void {
    if (this.hasAskedForTable) this.table.onTradeUpdate();
    else controllers.main.getMagicTradeInfo();
    this.hasAskedForTable = true;
    this.table.onFlowerUpdate();
  }

  private onTableUpdate(): void {
    this.table.onTradeUpdate();
    this.table.onFlowerUpdate();
  }
}
