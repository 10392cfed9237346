import { expect, it } from 'vitest';
import { sampleRows } from '../../../../content/tables/all';
import { item } from '../../../../content/tables/rows';
import { ActAndFunType, FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { GuildMemberType } from '../../../../src/game/guild/rules/positions';
import { type BareClient, TestGame } from '../../../../test/bareClient';
import { gameTables } from '../../../../tools/gameData';
import { inScenario } from '../../../scenario';
import { about } from '../../guild/guild';
import { memberOf, membership } from '../../guild/membership';
import { taskAt } from '../../league/board';
import { seasonOf } from '../../league/calendar';
import { league, leagueMember } from '../../league/league';
import { mailsOf } from '../../letters';
import { privileges } from '../../privileges';
import { priceOf } from '../farm/beds';
import { countWork } from '../progression/tasks';

const { LeagueCoin, LeagueKey, GuildFunds, Diamond, Exp } = FixedItemId;
const HOUR = 10_000;
const RECIPE = 1;

const noon = new Date(2026, 4, 20, 12).getTime();
const game = new TestGame({}, { tables: inScenario(gameTables(sampleRows), 'league', noon) });
const { server } = game;
const level = server.tables.row('FunOpen', ActAndFunType.Guild)!.minLevel;
const newcomer = (id: number) => {
  const client = game.play(id);
  client.change(({ bag }) => bag.give({ [Exp]: server.tables.row('UserLevel', level)!.exp, [Diamond]: 1000 }));
  return client;
};
const heard = ({ heard }: BareClient, name: string) =>
  heard.filter(([one]) => one === name).map(([, message]) => message);
/** Lets time go by in steps that the league notices. */
function until(time: number): void {
  while (game.now < time) game.pass(Math.min(HOUR, time - game.now));
}

const [rose, lily] = [1001, 1002].map(newcomer);
until(seasonOf(server).end - HOUR);
const { guildId } = rose.ask('C_GUILD_CREATE', { name: '晨露' });
lily.ask('C_GUILD_APPLY', { guildId });
const guild = () => server.guild(guildId)!;

/** Does the task that somebody holds. */
function work(client: BareClient): void {
  const { nowTask } = client.ask('C_GUILD_COMPETITION').self!;
  client.change((player) => {
    const task = taskAt(guild(), nowTask)!;
    const { taskType } = server.tables.row('GuildCompetitionTask', task.taskId)!;
    countWork(player, taskType === TaskType.goldEarned ? 0 : taskType, task.need, task.itemId);
  });
}

it('plays a season, and pays a member who is away', () => {
  // A new guild waits for the next battle.
  expect(rose.ask('C_GUILD_COMPETITION')).toMatchObject({ quality: 0, guildList: [] });
  expect(rose.refusal('C_GUILD_COMPETITION_RECEIVE', { pos: 1 })).not.toBe(0);
  until(seasonOf(server).end + 1000);
  const begun = rose.ask('C_GUILD_COMPETITION');
  expect([begun.quality, begun.guildList.length]).toEqual([1, 5]);
  expect(new Set(begun.guildList.map(({ guildId }: any) => guildId)).size).toBe(5);
  // Whoever travels west sets his clock back: the battle isn't over before it begins.
  game.now -= 3000;
  game.pass(1000);
  expect(league(guild()).isRated).toBe(false);
  game.pass(2000);

  // Lily puts arrangements on a bed and goes. Rose works on, and everybody sees who has which task.
  lily.change(({ bag }) => bag.addArrangements(RECIPE, 10));
  lily.ask('C_GUILD_COMPETITION_BED_ONSHELF', { pos: 1 });
  expect(heard(lily, 'S_WS_DATA_GUILD_COMPETITION_BED').at(-1).data).toMatchObject({ pos: 1, userId: lily.id });
  lily.ask('C_GUILD_COMPETITION_RECEIVE', { pos: 2 });
  expect(heard(rose, 'S_WS_DATA_GUILD_COMPETITION_TASK').at(-1).data).toMatchObject({ pos: 2, userId: lily.id });
  expect(rose.refusal('C_GUILD_COMPETITION_RECEIVE', { pos: 2 })).not.toBe(0);
  server.leave(lily.connection);
  const gold = lily.player.bag.count(FixedItemId.Gold);

  rose.ask('C_GUILD_COMPETITION_RECEIVE', { pos: 3 });
  expect(rose.refusal('C_GUILD_COMPETITION_COMMIT', {})).not.toBe(0);
  work(rose);
  // What was done in time can be handed in later, but not be made golden.
  rose.change(() => void Object.assign(taskAt(guild(), 3)!, { isGold: false, ends: 1 }));
  expect(rose.refusal('C_GUILD_COMPETITION_UPGRADE', {})).not.toBe(0);
  rose.heard.length = 0;
  const { point } = rose.ask('C_GUILD_COMPETITION_COMMIT');
  expect([point > 0, rose.player.bag.count(LeagueCoin), league(guild()).points]).toEqual([true, point, point]);
  // What stands on the place now is nobody's.
  const pushed = heard(rose, 'S_WS_DATA_GUILD_COMPETITION_TASK').map(({ data }) => [data.pos, data.userId]);
  expect(pushed).toEqual([[3, 0]]);

  rose.change(() => void (leagueMember(guild(), lily.id).points = 1));
  until(seasonOf(server).rest + 1000);
  const after = rose.ask('C_GUILD_COMPETITION');
  expect(after.history).toMatchObject({ bronze: 1, highest: league(guild()).points });
  expect(after.expireTime).toBeGreaterThan(game.now);
  expect(rose.ask('C_GUILD_COMPETITION').expireTime).toBe(0);
  expect(lily.player.bag.count(FixedItemId.Gold)).toBeGreaterThan(gold);
  expect(league(guild()).points).toBeGreaterThan(point);
  expect(taskAt(guild(), 2)?.userId).toBe(0);
  expect(rose.refusal('C_GUILD_COMPETITION_RECEIVE', { pos: 1 })).not.toBe(0);

  // Keys that nobody has taken come along into the next season.
  const keys = after.canRewardFlag;
  until(seasonOf(server).end + 1000);
  expect(rose.ask('C_GUILD_COMPETITION')).toMatchObject({ canRewardFlag: keys, self: { point: 0 } });
  expect(about(guild()).quality).toBe(after.quality + league(guild()).move);
  // Lily was away when the head frames were handed over: hers comes by mail.
  const [{ entityID: frame }] = server.tables.row('GuildCompetitionRank', after.quality)!.rankHeadFrame;
  const framesOf = ({ player }: BareClient) =>
    mailsOf(player).flatMap(({ letter }) => letter.items?.filter(({ entityID }) => entityID === frame) ?? []);
  expect([rose, lily].map((client) => framesOf(client).length)).toEqual([0, 1]);
});

it('lets only those hire and delete who may', () => {
  rose.change(({ bag }) => bag.add(GuildFunds, 1000));
  const back = game.play(lily.id);
  const requests = [
    ['C_GUILD_COMPETITION_HIRE', { hireId: 101, duration: 4 }],
    ['C_GUILD_COMPETITION_HIRE_CHANGE', { hireId: 101, isAutoRenewal: 1 }],
    ['C_GUILD_COMPETITION_DELETE', { pos: 4 }],
  ] as const;
  for (const [name, request] of requests) expect(back.refusal(name, request)).not.toBe(0);
  back.change(() => void (memberOf(guild(), lily.id)!.position = GuildMemberType.EliteMember));
  for (const [name, request] of requests) back.ask(name, request);
  const before = league(guild()).points;
  until(game.now + 5 * HOUR);
  // He has stayed on, and was paid for it.
  expect(league(guild()).points - before).toBe(5 * server.tables.row('GuildCompetitionHire', 101)!.point);
  expect(about(guild()).money).toBeLessThan(1000 - 100);
  // The client asks when his time is over, which may be a moment before the league goes on.
  game.now += 4 * HOUR;
  expect(back.ask('C_GUILD_COMPETITION_HIRE_LIST').list[0].endTime).toBeGreaterThan(game.now);
});

it('opens boxes of the own tier for keys', () => {
  rose.change(({ bag }) => bag.add(LeagueKey, 2));
  const own = about(guild()).quality;
  expect(rose.refusal('C_GUILD_COMPETITION_REWARD', { indexId: own + 2, num: 1 })).not.toBe(0);
  expect(rose.ask('C_GUILD_COMPETITION_REWARD', { indexId: own + 1, num: 1 }).rewardItems.size).toBe(1);
  expect(rose.player.bag.count(LeagueKey)).toBe(0);
});

it('gives a member what one season has to give, also when he moves from guild to guild', () => {
  until(seasonOf(server).end + 1000);
  const other = newcomer(1003).ask('C_GUILD_CREATE', { name: '晚星' }).guildId;
  until(game.now + HOUR);
  const iris = newcomer(1004);
  const visit = (id: number, play = () => {}) => {
    iris.change((player) => {
      league(server.guild(id)!).points = 100_000;
      membership(player).free = 0;
    });
    iris.ask('C_GUILD_APPLY', { guildId: id });
    const { canRewardFlag, self } = iris.ask('C_GUILD_COMPETITION');
    iris.ask('C_GUILD_COMPETITION_FLAG_REWARD');
    play();
    iris.ask('C_GUILD_QUIT');
    return [canRewardFlag, self!.progress];
  };
  const { flagNum } = server.tables.row('GuildCompetitionRank', about(guild()).quality)!;
  const doTask = () => {
    iris.ask('C_GUILD_COMPETITION_RECEIVE', { pos: 1 });
    work(iris);
    iris.ask('C_GUILD_COMPETITION_COMMIT');
  };
  expect([visit(guildId, doTask), visit(other), visit(guildId)]).toEqual([
    [flagNum, 0],
    [0, 1],
    [0, 1],
  ]);
});

it('keeps the keys of a season for a member who was away all the time', () => {
  const fern = newcomer(1005);
  fern.ask('C_GUILD_APPLY', { guildId });
  fern.change(() => void (league(guild()).points = 100_000));
  const { flagNum } = server.tables.row('GuildCompetitionRank', about(guild()).quality)!;
  until(seasonOf(server).end + 1000);
  expect(fern.ask('C_GUILD_COMPETITION').canRewardFlag).toBe(flagNum);
});

it('settles a battle that has ended without the server by what everybody had earned', () => {
  const [ann, bea] = [1008, 1009].map(newcomer);
  const ids = [ann, bea].map((client) => client.ask('C_GUILD_CREATE', { name: '晚云' }).guildId);
  until(seasonOf(server).end + 1000);
  const own = (i: number) => server.guild(ids[i])!;
  const { goal } = league(own(0)).group.find(({ id }) => id < 0)!;
  // She hires somebody for two times four hours, and would be second but for the bed of the other one.
  const earned = 8 * server.tables.row('GuildCompetitionHire', 101)!.point;
  ann.change(({ bag }) => {
    bag.add(GuildFunds, 200);
    league(own(0)).points = goal - 2 - earned;
  });
  ann.ask('C_GUILD_COMPETITION_HIRE', { hireId: 101, duration: 4, isAutoRenewal: 1 });
  bea.change(({ bag }) => {
    bag.addArrangements(RECIPE, 10);
    league(own(1)).points = goal - 3;
  });
  bea.ask('C_GUILD_COMPETITION_BED_ONSHELF', { pos: 1 });
  game.pass(seasonOf(server).end + HOUR - game.now);
  expect([league(own(0)).highest, about(own(0)).quality, about(own(1)).quality]).toEqual([goal - 2, 1, 2]);
});

it('pays a member who has to go, and the beds of a guild that ends', () => {
  const [ann, bea] = [1006, 1007].map(newcomer);
  const { guildId: id } = ann.ask('C_GUILD_CREATE', { name: '晚风' });
  bea.ask('C_GUILD_APPLY', { guildId: id });
  until(seasonOf(server).end + 1000);
  ann.change(({ bag }) => {
    bag.addArrangements(RECIPE, 10);
    league(server.guild(id)!).points = 100_000;
    leagueMember(server.guild(id)!, bea.id).hasFrame = true;
  });
  const { flagNum, rankHeadFrame } = server.tables.row('GuildCompetitionRank', about(server.guild(id)!).quality)!;
  ann.ask('C_GUILD_BAN', { targetId: bea.id });
  const mailed = mailsOf(bea.player).flatMap(({ letter }) => letter.items ?? []);
  expect(mailed).toEqual(expect.arrayContaining([...rankHeadFrame, item(LeagueKey, flagNum)]));

  // What grows in the beds brings the first key.
  const { flagDistance } = server.tables.row('GuildCompetitionRank', about(server.guild(id)!).quality)!;
  ann.change(() => Object.assign(league(server.guild(id)!), { points: flagDistance - 1 }));
  // Her doubled income ends long before all is sold, but the price was promised.
  ann.change((player) => void (privileges(player).videoBonus = game.now + 1000));
  const { num } = server.tables.row('GuildCompetitionBed', 1)!;
  const price = priceOf(ann.player, RECIPE, num, server);
  ann.ask('C_GUILD_COMPETITION_BED_ONSHELF', { pos: 1 });
  const { bag } = ann.player;
  const own = () => [bag.state.arrangements[RECIPE], bag.count(FixedItemId.Gold)];
  const [left, gold] = own();
  until(game.now + HOUR);
  ann.ask('C_GUILD_DISSOLVE');
  // No message tells of bunches that come back by themselves, so all are sold.
  expect(own()).toEqual([left, gold + price]);
  expect(mailsOf(ann.player).flatMap(({ letter }) => letter.items ?? [])).toContainEqual(item(LeagueKey, 1));
});
