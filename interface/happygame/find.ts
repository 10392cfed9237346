// Flowers that hide among others.

import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, key, list, loader, text } from '../dsl';
import { cell } from '../kit/marks';
import { card, panel, well } from '../kit/surfaces';
import { clock, exit, gameView, MIDDLE } from './parts';

const MID = 375;
const TARGET = { width: 190, height: 128 };
/** White flowers are seen on it, too. */
const lawn = (size: number) => graph(size, size, '#CFE7B4').with({ radius: 20 });
export const happyGameFindTargetItem = component(
  { show: ['wanted', 'found'] },
  {
    ...decor(card(0, 0, TARGET.width, TARGET.height - 6), lawn(98).box(9, 11)),
    iconLoader: loader(88).with(MIDDLE).at(58, 60),
    countLab: text('big').at(148, 60, 76).on('show', 0),
    ...decor(image(art.tickFace(true)).at(148, 60).on('show', 1)),
  },
  TARGET,
);

const CELL = 106;
export const happyGameFindListItem = buttonOf(
  { show: ['hidden', 'found', 'wrong'] },
  {
    ...decor(
      cell(CELL, 'cream').box(0, 0).on('show', 0),
      cell(CELL, 'leaf').box(0, 0).on('show', 1),
      cell(CELL, 'petal').box(0, 0).on('show', 2),
      lawn(84)
        .box((CELL - 84) / 2, 9)
        .on('show', 0),
    ),
    iconLoader: loader(76)
      .with(MIDDLE)
      .at(CELL / 2, CELL / 2 - 2)
      .on('show', { look: [null, { alpha: 0.45 }, { alpha: 0.6 }] }),
    ...decor(
      image(art.tickFace(true))
        .at(CELL / 2, CELL / 2)
        .on('show', 1),
      image(art.markSign('cross', 56, '#F0604F'))
        .at(CELL / 2, CELL / 2)
        .on('show', 2),
    ),
  },
  { width: CELL, height: CELL + 4 },
);

const BOARD = { x: 28, y: 330, width: 694, height: 946 };
export const happyGameFindView = gameView({
  ...exit,
  ...clock(),
  // The board reaches up behind the plate: nothing of the fair shows between them.
  ...decor(well(BOARD.x, BOARD.y - 40, BOARD.width, BOARD.height + 40), panel(20, 130, 710, 186)),
  desLab: text('label', key('CN_2058')).at(MID, 156, 640),
  targetList: list(happyGameFindTargetItem, 'row', {
    align: 'center',
    selection: 'none',
    columnGap: 20,
    scroll: null,
  }).box(40, 176, 670, TARGET.height),
  topBox: text('label').at(MID, 0, 10).hidden(),
  list: list(happyGameFindListItem, 'flowRow', { selection: 'none', lineGap: 4, columnGap: 4, scroll: null }).box(
    BOARD.x + 19,
    BOARD.y + 18,
    6 * (CELL + 4),
    8 * (CELL + 8),
  ),
});
