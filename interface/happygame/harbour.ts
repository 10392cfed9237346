// Farms on the quay, and the boats that come for their flowers.
import { harbourBed, harbourPlot, harbourRest, harbourWish } from '../../content/art/park/harbour';
import * as art from '../../content/art/widgets';
import { buttonOf, component, decor, graph, group, image, list, loader, rich, series, text, use } from '../dsl';
import { roundButton } from '../kit/buttons';
import { holder, icon, plainBar } from '../kit/marks';
import { clockBox, exit, gameView, MIDDLE } from './parts';

const MID = 375;
const [LOCKED, OPEN] = [1, 2];
const PLOT = { width: 82, height: 108 };
const SIGN = { x: PLOT.width / 2, y: 84 };

/** What grows there, or how long the plot still rests. All of the plot can be tapped. */
export const hg_ship_farm_item_icon = buttonOf(
  {},
  {
    ...decor(graph(PLOT.width, PLOT.height, '#FFFFFF', 0).box(0, 0), image(harbourWish).at(SIGN.x, SIGN.y)),
    iconLoader: loader(38).at(SIGN.x, SIGN.y),
    cdImg: image(harbourRest).at(SIGN.x, SIGN.y),
    img_no: image(art.markSign('cross', 30, '#F2557F'))
      .at(SIGN.x, SIGN.y)
      .hidden(),
  },
  PLOT,
);
export const hg_ship_farm_item = component(
  { status: ['none', 'locked', 'open'] },
  {
    ...decor(
      image(harbourPlot)
        .at(PLOT.width / 2, 66)
        .on('status', [LOCKED, OPEN]),
    ),
    iconLoader: loader(100, 78)
      .with({ pivot: [0.5, 0.85] })
      .at(PLOT.width / 2, 38)
      .on('status', OPEN),
    showIcon: use(hg_ship_farm_item_icon).box(0, 0).on('status', OPEN),
    ...decor(
      icon('lock', 40)
        .at(PLOT.width / 2, 36)
        .on('status', LOCKED),
      graph(78, 30, '#FFF8E7')
        .with({ radius: 15 })
        .at(PLOT.width / 2, SIGN.y)
        .on('status', LOCKED),
      icon('coin', 26).at(18, SIGN.y).on('status', LOCKED),
    ),
    costLab: text('sign').at(52, SIGN.y, 44).on('status', LOCKED),
    rect: graph(PLOT.width, PLOT.height).box(0, 0).on('status', LOCKED),
  },
  PLOT,
);
const FARM = { width: 178, height: 236 };
export const hg_ship_farm = component(
  {},
  {
    ...decor(image(harbourBed).box(0, 0)),
    ...series('item', 0, 4, (i) => use(hg_ship_farm_item).box(7 + (i % 2) * 83, 8 + Math.floor(i / 2) * 110)),
  },
  FARM,
);

const WISH = { width: 60, height: 74 };
export const hg_ship_boat_item = component(
  { show: ['wanted', 'loaded'] },
  {
    bg: image(harbourWish).box(2, 0, 56, 56),
    iconLoader: loader(44).at(30, 28),
    yesImg: image(art.markSign('tick', 34, '#3F8F5A'))
      .at(30, 28)
      .on('show', 1),
    countLab: text('name', '', 'petal').at(44, 54, 40).on('show', 0),
  },
  WISH,
);
const BOAT = { width: 256, height: 220 };
export const hg_ship_boat = component(
  {},
  {
    shipLoader: loader(220, 132).box(16, 68),
    aniShow: holder(BOAT.width / 2, 160),
    pb: plainBar(170, 20, 'honey').at(BOAT.width / 2, 84),
    list: list(hg_ship_boat_item, 'row', { columnGap: 2, align: 'center', scroll: null }).box(0, 0, BOAT.width, 74),
  },
  BOAT,
);

const [PILL, ROW] = [{ width: 176, height: 44 }, 146];
const target = (cx: number) =>
  graph(PILL.width, PILL.height, '#FFF8E7').with({ radius: 22 }).at(cx, ROW, PILL.width, PILL.height);
const count = (cx: number) => rich('label', '', undefined, { lines: 1 }).at(cx + 18, ROW, 124);
const [COINS, BOATS] = [MID - 96, MID + 96];
export const happyGameShipView = gameView({
  /** As wide as the widest monitor. */
  riverLoader: loader(3600, 1580).box(-1425, -40).untouchable(),
  ...exit,
  btn_help: roundButton(60, 'cream', 'help').at(688, 166),
  ...clockBox(),
  ...decor(image(art.notice).at(120, 76, 160, 52)),
  levelLab: text('middle', '', '#FFFFFF').at(120, 76, 140),
  buildLoader: loader(240, 216).box(0, 180),
  roleLoader: loader(70, 101).box(236, 258),
  coinBg: target(COINS),
  coinSign: icon('coin', 36).at(COINS - 62, ROW),
  countLab1: count(COINS),
  boatBg: target(BOATS),
  boatSign: loader(58, 36).at(BOATS - 58, ROW),
  countLab2: count(BOATS),
  countBox: group(['coinBg', 'coinSign', 'countLab1', 'boatBg', 'boatSign', 'countLab2']),
  aniShow2: holder(120, 300),
  itemView: use(component({}, {}, { width: 750, height: 760 }))
    .box(0, 0)
    .untouchable(),
  ...series('farm', 0, 8, () => use(hg_ship_farm).box(0, 0)),
  itemView2: use(component({}, {}, { width: 750, height: 1334 }))
    .box(0, 0)
    .untouchable(),
  aniShow: use(component({}, {}, { width: 2, height: 2 }))
    .with(MIDDLE)
    .at(120, 300),
});
