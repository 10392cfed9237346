// Where the members of a guild work together: the houses, and the pots in the greenhouse.
import { house } from '../garden/houses';
import { bush, tree } from '../garden/scenery';
import { C } from './colours';
import { type IconName, icon } from './icons';
import { type Picture, shared } from './picture';
import { cloud, contact, lo, plump, posy, upright } from './softShapes';
import { card, fade, glow } from './surfaces';
import { at, clip, each, lettering, line, oval, rect, type Shapes, shape } from './svg';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

// ---- pots: each level has a finer one
const GLAZES = ['#D98A5B', '#8CC7E8', '#F7A9BE', '#9BD08A', '#B79CED', '#FFC857'];
const POT = { width: 170, height: 150 };
/** Its foot stands at (0, 60), and the earth lies at (0, -46). */
function pot(level: number): Shapes {
  const glaze = GLAZES[level - 1];
  const body = 'M-58 -34C-58 10 -46 44 -36 56H36C46 44 58 10 58 -34Z';
  return [
    contact(0, 60, 56, 9),
    plump(body, glaze, 5),
    clip(`<path d="${body}"/>`, [
      level > 1 && rect(-64, -4, 128, 16 + level, 0, C.cream, 0.85),
      level > 2 && each(5, (i) => at(-44 + i * 22, 5, posy(7, i % 2 ? C.petal : lo(glaze, 0.2)))),
      rect(-48, -40, 14, 96, 7, C.white, 0.35),
    ]),
    plump(upright(0, -28, 138, 25, 10), level > 4 ? C.honey : glaze, 8),
    oval(0, -49, 58, 10, C.soil),
    oval(0, -47, 46, 6, lo(C.soil, 0.3)),
    level > 3 && [-50, 50].map((x) => at(x, -38, posy(11, C.cream, C.honey))),
    level > 5 && at(0, 32, posy(14, C.petal, C.cream)),
  ];
}

// ---- the houses, each with what it is for before its door
const SCENE = { width: 290, height: 270 };
const crate = (x: number, y: number, bloom: string): Shapes => [
  each(3, (i) => at(x - 26 + i * 26, y - 30 - (i % 2) * 10, posy(17, i % 2 ? C.honey : bloom))),
  plump(`M${x - 42} ${y - 16}H${x + 42}L${x + 36} ${y + 22}H${x - 36}Z`, C.wood, 5),
  line(`M${x - 34} ${y + 3}H${x + 34}`, lo(C.wood, 0.35), 4),
];
const HOUSES: readonly (readonly [roof: string, sky: string, before: Shapes])[] = [
  // Donations
  [C.honey, '#FFF0C8', at(92, 208, icon('chest'), 0.98)],
  // The storage
  [C.wood, '#F6E6CC', crate(92, 214, C.coral)],
  // Orders
  [C.petal, '#FFE3EA', at(92, 204, icon('order'), 1.02)],
  // Shared flowers
  [C.lilac, '#EBE2FB', [crate(70, 196, C.petal), crate(118, 222, C.lilac)]],
  // Flowers that the guild buys
  [C.sky, '#DDF1FC', at(92, 206, icon('basket'), 0.98)],
  // The pots
  [C.leaf, '#E2F4D2', [at(64, 202, pot(2), 0.52), at(122, 220, pot(3), 0.52)]],
];
const scene = ([roof, sky, before]: (typeof HOUSES)[number]): Shapes =>
  clip(
    '<rect width="290" height="270" rx="26"/>',
    rect(0, 0, 290, 270, 0, fade(sky, '#FFFDF3')),
    oval(214, 70, 120, 80, glow(C.white, 0.9)),
    each(2, (i) => shape(cloud([52, 244][i], [44, 34][i], 34, 12, 6), C.white, 0.9)),
    oval(145, 250, 240, 92, fade('#CDEBB0', '#A5DA8C')),
    at(30, 168, tree('round', '#8FD07A'), 0.72),
    at(
      192,
      212,
      house({ w: 3.6, d: 3.2, rise: 58, top: roof, left: [['door', 30, C.honey]], right: [['window', 52]] }),
      0.8,
    ),
    at(264, 214, bush('#8FD07A', C.petal, 20)),
    before,
  );

// ---- the greenhouse: two shelves before its windows
const ROOM = { width: 690, height: 1080 };
const SHELVES = [454, 874];
const greenhouse = (): Shapes => [
  rect(0, 0, ROOM.width, ROOM.height, 0, fade('#DDF3FB', '#F6FBE6')),
  each(3, (i) => shape(cloud([120, 380, 600][i], [150, 210, 190][i], 70, 22, 8), C.white, 0.8)),
  oval(345, ROOM.height, 520, 200, '#CDEBB0'),
  each(4, (i) => line(`M${i * 230} 0V${ROOM.height}`, '#FFFDF3', 14)),
  each(4, (i) => line(`M0 ${30 + i * 300}H${ROOM.width}`, '#FFFDF3', 12)),
  SHELVES.map((y) => [
    rect(0, y + 34, ROOM.width, 20, 0, C.ink, 0.1),
    rect(-10, y + 16, ROOM.width + 20, 24, 8, '#B67A45'),
    rect(-10, y, ROOM.width + 20, 26, 8, fade('#F5CE97', '#DFA66B')),
  ]),
];

const six = [1, 2, 3, 4, 5, 6];
const item = (name: IconName): Drawing => ({ width: 112, height: 112, draw: () => at(56, 56, icon(name), 1.06) });
export const guildHousePictures: Record<string, Drawing> = {
  ...Object.fromEntries(six.map((n) => [`guild/guild_build_${n}.png`, { ...SCENE, draw: () => scene(HOUSES[n - 1]) }])),
  ...Object.fromEntries(
    six.map((n) => [`guild/guild_flower_port${n}.png`, { ...POT, draw: () => at(85, 78, pot(n)) }]),
  ),
  'item/guildFunds.png': item('chest'),
  'item/guildExp.png': item('guild'),
  'panelbg/guild_plant_bg.png': { ...ROOM, draw: greenhouse },
  'panelbg/panel.png': { width: 400, height: 72, room: [10, 4, 10, 16], draw: () => card(0, 0, 400, 66, 33) },
};

// ---- orders for flowers in demand
export const demandCard = shared('guild_card_demand', 68, 72, () => card(0, 0, 68, 72, 28, '#FFEAF1', '#EFA5BC'), {
  grid: [32, 32, 32, 36],
  room: [10, 4, 10, 16],
});
export const demandMark = shared('guild_demand', 66, 40, () => [
  rect(0, 0, 66, 40, 20, C.white),
  rect(3, 3, 60, 34, 17, C.berry),
  lettering(33, 28, 21, '热门', C.white),
]);
