import { ProfileType } from '../../../src/config/ids';
import { isOpen } from '../../../src/config/timeWindow';
import { type Area, profileRecord, type SpecialItem } from '../area';
import { Code, need } from '../refusal';
import { statePart } from '../state';

const offers = statePart('offers', () => ({
  /** Tiers of the planting fund that were bought, and its rows that were rewarded. */
  fundTiers: [] as number[],
  fundRewards: [] as number[],
  /** Set to the rewards taken of it. */
  tours: {} as Record<number, number[]>,
  /** Kind to the gift that is or was on offer. */
  limited: {} as Record<number, { giftId: number; endTime: number }>,
}));

/** Comes with the purchase of a tier. */
const fundTier = (tier: number): SpecialItem => ({
  add(player) {
    const { fundTiers } = offers(player);
    if (!fundTiers.includes(tier)) fundTiers.push(tier);
  },
});

/** The planting fund, the rewards for sets of gift packs, and gifts that are offered for a time. */
export const offersArea: Area = {
  items: { 60010004: fundTier(1), 60010009: fundTier(2), 60010010: fundTier(3) },

  handlers: {
    C_FUND_REWARD: (player, { type }, game) => {
      const { fundTiers, fundRewards } = offers(player);
      need(fundTiers.includes(type), Code.locked);
      const rows = game.tables
        .rows('Fund')
        .filter((row) => row.type === type && row.level <= player.bag.level && !fundRewards.includes(row.id));
      need(rows.length > 0, Code.taken);
      for (const { id, rewardItems } of rows) {
        fundRewards.push(id);
        player.bag.give(rewardItems);
      }
      return { type, ids: rows.map(({ id }) => id) };
    },

    C_TOUR_GIFT: (player) => ({
      tourGiftList: Object.entries(offers(player).tours).map(([tourId, taken]) => ({
        tourId: Number(tourId),
        status1: Number(taken.includes(1)),
        status2: Number(taken.includes(2)),
      })),
    }),
    C_TOUR_GIFT_REWARD: (player, { tourId, indexId }, game) => {
      const { bag } = player;
      const row = game.tables.row('TourGift', tourId);
      need(row && isOpen(row, game.now) && (indexId === 1 || indexId === 2));
      need(row.flowerId.filter((id) => bag.flower(id)?.status).length > indexId, Code.locked);
      const taken = (offers(player).tours[tourId] ??= []);
      need(!taken.includes(indexId), Code.taken);
      taken.push(indexId);
      const first = Number(row.rewardItems2[0]?.entityID ?? 0);
      if (indexId === 1) bag.give(row.rewardItems1);
      else bag.give(bag.isUnique(first) && bag.count(first) > 0 ? row.replaceReward : row.rewardItems2);
      return { tourId, indexId };
    },

    C_TIME_LIMITED_TRIGGER_GIFT: (player, { type }, game) => {
      const { limited } = offers(player);
      const last = limited[type];
      if (!last || last.endTime <= game.now) {
        const gifts = game.tables.rows('TimeLimitedTriggerGift').filter((row) => row.type === type);
        gifts.sort((a, b) => a.index - b.index);
        need(gifts.length > 0, Code.locked);
        // Each time the offer goes one further.
        const next = gifts[gifts.findIndex(({ goodId }) => goodId === last?.giftId) + 1] ?? gifts.at(-1)!;
        limited[type] = { giftId: next.goodId, endTime: game.now + next.timeLimit * 1000 };
      }
      return { type, ...limited[type] };
    },
  },

  profile(player) {
    const { fundTiers, fundRewards, limited } = offers(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_FUND_STATUS, fundTiers),
      profileRecord(ProfileType.USER_INFO_TYPE_FUND, { ...fundRewards }),
      profileRecord(ProfileType.USER_INFO_TYPE_TIME_LIMITED_TRIGGER, limited),
    ];
  },
};
