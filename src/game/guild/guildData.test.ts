import { expect, it } from 'vitest';
import { record, TestSession } from '../../../test/testSession';
import { Mgr } from '../../core/session/locator/mgr';
import { RedPointType } from '../../core/session/models/redPointData';
import type { GuildController } from './area';
import { checkGuildUp } from './growth/redPoints';
import { parseInfo } from './known';

const rows = {
  GuildLevel: [{ level: 1, vicePresident: 1, experience: 3, upgradeDiamondNum: 10 }, { level: 2 }],
  GuildPermission: [{ pos: 4, defaultName: 'member' }],
};
const guild = (guildId: number, more: object = {}) =>
  record('S_GUILD', {
    guildInfo: record('GUILD_INFO', { guildId, level: 1, shareBox: '[1,2]' }),
    info: record('MEMBER', { userId: 5, position: 1, money: 7, time: 9 }),
    ...more,
  });
const line = (time: number, userId: number, content: string) => record('CONTENT', { time, userId, content });

it('has nothing of the guild before in another one', () => {
  new TestSession(rows, { ChatMessages: 3 });
  const { Guild } = Mgr.data;
  Guild.league.parseLoginGuildTask(record('MY_TASK', { inProgress: true, quality: 1 }));
  expect([parseInfo(guild(7)), Guild.league.LoginBattle]).toEqual([true, true]);
  Guild.chat.addChat({ data: line(1, 5, '早') });
  Guild.members.parseMemberList(record('S_GUILD_MEMBER', { member: [record('MEMBER', { userId: 5, position: 1 })] }));
  Guild.joining.myApply = [8];
  expect(parseInfo(guild(7))).toBe(false);
  expect([Guild.chat.chats.length, Guild.sharing.shareUnlocked, Guild.myMoney]).toEqual([1, [1, 2], 7]);

  expect([parseInfo(record('S_GUILD')), Guild.league.LoginBattle]).toEqual([true, false]);
  expect([Guild.info.id, Guild.myMoney, Guild.chat.chats, Guild.members.memberList]).toEqual([0, undefined, [], []]);
  parseInfo(guild(8, { guildInfo: record('GUILD_INFO', { guildId: 8, level: 1 }) }));
  expect([Guild.sharing.shareUnlocked, Guild.members.levelCount.size, Guild.joining.myApply]).toEqual([[], 0, [8]]);
});

it('shows each line of the chat once, and the last ones only', () => {
  new TestSession(rows, { ChatMessages: 3 });
  const { Guild } = Mgr.data;
  const [a, b, c, d] = [line(1, 5, '早'), line(2, 6, '早'), line(3, 5, '走'), line(3, 6, '好')];
  Guild.chat.addChat({ data: c });
  for (const _ of [1, 2]) Guild.chat.addChats(record('S_CHAT_RECORD', { list: [a, b, c, d] }));
  expect(Guild.chat.chats.map(({ time, id }) => [time, id])).toEqual([
    [2, 6],
    [3, 5],
    [3, 6],
  ]);
});

it('rewards by the level from which the guild has risen, whenever that is told', () => {
  const session = new TestSession(rows);
  Mgr.data.User.userId = 5;
  const { Guild } = Mgr.data;
  const window = (guildId = 7) =>
    record('GUILD_UPGRADE', { guildId, num: 30, commitTime: session.now, completionTime: session.now + 10 });
  parseInfo(guild(7, { upgradeInfo: window() }));
  const running = window();
  session.now += 20;
  Guild.levelUp.parseUpgradeInfo(running);
  expect([Guild.levelUp.isRising, Guild.levelUp.ownReward]).toEqual([true, 10]);
  Guild.levelUp.parseUpgradeInfo(Object.assign(running, { joinUserIds: '5|5|6' }));
  expect([Guild.levelUp.joinedIds, Guild.levelUp.ownReward]).toEqual([[5, 6], 30]);
  Guild.levelUp.parseUpgradeInfo(window(8));
  expect([Guild.levelUp.isRising, Guild.levelUp.startTime]).toEqual([false, 0]);
});

it('writes the log with the words of players as they are', () => {
  new TestSession({
    ...rows,
    ClientCn: [
      { id: 'CN_266', value: '来了' },
      { id: 'CN_2094', value: '{0}{1}{2}' },
    ],
  });
  const { Guild } = Mgr.data;
  parseInfo(guild(7, { positionNameList: [record('POSITION', { position: 4, name: '<i>' })] }));
  const lines = [
    { type: 'join', uName1: '<b>' },
    { type: 'position', uName1: 'a', uName2: 'b', position: 4 },
    { type: 'party', uName1: 'a' },
  ];
  Guild.members.parseMemberLog({ list: lines.map((one) => record('GUILD_LOG', one)) });
  const red = (name: string) => `<font color="#FF0000">${name}</font>`;
  expect(Guild.members.memberLogList.map(({ showStr }) => showStr)).toEqual([
    `${red('&lt;b&gt;')}来了`,
    `${red('a')}${red('b')}&lt;i&gt;`,
    '',
  ]);
});

it('calls to the reward once the rise has ended', () => {
  const session = new TestSession(rows);
  Mgr.data.User.userId = 5;
  const { Main } = Mgr.data;
  const controller = { dispatch() {} } as unknown as GuildController;
  const isCalling = () => Main.RedPoint.isRedPoint(RedPointType.GUILD_UPGRADE_REWARD);
  const times = { commitTime: session.now, completionTime: session.now + 10 };
  parseInfo(guild(7, { upgradeInfo: record('GUILD_UPGRADE', { guildId: 7, joinUserIds: '5', ...times }) }));
  checkGuildUp(controller);
  expect(isCalling()).toBe(false);
  session.now += 20;
  checkGuildUp(controller);
  expect(isCalling()).toBe(true);
});
