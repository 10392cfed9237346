// Portraits of the people of the garden, and what is shown of a new place or a new face.
import { people } from '../skeletons/looks';
import { type Look, hats as mapHats, SKIN } from '../skeletons/wardrobe';
import { C } from './colours';
import { HEAD, head } from './icons';
import { disc } from './items';
import { lighting } from './orderScenes';
import type { Picture } from './picture';
import { cloud, hi, inside, lo, plump, posy } from './softShapes';
import { panel } from './surfaces';
import { at, bothSides, each, line, type Shapes, shape } from './svg';
import { burst, ribbon, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const glasses = bothSides((s) => line(disc(s * 15, 8, 11), '#C98A45', 3)) + line('M-4 7H4', '#C98A45', 3);
const tuft = (c: string) => plump('M-15 -38C-20 -54 -4 -60 0 -52C5 -61 20 -54 15 -38Z', c, 3, lo(c, 0.12), c);
const whiskers = plump('M0 17C8 11 20 14 22 21C13 25 5 23 0 21C-5 23-13 25-22 21C-20 14-8 11 0 17Z', '#F6F1EA', 2);
const flower = (c: string) => at(28, -24, posy(13, c));
const band = (c: string) => line('M-39-8C-31-35 31-35 39-8', c, 5.5) + at(24, -25, posy(8, c));
const hats = {
  straw: [
    plump(disc(0, -22, 62, 17), '#F2CE7E', 5),
    plump('M-37-24C-36-60 36-60 37-24C22-15-22-15-37-24Z', '#F7D88F', 5),
  ],
  cap: [plump('M-42-14C-44-56 44-56 42-14C24-22-24-22-42-14Z', C.sky, 5), plump(disc(18, -15, 34, 7), '#5FA9D6', 3)],
  bamboo: plump('M-66-8C-50-22-20-50 0-60C20-50 50-22 66-8C42-22-42-22-66-8Z', '#EFD08A', 5),
};

/** Drawn from how somebody looks on the map, where all things are smaller. */
function faceOf({
  hair,
  cut,
  skin = SKIN,
  top,
  collar,
  stripes,
  hood,
  ears,
  beard,
  hat,
  felt,
  mouth,
  extra,
}: Look): Shapes {
  const isLong = cut === 'tails' || cut === 'long';
  return [
    cut === 'buns' &&
      bothSides(
        (s) => plump(disc(s * 35, -34, 18), hair, 5) + line(`M${s * 20}-24Q${s * 31}-15 ${s * 40}-18`, C.honey, 6),
      ),
    cut === 'curls' && plump(cloud(0, -8, 45, 38, 11), hair, 6, lo(hair), hair),
    cut === 'pony' && plump('M28-28C48-38 56-8 47 28C45 8 40 0 30 0Z', hair, 5),
    ears &&
      hood &&
      bothSides((s) => plump(disc(s * 37, -38, 16), hood, 4) + shape(disc(s * 37, -36, 8), hi(hood, 0.5))),
    head({
      hair: cut === 'bald' ? 'bald' : isLong ? 'bob' : 'crop',
      tone: hair,
      dark: lo(hair),
      coat: { face: top, light: collar ?? hi(top, 0.3) },
      skin,
      shade: lo(skin, 0.16),
      extra: at(0, 6.5, extra, 1.6) + at(0, 19, mouth, 1.75),
    }),
    stripes && each([53, 61], (y) => line(`M-38 ${y + 1}Q0 ${y - 3} 38 ${y + 1}`, stripes, 4)),
    beard && plump('M-30 20C-18 24-10 28 0 28S18 24 30 20C34 44 16 64 0 70C-16 64-34 44-30 20Z', beard, 5),
    hood && inside(`M-99-99H99V99H-99Z${disc(0, 6, 33, 29.5)}`, plump(disc(0, -1, 47, 46), hood, 6)),
    hat && at(0, -20, mapHats[hat](0.3, 1, felt), 1.75),
  ];
}

/** By the names of their looks on the map. The first ones have faces of their own. */
export const FACES: Record<string, Shapes> = {
  ...Object.fromEntries(Object.entries(people).map(([id, look]) => [id, faceOf(look)])),
  npc_01: HEAD.granny,
  npc_02: [tuft('#E08A5A'), head({ hair: 'crop', tone: '#E08A5A', dark: '#B9673B', coat: 'petal' })],
  npc_05: head({ hair: 'bun', tone: '#5C4F69', dark: '#40364B', coat: 'petal', extra: flower(C.petal) }),
  npc_07: head({ hair: 'crop', tone: '#B5613C', dark: '#8C4527', coat: 'leaf', skin: '#F3C39E', shade: '#DFA27A' }),
  npc_08: [
    tuft('#5B4038'),
    head({
      ...({ hair: 'crop', tone: '#5B4038', dark: '#402B25', coat: { face: C.white, light: C.sky } } as const),
      skin: '#E8B48C',
      shade: '#CF9468',
      extra: glasses,
    }),
  ],
  npc_09: [
    head({ hair: 'crop', tone: '#8A4E35', dark: '#683722', coat: 'sky', skin: '#F3C39E', shade: '#DFA27A' }),
    hats.cap,
  ],
  npc_10: head({ hair: 'bob', tone: '#C77B4A', dark: '#9C5A30', coat: 'petal', extra: band(C.petal) }),
  npc_11: [
    head({ hair: 'bob', tone: '#8A5538', dark: '#693C24', coat: 'leaf' }),
    hats.straw,
    at(-26, -24, posy(12, C.cream)),
  ],
  npc_12: head({ hair: 'crop', tone: '#9A6BC0', dark: '#754B98', coat: 'lilac', extra: whiskers }),
  npc_14: [
    head({ hair: 'crop', tone: '#4A3B36', dark: '#332723', coat: 'petal', skin: '#E8B48C', shade: '#CF9468' }),
    hats.bamboo,
  ],
};
/** Faces from the lower edge up; a broad hat needs a smaller one. */
const SIZES: Record<string, number | undefined> = {
  npc_06: 2.55,
  npc_11: 2.45,
  npc_14: 2.35,
  npc_15: 2.5,
  npc_16: 2.7,
  npc_21: 2.85,
};
const CHEST = 62;
const portrait = (id: string): Drawing => {
  const size = SIZES[id] ?? 3;
  return { width: 320, height: 380, draw: () => at(160, 380 - CHEST * size, FACES[id], size) };
};

const words = (text: string): Shapes => {
  const { width, draw } = wordPicture(text, 'petal', 54);
  return at((420 - width) / 2, 6, draw());
};
const sign = (...parts: Shapes[]): Drawing => ({ width: 420, height: 110, room: [0, 4, 0, 12], draw: () => parts });
const sheet: Drawing = {
  width: 530,
  height: 210,
  room: [32, 20, 32, 46],
  draw: () => panel(0, 0, 530, 210),
};

export const rolePictures: Record<string, Drawing> = {
  ...Object.fromEntries(Object.keys(FACES).map((id) => [`role/${id}.png`, portrait(id)])),
  'panelbg/lighting1.png': lighting,
  'panelbg/light.png': { width: burst.width, height: burst.height, draw: () => burst.draw() },
  'panelbg/new_1.png': sheet,
  'panelbg/new_2.png': sheet,
  'paneltitle/title_red2.png': sign(at(0, 0, ribbon.draw(), 0.75)),
  'wordImg/cn/img_newfun.png': sign(at(0, 0, ribbon.draw(), 0.75), words('新地方')),
  'wordImg/cn/img_newrole.png': sign(words('新朋友')),
};
