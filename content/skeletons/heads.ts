// The heads of the people: a ball, on which everything sits at an angle and slides along when the figure turns.

import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import { cloud, hi, inside, lo, plump, posy } from '../art/softShapes';
import { at, each, line, type Shapes, shape } from '../art/svg';
import type { Limb, View } from './figure';
import { hats, type Look, MOUTH, SKIN } from './wardrobe';

const { PI, sin, cos, abs, max } = Math;
const radians = (degrees: number) => (degrees * PI) / 180;
const EYE = '#4A3328';
const BALL = 'M-24-3C-24-17-14-24 0-24S24-17 24-3C24 11 14 19 0 19S-24 11-24-3Z';
/** How high it is over the ground. */
const HEIGHT = 74;
/** All but what the outline holds. */
const outside = (outline: string, ...body: Shapes[]) => inside(`M-99-99H99V99H-99Z${outline}`, ...body);

/** Where things are on the ball, by their angle from the nose (degrees). */
function ballOf({ turned, side }: View) {
  const heading = turned - 0.25 * sin(2 * turned) - 0.22 * side ** 3;
  const across = (degrees: number) => 23 * sin(heading + radians(degrees));
  /** 1 in the middle, and less than 0 on the far side. */
  const facing = (degrees: number) => cos(heading + radians(degrees));
  return {
    across,
    facing,
    /** Across, or far outside when it lies behind. */
    edge(degrees: number) {
      const angle = heading + radians(degrees);
      return abs(angle) > PI / 2 ? (angle > 0 ? 40 : -40) : across(degrees);
    },
    /** Draws something on the side that is seen. */
    on: (degrees: number, y: number, art: string) =>
      facing(degrees) > 0.12
        ? `<g transform="translate(${across(degrees) * 0.94} ${y}) scale(${max(0.45, facing(degrees))} 1)">${art}</g>`
        : '',
  };
}
type Ball = ReturnType<typeof ballOf>;

const part = (name: string, depth: number, art: Shapes, x = 0, y = 0): Limb => ({ name, x, y: y - HEIGHT, depth, art });

interface Lock {
  angles: number[];
  y: number;
  /** How far from the middle of the head: 1 is its surface. */
  far: number;
  art: string;
}
/** Hair that hangs free, by its cut. */
const LOCKS: Partial<Record<NonNullable<Look['cut']>, (look: Look) => Lock>> = {
  buns: ({ hair }) => ({
    angles: [-82, 82],
    y: -20,
    far: 0.95,
    art: plump(disc(0, 0, 10.5), hair, 3) + line('M-6 7Q0 11 6 7', C.honey, 3.5),
  }),
  pony: ({ hair }) => ({
    angles: [180],
    y: -9,
    far: 1.35,
    art: plump('M-7-6C4-14 16-6 15 8C14 20 8 28 2 33C0 22-10 8-7-6Z', hair, 3),
  }),
  curls: ({ hair }) => ({
    angles: [180],
    y: -3,
    far: 0.1,
    art: plump(cloud(0, 0, 27, 24, 10), hair, 5, lo(hair), hair),
  }),
  tails: ({ hair }) => ({
    angles: [-100, 100],
    y: 6,
    far: 1.05,
    art: plump('M-6-5C2-10 9-2 7 8C6 16 3 22 0 25C-5 20-9 6-6-5Z', hair, 3) + shape(disc(0, -3, 5, 3.5), C.coral),
  }),
  bun: ({ hair, pin }) => ({
    angles: [180],
    y: -18,
    far: 1.05,
    art: plump(disc(0, -4, 11, 10), hair, 3) + (pin ? at(9, 0, posy(6, pin, C.cream)) : ''),
  }),
  long: ({ hair }) => ({
    angles: [180],
    y: 0,
    far: 0.1,
    art:
      plump(
        'M-24-6C-27 14-26 22-21 27Q-16 32-11 28Q-5 33 0 29Q5 33 11 28Q16 32 21 27C26 22 27 14 24-6C20-20-20-20-24-6Z',
        hair,
        4,
        lo(hair),
        hair,
      ) + line('M-10-8Q-14 12-11 26M1-8Q-1 12 0 27M11-8Q14 12 11 26', lo(hair, 0.12), 2),
  }),
};
function locks(look: Look, { across, facing }: Ball): Limb[] {
  const lock = LOCKS[look.cut ?? 'short']?.(look);
  if (!lock) return [];
  const { angles, y, far, art } = lock;
  return angles.map((degrees) =>
    part(degrees < 0 ? 'lockL' : 'lockR', facing(degrees) > 0.05 ? 12 : -8, art, across(degrees) * far, y),
  );
}

