import { expect, it, vi } from 'vitest';
import { readAmounts } from '../server/game/amounts';
import type { Player } from '../server/game/player';
import { Sent } from '../server/game/sent';
import { seededRandom } from '../server/random';
import { FixedItemId, VideoEnum } from '../src/core/config/ids';
import { Rpc } from '../src/core/net/rpc';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { controllers } from '../src/core/session/controller/controllers';
import { Mgr } from '../src/core/session/locator/mgr';
import type { RequestName } from '../src/core/session/requests/request';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { differences } from './agreement';
import { Building, Gardener } from './gardener';
import { Play } from './harness';

const { Gold, Water, Exp } = FixedItemId;
const [DAISY, SUNFLOWER, TULIP] = [40011001, 40011002, 40011003];
const FLOWERS = [DAISY, SUNFLOWER, TULIP];
const PLOTS = [1, 2, 3, 4, 5, 6];

const play = new Play();
const me = new Gardener(play);
const player = () => play.game.player(GlobalConfig.userId)!;
const change = (work: (player: Player) => void) => play.game.act(GlobalConfig.userId, work);
const farm = (id: number) => Mgr.data.Scene.getFarm(id)!;
const bed = () => Mgr.data.Scene.getTabel(1)!;

// Both ends report everything that goes wrong here.
for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});

/** A player who has come some way. */
async function begin(): Promise<void> {
  await me.enter(true);
  // The garden is in bloom from the start.
  await me.harvest(4);
  change(({ bag }) => {
    bag.add(Exp, 400);
    bag.add(Gold, 1000);
    for (const id of FLOWERS) bag.add(id, 100);
  });
  await me.wait(3000);
  await me.closeScreens();
}

/** What can happen to the line as a message leaves. */
const losses = {
  'the request is lost': () => play.cut(),
  // The answer is under way one step later.
  'the answer is lost': () => queueMicrotask(() => play.cut()),
  'nobody learns that the line is dead': () => (play.isOnline = false),
  'there is no line': () => {
    play.isOnline = false;
    play.cut();
  },
};
const SILENCES = [300, 5000, 40_000, 180_000];
const HOUR = 3_600_000;

/** There is a line again. What was on its way is lost for good. */
function reconnect(): void {
  if (play.isOnline) return;
  play.cut();
  play.isOnline = true;
}

/** The game goes on by itself, or the player is asked to start it again. */
async function goOn(): Promise<void> {
  const isGivenUp = () => Mgr.module.isOpen(ModuleId.ReconnectModule);
  await play.until('a way on', () => Rpc.me.isConnected || isGivenUp(), 90_000);
  if (!isGivenUp()) return;
  await me.tap(me.screen(ModuleId.ReconnectModule).btn_ok);
  await me.enter();
}

/** Something that the player does, and what the server counts when it was done once. */
interface Deed {
  readonly message: RequestName;
  act(): Promise<unknown>;
  isDone(): boolean;
  readonly effect?: Record<number, number>;
}

/** In an order in which each is possible. */
function deeds(): Deed[] {
  const { Main } = Mgr.data;
  const order = { ...Main.Order.orderInfos[0].target[0] };
  const ordered = player().bag.count(order.id);
  const cards = Main.Bag.getSeeds().length;
  const made = () => Object.values(player().bag.state.arrangements).reduce((sum, count) => sum + count, 0);
  const unlock = (id: number) => ({
    message: 'C_BUILDDING_UNLOCK' as const,
    act: () => me.openBuilding(id),
    isDone: () => Main.isBuildingUnlock(id),
  });
  return [
    unlock(Building.orders),
    {
      message: 'C_FLOWER_ORDER_COMMIT',
      act: () => me.deliver(),
      isDone: () => player().bag.count(order.id) < ordered,
      effect: { [order.id]: -order.count },
    },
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
      act: me.takeReward,
      isDone: () => Mgr.task.mainTask!.id === 2,
      effect: Object.fromEntries(readAmounts(Mgr.cfg.row('Training', 1)!.rewardItems)),
    },
    {
      message: 'C_PLANT_UNLOCK',
      act: () => me.openPlot(10),
      isDone: () => !farm(10).locked,
      effect: Object.fromEntries(
        Mgr.cfg.row('FarmUnlock', 10)!.costItems.map(({ entityID, value }) => [entityID, -value]),
      ),
    },
    unlock(Building.breeding),
    { message: 'C_CULTIVATE_PLANT', act: () => me.breed(), isDone: () => Main.Cultivate.flowerId > 0 },
    {
      message: 'C_CULTIVATE_HARVEST',
      act: async () => {
        await me.wait(31_000);
        await me.takeBred();
      },
      isDone: () => Main.Bag.getSeeds().length < cards,
    },
    unlock(Building.shop),
    {
      message: 'C_IKEBANA_MAKE',
      act: () => me.arrange(2),
      isDone: () => made() > 0,
      effect: { [DAISY]: -2, [SUNFLOWER]: -2, [TULIP]: -2 },
    },
    { message: 'C_FLOWERBED_ON_SHELF', act: () => me.tapBed(1), isDone: () => bed().itemId > 0 && made() === 0 },
    {
      message: 'C_FLOWERBED_REWARD',
      act: async () => {
        await me.wait(125_000);
        await me.tapBed(1);
      },
      isDone: () => bed().itemId === 0,
      effect: { [Gold]: 189 },
    },
  ];
}

