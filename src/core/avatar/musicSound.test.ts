/*
 * Takes one song through loading, playing, stopping and disposal, with a transport that knows
 * every file but one. The log shows which callbacks came and whether the song was sounding by
 * then.
 */
import { expect, it } from 'vitest';
import { loader, setTransport } from '../../engine/display/loader';
import { MusicSound } from './musicSound';

const arrive = () => new Promise(setImmediate);

it('starts the song that was asked for last, once it is there', async () => {
  setTransport({ bytes: async (url) => (url === 'missing.mp3' ? null : new Uint8Array(4)) });
  const log: string[] = [];
  const song = new MusicSound();
  const load = (path: string) => song.load(path, () => log.push(`${path} ${!!song.soundChannel}`));
  load('first.mp3');
  song.play();
  load('second.mp3');
  load('first.mp3');
  song.play();
  load('first.mp3');
  // The last load names the path already on its way, so it returns early: it neither restarts the
  // load nor logs anything.
  expect(song.soundChannel).toBeNull();
  await arrive();
  expect(log).toEqual(['first.mp3 true']);
  song.setPosition(12);
  song.pause();
  expect(song.isPlay).toBe(true);
  song.stop();
  expect([song.isPlay, song.soundChannel]).toEqual([false, null]);
  song.play();
  // `stop` has put the position of 12 back to 0.
  expect(song.soundChannel!.position).toBe(0);

  load('missing.mp3');
  expect(song.soundChannel).toBeNull();
  await arrive();
  // The new load ended the playing, so the callback finds no channel.
  expect(log.at(-1)).toBe('missing.mp3 false');
  load('second.mp3');
  song.dispose();
  await arrive();
  // Disposal came before the song, so its callback is dropped.
  expect(log.length).toBe(2);
  expect(() => song.load('first.mp3')).not.toThrow();
  expect(() => song.load('')).toThrow('声音路径为空');
  song.dispose();
  loader.clear('first.mp3');
});
