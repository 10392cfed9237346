// Behind the rewards for videos: the scenes of the gift packs, with what is offered in the middle.
import { balloon } from '../garden/stands';
import type { Hue } from './colours';
import { inScene, PACK } from './giftPictures';
import { ITEMS } from './items';
import type { Picture } from './picture';
import { rechargePictures } from './rechargePictures';
import { at } from './svg';
import { wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;
const MIDDLE = PACK.width / 2;
const word = (words: string, hue: Hue, size: number) => wordPicture(words, hue, size);

export const videoPictures: Record<string, Drawing> = {
  'panelbg/videoincome.png': inScene(
    'gift_morning',
    () => [
      at(MIDDLE - 92, 214, ITEMS.coin(), 1.1, -10),
      at(MIDDLE + 92, 214, ITEMS.coin(), 1.1, 10),
      at(MIDDLE, 196, ITEMS.video(), 1.5),
    ],
    319,
  ),
  'panelbg/bg_videofree.png': inScene(
    'gift_lake',
    () => [at(MIDDLE + 84, 214, ITEMS.gift2(), 1.4, 8), at(MIDDLE - 60, 196, ITEMS.video(), 1.8, -6)],
    362,
  ),
  // What they bring is shown below them.
  'panelbg/bg_rabbit.png': inScene('gift_petals', () => at(MIDDLE, 92, ITEMS.basket(), 1.25), 340),
  'panelbg/bg_balloon.png': inScene('gift_lake', () => at(MIDDLE, 172, balloon(), 0.7), 340),
  'wordImg/cn/videoincome_2.png': word('收入翻倍', 'honey', 46),
  'wordImg/cn/videoincome_30.png': word('30天', 'petal', 26),
  'wordImg/cn/videoincome_free.png': rechargePictures['vip/videoCard.png'],
  'wordImg/cn/bg_videofree_2.png': word('30天不看视频也能领奖', 'sky', 34),
  'wordImg/cn/bg_rc1.png': word('特权卡', 'petal', 48),
};
