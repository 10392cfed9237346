import { FixedItemId, TaskType } from '../../../../src/core/config/ids';
import { researchSpeedPrice } from '../../../../src/game/breeding/rules';
import { area, type Game } from '../../area';
import { FlowerStatus } from '../../bag';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import { countWork } from '../progression/tasks';

const HOUR = 3_600_000;
const DURATION = 2 * HOUR;
/** A target that nobody takes up gives way to another. */
const OFFER = 6 * HOUR;
const RIPE = 1;
/** What a research adds to the luck. When it is full, the result is of a better quality. */
const LUCK = 10;

const research = statePart('research', () => ({
  /** 0: none was named yet. */
  target: 0,
  luck: 0,
  flowerId: 0,
  count: 0,
  /** End of the research that runs; 0 without one. */
  end: 0,
  offerEnd: 0,
  isRipe: false,
}));

const among = <T>(list: readonly T[], game: Game) => list[game.random(list.length)];

const bredFlowers = (player: Player) =>
  Object.entries(player.bag.state.flowers)
    .filter(([, { status }]) => status === FlowerStatus.bred)
    .map(([id]) => Number(id));

/** Names what the next research asks for: a flower that the player can grow. */
function offer(player: Player, game: Game): void {
  const state = research(player);
  const others = bredFlowers(player).filter((id) => id !== state.target);
  state.target = among(others, game) ?? state.target;
  state.offerEnd = game.now + OFFER;
}

/** How the research stands. The target stays the one that the player was told last, also when its time is over. */
function current(player: Player, game: Game) {
  const state = research(player);
  if (state.end > 0 && state.end <= game.now) Object.assign(state, { isRipe: true, end: 0 });
  return state;
}

/** Tells how it stands, with another target when the time of the last one is over. */
function record(player: Player, game: Game) {
  const state = current(player, game);
  if (!state.isRipe && !state.end && (!state.target || state.offerEnd <= game.now)) offer(player, game);
  const { target, luck, flowerId, count, end, offerEnd, isRipe } = state;
  return {
    itemId: target,
    luckNum: luck,
    flowerId,
    flowerNum: count,
    researchTime: end,
    refreshTime: offerEnd,
    status: isRipe ? RIPE : 0,
  };
}

/** Turns flowers into others, on the plots of the laboratory. */
export const researchArea = area({
  handlers: {
    C_CULTIVATE_RESEARCH_INFO: (player, _request, game) => ({ data: record(player, game) }),

    C_CULTIVATE_RESEARCH_START: (player, { num }, game) => {
      const { tables } = game;
      const state = current(player, game);
      need(!state.end && !state.isRipe, Code.taken);
      const quality = tables.row('Item', state.target)?.quality ?? 0;
      const yields = tables.rows('CultivateResearchQuantity').find((row) => row.quality === quality && row.num === num);
      need(yields);
      player.bag.take(state.target, num);
      const full = tables.row('CultivateResearch', 1)?.luckyValue ?? 0;
      const isLucky = state.luck + LUCK >= full;
      state.luck = isLucky ? 0 : state.luck + LUCK;
      const flowersOf = (quality: number) =>
        tables.rows('Flower').filter((row) => row.quality === quality && row.flowerId !== state.target);
      // There is nothing above the best.
      const better = isLucky ? flowersOf(quality + 1) : [];
      const flowers = better.length > 0 ? better : flowersOf(quality);
      state.flowerId = among(flowers, game)?.flowerId ?? state.target;
      const [least, most] = yields.quantity;
      state.count = least + game.random(most - least + 1);
      state.end = game.now + DURATION;
      countWork(player, TaskType.researched, 1, state.flowerId);
      return { data: record(player, game), num };
    },

    /** Ends the research that runs, or brings another target at once. */
    C_CULTIVATE_RESEARCH_CLEAR_CD: (player, _request, game) => {
      const state = current(player, game);
      need(!state.isRipe, Code.taken);
      const left = (state.end || state.offerEnd) - game.now;
      player.bag.take(FixedItemId.Diamond, researchSpeedPrice(left, game.tables.setting('ResearchSpeed')));
      if (state.end) state.end = game.now;
      else offer(player, game);
      return { data: record(player, game) };
    },

    C_CULTIVATE_RESEARCH_REWARD: (player, _request, game) => {
      const state = current(player, game);
      const { flowerId, count } = state;
      need(state.isRipe, Code.early);
      player.bag.add(flowerId, count);
      Object.assign(state, { isRipe: false, flowerId: 0, count: 0 });
      offer(player, game);
      return { data: record(player, game), petAddCount: 0 };
    },
  },

  snapshot: (player, game) => ({ cultivateResearchInfo: record(player, game) }),
});
