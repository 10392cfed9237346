/*
 * Plays music and effects with a clock moved by hand and a loader that delivers only when told, so
 * that fades and late arrivals can be checked exactly. Each wait delivers the pending files, lets
 * the promise callbacks run, then moves the time and runs one engine pass. Singletons are cleared
 * around each test, which gives every test its own SoundManager.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { useClock } from '../../../src/engine/display/clock';
import { enginePass } from '../../../src/engine/display/loop';
import { stage } from '../../../src/engine/display/stage';
import { SoundManager } from './soundManager';

let now = 0;
/** Sounds that are on their way. */
let arrivals: (() => void)[] = [];

beforeEach(() => {
  now = 1000;
  useClock(() => now);
  SingletonUtil.clear();
  arrivals = [];
  const loadRes = () => new Promise((done) => arrivals.push(() => done(new Uint8Array(4))));
  AssetManager.instance.registerResLoader({ loadRes, disposeRes() {} });
});
afterEach(() => {
  // Must come before the singletons are cleared, or instance would give a new manager that knows
  // nothing of the sounds still playing.
  SoundManager.instance.stopAll();
  // The manager's constructor listens on the shared stage; without this, managers of earlier tests
  // would still react to focus and blur.
  stage.offAll('focus').offAll('blur');
  useClock();
  SingletonUtil.clear();
});

async function wait(ms = 0): Promise<void> {
  for (const arrive of arrivals.splice(0)) arrive();
  // An immediate runs after the waiting promise callbacks, so the loads are handled before the
  // time moves.
  await new Promise((next) => setImmediate(next));
  now += ms;
  enginePass();
}

const music = () => (SoundManager.instance as any).music;

it('fades from one music into the next, and plays only the one that was asked for last', async () => {
  const manager = SoundManager.instance;
  manager.playMusic('a.mp3');
  manager.playMusic('b.mp3');
  await wait();
  const first = music();
  expect(first.asset.url).toBe('b.mp3');
  manager.musicVolume = 1.7;
  manager.playMusic('c.mp3', 0, 0, 500);
  // The fade of b begins when c is asked for: after 250 of 500 ms it stands at 0.5, times a volume
  // of 1.7 clamped to 1.
  await wait(250);
  expect([manager.musicVolume, first.channel.volume, music().asset.url]).toEqual([1, 0.5, 'c.mp3']);
  await wait(250);
  await wait(500);
  expect([first.hasDisposed(), music().channel.volume]).toEqual([true, 1]);
});

it('is silent while the player is elsewhere', async () => {
  const manager = SoundManager.instance;
  manager.soundVolume = 0.5;
  manager.playMusic('a.mp3');
  const [heard, stopped] = [manager.playSound('pop.mp3', 0, 0)!, manager.playSound('pop.mp3', 0, 0)!];
  // Ended while its file is on the way, so it must get neither an asset nor a channel.
  stopped.dispose();
  await wait();
  expect([heard.channel?.volume, stopped.channel, stopped.asset]).toEqual([0.5, null, null]);
  stage.event('blur');
  expect([music().channel.volume, heard.hasDisposed(), manager.playSound('pop.mp3')]).toEqual([0, true, null]);
  stage.event('focus');
  expect([music().channel.volume, manager.playSound('pop.mp3')]).toEqual([1, expect.anything()]);
});
