import { ProfileType } from '../../../../src/core/config/ids';
import { isOpen } from '../../../../src/core/config/timeWindow';
import { FUND_TIERS } from '../../../../src/game/commerce/fund/rules';
import { grants } from '../../../../src/game/commerce/offers/grants';
import { isOwned } from '../../../../src/game/commerce/shops/offer';
import { tourReward } from '../../../../src/game/commerce/tourGift/rules';
import { area, profileRecord, type SpecialItem } from '../../area';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';

const offers = statePart('offers', () => ({
  /** Tiers of the planting fund that were bought, and its rows that were rewarded. */
  fundTiers: [] as number[],
  fundRewards: [] as number[],
  /** Set to the rewards taken of it. */
  tours: {} as Record<number, number[]>,
}));

/** Comes with the purchase of a tier. */
const fundTier = (tier: number): SpecialItem => ({
  add(player) {
    const { fundTiers } = offers(player);
    if (!fundTiers.includes(tier)) fundTiers.push(tier);
  },
});

/** The planting fund, and the rewards for sets of gift packs. */
export const offersArea = area({
  items: Object.fromEntries(FUND_TIERS.map(({ markId }, i) => [markId, fundTier(i + 1)])),

  handlers: {
    C_FUND_REWARD: (player, { type }, game) => {
      const { fundTiers, fundRewards } = offers(player);
      need(fundTiers.includes(type), Code.locked);
      const rows = game.tables
        .rows('Fund')
        .filter((row) => row.type === type && row.level <= player.bag.level && !fundRewards.includes(row.id));
      need(rows.length > 0, Code.taken);
      for (const row of rows) {
        fundRewards.push(row.id);
        player.bag.give(grants.fund.rewards(row));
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
      bag.give(tourReward(row, indexId, (one) => isOwned({ rewardItems: [one] }, bag)));
      return { tourId, indexId };
    },
  },

  profile(player) {
    const { fundTiers, fundRewards } = offers(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_FUND_STATUS, fundTiers),
      profileRecord(ProfileType.USER_INFO_TYPE_FUND, { ...fundRewards }),
    ];
  },
});
