import { FixedItemId } from '../../../../src/core/config/ids';
import type { FlowerStar } from '../../../../src/core/net/messages';
import { starRefreshCosts } from '../../../../src/game/book/starRules';
import { area, type Game } from '../../area';
import { FlowerStatus } from '../../bag';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

interface Star {
  state: 1;
  additionType: number;
  value: number;
}

const PLACES = ['first', 'second', 'third'] as const;

export const stars = statePart('stars', () => ({
  /** The open stars of each flower by place, from 1. */
  open: {} as Record<number, Record<number, Star>>,
  /** What was drawn last for a star, until the player takes it. */
  drawn: {} as Record<string, Star>,
}));

/** What the first open star of a kind adds to a flower, in percent. */
export function starBonus(player: Player, flowerId: number, kind: number): number {
  const open = stars(player).open[flowerId] ?? {};
  return Object.values(open).find(({ additionType }) => additionType === kind)?.value ?? 0;
}

/** Draws one for a place. Of each kind only the first counts, so it is another than those of the flower's other stars. */
function draw(game: Game, open: Readonly<Record<number, Star>>, pos: number): Star {
  const before = open[pos];
  const others = PLACES.flatMap((_, i) => (i + 1 !== pos && open[i + 1]?.additionType) || []);
  const rows = game.tables
    .rows('FlowerStarAddition')
    .filter((row) => !others.includes(row.additionKind))
    .filter((row) => row.additionKind !== before?.additionType || row.value !== before.value);
  const { additionKind, value } = rows[game.random(rows.length)];
  return { state: 1, additionType: additionKind, value };
}

function recordOf(player: Player, itemId: number) {
  const open = stars(player).open[itemId] ?? {};
  const texts = PLACES.map((name, i) => [name, open[i + 1] ? JSON.stringify(open[i + 1]) : '']);
  return { itemId, ...Object.fromEntries(texts) } as Pick<FlowerStar, 'itemId' | (typeof PLACES)[number]>;
}

/** The stars of the flowers: each brings a bonus, and another one can be drawn for it. */
export const flowerStarsArea = area({
  handlers: {
    C_FLOWER_STAR_ACTIVATION: (player, { itemId, pos }, game) => {
      const flower = player.bag.flower(itemId);
      const [levels, prices]: number[][] = (['StarLevels', 'StarPrices'] as const).map((name) =>
        JSON.parse(game.tables.setting(name)),
      );
      // Seeds and cards name a flower too, but only the flower itself has stars.
      need(game.tables.row('Flower', itemId), Code.locked);
      need(PLACES[pos - 1] && flower?.status === FlowerStatus.bred && flower.level >= levels[pos - 1], Code.locked);
      const open = (stars(player).open[itemId] ??= {});
      need(!open[pos], Code.taken);
      player.bag.take(FixedItemId.Diamond, prices[pos - 1]);
      open[pos] = draw(game, open, pos);
      return { data: recordOf(player, itemId) };
    },

    C_FLOWER_STAR_REFRESH: (player, { itemId, pos }, game) => {
      const open = stars(player).open[itemId];
      need(open?.[pos], Code.locked);
      const flower = game.tables.row('Flower', itemId)!;
      const quality = game.tables.row('FlowerQuality', flower.quality)!;
      const row = game.tables.row('FlowerStarRefresh', pos)!;
      player.bag.pay(starRefreshCosts(flower, quality, row));
      const star = draw(game, open, pos);
      stars(player).drawn[`${itemId} ${pos}`] = star;
      return { additionType: star.additionType, value: star.value, itemId, pos };
    },

    C_FLOWER_STAR_REPLACE: (player, { itemId, pos }) => {
      const { open, drawn } = stars(player);
      const star = drawn[`${itemId} ${pos}`];
      need(star, Code.spent);
      delete drawn[`${itemId} ${pos}`];
      open[itemId][pos] = star;
      return { data: recordOf(player, itemId) };
    },
  },

  snapshot: (player) => ({
    flowerStarList: Object.keys(stars(player).open).map((id) => recordOf(player, Number(id))),
  }),
});
