// Who lives and walks in the garden. Each figure is drawn twice, walking towards us and away; the game mirrors both.

import type { AnimationFile, BoneFile, BoneTracks } from '../../src/engine/skeletal/skeletonFile';
import { C } from '../art/colours';
import { box, disc, poly } from '../art/items';
import { cloud, hi, inside, lo, plump, posy } from '../art/softShapes';
import { at, bothSides, each, line, type Shapes, shape } from '../art/svg';
import { type DrawnSkeleton, type DrawnSlot, round, through } from './drawing';

const { PI, sin, cos, abs, max } = Math;
const radians = (degrees: number) => (degrees * PI) / 180;
const SKIN = '#FFD9BC';
const EYE = '#4A3328';
const MOUTH = '#B0503F';

type Hat = 'straw' | 'bamboo' | 'cap';
type Prop = 'basket' | 'balloon' | 'flask' | 'brush' | 'paddle' | 'album' | 'scroll';

interface Look {
  skin?: string;
  hair: string;
  cut?: 'short' | 'tuft' | 'tails' | 'bun' | 'long' | 'bald';
  top: string;
  /** How far the skirt stands out. */
  dress?: number;
  collar?: string;
  apron?: string;
  legs?: string;
  shoe?: string;
  hat?: Hat;
  prop?: Prop;
  mouth?: string;
  pin?: string;
  extra?: string;
}

const sitting = (x: number, y: number, w: number, h: number, round: number) => box(x - w / 2, y - h, w, h, round);

const hats: Record<Hat, (side: number, ahead: number) => string> = {
  straw: (side) =>
    plump(disc(0, 0, 36, 13), '#F2CE7E', 4) +
    plump('M-20-2C-20-18-12-23 0-23S20-18 20-2C14 4-14 4-20-2Z', '#F7D88F', 4) +
    shape('M-20-7C-12-1 12-1 20-7V-1C14 5-14 5-20-1Z', C.coral) +
    at(side * -14 - 12, -2, posy(7, C.cream)),
  bamboo: () =>
    plump('M-38 4C-30-2-12-22 0-28C12-22 30-2 38 4C24 14-24 14-38 4Z', '#EFD08A', 5) +
    line('M-19-8Q0-2 19-8', lo('#EFD08A', 0.2), 2.5),
  cap(side, ahead) {
    const dome = plump('M-24 2C-25-15-13-20 0-20S25-15 24 2C14 6-14 6-24 2Z', C.sky, 4);
    const peak = plump(disc(side * 24, 4, 17 - 4 * abs(side), 5), lo(C.sky, 0.12), 2);
    return ahead < -0.1 ? peak + dome : dome + peak;
  },
};

const props: Record<Prop, () => string> = {
  basket: () =>
    shape(cloud(0, 3, 11, 5, 7), C.leaf) +
    at(-7, 1, posy(7, C.petal)) +
    at(6, 0, posy(7, C.cream)) +
    line('M-10 7C-10-6 10-6 10 7', lo(C.wood, 0.25), 3.5) +
    plump(
      poly(
        [
          [-14, 5],
          [14, 5],
          [10, 19],
          [-10, 19],
        ],
        5,
      ),
      C.wood,
      3,
    ),
  balloon: () => line('M0 0C4-30-2-50 2-72', C.cream, 2.5) + plump('M2-72C-18-84-16-112 2-112S22-84 2-72Z', C.coral, 4),
  flask: () =>
    plump('M-4-12H4V-4L11 9C12 13 10 15 7 15H-7C-10 15-12 13-11 9L-4-4Z', '#D5F1FF', 2.5) +
    shape('M-7 3H7L10 9C11 12 9 13 7 13H-7C-9 13-11 12-10 9Z', C.petal) +
    shape(sitting(0, -11, 12, 4, 2), C.white),
  brush: () => line('M0 10V-14', C.wood, 5) + plump('M-6-14H6L4-26C2-30-2-30-4-26Z', C.lilac, 2),
  paddle: () => line('M0 22V-40', C.wood, 5) + plump('M-7-38C-9-56-5-66 0-66S9-56 7-38Z', hi(C.wood, 0.25), 2.5),
  album: () =>
    plump(sitting(0, 14, 24, 28, 5), C.lilac, 3) +
    shape(sitting(-9, 14, 4, 28, 1), lo(C.lilac, 0.3)) +
    at(3, 0, posy(6, C.cream)),
  scroll: () =>
    plump(sitting(0, 8, 18, 24, 4), C.cream, 2) +
    each([-12, 12], (y) => plump(sitting(0, y, 24, 7, 3), C.wood, 1.5)) +
    shape(disc(0, -3, 4), C.coral),
};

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

