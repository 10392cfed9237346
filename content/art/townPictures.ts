import type { Picture } from './picture';
import { stamp } from './rewards';
import { iconPicture, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** What invitations bring, in the order of their levels. */
export const INVITE_SIGNS = ['gift', 'basket', 'chest', 'bigGift', 'crown'] as const;

export const townPictures: Record<string, Drawing> = {
  'wordImg/cn/friend_copy.png': wordPicture('复制', 'cream', 24),
  'wordImg/cn/friend_sortbtn2.png': wordPicture('正序', 'cream', 24),
  'wordImg/cn/firend_sortbtn1.png': wordPicture('倒序', 'cream', 24),
  'wordImg/cn/img_bound.png': stamp('已绑定'),
  ...Object.fromEntries(INVITE_SIGNS.map((name) => [`happygame/invite_${name}.png`, iconPicture(name, 100)])),
};
