import { FixedItemId, ProfileType } from '../../../../src/core/config/ids';
import { byNumber } from '../../amounts';
import { area, profileRecord } from '../../area';
import { privilegeItems, privileges } from '../../privileges';

const CURRENCIES: number[] = [FixedItemId.Diamond, FixedItemId.Gold, FixedItemId.Exp];
/** They come with what is bought and mean nothing here. */
const NOTHING = { add() {} };

const entries = <V>(map: Record<number, V>) => [...byNumber(map)];

/** What the player owns, as the client reads it at login. */
export const belongingsArea = area({
  items: { ...privilegeItems, 12000002: NOTHING, 60010005: NOTHING, 60010007: NOTHING },

  snapshot({ bag }) {
    const { items, flowers, frames, arrangements, vases } = bag.state;
    return {
      assets: { diamond: bag.count(FixedItemId.Diamond), gold: bag.count(FixedItemId.Gold) },
      itemList: [
        ...entries(items)
          .filter(([itemId, num]) => num > 0 && !CURRENCIES.includes(itemId))
          .map(([itemId, num]) => ({ itemId, num })),
        ...entries(frames).map(([itemId, { count, until }]) => ({ itemId, num: count, expireTime: until })),
      ],
      flowerList: entries(flowers).map(([itemId, { level, count, seeds, status }]) => ({
        itemId,
        level,
        num: count,
        seedNum: seeds,
        status,
      })),
      ikebaneList: entries(arrangements).map(([ikebanaId, num]) => ({ ikebanaId, num })),
      vaseList: vases,
    };
  },

  profile(player) {
    const { amount, time } = player.bag.water;
    const { freeVideo, videoBonus } = privileges(player);
    return [
      profileRecord(ProfileType.USER_INFO_TYPE_WATER, amount, time),
      profileRecord(ProfileType.USER_INFO_TYPE_VIDEO_FREE, freeVideo),
      profileRecord(ProfileType.USER_INFO_TYPE_VIDEO_BUFF, videoBonus),
    ];
  },
});
