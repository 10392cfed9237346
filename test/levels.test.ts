import { beforeAll, expect, it } from 'vitest';
import { ordersToday } from '../server/game/areas/orders/orders';
import { countWork, setTask } from '../server/game/areas/progression/tasks';
import type { Player } from '../server/game/player';
import { Config } from '../src/core/config/constants';
import { ActAndFunType, FixedItemId } from '../src/core/config/ids';
import { MainTask, PRIVILEGES } from '../src/core/config/limits';
import { ToftType } from '../src/core/config/mapIds';
import { controllers } from '../src/core/session/controller/controllers';
import { features } from '../src/core/session/features';
import { Mgr } from '../src/core/session/locator/mgr';
import { ActorType } from '../src/core/session/records/kinds';
import { ModuleId } from '../src/core/ui/screen/moduleId';
import { Gardener } from './gardener';
import { inGarden } from './inGarden';

const { play, enter, change, player, view } = inGarden();
const me = new Gardener(play);
const { Exp } = FixedItemId;
const TOP = 20;
const SOON = 3000;
/** What is asked for one after the other has been told by then. */
const ASKED = 20_000;
let first: Player['saved'];
beforeAll(() => {
  first = player().saved;
});

/** Logs in with a garden as it was once. */
async function begin(saved: Player['saved']): Promise<void> {
  player().load(saved);
  await enter();
  await closeAll();
  await play.pass(ASKED, 200);
  await closeAll();
}

async function takeCustomersTask(): Promise<void> {
  change((one) => {
    setTask(one, MainTask.Customers);
    countWork(one, Mgr.cfg.row('Training', MainTask.Customers)!.taskType, 99);
  });
  await play.pass(SOON);
  controllers.main.getMainTaskReward(MainTask.Customers);
  await play.pass(SOON);
  await closeAll();
}

/** As many as the first challenge asks for. */
async function deliverOrders(): Promise<void> {
  await me.openBuilding(ToftType.BUILDING_ORDER);
  const [count] = Config.OrderC.challengingCondition;
  Mgr.data.Main.Order.orderCount = count;
  change((one) => Object.assign(ordersToday(one), { count }));
}

const rise = (level: number) =>
  change(({ bag }) => bag.add(Exp, play.game.tables.row('UserLevel', level)!.exp - bag.exp));

async function closeAll(): Promise<void> {
  const level = view(ModuleId.LevelUpModule);
  if (level) await play.until('the end of the burst', () => level.touchable);
  await me.closeScreens();
}

/** What the player finds, apart from what comes and goes by itself: hints, visitors, and others who ask for friendship. */
function look() {
  const { way, task, actor, cfg } = Mgr;
  const { Order, Gift, Recharge } = Mgr.data.Main;
  const { MULTI_TIP, Friend } = ActAndFunType;
  const dots = features.flatMap(({ iconDots = {} }) => Object.entries(iconDots));
  const packs = cfg.rows('PaymentLevel').map(({ goodId }) => goodId);
  return {
    icons: [...way.getLeftFuns(), ...way.getRightFuns()].map(({ funId }) => funId).filter((id) => id !== MULTI_TIP),
    dots: dots.flatMap(([id, { isDue }]) => (Number(id) !== Friend && isDue() ? id : [])).sort(),
    people: actor.actors
      .map(({ orderInfo }) => orderInfo?.actorType)
      .filter((type) => type !== ActorType.patrol)
      .sort(),
    customers: Order.npcOrderInfos.map(({ indexId: index, taskId }) => [index, taskId]),
    train: Order.orderShop?.target.map(({ id }) => id),
    mainTask: task.mainTask?.id,
    tasks: cfg.rows('Activity').flatMap(({ activityId }) => {
      return task.getTasks(activityId).map(({ id, finishCount, status }) => [activityId, id, finishCount, status]);
    }),
    offers: [
      ...packs.filter((id) => Gift.giftEndTime(id) > 0),
      ...PRIVILEGES.map(([, id]) => id).filter((id) => Recharge.getPrivilegeTime(id) > 0),
    ],
  };
}

it('signs in over the breeding house that a new flower has led to', async () => {
  const open = () => Mgr.module.getOpenModules();
  rise(2);
  await play.pass(SOON);
  await closeAll();
  // The map goes to the padlock.
  await play.pass(SOON);
  await me.openBuilding(ToftType.BUILDING_CULITVATE);
  await closeAll();
  rise(4);
  await play.until('the level', () => view(ModuleId.LevelUpModule)?.touchable);
  // What follows a new level outlasts a broken line.
  play.cut();
  await play.pass(SOON);
  await me.tap(view(ModuleId.LevelUpModule).btn_ok);
  await play.until('the flower', () => view(ModuleId.FlowerAlertModule)?.touchable);
  await me.tap(view(ModuleId.FlowerAlertModule).btn_go);
  await play.pass(SOON);
  expect(open()).toEqual([ModuleId.CultivateModule, ModuleId.LoginRewardModule]);
  await closeAll();
});

it.each([1, 4])('finds the same after %i new levels at once as somebody who logs in then', async (step) => {
  const visits: { level: number; now: number; saved: Player['saved']; found: object }[] = [];
  if (step > 1) await begin(first);
  for (let level = 1 + step; level <= TOP; level += step) {
    rise(level);
    await play.pass(SOON);
    await closeAll();
    // The first customers are told of by a task that many take before they can come.
    if (visits.length === 0) {
      await takeCustomersTask();
      await deliverOrders();
    }
    await play.pass(ASKED, 200);
    await closeAll();
    visits.push({ level, now: play.now, saved: player().saved, found: look() });
  }
  for (const { level, now, saved, found } of visits) {
    play.now = now;
    await begin(saved);
    expect(found, `level ${level}`).toEqual(look());
  }
});
