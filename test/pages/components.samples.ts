import type * as widgets from '../../interface/widgets';
import { ConfigMgr, readGameData } from '../../src/core/config/gameData';
import { ConfigCenter } from '../../src/core/config/tableCentre';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { BootTaskUtils } from '../../src/core/framework/assets/bootTaskUtils';
import { Paths } from '../../src/core/framework/assets/paths';
import { TimeUtil } from '../../src/core/framework/time/timeUtil';
import { ButtonUtils } from '../../src/core/platform/buttonUtils';
import { Mgr } from '../../src/core/session/locator/mgr';
import { TaskInfo } from '../../src/core/session/records/taskInfo';
import { UserInfo } from '../../src/core/session/records/userInfo';
import { BaseRender } from '../../src/core/ui/screen/baseRender';
import { setServices } from '../../src/core/ui/services';
import type { Bound } from '../../src/engine/toolkit/bound';
import type { GList } from '../../src/engine/toolkit/list';
import type { Offer } from '../../src/game/commerce/shops/offer';
import { OfferList } from '../../src/game/commerce/shops/offerList';
import type { Shop } from '../../src/game/commerce/shops/shop';
import { BoxBar } from '../../src/widgets/boxBar';
import { Claim, claimOf, drawClaim, showClaim } from '../../src/widgets/claims';
import { countDown } from '../../src/widgets/countDown';
import { CountPicker } from '../../src/widgets/countPicker';
import { drawPrice, type GoodsCell, showCost, showGoods } from '../../src/widgets/goods';
import { drawRank, rankList, showPodium } from '../../src/widgets/ranks';
import { recordList } from '../../src/widgets/records';
import { showReward } from '../../src/widgets/rewards';
import { Tabs } from '../../src/widgets/tabs';
import { taskList } from '../../src/widgets/tasks';

/** What the widgets of the kit look like once they are filled: sample data, by the component that takes it. */
type Widgets = { [N in keyof typeof widgets]: Bound<(typeof widgets)[N]> };
type Fill<UI> = (screen: BaseRender, ui: UI) => void;

const COIN = 11000001;
const user = (id: number, name: string) =>
  Object.assign(new UserInfo(), { id, name, level: 12 + id, head: String(id), headFrame: 0 });
const people = ['小满', '阿青', '晴天', '<b>园丁</b>', '月见草', '白鸽'].map((name, i) => user(i + 1, name));
const things = (count: number, first = 0): CfgItem[] =>
  Mgr.cfg
    .rows('Item')
    .slice(first, first + count)
    .map(({ itemId }, i) => ({ entityID: itemId, value: 1 + i * 4 }));
const hours = (count: number) => Date.now() + count * TimeUtil.HOUR_MS;
const nothing = () => {};

const tasks = [
  [12, 12, 0],
  [3, 8, 0],
  [20, 20, 1],
  [0, 5, 0],
  [1, 1, 0],
].map(([FinishCount, Count, status], i) =>
  Object.assign(new TaskInfo(), { id: i, count: Count, finishCount: FinishCount, status }),
);
const gifts = (): Offer[] =>
  ['funName_18', 'funName_25', 'CN_2302', 'CN_564'].map((giftNameDes, i) => ({
    giftNameDes,
    rechargeId: 1 + i,
    limitType: 1,
    limit: i === 2 ? -1 : 3,
    rewardItems: things(1 + (i % 3), i * 3),
  }));
const offers = (): Offer[] =>
  things(8, 4).map((reward, i) => ({
    rewardItems: [reward],
    costItems: [{ entityID: COIN, value: 100 * (i + 1) }],
    limit: 5,
  }));
/** Each offer was bought once more often than the one before it, as far as that is allowed. */
const shop = (offers: readonly Offer[]): Shop<Offer> => ({
  sold: (offer) => Math.min(offers.indexOf(offer), offer.limit ?? 0),
  buy: nothing,
});
function sell(screen: BaseRender, list: GList, offers: readonly Offer[]): void {
  new OfferList(screen, list, shop(offers)).show(offers);
}
function drawFirst(screen: BaseRender, cell: GoodsCell, [offer]: readonly Offer[]): void {
  showGoods(screen, cell, offer);
  drawPrice(screen, cell, { offer, sold: 0, isGone: false, buy: nothing });
}

