import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { TestSession } from '../../../../test/testSession';
import { stage } from '../../../engine/display/stage';
import { PlatformConfig } from '../../platform/platformConfig';
import { SDKMgr } from '../../platform/sdkMgr';
import { setServices } from '../../ui/services';
import { controllers } from '../controller/controllers';
import type { MainController } from '../controller/mainController';
import { Mgr } from '../locator/mgr';
import { Busy } from './busy';

let session: TestSession;
let line: TestController;

beforeEach(() => {
  session = new TestSession();
  line = new TestController();
});
afterEach(() => {
  vi.restoreAllMocks();
  setServices();
  Object.assign(PlatformConfig, { isOpenGM: false, platform: '' });
});

it.each<[(main: MainController) => void, ...unknown[]]>([
  [(main) => main.changeUser(2, '12'), 'C_USER_EDIT', { type: 2, value: '12' }],
  [(main) => main.orderShopFresh(true), 'C_FLOWER_MARKET_REFRESH', { isAuto: 1 }],
  [(main) => main.dealFriendApply([8], false), 'C_FRIEND_DEAL', { friendIds: [8], type: 2 }],
  [(main) => main.tradeUp(1, 2, 3, 4, false, 9), 'C_TRADEITE_ONSHELF', { pos: 1, itemId: 2, num: 3, price: 4 }],
  [(main) => main.getTreeTaskInfo(7), 'C_TREE_INFO', { activityId: 7 }],
  [(main) => main.getShare('5-2-x'), 'C_SHARE_TOUCH', { shareId: '5-2-x' }],
  [(main) => main.getShare('5-1-x')],
  [(main) => main.flowerMaker(1, 0)],
  [(main) => main.gameEnd(1, 1, 1, 1)],
  [(main) => main.onSubscribeMessage({ 1: 2 })],
  [(main) => main.onWechatUpdateReport('no profile')],
])('fills request %#', (ask, ...sent) => {
  ask(line.main);
  expect(line.sent).toEqual(sent.length ? [sent] : []);
});

it('speaks to each host, and to a test build, in its own way', () => {
  Object.assign(PlatformConfig, { isOpenGM: true, platform: 'wx' });
  line.main.getTreeTaskInfo(7);
  line.main.onSubscribeMessage({ 1: 2 });
  PlatformConfig.platform = 'tt';
  line.main.onSubscribeMessage({ 1: 2 });
  const indexIds = new Map([[1, 2]]);
  expect(line.sent).toEqual([
    ['C_TREE_INFO_V2', {}],
    ['C_WX_SUBSCRIBE', { indexIds }],
    ['C_TT_SUBSCRIBE', { indexIds }],
  ]);
  Object.assign(SDKMgr.me.sdk, { currentBindAccount: 'a', uname: 'n', email: undefined, currentBindType: 'wx' });
  line.main.getBindResult();
  expect(line.sent[3][1]).toEqual({ platformId: 'a', info: '{"uname":"n"}', type: 'wx' });
});

it('takes the very same again for an impatient finger, and anything else for what it is, unless told otherwise', () => {
  const turned = vi.spyOn(stage, 'turnPage');
  const { main, sent } = line;
  for (const name of ['晨露', '晨露', '晚风']) main.changeUser(1, name);
  expect([sent.length, session.told.length, turned.mock.calls.length]).toEqual([2, 0, 0]);
  line.answer('S_USER_EDIT', { type: 1, value: '晨露' });
  expect(turned).toHaveBeenCalledTimes(1);
  main.changeUser(1, '晨露');
  expect(sent.length).toBe(3);
  // The next rabbit looks like the one before.
  for (const _ of [1, 2]) controllers.garden.getRabbitReward();
  expect(sent.length).toBe(5);
});

it('refuses the second of two quick requests until there is a reply or time has passed', () => {
  const { main, sent } = line;
  const unlock = () => {
    main.buildingUnlock(4);
    return [sent.length, session.told.length];
  };
  expect([unlock(), unlock()]).toEqual([
    [1, 0],
    [1, 1],
  ]);
  line.answer('S_BUILDDING_UNLOCK', { indexId: 4 });
  expect(unlock()).toEqual([2, 1]);
  session.now += 2999;
  expect(unlock()).toEqual([2, 2]);
  session.now += 1;
  expect(unlock()).toEqual([3, 2]);
  // This one is asked for by a clock, not by the player.
  main.technologyGetInfo();
  main.technologyGetInfo();
  expect([sent.length, session.told.length]).toEqual([4, 2]);
});

it('starts one game at a time, in the park or in an event', () => {
  Busy.begin('C_ACTIVITY_GAME_START', { gameId: 2 });
  line.main.gameStart(1, 1);
  expect([line.sent.length, session.told.length]).toEqual([0, 1]);
});

it('leaves nothing behind when a request is lost with the connection, but for the result of a game', () => {
  const { main, sent, connection } = line;
  const { Home, HappyGame } = Mgr.data.Main;
  const friend = { id: 8 } as any;
  HappyGame.gameKey = 'key';
  const askAll = () => {
    main.visitFriend(friend);
    main.gameEnd(1, 1, 1, 1);
    return [Home.askedFriend, HappyGame.ending?.gameKey, sent.length];
  };
  connection.isConnected = false;
  expect(askAll()).toEqual([null, 'key', 0]);
  connection.isConnected = true;
  Busy.clearAll();
  main.repeatGameEnd();
  expect(askAll()).toEqual([friend, 'key', 2]);
});
