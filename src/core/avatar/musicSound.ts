import { loader } from '../../engine/display/loader';
import { type SoundChannel, sound } from '../../engine/display/sound';

/**
 * One song with buttons of its own: it can be paused, and goes on where it was. The garden's music waits until the song
 * is stopped.
 */
export class MusicSound {
  /** None before the song starts, and after `stop`. */
  soundChannel: SoundChannel | null = null;
  /** Also while paused. */
  isPlay = false;
  private path = '';
  private isLoaded = false;
  /** Goes up with every load: what comes for an older one is dropped. */
  private run = 0;
  /** Where the next play starts (seconds). */
  private position = 0;
  private ownVolume = 1;
  private rate = 1;

  /** The callback also comes for a song that is missing: it plays silence. */
  load(path: string, callback?: () => void, owner?: unknown): void {
    if (path === this.path) return;
    if (!path) throw new Error('声音路径为空');
    this.dispose();
    this.path = path;
    const { run } = this;
    loader.load(path, 'sound', () => {
      if (run !== this.run) return;
      this.isLoaded = true;
      if (this.isPlay) this.begin();
      callback?.call(owner);
    });
  }

  /** Starts as soon as the song is there, and repeats without end. */
  play(): void {
    if (this.isPlay) return;
    this.isPlay = true;
    if (this.isLoaded) this.begin();
  }

  /** The next play starts at the beginning. */
  stop(): void {
    this.isPlay = false;
    this.position = 0;
    this.soundChannel?.stop();
    this.soundChannel = null;
  }

  pause(): void {
    this.soundChannel?.pause();
  }

  resume(): void {
    this.soundChannel?.resume();
  }

  setPosition(seconds: number): void {
    this.position = seconds;
  }

  get volume(): number {
    return this.ownVolume;
  }

  setVolume(volume: number): void {
    this.ownVolume = volume;
    if (this.soundChannel) this.soundChannel.volume = volume;
  }

  setRate(rate: number): void {
    this.rate = rate;
    if (this.soundChannel) this.soundChannel.rate = rate;
  }

  dispose(): void {
    this.stop();
    this.run++;
    this.path = '';
    this.isLoaded = false;
  }

  private begin(): void {
    this.soundChannel = sound.playSong(this.path, this.position);
    this.soundChannel.volume = this.ownVolume;
    this.soundChannel.rate = this.rate;
  }
}
