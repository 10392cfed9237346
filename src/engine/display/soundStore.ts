import type { Howl } from 'howler';
import { hasPage } from './headless';
import { loader } from './loader';
import { timers } from './timers';

/** So many seconds of sound stay decoded although nobody plays them: all effects, and a short tune. */
const KEPT_SECONDS = 90;

type Decoder = (bytes: Uint8Array<ArrayBuffer>, format: string) => Promise<Howl | null>;

/** The library's code comes with the first sound. */
let player: Promise<typeof import('howler')> | null = null;
let output: typeof import('howler').Howler | null = null;

/**
 * iPhones stop all sound for a call, another program or headphones that are pulled out. The library doesn't notice, so the
 * next touch starts it again.
 */
function keepAwake(library: typeof import('howler').Howler): void {
  output = library;
  // Otherwise the library stops the sound too, and takes one silence for the other.
  library.autoSuspend = false;
  for (const event of ['touchend', 'click']) window.addEventListener(event, wake, true);
}

function wake(): void {
  const context = output?.ctx;
  // While a call goes on it may be refused.
  if (context && context.state !== 'running') context.resume().catch(() => {});
}

/** A call or another program has the sound for itself: what the library is told to play now, it plays when that is over. */
export function isInterrupted(): boolean {
  if (output?.ctx?.state !== 'interrupted') return false;
  wake();
  return true;
}

async function decodeInPage(bytes: Uint8Array<ArrayBuffer>, format: string): Promise<Howl | null> {
  const isFirst = !player;
  player ??= import('howler');
  const library = await player.catch(() => null);
  if (!library) {
    // It was lost with the line: the next sound asks for it again.
    player = null;
    return null;
  }
  const { Howl, Howler } = library;
  if (isFirst) keepAwake(Howler);
  return new Promise((resolve) => {
    const address = URL.createObjectURL(new Blob([bytes], { type: `audio/${format}` }));
    const settle = (sound: Howl | null) => {
      URL.revokeObjectURL(address);
      resolve(sound);
    };
    const howl = new Howl({
      src: [address],
      format: [format],
      onload: () => settle(howl),
      onloaderror: () => settle(null),
    });
  });
}

/** Outside of a page nothing is heard. */
let decoder: Decoder | null = hasPage ? decodeInPage : null;

export function setSoundDecoder(next: Decoder | null): void {
  decoder = next;
}

interface Decoded {
  uses: number;
  /** None while it is on its way. */
  howl: Howl | null;
  /** Who waits for it. */
  readonly waiting: ((howl: Howl | null) => void)[];
}

/** The one that fell silent last is the last. */
const sounds = new Map<string, Decoded>();

/**
 * Hands out a decoded sound, later than this call; null when it can't be had. Each sound is decoded once, however many
 * ask for it. Call what is answered when the sound isn't played any more.
 */
export function takeSound(url: string, use: (howl: Howl | null) => void): () => void {
  if (!decoder) {
    timers.next(() => use(null));
    return () => {};
  }
  let sound = sounds.get(url);
  if (sound?.howl) {
    const { howl } = sound;
    timers.next(() => use(howl));
  } else if (sound) {
    sound.waiting.push(use);
  } else {
    sound = { uses: 0, howl: null, waiting: [use] };
    sounds.set(url, sound);
    void fill(url, sound, decoder);
  }
  sound.uses++;
  return () => {
    sound.uses--;
    if (sounds.get(url) !== sound) return;
    sounds.delete(url);
    sounds.set(url, sound);
    freeOldest();
  };
}

async function fill(url: string, sound: Decoded, decode: Decoder): Promise<void> {
  const bytes = await new Promise<Uint8Array<ArrayBuffer> | null>((done) => loader.load(url, 'sound', done));
  const format = url.replace(/\?.*$/, '').replace(/^.*\./, '');
  sound.howl = bytes && (await decode(bytes, format));
  loader.clear(url);
  if (!sound.howl) sounds.delete(url);
  for (const use of sound.waiting.splice(0)) use(sound.howl);
  freeOldest();
}

function freeOldest(): void {
  let seconds = 0;
  for (const [url, { howl, uses }] of [...sounds].reverse()) {
    if (!howl || uses > 0) continue;
    seconds += howl.duration();
    if (seconds <= KEPT_SECONDS) continue;
    sounds.delete(url);
    howl.unload();
  }
}
