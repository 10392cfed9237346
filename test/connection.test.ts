import { afterAll, beforeAll, beforeEach, expect, it } from 'vitest';
import type { Player } from '../server/game/player';
import { FixedItemId } from '../src/config/ids';
import { useClock } from '../src/engine/clock';
import { Rpc } from '../src/net/rpc';
import { GlobalConfig } from '../src/platform/globalConfig';
import { surround } from '../src/platform/simulator/start';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import type { RequestName } from '../src/session/requests/request';
import { ModuleId } from '../src/ui/screen/moduleId';
import { differences } from './agreement';
import { Gardener } from './gardener';
import { Play } from './harness';
import { seededRandom } from './random';

const DAISY = 40011001;
const { Gold, Water, Exp } = FixedItemId;

const play = new Play();
const me = new Gardener(play);
const player = () => play.game.player(GlobalConfig.userId)!;
const change = (work: (player: Player) => void) => play.game.act(GlobalConfig.userId, work);
const farm = (id: number) => Mgr.data.Scene.getFarm(id) as any;

async function login(): Promise<void> {
  await play.until('the garden', () => GlobalConfig.isEnterGame);
  await play.pass(3000);
}

/** A player who has come some way. */
async function begin(): Promise<void> {
  await play.start({ platform: 'wx' });
  await login();
  change(({ bag }) => {
    bag.add(Exp, 400);
    bag.add(Gold, 1000);
    bag.add(DAISY, 100);
    bag.add(DAISY + 1, 100);
  });
  await play.pass(3000);
  await me.closeScreens();
}

