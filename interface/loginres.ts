import { C, type Hue } from '../content/art/colours';
import type { IconName } from '../content/art/icons';
import * as art from '../content/art/widgets';
import {
  buttonOf,
  component,
  decor,
  graph,
  group,
  image,
  input,
  key,
  LEFT,
  loader,
  progressOf,
  text,
  use,
} from './dsl';
import { faces, onFace, roundButton, roundOf } from './kit/buttons';
import { chip, field, icon } from './kit/marks';

export const packageId = 'jnorwk69';

// ---- what one can do with a plot: round cushions in a ring, each with its word below
const RING = { width: 110, height: 130 };
const ringFace = (name: IconName, hue: Hue = 'cream') => [
  image(art.roundFace(100, hue, '')).box(5, 0),
  icon(name, 66).at(55, 46),
];
/** It loses its colour when the button is off. */
const buttonFace = (name: IconName, hue?: Hue) => {
  const grey = { grayed: true };
  return decor(...ringFace(name, hue).map((part) => part.on('button', { look: [null, null, null, null, grey, grey] })));
};
const word = () => loader(110, 30).at(55, 110);
const ringButton = (name: IconName, words: string, hue?: Hue) =>
  buttonOf(
    {},
    { ...buttonFace(name, hue), ...decor(text('sign', words, 'moss').at(55, 110, 120)), titleLoader: word() },
    RING,
  );
const counted = (name: IconName, words: string, hue?: Hue) =>
  buttonOf(
    {},
    {
      ...buttonFace(name, hue),
      ...decor(text('sign', words, 'moss').at(55, 110, 120)),
      titleLoader: word(),
      lb_count: text('tiny', '', 'honey').at(86, 80, 60),
    },
    RING,
  );
export const btn_shovel = ringButton('shovel', '铲除');
export const btn_shovelAll = ringButton('shovel', '全部铲除', 'honey');
export const btn_speedup = counted('feed', '加速');
export const btn_speedupAll = counted('feed', '全部加速', 'honey');
export const btn_video = counted('video', '免费加速', 'leaf');
export const btn_free_addspeed = ringButton('hourglass', '免费加速', 'leaf');
export const btn_sold_flower = buttonOf(
  {},
  { ...faces('S', 'honey', 150), desLab: onFace(text('name', key('CN_738'), 'honey').at(75, 26, 130)) },
);
const ringText = (name: 'times' | 'time', sign: IconName, words: string) =>
  ({
    ...decor(...ringFace(sign, 'sky')),
    ...decor(text('sign', words, 'moss').at(55, 110, 120)),
    [name]: text('tiny', '', 'sky').at(55, 82, 104),
  }) as Record<typeof name, ReturnType<typeof text>>;
export const c_residue = component({}, ringText('times', 'basket', '剩余收获'), RING);
export const c_timeDown = component({}, ringText('time', 'clock', '成熟时间'), RING);

const RING_VIEW = { width: 560, height: 560, opaque: false };
const place = (k: number) =>
  [
    280 + 200 * Math.sin(((60 * k + 30) * Math.PI) / 180),
    280 - 200 * Math.cos(((60 * k + 30) * Math.PI) / 180),
  ] as const;
export const plant_handle = component(
  {},
  {
    bt_cc: use(btn_shovel).at(...place(1)),
    bt_cc_all: use(btn_shovelAll).at(...place(0)),
    bt_js: use(btn_speedup).at(...place(4)),
    bt_js_all: use(btn_speedupAll).at(...place(5)),
    com_timeDown: use(c_timeDown).at(...place(3)),
    com_residue: use(c_residue).at(...place(2)),
    btn_video: use(btn_video).at(280, 275),
    btn_free_addSpeed: use(btn_free_addspeed).at(280, 275),
  },
  RING_VIEW,
);
export const guild_planting_ope = component(
  {},
  { btn_speed: use(btn_speedup).box(0, 0), btn_clear: use(btn_shovel).box(130, 0) },
);

