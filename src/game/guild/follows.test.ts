import { beforeAll, expect, it } from 'vitest';
import { election } from '../../../server/game/guild/growth';
import { membership } from '../../../server/game/guild/membership';
import { boardOf } from '../../../server/game/guild/orders';
import type { Player } from '../../../server/game/player';
import { BareClient, type TestGame } from '../../../test/bareClient';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../core/config/ids';
import { Rpc } from '../../core/net/rpc';
import { controllers } from '../../core/session/controller/controllers';
import { Mgr } from '../../core/session/locator/mgr';
import { setting } from '../../core/session/records/setting';
import { ModuleId as M } from '../../core/ui/screen/moduleId';

const LEVEL = 20;
const { play, view, open, tap, change } = inGarden({
  level: LEVEL,
  prepare: ({ bag }) => bag.give({ [FixedItemId.Diamond]: 5000, [FixedItemId.Gold]: 50_000 }),
});
const guild = () => Mgr.data.Guild;
const guildId = () => guild().info.id;
const onServer = () => play.game.guild(guildId())!;
const names = (id: number) => {
  const { list } = view(id);
  return Array.from({ length: list.numItems }, (_, i) => list.getChildAt(i).nameLab.text);
};

let lily: BareClient;
let name = '';
beforeAll(async () => {
  controllers.guild.create('晨露');
  await play.pass(2000);
  controllers.guild.setApplyAuto();
  lily = new BareClient({ server: play.game } as unknown as TestGame, 7001);
  lily.ask('C_GAME_INFO');
  lily.ask('C_VASE_FLOWER_SPECTRUM');
  lily.change(({ bag }) => bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', LEVEL)!.exp));
  await play.pass(1000);
});

/** He has waited long enough since he left the last one. */
const mayJoin = (player: Player) => void Object.assign(membership(player), { free: 0 });

it('shows who asks to join, who is in and who is not', async () => {
  const applicants = await open(M.GuildApplyModule);
  lily.ask('C_GUILD_APPLY', { guildId: guildId() });
  await play.pass(1000);
  [name] = names(M.GuildApplyModule);
  expect(applicants.list.numItems).toBe(1);
  await tap(applicants.list.getChildAt(0).btn_1, 1500);
  expect([applicants.list.numItems, lily.names.includes('S_WS_DATA_JOIN_GUILD')]).toEqual([0, true]);

  await open(M.GuildMemberModule);
  await play.pass(500);
  expect(names(M.GuildMemberModule)).toContain(name);
  lily.ask('C_GUILD_QUIT');
  await play.pass(1000);
  expect(names(M.GuildMemberModule)).not.toContain(name);

  await open(M.GuildMemberInfoModule, guild().members.memberList[0]);
  const ranking = await open(M.GuildRankModule);
  await tap(ranking.btn_condition);
  // The list that he has come from is told anew, and somebody comes and goes, while he reads.
  controllers.guild.getList();
  lily.change(mayJoin);
  lily.ask('C_GUILD_APPLY', { guildId: guildId() });
  controllers.guild.dealApply([lily.id], true);
  await play.pass(1000);
  lily.ask('C_GUILD_QUIT');
  await play.pass(1000);
  const read = [M.GuildMemberInfoModule, M.GuildRankModule, M.GuildConditionAndNoticeModule];
  expect(Mgr.module.getOpenModules()).toEqual(expect.arrayContaining(read));
});

it('keeps the longest notices in their frame, so that they can be read', async () => {
  const rules = Array(9).fill('每天都来浇水').join('\n');
  for (const notice of ['花'.repeat(setting('GuildNoticeLength')), rules]) {
    guild().info.notice = notice;
    Mgr.module.closeModule(M.GuildConditionAndNoticeModule);
    await play.pass(1000);
    const { desLab } = await open(M.GuildConditionAndNoticeModule, [2]);
    expect([desLab.text, desLab.fontSize > 20, desLab.textHeight <= desLab.height]).toEqual([notice, true, true]);
  }
});

it('tells somebody in a letter that he was sent away', async () => {
  lily.change(mayJoin);
  lily.ask('C_GUILD_APPLY', { guildId: guildId() });
  for (let tap = 0; tap < 2; tap++) {
    controllers.guild.dealApply([lily.id], true);
    await play.pass(1000);
  }
  expect(guild().members.memberList.filter(({ id }) => id === lily.id)).toHaveLength(1);
  controllers.guild.outOfPerson(lily.id);
  await play.pass(1000);
  expect(lily.ask('C_MAIL').mailList[0].content).toContain('晨露');
});

it('brings what was said while the line was cut', async () => {
  lily.change(mayJoin);
  lily.ask('C_GUILD_APPLY', { guildId: guildId() });
  controllers.guild.dealApply([lily.id], true);
  await play.pass(1000);
  const chat = await open(M.ChatModule);
  expect([chat.list.numItems, chat.noLab.visible]).toEqual([0, true]);
  play.isOnline = false;
  play.cut();
  await play.pass(500);
  lily.ask('C_CHAT', { content: '有人在吗' });
  play.isOnline = true;
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(2000);
  expect([chat.list.numItems, chat.noLab.visible]).toEqual([1, false]);
});

it('has something in the house right after the line was cut', async () => {
  // The laboratory asks again, and is told unasked as well.
  await open(M.CultivateModule);
  play.cut();
  await play.pass(100);
  await play.until('the line', () => Rpc.me.isConnected);
  const { topBox } = await open(M.GuildModule);
  expect(topBox.guildBox.visible).toBe(true);
});

it('goes on with the new day in what was left open over midnight', async () => {
  const donations = await open(M.GuildDonateModule);
  const [gold, diamonds] = [0, 1].map((i) => donations.list.getChildAt(i).btn_cost);
  expect([gold.paid.selectedPage, diamonds.paid.selectedPage]).toEqual(['gold', 'gems']);
  await tap(gold, 1500);
  const before = donations.countLab.text;
  await play.midnight();
  expect([guild().donation.myDonateTimes, donations.countLab.text === before]).toEqual([0, false]);

  await open(M.GuildOrderModule);
  await play.midnight();
  const ids = () => [
    guild()
      .orders.orderList.map(({ orderId }) => orderId)
      .sort(),
    boardOf(onServer())
      .list.map(({ id }) => id)
      .sort(),
  ];
  expect(ids()[0]).toEqual(ids()[1]);

  change(({ id }) => void (boardOf(onServer()).given[id] = 5000));
  const { tab_2, pbLab } = await open(M.GuildOrderLogModule);
  await tap(tab_2);
  const yesterday = pbLab.text;
  await play.midnight();
  expect([yesterday, pbLab.text]).toEqual(['0%', '50%']);
});

it('has no election any more when its time is over', async () => {
  Object.assign(election(onServer()), { ends: play.now + 5000 });
  const { btn_election } = (await open(M.GuildModule)).downBox;
  await play.pass(1000);
  const isRunning = btn_election.visible;
  await play.pass(6000);
  expect([isRunning, btn_election.visible]).toEqual([true, false]);
});

it('offers nobody what only the leader may do once another one is elected', async () => {
  const { userId } = Mgr.data.User;
  await open(M.GuildModule);
  await open(M.GuildApplyModule);
  Object.assign(election(onServer()), { ends: play.now + 1000, candidates: [lily.id] });
  await play.pass(3000);
  expect([guild().myLevel, Mgr.module.getOpenModules()]).toEqual([4, [M.GuildModule]]);
  lily.ask('C_GUILD_TRANSFER_LEADER', { targetId: userId });
  await play.pass(1000);
  // Whoever hands it over himself goes on where he is.
  await open(M.GuildMemberModule);
  controllers.guild.giveTheLeader(lily.id);
  await play.pass(1500);
  expect([guild().myLevel, Mgr.module.isOpen(M.GuildMemberModule)]).toEqual([4, true]);
  lily.ask('C_GUILD_TRANSFER_LEADER', { targetId: userId });
  await play.pass(1000);
  // The leader comes first.
  expect(names(M.GuildMemberModule)[1]).toBe(name);
});

it('closes what somebody writes only when that is saved', async () => {
  const { guild: ask } = controllers;
  const { GuildConditionAndNoticeModule: words, GuildCreateAndRenameModule: naming } = M;
  const cases: [id: number, data: unknown, others: () => void, own: () => void][] = [
    [words, [4], () => ask.setNotice('早'), () => ask.setCondition('早')],
    [words, [5], () => ask.setCondition('晚'), () => ask.setNotice('晚')],
    [naming, [2], () => ask.renameLevel(4, '花友'), () => ask.renameGuild('晨露')],
    [naming, [3, 4], () => ask.renameLevel(3, '花匠'), () => ask.renameLevel(4, '花友')],
  ];
  for (const [id, data, others, own] of cases) {
    await open(id, data);
    others();
    await play.pass(1000);
    const isLeftOpen = Mgr.module.isOpen(id);
    own();
    await play.pass(1000);
    expect([id, data, isLeftOpen, Mgr.module.isOpen(id)]).toEqual([id, data, true, false]);
  }
});

it('lets nobody see his guild from inside who had to leave it, and his own page names it no more', async () => {
  await open(M.GuildBuyModule);
  const { guildLab } = await open(M.PersonalInfoModule);
  controllers.guild.giveTheLeader(lily.id);
  await play.pass(1000);
  const before = guildLab.text;
  lily.ask('C_GUILD_BAN', { targetId: Mgr.data.User.userId });
  await play.pass(1000);
  expect([view(M.GuildBuyModule), before, guildLab.text]).toEqual([undefined, '晨露', '还没有公会']);
});

it('leads somebody into his guild who is admitted while he looks for another', async () => {
  const id = membership(play.game.player(lily.id)!).guildId;
  change(mayJoin);
  controllers.guild.apply(id);
  await open(M.GuildListModule);
  lily.ask('C_GUILD_DEAL', { uIds: [Mgr.data.User.userId], type: 1 });
  await play.pass(1500);
  expect([guildId(), Mgr.module.getOpenModules()]).toEqual([id, [M.GuildModule]]);
});

it('lives on when somebody joins while its last member makes up his mind to leave', async () => {
  const id = guildId();
  lily.ask('C_GUILD_TRANSFER_LEADER', { targetId: Mgr.data.User.userId });
  lily.ask('C_GUILD_QUIT');
  await play.pass(1000);
  const { list } = await open(M.GuildSettingModule);
  await tap(list.getChildAt(list.numItems - 1));
  lily.change(mayJoin);
  lily.ask('C_GUILD_APPLY', { guildId: id });
  controllers.guild.dealApply([lily.id], true);
  await play.pass(1000);
  await tap(view(M.AlertModule).btn_sure, 1500);
  expect([Mgr.data.User.isJoinGuild, membership(play.game.player(lily.id)!).guildId]).toEqual([false, id]);
});
