/*
 * Plays avatars of every type from small files kept in memory and checks their times, corners,
 * pictures and callbacks. `startFrames` gets the table `files` before each test, and `pass` lets a
 * number of milliseconds go by. One skeleton serves the three skeletal types, and the clip is made
 * to last as long as its slow action, so one test can run them all with the same times. The tests
 * further down cover the clock alone, the steered players, the choice of a clip's frame and the
 * shaking of nodes.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { EngineCustomSpriteSheet } from '../../src/core/framework/assets/engineCustomSpriteSheet';
import { Sprite } from '../../src/engine/display/sprite';
import { stage } from '../../src/engine/display/stage';
import { createTexture } from '../../src/engine/display/texture';
import { Pose } from '../../src/engine/skeletal/pose';
import type { SkeletonFile } from '../../src/engine/skeletal/skeletonFile';
import { endFrames, pass, startFrames } from '../../test/frames';
import { AnimationMgr } from './animationMgr';
import { AnimationUtil } from './animationUtil';
import { AnimatorBase } from './animatorBase';
import { AvatarHost, type AvatarType } from './avatarHost';
import { MovieClipAnimatorClip } from './movieClipAnimatorClip';
import { SKAnimation, SpineAnimation } from './steeredPlayers';

/**
 * Both slots draw the region `body`, four corners each: 8 with both shown, 4 corners and 2
 * triangles once `hat` is hidden.
 */
const skeleton: SkeletonFile = {
  bones: [{ name: 'root' }],
  slots: [
    { name: 'body', bone: 'root', attachment: 'body' },
    { name: 'hat', bone: 'root', attachment: 'hat' },
  ],
  skins: { default: { body: { body: {} }, hat: { hat: { region: 'body' } } } },
  animations: { slow: { duration: 2000 }, quick: { duration: 300 } },
};
/**
 * The 500 differs on purpose from the 2000 of `slow`: the tests expect a total of 2000, so the
 * skeleton's own duration must win.
 */
const anims = [{ animName: 'go', realAnimName: 'slow', duration: 500 }];
const sheet = { file: 'doll.png', frames: { body: { x: 0, y: 0, w: 4, h: 4 } } };
/**
 * Two frames at one a second last 2000 ms, the same as `slow`.
 */
const clip = { atlasPath: 'clip.atlas', frames: [{ texName: 'body', a: 2, tx: 7 }, { texName: 'body' }], frameRate: 1 };
const page = () => createTexture({ width: 8, height: 8 });
/**
 * Functions, so that a file is made only when asked for. An entry can therefore call another
 * through `files`, which doesn't exist yet while this object is being built.
 */
const files: Record<string, () => unknown> = {
  'spn.json': () => ({
    fileType: 'spineBoneAvatarConfig',
    data: { anims, prop: { x: 3 }, skeletonPath: 'doll.json', texturePath: 'doll.atlas' },
  }),
  'sk.json': () => ({ fileType: 'engineSkAvatarConfig', data: { anims, skeletonPath: 'doll.sk' } }),
  'db.json': () => ({
    fileType: 'dragonBoneAvatarConfig',
    data: {
      activeArmature: 'doll',
      armatures: { doll: [{ animName: 'go', armatureAnimName: 'slow', duration: 500 }] },
      skeletonPath: 'doll.json',
      texturePath: 'doll_tex.json',
    },
  }),
  'mc.json': () => ({ fileType: 'movieClipAvatarConfig', data: { anims: { go: clip } } }),
  'resource/skel/effect/doll.json': () => files['spn.json'](),
  'doll.json': () => skeleton,
  'doll.sk': () => new TextEncoder().encode(JSON.stringify({ ...skeleton, regions: { body: [0, 0, 4, 4] } })),
  'resource/sk/sk/doll.sk': () => files['doll.sk'](),
  'doll.atlas': () => '\ndoll.png\nbody 0 0 4 4\n',
  'doll_tex.json': () => sheet,
  'clip.atlas': () => new EngineCustomSpriteSheet(sheet, page()),
  ...Object.fromEntries(['doll', 'doll_tex', 'resource/sk/sk/doll'].map((name) => [`${name}.png`, page])),
};

beforeEach(() => startFrames(files));
// Without restoring, the spies on the console, on `Pose` and on the asset manager would reach into
// the next test.
afterEach(() => {
  endFrames();
  vi.restoreAllMocks();
});

