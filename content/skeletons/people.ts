// Who lives and walks in the garden. Each figure is drawn twice, walking towards us and away; the game mirrors both.

import type { AnimationFile, BoneFile, BoneTracks } from '../../src/engine/skeletal/skeletonFile';
import { C } from '../art/colours';
import { disc, poly } from '../art/items';
import { cloud, hi, inside, lo, plump, posy } from '../art/softShapes';
import { at, each, line, type Shapes, shape } from '../art/svg';
import { type DrawnSkeleton, type DrawnSlot, round, through } from './drawing';
import { dog, hats, type Look, MOUTH, props, SKIN, STEADY, sitting } from './wardrobe';

const { PI, sin, cos, abs, max } = Math;
const radians = (degrees: number) => (degrees * PI) / 180;
const EYE = '#4A3328';
const SHADOW = '#2B2118';

const SKULL = 'M-24-3C-24-17-14-24 0-24S24-17 24-3C24 11 14 19 0 19S-24 11-24-3Z';

/** A bone of a figure: its joint seen from that of its parent, and what is drawn round it. */
interface Limb {
  name: string;
  x: number;
  y: number;
  /** Lower ones lie behind. */
  depth: number;
  art: Shapes;
  children?: Limb[];
}

const tube = (tone: string, width: number, length: number) =>
  line(`M0 0V${length}`, lo(tone, 0.2), width) + line(`M-1-.5V${length - 0.5}`, tone, width - 2.5);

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

