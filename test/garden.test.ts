import { beforeAll, expect, it } from 'vitest';
import { FixedItemId } from '../src/config/ids';
import type { CfgItem } from '../src/config/tables/cells';
import type { SceneData } from '../src/farm/sceneData';
import { GlobalConfig } from '../src/platform/globalConfig';
import { Mgr } from '../src/session/locator/mgr';
import { ActorType } from '../src/session/records/kinds';
import { differences } from './agreement';
import { Building, Gardener } from './gardener';
import { Play } from './harness';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
/** So many of each flower make it worth while to arrange them. */
const BUNCHES = 5;

const play = new Play();
let told = '';
import { SceneView } from '../src/scene/units/sceneView';
import { MessageMgr } from '../src/ui/prompt/messageMgr';

const me = new Gardener(play);
let start = 0;
/** What the player has done, by the names of the steps. */
const done = new Map<string, number>();
/** When something new came: a level, a flower, a plot, a building, a task. */
const news: number[] = [];

const owned = (id: unknown) => Mgr.data.GetItemCount(Number(id));
const hasAll = (items: readonly CfgItem[], times = 1) =>
  items.every(({ entityID, value }) => owned(entityID) >= Number(value) * times);
const plots = () => (Mgr.data.Scene as SceneData).farms.filter(({ isTechnolog }) => !isTechnolog);

/** What the server keeps of the player. */
const saved = () => play.game.player(GlobalConfig.userId)!.saved;

/** One step of the play: something comes of it, and both ends tell the same after it. */
async function step(name: string, work: () => Promise<unknown>, isNews = false): Promise<void> {
  const { Level } = Mgr.data.User;
  const before = saved();
  play.onSend = (n) => process.env.LOG && process.stdout.write(`SENT ${n}\n`);
  await work();
  if (process.env.LOG && name === 'order') process.stdout.write(`OPEN ${Mgr.actor.actors.filter((a: any) => a.isMouseIn(375, 667)).map((a: any) => [a.avatarId, a.orderInfo.actorType, a.orderInfo.status, a.orderInfo.orderIndex, a.isMoving, a.mapX, a.mapY].join('/'))} ${SceneView.me.getNpc(1)?.visible} ${Mgr.actor.actors.length} ${told} ${Mgr.module.getOpenModules()} ${Mgr.data.Main.Order.OrderCount}\n`);
  await me.closeScreens();
  expect(differences(play), `${name} after ${Math.round((play.now - start) / MINUTE)} minutes`).toEqual([]);
  if (process.env.LOG) process.stdout.write(`${((play.now - start) / MINUTE).toFixed(1)} ${name} L${Mgr.data.User.Level} w${owned(FixedItemId.Water)}\n`);
  expect(saved(), `${name} does nothing`).not.toBe(before);
  done.set(name, (done.get(name) ?? 0) + 1);
  if (isNews || Mgr.data.User.Level > Level) news.push(play.now);
}

/** Opens what the player's level and gold allow. */
async function grow(): Promise<void> {
  const { Main, User } = Mgr.data;
  while (Mgr.task.mainTask?.isComplete) await step('task', me.takeReward, true);
  for (const id of Object.values(Building)) {
    const canOpen = !Main.IsBuildingUnlock(id) && Main.CanBuildingUnlock(id);
    if (canOpen) await step('building', () => me.openBuilding(id), true);
  }
  for (const { farmId, locked } of plots()) {
    const { unlockLv, costItems } = Mgr.cfg.getFarmUnlockCfg(farmId)!;
    const canOpen = locked && unlockLv <= User.Level && hasAll(costItems);
    if (canOpen) await step('plot', () => me.openPlot(farmId), true);
  }
}

async function breed(): Promise<void> {
  const { Main } = Mgr.data;
  if (!Main.IsBuildingUnlock(Building.breeding)) return;
  if (Main.Cultivate.FlowerId && Main.Cultivate.Time < play.now) await step('flower', () => me.takeBred(), true);
  if (!Main.Cultivate.FlowerId && Main.Bag.GetSeeds().length > 0) await step('breeding', () => me.breed());
}

/** Grows what is ordered, and otherwise what there is least of. */
async function farm(): Promise<void> {
  const [order] = Mgr.data.Main.Order.orderInfos;
  const flowers = Mgr.data.Main.Bag.GetHarvestedFlowers(false);
  const count = Math.min(plots().filter(({ canSow }) => canSow).length, owned(FixedItemId.Water));
  const free = plots()
    .filter(({ canSow }) => canSow)
    .slice(0, count);
  const wanted = order.Target.filter(({ Id, Count }) => owned(Id) < Count).map(({ Id }) => Id);
  const rare = [...flowers].sort((a, b) => a.Count - b.Count).map(({ Id }) => Id);
  const choice = [...wanted, ...rare];
  for (const [i, { farmId }] of free.entries()) await step('sowing', () => me.sow(farmId, choice[i % choice.length]));
  const dry = plots().filter(({ canWater }) => canWater);
  if (dry.length > 0) await step('watering', () => me.water(...dry.map(({ farmId }) => farmId)));
  const ripe = plots().find(({ canReap }) => canReap);
  if (ripe) await step('harvest', () => me.harvest(ripe.farmId));
}

async function sell(): Promise<void> {
  const { Main, Scene } = Mgr.data;
  const { Order } = Main;
  while (Order.orderInfos[0].Target.every(({ Id, Count }) => owned(Id) >= Count))
    await step('order', () => me.deliver());
  if (!Main.IsBuildingUnlock(Building.shop)) return;
  for (const { orderInfo } of Mgr.actor.getActorsByType(ActorType.customer) as any[]) {
    const wish = orderInfo.status === 1 ? Order.getOrderNpcInfo(orderInfo.Index) : undefined;
    const recipe = wish && Mgr.cfg.getIkeCfg(wish.TaskId);
    if (recipe && hasAll(recipe.flowerCombinationId, wish.Count))
      await step('customer', () => me.serve(orderInfo.Index));
  }
  const bed = Scene.getTabel(1)!;
  if (bed.itemId && bed.harvestTime < play.now) await step('earnings', () => me.tapBed(1));
  const [first] = Mgr.cfg.rows('Ikebana');
  if (bed.itemId || !hasAll(first.flowerCombinationId, BUNCHES)) return;
  await step('bunch', () => me.arrange(BUNCHES));
  await step('sale', () => me.tapBed(1));
}

/** Comes back now and then, and does what there is to do. */
async function live(pause: number): Promise<void> {
  await grow();
  await breed();
  await farm();
  await sell();
  if (owned(FixedItemId.Water) === 0) await step('pause', () => play.pass(pause, 1000));
}

beforeAll(async () => {
  await me.enter(true);
  start = play.now;
  const show = MessageMgr.me.show.bind(MessageMgr.me);
  MessageMgr.me.show = (m) => { told = m.msg; show(m); };
});

it('is played for the first half hour', async () => {
  while (play.now < start + HOUR / 2) await live(5 * MINUTE);
  console.log(Mgr.data.User.Level, [...done]);
}, 30_000);

it('brings a new player to level 10', async () => {
  while (Mgr.data.User.Level < 10) await live(20 * MINUTE);
  const gaps = news.map((time, i) => time - (news[i - 1] ?? start));
  console.log((play.now - start) / MINUTE, Math.max(...gaps) / MINUTE, [...done], play.frames, play.cost);
  const { userId } = GlobalConfig;
  await step('the next login', () => me.enter());
  expect([GlobalConfig.userId, Mgr.data.User.Level]).toEqual([userId, 10]);
}, 60_000);
