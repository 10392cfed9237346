import { afterAll, beforeAll, expect, it } from 'vitest';
import { useClock } from '../src/engine/clock';
import { GlobalConfig } from '../src/platform/globalConfig';
import { surround } from '../src/platform/simulator/start';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import { ModuleId } from '../src/ui/screen/moduleId';
import { differences } from './agreement';
import { Gardener } from './gardener';
import { Play } from './harness';

const MINUTE = 60_000;
const Building = { breeding: 1, orders: 3 };
const Npc = { orders: 1, breeding: 3 };

const play = new Play();
const me = new Gardener(play);

beforeAll(async () => {
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  await play.start({ platform: 'wx' });
  await play.until('the game', () => GlobalConfig.isEnterGame);
  await play.pass(3000);
});
afterAll(() => {
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

/** One step of the play, after which both ends must tell the same. */
async function step(name: string, work: () => Promise<unknown>): Promise<void> {
  await work();
  expect(differences(play), name).toEqual([]);
}

async function grow(plots: readonly number[]): Promise<void> {
  for (const id of plots) await step(`sowing ${id}`, () => me.sow(id));
  for (const id of plots) await step(`watering ${id}`, () => me.water(id));
  await step('harvest', () => me.harvest(plots[0]));
  await step('what follows', () => me.closeScreens());
}

async function open(building: number): Promise<void> {
  const { mapX, mapY } = SceneView.me.getBuildingLock(building) as any;
  await step(`building ${building}`, () => me.tapTile(mapX, mapY, 3000));
  await step('its screen', () => me.closeScreens());
  expect(Mgr.data.Main.IsBuildingUnlock(building)).toBe(true);
}

async function visit(npc: number, screen: number): Promise<any> {
  const { mapX, mapY } = SceneView.me.getNpc(npc) as any;
  await me.tapTile(mapX, mapY, 1000);
  return me.screen(screen);
}

async function takeReward(): Promise<void> {
  const { mainTask } = Mgr.task;
  if (!mainTask?.isComplete) return;
  const { Id } = mainTask;
  await step(`reward of task ${Id}`, () => me.tap(me.screen(ModuleId.MainModule).taskBar.btn_task));
  expect(mainTask.Id).toBe(Id + 1);
  await me.closeScreens();
}

it('is played for the first half hour', async () => {
  const start = play.now;
  const { User, Main } = Mgr.data;
  const plots = [1, 2, 3, 4, 5, 6];
  await open(Building.orders);
  await grow(plots);
  expect(User.Level).toBe(2);
  await takeReward();

  await open(Building.breeding);
  const breeding = await visit(Npc.breeding, ModuleId.CultivateModule);
  await me.tap(breeding.seedList.getChildAt(0), 1000);
  for (const i of [0, 1, 2]) await me.tap(breeding.fertList.getChildAt(i).btn_icon, 100);
  await step('breeding', () => me.tap(breeding.btn_sure.btn));
  await play.pass(31_000);
  await step('a new flower', () => me.tap(breeding.btn_sure.btn));
  await me.closeScreens();
  expect(Main.Bag.GetHarvestedFlowers(false).length).toBe(3);

  while (play.now < start + 30 * MINUTE) {
    await grow(plots);
    await takeReward();
    const { sureBtn } = await visit(Npc.orders, ModuleId.OrderModule);
    await step('order', () => me.tap(sureBtn));
    await me.closeScreens();
    const next = plots.length + 1;
    const row = Mgr.cfg.getFarmUnlockCfg(next)!;
    if (row.unlockLv <= User.Level) {
      await me.tapPlot(next);
      await step(`plot ${next}`, () => me.tap(me.screen(ModuleId.FarmUnlockModule).btn_ok));
      plots.push(next);
    }
    await step('a pause', () => play.pass(5 * MINUTE, 500));
  }
  expect([User.Level >= 4, plots.length >= 9, Mgr.task.mainTask!.Id > 6]).toEqual([true, true, true]);

  const { userId } = GlobalConfig;
  await play.restart({ platform: 'wx' });
  await step('the next login', () => play.until('the garden', () => GlobalConfig.isEnterGame));
  expect([GlobalConfig.userId, Mgr.data.User.Level]).toEqual([userId, User.Level]);
}, 30_000);
