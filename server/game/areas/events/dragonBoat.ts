/*
 * Runs a board on which a boat moves by dice, next to a daily song, sharing and story rewards. A
 * throw either lands at once and pays out, or, when it completes a round and a further map exists,
 * waits as a choice between staying and moving on. Game and story cells leave a prize that a later
 * request collects. The boat keeps all of this for one festival, while the progress of the
 * activity holds the counts of plays, shares and points.
 */
import { eventDay } from '../../../../src/core/session/events/eventDay';
import { CellKind, facesOf, STAKES, Track } from '../../../../src/game/events/dragonBoat/board';
import { Counted, dragonBoatPlan } from '../../../../src/game/events/dragonBoat/plan';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { dayStart } from '../../days';
import { type Activity, activityOf, isTaken, openActivity, type Progress, progressIn, thingsOf } from '../../events';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';

const { points: COIN = 0, items = [], functionId } = dragonBoatPlan;
const [DICE] = items;
const FIRST_MAP = 1;
const RULES = 1;

/** Where a boat would come to rest if it stays on its map, and what was thrown for it. */
interface Choice {
  stop: number;
  stake: number;
  storyId: number;
}
/**
 * One object serves as the pattern for all boats and is copied only at the top level. That works
 * because its values are plain or null and get replaced whole; an array or object put in here
 * would be shared by all players.
 */
const start = {
  activityId: 0,
  map: FIRST_MAP,
  cell: 0,
  thrown: 0,
  isKnown: false,
  /** A round is complete, and the player hasn't said where he goes on. */
  choice: null as Choice | null,
  /** The game or the story that the last throw led to; its reward is still there. */
  prize: null as { storyId: number } | null,
  stories: 0,
  playTime: 0,
  shareTime: 0,
  hasHeard: false,
  hasStory: false,
};
const boats = statePart('dragonBoat', () => ({ ...start }));
type Boat = typeof start;

const trackOf = (game: Game, map: number) => new Track(game.tables.rowsBy('Monopoly', 'type', map));

/** The player's boat in a festival; the next one begins anew. */
function boatIn(player: Player, activityId: number): { boat: Boat; progress: Progress; activity: Activity } {
  const activity = openActivity(player, activityId, functionId);
  const boat = boats(player);
  // The reset comes before the next line, since it sets the cell to 0, which stands for a boat not
  // yet placed on its map.
  if (boat.activityId !== activityId) Object.assign(boat, start, { activityId });
  if (!boat.cell) boat.cell = trackOf(player.game, boat.map).first;
  return { boat, progress: progressIn(player, activity), activity };
}

const count = ({ gained }: Progress, what: number): number => gained[what] ?? 0;
/**
 * Returns the new count, so the first call for something gives 1.
 */
const countOne = ({ gained }: Progress, what: number): number => (gained[what] = (gained[what] ?? 0) + 1);
/** The rungs of one kind that were taken. */
const rungs = ({ tables }: Game, { taken }: Progress, type: number): string =>
  (taken.ActivityProgressReward ?? []).filter((id) => tables.row('ActivityProgressReward', id)?.type === type).join();

/** One story after the other. */
function nextStory({ tables }: Game, boat: Boat): number {
  // Groups stand in the order in which they first appear in the table. With 3 groups and 4 stories
  // told, 4 % 3 = 1 picks the second group, and the counter moves to 5. An empty table gives 0.
  const groups = [...new Set(tables.rows('DBCarton').map(({ group }) => group))];
  return groups[boat.stories++ % groups.length] ?? 0;
}

/** The boat comes to rest: what lies there is the player's, so many times. */
function land(player: Player, boat: Boat, cell: number, stake: number, storyId: number): Map<number, number> {
  const row = player.game.tables.row('Monopoly', cell);
  boat.cell = cell;
  // Story 0 marks the prize of a game, which C_MONOPOLY_REWARD pays from a fixed row instead of
  // from a story.
  if (row?.typeGrid === CellKind.game) boat.prize = { storyId: 0 };
  if (row?.typeGrid === CellKind.story) boat.prize = { storyId };
  const rewards = readAmounts(row?.goodGrid ?? [], stake);
  player.bag.give(rewards);
  return rewards;
}

/** The boat stays on its map. No wind blows there until the next throw. */
function stay(player: Player, boat: Boat): { stop: number; rewards: Map<number, number> } {
  // Callers must have made sure that a choice is open. It is cleared before landing, so one throw
  // can't pay out twice.
  const { stop, stake, storyId } = boat.choice!;
  boat.choice = null;
  const end = trackOf(player.game, boat.map)
    .drift(stop, () => 0)
    .at(-1)!;
  // The stop returned is the cell that the throw reached; the boat itself rests at the end of the
  // drift, which may be another cell.
  return { stop, rewards: land(player, boat, end, stake, storyId) };
}

