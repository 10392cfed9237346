import type { Howl } from 'howler';
import { wallClock } from './clock';
import { hasPage } from './headless';
import { isInterrupted, takeSound } from './soundStore';
import { timers } from './timers';

/** Equal effects that begin nearly together are heard as one: more of them only get louder, until they are distorted. */
const TOGETHER = 50;
/** Music that can't begin tries again after so long (ms). */
const PATIENCE = 1000;

/** One sound that plays. */
export class SoundChannel {
  onComplete?: () => void;
  private howl: Howl | null = null;
  private id = 0;
  private over = false;
  private paused = false;
  private ownVolume = 1;
  private ownRate = 1;
  private left: number;
  private begun = Number.NEGATIVE_INFINITY;
  private release = () => {};
  private losses = 0;

  constructor(
    readonly url: string,
    /** How often it plays; 0 is for ever. */
    loops: number,
    private readonly start: number,
    private readonly group: 'music' | 'song' | 'effect',
  ) {
    this.left = loops > 0 ? loops : Number.POSITIVE_INFINITY;
    playing.add(this);
    this.load();
  }

  private load(): void {
    if (!this.over) this.release = takeSound(this.url, (howl) => this.begin(howl));
  }

  /** Starts with the loaded sound. A missing one is over at once, but music may have been lost with the line. */
  private begin(howl: Howl | null): void {
    if (this.over) return;
    if (!howl) {
      if (this.left !== Number.POSITIVE_INFINITY) this.finish();
      else if (hasPage) timers.once(PATIENCE * ++this.losses, () => this.load());
      return;
    }
    const isEffect = this.group === 'effect';
    const mustWait = isInterrupted();
    if (mustWait && !isEffect) {
      timers.once(PATIENCE, () => this.begin(howl));
      return;
    }
    if (mustWait || (isEffect && this.isEcho)) {
      this.finish();
      return;
    }
    this.begun = wallClock();
    this.howl = howl;
    this.id = howl.play();
    howl.loop(this.left > 1, this.id);
    howl.rate(this.ownRate, this.id);
    if (this.start > 0) howl.seek(this.start, this.id);
    if (this.paused) howl.pause(this.id);
    howl.volume(this.ownVolume, this.id);
    howl.on('end', this.onEnd, this.id);
    howl.on('playerror', this.onFail, this.id);
    if (this === song) music?.pause();
  }

  private get isEcho(): boolean {
    const now = wallClock();
    return [...playing].some((other) => other.url === this.url && now - other.begun < TOGETHER);
  }

  private readonly onEnd = () => {
    this.left--;
    if (this.left === 1) this.howl?.loop(false, this.id);
    if (this.left <= 0) this.finish();
  };

  private readonly onFail = () => {
    if (this.left !== Number.POSITIVE_INFINITY) this.finish();
  };

  private finish(): void {
    if (this.over) return;
    this.stop();
    this.onComplete?.();
  }

  /** It is loaded and has begun. */
  get isHeard(): boolean {
    return this.howl !== null;
  }

  /** Seconds. */
  get position(): number {
    const at = this.howl?.seek(this.id);
    return typeof at === 'number' ? at : this.start;
  }

  get volume(): number {
    return this.ownVolume;
  }

  set volume(value: number) {
    this.ownVolume = Math.max(0, Math.min(1, value));
    this.howl?.volume(this.ownVolume, this.id);
  }

  get rate(): number {
    return this.ownRate;
  }

  set rate(value: number) {
    this.ownRate = value;
    this.howl?.rate(value, this.id);
  }

  pause(): void {
    this.paused = true;
    this.howl?.pause(this.id);
  }

  resume(): void {
    if (!this.paused || this.over) return;
    this.paused = false;
    this.howl?.play(this.id);
  }

  /** Ends it; its completion isn't told. */
  stop(): void {
    if (this.over) return;
    this.over = true;
    playing.delete(this);
    this.howl?.off('end', this.onEnd, this.id);
    this.howl?.off('playerror', this.onFail, this.id);
    this.howl?.stop(this.id);
    this.howl = null;
    this.release();
    if (this !== song) return;
    song = null;
    music?.resume();
  }
}

const playing = new Set<SoundChannel>();

let music: SoundChannel | null = null;
let song: SoundChannel | null = null;

/** Music and effects. What starts before the player's first touch is heard from that touch on. */
export const sound = {
  /** Whether files with this ending can be heard here. */
  canPlay(ending: string): boolean {
    return !hasPage || new Audio().canPlayType(`audio/${ending === 'mp3' ? 'mpeg' : ending}`) !== '';
  },

  /** Repeats without end, in place of any other music. */
  playMusic(url: string): void {
    sound.stopMusic();
    music = new SoundChannel(url, 0, 0, 'music');
    if (song?.isHeard) music.pause();
  },

  /** Repeats without end in place of the music, which goes on when the song has stopped. */
  playSong(url: string, startSeconds = 0): SoundChannel {
    song?.stop();
    song = new SoundChannel(url, 0, startSeconds, 'song');
    return song;
  },

  /** Loads an effect that will be played sooner or later. */
  prepare(url: string): void {
    const release = takeSound(url, () => release());
  },

  playEffect(url: string): SoundChannel {
    return new SoundChannel(url, 1, 0, 'effect');
  },

  stopMusic(): void {
    music?.stop();
    music = null;
  },

  stopAll(): void {
    sound.stopMusic();
    for (const channel of [...playing]) channel.stop();
  },
};
