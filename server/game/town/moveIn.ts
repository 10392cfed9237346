import type { Person } from '../../../content/tables/people';
import { FixedItemId } from '../../../src/core/config/ids';
import { wear } from '../areas/decoration';
import { openPlots } from '../areas/farm/plots';
import { identity } from '../areas/player/account';
import { FlowerStatus } from '../bag';
import type { Player } from '../player';

/** How many of each flower lie in the bag, and how many levels of the player raise his flowers by one. */
const FLOWERS = 30;
const LEVELS_A_STEP = 8;
/** They wear the frames that last, a finer one every so many levels. */
const LEVELS_A_FRAME = 12;
const FOR_A_TIME = 2;

/** Gives a new one of the town's people what a player of that level has. */
export function moveIn(player: Player, { name, head, level }: Person): void {
  const { bag, game } = player;
  const frames = game.tables.rows('HeadFrame').filter(({ headFrameType }) => headFrameType !== FOR_A_TIME);
  const frame = frames[Math.min(frames.length - 1, Math.floor(level / LEVELS_A_FRAME))].headFrameId;
  if (frame) bag.add(frame, 1);
  Object.assign(identity(player), { name, head: String(head), frame });
  const exp = game.tables.row('UserLevel', level)?.exp ?? 0;
  bag.give({ [FixedItemId.Exp]: Math.max(0, exp - bag.exp), [FixedItemId.Gold]: 300 * level });
  for (const flower of Object.values(bag.state.flowers)) {
    Object.assign(flower, { status: FlowerStatus.bred, level: 1 + Math.floor(level / LEVELS_A_STEP), count: FLOWERS });
  }
  openPlots(player);
  const decorations = game.tables.rows('Toft').filter(({ unlockLv }) => unlockLv > 1 && unlockLv <= level);
  for (const { id } of decorations) bag.add(id, 1);
  wear(
    player,
    decorations.map(({ id }) => id),
  );
}
