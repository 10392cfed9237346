// The page of the festival, the river with its lilies, and the dice.
import { diceFace, lilyPad, MARKS, RIVER } from '../../content/art/dragonBoatRiver';
import type { IconName } from '../../content/art/icons';
import * as art from '../../content/art/widgets';
import { LILY } from '../../content/tables/dragonBoat';
import { buttonOf, component, decor, graph, image, key, loader, onPages, series, text, use } from '../dsl';
import { button, closeButton, faces, helpButton, onFace, roundButton } from '../kit/buttons';
import { clock } from '../kit/controls';
import { counter, holder, icon, redPoint, signCard } from '../kit/marks';
import { panel, SCREEN, scenery } from '../kit/surfaces';

const MID = 375;

// ---- the page
/** One component for all that the page leads to. */
export const dBMainBtnS = buttonOf(
  { show: ['tasks', 'shop', 'song', 'ranks', 'days'] },
  {
    ...signCard('show', ['task', 'stall', 'horn', 'cup', 'calendar']),
    nameLab: text('sign', '', 'moss').at(60, 104, 132),
  },
  { width: 120, height: 124 },
);
const FOOT = { width: 330, height: 100 };
export const dBMainBtnB = buttonOf(
  {},
  {
    ...faces('L', 'petal', FOOT.width),
    nameLab: onFace(text('big', key('CN_2390'), 'petal').at(FOOT.width / 2, 44, 280)),
  },
  FOOT,
);
const [LEFT_SIDE, RIGHT_SIDE] = [76, 674];
export const dragonBoatView = component(
  {},
  {
    bgLoader: scenery(),
    aniShow: holder(MID, 760),
    logoLoader: loader(470, 170).at(MID, 208),
    btn_help: helpButton().at(66, 76),
    btn_close: closeButton().at(688, 76),
    ...clock(MID, 312, ['time_bg', 'timeLab'], 380),
    btn_task: use(dBMainBtnS).at(LEFT_SIDE, 404),
    btn_shop: use(dBMainBtnS).at(RIGHT_SIDE, 404),
    btn_login: use(dBMainBtnS).at(LEFT_SIDE, 542),
    btn_rank: use(dBMainBtnS).at(RIGHT_SIDE, 542),
    btn_music: use(dBMainBtnS).at(LEFT_SIDE, 680),
    btn_map: use(dBMainBtnB).at(MID, 1180),
  },
  SCREEN,
);

// ---- the river
const [COINS, , TREASURE, GAME, STORY, LEAP, WIND] = [0, 1, 2, 3, 4, 5, 6, 7];
const GIFTS = [COINS, 1, TREASURE];
/** What hovers over a lily breathes: the game moves it between these places. */
const mark = (name: keyof typeof MARKS, y: number, page: number) =>
  image(MARKS[name])
    .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
    .box((LILY.width - MARKS[name].width) / 2, y)
    .on('type', page);
export const dBMapItem = component(
  { show: ['plain', 'pond', 'lake'], type: 8 },
  {
    ...decor(...[0, 1, 2].map((page) => image(lilyPad(page)).box(0, 0).on('show', page))),
    iconLoader: loader(72)
      .with({ scale: [0.8, 0.8], pivot: [0.5, 0.5] })
      .box((LILY.width - 72) / 2, 17)
      .on('type', GIFTS),
    img_1: mark('drum', 21, GAME),
    img_2: mark('lantern', 3, STORY),
    img_3: mark('wave', 11, LEAP),
    img_4: mark('wind', 15, WIND),
  },
  { width: LILY.width, height: LILY.height },
);

export const dbNPCPanel = component({}, { aniShow: holder(0, 0) }, { width: 1, height: 1 });
export const dBMap = component(
  {},
  {
    bgLoader: loader(RIVER.width, RIVER.height, undefined, { fill: 'reflected' }).box(-RIVER.margin, 0),
    ani_qq: holder(478, 771),
    itemView: use(component({}, {}, { width: 1, height: 1 })).box(0, 0),
    npcView: use(dbNPCPanel).box(0, 0),
    ani_gq: holder(240, 190),
  },
  { width: RIVER.width - RIVER.margin, height: RIVER.height },
);
/** The picture reaches out to the left, where only wide windows show it, and goes on as its own reflection. */
export const dBMapContent = component(
  {},
  { map: use(dBMap).box(RIVER.margin, 0) },
  { width: 1010, height: SCREEN.height, overflow: 'scroll', scroll: { direction: 'both', bounce: false } },
);

