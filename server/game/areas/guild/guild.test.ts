import { expect, it } from 'vitest';
import { diamond } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId } from '../../../../src/core/config/ids';
import { GuildMemberType } from '../../../../src/game/guild/rules/positions';
import { TestGame } from '../../../../test/bareClient';
import { MemoryStore } from '../../../store/store';
import { about, members } from '../../guild/guild';
import { applicants, memberOf, membership, nameOf } from '../../guild/membership';
import { mailsOf } from '../../letters';
import { Code } from '../../refusal';
import { withTown } from '../../town/town';
import { areas } from '../all';

const { Leader, SubLeader, EliteMember, Member } = GuildMemberType;
const DAY = 86_400_000;

const game = new TestGame();
const level = game.server.tables.row('FunOpen', ActAndFunType.Guild)!.minLevel;
const newcomerIn = (game: TestGame) => (id: number) => {
  const client = game.play(id);
  client.change(({ bag }) =>
    bag.give({ [FixedItemId.Exp]: game.server.tables.row('UserLevel', level)!.exp, [FixedItemId.Diamond]: 1000 }),
  );
  return client;
};
const newcomer = newcomerIn(game);
type Client = ReturnType<typeof newcomer>;
const guildIdOf = ({ player }: Client) => membership(player).guildId;
const placeOf = (client: Client) => memberOf(game.server.guild(guildIdOf(client))!, client.id)!;
const heard = ({ heard }: Client, name: string) => heard.filter(([one]) => one === name).map(([, message]) => message);

const [rose, lily, iris, fern] = [1001, 1002, 1003, 1004].map(newcomer);

it('is founded, joined, led by others and left', () => {
  const { guildId } = rose.ask('C_GUILD_CREATE', { name: '晨露' });
  expect(rose.player.bag.count(FixedItemId.Diamond)).toBeLessThan(1000);
  expect(lily.ask('C_GUILD_APPLY', { guildId })).toMatchObject({ isJoin: 1 });
  rose.ask('C_GUILD_EDIT_V2', {
    params: new Map([
      [4, '1'],
      [3, '早上好'],
    ]),
  });
  expect(iris.ask('C_GUILD_APPLY', { guildId }).isJoin).toBe(0);
  expect(rose.ask('C_GUILD_APPLY_LIST').list.map(({ userId }: any) => userId)).toEqual([iris.id]);
  expect(rose.ask('C_GUILD_DEAL', { uIds: [iris.id], type: 1 })).toMatchObject({ addNum: 1, hasGuild: [] });
  expect(heard(iris, 'S_WS_DATA_JOIN_GUILD')).toEqual([expect.objectContaining({ guildId })]);
  // Among the members one knows one's friends.
  rose.ask('C_FRIEND_APPLY', { friendIds: [iris.id] });
  iris.ask('C_FRIEND_DEAL', { type: 1, friendIds: [rose.id] });
  expect(iris.ask('C_GUILD_MEMBER').friendIds).toEqual([rose.id]);

  lily.heard.length = 0;
  rose.ask('C_CHAT', { content: '你们好<b>笨蛋</b>' });
  expect(heard(lily, 'S_CHAT')[0].data.content).toBe('你们好<b>**</b>');
  // As many letters as the field takes, whatever they are.
  const roses = '🌹'.repeat(game.server.tables.number('ChatLength'));
  expect(rose.ask('C_CHAT', { content: roses }).data).toMatchObject({ content: roses });

  // Whoever is asked twice before the first answer pays once.
  const paid = [1, 2].map(() => {
    const before = rose.player.bag.count(FixedItemId.Diamond);
    rose.ask('C_GUILD_EDIT_V2', { params: new Map([[1, '朝露']]) });
    return before - rose.player.bag.count(FixedItemId.Diamond);
  });
  expect(paid).toEqual([100, 0]);

  rose.ask('C_GUILD_TRANSFER_LEADER', { targetId: lily.id });
  expect([placeOf(rose).position, placeOf(lily).position]).toEqual([Member, Leader]);
  // The leader goes: the next one leads on, and hears of it.
  lily.ask('C_GUILD_QUIT');
  expect([guildIdOf(lily), placeOf(rose).position]).toEqual([0, Leader]);
  // Who has just left waits for the next guild, but may found one.
  expect(lily.refusal('C_GUILD_APPLY', { guildId })).not.toBe(0);
  expect(lily.ask('C_GUILD_CREATE', { name: '夜香' }).guildId).toBe(guildId + 1);
  rose.ask('C_GUILD_DISSOLVE');
  expect([guildIdOf(iris), game.server.guild(guildId)]).toEqual([0, undefined]);
});

