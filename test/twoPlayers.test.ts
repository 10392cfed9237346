import { expect, it } from 'vitest';
import { sampleRows } from '../content/tables/all';
import { plots } from '../server/game/areas/farm/plots';
import { countWork } from '../server/game/areas/progression/tasks';
import { farmFight } from '../server/game/areas/social/farmFight/field';
import { friendIds } from '../server/game/areas/social/friends';
import { activityOf } from '../server/game/events';
import { boxAt, takesToday } from '../server/game/guild/boxes';
import { wishes } from '../server/game/guild/buying';
import { allDonations, donatedToday } from '../server/game/guild/donations';
import { levelUp } from '../server/game/guild/growth';
import type { Guild } from '../server/game/guild/guild';
import { memberOf, membership } from '../server/game/guild/membership';
import { boardOf, fillsToday } from '../server/game/guild/orders';
import { board, holding } from '../server/game/league/board';
import { isFighting, league } from '../server/game/league/league';
import type { Player } from '../server/game/player';
import { inScenario } from '../server/scenario';
import { type Changes, MemoryStore } from '../server/store/store';
import { ActAndFunType, FixedItemId, TaskType } from '../src/core/config/ids';
import { christmasPlan, Thing } from '../src/game/events/christmas/plan';
import { Find } from '../src/game/events/surpriseFind/plan';
import { gameTables } from '../tools/gameData';
import { type BareClient, TestGame } from './bareClient';

const { Gold, Diamond, Exp, GuildFunds, GuildExp } = FixedItemId;
const [ROSE, LILY, IRIS] = [1001, 1002, 1003];
const SNOW = 40011001;
const PLENTY = 100_000;
const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Remembers how everything stood after each batch. */
class Album extends MemoryStore {
  readonly pages: Map<string, string>[] = [];

  override keep(changes: Changes): void {
    super.keep(changes);
    if (changes.size > 0) this.pages.push(new Map(this.texts));
  }
}

const now = new Date(2026, 4, 20, 12).getTime();
const tables = inScenario(gameTables(sampleRows), 'all', now);
const album = new Album();
const game = new TestGame({}, { tables, store: album });
const { server } = game;
const [rose, lily, iris] = [ROSE, LILY, IRIS].map((id) => {
  const client = game.play(id);
  client.change(({ bag }) => {
    bag.add(Exp, server.tables.row('UserLevel', 40)!.exp);
    for (const { itemId } of server.tables.rows('Item')) if (!bag.isUnique(itemId)) bag.add(itemId, PLENTY);
  });
  return client;
});

interface Sides {
  rose: Player;
  lily: Player;
  iris: Player;
  /** Rose's guild. */
  guild: Guild;
}
const sidesIn = ({ server }: TestGame): Sides => {
  const [rose, lily, iris] = [ROSE, LILY, IRIS].map((id) => server.player(id)!);
  return { rose, lily, iris, guild: server.guild(membership(rose).guildId)! };
};
const part = (owner: Player | Guild, name: string) => (owner as Player).part<any>(name, () => ({}));
const has = (ids: readonly number[], id: number) => Number(ids.includes(id));
const event = (id: number) => ({ activityId: activityOf(rose.player, id)!.activityId });

/** What one side has got and what the other one has given: both have always changed by as much. */
type Amounts = (sides: Sides) => [one: number, other: number];
const friendship: Amounts = ({ rose, lily }) => [has(friendIds(rose), LILY), has(friendIds(lily), ROSE)];
const joined =
  (name: 'lily' | 'iris'): Amounts =>
  ({ [name]: player, guild }) => [Number(membership(player).guildId > 0), Number(!!memberOf(guild, player.id))];

