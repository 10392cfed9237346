// Portraits of the people of the garden, and what is shown of a new place or a new face.
import { C } from './colours';
import { HEAD, head } from './icons';
import { disc } from './items';
import { lighting } from './orderScenes';
import type { Picture } from './picture';
import { plump, posy } from './softShapes';
import { panel } from './surfaces';
import { at, bothSides, line, type Shapes, shape } from './svg';
import { burst, ribbon, wordPicture } from './widgets';

type Drawing = Pick<Picture, 'width' | 'height' | 'room' | 'draw'>;

const glasses = bothSides((s) => line(disc(s * 15, 8, 11), '#C98A45', 3)) + line('M-4 7H4', '#C98A45', 3);
const whiskers = plump('M0 17C8 11 20 14 22 21C13 25 5 23 0 21C-5 23-13 25-22 21C-20 14-8 11 0 17Z', '#F6F1EA', 2);
const flower = (c: string) => at(28, -24, posy(13, c));
const band = (c: string) => shape('M-41-17C-24-9 24-9 41-17V-8C24 0-24 0-41-8Z', c);
const hats = {
  straw: [
    plump(disc(0, -22, 62, 17), '#F2CE7E', 5),
    plump('M-37-24C-36-60 36-60 37-24C22-15-22-15-37-24Z', '#F7D88F', 5),
  ],
  cap: [plump('M-42-14C-44-56 44-56 42-14C24-22-24-22-42-14Z', C.sky, 5), plump(disc(18, -15, 34, 7), '#5FA9D6', 3)],
  bamboo: plump('M-66-8C-50-22-20-50 0-60C20-50 50-22 66-8C42-22-42-22-66-8Z', '#EFD08A', 5),
};

/** By the names of their looks on the map. */
export const FACES: Record<string, Shapes> = {
  npc_01: HEAD.granny,
  npc_02: head({ hair: 'crop', tone: '#E08A5A', dark: '#B9673B', coat: 'petal' }),
  npc_03: HEAD.boy,
  npc_04: head({ hair: 'crop', tone: '#EFA550', dark: '#C27A2E', coat: 'honey' }),
  npc_05: head({ hair: 'bun', tone: '#5C4F69', dark: '#40364B', coat: 'petal', extra: flower(C.petal) }),
  npc_06: head({ hair: 'bob', tone: '#5A4A7A', dark: '#40345C', coat: 'petal', extra: flower(C.cream) }),
  npc_07: head({ hair: 'crop', tone: '#B5613C', dark: '#8C4527', coat: 'leaf', skin: '#F3C39E', shade: '#DFA27A' }),
  npc_08: head({
    ...({ hair: 'crop', tone: '#5B4038', dark: '#402B25', coat: 'sky' } as const),
    skin: '#E8B48C',
    shade: '#CF9468',
    extra: glasses,
  }),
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
  npc_13: head({ hair: 'crop', tone: '#F6F1EA', dark: '#D8CFC4', coat: 'leaf', extra: whiskers }),
  npc_14: [
    head({ hair: 'crop', tone: '#4A3B36', dark: '#332723', coat: 'petal', skin: '#E8B48C', shade: '#CF9468' }),
    hats.bamboo,
  ],
};
/** Faces from the lower edge up; a broad hat needs a smaller one. */
const SIZES: Record<string, number | undefined> = { npc_11: 2.45, npc_14: 2.35 };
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
