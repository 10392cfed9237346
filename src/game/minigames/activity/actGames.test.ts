import { expect, it } from 'vitest';
import { gainedIn } from '../../../../server/game/events';
import { differences } from '../../../../test/agreement';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { REACHED } from '../../../widgets/goalNumber';
import { ActGameItem, GROWING } from './plan';

const M = ModuleId;
const { play, view, open, tap, count, loseAnswer, told, player, change } = inGarden({ level: 12, scenario: 'all' });
const { ticket, score, best } = ActGameItem;
const state = () => Mgr.data.Main.ActGame;
const worker = () => Mgr.data.Activity.Worker;
const isOpen = (id: number) => Mgr.module.isOpen(id);
const growing = () => Mgr.cfg.row('ActivityGame', GROWING)!;
const gained = (item: number) => gainedIn(player(), growing().activityId, item);

/** From an event's page over the game's hub to the board. */
async function start(event: number, hub: number, game: number, isAnswerLost = false): Promise<any> {
  change(({ bag }) => bag.add(ticket, 1));
  await play.pass(1500);
  await tap((await open(event)).btn_game);
  await play.pass(700);
  const tickets = count(ticket);
  const begin = () => tap(view(hub).btn_do, 1500);
  await (isAnswerLost ? loseAnswer('C_ACTIVITY_GAME_START', begin) : begin());
  expect([count(ticket), isOpen(game)]).toEqual([tickets - 1, true]);
  return view(game);
}
const startGrowing = (isAnswerLost = false) =>
  start(M.WorkerModule, M.ActGameModule2, M.ActGame2048Module, isAnswerLost);
const startTiles = () => start(M.SpringModule, M.ActGameModule, M.ActGameDeleteModule);

type Stroke = [dx: number, dy: number];
const [UP, DOWN, LEFT, RIGHT]: Stroke[] = [
  [0, -150],
  [0, 150],
  [-150, 0],
  [150, 0],
];
async function stroke(dx: number, dy: number): Promise<void> {
  const { x, y } = view(M.ActGame2048Module).localToGlobal(375, 700);
  stage.touch('down', x, y);
  stage.touch('up', x + dx, y + dy);
  await play.pass(280, 40);
}
/** Until nothing can move any more. Answers the score. */
async function fill(): Promise<number> {
  const strokes = [...[0, 1, 2].flatMap(() => [DOWN, LEFT, DOWN, RIGHT]), UP];
  for (let i = 0; state().gameKey; i++) await stroke(...strokes[i % strokes.length]);
  return scoreOf(view(M.ActGame2048Module));
}
const scoreOf = (ui: any) => Number(ui.nowLab.text.replace(/\D/g, ''));

it('counts a round of growing flowers once, also when answers are lost, and pays for what it brought', async () => {
  const hub = M.ActGameModule2;
  // However the flowers fall, it will be reached.
  const goal = Mgr.cfg.rowsBy('ActivityGameReward', 'gameId', GROWING)[0];
  Object.assign(goal, { minPoint: 50 });
  await startGrowing(true);
  let points = 0;
  await loseAnswer('C_ACTIVITY_GAME_END', async () => {
    points = await fill();
  });
  expect([isOpen(M.ActGameResultModule), state().ending]).toEqual([true, null]);
  expect(told).not.toContain('已经领取过了');
  // Whoever reaches the goal sees it at once.
  const { color } = view(M.ActGame2048Module).nowLab;
  expect([points > goal.minPoint, color]).toEqual([true, REACHED]);
  expect([worker().all, worker().max, gained(score), gained(best)]).toEqual([points, points, points, points]);
  await tap(view(M.ActGameResultModule).btn_exit);
  expect([isOpen(M.ActGame2048Module), isOpen(M.ActGameResultModule)]).toEqual([false, false]);
  expect(view(hub).allLab.text).toBe(`总得分：${points}`);

  // The first rung has been reached, and can be taken once.
  await tap(view(hub).btn_target);
  const [rung] = Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', growing().activityId);
  const gold = count(FixedItemId.Gold);
  const row = () => view(M.ActGameTargetModule).list.getChildAt(0);
  await tap(row().btn_do, 1500);
  await tap(view(M.RewardAlertModule).btn_ok);
  await tap(row().btn_do, 1500);
  expect(count(FixedItemId.Gold)).toBe(gold + Number(rung.rewardItems[0].value));
  await tap(view(M.ActGameTargetModule).btn_close);

  await tap(view(hub).btn_rank, 1500);
  expect(view(M.ActGameRankModule).myInfo.valueLab.text).toBe(String(points));
  expect(differences(play)).toEqual([]);
});

it('lets a player leave at any time, and keeps the score while there is no line', async () => {
  const ui = await startGrowing();
  const before = worker().all;
  for (const one of [LEFT, RIGHT, LEFT, UP, DOWN, UP, LEFT, RIGHT]) await stroke(...one);
  const points = scoreOf(ui);
  await tap(ui.closeBtn);
  play.isOnline = false;
  play.cut();
  await play.pass(500);
  await tap(view(M.AlertModule).btn_sure, 1500);
  expect([isOpen(M.ActGameResultModule), worker().all]).toEqual([false, before]);
  play.isOnline = true;
  await play.until('the result', () => isOpen(M.ActGameResultModule));
  await play.pass(1500);
  expect([worker().all, gained(score)]).toEqual([before + points, before + points]);
});