// ---- the ring of seeds
export const pageNum = component(
  {},
  { ...chip(60, 18, 110), txt_page: text('tiny', '1/1', '#FFFFFF').at(60, 18, 100) },
  { width: 120, height: 36 },
);
export const btn_flower_sort = buttonOf(
  { status: ['amount', 'kind'] },
  { ...decor(image(art.roundFace(60, 'cream', 'sort')).at(44, 44)), ...decor(image(art.redPoint).hidden()) },
  { width: 88, height: 88 },
);
export const plant_page = component(
  {},
  {
    btn_PageLeft: roundButton(60, 'cream', 'left').at(44, 44),
    btn_PageRight: roundButton(60, 'cream', 'right').at(256, 44),
    page: use(pageNum).at(150, 44),
    btn_sort: use(btn_flower_sort).at(344, 44),
  },
  { width: 388, height: 88 },
);
export const plant_grid = component(
  { status: ['flower', 'empty'] },
  {
    ...decor(
      image(art.roundFace(116, 'cream', ''))
        .box(7, 0)
        .on('status', 0),
      image(art.roundFace(60, 'cream', ''))
        .at(65, 62)
        .with({ alpha: 0.6 })
        .on('status', 1),
    ),
    image_loader: loader(96, 96).at(65, 56).on('status', 0),
    lock_icon: icon('lock', 60).at(65, 58).on('status', 0),
    num_txt: text('tiny', '', 'leaf').at(28, 18, 40).on('status', 0),
    name_txt: text('sign', '', 'moss').at(65, 124, 140).on('status', 0),
    // What is in stock: seeds never run out.
    countBg: image(art.badge(C.moss)).at(98, 96, 74, 36).on('status', 0),
    countBag: icon('bag', 28).at(78, 94).on('status', 0),
    count_txt: text('tiny', '', '#FFFFFF').at(109, 96, 42).on('status', 0),
    group_count: group(['countBg', 'countBag', 'count_txt']).on('status', 0),
  },
  { width: 130, height: 146 },
);
export const inputBg = component({}, field(0, 0, 320), { width: 320, height: 72 });
export const plantAllBtn = buttonOf(
  {},
  {
    ...decor(image(art.filterFace(false)).box(0, 16, 230, 57), image(art.tickFace(false)).at(38, 42)),
    icon_selected: image(art.tickFace(true)).at(38, 42),
    img_icon: icon('crown', 40).at(84, 42),
    txt: text('name', key('CN_699'), undefined, LEFT).at(110, 43, 110),
  },
  { width: 230, height: 88 },
);
const slot = (k: number) => {
  const angle = ((-90 + (k + 1) * 45) * Math.PI) / 180;
  return use(plant_grid).box(325 + Math.cos(angle) * 240 - 65, 325 + Math.sin(angle) * 240 - 90);
};
export const plant = component(
  {},
  {
    page: use(plant_page).box(131, 635),
    flowe_0: slot(0),
    flowe_1: slot(1),
    flowe_2: slot(2),
    flowe_3: slot(3),
    flowe_4: slot(4),
    flowe_5: slot(5),
    flowe_6: slot(6),
    flowe_7: slot(7),
    inputBg: use(inputBg).box(45, 740),
    bg_input: graph(320, 72).box(45, 740),
    txt_input: input('搜索花名').box(71, 754, 200, 44),
    btn_search: use(roundOf(60, 'leaf', 'find')).at(326, 774),
    search_gloup: group(['inputBg', 'bg_input', 'txt_input', 'btn_search']),
    btn_plantAll: use(plantAllBtn).at(500, 776),
  },
  { width: 650, height: 820, opaque: false },
);

// ---- over the garden
export const water = buttonOf(
  {},
  {
    ...buttonFace('drop', 'sky'),
    ...decor(icon('crown', 40).at(92, 16), text('sign', key('CN_330'), 'moss').at(55, 110, 120)),
    nameLoader: word(),
  },
  RING,
);
export const harvest = component(
  { type: ['harvest', 'water'] },
  {
    btn_harvest: use(
      buttonOf(
        {},
        { ...buttonFace('basket', 'honey'), ...decor(text('sign', key('CN_745'), 'moss').at(55, 110, 120)) },
        RING,
      ),
    )
      .box(0, 0)
      .on('type', 0),
    water: use(water).box(0, 0).on('type', 1),
  },
  RING,
);
export const watering = progressOf(
  {},
  {
    ...decor(icon('can', 84).at(93, 32), image(art.barTrack(24)).box(28, 70, 130, 24)),
    bar: image(art.barFill(24, 'sky')).box(31, 73, 124, 18),
    lable_txt: text('tiny', '', 'sky').at(93, 82, 120),
  },
  { width: 186, height: 94 },
);
/** The game puts (55, 25) on the bed: the tip of the bubble. */
export const sceneFlowerSold = component(
  {},
  {
    ...decor(image(art.bubble).box(-45, -146, 200, 146), image(art.bubbleTail).box(33, -4)),
    txt_time: text('label').at(55, -114, 180),
    btn_time: use(btn_sold_flower).at(55, -50),
  },
  { width: 110, height: 50 },
);
/** An arrangement in its vase, as one picture over the garden or in a row. */
export const ikeImg = component(
  { type: 2 },
  {
    loader_vase: loader(200, 260).box(0, 0),
    loader_succulent: loader(200, 260).box(0, 0).on('type', 1),
    loader_3: loader(200, 260).box(0, 0),
    loader_2: loader(200, 260).box(0, 0),
    loader_1: loader(200, 260).box(0, 0),
  },
  { width: 200, height: 260 },
);