// Repeated: 2500 % 2000 leaves 500, and nobody is told, as `tellsFirstRound` is off. At double
// speed, 900 and 200 ms make 2200, past the end, so the time is held at 1999 and the third tick
// does nothing. Backward, -2100 is held at -1999.
it.each([
  [{ loop: true, speed: 1 }, [2500], { time: 500, isPlaying: true, told: 0 }],
  [{ loop: false, speed: 2 }, [900, 200, 500], { time: 1999, isPlaying: false, told: 1 }],
  [{ loop: false, speed: -1 }, [1500, 600], { time: -1999, isPlaying: false, told: 1 }],
])('keeps the time of an action: %j', ({ loop, speed }, ticks, expected) => {
  const told = vi.fn();
  const animator = new AnimatorBase().setPlayCallback(told);
  animator.totalTime = 2000;
  animator.play(loop, 0, speed);
  for (const ms of ticks) animator.tick(ms);
  expect({ time: animator.time, isPlaying: animator.isPlaying, told: told.mock.calls.length }).toEqual(expected);
});

it.each([
  ['spn', 2000, 8],
  ['sk', 2000, 8],
  ['db', 2000, 8],
  ['mc', 2000, 0],
] as [AvatarType, number, number][])(
  'shows an avatar of the type %s, and tells its end',
  async (type, total, corners) => {
    const host = new AvatarHost();
    stage.addChild(host);
    const done = vi.fn();
    host.setAnimAvatar(type, `${type}.json`, 'go');
    // The play begins anew only after the files have had time to load, as `totalTime` is just 1000
    // until they tell better. From there 1900 ms stay short of the end at 2000, and 200 more go
    // past it.
    await pass(200);
    host.playWithCallback(false, 0, 1, done);
    await pass(1900);
    const { animator } = host;
    expect([animator!.totalTime, animator!.getCurAnimVertexCount()]).toEqual([total, corners]);
    expect(done).not.toHaveBeenCalled();
    await pass(200);
    expect(done).toHaveBeenCalledOnce();
    host.destroy();
    await pass(40);
    // Once the host is destroyed, no asset may still count as used; a holder that forgot to let go
    // would show up here.
    expect(AssetManager.instance.cache.usingAssets()).toEqual([]);
  },
);

it('refuses other types and files', async () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  const host = new AvatarHost();
  // An unknown type throws at once, while a file of the wrong type is noticed only after loading
  // and is just logged.
  expect(() => host.setAnimAvatar('gif' as AvatarType, 'x.json')).toThrow('avatar type not support!gif');
  host.setAnimAvatar('sk', 'mc.json');
  await pass(100);
  expect(log.mock.calls[0][0]).toContain('mc.json file type not sk!movieClipAvatarConfig');
  host.destroy();
});

it('hides slots and gives them other pictures; frames are worked out once', async () => {
  const host = new AvatarHost();
  stage.addChild(host);
  host.setAnimAvatar('spn', 'spn.json', 'go');
  await pass(100);
  const animator = host.animator!;
  animator.setSlotVisible('hat', false);
  expect([animator.getCurAnimVertexCount(), animator.getCurAnimTriangleCount()]).toEqual([4, 2]);
  // Without an area, filters on the host would leave it as it is.
  expect(host.width).toBeGreaterThan(0);
  // Half of the box is empty: the picture fills the other half of the slot's.
  const half = new EngineCustomSpriteSheet(
    { file: '', frames: { half: { x: 0, y: 0, w: 2, h: 4, offX: 2, offY: 0, sourceW: 4, sourceH: 4 } } },
    page(),
  ).getTexture('half')!;
  // Walks the tree, parents first, and copies the corners of each mesh, so a later change of the
  // array can't alter what was found. With `hat` hidden, the first mesh is `body`.
  const corners = () => {
    const found: number[][] = [];
    const look = (node: Sprite) => {
      if ('corners' in node && (node as any)._geometry) found.push([...(node.corners as Float32Array)]);
      node.children.forEach(look);
    };
    look(host);
    return found[0];
  };
  expect(corners()).toEqual([-2, -2, 2, -2, 2, 2, -2, 2]);
  animator.replaceSlotTexture('body', half);
  // The slot's box runs from -2 to 2. The picture is 2 wide and begins 2 into a source of 4, so
  // its left edge moves to 0 and the right one stays at 2.
  expect(corners()).toEqual([0, -2, 2, -2, 2, 2, 0, 2]);
  animator.replaceSlotTexture('body', null);
  expect(corners()).toEqual([-2, -2, 2, -2, 2, 2, -2, 2]);
  // Longer than the whole action of 2000 ms, so each frame has been worked out before the spy
  // starts to count. The replay from 0 must then do without `Pose.apply`.
  await pass(2100);
  const work = vi.spyOn(Pose.prototype, 'apply');
  animator.gotoAndStop(0).play();
  await pass(400);
  expect(work).not.toHaveBeenCalled();
  host.destroy();
});

