// How the people of the garden walk, stand and wave.

import type { AnimationFile, BoneFile, BoneTracks } from '../../src/engine/skeletal/skeletonFile';
import { disc } from '../art/items';
import { shape } from '../art/svg';
import { type DrawnSkeleton, type DrawnSlot, round, through } from './drawing';
import { figure, type Limb, SHADOW } from './figure';
import { type Look, STEADY } from './wardrobe';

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
    for (const limb of figure(look, way)) {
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
