import { beforeAll, expect, it } from 'vitest';
import { readAmounts } from '../server/game/amounts';
import { FixedItemId, TaskType } from '../src/core/config/ids';
import { ToftType } from '../src/core/config/mapIds';
import type { CfgItem } from '../src/core/config/tables/cells';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { differences } from './agreement';
import { Building, Gardener } from './gardener';
import { Play } from './harness';

const { Gold, Exp, Water } = FixedItemId;
const MINUTE = 60_000;
const EVENING = 120 * MINUTE;
/** How long a player looks before he does the next thing. Plots are sown and watered one after the other. */
const THOUGHT = 4000;
const HURRY = 500;
const QUICK = ['sowing', 'watering'];
/** How long he stays away when there is nothing to do. */
const PAUSE = 5 * MINUTE;
/** So many bunches are worth the way to the table, unless the task asks for some. */
const BUNCHES = 5;
const BUNCH_TASKS: number[] = [TaskType.vases, TaskType.displayed];

const play = new Play({ hasTown: true });
const me = new Gardener(play);
let start = 0;

/** What kinds of steps have brought, and how often there were any. */
const steps: Record<string, { count: number; gold: number; exp: number }> = {};
/** After how many minutes each level was reached. */
const reached: number[] = [];
const TRADE = ['order', 'customer', 'sale'];

const owned = (id: unknown) => Mgr.data.getItemCount(Number(id));
const hasAll = (items: readonly CfgItem[], times = 1) =>
  items.every(({ entityID, value }) => owned(entityID) >= Number(value) * times);
const plots = () => Mgr.data.Scene.farms.filter(({ isTechnology }) => !isTechnology);
const beds = () => [1, 2, 3, 4, 5, 6].map((id) => Mgr.data.Scene.getTabel(id)!);
const player = () => play.game.player(GlobalConfig.userId)!;

/** What the levels after this one have brought. All steps have earned it: which of them was the last is up to luck. */
const levelGifts = (level: number) =>
  Mgr.cfg
    .rows('UserLevel')
    .filter((row) => row.level > level && row.level <= Mgr.data.User.level)
    .reduce((total, { rewardItems }) => total + (readAmounts(rewardItems).get(Gold) ?? 0), 0);

/** One step of the play: something comes of it, and both ends tell the same after it. */
async function step(name: string, work: () => Promise<unknown>): Promise<void> {
  await play.pass(QUICK.includes(name) ? HURRY : THOUGHT, HURRY);
  const [saved, level, gold, exp] = [player().saved, Mgr.data.User.level, owned(Gold), owned(Exp)];
  await work();
  await me.closeScreens();
  const when = `${name} after ${Math.round((play.now - start) / MINUTE)} minutes`;
  expect(player().saved, `nothing comes of ${when}`).not.toEqual(saved);
  expect(differences(play), when).toEqual([]);

  const sum = (steps[name] ??= { count: 0, gold: 0, exp: 0 });
  sum.count++;
  sum.gold += Math.max(0, owned(Gold) - gold - levelGifts(level));
  sum.exp += Math.max(0, owned(Exp) - exp);
  for (let next = level + 1; next <= Mgr.data.User.level; next++) reached[next] = (play.now - start) / MINUTE;
}

/** The flowers that have enough seeds for their next level stand first in the book: what it costs each of them. */
const growthPrices = (): number[] =>
  Mgr.data.Main.Bag.getHarvestedFlowers(false)
    .map(({ id, level }) => ({ level, row: Mgr.cfg.row('Flower', id)! }))
    .sort((a, b) => b.row.quality - a.row.quality || a.row.sort - b.row.sort)
    .flatMap(({ level, row: { quality, seedId } }) => {
      const { upgrade, coin } = Mgr.cfg.row('FlowerQuality', quality)!;
      return owned(seedId) >= upgrade[level - 1] ? coin[level - 1] : [];
    });

/** Does what only the task asks for. */
async function lead(): Promise<void> {
  if (Mgr.task.mainTask?.isComplete) return;
  const kind = Mgr.task.mainCfg?.taskType;
  const place = growthPrices().findIndex((price) => owned(Gold) >= price);
  if (kind === TaskType.upgraded && place >= 0) await step('upgrade', () => me.upgrade(place));
}

/** Opens what the player's level and gold allow. */
async function open(): Promise<void> {
  const { Main, User } = Mgr.data;
  while (Mgr.task.mainTask?.isComplete) await step('task', me.takeReward);
  for (const id of Object.values(Building)) {
    if (!Main.isBuildingUnlock(id) && Main.canBuildingUnlock(id)) await step('building', () => me.openBuilding(id));
  }
  for (const { farmId, locked } of plots()) {
    const { unlockLv, costItems } = Mgr.cfg.row('FarmUnlock', farmId)!;
    if (locked && unlockLv <= User.level && hasAll(costItems)) await step('plot', () => me.openPlot(farmId));
  }
  if (!Main.isBuildingUnlock(Building.shop)) return;
  for (const { tabelId, locked, cfg } of beds()) {
    if (locked && hasAll(cfg!.costItems)) await step('bed', () => me.openBed(tabelId));
  }
  const [, { id, unlockLv, costItems }] = Mgr.cfg
    .rows('Toft')
    .filter(({ type }) => type === ToftType.getDressType(ToftType.tile));
  if (!owned(id) && unlockLv <= User.level && hasAll(costItems)) await step('decoration', me.decorate);
}