it('steers a player: speed, pause, frame', async () => {
  for (const player of [SpineAnimation.create(), SKAnimation.create()]) {
    stage.addChild(player);
    const told = vi.fn();
    player.multipleSpeed = 2;
    // The one player goes by the skeleton's own action names, the other by those of the
    // description file.
    const action = player instanceof SKAnimation ? 'slow' : 'go';
    // The action is asked for before anything is loaded and must still be played, at double speed:
    // 600 ms count as up to 1200 of 2000, which is past frame 30 of 60. The pause adds nothing,
    // and 600 ms more reach the end.
    player.play(action, 1, told);
    player.load('doll');
    await pass(600);
    player.paused();
    const frame = player.currentFrame;
    expect(player.totalFrame).toBe(60);
    expect(frame).toBeGreaterThan(30);
    await pass(600);
    expect([player.currentFrame, told.mock.calls.length]).toEqual([frame, 0]);
    player.resume();
    await pass(600);
    expect(told).toHaveBeenCalledOnce();
    player.gotoAndStop(null, 10);
    expect(player.currentFrame).toBe(10);
    player.recover();
  }
});

it('finds the frame of a clip', () => {
  // Each frame is shifted by its own index, so the `x` of the shown child tells which frame it is.
  const sheetOf = (frames: number, frameRate?: number) => ({
    go: { frames: Array.from({ length: frames }, (_, i) => ({ texName: '', tx: i })), frameRate },
  });
  // 24 frames over 2000 ms take 83.3 ms each: at 75 ms, nine tenths of one, frame 0 still shows,
  // and at 76 frame 1. At 30 a second the same turn lies between 30 and 31 ms. The time 2000 wraps
  // to frame 0, and -1 gives the last one.
  const cases: [frames: number, rate: number | undefined, time: number, frame: number][] = [
    [24, undefined, 2000, 0],
    [24, undefined, 1999, 23],
    [24, undefined, 75, 0],
    [24, undefined, 76, 1],
    [30, 30, 30, 0],
    [30, 30, 31, 1],
    [24, undefined, -1, 23],
  ];
  vi.spyOn(AssetManager.instance, 'getAssetWrapper').mockReturnValue({
    data: { getTexture: () => undefined },
    dispose() {},
  } as never);
  // A new clip for each case, so no frame is left over from the case before.
  const shown = cases.map(([frames, rate, time]) => {
    const one = new MovieClipAnimatorClip();
    one.load('any', sheetOf(frames, rate));
    one.setAnimName('go', time);
    return one.children[0].x;
  });
  expect(shown).toEqual(cases.map(([, , , frame]) => frame));
});

it('keeps one shake of a node, and puts the node back', async () => {
  const node = new Sprite().pos(0, 50);
  stage.addChild(node);
  AnimationMgr.me.addShakeAni(node);
  await pass(100);
  expect(node.y).not.toBe(50);
  // The second shake puts the node back to 50 at once, before another frame passes, so shakes
  // don't add up.
  AnimationMgr.me.addShakeAni(node);
  expect(node.y).toBe(50);
  await pass(200);
  AnimationMgr.me.removeAni(node);
  await pass(200);
  // The extra 200 ms show that nothing moves the node any longer after the removal.
  expect([node.y, node.rotation, node.scaleX]).toEqual([50, 0, 1]);
  const done = vi.fn();
  // The node swings from 10, not from the 50 it stood at: it is above 10 on the way, then exactly
  // 10 at the end, with `done` called once.
  AnimationUtil.loopSinAnimationY(node, 10, 20, 50, 1, done);
  await pass(40);
  expect(node.y).toBeGreaterThan(10);
  await pass(200);
  expect([node.y, done.mock.calls.length]).toEqual([10, 1]);
});
