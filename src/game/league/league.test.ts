import { expect, it } from 'vitest';
import { about } from '../../../server/game/guild/guild';
import { guildOf, join } from '../../../server/game/guild/membership';
import { taskAt } from '../../../server/game/league/board';
import { seasonOf } from '../../../server/game/league/calendar';
import { league } from '../../../server/game/league/league';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId, TaskType } from '../../core/config/ids';
import { Rpc } from '../../core/net/rpc';
import { GlobalConfig } from '../../core/platform/globalConfig';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { BagType } from '../../core/session/models/bagData';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { stage } from '../../engine/display/stage';

const garden = inGarden({
  scenario: 'league',
  level: 20,
  prepare(player) {
    const guild = player.game.foundGuild();
    Object.assign(about(guild), { name: '晨露', money: 1000 });
    join(guild, player, 1);
  },
});
const { play, open, tap, view, told } = garden;
const { LeagueCoin } = FixedItemId;
const { GuildModule, GuildMatchModule, GuildMatchTaskModule, GuildMatchResultModule, AlertModule } = ModuleId;

/** Lets time go by until a phase of the season has just begun. */
async function until(phase: 'end' | 'rest' | 'ready'): Promise<void> {
  const time = seasonOf(play.game, play.now)[phase];
  await play.pass(time + 2500 - play.now, 500);
}
const agree = () => tap(view(AlertModule).btn_sure);

it('leads from the house to the map, and through a task to points', async () => {
  await until('end');
  const home = await open(GuildModule);
  await tap(home.downBox.btn_match, 2000);
  const map = view(GuildMatchModule);
  expect([map.time.timeLab.text !== '', Mgr.data.Guild.league.MatchList.length]).toEqual([true, 5]);

  await tap(map.btn_task, 2500);
  const board = view(GuildMatchTaskModule);
  expect(board.status.selectedIndex).toBe(5);
  await tap(board.panel.getChildAt(1).rect);
  await tap(board.btn_accept);
  await agree();
  const { Guild } = Mgr.data;
  const task = Guild.league.getMatchTask(2)!;
  expect([Guild.league.MatchSelfInfo.taskIndex, task.id]).toEqual([2, GlobalConfig.userId]);

  // What counts for the task is mirrored at once, and the server counts by itself.
  const { taskType } = Mgr.cfg.row('GuildCompetitionTask', task.taskId)!;
  const { countWork } = await import('../../../server/game/areas/progression/tasks');
  garden.change((player) => countWork(player, taskType, task.count, task.targetId));
  Mgr.task.addTaskValue(TaskType.story, 1);
  expect(task.isComplete).toBe(false);
  Mgr.task.addTaskValue(taskType, task.count, task.targetId);
  await play.pass(100);
  expect([3, 4]).toContain(board.status.selectedIndex);
  const points = task.rewardCount;
  await tap(board.btn_commit, 1500);
  expect([Guild.league.MatchSelfInfo.point, Guild.league.mySelfMatch.point, garden.count(LeagueCoin)]).toEqual([
    points,
    points,
    points,
  ]);
  expect([Guild.league.MatchSelfInfo.taskIndex, Guild.league.getMatchTask(2)!.id, Guild.league.matchLeftTimes]).toEqual(
    [0, 0, 4],
  );
});

it('gives him another task when his own has run out while the line was cut', async () => {
  const board = await open(GuildMatchTaskModule);
  await play.pass(1000);
  await tap(board.panel.getChildAt(3).rect);
  await tap(board.btn_accept);
  await agree();
  const { Guild } = Mgr.data;
  const held = Guild.league.MatchSelfInfo.taskIndex;
  play.isOnline = false;
  play.cut();
  garden.change((player) => void (taskAt(guildOf(player)!, held)!.ends = play.now));
  await play.pass(3000);
  play.isOnline = true;
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(3000);
  await tap(board.panel.getChildAt(4).rect);
  expect([held, Guild.league.MatchSelfInfo.taskIndex, board.status.selectedIndex]).toEqual([4, 0, 0]);
  await tap(board.btn_accept);
  expect(Mgr.module.isOpen(AlertModule)).toBe(true);
});

