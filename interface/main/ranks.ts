import { rankGlow } from '../../content/art/rankPictures';
import { medal } from '../../content/art/rewards';

/** The first three places, under the names by which the game asks for them. */
export const rank_bg1 = rankGlow(1);
export const rank_bg2 = rankGlow(2);
export const rank_bg3 = rankGlow(3);
export const rank_icon1 = medal(1, 78);
export const rank_icon2 = medal(2, 78);
export const rank_icon3 = medal(3, 78);