/** `way` is 1 for a figure that walks down-left, -1 for one that walks up-right. */
function limbs(look: Look, way: number): Limb[] {
  const { skin = SKIN, hair, cut = 'short', top, dress = 0, collar, apron, legs = '#6F83C8', shoe = '#9A6242' } = look;
  const { hat, prop, mouth, pin, extra = '' } = look;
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
    const reach = d * 12 * (0.25 * (ahead < 0 ? -1 : 1) + 0.75 * ahead);
    add(near < 0 ? -6 : 4 + near, `upper${letter}`, reach, near * 2 - 52, tube(top, 9.5, 11), {
      name: `lower${letter}`,
      x: 0,
      y: 11,
      depth: 0,
      art: tube(top, 9, 11) + at(0, 11, plump(disc(0, 1, 5), skin, 1.5)),
      children: held,
    });
  }

  const width = 13.5 - abs(side) * 1.5;
  const hem = width + 2.5 + dress;
  const isBehind = ahead <= -0.5;
  const bib = (art: string) =>
    isBehind ? '' : `<g transform="translate(${side * 7} 0) scale(${0.6 + 0.4 * ahead} 1)">${art}</g>`;
  const bow = (tone: string) =>
    line('M-8-30L6-10M8-30L-6-10', tone, 4) + plump('M0-10C-5-16-11-15-10-9S-5-3 0-8C5-3 9-3 10-9S5-16 0-10Z', tone, 2);
  add(0, 'body', 0, -22, [
    plump(`M${-width}-30C${-width}-38 ${width}-38 ${width}-30L${hem} 1C${hem} 6 ${-hem} 6 ${-hem} 1Z`, top, 4),
    apron && (isBehind ? bow(apron) : bib(plump('M-8-23H8L11-1C11 3-11 3-11-1Z', apron, 2))),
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
  if (hat) add(14, 'hat', 0, -88, hats[hat](side, ahead));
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
const HEAD_PARTS = /^(head|hair|hat|lock)/;
const WAIST = 24;
const NECK = 58;
/** A leading foot comes lower towards us, and higher away from us. */
const ROAD = -14;

/** The angles of the bones in a pose. `odd`: the second step. Degrees with the clock, as drawings are turned. */
function turns(pose: Pose, way: number, odd: boolean): Record<string, number> {
  const angles: Record<string, number> = { waist: -pose.lean * way, neck: pose.head * way };
  for (const letter of ['L', 'R']) {
    const leads = (letter === 'R') !== odd;
    const of = (joint: 'hip' | 'knee' | 'arm' | 'elbow') => pose[joint][leads ? 0 : 1] * way;
    angles[`thigh${letter}`] = of('hip');
    angles[`shin${letter}`] = -of('knee');
    angles[`upper${letter}`] = of('arm');
    angles[`lower${letter}`] = of('elbow');
    // What is held hangs straight.
    if (letter === 'R') angles.prop = -of('arm') - of('elbow');
  }
  angles.lockL = angles.lockR = -pose.tail * way;
  return angles;
}

/** The tracks of one side of the figure through poses. */
function motion(duration: number, sideName: string, way: number, names: string[], poses: [Pose, boolean][]) {
  const tracks: Record<string, BoneTracks> = {};
  const angles = poses.map(([pose, odd]) => turns(pose, way, odd));
  for (const name of ['waist', 'neck', ...names]) {
    if (!(name in angles[0])) continue;
    tracks[`${sideName}_${name}`] = {
      rotate: round(
        duration,
        angles.map((one) => -one[name]),
      ),
    };
  }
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

export function person(look: Look): DrawnSkeleton {
  const bones: BoneFile[] = [{ name: 'root' }];
  const slots: DrawnSlot[] = [
    { name: 'shadow', bone: 'root', pictures: { shadow: shape(disc(4, 0, 21, 9.5), '#2B2118', 0.14) } },
  ];
  const names: string[] = [];
  for (const [sideName, way] of sides) {
    const full = (name: string) => `${sideName}_${name}`;
    bones.push({ name: sideName, parent: 'root' });
    bones.push({ name: full('waist'), parent: sideName, y: WAIST });
    bones.push({ name: full('neck'), parent: full('waist'), y: NECK - WAIST });
    const hang = ({ name, x, y, art, children = [] }: Limb, parent: string, originY: number) => {
      const isLeg = name.startsWith('thigh');
      bones.push({ name: full(name), parent, x, y: -y - originY, ...(isLeg ? { skew: -ROAD } : {}) });
      slots.push({ name: full(name), bone: full(name), pictures: { [name]: art }, isHidden: sideName === 'back' });
      if (!names.includes(name)) names.push(name);
      for (const child of children) hang(child, full(name), 0);
    };
    for (const limb of limbs(look, way)) {
      if (limb.name.startsWith('thigh')) hang(limb, sideName, 0);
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
  const action = (duration: number, [sideName, way]: readonly [string, number], poses: [Pose, boolean][]) => ({
    duration,
    bones: motion(duration, sideName, way, names, poses),
    slots: show(sideName),
  });
  const steps = [false, true].flatMap((odd) => walk.map((pose): [Pose, boolean] => [pose, odd]));
  const rest: [Pose, boolean][] = [
    [still, false],
    [breath, false],
  ];
  const hello = action(IDLE_TIME, sides[0], rest);
  const raised = -150;
  Object.assign(hello.bones, {
    front_upperR: { rotate: through(IDLE_TIME, [0, 4], [0.2, -raised], [0.8, -raised], [1, 4]) },
    front_lowerR: {
      rotate: through(IDLE_TIME, [0, -8], [0.2, 10], [0.35, -30], [0.5, 10], [0.65, -30], [0.8, 10], [1, -8]),
    },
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

const glasses = bothSides((s) => line(disc(s * 9.5, 1, 6.5), '#C98A3C', 2)) + line('M-3 0Q0-2 3 0', '#C98A3C', 2);
const whiskers = plump('M0-3C5-7 11-3 12 1C7 3 3 2 0 1C-3 2-7 3-12 1C-11-3-5-7 0-3Z', '#F6F1EA', 1.5);
const grin = shape('M-5-1H5C5 6-5 6-5-1Z', MOUTH) + shape(sitting(0, 1, 7, 2, 0.5), C.white);

const { cream, white, petal, coral, honey, lilac, leaf, deepLeaf, sky } = C;
/** By the ids of their looks. */
export const people: Record<string, Look> = {
  npc_01: { hair: '#D8D2DF', cut: 'bun', top: lilac, collar: cream, dress: 4, legs: '#F3E3D3', extra: glasses },
  npc_02: { hair: '#E08A5A', cut: 'tuft', top: '#F28F9E', collar: cream, legs: '#6F83C8', prop: 'scroll' },
  npc_03: { hair: '#7A5140', cut: 'tuft', top: '#86CDF3', collar: white, legs: '#5E86C4' },
  npc_04: { hair: '#EFA550', top: honey, collar: '#F28F5E', legs: '#6B9B6A', mouth: grin },
  npc_05: { hair: '#4A3F56', cut: 'bun', top: petal, collar: cream, dress: 5, legs: SKIN, shoe: coral, pin: petal },
  npc_06: { hair: '#4A3F66', cut: 'long', top: coral, collar: cream, dress: 5, legs: SKIN, shoe: petal },
  npc_07: { skin: '#F3C39E', hair: '#B5613C', top: '#8FD0A8', collar: white, legs: '#E9B872', prop: 'balloon' },
  npc_08: {
    skin: '#E8B48C',
    hair: '#5B4038',
    cut: 'tuft',
    top: '#F7F5F2',
    collar: sky,
    dress: 3,
    legs: '#6F83C8',
    extra: glasses,
    prop: 'flask',
  },
  npc_09: { skin: '#F3C39E', hair: '#8A4E35', top: '#86CDF3', collar: white, legs: '#5E86C4', hat: 'cap' },
  npc_10: { hair: '#C77B4A', cut: 'tails', top: '#FFF3DC', apron: petal, legs: '#8A6B9E', shoe: coral },
  npc_11: {
    hair: '#8A5538',
    cut: 'tails',
    top: '#FFF3DC',
    apron: leaf,
    legs: deepLeaf,
    shoe: '#C9694F',
    hat: 'straw',
    prop: 'basket',
  },
  npc_12: {
    hair: '#9A6BC0',
    cut: 'tuft',
    top: '#8E7BC9',
    collar: cream,
    legs: '#5E5488',
    shoe: '#4A3F66',
    mouth: whiskers,
    prop: 'album',
  },
  npc_13: {
    skin: '#F6C9A6',
    hair: '#F6F1EA',
    cut: 'bald',
    top: '#6FB7A6',
    collar: cream,
    legs: '#8A6B58',
    mouth: whiskers,
    prop: 'brush',
  },
  npc_14: {
    skin: '#E8B48C',
    hair: '#4A3B36',
    top: '#F0645A',
    collar: honey,
    legs: '#7A5A48',
    hat: 'bamboo',
    prop: 'paddle',
    mouth: grin,
  },
} as Record<string, Look>;

/** Pulls the carts of the farm fight. */
export const CART_HELPER: Look = {
  hair: '#9A5B3C',
  cut: 'tuft',
  top: '#FFF3DC',
  apron: leaf,
  legs: '#6F83C8',
  shoe: '#C9694F',
  hat: 'straw',
};
