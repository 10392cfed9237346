import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { endFrames, pass, startFrames } from '../../../test/frames';
import { stage } from '../../engine/display/stage';
import { createTexture, setPictureSource } from '../../engine/display/texture';
import type { SkeletonFile } from '../../engine/skeletal/skeletonFile';
import { SkeletonView } from '../../engine/skeletal/skeletonView';
import { HeldTexture } from '../../engine/toolkit/heldTexture';
import { AssetWrapper } from '../framework/assets/assetBundle';
import { AssetManager } from '../framework/assets/assetManager';
import { TextureHolder } from '../framework/assets/textureHolder';
import type { AvatarFile } from './animAvatarWrapper';
import { BaseAnimation, UIAnimation } from './baseAnimation';
import { GImage } from './gImage';
import { SKPlayer } from './skPlayer';

const skeleton: SkeletonFile = {
  bones: [{ name: 'root' }],
  slots: [{ name: 'body', bone: 'root', attachment: 'body' }],
  skins: { default: { body: { body: {} } } },
  animations: { long: { duration: 2000 }, short: { duration: 300 } },
};
const avatar: AvatarFile = {
  fileType: 'spineBoneAvatarConfig',
  data: {
    prop: { x: 7 },
    anims: ['long', 'short'].map((name) => ({ animName: name, realAnimName: name, duration: 2000 })),
    skins: ['default'],
    skeletonPath: 'star_skel.json',
    texturePath: 'star.atlas',
  },
};
const files: Record<string, () => unknown> = {
  'resource/skel/effect/star.json': () => avatar,
  'resource/skel/effect/broken.json': () => ({ ...avatar, data: { ...avatar.data, skeletonPath: 'broken_skel.json' } }),
  'resource/skel/effect/lost.json': () => ({ ...avatar, data: { ...avatar.data, skeletonPath: 'lost_skel.json' } }),
  'star_skel.json': () => skeleton,
  'broken_skel.json': () => skeleton,
  'star.atlas': () => '\nstar.png\nbody 0 0 4 4\n',
  'star.png': () => createTexture({ width: 8, height: 8 }),
  'resource/sk/item/ring.sk': () => new TextEncoder().encode(JSON.stringify(skeleton)),
  'resource/sk/item/ring.png': () => createTexture({ width: 8, height: 8 }),
};

let log: string[] = [];
const say = (word: string) => () => void log.push(word);

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  log = [];
  startFrames(files);
});
afterEach(() => {
  endFrames();
  vi.restoreAllMocks();
});

function shown<T extends BaseAnimation>(player: T): T {
  stage.addChild(player);
  return player;
}

it('ends a counted play once, after the length of its action; the handler may start the next one', async () => {
  const player = shown(BaseAnimation.create('skel'));
  // In either order.
  player.load('star');
  player.play('long', 1, say('never told'));
  await pass(500);
  player.play('long', 1, () => {
    log.push('long');
    player.play('short', 1, say('short'));
  });
  await pass(1900);
  expect(log).toEqual([]);
  await pass(200);
  expect(log).toEqual(['long']);
  await pass(1000);
  expect(log).toEqual(['long', 'short']);
  player.play('short', -1, say('never'));
  await pass(1000);
  expect(log.length).toBe(2);
  player.recover();
});

it('tells the end of the first round of a head frame, which goes on', async () => {
  const player = SKPlayer.create();
  stage.addChild(player);
  player.play('short', -1, say('round'));
  player.load('ring', 'item');
  await pass(1000);
  expect(log).toEqual(['round']);
  const draw = vi.spyOn(SkeletonView.prototype, 'show');
  await pass(100);
  expect(draw).toHaveBeenCalled();
  player.recover();
});

it('waits while it is off the stage', async () => {
  const player = shown(BaseAnimation.create());
  player.play('short', 1, say('done'));
  player.load('star');
  await pass(100);
  player.removeSelf();
  await pass(1000);
  expect(log).toEqual([]);
  shown(player);
  await pass(300);
  expect(log).toEqual(['done']);
  player.recover();
});

it('ends an effect after a second where a file is missing, and gives it back once', async () => {
  const plain = shown(UIAnimation.create());
  const returned = shown(UIAnimation.create());
  plain.play('long', 1, () => log.push(`still shown: ${!!plain.parent}`));
  returned.play('long', 1, () => returned.recover());
  plain.load('no such effect');
  returned.load('lost');
  await pass(900);
  expect([log, plain.parent]).toEqual([[], stage]);
  await pass(200);
  expect([log, plain.parent, returned.parent]).toEqual([['still shown: true'], null, null]);
  const next = [UIAnimation.create(), UIAnimation.create(), UIAnimation.create()];
  expect(new Set(next).size).toBe(3);
  expect(next).toEqual(expect.arrayContaining([plain, returned]));
  for (const effect of next) effect.recover();
});

