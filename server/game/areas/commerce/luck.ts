import type { CfgItem } from '../../../../src/core/config/tables/cells';
import { isOpen } from '../../../../src/core/config/timeWindow';
import { drawPlan, wheelPlan } from '../../../../src/game/commerce/luck/plan';
import { isChoice, WheelState } from '../../../../src/game/commerce/luck/wheel';
import { grants } from '../../../../src/game/commerce/offers/grants';
import { isOwned } from '../../../../src/game/commerce/shops/offer';
import { readAmounts } from '../../amounts';
import { area } from '../../area';
import { drawn } from '../../chance';
import { dayStart } from '../../days';
import { openActivity, progressIn, take } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { lastWins, noteWin } from '../../wins';

const DRAWN = 'LuckyTurntableReward';

/** The last spin. */
const wheel = statePart('wheel', () => ({
  row: 0,
  /** Its prize was given: one that lets choose waits for the player. */
  isOver: false,
  /** When it was paid for (s), and the day for which it counts (ms). */
  time: 0,
  day: 0,
}));
/** What the player won lately, for all to read. */
const wins = statePart('wheelWins', () => ({
  list: [] as { row: number; item: Record<number, number>; time: number }[],
}));

function note(player: Player, row: number, items: readonly CfgItem[]): void {
  noteWin(wins(player).list, { row, item: Object.fromEntries(readAmounts(items)), time: player.game.now });
}

function stateOf(player: Player): number {
  const { row, isOver, day } = wheel(player);
  if (row && !isOver) return WheelState.choosing;
  return row && day === dayStart(player.game.now) ? WheelState.done : WheelState.open;
}
export const hasSpun = (player: Player): boolean => stateOf(player) !== WheelState.open;

/** The day's spin was paid for. It may stop on a prize that lets choose. */
export function spin(player: Player): void {
  const { game, bag } = player;
  need(!hasSpun(player), Code.spent);
  const row = drawn(
    game,
    game.tables.rows('Turntable').filter((one) => isOpen(one, game.now)),
    ({ showRate }) => showRate,
  );
  need(row, Code.locked);
  const isOver = !isChoice(row);
  Object.assign(wheel(player), { row: row.id, isOver, time: Math.floor(game.now / 1000), day: dayStart(game.now) });
  if (isOver) {
    bag.give(grants.wheel.rewards(row));
    note(player, row.id, row.rewardItems);
  }
  tellSpin(player);
}

/** The client learns by itself only what it has bought. */
function tellSpin(player: Player): void {
  const { row, time } = wheel(player);
  if (hasSpun(player)) player.connection?.push('S_WS_DATA_TURNTABLE', { indexId: row, date: time });
}

/** Somebody of the town treats himself to a spin, and takes what comes first. */
function trySpin({ player, ask }: Townsman): void {
  if (hasSpun(player)) return;
  spin(player);
  const row = player.game.tables.row('Turntable', wheel(player).row);
  if (row && isChoice(row)) ask('C_TURNTABLE_REWARD', { itemId: Number(row.rewardItems[0].entityID) });
}

/** The wheel that turns once a day, and the draw whose prizes are each there once. */
export const luckArea = area({
  events: [wheelPlan, drawPlan],
  catchUp: tellSpin,

  handlers: {
    C_TURNTABLE_REWARD: (player, { itemId }, game) => {
      const last = wheel(player);
      const row = game.tables.row('Turntable', last.row);
      need(row && isChoice(row), Code.locked);
      need(!last.isOver, Code.taken);
      const chosen = row.rewardItems.find(({ entityID }) => Number(entityID) === itemId);
      need(chosen);
      Object.assign(last, { isOver: true, day: dayStart(game.now) });
      player.bag.give([chosen]);
      note(player, row.id, [chosen]);
      return { itemId };
    },
    C_TURNTABLE_LOG: (_player, _, game) => {
      const { wins: last, userList } = lastWins(game, (player) => wins(player).list);
      return {
        list: last.map(({ userId, row, item, time }) => ({
          userId,
          item: readAmounts(item),
          time,
          ifPrize: game.tables.row('Turntable', row)?.ifPrize ?? 0,
          indexId: row,
        })),
        userList,
      };
    },

    C_LUCKY_TURNTABLE: (player, { activityId }) => ({
      activityId,
      info: progressIn(player, openActivity(player, activityId)).taken[DRAWN] ?? [],
    }),
    C_LUCKY_TURNTABLE_PLAY: (player, { activityId }, game) => {
      const { bag } = player;
      const progress = progressIn(player, openActivity(player, activityId));
      const gone = progress.taken[DRAWN] ?? [];
      // Nobody pays for a card that he has already.
      const isThere = (one: CfgItem) => isOwned({ rewardItems: [one] }, bag);
      const left = game.tables
        .rowsBy(DRAWN, 'activityId', activityId)
        .filter(({ order, reward }) => !gone.includes(order) && !reward.every(isThere));
      need(left.length > 0, Code.spent);
      const price = game.tables
        .rowsBy('LuckyTurntable', 'activityId', activityId)
        .find(({ count }) => count === gone.length + 1);
      bag.pay(price?.diamondConsumption ?? []);
      const row = left[game.random(left.length)];
      take(progress, DRAWN, row.order);
      bag.give(grants.draw.rewards(row));
      return { activityId, id: row.order };
    },
  },

  snapshot: (player) => ({ otherParams: { turntableStatus: stateOf(player) } }),
  habits: [{ name: 'wheel', every: 600, atHome: trySpin }],
});
