// Vases that pass by, and bunches from which they are filled.
import { fullVase, openVase } from '../../content/art/park/vases';
import * as art from '../../content/art/widgets';
import { component, decor, graph, image, key, loader, rich, series, text, use } from '../dsl';
import { cell } from '../kit/marks';
import { panel, SCREEN, well } from '../kit/surfaces';
import { background, clock, exit, getReady } from './parts';

const MID = 375;
const STEM = { width: 90, height: 140 };
/** Up to three stems, held together at their feet. */
const stem = (turn: number) =>
  loader(STEM.width, STEM.height)
    .with({ pivot: [0.5, 0.97], rotation: turn })
    .box(12, 0);
export const hg_flowerItem = component(
  { status: ['one', 'two', 'three'] },
  {
    loader1: stem(0).on('status', { look: [null, { rotation: -10 }, { rotation: -15 }] }),
    loader2: stem(10).on('status', [1, 2]),
    loader3: stem(15).on('status', 2),
  },
  { width: 114, height: 144 },
);

const VASE = { width: 190, height: 230 };
export const hg_flowerCupItem = component(
  { status: ['open', 'full'] },
  {
    flower: use(hg_flowerItem).box(67, 0),
    ...decor(
      image(openVase).box(60, 92).on('status', 0),
      image(fullVase).box(60, 92).on('status', 1),
      cell(76, 'sky').box(0, 84),
    ),
    loader: loader(56).at(38, 119),
    ...decor(graph(80, 36, '#FFFFFF').with({ radius: 18 }).at(38, 196)),
    countLab: rich('label', '', undefined, { lines: 1, valign: 'middle' }).at(38, 196, 78),
  },
  VASE,
);

const BED = { x: 250, y: 216, width: 480, height: 1060 };
const [COLUMNS, STEP] = [4, { x: 110, y: 148 }];
export const happyGameFlowerView = component(
  {},
  {
    bgLoader: background(),
    ...exit,
    ...clock(),
    ...decor(image(art.notice).at(120, 76, 160, 52)),
    countLab: text('middle', '', '#FFFFFF').at(120, 76, 140),
    ...decor(image(art.notice).at(MID, 156, 420, 44)),
    desLab: text('sign', key('CN_2036'), '#FFFFFF').at(MID, 156, 390),
    ...decor(panel(14, BED.y - 16, 222, BED.height + 16), well(BED.x, BED.y, BED.width, BED.height)),
    // The vases pass behind the edge of the panel.
    itemView: use(component({}, {}, { width: 200, height: BED.height - 6, overflow: 'hidden' })).box(26, BED.y - 10),
    ...series('flower', 1, 28, (i) =>
      use(hg_flowerItem).box(BED.x + 18 + (i % COLUMNS) * STEP.x, BED.y + 12 + Math.floor(i / COLUMNS) * STEP.y),
    ),
    ...getReady,
  },
  SCREEN,
);