async function breed(): Promise<void> {
  const { Main } = Mgr.data;
  if (!Main.isBuildingUnlock(Building.breeding)) return;
  if (Main.Cultivate.flowerId && Main.Cultivate.time < play.now) await step('flower', () => me.takeBred());
  if (!Main.Cultivate.flowerId && Main.Bag.getSeeds().length > 0) await step('breeding', () => me.breed());
}

/** Grows what is ordered, and then what there is least of. */
async function farm(): Promise<void> {
  const { Order, Bag } = Mgr.data.Main;
  const missing = Order.orderInfos[0].target.filter(({ id, count }) => owned(id) < count);
  const flowers = [...missing, ...Bag.getHarvestedFlowers(false).sort((a, b) => a.count - b.count)];
  const free = plots().filter(({ canSow }) => canSow);
  for (const [i, { farmId }] of free.slice(0, owned(Water)).entries()) {
    await step('sowing', () => me.sow(farmId, flowers[i % flowers.length].id));
  }
  const dry = plots().filter(({ canWater }) => canWater);
  if (dry.length > 0) await step('watering', () => me.water(...dry.map(({ farmId }) => farmId)));
  const ripe = plots().find(({ canReap }) => canReap);
  if (ripe) await step('harvest', () => me.harvest(ripe.farmId));
}

async function sell(): Promise<void> {
  const { Main } = Mgr.data;
  const { Order } = Main;
  while (Order.orderInfos[0].target.every(({ id, count: amount }) => owned(id) >= amount))
    await step('order', () => me.deliver());
  if (!Main.isBuildingUnlock(Building.shop)) return;
  for (const { indexId: index, taskId, num: amount } of [...Order.npcOrderInfos]) {
    const { flowerCombinationId } = Mgr.cfg.row('Ikebana', taskId)!;
    if (me.customerAt(index) && hasAll(flowerCombinationId, amount)) await step('customer', () => me.serve(index));
  }
  for (const { tabelId, itemId, harvestTime } of beds())
    if (itemId && harvestTime < play.now) await step('sale', () => me.tapBed(tabelId));
  const [first] = Mgr.cfg.rows('Ikebana');
  const { mainCfg, mainTask } = Mgr.task;
  const isAsked = BUNCH_TASKS.includes(mainCfg?.taskType ?? 0);
  for (const { tabelId } of beds().filter(({ locked, itemId }) => !locked && !itemId)) {
    const able = Math.min(BUNCHES, ...first.flowerCombinationId.map(({ entityID }) => owned(entityID)));
    const count = isAsked ? Math.min(able, Math.max(1, mainTask!.count - mainTask!.finishCount)) : able;
    if (count < (isAsked ? 1 : BUNCHES)) return;
    await step('bunches', () => me.arrange(count));
    await step('display', () => me.tapBed(tabelId));
  }
}

beforeAll(async () => {
  await me.enter(true);
  start = play.now;
});

it('lets a player live from his flowers on the first evening', async () => {
  const { User } = Mgr.data;
  while (play.now < start + EVENING) {
    // Nobody leaves while something waits to be opened.
    for (const work of [open, lead, breed, farm, sell, open]) await work();
    if (owned(Water) === 0) await play.pass(PAUSE, 1000);
  }
  // Nobody read to him what the garden's people say, which takes some minutes.
  expect(reached[5]).toBeGreaterThan(6);
  expect(reached[5]).toBeLessThan(12);
  expect(reached[10]).toBeLessThan(90);
  for (const kind of ['gold', 'exp'] as const) {
    const earned = (names: string[]) => names.reduce((total, name) => total + steps[name][kind], 0);
    expect(earned(TRADE), kind).toBeGreaterThan(earned(Object.keys(steps)) / 2);
  }

  const { userId } = GlobalConfig;
  await me.enter();
  expect(differences(play)).toEqual([]);
  expect([GlobalConfig.userId, Mgr.data.User.level]).toEqual([userId, User.level]);
});

it('is left open for a night', async () => {
  play.now = new Date(play.now).setHours(23, 59, 0, 0);
  await me.enter();
  const { Order } = Mgr.data.Main;
  expect(Order.orderCount).toBeGreaterThan(0);
  await play.pass(2 * MINUTE, 1000);
  expect([Order.orderCount, differences(play)]).toEqual([0, []]);
  await play.pass(5 * 60 * MINUTE, 10_000);
  expect(differences(play)).toEqual([]);
  for (const work of [open, breed, farm, sell]) await work();
});