type Step = [client: BareClient, name: Parameters<BareClient['ask']>[0], message: () => object, ...amounts: Amounts[]];
const steps: Step[] = [
  [lily, 'C_FRIEND_APPLY', () => ({ friendIds: [ROSE] })],
  [rose, 'C_FRIEND_DEAL', () => ({ type: 1, friendIds: [LILY] }), friendship],
  [rose, 'C_TRADEITE_ONSHELF', () => ({ pos: 1, itemId: SNOW, num: 10, price: 12, password: 0 })],
  [lily, 'C_TRADEITE_FRIEND_SHOP', () => ({})],
  [
    lily,
    'C_TRADEITE_TRANSACTION',
    () => ({ friendId: ROSE, pos: 1, password: 0 }),
    ({ rose, lily }) => [rose.bag.count(Gold), -lily.bag.count(Gold)],
    ({ rose, lily }) => [-(part(rose, 'stall').places[1]?.count ?? 0), lily.bag.count(SNOW)],
  ],
  [
    lily,
    'C_PLANT_STEAL_V2',
    () => {
      rose.ask('C_PLANT', { itemId: SNOW, decorIds: [2] });
      rose.ask('C_PLANT_WATER', { decorIds: [2] });
      rose.change((player) => void (plots(player).byId[2].magicId = 0));
      game.pass(HOUR);
      return { friendId: ROSE, decorId: 2 };
    },
    ({ rose, lily }) => [-plots(rose).byId[2].harvestCount, lily.bag.count(SNOW)],
  ],
  [
    lily,
    'C_BE_INVITED',
    () => ({ inviteCode: rose.ask('C_INVITE_FRIEND').inviteCode }),
    ({ rose, lily }) => [
      has(part(rose, 'invitations').friends ?? [], LILY),
      Number(part(lily, 'invitations').by === ROSE),
    ],
  ],
  [
    lily,
    'C_GAME_CHRISTMAS_STEAL',
    () => ({ ...event(christmasPlan.functionId), friendId: ROSE }),
    ({ rose, lily }) => [part(rose, 'christmas').pickers?.[LILY] ?? 0, -lily.bag.count(Thing.mitten)],
  ],
  [
    lily,
    'C_TREASURE_GIFT',
    () => ({ ...event(ActAndFunType.Surprise_Find), friendId: ROSE, type: 1 }),
    ({ rose, lily }) => [part(rose, 'surpriseFind').gifts?.length ?? 0, -lily.bag.count(Find.gift)],
  ],
  [
    lily,
    'C_FLOWER_WAR_FIGHT',
    () => {
      rose.ask('C_FLOWER_WAR_V2');
      return { friendId: ROSE, indexId: 1, num: 1, physical: 0, type: 0 };
    },
    ({ rose, lily }) => [farmFight(rose).carts[1].otherCount, farmFight(lily).robbed[ROSE] ?? 0],
  ],

  [rose, 'C_GUILD_CREATE', () => ({ name: '晨露' }), ({ rose, guild }) => [membership(rose).guildId, guild?.id ?? 0]],
  [lily, 'C_GUILD_APPLY', () => ({ guildId: guildId() }), joined('lily')],
  [
    rose,
    'C_GUILD_DEAL',
    () => {
      rose.ask('C_GUILD_EDIT_V2', { params: new Map([[4, '1']]) });
      iris.ask('C_GUILD_APPLY', { guildId: guildId() });
      return { uIds: [IRIS], type: 1 };
    },
    joined('iris'),
  ],
  [
    lily,
    'C_GUILD_DONATE',
    () => ({ indexId: 1 }),
    ({ lily, guild }) => [allDonations(guild).count, donatedToday(lily).count],
    ({ lily, guild }) => [allDonations(guild).givers[LILY]?.gold ?? 0, -lily.bag.count(Gold)],
  ],
  [
    lily,
    'C_GUILD_ORDER_COMMIT',
    () => ({ type: 0, orderId: lily.ask('C_GUILD_ORDER').list[0].orderId }),
    ({ lily, guild }) => [boardOf(guild).list.filter(({ isDone }) => isDone).length, fillsToday(lily).count],
  ],
  [
    lily,
    'C_GUILD_CELL_COMMIT',
    () => {
      rose.change(({ bag }) => bag.give({ [GuildFunds]: PLENTY, [GuildExp]: PLENTY }));
      rose.ask('C_GUILD_UNLOCK_CELL', { cellId: 1 });
      const { acquiringCellMaxNum: shelfCount } = server.tables.row('GuildOthers', 1)!;
      rose.ask('C_GUILD_CELL_ON_SHELF', { cellId: 1, itemId: SNOW, shelfCount });
      return { cellId: 1 };
    },
    ({ lily, guild }) => [wishes(guild).byCell[1].num, -lily.bag.count(SNOW)],
  ],
  [
    lily,
    'C_GUILD_SHARE_REWARD_V2',
    () => {
      rose.ask('C_GUILD_SHARE_UNLOCK', { indexId: 1 });
      rose.ask('C_GUILD_SHARE_ON_SHELF', { indexId: 1, itemId: SNOW, num: 3 });
      return { targetId: ROSE, indexId: 1 };
    },
    ({ rose, lily }) => [boxAt(rose, 1).times, takesToday(lily).taken],
  ],
  [
    rose,
    'C_GUILD_UPGRADE_REWARD',
    () => {
      // Only who was there before is rewarded.
      game.pass(HOUR);
      rose.ask('C_GUILD_UPGRADE');
      game.pass(2 * DAY);
      return {};
    },
    ({ rose, guild }) => [levelUp(guild).rewarded.length * levelUp(guild).reward, rose.bag.count(Diamond)],
  ],
  [
    lily,
    'C_GUILD_COMPETITION_RECEIVE',
    () => {
      while (!isFighting(sidesIn(game).guild)) game.pass(HOUR);
      return { pos: 1 };
    },
    ({ lily, guild }) => [Number(board(guild).tasks[0]?.userId === LILY), holding(lily).pos],
  ],
  [
    lily,
    'C_GUILD_COMPETITION_COMMIT',
    () => {
      const { taskId, need, itemId } = board(sidesIn(game).guild).tasks[0];
      const { taskType } = server.tables.row('GuildCompetitionTask', taskId)!;
      lily.change((player) => countWork(player, taskType === TaskType.goldEarned ? 0 : taskType, need, itemId));
      return {};
    },
    ({ lily, guild }) => [league(guild).points, lily.bag.count(FixedItemId.LeagueCoin)],
  ],
  [rose, 'C_GUILD_BAN', () => ({ targetId: IRIS }), joined('iris')],
  [lily, 'C_GUILD_QUIT', () => ({}), joined('lily')],
  [rose, 'C_FRIEND_DELETE', () => ({ friendId: LILY }), friendship],
];
const guildId = () => membership(rose.player).guildId;

it.each(steps.map((step): [string, ...Step] => [step[1], ...step]))(
  '%s changes both sides or none',
  (_, client, name, message, ...amounts) => {
    const request = message();
    const before = amounts.map((of) => of(sidesIn(game)));
    album.pages.length = 0;
    client.ask(name, request as never);
    expect(album.pages.length).toBeGreaterThan(0);
    for (const page of album.pages) {
      const later = sidesIn(new TestGame({}, { tables, store: new MemoryStore(page), clock: () => game.now }));
      for (const [i, of] of amounts.entries()) {
        const [one, other] = of(later).map((amount, side) => amount - before[i][side]);
        expect(one).toBe(other);
      }
    }
    expect(amounts.filter((of, i) => of(sidesIn(game))[0] === before[i][0])).toEqual([]);
  },
);
