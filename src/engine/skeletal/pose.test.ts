/*
 * Checks the way from a skeleton's file form to corner places, and the reading of an atlas text.
 * One small skeleton serves the pose tests; each adds its own animation, poses it at a time and
 * compares rounded corners or slot states with numbers worked out by hand.
 */
import { expect, it } from 'vitest';
import { createTexture } from '../display/texture';
import { cutRegions, pagesOf, readAtlas } from './atlas';
import { Pose } from './pose';
import { SkeletonData } from './skeletonData';
import type { AnimationFile, SkeletonFile } from './skeletonFile';

/** An arm of two bones; a picture on the upper one, and a net that hangs on both. */
const arm = (animation: Partial<AnimationFile>): SkeletonFile => ({
  bones: [
    { name: 'upper', x: 100 },
    { name: 'lower', parent: 'upper', x: 10, y: 5 },
  ],
  slots: [
    { name: 'sleeve', bone: 'upper', attachment: 'plain', color: 'ff000080' },
    { name: 'skin', bone: 'upper', attachment: 'net', blend: 'add' },
  ],
  skins: {
    default: {
      sleeve: { plain: { x: 5, width: 10, height: 4 }, striped: { region: 'plain' } },
      skin: {
        net: {
          uvs: [0, 0, 1, 0, 1, 1],
          triangles: [0, 1, 2],
          weights: [
            [['upper', 0, 0, 1]],
            [
              ['upper', 20, 0, 0.5],
              ['lower', 10, -5, 0.5],
            ],
            [['lower', 10, -5, 1]],
          ],
        },
      },
    },
    winter: { sleeve: { plain: { width: 20, height: 4 } } },
  },
  animations: { act: { duration: 1000, ...animation } },
});

/**
 * Builds everything anew for each call, so no test sees the pose of another. Regions count as 8 x
 * 8, which matters just for pictures without a size of their own.
 */
function posed(animation: Partial<AnimationFile>, time: number, skin = 'default') {
  const data = new SkeletonData(arm(animation), () => ({ width: 8, height: 8 }));
  const pose = new Pose(data, skin);
  pose.apply(data.actions.get('act'), time);
  const corners = (slot: number) => {
    const into = new Float32Array(pose.slots[slot].attachment!.counts.length * 2);
    pose.corners(pose.slots[slot], into);
    // Without the sign of a zero.
    return [...into].map((value) => Math.round(value * 100) / 100 + 0);
  };
  return { pose, corners };
}

it('places pictures on their bones, y downward', () => {
  // The middle lies at 5 on a bone at 100 and the width is 10, so x runs from 100 to 110; the
  // height of 4 gives -2 to 2.
  expect(posed({}, 0).corners(0)).toEqual([100, -2, 110, -2, 110, 2, 100, 2]);
  const turned = { bones: { upper: { rotate: { frames: [[0, 90]] as [number, number][] } } } };
  // A quarter turn against the clock: what pointed right points up.
  expect(posed(turned, 0).corners(0)).toEqual([98, 0, 98, -10, 102, -10, 102, 0]);
});

it('bends a net between its bones, and moves its corners', () => {
  const bones: AnimationFile['bones'] = {
    lower: {
      rotate: {
        frames: [
          [0, 0],
          [1000, 180],
        ],
      },
    },
  };
  // At rest both holds of the second corner meet at 120, 0, since 10 + 10 is 20 and 5 - 5 is 0 on
  // the upper bone. The weights therefore change nothing yet.
  expect(posed({ bones }, 0).corners(1)).toEqual([100, 0, 120, 0, 120, 0]);
  // Half the way, the lower bone points up: the corner on both lies between the two.
  expect(posed({ bones }, 500).corners(1)).toEqual([100, 0, 117.5, -7.5, 115, -15]);
  // The lower bone goes with the upper one.
  const upper = { rotate: { frames: [[0, 90]] as [number, number][] } };
  // Both bones carry their corners along, so the two holds still agree and the net turns without
  // bending.
  expect(posed({ bones: { upper } }, 0).corners(1)).toEqual([100, 0, 100, -20, 100, -20]);
  const deform = { skin: { deform: { frames: [[0, 1, 2, 0, 0, 0, 3]] as [number, ...number[]][] } } };
  // The first corner moves by 1, 2 and the last by 0, 3. Upward in the file is negative here,
  // hence -2 and -3.
  expect(posed({ slots: deform }, 0).corners(1)).toEqual([101, -2, 120, 0, 120, -3]);
});

it('changes order, picture and colour when their time has come', () => {
  const animation: Partial<AnimationFile> = {
    order: [[400, ['skin', 'sleeve']]],
    slots: {
      sleeve: {
        attachment: [
          [300, 'striped'],
          [600, null],
        ],
        color: {
          frames: [
            [0, 1, 1, 1, 1],
            [1000, 1, 1, 1, 0],
          ],
        },
      },
    },
  };
  // The alpha comes as a percentage: the slot's own 128 / 255, about 0.5, times what the track has
  // at that time.
  const at = (time: number) => {
    const { pose } = posed(animation, time);
    const [sleeve] = pose.slots;
    return [pose.order.join(''), sleeve.attachment?.triangles.length, Math.round(sleeve.colour[3] * 100)];
  };
  // The order turns at 400, the picture changes at 300 and goes at 600. The alpha track stands at
  // 1, 0.5 and 0.3, which gives 50, 25 and 15.
  expect([at(0), at(500), at(700)]).toEqual([
    ['01', 6, 50],
    ['10', 6, 25],
    ['10', undefined, 15],
  ]);
  // The winter picture is 20 wide around the bone itself: 100 - 10 to 100 + 10.
  expect(posed({}, 0, 'winter').corners(0).slice(0, 4)).toEqual([90, -2, 110, -2]);
  // Winter has no net, so the one of the default skin must show.
  expect(posed({}, 0, 'winter').pose.slots[1].attachment).not.toBeNull();
});

it('reads the pages of an atlas, each after an empty line', () => {
  const text = '\na.png\nhead 0 0 8 8\n\nb.png\nlong name 4 2 6 5\n';
  expect(pagesOf(text)).toEqual(['a.png', 'b.png']);
  const pages = new Map(pagesOf(text).map((name) => [name, createTexture({ width: 16, height: 16 })]));
  const regions = cutRegions(readAtlas(text), pages);
  // The name holds a space, so only the last four numbers of the line may be taken for the place.
  const { frame, source } = regions.get('long name')!;
  expect([frame.x, frame.y, frame.width, frame.height]).toEqual([4, 2, 6, 5]);
  expect(source).toBe(pages.get('b.png')!.source);
});