it.each(['the request is lost', 'the answer is lost'] as const)('does everything once when %s', async (loss) => {
  await begin();
  for (const { message, act, isDone, effect = {} } of deeds()) {
    const ids = Object.keys(effect).map(Number);
    const before = ids.map((id) => player().bag.count(id));
    let sent = 0;
    play.onSend = (name) => {
      if (name === message && sent++ === 0) losses[loss]();
    };
    for (let tries = 0; !isDone() && tries < 2; tries++) {
      await act().catch(() => {});
      await play.until('the connection', () => Rpc.me.isConnected);
      await me.wait(4000);
      await me.closeScreens();
    }
    play.onSend = null;
    const change = ids.map((id, i) => player().bag.count(id) - before[i]);
    expect([message, isDone(), change, differences(play)]).toEqual([message, true, Object.values(effect), []]);
  }
  await me.enter();
  expect(differences(play)).toEqual([]);
});

/** What a plot asks for is done; whatever else is tapped may have to wait. */
async function tend(id: number): Promise<void> {
  const plot = farm(id);
  if (plot.canSow) await me.sow(id);
  else if (plot.canWater) await me.water(id);
  else if (plot.canReap) await me.harvest(id);
}

it.each(Array.from({ length: Number(process.env.SEEDS ?? 2) }, (_, i) => i + 1))(
  'goes on whenever the connection is lost (%i)',
  async (seed) => {
    await begin();
    await me.openBuilding(Building.orders);
    await me.openBuilding(Building.shop);
    const random = seededRandom(seed);
    const breaks = Object.values(losses);
    const works = [
      ...PLOTS.map((id) => () => tend(id)),
      () => me.openPlot(7 + random(4)),
      () => me.deliver(),
      () => me.takeReward(),
      () => me.arrange(1),
      () => me.tapBed(1),
    ];
    let lost = 0;
    while (lost < 15) {
      play.onSend = () => {
        if (random(3) > 0) return;
        lost++;
        breaks[random(breaks.length)]();
      };
      // Without the server's answer a screen may not open.
      await works[random(works.length)]().catch(() => {});
      play.onSend = null;
      if (!play.isOnline) await play.pass(SILENCES[random(SILENCES.length)], 200);
      reconnect();
      await goOn();
      if (random(2) > 0) await me.closeScreens();
    }
    await me.wait(4000);
    await me.closeScreens();
    for (const id of PLOTS) for (let i = 0; i < 4 && !farm(id).canReap; i++) await tend(id);
    await me.harvest(1);
    await me.closeScreens();
    expect(PLOTS.every((id) => farm(id).canSow)).toBe(true);
    await me.enter();
    expect(differences(play)).toEqual([]);
  },
);

it.each(Object.entries(losses))('finds the garden although %s on the way there', async (_name, lose) => {
  for (const message of ['C_WS_BASE', 'C_GAME_INFO', 'C_TRAINING']) {
    let sent = 0;
    play.onSend = (name) => {
      if (name !== message || sent++ > 0) return;
      lose();
      setImmediate(reconnect);
    };
    await me.enter();
    play.onSend = null;
    expect([message, sent > 0, differences(play)]).toEqual([message, true, []]);
  }
});

it('knows what it has when the server has been started anew meanwhile', async () => {
  await begin();
  play.isOnline = false;
  play.cut();
  change(({ bag }) => {
    bag.add(Gold, 77);
    bag.take(TULIP, 5);
  });
  const { changed } = player();
  changed.clear();
  Object.assign(player(), { told: null, sent: new Sent('') });
  reconnect();
  await goOn();
  await me.wait(4000);
  expect(differences(play)).toEqual([]);
});

it.each(['there is no line', 'nobody learns that the line is dead'] as const)(
  'keeps what a video has brought when %s',
  async (loss) => {
    await begin();
    await me.openBuilding(Building.breeding);
    await me.breed();
    await me.closeScreens();
    const { Cultivate } = Mgr.data.Main;
    const { time } = Cultivate;
    losses[loss]();
    controllers.main.getRewardRequest(VideoEnum.breedSooner);
    await play.pass(3000);
    expect(differences(play)).not.toEqual([]);
    reconnect();
    await goOn();
    await me.wait(4000);
    expect([Cultivate.time < time, differences(play)]).toEqual([true, []]);
  },
);

it('is as it was after an hour without a connection', async () => {
  await begin();
  await me.sow(1, DAISY);
  losses['there is no line']();
  await play.pass(HOUR, 3000);
  reconnect();
  await goOn();
  await me.wait(2000);
  expect(differences(play)).toEqual([]);
  await me.water(1);
  expect(farm(1).canReap).toBe(true);
});

it('opens the garden when the line breaks in the middle of the login', async () => {
  for (const frames of [0, 1, 2, 4, 8, 16]) {
    GlobalConfig.isEnterGame = false;
    const entering = me.enter();
    while (!GlobalConfig.isEnterGame) await new Promise(setImmediate);
    for (let i = 0; i < frames; i++) await new Promise(setImmediate);
    play.cut();
    await entering;
    await play.until('a connection', () => Rpc.me.isConnected);
    expect([frames, !!me.screen(ModuleId.MainModule)]).toEqual([frames, true]);
  }
});

it('bears damaged messages on both ends', async () => {
  await begin();
  await me.openBuilding(Building.orders);
  const random = seededRandom(7);
  let spoilt = 0;
  const noise = (length: number) => new Uint8Array(length).map(() => random(256));
  play.spoil = (bytes) => {
    if (random(3) > 0) return bytes;
    spoilt++;
    const changed = bytes.slice();
    changed[random(bytes.length)] = random(256);
    return [noise(random(40)), bytes.slice(0, random(bytes.length)), changed][random(3)];
  };
  while (spoilt < 150) {
    // Without an answer a pop-up may not open.
    await tend(1 + random(6)).catch(() => {});
    await goOn();
    await me.closeScreens();
  }
  play.spoil = null;
  await me.enter();
  expect(differences(play)).toEqual([]);
});