const BESIDE: IconName[] = ['stall', 'cup', 'bag'];
export const dBbtn = buttonOf(
  { show: ['shop', 'ranks', 'things'] },
  {
    ...decor(image(art.card).box(8, 0, 84, 88)),
    ...decor(...BESIDE.map((name, page) => icon(name, 62).at(50, 40).on('show', page))),
    nameLab: text('sign', '', 'moss').at(50, 86, 110),
  },
  { width: 100, height: 104 },
);
export const dBShowBtn = buttonOf(
  {},
  {
    ...decor(
      image(art.card).box(8, 0, 84, 88),
      icon('story', 62).at(50, 40),
      text('sign', '故事', 'moss').at(50, 86, 110),
    ),
    redPoint: redPoint().box(78, -6),
  },
  { width: 100, height: 104 },
);

const DO = { width: 690, height: 132 };
export const dBMainBtn = component(
  {},
  {
    ...decor(panel(0, 0, DO.width, DO.height)),
    ...counter(24, 40, 'iconLoader', 'countLab', 'ticket', true, 150),
    btn_add: roundButton(44, 'leaf', 'plus').at(196, 62),
    btn_main: button('L', 'petal', '', 270).at(366, 66),
    costLab: text('middle', '', 'petal').at(366, 60, 240).untouchable(),
    btn_change: button('M', 'honey', '', 130).at(596, 64),
    numLab: text('middle', '', 'honey').at(596, 60, 100).untouchable(),
  },
  DO,
);

const THINGS = { x: 130, y: 1024, width: 480, height: 132 };
/** The five ingredients with their counts. */
export const ingredients = <N extends string>(controller: N, x = THINGS.x, y = THINGS.y) => {
  const place = (i: number) => x + 58 + i * 91;
  const parts = {
    ...decor(panel(x, y, THINGS.width, THINGS.height)),
    ...series('iconLoader', 0, 5, (i) => loader(64).at(place(i), y + 50)),
    ...series('countLab', 0, 5, (i) => text('name').at(place(i), y + 98, 84)),
  };
  return onPages(controller, 1, parts);
};

export const dBMapView = component(
  { show: ['river', 'things'] },
  {
    mapPanel: use(dBMapContent).box(-130, 0),
    btn_help: helpButton().at(66, 76),
    ...counter(112, 48, 'iconLoader', 'countLab', 'ticketGold', false, 176),
    btn_close: closeButton().at(688, 76),
    btn_show: use(dBShowBtn).at(66, 970),
    btn_type: use(dBbtn).at(66, 1090),
    btn_rank: use(dBbtn).at(684, 970),
    btn_shop: use(dBbtn).at(684, 1090),
    btn_do: use(dBMainBtn).at(MID, 1236),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0).hidden(),
    ...ingredients('show'),
  },
  SCREEN,
);

// ---- the dice
const [LIT, UNLIT] = [0, 1];
export const dBRollItem = component(
  { show: ['lit', 'unlit', 'hidden'] },
  {
    ...decor(
      image(art.softLight).at(85, 85, 250, 250).on('show', LIT),
      image(diceFace(true)).box(0, 0).on('show', LIT),
      image(diceFace(false)).box(0, 0).on('show', UNLIT),
    ),
    nameLab: text('reward', '', 'petal').at(85, 80, 130).on('show', [LIT, UNLIT]),
  },
  { width: 170, height: 170 },
);
export const dBrollView = component(
  {},
  {
    aniShow: holder(MID, 640),
    desLab: text('reward', key('CN_2397'), 'petal').at(MID, 360, 600),
    ...series('item', 0, 6, (i) => use(dBRollItem).at(MID + 200 * ((i % 2) - 0.5), 500 + 200 * Math.floor(i / 2))),
    desLab2: text('label', key('CN_2398'), '#FFFFFF').at(MID, 1060, 600),
    rect: graph(SCREEN.width, SCREEN.height).box(0, 0),
  },
  SCREEN,
);
