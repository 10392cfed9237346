// Things, flowers and vases as pictures of their own, by the paths under which the game looks for them.
import { flowerOfKind, vaseChoices, vaseId } from '../tables/flowers';
import { FLOWER_HEADS } from '../tables/profile';
import { TASK_ICONS } from '../tables/tasks';
import { C, HUE, QUALITY } from './colours';
import { packet } from './flowerForms';
import { FLOWERS } from './flowerKinds';
import { head, stemmed } from './flowers';
import { HEAD_FRAMES } from './headFrames';
import { HEAD, icon, head as person } from './icons';
import { ITEMS } from './items';
import { itemsOf, type Picture } from './picture';
import { cell, cushion, glow, veil } from './surfaces';
import { at, each, oval, rect, type Shapes, shape } from './svg';
import { layers, VASES, vase } from './vases';
import { plateLeaves } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

/** Shapes round the middle of a square. */
const square = (size: number, draw: () => Shapes, y = size / 2): Drawing => ({
  width: size,
  height: size,
  draw: () => at(size / 2, y, draw()),
});
/** What stands on the lower edge of its square, for pages where it is looked at. */
const large = (size: number, draw: () => Shapes): Drawing => ({
  width: size,
  height: size,
  draw: () => at(size / 2, size * 0.96, draw(), 1.6),
});
const all = <T>(list: readonly T[], draw: (one: T, i: number) => [path: string, picture: Drawing][]) =>
  Object.fromEntries(list.flatMap(draw));

const phone = () => [
  rect(-26, -44, 52, 88, 12, C.wood),
  rect(-20, -34, 40, 64, 5, '#BFE6F8'),
  oval(0, 37, 4, 4, C.white),
];
/** Rays that turn slowly behind a new level. */
const rays = () =>
  each(12, (i) => at(0, 0, shape('M0 0L-46 -290H46Z', veil(0, 0.55, HUE.honey.light)), 1, (i * 360) / 12));

/** The leafy plate under the title of a dialog. */
const titlePlate: Drawing = {
  width: 376,
  height: 92,
  room: [8, 8, 8, 16],
  draw: () => [
    at(88, 4, plateLeaves.draw(), 1, 0, -1),
    at(288, 4, plateLeaves.draw()),
    cushion(48, 0, 280, 88, 44, 'leaf'),
  ],
};

/** The pictures from which players choose. */
const PEOPLE = [
  HEAD.me,
  HEAD.boy,
  HEAD.girl,
  HEAD.baker,
  HEAD.granny,
  person({ hair: 'bob', tone: '#E9B95C', dark: '#C08A34', coat: 'sky' }),
];
const SKIES = ['#D9F0FB', '#FFE9C9', '#FFE0EA', '#E4F3CF', '#E9E0FA', '#FFF0C2'];

/** An arrangement lies in layers of one size; the small one is for cells. */
const arranged = (name: string, draw: () => Shapes): [path: string, picture: Drawing][] => [
  [`flowerMaker/${name}.png`, { width: 280, height: 300, draw: () => at(140, 286, draw()) }],
  [`ikeIcon/${name}_s.png`, { width: 112, height: 120, draw: () => at(56, 117, draw(), 0.4) }],
];

export const itemPictures: Record<string, Drawing> = {
  ...itemsOf(ITEMS),
  ...all(FLOWERS, (flower, kind) => {
    const id = flowerOfKind(kind);
    return [
      [`flower/icon/${id}.png`, square(112, () => head(flower, 48))],
      [`handbook/flower/${id}fg.png`, large(320, () => stemmed(flower, { size: 60, length: 118, thick: 6 }))],
      [`item/${id}.png`, square(176, () => packet(flower))],
    ];
  }),
  ...all(VASES, (one, i) => {
    const id = vaseId(i);
    const choices = vaseChoices(i);
    let drawn: ReturnType<typeof layers> | undefined;
    const made = () => (drawn ??= layers(i, choices));
    return [
      [`handbook/vase/${id}fs.png`, large(240, () => [vase(one).back, vase(one).front])],
      ...arranged(`${id}`, () => made().vase),
      ...choices.flatMap((flowers, place) =>
        flowers.flatMap((flower, k) => arranged(`${flowerOfKind(flower)}_${id}`, () => made().flowers[place][k])),
      ),
    ];
  }),
  ...all([1, 2, 3, 4, 5], (quality) => [
    [`main/q${quality}.png`, { width: 144, height: 150, draw: () => cell(72, 72, 144, QUALITY[quality]) }],
  ]),
  ...all(PEOPLE, (one, i) => [
    [`main/head_${i + 1}.png`, square(90, () => [rect(-45, -45, 90, 90, 0, SKIES[i]), at(0, 2, one, 0.8)])],
  ]),
  ...all(FLOWER_HEADS, (kind, i) => [
    [
      `main/head_${PEOPLE.length + i + 1}.png`,
      square(90, () => [rect(-45, -45, 90, 90, 0, SKIES[i + 1]), head(FLOWERS[kind], 36)]),
    ],
  ]),
  ...all(Object.entries(HEAD_FRAMES), ([name, art]) =>
    ['main', 'item'].map((folder) => [`${folder}/frame_${name}.png`, square(160, () => at(0, 0, art, 160 / 124))]),
  ),
  ...all(TASK_ICONS, (name) => [[`taskIcon/${name}.png`, square(100, () => icon(name))]]),
  ...all(
    [
      'alert_head',
      'bag_head',
      'title_rob2',
      'title_dadAduror1',
      'title_dadAduror2',
      'title_order',
      'title_blue',
      'title_red1',
      'title_rank',
      'title_rob',
      'title_rob3',
      'title_suit',
      'title_cultiveShop',
      'title_guild1',
      'title_guild3',
      'title_collect',
      'title_train',
      'title_ef1',
      'title_fg1',
      'title_fg2',
      'title_fg3',
      'title_gameclub',
      'title_star',
      'title_star2',
      'title_yellow',
      'title_yellow2',
      'title_halloween',
      'title_hundred',
      'spring_title1',
      'spring_title2',
      ...[1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => `title_chris${i}`),
    ],
    (name) => [[`paneltitle/${name}.png`, titlePlate]],
  ),
  'main/title.png': titlePlate,
  // Tasks that a film ends.
  'taskIcon/-1.png': square(100, () => icon('story')),
  'main/icon_wx.png': square(100, () => icon('chat')),
  'main/icon_ios.png': square(100, phone),
  'panelbg/levelupGlow.png': square(580, rays),
  'panelbg/Light2.png': square(400, () => oval(0, 0, 200, 200, glow('#FFF6B0', 0.9))),
};
