import { FixedItemId } from '../../../src/config/ids';
import { canReap, canSow, canWater, type Plot } from '../../../src/farm/rules';
import type { Area, Game } from '../area';
import { FlowerStatus } from '../bag';
import type { Player } from '../player';
import { identity } from './account';
import { wear } from './decoration';
import { harvest, openPlots, plant, plots, water } from './plots';

interface Neighbour {
  id: number;
  name: string;
  head: string;
  level: number;
}

/** Players of the server's own, so that there is somebody to visit. */
export const NEIGHBOURS: readonly Neighbour[] = [
  { id: 101, name: '兰奶奶', head: '2', level: 4 },
  { id: 102, name: '阿舟', head: '3', level: 9 },
  { id: 103, name: '小满', head: '4', level: 15 },
  { id: 104, name: '桃桃', head: '5', level: 24 },
];

const PAUSE = 60_000;
/** They leave ripe flowers standing: one plot in so many is harvested in a round. */
const LAZINESS = 20;

const nextRound = new WeakMap<Game, number>();

/** They play by the rules of everybody, a round a minute. */
export const neighboursArea: Area = {
  tick(game) {
    if (game.now < (nextRound.get(game) ?? 0)) return;
    nextRound.set(game, game.now + PAUSE);
    for (const neighbour of NEIGHBOURS) {
      game.act(neighbour.id, (player) => {
        if (player.bag.exp === 0) settle(player, neighbour, game);
        tend(player, game);
      });
    }
  },
};

/** Gives a new neighbour what a player of that level has. */
function settle(player: Player, { name, head, level }: Neighbour, game: Game): void {
  const { bag } = player;
  Object.assign(identity(player), { name, head });
  bag.add(FixedItemId.Exp, game.tables.row('UserLevel', level)?.exp ?? 0);
  for (const flower of Object.values(bag.state.flowers)) flower.status = FlowerStatus.bred;
  openPlots(player);
  const decorations = game.tables.rows('Toft').filter(({ unlockLv }) => unlockLv > 1 && unlockLv <= level);
  for (const { id } of decorations) bag.add(id, 1);
  wear(
    player,
    decorations.map(({ id }) => id),
  );
}

function tend(player: Player, game: Game): void {
  const { bag } = player;
  const idsOf = (condition: (plot: Plot) => boolean) =>
    Object.entries(plots(player).byId).flatMap(([id, plot]) => (condition(plot) ? [Number(id)] : []));
  const ripe = idsOf((plot) => canReap(plot, game.now) && game.random(LAZINESS) === 0);
  if (ripe.length > 0) harvest(player, ripe);
  const known = Object.keys(bag.state.flowers).map(Number);
  const flowers = known.filter((id) => bag.flower(id)?.status === FlowerStatus.bred);
  for (const id of idsOf(canSow)) plant(player, flowers[game.random(flowers.length)], [id]);
  const dry = idsOf(canWater);
  if (dry.length === 0) return;
  bag.add(FixedItemId.Water, dry.length);
  water(player, dry);
}
