import type { cardBtn, cardTab, cardView, cardView2 } from '../../../../interface/card';
import { ActAndFunType } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showArrows } from '../../../widgets/arrows';
import { giftPools, hasStarBox, type OpenPool, openPools, type Pool, poolOf, starBook } from './pools';
import { PoolView } from './poolView';

const { CARD, ITEM_CARD } = ActAndFunType;
/** Tabs with a look of their own. */
const LOOKS = [2, 3];

/** A button beside the pool, which shows only where the pool's row names a picture for it. */
function showEntry(screen: BaseRender, button: Bound<typeof cardBtn>, icon: string, name: string): void {
  const { getActivityIcon, getWordImg } = Paths;
  button.visible = icon !== '';
  if (!icon) return;
  screen.textureMgr.addGLoader(button.iconLoader, getActivityIcon(icon));
  screen.textureMgr.addGLoader(button.nameLoader, getWordImg(name));
}

/** All pools from which cards can be drawn now. Opened with the `tabIndex` of the one to begin with. */
export class CardMediator extends BaseRender<Bound<typeof cardView>, number | undefined> {
  private view!: PoolView;
  private tabs!: ItemListRender<OpenPool>;
  private pools: OpenPool[] = [];
  private index = -1;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.index = -1;
    this.view = new PoolView(this, ui, { hasRecord: ({ isRecall }) => isRecall !== 1 });
    this.tabs = this.list(ui.tabList, this.drawTab, (_cell, one: OpenPool) => this.select(this.pools.indexOf(one)));
    this.bind();
    this.listen(ActivityCmd.CARD_CALL_UPDATE, this.update);
    for (const news of [ActivityCmd.ACTIVITY_GET_UPDATE, MainCmd.AMOUNT_UPDATE]) this.listen(news, this.showBoxes);
    this.update();
    controllers.events.getCardCall();
  }

  private get pool(): Pool {
    return this.pools[this.index].pool;
  }

  private bind(): void {
    const { ui } = this;
    const { module } = Mgr;
    const showGifts = () => {
      const pools = giftPools();
      module.openModule(ModuleId.CardGiftModule, [pools, this.isCraft ? 0 : pools.length - 1]);
    };
    this.addClickEvent(ui.btn_gift, showGifts);
    this.addClickEvent(ui.btn_add, showGifts);
    this.addClickEvent(ui.btn_exchange, () => module.openModule(ModuleId.CardOnlyModule, this.pool));
    this.addClickEvent(ui.btn_shop, () => module.openModule(ModuleId.CardShopModule, [poolOf(CARD), this.isCraft]));
    this.addClickEvent(ui.btn_book, module.opener(ModuleId.CardBookModule));
    this.addClickEvent(ui.btn_call, () => {
      Mgr.module.openModule(ModuleId.CardCallModule);
      this.closeMe();
    });
    this.addClickEvent(ui.btn_left, () => this.select(this.index - 1));
    this.addClickEvent(ui.btn_right, () => this.select(this.index + 1));
  }

  private get isCraft(): boolean {
    return this.pools[this.index].functionId === ITEM_CARD;
  }

  /** Some may have begun or ended. */
  private update(): void {
    const shown = this.pools[this.index]?.pool.activityId;
    this.pools = openPools();
    if (this.pools.length === 0) {
      Msg.promptText(Words.eventIsOver);
      this.closeMe();
      return;
    }
    this.ui.tabList.visible = this.pools.length > 1;
    if (this.index < 0) {
      const wanted = this.pools.findIndex(({ pool }) => pool.tabIndex === this.openData);
      this.select(Math.max(0, wanted));
    } else if (this.pools[this.index]?.pool.activityId === shown) this.tabs.render(this.pools, true, false);
    else this.select(this.index < this.pools.length ? this.index : 0);
  }

  private drawTab(cell: Bound<typeof cardTab>, { pool }: OpenPool): void {
    cell.type.selectedIndex = LOOKS.includes(pool.tabIndex) ? pool.tabIndex : 0;
    cell.status.selectedIndex = pool.tabIndex === this.pool.tabIndex ? 1 : 0;
  }

  private select(index: number): void {
    if (index === this.index && this.view.pool === this.pools[index].pool) return;
    this.index = index;
    const { ui, pool, pools } = this;
    const shop = poolOf(CARD);
    this.tabs.render(pools, true, false);
    showEntry(this, ui.btn_shop, shop ? pool.shopIcon : '', pool.shopName);
    showEntry(this, ui.btn_gift, pool.giftIcon, pool.giftName);
    showEntry(this, ui.btn_exchange, pool.exchangeIcon, pool.exchangeName);
    showEntry(this, ui.btn_call, pool.recallIcon, pool.recallName);
    showEntry(this, ui.btn_book, starBook() ? pool.bookIcon : '', pool.bookName);
    ui.img_new.visible = ui.btn_call.visible;
    ui.btn_add.visible = giftPools().length > 0;
    showArrows(ui, index, pools.length);
    this.showBoxes();
    this.view.show(pool, pools[index].end, () => {
      Mgr.way.updateActivity();
      this.update();
    });
  }

  private showBoxes(): void {
    this.ui.btn_book.redPoint.visible = hasStarBox();
  }
}

/** A pool of the past that is there again for a while. */
export class Card2Mediator extends BaseRender<Bound<typeof cardView2>, Pool> {
  override ruleID = ModuleId.CardCallModule;

  override awake(): void {
    super.awake();
    const { ui, openData: pool } = this;
    this.addClickEvent(ui.closeBtn, this.goBack);
    this.addClickEvent(ui.btn_shop, () => Mgr.module.openModule(ModuleId.CardShopModule, [pool, false]));
    showEntry(this, ui.btn_shop, pool.shopIcon, pool.shopName);
    const end = Mgr.data.Main.CardDraws.getCallTime(pool.activityId);
    new PoolView(this, ui, { hasRecord: () => false }).show(pool, end, this.goBack);
  }

  private readonly goBack = (): void => {
    this.closeMe();
    Mgr.module.openModule(ModuleId.CardCallModule);
  };
}