it('lets go of the other files of a skeleton whose picture is missing', async () => {
  const { 'star.png': picture } = files;
  delete files['star.png'];
  const release = vi.spyOn(AssetWrapper.prototype, 'dispose');
  const take = vi.spyOn(AssetManager.instance, 'getAssetWrapper');
  const player = shown(BaseAnimation.create());
  player.play('short');
  player.load('broken');
  await pass(300);
  files['star.png'] = picture;
  const taken = take.mock.results.filter(({ value }) => value).length;
  expect([taken, release.mock.calls.length]).toEqual([3, 3]);
  player.recover();
});

it.each([4000, 30_000])('shows what was lost on its way when the line is back after %i ms', async (away) => {
  setPictureSource(TextureHolder);
  const draw = vi.spyOn(SkeletonView.prototype, 'show');
  const image = GImage.create();
  const player = shown(BaseAnimation.create());
  image.load('late.png', () => log.push(`drawn ${image.width} wide`));
  player.play('long');
  player.load('late');
  await pass(away);
  expect([log, draw.mock.calls.length]).toEqual([[], 0]);
  const late = {
    'late.png': () => createTexture({ width: 8, height: 6 }),
    'resource/skel/effect/late.json': () => avatar,
  };
  Object.assign(files, late);
  await pass(away);
  for (const name in late) delete files[name];
  expect([log, draw.mock.calls.length > 0]).toEqual([['drawn 8 wide'], true]);
  image.recover();
  player.recover();
});

it('rests when its action is over', async () => {
  const player = shown(BaseAnimation.create());
  player.play('short', 1);
  player.load('star');
  await pass(500);
  const draw = vi.spyOn(SkeletonView.prototype, 'show');
  await pass(200);
  expect(draw).not.toHaveBeenCalled();
  player.play('short');
  await pass(100);
  expect(draw).toHaveBeenCalled();
  player.recover();
});

it('poses nothing far off the screen, where its time goes on', async () => {
  const player = shown(BaseAnimation.create()).pos(-5000, 0);
  player.load('star');
  player.play('long', 1, say('done'));
  await pass(500);
  const draw = vi.spyOn(SkeletonView.prototype, 'show');
  await pass(500);
  expect(draw).not.toHaveBeenCalled();
  player.pos(0, 0);
  await pass(40);
  expect(draw).toHaveBeenLastCalledWith('long', 1040);
  player.pos(-5000, 0);
  await pass(1000);
  expect(log).toEqual(['done']);
  player.recover();
});

it('tells nothing after it was given back, and comes back plain', async () => {
  const player = shown(BaseAnimation.create('skel', 1));
  player.pos(5, 6).scaleTo(2);
  player.play('short', 1, say('never'));
  player.load('star');
  player.recover();
  await pass(1500);
  expect(log).toEqual([]);
  const again = BaseAnimation.create();
  expect(again).toBe(player);
  const { x, y, scaleX, weight, aniType, numChildren, parent } = again;
  expect({ x, y, scaleX, weight, aniType, numChildren, parent }).toEqual({
    x: 0,
    y: 0,
    scaleX: 1,
    weight: 5,
    aniType: 'sk',
    numChildren: 0,
    parent: null,
  });
  again.recover();
});

it('shows what was given up as soon as somebody asks for it again', async () => {
  setPictureSource(TextureHolder);
  const draw = vi.spyOn(SkeletonView.prototype, 'show');
  const image = GImage.create();
  const ask = () => {
    const player = shown(BaseAnimation.create());
    player.play('long');
    player.load('away');
    image.load('away.png', () => log.push(`drawn ${image.width} wide`));
    return player;
  };
  files['resource/skel/effect/away.json'] = () => ({
    ...avatar,
    data: { ...avatar.data, skeletonPath: 'away_skel.json' },
  });
  const first = ask();
  await pass(900_000);
  files['away_skel.json'] = () => skeleton;
  files['away.png'] = () => createTexture({ width: 8, height: 6 });
  const second = ask();
  await pass(200);
  expect(draw).toHaveBeenCalled();
  expect(log).toEqual(['drawn 8 wide']);
  for (const one of [first, second, image]) one.recover();
});

it('asks no more for lost pictures that nobody shows any more', async () => {
  setPictureSource(TextureHolder);
  let asked = 0;
  files['gone.png'] = () => void asked++;
  const image = GImage.create();
  const held = new HeldTexture(() => {});
  held.ask('gone.png');
  held.join();
  image.load('gone.png');
  await pass(30_000);
  const whileShown = asked;
  held.leave();
  image.recover();
  await pass(60_000);
  expect([whileShown > 2, asked]).toEqual([true, whileShown]);
});
