// How the people of the garden are drawn: each from two sides, walking towards us and away. The game mirrors both.

import { disc } from '../art/items';
import { inside, lo, plump } from '../art/softShapes';
import { at, each, line, type Shapes, shape } from '../art/svg';
import { head } from './heads';
import { dog, type Look, props, SKIN, sitting } from './wardrobe';

const { PI, sin, cos, abs } = Math;
export const SHADOW = '#2B2118';

/** A bone of a figure: its joint seen from that of its parent, and what is drawn round it. */
export interface Limb {
  name: string;
  x: number;
  y: number;
  /** Lower ones lie behind. */
  depth: number;
  art: Shapes;
  children?: Limb[];
}

/** Somebody as he is seen while he walks down-left (`way` 1) or up-right (-1). */
export interface View {
  look: Look;
  way: number;
  /** How far he is turned from us (radians), and where that leaves his face: from -1 to 1. */
  turned: number;
  side: number;
  ahead: number;
}

/** All that somebody consists of, from the back to the front. */
export function figure(look: Look, way: number): Limb[] {
  const turned = ((way > 0 ? -38 : 142) * PI) / 180;
  const view = { look, way, turned, side: sin(turned), ahead: cos(turned) };
  const all = [...limbs(view), trunk(view), ...head(view), ...(look.dog ? [pet(look.dog, way)] : [])];
  return all.sort((a, b) => a.depth - b.depth);
}

const tube = (tone: string, width: number, length: number) =>
  line(`M0 0V${length}`, lo(tone, 0.2), width) + line(`M-1-.5V${length - 0.5}`, tone, width - 2.5);

/** Legs and arms, with what is held. */
function limbs({ look, way, side, ahead }: View): Limb[] {
  const { skin = SKIN, top, legs = '#6F83C8', shoe = '#9A6242', prop, stout = 0 } = look;
  return [-1, 1].flatMap((d): Limb[] => {
    // The nearer side lies in front.
    const near = -d * side;
    const letter = d < 0 ? 'L' : 'R';
    const shin = tube(legs, 9.5, 12) + at(-way * 2, 12, plump(disc(0, 0, 7.5, 5), shoe, 2));
    const sleeve = tube(top, 9, 11) + at(0, 11, plump(disc(0, 1, 5), skin, 1.5));
    const held = prop && d > 0 ? [{ name: 'prop', x: 0, y: 11, depth: 0, art: props[prop]() }] : [];
    return [
      {
        name: `thigh${letter}`,
        x: d * 4 * ahead,
        y: near - 25,
        depth: near - 4,
        art: tube(legs, 10, 12),
        children: [{ name: `shin${letter}`, x: 0, y: 12, depth: 0, art: shin }],
      },
      {
        name: `upper${letter}`,
        x: d * (12 + stout) * (0.25 * (ahead < 0 ? -1 : 1) + 0.75 * ahead),
        y: near * 2 - 52,
        depth: near < 0 ? -6 : 4 + near,
        art: tube(top, 9.5, 11),
        children: [{ name: `lower${letter}`, x: 0, y: 11, depth: 0, art: sleeve, children: held }],
      },
    ];
  });
}

const bow = (tone: string) =>
  line('M-8-30L6-10M8-30L-6-10', tone, 4) + plump('M0-10C-5-16-11-15-10-9S-5-3 0-8C5-3 9-3 10-9S5-16 0-10Z', tone, 2);

function trunk({ look, way, side, ahead }: View): Limb {
  const { top, stripes, collar, apron, bag, stout = 0, dress = 0, skirt = 0 } = look;
  const width = 13.5 - abs(side) * 1.5 + stout;
  const hem = width + 2.5 + dress;
  const low = 1 + skirt;
  const cloth = `M${-width}-30C${-width}-38 ${width}-38 ${width}-30L${hem} ${low}C${hem} ${low + 5} ${-hem} ${low + 5} ${-hem} ${low}Z`;
  const isBehind = ahead <= -0.5;
  /** On the chest. */
  const bib = (art: string) =>
    isBehind ? '' : `<g transform="translate(${side * 7} 0) scale(${0.6 + 0.4 * ahead} 1)">${art}</g>`;
  const art = [
    plump(cloth, top, 4),
    stripes &&
      inside(
        cloth,
        each([-30, -22, -14, -6, 2], (y) => line(`M-30 ${y}Q0 ${y + 4} 30 ${y}`, stripes, 3.2)),
      ),
    apron &&
      (isBehind
        ? bow(apron)
        : bib(plump(`M-8-23H8L11 ${low - 2}C11 ${low + 2}-11 ${low + 2}-11 ${low - 2}Z`, apron, 2))),
    bag && [
      line(`M${way * (width - 4)}-33L${-way * (width + 1)}-8`, lo(bag, 0.2), 3),
      at(-way * (width + 1), 3, plump(sitting(0, 0, 17, 15, 4), bag, 2.5) + line('M-7-9Q0-3 7-9', lo(bag, 0.25), 2)),
    ],
    collar && bib(plump('M0-27C-4-21-12-22-13-33C-9-38 9-38 13-33C12-22 4-21 0-27Z', collar, 2)),
  ];
  return { name: 'body', x: 0, y: -22, depth: 0, art };
}

/** The dog goes before whoever holds its leash. */
function pet(coat: string, way: number): Limb {
  const { body, head, tail, paw } = dog(coat);
  const part = (name: string, x: number, y: number, art: Shapes): Limb => ({
    name,
    x: x * way,
    y,
    depth: 0,
    art: at(0, 0, art, 1, 0, way),
  });
  return {
    name: 'dog',
    x: -37 * way,
    y: 9 * way,
    depth: 20 * way,
    art: shape(disc(0, 0, 19, 7), SHADOW, 0.14),
    children: [
      part('pawFarL', -6, -10, paw),
      part('pawFarR', 13, -10, paw),
      part('dogTail', 14, -17, tail),
      part('dogBody', 0, 0, body),
      part('pawNearR', -9, -8, paw),
      part('pawNearL', 9, -8, paw),
      part('dogHead', -14, -24, head),
    ],
  };
}
