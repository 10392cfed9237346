import type { Howl } from 'howler';
import { afterAll, afterEach, expect, it } from 'vitest';
import { useClock, wallClock } from './clock';
import { setTransport } from './loader';
import { sound } from './sound';
import { setSoundDecoder } from './soundStore';
import { runTimers } from './timers';

const nothing = () => {};
const playing = new Set<object>();
let decoded = 0;
let unloaded = 0;
let started = 0;

/** Stands in for a decoded sound of 40 seconds. */
function howl(): Howl {
  decoded++;
  const quiet = () => playing.delete(one);
  const one = {
    loop: nothing,
    rate: nothing,
    seek: nothing,
    volume: nothing,
    on: nothing,
    off: nothing,
    play: () => Number(playing.add(one) && ++started),
    pause: quiet,
    stop: quiet,
    duration: () => 40,
    unload: () => unloaded++,
  };
  return one as unknown as Howl;
}

const arrive = async () => {
  for (let i = 0; i < 3; i++) {
    await new Promise(setImmediate);
    runTimers(wallClock());
  }
};

setTransport({ bytes: async () => new Uint8Array(4) });
setSoundDecoder(async () => howl());
afterEach(() => sound.stopAll());
afterAll(() => setSoundDecoder(null));

it('decodes a sound once, and gives back what nobody has played for longest', async () => {
  const first = [sound.playEffect('a.ogg'), sound.playEffect('a.ogg')];
  await arrive();
  expect([decoded, playing.size]).toEqual([1, 1]);
  sound.playEffect('b.ogg').stop();
  sound.playEffect('c.ogg').stop();
  await arrive();
  expect([decoded, unloaded]).toEqual([3, 0]);
  // Now nobody plays two minutes of sound, which is more than is kept.
  for (const channel of first) channel.stop();
  expect(unloaded).toBe(1);
  sound.playEffect('a.ogg');
  await arrive();
  expect(decoded).toBe(3);
  sound.playEffect('b.ogg');
  await arrive();
  expect(decoded).toBe(4);
});

it('starts an effect once, however many ask for it in one moment', async () => {
  let now = 0;
  useClock(() => now);
  started = 0;
  for (let i = 0; i < 4; i++) sound.playEffect('coins.ogg');
  await arrive();
  expect(started).toBe(1);
  now += 60;
  sound.playEffect('coins.ogg');
  await arrive();
  expect(started).toBe(2);
  useClock();
});

it('lets the music go on where a song has stopped', async () => {
  sound.playMusic('garden.mp3');
  await arrive();
  const [tune] = playing;
  const song = sound.playSong('song.mp3');
  expect([...playing]).toEqual([tune]);
  await arrive();
  expect([playing.size, playing.has(tune)]).toEqual([1, false]);
  song.stop();
  expect([...playing]).toEqual([tune]);

  // Music that starts meanwhile waits; music that is stopped stays silent.
  const second = sound.playSong('song.mp3');
  await arrive();
  sound.playMusic('shop.mp3');
  await arrive();
  expect(playing.size).toBe(1);
  second.stop();
  expect([playing.size, playing.has(tune)]).toEqual([1, false]);
  const third = sound.playSong('song.mp3');
  await arrive();
  sound.stopMusic();
  third.stop();
  expect(playing.size).toBe(0);
});
