import { expect, it } from 'vitest';
import { about } from '../../../server/game/guild/guild';
import { memberOf } from '../../../server/game/guild/membership';
import { BareClient, type TestGame } from '../../../test/bareClient';
import { inGarden } from '../../../test/inGarden';
import { FixedItemId } from '../../core/config/ids';
import { GlobalConfig } from '../../core/platform/globalConfig';
import { isRed } from '../../core/session/dots';
import { Mgr } from '../../core/session/locator/mgr';
import { RedPointType } from '../../core/session/models/redPointData';
import { ModuleId as M } from '../../core/ui/screen/moduleId';
import { GuildMemberType } from './rules/positions';

const RICH = 1000;
const LEVEL = 20;
const [LILY, ROSE] = [7001, 7002];
const { play, view, open, tap, told, change, breakLine } = inGarden({
  level: LEVEL,
  prepare: ({ bag }) => bag.add(FixedItemId.Diamond, RICH),
});

/** Another player on the same server. */
function friend(id: number): BareClient {
  const client = new BareClient({ server: play.game } as unknown as TestGame, id);
  client.ask('C_GAME_INFO');
  client.ask('C_VASE_FLOWER_SPECTRUM');
  client.change(({ bag }) => {
    bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', LEVEL)!.exp);
    bag.add(FixedItemId.Diamond, RICH);
  });
  return client;
}
const row = (id: number, index: number) => view(id).list.getChildAt(index);
const guildOnServer = () => play.game.guild(Mgr.data.Guild.info.id)!;

it('is founded, and run together', async () => {
  const home = await open(M.GuildModule);
  expect([home.downBox.noGuildBtns.visible, home.downBox.guildBtns.visible]).toEqual([true, false]);
  await tap(home.downBox.btn_create);
  const naming = view(M.GuildCreateAndRenameModule);
  await tap(naming.btn_cost);
  expect(told.at(-1)).toBe('请给公会取个名字');
  naming.input.text = '<b>晨';
  await tap(naming.btn_cost, 3000);
  const { topBox } = view(M.GuildModule);
  expect([topBox.guildBox.visible, topBox.nameLab.text, topBox.desLab22.text]).toEqual([true, '<b>晨', '会长']);

  const lily = friend(LILY);
  lily.ask('C_GUILD_APPLY', { guildId: Mgr.data.Guild.info.id });
  lily.ask('C_CHAT', { content: '你好<i>' });
  await play.pass(1000);
  const chat = await open(M.ChatModule);
  expect(chat.list.numItems).toBe(1);
  expect(row(M.ChatModule, 0).desLab0.text).toContain('你好&lt;i&gt;');
  chat.input.text = ' 欢迎 ';
  await tap(chat.btn_send);
  expect([chat.list.numItems, chat.input.text]).toEqual([2, '']);
  expect(lily.heard.at(-1)).toMatchObject(['S_CHAT', { data: { content: '欢迎' } }]);
  // The line has died, and nobody knows yet.
  play.isOnline = false;
  chat.input.text = '晚安';
  await tap(chat.btn_send);
  await breakLine();
  expect(row(M.ChatModule, 2)?.desLab1.text).toBe('晚安');
  Mgr.module.closeModule(M.ChatModule);

  // The guild has earned its next level, and everybody joins in.
  change(() => void Object.assign(about(guildOnServer()), { exp: 1e6, money: 1e6 }));
  Mgr.module.closeModule(M.GuildModule);
  await play.pass(700);
  await open(M.GuildModule);
  const next = await open(M.GuildLevelUpModule);
  const points = next.expLab.text;
  lily.ask('C_GUILD_DONATE', { indexId: 2 });
  await play.pass(1000);
  expect(next.expLab.text).not.toBe(points);
  await tap(next.btn_up);
  await tap(view(M.GuildLevelUpTipModule).btn_sure, 1500);
  expect(Mgr.data.Guild.info.money).toBe(about(guildOnServer()).money);
  lily.ask('C_GUILD_UPGRADE_JOIN');
  await tap(view(M.GuildLevelUpRewardModule).btn_sure);
  await play.pass(Mgr.data.Guild.levelUp.endTime - play.now + 3000, 60_000);
  expect(isRed(RedPointType.GUILD_UPGRADE_REWARD)).toBe(true);
  await tap(view(M.GuildLevelUpRewardModule).btn_sure, 1500);
  expect([Mgr.data.Guild.info.level, Mgr.data.Guild.levelUp.isRising]).toEqual([2, false]);
});

it('is handed over and left, and nothing of it shows in the next one', async () => {
  const { Guild } = Mgr.data;
  const before = Guild.info.id;
  await open(M.GuildMemberModule);
  await play.pass(500);
  await tap(
    row(
      M.GuildMemberModule,
      Guild.members.memberList.findIndex(({ id }) => id === LILY),
    ).icon_set,
  );
  await tap(view(M.GuildMemberInfoModule).btn_give);
  await tap(view(M.AlertModule).btn_sure, 1500);
  expect(memberOf(play.game.guild(before)!, LILY)?.position).toBe(GuildMemberType.Leader);
  expect([Guild.myLevel, view(M.GuildMemberInfoModule)?.parent]).toEqual([GuildMemberType.Member, undefined]);

  await open(M.GuildSettingModule);
  const { list } = view(M.GuildSettingModule);
  await tap(list.getChildAt(list.numItems - 1));
  await tap(view(M.AlertModule).btn_sure, 1500);
  expect([Mgr.data.User.isJoinGuild, Mgr.module.isOpen(M.GuildSettingModule)]).toEqual([false, false]);

  const rose = friend(ROSE);
  const { guildId } = rose.ask('C_GUILD_CREATE', { name: '夜香' });
  await open(M.GuildListModule);
  await play.pass(500);
  view(M.GuildListModule).input.text = String(guildId);
  await tap(view(M.GuildListModule).btn_search, 1200);
  await tap(view(M.GuildSearchModule).result, 1200);
  expect(told.at(-1)).toBe(undefined);
  await tap(view(M.GuildConditionAndNoticeModule).btn_sure);
  expect([Mgr.data.User.isJoinGuild, told.at(-1)]).toEqual([false, expect.stringContaining('刚离开公会')]);
  Mgr.module.closeModuleAll([M.MainModule]);
  await play.pass(3_700_000, 60_000);

  await open(M.GuildConditionAndNoticeModule, [1, Guild.joining.guildList.find(({ id }) => id === guildId)]);
  await tap(view(M.GuildConditionAndNoticeModule).btn_sure, 2500);
  const ids = Guild.members.memberList.map(({ id }) => id);
  expect([Guild.info.id, ids.includes(ROSE), ids.includes(LILY)]).toEqual([guildId, true, false]);
  expect(Guild.chat.chats.filter(({ id }) => id === LILY || id === GlobalConfig.userId)).toEqual([]);
  expect(Mgr.module.getOpenModules()).toEqual([M.GuildModule]);
});