it('counts beds, refreshes, upgrades, boxes and helpers as the server does', async () => {
  const controller = controllers.guild;
  const { Guild, Main } = Mgr.data;
  const ids = [FixedItemId.Gold, FixedItemId.Diamond, FixedItemId.GuildMatchPoint, FixedItemId.GuildFunds];
  /** Without the totals that the server sends afterwards they must agree as well. */
  const agrees = async (act: () => void, ms = 400) => {
    act();
    await play.pass(ms);
    const { bag } = garden.player();
    expect(ids.map((id) => garden.count(id))).toEqual(ids.map((id) => bag.count(id)));
  };
  garden.change(({ bag }) => bag.give({ [FixedItemId.Gold]: 10_000, [FixedItemId.Diamond]: 500, [LeagueCoin]: 300 }));
  await agrees(() => controller.getMatchInfo());

  const { countLab, btn_do } = await open(ModuleId.GuildMatchFlowerInfoModule, 1);
  const stems = Mgr.cfg.row('Ikebana', 1)!.flowerCombinationId;
  garden.change(({ bag }) => bag.give(Object.fromEntries(stems.map(({ entityID }) => [entityID, 100]))));
  controllers.main.flowerMaker(1, 10);
  await play.pass(1000);
  expect(countLab.text).toContain('>10<');
  await tap(btn_do);
  const bed = Guild.league.getMatchFlower(1);
  expect([Mgr.module.isOpen(ModuleId.GuildMatchFlowerInfoModule), bed.isMy, Guild.league.MatchFlowerCount]).toEqual([
    false,
    true,
    1,
  ]);
  // A period takes five seconds, and each uses two arrangements.
  await play.pass(10_500 - (play.now - bed.startTime));
  expect(bed.rewardCount).toBe(4);
  await agrees(() => controller.matchFlowerDown(1));
  expect([bed.isDoing, Main.Bag.getBagDataCount(BagType.FlowerMede, 1)]).toEqual([false, 6]);
  expect(garden.player().bag.state.arrangements[1]).toBe(6);

  await agrees(() => controller.getMatchTaskInfo());
  await agrees(() => controller.getMatchTask(3));
  for (const kind of [0, 1, 2]) await agrees(() => controller.matchTaskFresh(kind));
  const { isGold, upgradeCount } = Guild.league.getMatchTask(3)!;
  if (!isGold) {
    await agrees(() => controller.matchTaskUpgrade());
    expect(Guild.league.getMatchTask(3)).toMatchObject({ isGold: true, isUp: true, count: upgradeCount });
  }
  // It isn't given up for another one without a word of the price.
  await tap((await open(GuildMatchTaskModule)).btn_fresh.btn);
  expect(view(AlertModule).txt_tip.text).toMatch(/500.*\n.*金色/);
  await tap(view(AlertModule).btn_canel);
  await agrees(() => controller.matchTaskBuyTimes(2));
  expect(Guild.league.MatchSelfInfo.buyCount).toBe(2);
  await agrees(() => controller.matchTaskGiveUp());
  expect(Guild.league.MatchSelfInfo.taskIndex).toBe(0);

  await agrees(() => controller.matchHire(101, 4, false));
  expect([Guild.league.getMyHire(101)?.isActive, Guild.info.money]).toEqual([true, 900]);
  await agrees(() => controller.matchOpenBox(1, 10));
  expect(garden.count(LeagueCoin)).toBe(garden.player().bag.count(LeagueCoin));
});

