import { INVITE_SIGNS } from '../art/townPictures';
import { diamond, gold, type Rows, water } from './rows';

/** Levels of invitation, and what is given for reaching them. */
const STEPS = [
  [1, [diamond(20)]],
  [3, [diamond(40), water(50)]],
  [6, [diamond(80), gold(20_000)]],
  [10, [diamond(150), gold(50_000)]],
  [20, [diamond(300), gold(100_000)]],
] as const;
/** The same a day: a higher level takes the place of a lower one. */
const DAILY = [
  [1, [water(10)]],
  [5, [water(20), diamond(2)]],
  [10, [water(30), diamond(5)]],
] as const;
const [ONCE, EACH_DAY] = [1, 2];

/** How far somebody counts for the one who has invited him: one more every five levels. */
const LEVELS = 60;
const STEP = 5;

export const invitationRows: Rows = {
  InviteFriendsReward: [
    ...STEPS.map(([target, rewardItems], i) => ({
      indexId: i + 1,
      groupId: ONCE,
      target,
      rewardItems: [...rewardItems],
      icon: `invite_${INVITE_SIGNS[i]}`,
    })),
    ...DAILY.map(([target, rewardItems], i) => ({
      indexId: 101 + i,
      groupId: EACH_DAY,
      target,
      rewardItems: [...rewardItems],
    })),
  ],
  InviteFriendsLevel: Array.from({ length: LEVELS }, (_, i) => ({
    level: i + 1,
    inviteLevel: 1 + Math.floor((i + 1) / STEP),
  })),
};
