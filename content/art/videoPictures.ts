// Behind the rewards for videos: the scenes of the gift packs, with what is offered in the middle.
import { stands } from '../garden/stands';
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
  'panelbg/videoincome.png': inScene('gift_morning', () => [
    at(MIDDLE - 96, 244, ITEMS.coin(), 1.2, -10),
    at(MIDDLE + 96, 244, ITEMS.coin(), 1.2, 10),
    at(MIDDLE, 226, ITEMS.video(), 1.7),
  ]),
  'panelbg/bg_videofree.png': inScene('gift_lake', () => [
    at(MIDDLE + 84, 236, ITEMS.gift2(), 1.4, 8),
    at(MIDDLE - 60, 216, ITEMS.video(), 1.8, -6),
  ]),
  'panelbg/bg_rabbit.png': inScene('gift_petals', () => at(MIDDLE, 130, ITEMS.basket(), 1.5)),
  'panelbg/bg_balloon.png': inScene('gift_lake', () => at(MIDDLE, 214, stands.npc_balloon(), 0.86)),
  'wordImg/cn/videoincome_2.png': word('收入翻倍', 'honey', 46),
  'wordImg/cn/videoincome_30.png': word('30天', 'petal', 26),
  'wordImg/cn/videoincome_free.png': rechargePictures['vip/videoCard.png'],
  'wordImg/cn/bg_videofree_2.png': word('30天不看视频也能领奖', 'sky', 34),
  'wordImg/cn/bg_rc1.png': word('特权卡', 'petal', 48),
};
