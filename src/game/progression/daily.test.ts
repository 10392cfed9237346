import { expect, it } from 'vitest';
import { cardOf } from '../../../content/tables/flowers';
import { setTask } from '../../../server/game/areas/progression/tasks';
import { activityOf, tasksOf } from '../../../server/game/events';
import { inGarden } from '../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import { Mgr } from '../../core/session/locator/mgr';
import { ActorType } from '../../core/session/records/kinds';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { NPCClickCenter } from '../scene/input/npcClickCenter';
import { firstSign } from './loginReward/rules';

const { MainModule, TaskModule, LimitTaskModule, LoginRewardModule, FlowerBookModule } = ModuleId;
const { NewPlayerModule, RewardAlertModule } = ModuleId;
const { Gold, Diamond, Water } = FixedItemId;
const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DAY = 24 * 60 * MINUTE;
const STEP = 1000;
/** A box shakes before it opens. */
const BURST = 2000;
const LEVEL = 11;
const WITH_VISITORS = 13;

const { play, told, enter, view, count, player, change, tap, open, work } = inGarden({
  level: LEVEL,
  prepare: (player) => setTask(player, WITH_VISITORS),
});

async function openFromMenu(button: string, screen: number): Promise<any> {
  const { top, hallPage } = view(MainModule);
  await tap(top.btn_menu);
  await tap(hallPage[button]);
  return view(screen);
}
const dotOf = (button: string) => view(MainModule).hallPage[button].redPoint.visible;
const rows = (list: any): any[] => Array.from({ length: list.numChildren }, (_, i) => list.getChildAt(i));
/** What the player sees is what the server has written down. */
const agree = (...ids: number[]) => expect(ids.map(count)).toEqual(ids.map((id) => player().bag.count(id)));
/** The next request is done, and the player never hears of it. */
async function loseReply(ask: () => Promise<void>): Promise<void> {
  play.onSend = () => {
    play.onSend = null;
    play.isOnline = false;
  };
  await ask();
  play.cut();
  play.isOnline = true;
  await play.pass(5 * SECOND);
}

it('has a visitor whose tasks pay when they are done in time', async () => {
  const visitor = () => Mgr.actor.getActorsByType(ActorType.limit_task) as any[];
  const meet = async () => {
    NPCClickCenter.clickOrderNpc(visitor()[0].orderInfo, '');
    await play.pass(700);
  };
  const task = () => Mgr.data.Main.LimitTask;
  await play.until('the visitor', () => visitor().length === 1);
  const first = task().id;
  // He explains himself before he opens his list.
  await meet();
  expect([visitor()[0].isShowingDialog, Mgr.module.isOpen(LimitTaskModule)]).toEqual([true, false]);
  Mgr.scene.setMapPosition(visitor()[0].mapX, visitor()[0].mapY);
  await play.pass(SECOND);
  await tap(visitor()[0].box.dialog);
  const ui = view(LimitTaskModule);
  expect(rows(ui.list).map(({ state }) => state.selectedIndex)).toEqual([0, 0]);
  await tap(ui.btn_go);
  expect([told, task().id]).toEqual([[], first]);
  await tap(ui.btn_close);

  for (const { taskType, progress } of task().tasks) work(taskType, progress);
  expect(visitor()[0].box.redPoint.visible).toBe(true);
  const [gold, water] = [count(Gold), player().bag.count(Water)];
  const take = async () => {
    await meet();
    for (let i = 0; i < 2; i++) await tap(view(LimitTaskModule)?.btn_go ?? ui, 20);
    await play.pass(2 * SECOND);
  };
  // He never leaves with what was earned, also when the answer is lost.
  await loseReply(take);
  if (Mgr.data.Main.LimitTask.id === first) await take();
  expect([count(Gold) - gold, player().bag.count(Water) - water]).toEqual([300, 10]);
  expect([task().id, visitor().length]).toEqual([first + 1, 1]);
  agree(Gold);

  // The next one leaves when his time is over, and nobody asks every second who comes.
  const asked: string[] = [];
  play.onSend = (name) => name === 'C_LIMIT_TASK' && asked.push(name);
  await play.pass(16 * MINUTE, STEP);
  play.onSend = null;
  expect([task().id, visitor().length, asked.length]).toEqual([first + 2, 1, 1]);
});

