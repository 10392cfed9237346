/*
 * Lets players buy decorations, put them into places and claim rewards for collected groups. The
 * bag says what a player owns; the state here keeps just what is worn and which rewards were
 * taken. Points and the bonus are worked out from the bag at each call, so a purchase needs no
 * further update here.
 */
import { ItemKind, ProfileType, TaskType } from '../../../src/core/config/ids';
import { collected, From, isFree } from '../../../src/game/decoration/rules';
import { area, type Game, profileRecord } from '../area';
import type { Player } from '../player';
import { Code, distinct, need } from '../refusal';
import { trade } from '../sales';
import { statePart } from '../state';
import { countWork } from './progression/tasks';

const decoration = statePart('decoration', () => ({
  /** Place to the decoration there; the others hold what they began with. */
  worn: {} as Record<number, number>,
  rewards: [] as number[],
}));

/**
 * An item held several times still yields one row, so copies add no points and no pieces to a
 * group. A dress item without a Toft row is dropped.
 */
const owned = (player: Player, game: Game) =>
  Object.entries(player.bag.state.items)
    .filter(([id, count]) => count > 0 && game.tables.row('Item', id)?.type === ItemKind.Dress)
    .flatMap(([id]) => game.tables.row('Toft', id) ?? []);

export const decorationPoints = (player: Player, game: Game) =>
  owned(player, game).reduce((sum, { bonanza }) => sum + bonanza, 0);

/** Every level that the decoration has reached adds its part. */
export function decorationBonus(player: Player, kind: number): number {
  const { game } = player;
  const total = decorationPoints(player, game);
  const levels = game.tables.rows('BonanzaLevel');
  // With ranges 0-99 for level 1 and 100-199 for level 2, a total of 150 gives level 2, and the
  // params of both levels are added for the kind asked. A total outside all ranges gives level 0.
  const level = levels.findLast(({ minNum, maxNum }) => minNum <= total && total <= maxNum)?.level ?? 0;
  return levels.filter((row) => row.level <= level && row.type === kind).reduce((sum, { param }) => sum + param, 0);
}

/** Puts decorations into their places. */
export function wear(player: Player, ids: number[]): void {
  for (const id of ids) {
    const row = player.game.tables.row('Toft', id);
    need(row && (isFree(row) || player.bag.count(id) > 0), Code.locked);
    // A type has one place: of two ids with the same type, the later one stays.
    decoration(player).worn[row.type] = id;
  }
}

/** How the shop looks. */
export const decorationArea = area({
  handlers: {
    C_TOFT_REPLACE: (player, { itemIds }) => {
      wear(player, distinct(itemIds));
      return { itemIds };
    },
    C_TOFT_BUY: (player, { itemIds }, game) => {
      const ids = distinct(itemIds);
      for (const id of ids) {
        const row = game.tables.row('Toft', id);
        need(row?.from === From.shop && !isFree(row));
        trade(player, { costItems: row.costItems, rewardItems: [{ entityID: id, value: 1 }] }, 0);
      }
      // Counts once per request, whether one piece was bought or five.
      countWork(player, TaskType.decorated, 1);
      return { itemIds: ids };
    },
    C_TOFT_REWARD: (player, { indexId }, game) => {
      const { rewards } = decoration(player);
      const row = game.tables.row('ToftGroupReward', indexId);
      need(row);
      const pieces = owned(player, game).filter(({ groupId }) => groupId === row.groupId).length;
      need(collected(row.groupId, pieces) >= row.target, Code.locked);
      need(!rewards.includes(indexId), Code.taken);
      rewards.push(indexId);
      player.bag.give(row.rewardItems);
      return { indexId };
    },
  },

  profile(player, game) {
    const { worn, rewards } = decoration(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_TRIMMING_INFO, decorationPoints(player, game)),
      profileRecord(ProfileType.USER_INFO_TYPE_TRIMMING_WEAR_INFO, worn),
      profileRecord(ProfileType.USER_INFO_TYPE_TOFT_GROUP_REWARD, rewards),
    ];
  },
});
