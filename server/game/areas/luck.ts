import { drawPlan } from '../../../src/commerce/luck/plan';
import { isChoice, WheelState } from '../../../src/commerce/luck/wheel';
import { grants } from '../../../src/commerce/offers/grants';
import { isOpen } from '../../../src/config/timeWindow';
import { readAmounts } from '../amounts';
import type { Area } from '../area';
import { drawn } from '../chance';
import { openActivity, progressIn, take } from '../events';
import type { Player } from '../player';
import { Code, need } from '../refusal';
import { dailyPart, statePart } from '../state';
import { userOf } from './account';

const MOST_LOGGED = 50;
const KEPT = 5;
const DRAWN = 'LuckyTurntableReward';

/** The row of today's spin, and whether its prize was given. */
const wheel = dailyPart('wheel', () => ({ row: 0, isOver: false }));
/** What the player won lately, for all to read. */
const wins = statePart('wheelWins', () => ({
  list: [] as { row: number; item: Record<number, number>; time: number }[],
}));

function note(player: Player, row: number, item: Record<number, number>): void {
  const { list } = wins(player);
  list.push({ row, item, time: player.game.now });
  list.splice(0, list.length - KEPT);
}

export const hasSpun = (player: Player): boolean => wheel(player).row !== 0;

/** The day's spin was paid for. It may stop on a prize that lets choose. */
export function spin(player: Player): void {
  const { game, bag } = player;
  const today = wheel(player);
  need(!today.row, Code.spent);
  const row = drawn(
    game,
    game.tables.rows('Turntable').filter((one) => isOpen(one, game.now)),
    ({ showRate }) => showRate,
  );
  need(row, Code.locked);
  today.row = row.id;
  if (!isChoice(row)) {
    today.isOver = true;
    bag.give(grants.wheel.rewards(row));
    note(player, row.id, Object.fromEntries(readAmounts(row.rewardItems)));
  }
  player.connection?.push('S_WS_DATA_TURNTABLE', { indexId: row.id, date: Math.floor(game.now / 1000) });
}

/** The wheel that turns once a day, and the draw whose prizes are each there once. */
export const luckArea: Area = {
  events: [drawPlan],

  handlers: {
    C_TURNTABLE_REWARD: (player, { itemId }, game) => {
      const today = wheel(player);
      const row = game.tables.row('Turntable', today.row);
      need(row && isChoice(row), Code.locked);
      need(!today.isOver, Code.taken);
      const chosen = row.rewardItems.find(({ entityID }) => Number(entityID) === itemId);
      need(chosen);
      today.isOver = true;
      player.bag.give([chosen]);
      note(player, row.id, Object.fromEntries(readAmounts([chosen])));
      return { itemId };
    },
    C_TURNTABLE_LOG: (_player, _, game) => {
      const lines = [...game.everybody].flatMap((player) => wins(player).list.map((win) => ({ player, ...win })));
      const last = lines.sort((a, b) => b.time - a.time).slice(0, MOST_LOGGED);
      return {
        list: last.map(({ player, row, item, time }) => ({
          userId: player.id,
          item: readAmounts(item),
          time,
          ifPrize: game.tables.row('Turntable', row)?.ifPrize ?? 0,
          indexId: row,
        })),
        userList: [...new Set(last.map(({ player }) => player))].map(userOf),
      };
    },

    C_LUCKY_TURNTABLE: (player, { activityId }) => ({
      activityId,
      info: progressIn(player, openActivity(player, activityId)).taken[DRAWN] ?? [],
    }),
    C_LUCKY_TURNTABLE_PLAY: (player, { activityId }, game) => {
      const progress = progressIn(player, openActivity(player, activityId));
      const gone = progress.taken[DRAWN] ?? [];
      const left = game.tables.rowsBy(DRAWN, 'activityId', activityId).filter(({ order }) => !gone.includes(order));
      need(left.length > 0, Code.spent);
      const price = game.tables
        .rowsBy('LuckyTurntable', 'activityId', activityId)
        .find(({ count }) => count === gone.length + 1);
      player.bag.pay(price?.diamondConsumption ?? []);
      const row = left[game.random(left.length)];
      take(progress, DRAWN, row.order);
      player.bag.give(grants.draw.rewards(row));
      return { activityId, id: row.order };
    },
  },

  snapshot(player) {
    const { row, isOver } = wheel(player);
    return {
      otherParams: { turntableStatus: isOver ? WheelState.done : row ? WheelState.choosing : WheelState.open },
    };
  },
};
