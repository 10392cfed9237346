import { effects, music } from '../content/sounds/all';
import { mix } from '../content/sounds/mix';
import { toMp3, toOgg } from './soundFiles';

/** Plays a sound of the game and answers its files by their endings. Music is asked for as mp3 only. */
export async function work(name: string): Promise<Record<string, Uint8Array>> {
  if (music[name]) return { mp3: await toMp3(mix(music[name]), true, 6) };
  const channels = mix(effects[name as keyof typeof effects]);
  const [ogg, mp3] = await Promise.all([toOgg(channels), toMp3(channels, false, 6)]);
  return { ogg, mp3 };
}