it('leads from the house to what the league is doing', async () => {
  const home = await open(GuildModule);
  await tap(home.downBox.btn_match, 2000);
  // The helper before the own house leaves the door free, and the points over it the roof.
  const { mapC } = view(GuildMatchModule);
  const own = [0, 1, 2, 3, 4].findIndex((i) => mapC[`house${i}`].visible);
  const house = mapC[`house${own}`];
  const { countLab } = mapC.ui.getChildAt(own);
  for (const { x, y } of [
    house.localToGlobal(house.width / 2, house.height - 26),
    countLab.localToGlobal(countLab.width / 2, countLab.height / 2),
  ]) {
    stage.tap(x, y);
    await play.pass(1000);
    expect([x, y, Mgr.module.isOpen(ModuleId.GuildMatchShopModule)]).toEqual([x, y, true]);
    Mgr.module.closeModule(ModuleId.GuildMatchShopModule);
    await play.pass(1000);
  }
  Mgr.module.closeModule(GuildMatchModule);
  const { taskBox } = view(ModuleId.MainModule).buttom;
  const isOffered = taskBox.visible;
  await until('rest');
  expect([isOffered, taskBox.visible]).toEqual([true, false]);
  await tap(home.downBox.btn_match, 3000);
  // The season's head frame comes over the map.
  expect([view(GuildMatchModule)?.btn_task !== undefined, Mgr.data.Guild.league.isRest]).toEqual([true, true]);
  const frame = Number(Mgr.cfg.row('GuildCompetitionRank', Mgr.data.Guild.info.rank)!.rankHeadFrame[0].entityID);
  expect([Mgr.module.isOpen(ModuleId.GuildMatchRewardModule), garden.count(frame)]).toEqual([true, 1]);
  Mgr.module.closeModule(ModuleId.GuildMatchRewardModule);
  Mgr.module.closeModule(GuildMatchModule);
  await until('ready');
  await tap(home.downBox.btn_match, 3000);
  expect([Mgr.module.isOpen(GuildMatchModule), Mgr.module.isOpen(GuildMatchResultModule)]).toEqual([false, true]);
  // Who waits there sees the next battle begin.
  await until('end');
  await play.pass(3000);
  expect([Mgr.module.isOpen(GuildMatchModule), Mgr.module.isOpen(GuildMatchResultModule)]).toEqual([true, false]);
  // So does whoever has left the map and its board open.
  await tap(view(GuildMatchModule).btn_task, 1500);
  const board = view(GuildMatchTaskModule);
  await until('rest');
  expect(board.info.stateDes.text).toBe(board.timeLab.text);
  await until('end');
  await play.pass(3000);
  expect([Mgr.data.Guild.league.isBattle, Mgr.module.getOpenModules()]).toEqual([
    true,
    [GuildModule, GuildMatchModule],
  ]);
  // From the garden one comes to the board alone.
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(1000);
  await tap(taskBox.rect);
  const isOnBoard = Mgr.module.isOpen(GuildMatchTaskModule);
  await until('rest');
  await until('end');
  await play.pass(3000);
  expect([isOnBoard, Mgr.module.getOpenModules(), taskBox.visible]).toEqual([true, [], true]);
  expect(told).toEqual([]);
  // Nobody need look at the league to hear of the next battle.
  for (const begins of [() => until('end'), () => garden.breakLine(() => until('end'))]) {
    await until('rest');
    const wasThere = taskBox.visible;
    await begins();
    await play.pass(3000);
    expect([wasThere, taskBox.visible]).toEqual([false, true]);
  }
});

it('leads whoever has the board open at midnight on to the next battle', async () => {
  const midnight = new Date(play.now).setHours(24, 0, 0, 0);
  await play.pass(midnight - 200_000 - play.now, 60_000);
  const home = await open(GuildModule);
  await tap(home.downBox.btn_match, 2000);
  await tap(view(GuildMatchModule).btn_task, 1500);
  const before = Mgr.module.getOpenModules();
  await play.pass(midnight + 5000 - play.now, 500);
  expect([before, Mgr.module.getOpenModules()]).toEqual([
    [GuildModule, GuildMatchModule, GuildMatchTaskModule],
    [GuildModule, GuildMatchModule],
  ]);
});

it('sells claims anew, and opens the box of the new tier, for whoever has left them open until the next battle', async () => {
  garden.change(({ bag }) => bag.add(FixedItemId.Diamond, 500));
  const { countLab } = await open(ModuleId.GuildMatchTaskBuyTimesModule);
  controllers.guild.matchTaskBuyTimes(1);
  await until('rest');
  const { list } = await open(ModuleId.GuildMatchBoxModule);
  const shown = () => [countLab.text, [0, 1].map((i) => list.getChildAt(i).status.selectedIndex)];
  const before = shown();
  garden.change((player) => void (league(guildOf(player)!).move = 1));
  await until('end');
  await play.pass(3000);
  expect([before, shown()]).toEqual([
    ['还能购买4/5次', [1, 0]],
    ['还能购买5/5次', [0, 1]],
  ]);
});

it('leaves whoever opens the house right after the login in the house', async () => {
  GlobalConfig.isEnterGame = false;
  await play.restart({ platform: 'wx' });
  await play.until('the garden', () => GlobalConfig.isEnterGame && Mgr.startModule.initComplete);
  Mgr.module.openModule(GuildModule);
  await play.until('the answer', () => Mgr.data.Guild.league.isBattle);
  await play.pass(1000);
  expect([Mgr.module.isOpen(GuildModule), Mgr.module.isOpen(GuildMatchModule)]).toEqual([true, false]);
});
