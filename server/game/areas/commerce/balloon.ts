/*
 * Sends a balloon with one drawn load, lets the player take it once it has landed, and then sends
 * the next. C_HOT_AIR_BALLOON starts one when there is no load, the video unlocks a load that asks
 * for it, and the reward request gives the load and sets out again. Counts per load and day keep
 * limited loads within their number.
 */
import { ActAndFunType, TaskType, VideoEnum } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { area, type Game } from '../../area';
import { drawn } from '../../chance';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { countWork } from '../progression/tasks';

type Load = Cfg<'HotAirBalloon'>;
const BY_VIDEO = 2;
const UNLIMITED = -1;
/** The way there and back (ms). */
const TRIP = 20 * 60_000;

const balloon = statePart('balloon', () => ({
  /** What it carries; 0 for nothing. */
  load: 0,
  lands: 0,
  /** The video for it was watched. */
  isPaid: false,
}));
const today = dailyPart('balloonsToday', () => ({ taken: {} as Record<number, number> }));

/** Sets out with something that may still come today. */
function setOut(player: Player, game: Game, lands: number): void {
  const { taken } = today(player);
  const mayCome = ({ id, limit }: Load) => limit === UNLIMITED || (taken[id] ?? 0) < limit;
  // With nothing left to come there is no row and the load stays 0; the next C_HOT_AIR_BALLOON
  // tries again.
  const load = drawn(game, game.tables.rows('HotAirBalloon').filter(mayCome), ({ weight }) => weight);
  // Clearing isPaid makes a watched video count for one load only.
  Object.assign(balloon(player), { load: load?.id ?? 0, lands: load ? lands : 0, isPaid: false });
}
const told = (player: Player) => {
  const { load, lands } = balloon(player);
  return { indexId: load, cdTime: lands };
};

/** A balloon lands in the garden every now and then, with something for the player. */
export const balloonArea = area({
  handlers: {
    C_HOT_AIR_BALLOON(player, _, game) {
      // It lands at now, so there is no wait for the first one, nor after a time without a load.
      if (!balloon(player).load && isReached(player, ActAndFunType.Balloon)) setOut(player, game, game.now);
      return { data: told(player) };
    },
    C_HOT_AIR_BALLOON_REWARD(player, _, game) {
      const state = balloon(player);
      const row = game.tables.row('HotAirBalloon', state.load);
      need(row, Code.taken);
      need(state.lands <= game.soon, Code.early);
      need(row.condition !== BY_VIDEO || state.isPaid);
      const { taken } = today(player);
      // Counted before setOut, which must see it: for a load with limit 1 the test is then 1 < 1,
      // and it can't be drawn again today.
      taken[row.id] = (taken[row.id] ?? 0) + 1;
      player.bag.give(row.rewardItems);
      countWork(player, TaskType.balloons, 1);
      setOut(player, game, game.now + TRIP);
      return { data: told(player) };
    },
  },
  videos: {
    [VideoEnum.balloon]: (player, _request, game) => {
      const state = balloon(player);
      need(state.load && state.lands <= game.soon, Code.early);
      state.isPaid = true;
    },
  },
  snapshot: (player) => ({ hotAirBalloon: told(player) }),
});
