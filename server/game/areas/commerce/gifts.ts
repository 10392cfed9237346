import { ProfileType } from '../../../../src/core/config/ids';
import type { Good } from '../../../../src/game/commerce/purchase/goods';
import { byNumber } from '../../amounts';
import { area, profileRecord } from '../../area';
import { isPassed } from '../../levels';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

const LEVEL_PACK = 1;

const gifts = statePart('gifts', () => ({
  /** Until when the packs of the player's levels are sold (ms). */
  levels: {} as Record<number, number>,
  /** By kind, what is or was offered to a player who lacked something. */
  limited: {} as Record<number, { giftId: number; endTime: number }>,
}));

/** Packs of levels are sold for some hours; the others have their times in the tables. */
export function sellsPack(player: Player, { goodId }: Good): boolean {
  const { tables, earlier } = player.game;
  return tables.row('PaymentLevel', goodId)?.type !== LEVEL_PACK || (gifts(player).levels[goodId] ?? 0) > earlier;
}

/** With what is offered now, the player can have what was offered before it. */
export function sellsLimited(player: Player, { goodId }: Good): boolean {
  const { tables, earlier } = player.game;
  const row = tables.row('TimeLimitedTriggerGift', goodId);
  const offered = row && gifts(player).limited[row.type];
  if (!offered || offered.endTime <= earlier) return false;
  return row.index <= (tables.row('TimeLimitedTriggerGift', offered.giftId)?.index ?? 0);
}
export function endLimited(player: Player, { goodId }: Good): void {
  const offered = gifts(player).limited[player.game.tables.row('TimeLimitedTriggerGift', goodId)?.type ?? 0];
  if (offered) offered.endTime = 0;
}

/** Gift packs of levels, and gifts that are offered when something runs out. */
export const giftsArea = area({
  handlers: {
    C_TIME_LIMITED_TRIGGER_GIFT: (player, { type }, game) => {
      const { limited } = gifts(player);
      const last = limited[type];
      if (!last || last.endTime <= game.now) {
        const rows = game.tables.rows('TimeLimitedTriggerGift').filter((row) => row.type === type);
        rows.sort((a, b) => a.index - b.index);
        need(rows.length > 0, Code.locked);
        // Each time the offer goes one further.
        const next = rows[rows.findIndex(({ goodId }) => goodId === last?.giftId) + 1] ?? rows.at(-1)!;
        limited[type] = { giftId: next.goodId, endTime: game.now + next.timeLimit * 1000 };
      }
      return { type, ...limited[type] };
    },
  },

  onLevel(player, level) {
    const { tables, now } = player.game;
    if (isPassed(player, level)) return;
    for (const row of tables.rows('PaymentLevel')) {
      if (row.type === LEVEL_PACK && row.level === level)
        gifts(player).levels[row.goodId] = now + row.limitedTime * 1000;
    }
  },

  snapshot: (player) => ({
    otherParams: {
      levelGiftTimeList: byNumber(gifts(player).levels),
    },
  }),

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_TIME_LIMITED_TRIGGER, gifts(player).limited)],
});
