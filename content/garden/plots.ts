// The plots, and the small signs that stand about.
import { C, mix } from '../art/colours';
import { disc } from '../art/items';
import { cloud, contact, hi, leaf, lo, plump, upright } from '../art/softShapes';
import { at, each, lettering, line, shape } from '../art/svg';
import { block, flat, footShadow, slab } from './solids';

export const tuft = (x: number, y: number, c = '#8CCB66', k = 1) =>
  at(x, y, leaf(0, 0, -34, 11, c, 3) + leaf(0, 0, 30, 10, c, 3) + leaf(0, 0, 0, 14, c, 3.2), k);
const stone = (x: number, y: number, r: number) =>
  at(x, y, contact(2, 1, r * 1.3) + plump(cloud(0, -r * 0.45, r * 0.8, r * 0.5, 5), '#DAD4C9', 3));
/** A wooden plate with a word, w wide. */
export const plate = (w: number, word: string) =>
  plump(upright(0, 2, w, 30, 12), C.wood, 3) +
  plump(upright(0, -2, w - 10, 22, 8), C.cream, 2) +
  lettering(0, -6, 18, word, C.ink);
/** A sign on a post, w wide; what stands on it is any small drawing. */
export const signpost = (sign: string, w = 44) =>
  contact(4, 8, w * 0.4) +
  line('M0 8V-18', lo(C.wood, 0.3), 7) +
  plump(upright(0, -10, w, w * 0.74, 9), C.wood, 3.5) +
  plump(upright(0, -14, w - 10, w * 0.74 - 9, 6), C.cream, 2) +
  at(0, -14 - w * 0.27, sign);
export const padlock = (open = false) =>
  line(open ? 'M-5-5V-11A5 5 0 0 1 5-12' : 'M-5-4V-7A5 5 0 0 1 5-7V-4', C.soft, 3.4) +
  plump('M-9-4H9V6Q9 10 5 10H-5Q-9 10-9 6Z', C.honey, 2.4) +
  shape(disc(0, 2, 2), lo(C.honey, 0.6));

/** The one bed of the game: 2.2 x 2.2 tiles, two ridges, room for four plants. */
export const bed = (c: string = C.soil) =>
  footShadow(2.3, 2.3, 0.5) +
  slab(block(2.2, 2.2, 0.5), 0, 9, lo(c, 0.12), hi(c, 0.14)) +
  flat(block(1.94, 1.94, 0.38), 8, mix(c, C.bark, 0.75)) +
  each([-0.46, 0.46], (y) => slab(block(1.78, 0.76, 0.36, 0, y), 6, 5, lo(c, 0.22), hi(c, 0.06))) +
  tuft(-43, 17, '#9AD571', 0.8) +
  tuft(41, 18, '#86C562', 0.8);
/** The same place before it is opened: turf. When the player may open it, the soil already shows, and a sign with a lock. */
export const turf = (ready: boolean) =>
  slab(block(2.2, 2.2, 0.5), 0, 4, '#8DBD60', '#A9D67A') +
  tuft(-42, 4, '#7DBB58') +
  tuft(18, -12, '#8CC965') +
  tuft(-6, 26, '#7DBB58') +
  (ready
    ? flat(block(1.5, 1.5, 0.4), 4, lo(C.soil, 0.05)) +
      flat(block(1.36, 1.36, 0.34), 4, hi(C.soil, 0.12)) +
      at(0, 24, signpost(padlock(true), 54))
    : stone(36, 8, 8) + stone(46, 12, 5));
const DROP = 'M0-19C7-10 14-3 14 5C14 13 8 18 0 18S-14 13-14 5C-14-3-7-10 0-19Z';
/** This plot asks for water. */
export const waterHint = () =>
  line(DROP, C.white, 7, '', C.white) + plump(DROP, C.sky, 3.5) + shape(disc(-6, 6, 3, 4.6), C.white, 'opacity=".85"');

/** The land of a plot as a picture: its size, and the middle of the bed in it. */
export const LAND = { width: 142, height: 74, x: 71, y: 37 };