it('changes nothing for members without the right', () => {
  game.pass(2 * DAY);
  const { guildId } = rose.ask('C_GUILD_CREATE', { name: '百花' });
  for (const client of [iris, fern]) client.ask('C_GUILD_APPLY', { guildId });
  const guild = () => game.server.guild(guildId)!;
  const requests: [name: any, request: object, lowest: number][] = [
    ['C_GUILD_APPLY_LIST', {}, EliteMember],
    ['C_GUILD_DEAL', { uIds: [9], type: 1 }, EliteMember],
    ['C_GUILD_EDIT_V2', { params: new Map([[3, '公告']]) }, SubLeader],
    ['C_GUILD_EDIT_V2', { params: new Map([[4, '0']]) }, SubLeader],
    ['C_GUILD_EDIT_V2', { params: new Map([[11, '条件']]) }, SubLeader],
    ['C_GUILD_CHANGE_PROMOTION', { targetId: fern.id, position: Member }, SubLeader],
    ['C_GUILD_EDIT_V2', { params: new Map([[1, '新名']]) }, Leader],
    ['C_GUILD_EDIT_POSITION_NAME', { position: Member, name: '花友' }, Leader],
    ['C_GUILD_UPGRADE', {}, Leader],
    ['C_GUILD_BAN', { targetId: fern.id }, SubLeader],
    ['C_GUILD_TRANSFER_LEADER', { targetId: fern.id }, Leader],
    ['C_GUILD_DISSOLVE', {}, Leader],
  ];
  for (const position of [SubLeader, EliteMember, Member]) {
    iris.change(() => void (memberOf(guild(), iris.id)!.position = position));
    for (const [name, request, lowest] of requests) {
      if (position <= lowest) continue;
      const before = guild().saved;
      expect([name, position, iris.refusal(name, request) > 0, guild().saved]).toEqual([name, position, true, before]);
    }
  }
  // Nobody of one's own rank is sent away.
  iris.change(() => void (memberOf(guild(), iris.id)!.position = SubLeader));
  expect(iris.refusal('C_GUILD_BAN', { targetId: rose.id })).not.toBe(0);
});

it('raises members as far as there is room, and lowers them', () => {
  const move = (client: Client, position: number) =>
    rose.refusal('C_GUILD_CHANGE_PROMOTION', { targetId: client.id, position });
  for (const client of [iris, fern]) client.change(() => void (placeOf(client).position = Member));
  expect([move(iris, Leader), move(iris, SubLeader), move(fern, SubLeader)]).toEqual([Code.rights, 0, Code.full]);
  expect([move(iris, EliteMember), move(fern, SubLeader)]).toEqual([0, 0]);
  expect([iris, fern].map((client) => placeOf(client).position)).toEqual([EliteMember, SubLeader]);
  for (const client of [iris, fern]) expect(move(client, Member)).toBe(0);
});

it('grows while its members join, and rewards each of them once', () => {
  const guild = () => game.server.guild(guildIdOf(rose))!;
  rose.change(() => void Object.assign(about(guild()), { exp: 10_000, money: 10_000 }));
  game.pass(1000);
  const data = rose.ask('C_GUILD_UPGRADE').data!;
  iris.ask('C_GUILD_UPGRADE_JOIN');
  expect(iris.refusal('C_GUILD_UPGRADE_JOIN', {})).not.toBe(0);
  expect(rose.refusal('C_GUILD_TRANSFER_LEADER', { targetId: iris.id })).not.toBe(0);
  game.now = data.completionTime;
  game.pass(1);
  expect(about(guild()).level).toBe(2);
  const before = iris.player.bag.count(FixedItemId.Diamond);
  iris.ask('C_GUILD_UPGRADE_REWARD');
  expect(iris.player.bag.count(FixedItemId.Diamond) - before).toBe(data.num + 1);
  expect(iris.refusal('C_GUILD_UPGRADE_REWARD', {})).not.toBe(0);

  // When somebody has to go, or the next rise begins, nobody loses what he hasn't taken.
  const mailed = ({ player }: Client) =>
    mailsOf(player).flatMap(({ letter: { from, items = [] } }) => (from === about(guild()).name ? items : []));
  rose.ask('C_GUILD_BAN', { targetId: fern.id });
  rose.change(() => void Object.assign(about(guild()), { exp: 100_000, money: 100_000 }));
  rose.ask('C_GUILD_UPGRADE');
  const plain = game.server.tables.row('GuildLevel', 1)!.upgradeDiamondNum;
  expect([fern, rose, iris].map(mailed)).toEqual([[diamond(plain)], [diamond(data.num + 1)], []]);
  game.pass(2 * DAY);
  fern.ask('C_GUILD_APPLY', { guildId: guild().id });
});