/** `way` is 1 for a figure that walks down-left, -1 for one that walks up-right. */
function limbs(look: Look, way: number): Limb[] {
  const { skin = SKIN, hair, cut = 'short', top, dress = 0, collar, apron, legs = '#6F83C8', shoe = '#9A6242' } = look;
  const { hat, prop, mouth, pin, extra = '', stout = 0, skirt = 0, stripes, bag, hood, beard } = look;
  const turned = radians(way > 0 ? -38 : 142);
  const [side, ahead] = [sin(turned), cos(turned)];
  const isBald = cut === 'bald';
  const list: Limb[] = [];
  const add = (depth: number, name: string, x: number, y: number, art: Shapes, ...children: Limb[]) =>
    list.push({ name, x, y, depth, art, children });

  for (const d of [-1, 1]) {
    // The nearer side lies in front.
    const near = -d * side;
    const letter = d < 0 ? 'L' : 'R';
    const held: Limb[] = prop && d > 0 ? [{ name: 'prop', x: 0, y: 11, depth: 0, art: props[prop]() }] : [];
    const foot = at(-way * 2, 12, plump(disc(0, 0, 7.5, 5), shoe, 2));
    add(near - 4, `thigh${letter}`, d * 4 * ahead, near - 25, tube(legs, 10, 12), {
      name: `shin${letter}`,
      x: 0,
      y: 12,
      depth: 0,
      art: tube(legs, 9.5, 12) + foot,
    });
    const reach = d * (12 + stout) * (0.25 * (ahead < 0 ? -1 : 1) + 0.75 * ahead);
    add(near < 0 ? -6 : 4 + near, `upper${letter}`, reach, near * 2 - 52, tube(top, 9.5, 11), {
      name: `lower${letter}`,
      x: 0,
      y: 11,
      depth: 0,
      art: tube(top, 9, 11) + at(0, 11, plump(disc(0, 1, 5), skin, 1.5)),
      children: held,
    });
  }

  const width = 13.5 - abs(side) * 1.5 + stout;
  const hem = width + 2.5 + dress;
  const isBehind = ahead <= -0.5;
  const bib = (art: string) =>
    isBehind ? '' : `<g transform="translate(${side * 7} 0) scale(${0.6 + 0.4 * ahead} 1)">${art}</g>`;
  const bow = (tone: string) =>
    line('M-8-30L6-10M8-30L-6-10', tone, 4) + plump('M0-10C-5-16-11-15-10-9S-5-3 0-8C5-3 9-3 10-9S5-16 0-10Z', tone, 2);
  const low = 1 + skirt;
  const cloth = `M${-width}-30C${-width}-38 ${width}-38 ${width}-30L${hem} ${low}C${hem} ${low + 5} ${-hem} ${low + 5} ${-hem} ${low}Z`;
  add(0, 'body', 0, -22, [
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
  ]);

  // The head is a ball: everything on it sits at an angle and slides along when the figure turns.
  const heading = turned - 0.25 * sin(2 * turned) - 0.22 * side ** 3;
  const across = (degrees: number) => 23 * sin(heading + radians(degrees));
  const facing = (degrees: number) => cos(heading + radians(degrees));
  const gloss = hi(hair, 0.22);
  const on = (degrees: number, y: number, art: string) =>
    facing(degrees) > 0.12
      ? `<g transform="translate(${across(degrees) * 0.94} ${y}) scale(${max(0.45, facing(degrees))} 1)">${art}</g>`
      : '';
  const lock = (degrees: number, y: number, art: string, far = 1.05) =>
    add(facing(degrees) > 0.05 ? 12 : -8, degrees < 0 ? 'lockL' : 'lockR', across(degrees) * far, y - 74, art);
  const tail = plump('M-6-5C2-10 9-2 7 8C6 16 3 22 0 25C-5 20-9 6-6-5Z', hair, 3) + shape(disc(0, -3, 5, 3.5), C.coral);
  if (cut === 'buns') {
    const knot = plump(disc(0, 0, 10.5), hair, 3) + line('M-6 7Q0 11 6 7', C.honey, 3.5);
    for (const degrees of [-82, 82]) lock(degrees, -20, knot, 0.95);
  }
  if (cut === 'pony') lock(180, -9, plump('M-7-6C4-14 16-6 15 8C14 20 8 28 2 33C0 22-10 8-7-6Z', hair, 3), 1.35);
  if (cut === 'curls') lock(180, -3, plump(cloud(0, 0, 27, 24, 10), hair, 5, lo(hair), hair), 0.1);
  if (cut === 'tails') for (const degrees of [-100, 100]) lock(degrees, 6, tail);
  if (cut === 'bun') lock(180, -18, plump(disc(0, -4, 11, 10), hair, 3) + (pin ? at(9, 0, posy(6, pin, C.cream)) : ''));
  if (cut === 'long') {
    const mane = 'M-24-6C-27 14-26 24-20 27C-12 31 12 31 20 27C26 24 27 14 24-6C20-20-20-20-24-6Z';
    lock(180, 0, plump(mane, hair, 4, lo(hair), hair), 0.1);
  }
  const eye = shape(disc(0, 0, 3.2, 4.4), EYE) + shape(disc(-0.9, -1.6, 1.3), C.white);
  const brow = line('M-3.5 .8Q0-1.6 3.5 .4', lo(isBald ? '#C9C0B4' : hair, 0.2), 2.2);
  const cheek = shape(disc(0, 0, 4.8, 3.3), C.petal, 0.5);
  add(
    8,
    'head',
    0,
    -74,
    inside(
      SKULL,
      plump(SKULL, skin, 4),
      shape('M-30 9C-10 22 12 20 30 0V30H-30Z', lo(skin, 0.1)),
      each([-24, 24], (degrees) => on(degrees, 1, eye) + on(degrees, -7, brow)),
      each([-47, 47], (degrees) => on(degrees, 8, cheek)),
      on(0, 9, mouth ?? line('M-3.4 0Q0 3.6 3.4 0', MOUTH, 2.2)),
      on(0, 0, extra),
    ),
  );

  // Hair is the same ball with a window for the face, and round curls over the forehead.
  const edge = (degrees: number) => {
    const angle = heading + radians(degrees);
    return abs(angle) > PI / 2 ? (angle > 0 ? 40 : -40) : across(degrees);
  };
  const frame = [
    [edge(-70), -9],
    [edge(70), -9],
    [edge(70), 30],
    [edge(-70), 30],
  ];
  const face = facing(0) > -0.7 ? poly(frame, 10) : '';
  const curls = (angles: number[], y: number, radius: number) =>
    each(
      angles.filter((degrees) => facing(degrees) > -0.3),
      (degrees) => shape(disc(across(degrees), y, radius, radius * 0.9), hair),
    );
  add(9, 'hair', 0, -74, [
    inside(
      SKULL,
      isBald
        ? curls([-95, 95, 140, 180, -140], 5, 9.5)
        : inside(`M-99-99H99V99H-99Z${face}`, plump(SKULL, hair, 4, lo(hair), gloss)) +
            curls([-62, -28, 8, 40, 70, 120, 180, 240], cut === 'long' ? -12 : -14, 11),
      !isBald && shape('M-17-14C-12-20-5-21 0-20.5C-6-18-10-16-13-11C-15-10-18-12-17-14Z', hi(hair, 0.3)),
    ),
    cut === 'tuft' && plump('M-9-20C-12-30-2-33 0-28C3-34 12-31 9-20Z', hair, 2.5, lo(hair), gloss),
  ]);
  const long = 'M-14 0C-8-3-4 3 0 3S8-3 14 0C17 12 8 27 0 31C-8 27-17 12-14 0Z';
  if (beard && face) add(10, 'beard', across(0) * 0.8, -66, plump(long, beard, 3));
  if (hood) {
    // Some of the hair looks out.
    const opening = face && disc(across(0) * 0.75, 4, 18.5, 17.5);
    const ear = plump(disc(0, 0, 8.5), hood, 2.5) + (face && shape(disc(0, 1, 4.5), hi(hood, 0.5)));
    if (look.ears) add(7, 'ears', 0, -74, at(-19, -22, ear) + at(19, -22, ear));
    add(13, 'hood', 0, -74, inside(`M-99-99H99V99H-99Z${opening}`, at(0, 0, plump(SKULL, hood, 3.5), 1.2)));
  }
  if (hat) add(14, 'hat', 0, -88, hats[hat](side, ahead, look.felt));
  if (look.dog) list.push(pet(look.dog, way));
  return list.sort((a, b) => a.depth - b.depth);
}

