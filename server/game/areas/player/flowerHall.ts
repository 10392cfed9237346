import { ROW } from '../../../../src/game/player/hallRules';
import { area } from '../../area';
import { FlowerStatus } from '../../bag';
import { grownFlowers } from '../../growing';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';

const hall = statePart('flowerHall', () => ({
  /** How many rows are unlocked. */
  rows: 0,
  /** The flowers that are shown, by place from 1. */
  flowers: {} as Record<number, number>,
}));

/** All places of the unlocked rows, the empty ones too. */
export function hallList(player: Player): { indexId: number; itemId: number }[] {
  const { rows, flowers } = hall(player);
  return Array.from({ length: rows * ROW }, (_, i) => ({ indexId: i + 1, itemId: flowers[i + 1] ?? 0 }));
}

/** Opens another row when there is enough for it, and shows the best flowers. */
function arrange({ player, ask }: Townsman): void {
  const { bag, game } = player;
  const next = game.tables.row('FlowerHall', hall(player).rows + 1);
  if (next && bag.meets(next.costItems)) ask('C_FLOWER_HALL_UNLOCK', { indexId: next.indexId });
  const best = grownFlowers(player).slice(-hall(player).rows * ROW);
  ask('C_FLOWER_HALL_SAVE', { list: new Map(best.map(({ flowerId }, i) => [i + 1, flowerId])) });
}

/** Where players show their flowers. */
export const flowerHallArea = area({
  handlers: {
    C_FLOWER_HALL: (player) => ({ list: hallList(player) }),

    C_FLOWER_HALL_UNLOCK: (player, { indexId }, game) => {
      const state = hall(player);
      const row = game.tables.row('FlowerHall', indexId);
      need(row && indexId === state.rows + 1, Code.taken);
      player.bag.pay(row.costItems);
      state.rows++;
      return { indexId };
    },

    C_FLOWER_HALL_SAVE: (player, { list }) => {
      const { rows, flowers } = hall(player);
      need(list.size > 0 && list.size <= rows * ROW);
      for (const [place, flower] of list) {
        need(Number.isInteger(place) && place >= 1 && place <= rows * ROW, Code.locked);
        need(!flower || player.bag.state.flowers[flower]?.status === FlowerStatus.bred, Code.locked);
        if (flower) flowers[place] = flower;
        else delete flowers[place];
      }
      // A flower stands in one place only.
      const shown = Object.values(flowers);
      need(new Set(shown).size === shown.length, Code.taken);
      return { status: true };
    },
  },

  habits: [{ name: 'hall', every: 240, atHome: arrange }],
});
