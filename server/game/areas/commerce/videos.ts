import { ItemKind, ProfileType, TaskType, VideoEnum, VideoReset } from '../../../../src/core/config/ids';
import { readAmounts } from '../../amounts';
import { area, type Game, profileRecord, type VideoReward } from '../../area';
import { FIVE } from '../../days';
import type { Player } from '../../player';
import { privileges } from '../../privileges';
import { Code, need, Refusal } from '../../refusal';
import { dailyPart, statePart } from '../../state';
import { countWork } from '../progression/tasks';

const videos = statePart('videos', () => ({
  /** Flowers and vases that were shared. */
  shared: [] as number[],
  /** Until then no video helps with flower orders. */
  orderPause: 0,
}));
const today = dailyPart('videosToday', () => ({ watched: {} as Record<number, number> }));
const sinceFive = dailyPart('videosSinceFive', () => ({ watched: {} as Record<number, number> }), FIVE);

const rewardsOf = (game: Game, videoId: number) => game.tables.row('Video', videoId)?.rewardItems ?? '';

const items: VideoReward = (player, { videoId }, game) => player.bag.give(rewardsOf(game, videoId));

/** Rewards a picture of a flower or a vase, once each. */
function share(player: Player, id: number, game: Game): void {
  const { shared } = videos(player);
  const kind = game.tables.row('Item', id)?.type;
  const rewards =
    kind === ItemKind.Vase
      ? game.tables.row('FlowerVase', id)?.vsRewards
      : kind === ItemKind.Flower && game.tables.row('Flower', id)?.rewardItems;
  need(rewards && (player.bag.count(id) > 0 || player.bag.flower(id)?.status), Code.locked);
  need(!shared.includes(id), Code.taken);
  shared.push(id);
  player.bag.give(rewards);
}

/**
 * What watching a video gives. The client takes the reward before it asks, so a refusal tells it the totals again. The
 * videos that belong to other areas are rewarded there.
 */
export const videosArea = area({
  videos: {
    [VideoEnum.moreGold]: (player, { videoId }, game) => {
      privileges(player).videoBonus = game.now + Number(rewardsOf(game, videoId)) * 1000;
    },
    [VideoEnum.things]: items,
    [VideoEnum.thingsBetweenOrders]: (player, request, game) => {
      const state = videos(player);
      need(state.orderPause <= game.soon, Code.early);
      state.orderPause = game.now + game.tables.number('OrderPause') * 1000;
      items(player, request, game);
    },
    [VideoEnum.moreThings]: items,
    [VideoEnum.bonus]: (player, { param }, game) => share(player, Number(param), game),
  },

  handlers: {
    /** A new flower or vase was shown to friends. */
    C_SHARE: (player, { itemId }, game) => {
      share(player, itemId, game);
      return { itemId };
    },
    C_VIDEO_REWARD: (player, request, game) => {
      const { videoId } = request;
      const row = game.tables.row('Video', videoId);
      need(row);
      const { watched } = (row.freshTime === VideoReset.Midnight ? today : sinceFive)(player);
      try {
        need((watched[videoId] ?? 0) < row.limit, Code.spent);
        watched[videoId] = (watched[videoId] ?? 0) + 1;
        game.videos[videoId]?.(player, request, game);
        countWork(player, TaskType.watched, 1, videoId);
      } catch (error) {
        throw error instanceof Refusal ? new Refusal(error.code, [...readAmounts(row.rewardItems).keys()]) : error;
      }
      return { videoId, decorIds: request.decorIds, param: request.param };
    },
  },

  snapshot: (player) => ({
    videoList: today(player).watched,
    hourVideoList: sinceFive(player).watched,
    shareList: videos(player).shared,
  }),

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_FLOWER_ORDER_VIDEO_CD, videos(player).orderPause)],
});