it('is led by whoever has given most when its leader stays away', () => {
  const guild = () => game.server.guild(guildIdOf(rose))!;
  // Who leaves the game open plays all the same.
  for (let day = 0; day < 4; day++) {
    game.pass(DAY);
    rose.ask('C_GUILD');
  }
  expect(fern.ask('C_GUILD').isCanElection).toBe(false);
  game.pass(4 * DAY);
  iris.change(() => void (memberOf(guild(), iris.id)!.money = 5));
  fern.change(() => void (memberOf(guild(), fern.id)!.money = 5));
  expect(fern.ask('C_GUILD').isCanElection).toBe(true);
  fern.ask('C_GUILD_PRESIDENTIAL_ELECTION');
  expect(iris.heard.at(-1)).toMatchObject(['S_GUILD', { electionEndTime: game.now + 1_800_000 }]);
  iris.ask('C_GUILD_PRESIDENTIAL_ELECTION');
  game.pass(2 * DAY);
  expect(placeOf(fern).position).toBe(Leader);
  const [before, next] = [rose, fern].map(({ player }) => nameOf(player));
  expect(fern.ask('C_GUILD_LOG').list[0]).toMatchObject({ type: 'transfer', uName1: before, uName2: next });
});

it('lets somebody wait nowhere any more who has joined a guild', () => {
  const [ann, bea, cleo] = [3001, 3002, 3003].map(newcomer);
  const guilds = [ann, bea].map((client) => {
    const { guildId } = client.ask('C_GUILD_CREATE', { name: client === ann ? '晚风' : '朝雨' });
    client.ask('C_GUILD_EDIT_V2', { params: new Map([[4, '1']]) });
    cleo.ask('C_GUILD_APPLY', { guildId });
    return guildId;
  });
  const admit = (client: Client) => client.ask('C_GUILD_DEAL', { uIds: [cleo.id], type: 1 });
  expect(admit(ann)).toMatchObject({ addNum: 1, hasGuild: [] });
  expect(bea.heard.at(-1)).toMatchObject(['S_GUILD_APPLY_LIST', { list: [] }]);
  expect(admit(ann)).toMatchObject({ addNum: 0, hasGuild: [] });
  expect(guilds.map((id) => applicants(game.server.guild(id)!))).toEqual([[], []]);
  expect(admit(bea)).toMatchObject({ addNum: 0, hasGuild: [cleo.id] });
});

it('lets nobody wait for a guild that has gone, though the next one has its number, or that admits everybody', () => {
  const [ann, bea] = [3004, 3005].map(newcomer);
  const found = () => ann.ask('C_GUILD_CREATE', { name: '晚霞' }).guildId;
  const choose = (isOn: boolean) => ann.ask('C_GUILD_EDIT_V2', { params: new Map([[4, isOn ? '1' : '0']]) });
  const waitsFor = () => [...bea.ask('C_GUILD_LIST_V3').applyList.keys()];
  const guildId = found();
  choose(true);
  bea.ask('C_GUILD_APPLY', { guildId });
  expect(waitsFor()).toEqual([guildId]);
  choose(false);
  expect(waitsFor()).toEqual([]);
  choose(true);
  ann.ask('C_GUILD_DISSOLVE');
  expect(found()).toBe(guildId);
  choose(true);
  expect(waitsFor()).toEqual([]);
});

