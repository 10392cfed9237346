// Behind the VIP card and its daily present, and the signs of what a VIP may do.
import { HUE } from './colours';
import { inScene, PACK } from './giftPictures';
import { ITEMS } from './items';
import { type Picture, shared } from './picture';
import { rechargePictures } from './rechargePictures';
import { glow } from './surfaces';
import { at, oval } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
const MIDDLE = PACK.width / 2;

/** A thing on a soft round ground, as a sign beside words. */
export const thingSign = (thing: keyof typeof ITEMS, size: number): Picture =>
  shared(`sign_${thing}_${size}`, size, size, () => [
    oval(size / 2, size / 2, size / 2, size / 2, glow(HUE.honey.light, 0.9)),
    at(size / 2, size / 2, ITEMS[thing](), size / 116),
  ]);

export const vipPictures: Record<string, Drawing> = {
  'panelbg/bg_vip.png': inScene(
    'gift_lilac',
    () => [
      at(MIDDLE - 146, 218, ITEMS.gift2(), 1, -10),
      at(MIDDLE + 146, 218, ITEMS.can(), 1, 10),
      // The picture of the card has its origin in a corner.
      at(MIDDLE - 114, 84, rechargePictures['vip/vipCard.png'].draw(), 1.9),
    ],
    319,
  ),
  'panelbg/vip_bg.png': inScene(
    'gift_petals',
    () => [
      at(MIDDLE - 126, 186, ITEMS.ribbon(), 1, -12),
      at(MIDDLE + 126, 186, ITEMS.ribbon(), 1, 12),
      at(MIDDLE, 162, ITEMS.gift3(), 1.5),
    ],
    287,
  ),
  'wordImg/cn/img_vipday.png': wordPicture('30天贵宾礼遇', 'lilac', 40),
};