const fill: { [N in keyof Widgets]?: Fill<Widgets[N]> } = {
  reward: (screen, ui) => showReward(screen, ui, things(1)[0]),
  claimSlot(screen, ui) {
    showReward(screen, ui, things(1, 5)[0]);
    showClaim(screen, ui, Claim.ready);
  },
  task: (screen, ui) =>
    drawClaim(screen, ui, {
      words: '收获 12 朵花',
      progress: '12/12',
      rewards: things(3),
      claim: claimOf(true, false),
      take: nothing,
    }),
  gift: (screen, ui) => drawFirst(screen, ui, gifts()),
  offer: (screen, ui) => drawFirst(screen, ui, offers()),
  rank: (screen, ui) => drawRank(screen, ui, { index: 3, value: 960, user: people[3] }),
  taskView(screen, ui) {
    const list = taskList(
      screen,
      ui.list,
      (id) => ({ desId: 'CN_2041', rewardItems: things(1 + (id % 3), id) as [], wayId: id % 2 }),
      nothing,
    );
    const boxes = new BoxBar(
      screen,
      ui,
      [ui.box0, ui.box1, ui.box2],
      [30, 60, 100].map((target, i) => ({ target, rewards: things(3, i), isTaken: () => i === 0, take: nothing })),
    );
    const tabs = new Tabs(screen, [ui.tab_1, ui.tab_2], () => list.show(tasks), [
      [ui.redPoint1, () => true],
      [ui.redPoint2, () => true],
    ]);
    tabs.select(0);
    boxes.show(75);
    countDown(screen, ui.timeLab, hours(5));
  },
  giftView: (screen, ui) => sell(screen, ui.list, gifts()),
  shopView: (screen, ui) => sell(screen, ui.list, offers()),
  rankView(screen, ui) {
    const entries = people.map((user, index) => ({ index, value: 9600 - index * 730, user }));
    showPodium(screen, ui, entries);
    rankList(screen, ui.list, ui.myInfo).show(entries);
  },
  buyView(screen, ui) {
    const price = { entityID: COIN, value: 30 };
    showReward(screen, ui, things(1, 7)[0]);
    ui.desLab.text = '每日限购';
    ui.maxLab.text = '最多可换：20';
    new CountPicker(
      screen,
      ui,
      () => 20,
      (count) => showCost(screen, ui.btn_cost, price, count),
    ).set(1);
  },
  recordView: (screen, ui) =>
    recordList(screen, ui.list, (words: string) => words).render([
      '小满来过花园，浇了三次水。',
      '晴天拿走了两朵粉颊，还留下一句话：花开得真好，明天再来看看，也欢迎来我的花园做客。',
      '阿青送来一份礼物。',
    ]),
  eventView(screen, ui) {
    screen.textureMgr.addPanelBg(
      ui.bgLoader,
      `season_${new URLSearchParams(location.search).get('season') ?? 'spring'}.jpg`,
    );
    countDown(screen, ui.timeLab, hours(76), TimeUtil.secondsToWordDHM);
    ui.btn_task.redPoint.visible = true;
  },
};

/** Reads the tables, and fills the component if there is something for it. */
export async function fillSample(name: string, view: unknown): Promise<void> {
  const one = fill[name as keyof Widgets] as Fill<unknown> | undefined;
  if (!one) return;
  ConfigMgr.me.init(await BootTaskUtils.parseConfigData(readGameData, Paths.getConfigPath()));
  const data = {
    getItemCount: () => 0,
    user: { userId: 1, myUserInfo: people[0], getHead: Number, getHeadFrame: Number },
  };
  Object.assign(Mgr, { cfg: ConfigCenter.me, data });
  ConfigCenter.me.startup();
  setServices({ clicks: ButtonUtils });
  const screen = new BaseRender();
  screen.viewComponent = view as typeof screen.viewComponent;
  screen.startRender(null);
  one(screen, view);
}