it('shows the main task on a slow line, too', async () => {
  play.lag = 2 * SECOND;
  await tap(view(MainModule).taskBar.btn_task);
  expect([view(NewPlayerModule).btn_go.visible, view(NewPlayerModule).list.numItems]).toEqual([true, 3]);
  play.lag = 0;
  await play.pass(2 * SECOND);
});

it('pays for the tasks of a day, and for their points', async () => {
  const today = tasksOf(player(), activityOf(player(), ActAndFunType.Daily_Task)!);
  for (const { taskType, need, itemId } of today.slice(0, 2)) work(taskType, need, itemId);
  await play.pass(SECOND);
  expect(dotOf('btn_task')).toBe(true);
  const ui = await openFromMenu('btn_task', TaskModule);
  const state = () =>
    rows(ui.taskList)
      .slice(0, 3)
      .map((row) => [row.btn_get.visible, row.btn_go.visible, row.pbBox.visible]);
  expect(state()).toEqual([
    [true, false, true],
    [true, false, true],
    [false, true, true],
  ]);
  const gold = count(Gold);
  for (let i = 0; i < 2; i++) await tap(rows(ui.taskList)[0].btn_get);
  expect([count(Gold) - gold, ui.countLab.text, state()[0], told]).toEqual([1200, '40', [false, true, true], []]);
  // Its first box is open now, the others show what is in them, also to an impatient finger.
  for (let i = 0; i < 2; i++) await tap(ui.box1, 120);
  expect([ui.rewardInfo.visible, ui.rewardInfo.rewardList.numItems]).toEqual([true, 1]);
  await tap(ui.blackRect);
  const diamonds = count(Diamond);
  for (let i = 0; i < 2; i++) await tap(ui.box0, BURST);
  expect([ui.box0.status.selectedIndex, count(Diamond) - diamonds, ui.rewardInfo.visible]).toEqual([2, 5, false]);
  agree(Gold, Diamond);
  await tap(view(RewardAlertModule).btn_ok);

  // Another task leads to where it is done.
  await tap(ui.tab_2);
  expect([ui.status.selectedIndex, rows(ui.loadList)[0].btn_do.status.selectedIndex]).toEqual([1, 2]);
  // Something may be done for the other page meanwhile.
  const { taskType, need, itemId } = today[2];
  expect(ui.redPoint1.visible).toBe(false);
  work(taskType, need, itemId);
  await play.pass(SECOND);
  expect(ui.redPoint1.visible).toBe(true);
  await tap(ui.tab_1);
  await tap(rows(ui.taskList)[1].btn_go);
  expect(Mgr.module.isOpen(TaskModule)).toBe(false);
});

it('begins the tasks, points and boxes of the next day while the screen is open', async () => {
  const ui = await open(TaskModule);
  const before = ui.desLab2.text;
  await play.pass(DAY / 2 + MINUTE, MINUTE);
  await play.pass(SECOND);
  expect([ui.countLab.text, ui.box0.status.selectedIndex, rows(ui.taskList)[0].btn_go.visible]).toEqual(['0', 0, true]);
  expect(ui.desLab2.text).not.toBe(before);
  expect(ui.desLab2.text).toMatch(/^23:/);
  // The visitors of yesterday have all gone.
  expect(Mgr.data.Main.LimitTask.id).toBe(Mgr.cfg.rows('LimitTaskInfo')[0].limitId);
});

