import { C } from '../colours';
import { itemPictures } from '../itemPictures';
import { well } from '../surfaces';
import { at, each, oval, rect } from '../svg';
import { wordPicture } from '../widgets';
import { clearPictures } from './clear';
import { cupsPictures } from './cups';
import { deliveryPictures } from './delivery';
import { eventGamePictures } from './events';
import { findPictures } from './find';
import { harbourPictures } from './harbour';
import { pairsPictures } from './pairs';
import { plotsPictures } from './plots';
import { type Drawing, fairground, gameSign } from './scene';
import { sortingPictures } from './sorting';
import { vasesPictures } from './vases';

export const parkPictures: Record<string, Drawing> = {
  'panelbg/bg_happy.jpg': fairground({
    sky: ['#9FDCF8', '#FFF4D9'],
    grass: ['#C3E5A2', '#93CF7F'],
    tents: [C.petal, C.sky, C.honey, C.lilac],
  }),
  /** A game that is still to come. */
  'happygame/bg_not.png': gameSign(
    '#F1E4CB',
    '#DCC9A4',
    each(9, (i) => at(60 + i * 70, 30 + (i % 2) * 140, oval(0, 0, 16, 16, C.white, 0.35))),
    rect(0, 0, 662, 204, 0, C.white, 0.12),
  ),
  'wordImg/cn/begin.png': wordPicture('开始！', 'petal', 130),
  'wordImg/cn/success.png': wordPicture('太棒啦', 'petal', 54),
  'wordImg/cn/fail.png': wordPicture('下次再来', 'petal', 54),
  ...Object.fromEntries(
    ['title_pink', 'title_ag1', 'title_ag2', 'title_ag3'].map((name) => [
      `paneltitle/${name}.png`,
      itemPictures['paneltitle/title_blue.png'],
    ]),
  ),
  'panelbg/bg_worker1.png': { width: 650, height: 380, draw: () => well(0, 0, 650, 380) },
  ...findPictures,
  ...clearPictures,
  ...pairsPictures,
  ...sortingPictures,
  ...vasesPictures,
  ...cupsPictures,
  ...plotsPictures,
  ...harbourPictures,
  ...deliveryPictures,
  ...eventGamePictures,
};