it('goes on without a leader who deletes his account, also while it grows', () => {
  const [ann, bea] = [2001, 2002].map(newcomer);
  bea.ask('C_FRIEND_APPLY', { friendIds: [ann.id] });
  ann.ask('C_FRIEND_DEAL', { type: 1, friendIds: [bea.id] });
  const { guildId } = ann.ask('C_GUILD_CREATE', { name: '早霜' });
  bea.ask('C_GUILD_APPLY', { guildId });
  game.pass(1000);
  ann.change(({ bag }) => bag.give({ [FixedItemId.GuildExp]: 100_000, [FixedItemId.GuildFunds]: 100_000 }));
  ann.ask('C_GUILD_UPGRADE');
  expect(ann.refusal('C_GUILD_QUIT', {})).toBe(Code.early);
  ann.ask('C_CANCEL_ACCOUNT', { name: '小兰', idCard: '110101900101123' });
  const again = newcomer(ann.id);
  expect(bea.ask('C_GUILD_MEMBER').member).toEqual([expect.objectContaining({ userId: bea.id, position: Leader })]);
  expect([guildIdOf(again), bea.ask('C_FRIEND_V2').data, game.logged]).toEqual([0, [], []]);
});

it('has guests from the town who come once, and lead only until a player is there', () => {
  const game = new TestGame({}, { areas: withTown(areas) });
  const [ann, bea] = [1001, 1002].map(newcomerIn(game));
  const { guildId } = ann.ask('C_GUILD_CREATE', { name: '百草' });
  const guild = () => game.server.guild(guildId)!;
  const ids = () => members(guild()).map(({ userId }) => userId);
  const live = (hours: number) => {
    for (let i = 0; i < 60 * hours; i++) game.pass(60_000);
  };
  for (let hour = 0; hour < 24 && ids().length < 3; hour++) live(1);
  const [, first, second] = ids();
  ann.ask('C_GUILD_BAN', { targetId: first });
  ann.ask('C_GUILD_TRANSFER_LEADER', { targetId: second });
  expect(ann.ask('C_GUILD').info!.position).toBe(Member);
  ann.ask('C_GUILD_QUIT');
  expect(memberOf(guild(), second)!.position).toBe(Leader);
  bea.ask('C_GUILD_APPLY', { guildId });
  expect(bea.ask('C_GUILD').info!.position).toBe(Leader);

  // A guild of their own rises as soon as it can.
  const own = [...game.server.allGuilds].find((one) => about(one).level === 2)!;
  bea.change(() => void Object.assign(about(game.server.guild(own.id)!), { exp: 1200, money: 2000 }));
  live(14);
  expect([ids(), about(own).level]).toEqual([[second, bea.id], 3]);

  // Where no player is left they don't stay, though the guild has risen.
  bea.change(() => void Object.assign(about(guild()), { exp: 300, money: 500 }));
  bea.ask('C_GUILD_UPGRADE');
  live(1);
  bea.ask('C_GUILD_UPGRADE_REWARD');
  bea.ask('C_GUILD_QUIT');
  ann.ask('C_GUILD_CREATE', { name: '千花' });
  live(12);
  expect(guildIdOf(ann)).toBe(membership(game.server.player(second)!).guildId);
});

it('lets those go at the start who deleted their accounts in an older version', () => {
  const member = (userId: number, position: number, money = 0) => ({ userId, position, money, time: 0 });
  const list = [member(1, Leader), member(2, Member, 5), member(3, SubLeader), member(3, Member), member(4, Member, 3)];
  const kept = {
    'guild/1001/members': { list },
    'guild/1001/applicants': { ids: [1, 5] },
    ...Object.fromEntries([2, 3, 4, 5].map((id) => [`player/${id}/guild`, { guildId: id < 5 ? 1001 : 0 }])),
  };
  const texts = Object.entries(kept).map(([name, value]) => [name, JSON.stringify(value)] as const);
  const store = new MemoryStore(new Map(texts));
  const { server } = new TestGame({}, { store });
  const rest = [member(2, Leader, 5), member(3, Member), member(4, Member, 3)];
  expect(members(server.guild(1001)!)).toEqual(rest);
  expect(applicants(server.guild(1001)!)).toEqual([5]);
  expect(JSON.parse(store.texts.get('guild/1001/members')!)).toEqual({ list: rest });
});
