import { afterEach, describe, expect, it } from 'vitest';
import { TestController } from '../../../../test/testController';
import * as standIns from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { Config } from '../../../core/config/constants';
import { ActAndFunType as F } from '../../../core/config/ids';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { TaskInfo } from '../../../core/session/records/taskInfo';
import { setServices } from '../../../core/ui/services';
import { progression } from '../feature';

const FLOWER = 30000001;
const GIFT = 501;
const way = (id: number, funId: number, more: object = {}) => ({
  id,
  funId,
  type: 1,
  openModuleId: 100 + id,
  posX: 0,
  posY: 0,
  mapNpc: 0,
  pX: 0,
  pY: 0,
  index: 7,
  params: 'p',
  ...more,
});

afterEach(() => setServices());

function begin() {
  /** Where the map looked, and what pointed. */
  const pointed: unknown[] = [];
  const plot = (farmId: number) => ({ farmId, getMapX: () => farmId, getMapY: () => 1 });
  const collector = { mapX: 3, mapY: 4, orderInfo: null, showGuide: () => pointed.push('hand'), hideGuide() {} };
  const features = {
    ...progression.services,
    scene: () => ({ ...standIns.scene, move2MapPos: (x: number, y: number) => void pointed.push([x, y]) }),
    sceneView: () => ({
      ...standIns.sceneView,
      getHarvestFarms: () => [plot(9), plot(4)],
      canHarvest: () => true,
    }),
    actor: () => ({ ...standIns.actor, getActorsByType: (kind: number) => (kind === 4 ? [collector] : []) }),
  } as unknown as Feature['services'];
  const functions = [F.Bag, F.Recharge, F.VaseBook, F.Item_Gift, F.Flower_Gift1, F.VIP_Shop, F.Balloon, F.Happy_Game];
  const session = new TestSession(
    {
      FunOpen: [...functions, F.Shop].map((funId) => ({ funId, condtions: funId === F.Shop ? 0 : 1, minLevel: 1 })),
      Activity: [F.Item_Gift, F.Flower_Gift1].map((funId) => ({
        activityId: funId,
        funId,
        level: 1,
        timeType: 1,
        startTime: 0,
        endTime: 9e9,
        param: GIFT,
      })),
      GetWay: [
        way(1, F.Bag),
        way(2, F.Shop),
        way(3, F.Recharge),
        way(4, F.VaseBook),
        way(5, F.Item_Gift),
        way(6, F.Flower_Gift1),
        way(7, F.VIP_Shop),
        way(8, F.Balloon),
        way(9, F.Happy_Game),
        way(10, 0, { type: 2, posX: 20, posY: 30 }),
        way(11, 0, { type: 2 }),
        way(12, 0, { type: 4, params: '77' }),
        way(13, 0, { type: 5, mapNpc: 4 }),
        way(14, 0, { type: 5, mapNpc: 6 }),
        way(15, 0, { type: 9 }),
        way(1002, F.Bag, { openModuleId: 121 }),
        way(1100, 0, { type: 2 }),
      ],
      Flower: [{ flowerId: FLOWER, effectTime: 1, moduleId2: 0, sourceDes2: 'SOON' }],
      Item: [
        { itemId: FLOWER, type: 4001 },
        { itemId: 31000001, type: 4101 },
      ],
      ClientCn: ['CN_101', 'CN_619', 'CN_880', 'CN_2361', 'SOON'].map((id) => ({ id, value: id })),
    },
    {},
    features,
  );
  new TestController();
  Mgr.plat.isOpenPay = () => true;
  Mgr.data.User.level = 6;
  Mgr.way.updateActivity();
  return Object.assign(session, { pointed });
}

describe('a way', () => {
  it.each<[number, unknown, boolean, unknown[]]>([
    // way, parameter, whether it led anywhere, what was opened, told or pointed at
    [1, null, true, [[101]]],
    [1, 'data', true, [[101, 'data']]],
    [2, null, false, ['CN_101']],
    [3, null, true, [[103, 7]]],
    [4, null, true, [[104, [undefined, 7]]]],
    [5, null, true, [[105, [GIFT, 2]]]],
    [6, null, true, [[106, [GIFT, 2]]]],
    [6, String(GIFT), true, [[106, [GIFT, 2]]]],
    [6, 1, false, []],
    [7, null, false, ['CN_619']],
    [8, null, false, ['CN_880']],
    [9, null, true, [[109, 'p']]],
    [10, null, true, [[20, 30]]],
    [11, null, false, ['focus error: 11']],
    [12, null, true, [[213, [77, 'asked']]]],
    [13, null, true, ['hand', [3, 4]]],
    [14, null, false, ['CN_2361']],
    [15, null, false, []],
    [16, null, false, ['error:need path config: 16']],
  ])('%i with %s', (id, param, led, happened) => {
    const session = begin();
    Mgr.data.User.balloonTime = session.now + 1;
    Mgr.data.Main.Order.challenge.completeChallengeOrders = [];
    Object.assign(Config.OrderC, { challengingCondition: [1] });
    expect(Mgr.way.goto(id, param)).toBe(led);
    expect([...session.opened, ...session.told, ...session.pointed]).toEqual(happened);
  });

  it('leads nowhere without a connection', () => {
    begin();
    Mgr.module.openNamed = () => undefined;
    expect(Mgr.way.goto(1)).toBe(false);
  });

  it('to a flower begins with its card', () => {
    const session = begin();
    expect([Mgr.way.gotoFlower(FLOWER), session.told]).toEqual([false, ['SOON']]);
    Mgr.data.addItem(31000001, 1);
    expect([Mgr.way.gotoFlower(FLOWER), session.opened]).toEqual([true, [[121]]]);
  });

  it('to the harvest shows the first ripe plot', () => {
    const session = begin();
    Mgr.way.pointing.gotoHarvest();
    expect(session.pointed).toEqual([[4, 1]]);
  });
});

it('shows one hint at a time, two minutes apart', () => {
  const session = begin();
  const { mainTask, harvest, order } = Mgr.way.hints;
  Mgr.task.mainTask = Object.assign(new TaskInfo(), { id: 7, count: 1, finishCount: 1 });
  mainTask.time = harvest.time = order.time = session.now;
  const shown = () => [mainTask, harvest, order].map(({ isShown }) => isShown);
  // They wait for the player's return from a friend.
  Mgr.data.Main.Home.isHome = false;
  Mgr.timer.onTimerRun();
  expect([shown(), harvest.time]).toEqual([[false, false, false], session.now]);
  Mgr.data.Main.Home.isHome = true;
  Mgr.timer.onTimerRun();
  expect([shown(), mainTask.time]).toEqual([[true, false, false], TimeUtil.maxTime]);
  session.now += 119_999;
  mainTask.isShown = false;
  Mgr.timer.onTimerRun();
  expect(shown()).toEqual([false, false, false]);
  session.now += 1;
  Mgr.timer.onTimerRun();
  expect([shown(), Mgr.way.checkOpen(F.MULTI_TIP)]).toEqual([[false, true, false], false]);
  Mgr.data.Main.Order.orderCount = 1500;
  harvest.isShown = false;
  session.now += 120_000;
  Mgr.timer.onTimerRun();
  expect([shown(), order.time]).toEqual([[false, false, false], TimeUtil.maxTime]);
});
