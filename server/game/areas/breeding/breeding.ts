/*
 * Grows one flower at a time from its card to its first seed. Planting takes the materials and
 * sets a ripe time; diamonds, videos and friends who follow a shared link bring that time nearer,
 * and the harvest clears the state for the next flower. The handlers share one state per player.
 * In it, helpers serve the limit and the count, while news holds those not yet told of and is
 * emptied by telling.
 */
import { FixedItemId, TaskType, VideoEnum } from '../../../../src/core/config/ids';
import { breedingSpeedPrice } from '../../../../src/game/breeding/rules';
import { readAmounts } from '../../amounts';
import { area, type Game } from '../../area';
import { FlowerStatus } from '../../bag';
import { qualityOf } from '../../growing';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import { identity } from '../player/account';
import { countWork } from '../progression/tasks';

const SHARED_BREEDING = '2';

export const breeding = statePart('breeding', () => ({
  /** 0: nothing grows. */
  flowerId: 0,
  ripeTime: 0,
  videos: 0,
  /** Who has helped with this flower, and who of them the player hasn't been told of yet. */
  helpers: [] as number[],
  news: [] as number[],
}));

/** As the client reads it: the status is 1 and the videos on top of it. */
function record(player: Player) {
  // A flower after two videos has status 3; without a flower it is 0.
  const { flowerId, ripeTime, videos } = breeding(player);
  return { itemId: flowerId, harvestTime: ripeTime, status: flowerId ? 1 + videos : 0 };
}

/** Who has helped is named once. */
function info(player: Player) {
  const { helpers, news } = breeding(player);
  // splice(0) empties news while reading it, so calling info is itself the telling; a helper whose
  // player isn't found is left out.
  const userInfo = news.splice(0).flatMap((id) => {
    const helper = player.game.player(id);
    return helper ? [{ userId: id, name: identity(helper).name }] : [];
  });
  return { cultivateInfo: record(player), shareCount: 0, allShareCount: helpers.length, userInfo };
}

function shorten(player: Player, game: Game): void {
  const state = breeding(player);
  // The video's rewardItems is read as seconds; a missing row or a text that isn't a number counts
  // as 0. With 300, a flower three minutes from ripe ends up two minutes in the past.
  const seconds = Number(game.tables.row('Video', VideoEnum.breedSooner)?.rewardItems) || 0;
  if (state.ripeTime > game.now) state.ripeTime -= seconds * 1000;
}

/** New flowers are bred from their cards, one at a time. */
export const breedingArea = area({
  handlers: {
    C_CULTIVATE_INFO: info,

    C_CULTIVATE_PLANT: (player, { itemId }, game) => {
      const state = breeding(player);
      const row = game.tables.row('Flower', itemId);
      const quality = qualityOf(game, itemId);
      need(state.flowerId === 0, Code.taken);
      need(row && quality && player.bag.flower(itemId)?.status === FlowerStatus.unlocked, Code.locked);
      // Paid after the checks and before the state changes, so a refused payment leaves no flower
      // growing.
      player.bag.pay(row.costItems);
      Object.assign(state, { flowerId: itemId, ripeTime: game.now + quality.waitingTime * 1000, videos: 0 });
      Object.assign(state, { helpers: [], news: [] });
      return record(player);
    },

    C_CULTIVATE_SPEEDUP: (player, _request, game) => {
      const state = breeding(player);
      const left = state.ripeTime - game.now;
      need(state.flowerId && left > 0, Code.early);
      const num = breedingSpeedPrice(left, qualityOf(game, state.flowerId)?.addSpeedCost ?? '');
      player.bag.take(FixedItemId.Diamond, num);
      state.ripeTime = game.now;
      return { plant: record(player), num };
    },

    C_CULTIVATE_HARVEST: (player, _request, game) => {
      const state = breeding(player);
      const { flowerId } = state;
      const flower = player.bag.flower(flowerId);
      need(flower && state.ripeTime <= game.soon, Code.early);
      flower.status = FlowerStatus.bred;
      player.bag.add(game.tables.row('Flower', flowerId)!.seedId, 1);
      // flowerId was copied above, as countWork still needs it after this reset.
      Object.assign(state, { flowerId: 0, ripeTime: 0, videos: 0, helpers: [], news: [] });
      countWork(player, TaskType.bred, 1, flowerId);
      return { status: true };
    },

    /** Buys what is missing of one material. */
    C_CULTIVATE_REPAIR: (player, { flowerId, itemId }, game) => {
      const { bag } = player;
      const needed = readAmounts(game.tables.row('Flower', flowerId)?.costItems ?? []).get(itemId) ?? 0;
      const price = game.tables.row('Item', itemId)?.price ?? 0;
      const missing = needed - bag.count(itemId);
      // Also refuses an item that the flower doesn't ask for, as needed is 0 then, and one without
      // a price, which would otherwise be free.
      need(missing > 0 && price > 0, Code.taken);
      bag.take(FixedItemId.Diamond, price * missing);
      bag.add(itemId, missing);
      return { items: { [itemId]: needed } };
    },

    /** Somebody has followed the link of a player who breeds a flower. */
    C_SHARE_TOUCH: (player, { shareId }, game) => {
      const [id, kind] = String(shareId).split('-');
      const sharer = kind === SHARED_BREEDING && Number(id) !== player.id ? game.player(Number(id)) : undefined;
      const state = sharer && breeding(sharer);
      const isHelp = !!state?.flowerId && !state.helpers.includes(player.id);
      if (!sharer || !isHelp || state.helpers.length >= game.tables.number('BreedingHelps')) return { status: false };
      state.helpers.push(player.id);
      state.news.push(player.id);
      shorten(sharer, game);
      // shorten runs first so that the pushed time is the new one. Without a connection the
      // arguments aren't evaluated, so info doesn't run and the news is kept.
      if (game.present.has(sharer)) sharer.connection?.push('S_CULTIVATE_INFO', info(sharer));
      return { status: true };
    },
  },

  videos: {
    [VideoEnum.breedSooner]: (player, _request, game) => {
      const state = breeding(player);
      need(state.flowerId, Code.early);
      need(state.videos < (qualityOf(game, state.flowerId)?.videoNum ?? 0), Code.spent);
      state.videos++;
      shorten(player, game);
    },
  },

  // Uses record and not info, which would empty the news without showing the names.
  snapshot: (player) => ({ cultivateInfo: record(player) }),
});