beforeAll(() => surround('wx', { service: 'http://garden/', ask: async () => 0 }));
afterAll(() => {
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

const unit = (kind: 'getBuildingLock' | 'getNpc', id: number) => SceneView.me[kind](id) as any;
async function visit(kind: 'getBuildingLock' | 'getNpc', id: number, screen: number): Promise<any> {
  const { mapX, mapY } = unit(kind, id);
  await me.tapTile(mapX, mapY, 1000);
  return me.screen(screen);
}
const breeding = () => visit('getNpc', 3, ModuleId.CultivateModule);
const openBuilding = async (id: number) => me.tap((await visit('getBuildingLock', id, ModuleId.NewFunModule)).btn_sure);

/** Something that the player does, and what the server counts when it was done once. */
interface Deed {
  readonly message: RequestName;
  act(): Promise<unknown>;
  isDone(): boolean;
  readonly effect?: Record<number, number>;
}

const deeds = (): Deed[] => {
  const { Main } = Mgr.data;
  const target = { ...Main.Order.orderInfos[0].Target[0] };
  let owned = 0;
  const task = Mgr.task.mainTask!;
  const seeds = Main.Bag.GetSeeds().length;
  return [
    { message: 'C_PLANT', act: () => me.sow(1, DAISY), isDone: () => farm(1).itemId === DAISY },
    { message: 'C_PLANT_WATER', act: () => me.water(1), isDone: () => farm(1).canReap, effect: { [Water]: -1 } },
    {
      message: 'C_PLANT_HARVEST_V2',
      act: () => me.harvest(1),
      isDone: () => farm(1).canSow,
      effect: { [DAISY]: 4, [Exp]: 2 },
    },
    {
      message: 'C_TRAINING_REWARD',
      act: () => me.tap(me.screen(ModuleId.MainModule).taskBar.btn_task),
      isDone: () => task.Id === 2,
      effect: { [Exp]: 10, [Gold]: 50 },
    },
    {
      message: 'C_PLANT_UNLOCK',
      act: async () => {
        await me.tapPlot(7);
        await me.tap(me.screen(ModuleId.FarmUnlockModule).btn_ok);
      },
      isDone: () => !farm(7).locked,
      effect: { [Gold]: -100 },
    },
    { message: 'C_BUILDDING_UNLOCK', act: () => openBuilding(1), isDone: () => Main.IsBuildingUnlock(1) },
    { message: 'C_BUILDDING_UNLOCK', act: () => openBuilding(3), isDone: () => Main.IsBuildingUnlock(3) },
    {
      message: 'C_FLOWER_ORDER_COMMIT',
      act: async () => {
        owned ||= player().bag.count(target.Id);
        await me.tap((await visit('getNpc', 1, ModuleId.OrderModule)).sureBtn);
      },
      isDone: () => player().bag.count(target.Id) < owned,
      effect: { [target.Id]: -target.Count },
    },
    {
      message: 'C_CULTIVATE_PLANT',
      act: async () => {
        const ui = await breeding();
        await me.tap(ui.seedList.getChildAt(0), 1000);
        for (const i of [0, 1, 2]) await me.tap(ui.fertList.getChildAt(i).btn_icon, 100);
        await me.tap(ui.btn_sure.btn);
      },
      isDone: () => Main.Cultivate.FlowerId > 0,
    },
    {
      message: 'C_CULTIVATE_HARVEST',
      act: async () => {
        const ui = await breeding();
        await play.pass(31_000, 500);
        await me.tap(ui.btn_sure.btn);
      },
      isDone: () => Main.Bag.GetSeeds().length < seeds,
    },
  ];
};

it.each([
  // Heard as the request leaves: the answer is under way one step later.
  ['request', () => play.cut()],
  ['answer', () => queueMicrotask(() => play.cut())],
])('does everything once when the %s is lost', async (_lost, cut) => {
  await begin();
  for (const { message, act, isDone, effect = {} } of deeds()) {
    const ids = Object.keys(effect).map(Number);
    const before = ids.map((id) => player().bag.count(id));
    let sent = 0;
    play.onSend = (name) => {
      if (name === message && sent++ === 0) cut();
    };
    for (let tries = 0; !isDone() && tries < 2; tries++) {
      await act();
      await play.until('the connection', () => Rpc.me.isConnected);
      await play.pass(4000);
      await me.closeScreens();
    }
    play.onSend = null;
    const change = ids.map((id, i) => player().bag.count(id) - before[i]);
    expect([message, isDone(), change, differences(play)]).toEqual([message, true, Object.values(effect), []]);
  }
  await play.restart({ platform: 'wx' });
  await login();
  expect(differences(play)).toEqual([]);
});

/** Does with a plot what it asks for. */
async function tend(id: number): Promise<void> {
  const plot = farm(id);
  if (plot.canSow) await me.sow(id);
  else if (plot.canWater) await me.water(id);
  else if (plot.canReap) await me.harvest(id);
}

/** Does with each plot what it asks for, until all have been harvested. */
async function workThrough(plots: readonly number[]): Promise<void> {
  for (const id of plots) if (farm(id).canSow) await me.sow(id);
  for (const id of plots) if (farm(id).canWater) await me.water(id);
  await me.harvest(plots[0]);
  await me.closeScreens();
}

it.each(Array.from({ length: Number(process.env.SEEDS ?? 2) }, (_, i) => i + 1))(
  'goes on whenever the connection is lost (%i)',
  async (seed) => {
    await begin();
    const random = seededRandom(seed);
    const losses = [
      () => play.cut(),
      () => queueMicrotask(() => play.cut()),
      // Nobody learns that the line is dead.
      () => (play.isOnline = false),
      () => {
        play.isOnline = false;
        play.cut();
      },
    ];
    const deeds = [
      () => tend(1 + random(6)),
      () => tend(1 + random(6)),
      () => tend(1 + random(6)),
      () => me.tapPlot(1 + random(8)),
      async () => {
        const order = await visit('getNpc', 1, ModuleId.OrderModule);
        if (order) await me.tap(order.sureBtn);
      },
      () => me.tap(me.screen(ModuleId.MainModule).taskBar.btn_task),
      () => me.closeScreen(),
    ];
    await openBuilding(3);
    await me.closeScreens();
    const isGivenUp = () => Mgr.module.isOpen(ModuleId.ReconnectModule);
    let count = 0;
    let gave = 0;
    for (let i = 0; i < 100; i++) {
      play.onSend = () => {
        if (random(3) === 0) {
          count++;
          losses[random(losses.length)]();
        }
      };
      await deeds[random(deeds.length)]();
      play.onSend = null;
      if (!play.isOnline) {
        await play.pass([300, 5000, 40_000, 180_000][random(4)], 200);
        play.isOnline = true;
      }
      await play.until('a way on', () => Rpc.me.isConnected || isGivenUp(), 90_000);
      if (isGivenUp()) {
        gave++;
        await me.tap(me.screen(ModuleId.ReconnectModule).btn_ok);
        await play.restart({ platform: 'wx' });
        await login();
      }
    }
    await play.pass(4000);
    await me.closeScreens();
    await workThrough([1, 2, 3, 4, 5, 6]);
    const d1 = differences(play);
    await workThrough([1, 2, 3, 4, 5, 6]);
    console.log('SEED', seed, count, gave, d1, differences(play));
    await play.restart({ platform: 'wx' });
    await login();
    expect(differences(play)).toEqual([]);
  },
  20_000,
);
