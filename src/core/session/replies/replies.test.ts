import { afterEach, expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { record, TestSession } from '../../../../test/testSession';
import type { TableName } from '../../config/tables';
import { setServices } from '../../ui/services';
import { Mgr } from '../locator/mgr';

const DIAMOND = 10000001;
const GOLD = 11000001;
const ITEM = 20030001;
const OTHER = 20030002;
const DRESS = 30010020;

const cells = (entityID: number, value: number) => [{ entityID, value }];
const rows: { [N in TableName]?: object[] } = {
  Item: [
    ...[DIAMOND, GOLD].map((itemId) => ({ itemId, type: 1001 })),
    ...[ITEM, OTHER].map((itemId) => ({ itemId, type: 2001 })),
    { itemId: DRESS, type: 3001 },
  ],
  Toft: [{ id: DRESS, costItems: cells(ITEM, 2) }],
  VipShop: [{ id: 3, costItems: cells(ITEM, 2), rewardItems: cells(OTHER, 5) }],
  ExchangeShop: [{ id: 4, activityId: 7, costItems: cells(ITEM, 1), rewardItems: cells(OTHER, 2) }],
  HotAirBalloon: [{ id: 4, rewardItems: cells(ITEM, 3) }],
  GameCircleSignIn: [{ index: 1, rewardItems: cells(ITEM, 5) }],
  GameCircleTask: [{ index: 1, rewardItems: cells(OTHER, 6) }],
  TreeFruitV2: [
    { ID: 1, pickReward: cells(ITEM, 10) },
    { ID: 2, pickReward: cells(OTHER, 3) },
  ],
};
const settings = {
  TrainPrice: `{"${ITEM}":4}`,
  TradePrices: `[{"${ITEM}":1},{"${ITEM}":2}]`,
  RenamePrice: `{"${ITEM}":9}`,
  NameLength: 7,
  PictureHosts: 'a.cn',
};

let line: TestController;
let counted: unknown[];

/** A player with 100 of each item. */
function play(): void {
  new TestSession(rows, settings);
  line = new TestController();
  for (const id of [DIAMOND, GOLD, ITEM, OTHER]) Mgr.data.setItem(id, 100);
  Mgr.data.User.balloonIndex = 4;
  counted = [];
  vi.spyOn(Mgr.task, 'addTaskValue').mockImplementation((...args) => void counted.push(args));
}
afterEach(() => {
  vi.restoreAllMocks();
  setServices();
});

const left = () => [ITEM, OTHER].map((id) => Mgr.data.getItemCount(id));

it.each<[name: any, reply: object, left: number[], counted?: unknown[]]>([
  // Totals
  ['S_WS_DATA_SYNC', { items: { [ITEM]: 7 } }, [7, 100]],
  ['S_WS_DATA_SYNC', { items: { [DIAMOND]: 60, [GOLD]: 60 } }, [100, 100], [20003, 40, DIAMOND]],
  ['S_WS_DATA_SYNC', { items: { [GOLD]: 130 } }, [100, 100], [20002, 30, GOLD]],
  ['S_CULTIVATE_REPAIR', { items: { [ITEM]: 4 } }, [4, 100]],
  // Differences
  ['S_TOFT_BUY', { itemIds: [DRESS, DRESS] }, [96, 100], [20032, 1]],
  ['S_VIP_SHOP_BUY', { indexId: 3, num: 3 }, [94, 115], [20022, 3, 3]],
  ['S_EXCHANGE', { activityId: 7, indexId: 4, num: 2 }, [98, 104]],
  ['S_EXCHANGE', { activityId: 8, indexId: 4, num: 2 }, [100, 100]],
  ['S_FLOWER_MARKET_REFRESH', { data: { refreshCount: 1 } }, [100, 100]],
  ['S_FLOWER_MARKET_REFRESH', { data: { refreshCount: 2 } }, [96, 100]],
  ['S_TRADEITE_BUY_COUNT', { data: { buyLimit: 2 } }, [98, 100]],
  ['S_HOT_AIR_BALLOON_REWARD', { data: { indexId: 9 } }, [103, 100], [20039, 1]],
  ['S_GAME_CIRCLE_REWARD', { type: 0, index: 1 }, [105, 100]],
  ['S_GAME_CIRCLE_REWARD', { type: 2, index: 1 }, [100, 106]],
  ['S_GAME_CIRCLE_REWARD', { type: 3, index: 1 }, [100, 100]],
])('%s %o', (name, reply, amounts, task) => {
  play();
  line.answer(name, reply);
  expect([left(), counted]).toEqual([amounts, task ? [task] : []]);
});

it('reads what a reply replaces before it is gone', () => {
  play();
  const { Technology, Tree } = Mgr.data.Main;
  Technology.parseData(record('CultivateResearch', { itemId: ITEM }));
  line.answer('S_CULTIVATE_RESEARCH_START', { num: 5, data: { itemId: OTHER, flowerId: 3 } });
  expect([left(), Technology.targetId]).toEqual([[95, 100], OTHER]);
  const fruits = [1, 3].map((indexId, i) => ({ indexId, fruitId: i + 1, harvestTime: 0 }));
  Tree.parseUpdate(record('treeV2.TreeInfo', { fruitId: JSON.stringify(fruits) }));
  line.answer('S_TREE_HARVEST_V2', { indexId: [1, 3], info: {} });
  expect(left()).toEqual([105, 103]);
  line.main.treePlant(OTHER);
  line.main.treePlant(ITEM);
  line.answer('S_TREE_CULTIVATE_V2', {});
  expect(left()).toEqual([105, 102]);
});

it('takes only the first new name for free, and rewards of hosts only when they were given', () => {
  play();
  const { User } = Mgr.data;
  for (const value of ['Lan', 'Mei']) line.answer('S_USER_EDIT', { type: 1, value });
  expect([User.userName, left()[0]]).toEqual(['Mei', 91]);
  const rewards = ['S_SIDEBAR_REWARD_V2', 'S_COLLECT_REWARD', 'S_VIP_REWARD'] as const;
  for (const status of [false, true]) {
    for (const name of rewards) line.answer(name, { status });
    expect([User.isSidebarTaken, User.isDesktopTaken, User.isVipReward]).toEqual([status, status, status]);
  }
  line.main.onWechatUpdateReport('{"nickName":"Hua","avatarUrl":"http://a.cn/b c"}');
  expect(User.userName).toBe('Mei');
  line.answer('S_USER_UPDATE', { status: true });
  expect([User.userName, User.headImg]).toEqual(['Hua', 'http://a.cn/b%20c']);
  // What the server doesn't take isn't shown either.
  line.main.onWechatUpdateReport('{"nickName":"\\u200b","avatarUrl":""}');
  line.answer('S_USER_UPDATE', { status: true });
  expect([User.userName, User.headImg]).toEqual(['Hua', 'http://a.cn/b%20c']);
});