it('sells tickets, so many a day', async () => {
  change(({ bag }) => bag.add(FixedItemId.Diamond, 500));
  await tap((await open(M.WorkerModule)).btn_game, 1500);
  const [tickets, diamonds] = [count(ticket), count(FixedItemId.Diamond)];
  const { btn_add } = view(M.ActGameModule2);
  const { spendMax, spendBuy } = growing();
  for (const most of [spendMax, 0]) {
    await tap(btn_add);
    if (most === 0) break;
    await tap(view(M.ActGameBuyModule).btn_max);
    await tap(view(M.ActGameBuyModule).btn_cost, 1500);
  }
  expect(isOpen(M.ActGameBuyModule)).toBe(false);
  const price = spendMax * Number(spendBuy[0].value);
  expect([count(ticket), count(FixedItemId.Diamond)]).toEqual([tickets + spendMax, diamonds - price]);
});

// ---- tiles

const facesIn = (parts: any[]) => parts.filter(({ visible }) => visible).map(({ iconLoader }) => iconLoader.url);
/** Takes tiles until the round is over: those that make a triple, or those that don't. */
async function takeTiles(ui: any, isCareful: boolean): Promise<void> {
  while (!isOpen(M.ActGameResultModule)) {
    const all: any[] = Array.from({ length: ui.itemPanel.numChildren }, (_, i) => ui.itemPanel.getChildAt(i));
    const free = all.filter(({ visible, status }) => visible && status.selectedIndex === 0);
    if (free.length === 0) {
      await play.pass(500);
      continue;
    }
    const tray = facesIn([0, 1, 2, 3, 4, 5, 6].map((i) => ui[`result${i}`]));
    const worth = ({ iconLoader: { url } }: any) => {
      const [held, near] = [tray, facesIn(free)].map((urls) => urls.filter((one) => one === url).length);
      return isCareful ? (held + near >= 3 ? 100 : 0) + held * 20 + near : -held;
    };
    const [tile] = free.sort((a, b) => worth(b) - worth(a));
    await tap(tile, 300);
  }
}

it('rewards whoever clears all tiles, and nobody else', async () => {
  const diamonds = () => player().bag.count(FixedItemId.Diamond);
  const lost = await startTiles();
  const before = diamonds();
  await takeTiles(lost, false);
  expect([view(M.ActGameResultModule).status.selectedIndex, state().gameKey]).toEqual([0, '']);
  await tap(view(M.ActGameResultModule).btn_again);
  expect([isOpen(M.ActGameDeleteModule), diamonds()]).toEqual([false, before]);

  // Now and then a careful player is out of luck as well.
  for (let isWon = false; !isWon; ) {
    await takeTiles(await startTiles(), true);
    isWon = view(M.ActGameResultModule).status.selectedIndex === 1;
    await tap(view(M.ActGameResultModule).btn_exit);
  }
  expect(diamonds()).toBe(before + 10);
});

it('sells further uses of a tool, as many as a round allows', async () => {
  change(({ bag }) => bag.add(FixedItemId.Diamond, 500));
  const ui = await startTiles();
  const { freshTimes, maxFresh, items1 } = Mgr.cfg.row('ActivityGame', state().gameId)!;
  const diamonds = count(FixedItemId.Diamond);
  for (let used = 0; used < maxFresh; used++) {
    if (used >= freshTimes) {
      await tap(ui.btn_fresh);
      play.lag = 1500;
      await tap(view(M.AlertModule).btn_sure, 300);
      // Until it is there no tile fills the tray, and nobody is asked to pay for another.
      await tap(ui.itemPanel.getChildAt(ui.itemPanel.numChildren - 1), 300);
      await tap(ui.btn_fresh, 300);
      expect([ui.result0.visible, isOpen(M.AlertModule)]).toEqual([false, false]);
      await play.pass(1500);
      play.lag = 0;
    }
    await tap(ui.btn_fresh, 1000);
  }
  await tap(ui.btn_fresh);
  expect([told.at(-1), isOpen(M.AlertModule)]).toEqual(['这一局不能再用了', false]);
  expect(count(FixedItemId.Diamond)).toBe(diamonds - (maxFresh - freshTimes) * Number(items1[0].value));

  // Left, the round brings nothing, and the next one begins as usual.
  await tap(ui.closeBtn);
  await tap(view(M.AlertModule).btn_sure);
  expect([isOpen(M.ActGameDeleteModule), isOpen(M.ActGameResultModule)]).toEqual([false, false]);
});

it('has tasks that bring tickets', async () => {
  await tap((await open(M.SpringModule)).btn_game, 1500);
  const hub = view(M.ActGameModule);
  expect(hub.redPoint.visible).toBe(true);
  await tap(hub.btn_reward, 1500);
  const tickets = count(ticket);
  await tap(view(M.ActGameRewardModule).list.getChildAt(0).btn_do, 1500);
  expect(count(ticket)).toBe(tickets + 1);
  expect(differences(play)).toEqual([]);
});
