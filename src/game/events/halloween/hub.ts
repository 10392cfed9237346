import type { halloweenTab, halloweenView } from '../../../../interface/halloween';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import { TodayOpenType } from '../../../core/session/settings/names';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { EventPage } from '../pages/eventPage';
import { giftsOn } from './gifts';
import { Kitchen } from './kitchen';
import { ladderOn } from './ladder';
import { Orders } from './orders';
import { halloweenPlan, Sweet } from './plan';
import { ranksOn } from './ranks';

export type HalloweenView = Bound<typeof halloweenView>;
/** Fills one page of the street; called again whenever something on it has changed. */
export type Draw = () => void;

const Page = { orders: 0, kitchen: 3, ranks: 5, ladder: 6, gifts: 7 } as const;
type Page = (typeof Page)[keyof typeof Page];
/** In the order of the tabs: title, and the number of the picture. */
const tabs: readonly [page: Page, title: string, picture: number][] = [
  [Page.orders, Words.halloweenFair, 0],
  [Page.ranks, Words.pointsRanking, 2],
  [Page.ladder, Words.candyPoints, 6],
  [Page.kitchen, Words.candyHouse, 3],
  [Page.gifts, Words.halloweenPacks, 4],
];
/** What the tabs wait for. */
const asked = ['C_HALLOWEEN', 'C_GIFT_SHOP', 'C_RANK_ACTIVITY'] as const;

/** The street of sweets: orders, kitchen, ranks, ladder and gifts. */
export class HalloweenMediator extends EventPage<HalloweenView> {
  protected readonly functionId = halloweenPlan.functionId;
  private page: Page = Page.orders;
  /** The page that was chosen last: it may have to be asked for before it shows. */
  private chosen: Page = Page.orders;
  private pages!: Record<Page, Draw>;
  private orders!: Orders;
  private tabs!: ItemListRender<(typeof tabs)[number], Bound<typeof halloweenTab>>;
  private hasInfo = false;
  private hasGifts = false;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui, textureMgr } = this;
    this.hasInfo = this.hasGifts = false;
    this.page = this.chosen = Page.orders;
    textureMgr.addPanelBg(ui.bgLoader, 'bg_halloween0.jpg');
    renderLoader(textureMgr, ui.scoreLoader, Sweet.score, false);
    this.orders = new Orders(this, ui, activityId);
    const kitchen = new Kitchen(this, ui, activityId);
    this.pages = {
      [Page.orders]: () => this.orders.draw(),
      [Page.kitchen]: () => kitchen.draw(),
      [Page.ranks]: ranksOn(this, ui, activityId),
      [Page.ladder]: ladderOn(this, ui, activityId),
      [Page.gifts]: giftsOn(this, ui, activityId),
    };
    this.tabs = this.list(
      ui.tabList,
      (tab: Bound<typeof halloweenTab>, [page, , picture]) => {
        tab.status.selectedIndex = page;
        tab.choose.selectedIndex = page === this.page ? 1 : 0;
        textureMgr.addGLoader(tab.nameLoader, Paths.getWordImg(`icon_halloween_${picture}`));
      },
      (_tab: Bound<typeof halloweenTab>, [page]) => this.choose(page),
    );
    this.tabs.render(tabs, true, false);
    this.listenTo();
    this.choose(Page.orders);
    this.every(1000, () => !this.hasInfo && this.choose(Page.orders));
    controllers.main.getExchangeInfo(activityId);
    this.showTime(ui.valueLab);
    Mgr.local.addTodayOpen(TodayOpenType.HALLOWEEN);
    this.dispatch(MainCmd.REDPOINT_HALLOWEEN);
  }

  private listenTo(): void {
    const { HALLOWEEN_INFO_UPDATE, HALLOWEEN_ORDER_UPDATE, HALLOWEEN_CANDY_UPDATE, HALLOWEEN_REWARD_UPDATE } =
      ActivityCmd;
    this.showWith(HALLOWEEN_INFO_UPDATE, this.ui.btn_order);
    this.listen(HALLOWEEN_INFO_UPDATE, () => {
      // Told once more, because the line was cut, it leads nobody away.
      if (this.hasInfo) this.pages[this.page]();
      else this.show(Page.orders);
      this.hasInfo = true;
    });
    // Ranks and gifts are also told of when others ask or something is bought: that leads nobody away.
    this.listen(ActivityCmd.RANK_ACTIVITY_UPDATE, () => this.chosen === Page.ranks && this.show(Page.ranks));
    this.listen(MainCmd.ACTIVITY_RECHARGE_UPDATE, () => {
      if (this.chosen !== Page.gifts) return;
      this.hasGifts = true;
      this.show(Page.gifts);
    });
    const changes: [string, Page][] = [
      [HALLOWEEN_ORDER_UPDATE, Page.orders],
      [HALLOWEEN_CANDY_UPDATE, Page.kitchen],
      [MainCmd.AMOUNT_UPDATE, Page.orders],
      [MainCmd.AMOUNT_UPDATE, Page.ladder],
      [MainCmd.EXCHANGE_UPDATE, Page.kitchen],
      [ActivityCmd.ACTIVITY_GET_UPDATE, Page.ladder],
      [HALLOWEEN_REWARD_UPDATE, Page.gifts],
    ];
    for (const [told, page] of changes) {
      this.listen(told, () => {
        this.showScore();
        if (this.hasInfo && this.page === page) this.pages[page]();
      });
    }
  }

  /** Some pages have to be asked for first: they show when the answer is there. */
  private choose(page: Page): void {
    if (asked.some(Busy.isWorking)) return;
    this.chosen = page;
    const { activityId } = this;
    if (page === Page.gifts) {
      if (this.hasGifts) this.show(page);
      else controllers.main.getActivityRechargeTimes(activityId);
    } else if (!this.hasInfo) controllers.events.getHalloweenInfo(activityId);
    else if (page === Page.ranks) controllers.events.getRankActivity(activityId);
    else this.show(page);
  }

  private show(page: Page): void {
    this.page = page;
    this.ui.status.selectedIndex = page;
    this.ui.titleLab.text = clientText(tabs.find(([one]) => one === page)![1]);
    this.tabs.fresh();
    this.showScore();
    if (page === Page.orders) this.orders.choose();
    else this.pages[page]();
  }

  private showScore(): void {
    const score = String(Mgr.data.getItemCount(Sweet.score));
    this.ui.countLab.text = score;
    this.ui.myRankLab.text = score;
  }
}