it('rewards each day once, and begins anew after the seventh', async () => {
  const sign = () => Mgr.data.Main.LoginReward;
  const openSign = () => openFromMenu('btn_login', LoginRewardModule);
  let ui = await openSign();
  const gold = count(Gold);
  expect(rows(ui.list).map(({ status }) => status.selectedIndex)).toEqual([1, 0, 0, 0, 0, 0]);
  await loseReply(() => tap(ui.btn_login));
  await tap(ui.btn_login);
  await play.pass(SECOND);
  expect([count(Gold) - gold, sign().day, ui.btn_login.visible]).toEqual([300, 1, false]);
  expect(
    rows(ui.list)
      .map(({ status, timeBox }) => [status.selectedIndex, timeBox.visible])
      .slice(0, 3),
  ).toEqual([
    [2, false],
    [0, true],
    [0, false],
  ]);
  agree(Gold);

  const yesterday = play.now - DAY;
  change((me) => {
    const part = me.part('signIn', () => ({ sign: firstSign }));
    part.sign = { ...part.sign, day: 6, progress: 20, updateTime: yesterday };
    // Whoever has the flowers gets something else.
    for (const name of ['白蝶', '夜曲']) me.bag.add(cardOf(name), 1);
  });
  await enter();
  // Other greetings may come before it.
  for (; !view(LoginRewardModule); await play.pass(SECOND)) Mgr.module.closeModuleAll([MainModule]);
  ui = view(LoginRewardModule);
  let diamonds = count(Diamond);
  expect(ui.item_big.countLab0.text).toBe('x150');
  await tap(ui.btn_login);
  await play.pass(SECOND);
  expect([ui.item_big.isLogin.selectedIndex, sign().times, ui.box1.status.selectedIndex]).toEqual([1, 21, 1]);
  expect(count(Diamond) - diamonds).toBe(150);
  await tap(ui.box3, BURST);
  expect(count(Diamond) - diamonds).toBe(150 + 180);
  await tap(view(RewardAlertModule).btn_ok);
  diamonds = count(Diamond);
  // The second tap comes before the answer.
  play.lag = SECOND;
  for (let i = 0; i < 2; i++) await tap(ui.box1, BURST);
  play.lag = 0;
  await play.pass(SECOND);
  expect([count(Diamond) - diamonds, ui.box1.status.selectedIndex]).toEqual([30, 2]);
  expect(told).not.toContain('已经领取过了');
  agree(Diamond);

  // The player stays over midnight.
  await play.pass(DAY, 10 * MINUTE);
  // The events of the new day invite, one after the other.
  while (Mgr.module.closeModuleAll([MainModule]).length > 0) await play.pass(SECOND);
  expect([dotOf('btn_login'), sign().dayFirst, sign().today]).toEqual([true, 0, 1]);
  const before = count(Gold);
  await tap((await openSign()).btn_login);
  expect([count(Gold) - before, sign().day, sign().times]).toEqual([5000, 1, 22]);
  agree(Gold);
});

it('gives the reward of each page of the handbook once, and leads to what it tells of', async () => {
  const ui = await openFromMenu('btn_baodian', FlowerBookModule);
  const page = () => ui.guideList.getChildAt(0);
  const [gold, water] = [count(Gold), player().bag.count(Water)];
  await tap(page().box);
  await tap(view(RewardAlertModule).btn_ok);
  expect([count(Gold) - gold, player().bag.count(Water) - water, page().status.selectedIndex]).toEqual([120, 10, 1]);
  // From then on it shows what was in it.
  await tap(page().box);
  expect([ui.rewardInfo.visible, ui.rewardInfo.rewardList.numItems, count(Gold) - gold]).toEqual([true, 2, 120]);
  await tap(ui.blackRect);
  expect(ui.rewardInfo.visible).toBe(false);
  await tap(page().info);
  expect(ui.desBox.visible).toBe(true);
  await tap(ui.rect);
  agree(Gold);
  await tap(page().btn_go);
  expect(Mgr.module.isOpen(FlowerBookModule)).toBe(false);
});

it('has the page that is open, or none', async () => {
  const { checkOpen } = Mgr.way;
  const pages: unknown[] = [];
  for (const functions of [[ActAndFunType.Road_Grown], []]) {
    Mgr.way.checkOpen = (id) => functions.includes(id as never);
    pages.push((await open(TaskModule))?.status.selectedIndex);
    Mgr.module.closeModuleAll([MainModule]);
    await play.pass(SECOND);
  }
  Mgr.way.checkOpen = checkOpen;
  expect(pages).toEqual([1, undefined]);
});