function face({ skin = SKIN, hair, cut, mouth, extra = '' }: Look, { on }: Ball): Limb {
  const eye = shape(disc(0, 0, 3.2, 4.4), EYE) + shape(disc(-0.9, -1.6, 1.3), C.white);
  const brow = line('M-3.5 .8Q0-1.6 3.5 .4', lo(cut === 'bald' ? '#C9C0B4' : hair, 0.2), 2.2);
  const cheek = shape(disc(0, 0, 4.8, 3.3), C.petal, 0.5);
  const art = inside(
    BALL,
    plump(BALL, skin, 4),
    shape('M-30 9C-10 22 12 20 30 0V30H-30Z', lo(skin, 0.1)),
    each([-24, 24], (degrees) => on(degrees, 1, eye) + on(degrees, -7, brow)),
    each([-47, 47], (degrees) => on(degrees, 8, cheek)),
    on(0, 9, mouth ?? line('M-3.4 0Q0 3.6 3.4 0', MOUTH, 2.2)),
    on(0, 0, extra),
  );
  return part('head', 8, art);
}

/** The same ball with a window for the face, and round curls over the forehead. */
function hairOf({ hair, cut }: Look, { across, facing }: Ball, window: string): Limb {
  const gloss = hi(hair, 0.22);
  const curls = (angles: number[], y: number, radius: number) =>
    each(
      angles.filter((degrees) => facing(degrees) > -0.3),
      (degrees) => shape(disc(across(degrees), y, radius, radius * 0.9), hair),
    );
  if (cut === 'bald') return part('hair', 9, inside(BALL, curls([-95, 95, 140, 180, -140], 5, 9.5)));
  return part('hair', 9, [
    inside(
      BALL,
      outside(window, plump(BALL, hair, 4, lo(hair), gloss)),
      curls([-62, -28, 8, 40, 70, 120, 180, 240], cut === 'long' ? -12 : -14, 11),
      shape('M-17-14C-12-20-5-21 0-20.5C-6-18-10-16-13-11C-15-10-18-12-17-14Z', hi(hair, 0.3)),
    ),
    cut === 'tuft' && plump('M-9-20C-12-30-2-33 0-28C3-34 12-31 9-20Z', hair, 2.5, lo(hair), gloss),
  ]);
}

/** A scarf or a hood, out of which some of the hair looks. */
function hoodOf(tone: string, hasEars: boolean | undefined, { across }: Ball, isSeen: boolean): Limb[] {
  const opening = isSeen ? disc(across(0) * 0.75, 4, 18.5, 17.5) : '';
  const ear = plump(disc(0, 0, 8.5), tone, 2.5) + (isSeen ? shape(disc(0, 1, 4.5), hi(tone, 0.5)) : '');
  const hood = part('hood', 13, outside(opening, at(0, 0, plump(BALL, tone, 3.5), 1.2)));
  return hasEars ? [part('ears', 7, at(-19, -22, ear) + at(19, -22, ear)), hood] : [hood];
}

export function head(view: View): Limb[] {
  const { look, side, ahead } = view;
  const { hood, beard, hat, felt } = look;
  const ball = ballOf(view);
  const { across, edge, facing } = ball;
  const isSeen = facing(0) > -0.7;
  const [from, to] = [edge(-70), edge(70)];
  const corners = [
    [from, -9],
    [to, -9],
    [to, 30],
    [from, 30],
  ];
  const long = 'M-14 0C-8-3-4 3 0 3S8-3 14 0C17 12 8 27 0 31C-8 27-17 12-14 0Z';
  return [
    ...locks(look, ball),
    face(look, ball),
    hairOf(look, ball, isSeen ? poly(corners, 10) : ''),
    ...(beard && isSeen ? [part('beard', 10, plump(long, beard, 3), across(0) * 0.8, 8)] : []),
    ...(hood ? hoodOf(hood, look.ears, ball, isSeen) : []),
    ...(hat ? [part('hat', 14, hats[hat](side, ahead, felt), 0, -14)] : []),
  ];
}
