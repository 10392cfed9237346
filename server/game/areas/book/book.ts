import { FixedItemId, ProfileType, TaskType } from '../../../../src/core/config/ids';
import type { Cfg } from '../../../../src/core/config/tables';
import { levelPrice } from '../../../../src/game/book/levelRules';
import { BookReward, collectionId, vaseOfCollection } from '../../../../src/game/book/rewardRules';
import { area, type Game, profileRecord } from '../../area';
import { FlowerStatus } from '../../bag';
import { noteChest } from '../../diary';
import { qualityOf } from '../../growing';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import { countWork } from '../progression/tasks';

const TREASURE = 1;

const book = statePart('book', () => ({
  /** Rewards that were taken: flowers, vases, and vases with all their flowers. */
  rewards: [] as number[],
  treasures: [] as number[],
}));

const isBred = (player: Player, flowerId: number) => player.bag.flower(flowerId)?.status === FlowerStatus.bred;
const isCollected = (player: Player, vase: Cfg<'FlowerVase'>) =>
  player.bag.count(vase.vaseId) > 0 && vase.flowerIds.every((id) => isBred(player, id));

/** What a reward of the book holds for the player; nothing as long as it is not earned. */
function rewardOf(player: Player, type: number, id: number, game: Game) {
  if (type === BookReward.flower) return isBred(player, id) ? qualityOf(game, id)?.spectrumReward : undefined;
  const isGift = type === BookReward.vase;
  const vase = game.tables.row('FlowerVase', isGift ? id : vaseOfCollection(id));
  if (!vase) return undefined;
  if (isGift) return player.bag.count(id) > 0 ? vase.rewardItems : undefined;
  return id === collectionId(vase.vaseId) && isCollected(player, vase) ? vase.collectRewards : undefined;
}

/** Takes a reward that is earned and not taken yet. */
function takeReward(player: Player, type: number, id: number, game: Game): boolean {
  const { rewards } = book(player);
  const items = rewardOf(player, type, id, game);
  if (!items || rewards.includes(id)) return false;
  rewards.push(id);
  player.bag.give(items);
  return true;
}

/** The book of flowers and vases, and the levels of the flowers in it. */
export const bookArea = area({
  handlers: {
    C_VASE_FLOWER_SPECTRUM: (player) => ({ list: book(player).rewards }),

    C_VASE_FLOWER_SPECTRUM_REWARD: (player, { itemId, type }, game) => {
      if (type === BookReward.all) {
        const vase = game.tables.row('FlowerVase', itemId);
        need(vase && player.bag.count(itemId) > 0, Code.locked);
        const taken = [
          ...vase.flowerIds.map((id) => takeReward(player, BookReward.flower, id, game)),
          takeReward(player, BookReward.vase, itemId, game),
          takeReward(player, BookReward.collection, collectionId(itemId), game),
        ];
        need(taken.includes(true), Code.taken);
      } else {
        need(rewardOf(player, type, itemId, game), Code.locked);
        need(takeReward(player, type, itemId, game), Code.taken);
      }
      return { itemId, type };
    },

    C_FLOWER_UPGRADE: (player, { itemId }, game) => {
      const row = game.tables.row('Flower', itemId);
      const flower = player.bag.flower(itemId);
      const quality = qualityOf(game, itemId);
      need(row && quality && flower?.status === FlowerStatus.bred, Code.locked);
      const price = levelPrice(quality, flower.level);
      need(price, Code.spent);
      player.bag.take(row.seedId, price.seeds);
      player.bag.take(FixedItemId.Gold, price.coins);
      flower.level++;
      countWork(player, TaskType.upgraded, 1, itemId);
      return { status: true, itemId };
    },

    C_FLOWER_TREASURE_REWARD: (player, { type, indexId }, game) => {
      const { treasures } = book(player);
      const row = game.tables.row('FlowerTreasureGuide', indexId);
      need(type === TREASURE && row);
      need(row.level <= player.bag.level, Code.level);
      need(!treasures.includes(indexId), Code.taken);
      treasures.push(indexId);
      player.bag.give(row.rewardItems);
      noteChest(player);
      return { type, indexId };
    },
  },

  profile: (player) => [profileRecord(ProfileType.USER_INFO_TYPE_FLOWER_TREASURE_GUIDE, book(player).treasures)],
});