/**
 * One step of a walk in four poses; the second step is the same with the sides exchanged. Degrees from hanging straight,
 * for the leg that leads and the other one; the arms swing against them. Forward is positive.
 */
interface Pose {
  hip: [number, number];
  knee: [number, number];
  arm: [number, number];
  elbow: [number, number];
  lean: number;
  rise: number;
  head: number;
  tail: number;
}
const walk: Pose[] = [
  { hip: [28, -24], knee: [0, 14], arm: [-26, 28], elbow: [8, 26], lean: 4, rise: -2.8, head: -2, tail: 8 },
  { hip: [36, -26], knee: [40, 46], arm: [-18, 20], elbow: [10, 20], lean: 6, rise: -3.2, head: 3, tail: 4 },
  { hip: [6, 14], knee: [8, 62], arm: [2, 0], elbow: [12, 14], lean: 3, rise: 0, head: 1, tail: -7 },
  { hip: [-10, 34], knee: [4, 40], arm: [18, -16], elbow: [18, 10], lean: 2, rise: 0.6, head: -3, tail: -3 },
];
const still: Pose = { hip: [3, -3], knee: [2, 2], arm: [-4, 5], elbow: [8, 10], lean: 0, rise: 0, head: 0, tail: 0 };
const breath: Pose = { ...still, arm: [-7, 8], rise: 1.2, head: 2 };

const WALK_TIME = 960;
const IDLE_TIME = 2000;
const HEAD_PARTS = /^(head|hair|hat|lock|beard|hood|ears)/;
const STANDING = /^(thigh|dog)/;
const WAIST = 24;
const NECK = 58;
/** A leading foot comes lower towards us, and higher away from us. */
const ROAD = -14;

/** The angles of the bones in a pose. `odd`: the second step. Degrees with the clock, as drawings are turned. */
function turns(pose: Pose, way: number, odd: boolean, steady: string): Record<string, number> {
  const angles: Record<string, number> = { waist: -pose.lean * way, neck: pose.head * way };
  for (const letter of ['L', 'R']) {
    const leads = (letter === 'R') !== odd;
    const of = (joint: 'hip' | 'knee' | 'arm' | 'elbow') =>
      pose[joint][leads ? 0 : 1] * way * (joint === 'arm' && letter === steady ? 0.2 : 1);
    angles[`thigh${letter}`] = of('hip');
    angles[`shin${letter}`] = -of('knee');
    angles[`pawFar${letter}`] = angles[`pawNear${letter}`] = of('hip') * 0.8;
    angles[`upper${letter}`] = of('arm');
    angles[`lower${letter}`] = of('elbow');
    // What is held hangs straight.
    if (letter === 'R') angles.prop = -of('arm') - of('elbow');
  }
  angles.lockL = angles.lockR = -pose.tail * way;
  angles.dogHead = pose.head * 2 * way;
  return angles;
}

