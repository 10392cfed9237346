import { beforeEach, expect, it, vi } from 'vitest';
import * as standIns from '../../../../test/testServices';
import { TestSession } from '../../../../test/testSession';
import { MapUnit } from '../../../core/config/mapIds';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Rpc } from '../../../core/net/rpc';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { LayerManager, layerNames } from '../../../core/ui/layers/layerManager';
import { ControllerMgr } from '../../../core/ui/mvc/controllerMgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { setTransport } from '../../../engine/display/loader';
import { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { PlotStyle } from '../../farm/farmInfo';
import { plotGrounds } from '../../farm/plots/plotTaps';
import { createScene, scene } from '../feature';
import { NpcStatus } from '../units/npcInfo';
import type { SceneView } from '../units/sceneView';
import { grounds } from './grounds';
import { NPCClickCenter } from './npcClickCenter';

// The places of the map where something is tapped, as tiles.
const PLOT = [70, 60];
const SHOP = [50, 70];
const LAWN = [30, 80];
const PRICE = { entityID: 5, value: 2 };

let session: TestSession;
/** What was asked for, shown and sent. */
let log: unknown[];
let view: SceneView;
let walkers: unknown[];

const unit = (more: object) =>
  ({
    visible: true,
    isMouseIn: () => true,
    ...more,
  }) as any;
const plot = (more: object) => {
  const record = { farmId: 3, itemId: 1, locked: false, ...more };
  return unit({ plotStyle: PlotStyle.ripe, farmId: 3, getData: () => record, onTouchOver: () => log.push('over') });
};
const popup = (name: string) => {
  const one = {
    isShown: false,
    posX: 0,
    posY: 0,
    showView: (...data: unknown[]) => log.push([name, ...data]),
    hideView: () => log.push(`${name} closes`),
  };
  return one as any;
};
const walker = (actorType: number, more: object = {}) =>
  unit({ orderInfo: { actorType, ...more }, avatarId: 'npc_01' });

function tap([x, y]: number[]): unknown[] {
  log = [];
  session.opened.length = session.told.length = 0;
  const point = Mgr.scene.mapToStage(x, y);
  Mgr.scene.tapAt(point.x, point.y + 16);
  return [...log, ...session.opened, ...session.told];
}

beforeEach(() => {
  log = [];
  walkers = [];
  setTransport({ bytes: async () => null });
  session = new TestSession(
    {
      FarmUnlock: [
        { indexId: 3, unlockLv: 1, costItems: [PRICE] },
        { indexId: 4, unlockLv: 9, costItems: [PRICE] },
      ],
      Buildding: [{ indexId: 1, unlockLevel: 1, type: 0, des: 'WAIT' }],
      ClientCn: [Words.clearLand, Words.plotOpensAtLevel, 'WAIT'].map((id) => ({ id, value: id })),
    },
    {},
    // The map comes when there are layers for it.
    { ...scene.services, scene: undefined, actor: () => ({ ...standIns.actor, actors: walkers }) as any },
  );
  TimeMgr.me.startup();
  Object.assign(grounds, plotGrounds);
  stage.removeChildren();
  LayerManager.instance.initLayerManager(layerNames);
  Mgr.scene = createScene();
  view = Mgr.sceneView;
  view.popups = {
    ...view.popups,
    ...Object.fromEntries(['plantView', 'reapView', 'handlerView', 'soldView'].map((name) => [name, popup(name)])),
  };
  Mgr.data.User.level = 1;
  Mgr.way.checkOpen = () => true;
  const requests = new Proxy(
    {},
    {
      get:
        (_, name) =>
        (...args: unknown[]) =>
          log.push([name, args[0]]),
    },
  );
  vi.spyOn(ControllerMgr.me, 'getController').mockReturnValue(requests as any);
  return () => vi.restoreAllMocks();
});

it.each([
  [{ locked: true }, [[ModuleId.FarmUnlockModule, expect.objectContaining({ name: Words.clearLand, rewards: PRICE })]]],
  [{ locked: true, farmId: 4 }, [Words.plotOpensAtLevel]],
  [{ canSow: true }, [['plantView']]],
  [{ canWater: true }, [['waterFarm', [expect.anything()]]]],
  [{ canWater: true, isWaterRequest: true }, []],
  [{ canReap: true }, [['reapView', 3], 'over']],
  [{ canClear: true }, [['handlerView', 3]]],
  [{ canReap: true, isWaiting: true }, []],
])('a tap on a plot that is %o', (state, result) => {
  view.farmArray.push(plot(state));
  expect(tap(PLOT)).toEqual(result);
});

it('knows a tap by when the finger was there, not by when the game heard of it', () => {
  view.farmArray.push(plot({ canReap: true }));
  const { x, y } = Mgr.scene.mapToStage(PLOT[0], PLOT[1]);
  const touch = { stageX: x, stageY: y + 16 };
  const hold = (ms: number) => {
    log = [];
    const { gesture } = Mgr.scene as any;
    stage.touchTime = 0;
    gesture.press(touch);
    stage.touchTime = ms;
    gesture.release(touch);
    return log;
  };
  expect(hold(60)).toEqual([['reapView', 3], 'over']);
  expect(hold(900)).toEqual([]);
});

it('asks what lies on top first', () => {
  view.farmArray.push(plot({ canReap: true }));
  for (const npcType of [MapUnit.OrderDesk, MapUnit.MessageBoard]) view.npcs.set(npcType, unit({ npcType }));
  expect(tap(PLOT)).toEqual([[ModuleId.StealRecordModule]]);
  const rabbit = unit({ id: 1, mapX: 1, mapY: 1 });
  view.sceneRabbit.getTouchRabbit = () => rabbit;
  const clickRabbit = vi.spyOn(NPCClickCenter, 'clickRabbit').mockReturnValue();
  expect([tap(PLOT), clickRabbit.mock.calls]).toEqual([[], [[rabbit]]]);
  view.buildingLocks.set(1, unit({ getCfg: () => Mgr.cfg.row('Buildding', 1) }));
  expect(tap(PLOT)).toEqual([[ModuleId.NewFunModule, Mgr.cfg.row('Buildding', 1)]]);
  // The shop is closed, and so is everything that stands in it.
  expect(tap(SHOP)).toEqual([]);
  walkers.push(walker(ActorType.loogn), walker(ActorType.order, { orderIndex: 0, status: NpcStatus.waiting }));
  expect(tap(SHOP)).toEqual([[ModuleId.DragonBoatModule], [ModuleId.OrderModule]]);
  walkers.splice(0, 2, walker(ActorType.patrol));
  expect(tap(PLOT)).toEqual([]);
  view.popups = { ...view.popups, handlerView: { ...view.popups.handlerView, isShown: true } };
  expect(tap(SHOP)).toEqual(['handlerView closes']);
});

it('steals in the garden of a friend, and does nothing else there', () => {
  const { Home } = Mgr.data.Main;
  Home.isHome = false;
  Home.visitFriend = { id: 8 } as any;
  Home.stealCount = Home.stealMax - 1;
  view.farmArray.push(plot({ canSteal: true }));
  view.npcs.set(1, unit({ npcType: 1 }));
  expect([tap(PLOT), tap(LAWN)]).toEqual([
    ['over', ['stealFarm', 3]],
    ['over', ['stealFarm', 3]],
  ]);
  Home.stealCount = Home.stealMax;
  expect(tap(PLOT)).toEqual(['over']);
});

it('waters after a long press, and only when the finger rests', () => {
  const ground = new Sprite().pos(-5000, -5000).size(9999, 9999);
  ground.touchThrough = false;
  LayerManager.instance.get2dLayerByType('map')!.addChild(ground);
  view.farmArray.push(plot({ canWater: true }));
  Mgr.scene.setMapPosition(PLOT[0], PLOT[1]);
  Mgr.scene.start();
  const press = (way: number, ms = 210) => {
    log = [];
    const { x, y } = Mgr.scene.mapToStage(PLOT[0], PLOT[1]);
    // A frame that takes long doesn't count.
    session.now += 500;
    stage.touch('down', x, y + 16);
    stage.touch('move', x + way, y + 16);
    session.now += ms;
    TimeMgr.me.onEnterFrame();
    const held = [...log];
    session.now += 200;
    stage.touch('up', x + way, y + 16);
    return held;
  };
  // A ring of seeds over another plot still means that one.
  expect([press(0), view.currentSelectFarm, press(90), press(0, 60)]).toEqual([[['reapView', 3]], null, [], []]);
  // A garden that is being decorated is only looked at.
  Mgr.scene.isPreviewSuit = true;
  expect(press(0)).toEqual([]);
  Mgr.scene.isPreviewSuit = false;
  // A friend waters his plots himself.
  Mgr.data.Main.Home.isHome = false;
  expect(press(0)).toEqual([]);
});

it('catches no rabbit whose reward could not be asked for', () => {
  const rabbit = unit({ id: 1, mapX: 1, mapY: 1, hide: () => log.push('hides') });
  vi.spyOn(Rpc.me, 'isConnected', 'get').mockReturnValue(false);
  NPCClickCenter.clickRabbit(rabbit);
  expect([log, session.told]).toEqual([[], ['检测到网络异常']]);
});
