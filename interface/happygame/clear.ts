// Tiles in layers, the tray under them, and three tools.
import { C } from '../../content/art/colours';
import { tileFace, tileShade } from '../../content/art/park/clear';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, image, loader, series, text, use } from '../dsl';
import { faces, helpButton, onFace } from '../kit/buttons';
import { holder, icon } from '../kit/marks';
import { panel, SCREEN, well } from '../kit/surfaces';
import { background, exitButton } from './parts';

const MID = 375;
const TILE = { width: tileFace.width, height: tileFace.height };
export const happyGameDeleteItem = buttonOf(
  { status: ['free', 'covered'] },
  {
    ...decor(image(tileFace).box(0, 0)),
    iconLoader: loader(66).at(TILE.width / 2, 45),
    ...decor(image(tileShade).box(0, 0).on('status', 1)),
  },
  { ...TILE, button: { downScale: 1 } },
);

const TOOL = { width: 200, height: 76 };
const [SHUFFLE, UNDO, LIFT] = [0, 1, 2];
const [MORE, FREE, SPENT] = [0, 1, 2];
/** What it does, and whether it can be used for nothing, for something, or no more. */
export const happyGameDeleteBtn = buttonOf(
  { status: ['shuffle', 'undo', 'lift'], numStatus: ['more', 'free', 'spent'] },
  {
    ...faces('M', 'honey', TOOL.width),
    ...decor(
      onFace(image(art.markSign('sort', 38)).at(44, 34).on('status', SHUFFLE)),
      onFace(image(art.markSign('back', 38)).at(44, 34).on('status', UNDO)),
      onFace(image(art.markSign('up', 38)).at(44, 34).on('status', LIFT)),
    ),
    nameLoader: loader(96, 36).at(114, 34),
    ...decor(
      image(art.badge()).at(186, 6, 44, 40).on('numStatus', FREE),
      image(art.badge(C.deepLeaf)).at(186, 6, 44, 40).on('numStatus', MORE),
      image(art.markSign('plus', 26)).at(186, 6).on('numStatus', MORE),
      icon('lock', 40).at(186, 8).on('numStatus', SPENT),
    ),
    countLab: text('tiny', '', '#FFFFFF').at(186, 6, 40).on('numStatus', FREE),
  },
  TOOL,
);

const TRAY = { y: 1004, step: 96 };
const slot = component(
  { status: 2 },
  { ...decor(image(tileFace).box(0, 0)), iconLoader: loader(66).at(TILE.width / 2, 45) },
  TILE,
);
const hollows = Array.from({ length: 7 }, (_, i) =>
  graph(84, 96, '#C9AE7C', 0.4)
    .with({ radius: 18 })
    .at(MID + TRAY.step * (i - 3), TRAY.y),
);
export const happyGameDeleteView = component(
  {},
  {
    bgLoader: background(),
    closeBtn: exitButton(),
    btn_help: helpButton().at(66, 76),
    ...decor(image(art.notice).at(MID, 76, 240, 52)),
    desLab: text('middle', '', '#FFFFFF').at(MID, 76, 220),
    ...decor(panel(12, 132, 726, 690), well(18, TRAY.y - 68, 714, 132), ...hollows),
    ...series('result', 0, 7, (i) =>
      use(slot)
        .with({ pivot: [0.5, 0.5, true] })
        .box(MID + TRAY.step * (i - 3), TRAY.y),
    ),
    btn_top: use(happyGameDeleteBtn).at(136, 1160),
    btn_undo: use(happyGameDeleteBtn).at(MID, 1160),
    btn_fresh: use(happyGameDeleteBtn).at(614, 1160),
    itemPanel: use(component({}, {}, { width: 662, height: 650 })).box(44, 152),
    ...series('aniShow', 0, 3, () => holder(0, 0)),
  },
  SCREEN,
);