function throwDice(player: Player, boat: Boat, stake: number) {
  const { game, bag } = player;
  need((STAKES as readonly number[]).includes(stake));
  // The question may have been lost with the line.
  if (boat.choice) stay(player, boat);
  bag.take(DICE, stake);
  boat.thrown += stake;
  // A prize that wasn't collected ends with the next throw.
  boat.prize = null;
  const track = trackOf(game, boat.map);
  // With 6 faces, random gives 0 to 5 and the roll is 1 to 6.
  const roll = 1 + game.random(facesOf(boat.map));
  const { stop, isRound } = track.row(boat.cell, roll);
  // On the last map there is nowhere to go on to, so a complete round there lands like any other
  // throw.
  const isSelect = isRound && game.tables.rowsBy('Monopoly', 'type', boat.map + 1).length > 0;
  // Cells to which the wind may carry a boat: their typeGrid lies below CellKind.game, so it can't
  // blow one onto a game.
  const calm = game.tables.rowsBy('Monopoly', 'type', boat.map).filter(({ typeGrid }) => typeGrid < CellKind.game);
  // While a choice is open the wind must be 0, as in stay. Both then drift to the same end, and
  // the story picked below fits the cell where the boat lands if the player stays.
  const wind = () => (isSelect ? 0 : (calm[game.random(calm.length)]?.girdId ?? 0));
  const end = track.drift(stop, wind).at(-1)!;
  // The story counter moves on here already, even if the player then leaves for the next map and
  // doesn't see this story.
  const plotId = track.cell(end)?.typeGrid === CellKind.story ? nextStory(game, boat) : 0;
  if (isSelect) boat.choice = { stop, stake, storyId: plotId };
  // With a choice open nothing is given yet, and boat.cell is still the cell from before the
  // throw.
  const rewardItems = isSelect ? new Map() : land(player, boat, end, stake, plotId);
  return { num: stake, isSelect, rewardItems, type: boat.map, girdId: end, plotId, roll, step: [stop] };
}

/** What a story gives depends on the last answer. */
function storyReward({ tables }: Game, storyId: number, index: number) {
  const lines = tables.rowsBy('DBCarton', 'group', storyId);
  // The steps to which the answers of this story lead. If a line with choices jumps to 3 and 5, a
  // line at step 5 can be claimed by its index, and one at step 4 is refused.
  const answers = lines.flatMap(({ choose, jumpTo }) => (choose.length > 0 ? jumpTo : []));
  const line = index ? lines.find((one) => one.index === index && answers.includes(one.step)) : lines[0];
  // Index 0 claims the first line, and is accepted only for a story without any choices.
  need(line && (index !== 0 || answers.length === 0));
  return line.reward;
}

/** Somebody of the town comes to the festival, and rows while he has dice. */
function celebrate({ player, ask }: Townsman): void {
  const activity = activityOf(player, functionId);
  if (!activity) return;
  const { activityId } = activity;
  const progress = progressIn(player, activity);
  const today = eventDay(activity.startTime * 1000, player.game.now);
  const days = player.game.tables.rowsBy('ActivitySignIn', 'activityId', activityId);
  // Finds nothing once today's row is taken, so signing in is asked for once a day though the
  // habit comes round more often.
  const day = days.find((row) => row.day === today && !isTaken(progress, 'ActivitySignIn', row.indexId));
  if (day) ask('C_ACTIVITY_SIGN_IN', { activityId, indexId: day.indexId });
  // This habit doesn't answer a choice. The next throw settles it by staying, so these boats
  // remain on their map.
  if (player.bag.count(DICE) > 0) ask('C_MONOPOLY_PLAY', { activityId, num: 1 });
}