/** The tracks of one side of the figure through poses. */
function motion(
  duration: number,
  [sideName, way]: readonly [string, number],
  names: string[],
  steady: string,
  poses: [Pose, boolean][],
) {
  const tracks: Record<string, BoneTracks> = {};
  const angles = poses.map(([pose, odd]) => turns(pose, way, odd, steady));
  for (const name of ['waist', 'neck', ...names]) {
    if (!(name in angles[0])) continue;
    tracks[`${sideName}_${name}`] = {
      rotate: round(
        duration,
        angles.map((one) => -one[name]),
      ),
    };
  }
  if (names.includes('dogTail'))
    tracks[`${sideName}_dogTail`] = { rotate: round(duration, [-16, 16, -16, 16, -16, 16]) };
  tracks[sideName] = {
    move: round(
      duration,
      poses.map(([{ rise }]) => [0, rise]),
    ),
  };
  return tracks;
}

const sides = [
  ['front', 1],
  ['back', -1],
] as const;

const scaled = (size: number) => (size === 1 ? {} : { scaleX: size, scaleY: size });

export function person(look: Look): DrawnSkeleton {
  const { size = 1, prop } = look;
  const bones: BoneFile[] = [{ name: 'root', ...scaled(size) }];
  // The arm that hardly swings.
  const steady = look.dog ? 'L' : STEADY.includes(prop) ? 'R' : '';
  const slots: DrawnSlot[] = [
    { name: 'shadow', bone: 'root', pictures: { shadow: shape(disc(4, 0, 21, 9.5), SHADOW, 0.14) } },
  ];
  const names: string[] = [];
  for (const [sideName, way] of sides) {
    const full = (name: string) => `${sideName}_${name}`;
    bones.push({ name: sideName, parent: 'root' });
    bones.push({ name: full('waist'), parent: sideName, y: WAIST });
    bones.push({ name: full('neck'), parent: full('waist'), y: NECK - WAIST, ...scaled(size < 1 ? 0.94 / size : 1) });
    const hang = ({ name, x, y, art, children = [] }: Limb, parent: string, originY: number) => {
      const isLeg = name.startsWith('thigh');
      bones.push({ name: full(name), parent, x, y: -y - originY, ...(isLeg ? { skew: -ROAD } : {}) });
      slots.push({ name: full(name), bone: full(name), pictures: { [name]: art }, isHidden: sideName === 'back' });
      if (!names.includes(name)) names.push(name);
      for (const child of children) hang(child, full(name), 0);
    };
    for (const limb of limbs(look, way)) {
      if (STANDING.test(limb.name)) hang(limb, sideName, 0);
      else if (HEAD_PARTS.test(limb.name)) hang(limb, full('neck'), NECK);
      else hang(limb, full('waist'), WAIST);
    }
  }

  const show = (sideName: string): AnimationFile['slots'] =>
    Object.fromEntries(
      slots
        .filter(({ name }) => name !== 'shadow')
        .map(({ name, pictures }) => {
          const isShown = name.startsWith(sideName);
          return [name, { attachment: [[0, isShown ? Object.keys(pictures)[0] : null]] }];
        }),
    );
  const action = (duration: number, from: (typeof sides)[number], poses: [Pose, boolean][]) => ({
    duration,
    bones: motion(duration, from, names, steady, poses),
    slots: show(from[0]),
  });
  const steps = [false, true].flatMap((odd) => walk.map((pose): [Pose, boolean] => [pose, odd]));
  const rest: [Pose, boolean][] = [
    [still, false],
    [breath, false],
  ];
  const hello = action(IDLE_TIME, sides[0], rest);
  // With the free hand.
  const [hand, out, raised] = prop ? ['L', -1, 112] : ['R', 1, 128];
  const wave = (...frames: [number, number][]) => ({
    rotate: through(IDLE_TIME, ...frames.map(([share, angle]) => [share, angle * out] as const)),
  });
  Object.assign(hello.bones, {
    [`front_upper${hand}`]: wave([0, 4], [0.2, raised], [0.8, raised], [1, 4]),
    [`front_lower${hand}`]: wave([0, -8], [0.2, 10], [0.35, -30], [0.5, 10], [0.65, -30], [0.8, 10], [1, -8]),
  });
  return {
    bones,
    slots,
    animations: {
      idle: action(IDLE_TIME, sides[0], rest),
      idle2: action(IDLE_TIME, sides[1], rest),
      idle3: hello,
      walk: action(WALK_TIME, sides[0], steps),
      walk2: action(WALK_TIME, sides[1], steps),
    },
  };
}
