// Tiles of flowers that grow when two equal ones meet: the board, and the table of all that they grow into.
import { stepTiles } from '../../content/art/park/steps';
import { badge, markSign, notice, wordPicture } from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, key, loader, series, text, use } from '../dsl';
import { button, faces, helpButton, onFace } from '../kit/buttons';
import { dialog } from '../kit/frames';
import { panel, plate, SCREEN, titleImage } from '../kit/surfaces';
import { background, exitButton } from './parts';

const SIZE = stepTiles[0].width;
const growing = () => decor(...stepTiles.map((tile, step) => image(tile).box(0, 0).on('show', step)));
const tile = () => component({ show: stepTiles.length }, growing(), { width: SIZE, height: SIZE });
export const hg2048Item = tile();
export const hg2048InfoItem = tile();

const TABLE = { top: 360, height: 560, width: 690 };
/** Five to a row, with the way from each to the next. */
const place = (i: number) => [123 + 126 * (i % 5), TABLE.top + 231 + 170 * Math.floor(i / 5)] as const;
export const happyGame2048InfoView = component(
  {},
  {
    ...dialog(TABLE, key('CN_2377')),
    bgLoader: loader(TABLE.width - 40, 380).box(50, TABLE.top + 126),
    ...decor(text('label', key('park_grow')).at(375, TABLE.top + 90, 600)),
    ...decor(
      ...[0, 1, 2, 3, 5, 6, 7, 8].map((i) => image(markSign('right', 30, '#C9AE7C')).at(place(i)[0] + 63, place(i)[1])),
    ),
    ...series('item', 0, 10, (i) =>
      use(hg2048InfoItem)
        .with({ scale: [0.66, 0.66], pivot: [0.5, 0.5] })
        .at(...place(i)),
    ),
  },
  SCREEN,
);

// ---- the board
const CELL = 158;
const BOARD = { side: 3 * CELL + SIZE, x: 68, y: 372 };
const hollows = Array.from({ length: 16 }, (_, i) =>
  graph(SIZE, SIZE - 4, '#C9AE7C', 0.34)
    .with({ radius: 30 })
    .box(BOARD.x + CELL * (i % 4), BOARD.y + CELL * Math.floor(i / 4)),
);
/** The frame has room for a tool; this game has none. */
export const hg2048Btn = buttonOf(
  { numStatus: 3 },
  {
    ...faces('M', 'honey', 180),
    nameLab: onFace(text('middle', '', 'honey').at(80, 34, 110)),
    ...decor(image(badge()).at(166, 6, 44, 40)),
    countLab: text('tiny', '', '#FFFFFF').at(166, 6, 40),
  },
  { width: 180, height: 76 },
);
const score = (x: number) => ({
  back: image(notice).at(x, 236, 316, 60),
  words: text('middle', '', '#FFFFFF').at(x, 236, 290),
});
const [now, most] = [score(206), score(544)];
export const happyGame2048View = component(
  {},
  {
    bgLoader: background(),
    ...plate(375, 84, 320),
    img_title: titleImage(84).hidden(),
    titleLab: text('title', key('miniGame_101'), 'leaf').at(375, 81, 260),
    closeBtn: exitButton(),
    btn_help: helpButton().at(66, 76),
    ...decor(now.back, most.back),
    nowLab: now.words,
    maxLab: most.words,
    img_new: image(wordPicture('新纪录', 'petal', 30))
      .at(600, 196)
      .hidden(),
    ...decor(panel(BOARD.x - 28, BOARD.y - 28, BOARD.side + 56, BOARD.side + 60), ...hollows),
    itemPanel: use(component({}, {}, { width: BOARD.side, height: BOARD.side })).box(BOARD.x, BOARD.y),
    ...decor(image(notice).at(375, 1100, 620, 52), text('label', key('act_swipe'), '#FFFFFF').at(375, 1100, 590)),
    btn_info: button('M', 'honey', key('CN_2377'), 240).at(375, 1200),
    btn_fresh: use(hg2048Btn).at(590, 1200).hidden(),
  },
  SCREEN,
);