/** The festival of the dragon boats. */
export const dragonBoatArea = area({
  events: [dragonBoatPlan],

  handlers: {
    C_DRAGON_BOAT: (player, { activityId }, game) => {
      const { boat, progress } = boatIn(player, activityId);
      const state = boat.isKnown ? 0 : 1;
      boat.isKnown = true;
      const isToday = boat.playTime > 0 && dayStart(boat.playTime) === dayStart(game.now);
      const signed = progress.taken.ActivitySignIn ?? [];
      return {
        activityId,
        info: {
          shareCount: count(progress, Counted.shares),
          time: boat.shareTime,
          state,
          playStatus: boat.hasHeard ? 1 : 0,
          status: boat.hasStory ? 1 : 0,
          signCount: signed.length,
          reSignCount: progress.lateDays,
          signInfo: signed.join(),
          reward: rungs(game, progress, Counted.plays),
          shareReward: rungs(game, progress, Counted.shares),
          signReward: rungs(game, progress, Counted.days),
        },
        // Each day the song counts once.
        playTime: isToday ? boat.playTime : 0,
        playTotal: count(progress, Counted.plays),
        myPoint: count(progress, COIN),
        itemIds: player.bag.totals(thingsOf(dragonBoatPlan)),
      };
    },

    C_MONOPOLY: (player, { activityId }) => {
      const { boat, progress } = boatIn(player, activityId);
      // Settled before the answer is put together, so that the cell and the item totals already
      // include the landing.
      if (boat.choice) stay(player, boat);
      return {
        activityId,
        itemIds: player.bag.totals(thingsOf(dragonBoatPlan)),
        myPoint: count(progress, COIN),
        type: boat.map,
        girdId: boat.cell,
        costNum: boat.thrown,
      };
    },
    C_MONOPOLY_PLAY: (player, { activityId, num }) => {
      const { boat } = boatIn(player, activityId);
      return { activityId, ...throwDice(player, boat, num) };
    },
    C_MONOPOLY_SELECT: (player, { activityId, isNext }, game) => {
      const { boat } = boatIn(player, activityId);
      need(boat.choice, Code.taken);
      if (!isNext) {
        const { stop, rewards } = stay(player, boat);
        return { activityId, isNext, type: boat.map, girdId: stop, rewardItems: rewards };
      }
      // The throw ends here, before it has brought anything: its dice come back.
      const rewardItems = new Map([[DICE, boat.choice.stake]]);
      // The stake is read before the choice is cleared. The count of dice thrown is not lowered,
      // although the dice return.
      player.bag.give(rewardItems);
      boat.choice = null;
      boat.map++;
      // The map must be raised first, as the first cell is that of the new map. It exists, because
      // a choice opens only if the next map has cells.
      boat.cell = trackOf(game, boat.map).first;
      return { activityId, isNext, type: boat.map, girdId: boat.cell, rewardItems };
    },
    C_MONOPOLY_REWARD: (player, { activityId, indexId }, game) => {
      // A game that was begun in time may end after the festival.
      const boat = boats(player);
      // The boat is read without boatIn, which would insist on an open festival. The comparison of
      // activityId below keeps a prize from being claimed for another one.
      const { prize } = boat;
      // It was given with an answer that got lost, and that comes again by itself.
      if (!prize || boat.activityId !== activityId) return { activityId, indexId, rewardItems: new Map() };
      const reward = prize.storyId
        ? storyReward(game, prize.storyId, indexId)
        : (game.tables.row('MonopolyOther', RULES)?.rewardItems ?? []);
      // Cleared only after the reward was found: a refused answer leaves the prize there for
      // another try.
      boat.prize = null;
      player.bag.give(reward);
      return { activityId, indexId, rewardItems: readAmounts(reward) };
    },

    C_DRAGON_BOAT_PLAY: (player, { activityId }, game) => {
      const { boat, progress } = boatIn(player, activityId);
      // Compares days, not hours: a song late in the evening doesn't block one the next morning.
      // Zero means not played yet in this festival.
      need(!boat.playTime || dayStart(boat.playTime) !== dayStart(game.now), Code.taken);
      boat.playTime = game.now;
      return { activityId, playTotal: countOne(progress, Counted.plays) };
    },
    C_DRAGON_BOAT_PLAY_REWARD: (player, { activityId }, game) => {
      const { boat } = boatIn(player, activityId);
      // Once per festival, not per day; the flag falls back when boatIn starts the boat anew.
      need(!boat.hasHeard, Code.taken);
      boat.hasHeard = true;
      player.bag.give(game.tables.row('DragonBoat', activityId)?.firstPlayReward ?? []);
      return { activityId };
    },
    C_DRAGON_BOAT_SHARE: (player, { activityId }, game) => {
      const { boat, progress } = boatIn(player, activityId);
      need(!boat.shareTime || dayStart(boat.shareTime) !== dayStart(game.now), Code.taken);
      boat.shareTime = game.now;
      countOne(progress, Counted.shares);
      // Comes with the share of each day, not just with the first of the festival.
      player.bag.give(game.tables.row('DragonBoat', activityId)?.firstShareReward ?? []);
      return { activityId };
    },
    C_DRAGON_BOAT_REWARD: (player, { activityId }, game) => {
      const { boat } = boatIn(player, activityId);
      need(!boat.hasStory, Code.taken);
      boat.hasStory = true;
      player.bag.give(game.tables.row('DragonBoat', activityId)?.storyReward ?? []);
      return { activityId };
    },
  },

  habits: [{ name: 'dragonBoat', every: 600, atHome: celebrate }],
});
