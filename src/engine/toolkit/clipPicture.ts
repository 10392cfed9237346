import { wallClock } from '../display/clock';
import type { Texture } from '../display/texture';
import { timers } from '../display/timers';
import { ItemPicture } from './itemPicture';
import type { ClipItem } from './packageData';

/** Longest time that one pass may play; a page that was hidden goes on where it stopped. */
const MAX_STEP = 500;

/** Shows pictures, and clips frame by frame. */
export class ClipPicture extends ItemPicture {
  private textures: (Texture | null)[] = [];
  private index = 0;
  private running = true;
  private backwards = false;
  private spent = 0;
  private last = 0;

  get playing(): boolean {
    return this.running;
  }
  set playing(value: boolean) {
    this.running = value;
    this.schedule();
  }

  get frame(): number {
    return this.index;
  }
  set frame(value: number) {
    this.index = Math.max(0, Math.min(value, (this.clipData?.frames.length ?? 1) - 1));
    this.spent = 0;
    this.showFrame();
  }

  override onAddToStage(): void {
    super.onAddToStage();
    this.schedule();
  }

  override onRemoveFromStage(): void {
    super.onRemoveFromStage();
    timers.clear(this.step, this);
  }

  protected override show(texture: Texture | null): void {
    const { item, clipData: clip } = this;
    if (!item || !clip) {
      this.textures = [];
      super.show(texture);
      return;
    }
    this.textures = texture ? clip.frames.map(({ sprite }) => (sprite ? item.cut(texture, sprite) : null)) : [];
    this.grid = null;
    this.tiled = false;
    if (this.index >= clip.frames.length) this.index = 0;
    this.showFrame();
    this.schedule();
  }

  private get clipData(): ClipItem | null {
    return this.item?.type === 'clip' ? (this.item.data as ClipItem) : null;
  }

  private showFrame(): void {
    if (this.clipData) this.texture = this.textures[this.index] ?? null;
  }

  private schedule(): void {
    timers.clear(this.step, this);
    if (!this.running || !this.stage || this.textures.length < 2) return;
    this.last = wallClock();
    timers.frame(this.step, this);
  }

  private step(): void {
    const { clipData: clip } = this;
    if (!clip) return;
    const now = wallClock();
    this.spent += Math.min(now - this.last, MAX_STEP);
    this.last = now;
    const before = this.index;
    for (let ms = this.duration(clip); this.spent >= ms; ms = this.duration(clip)) {
      this.spent -= ms;
      this.advance(clip);
    }
    if (this.index !== before) this.showFrame();
  }

  /** Before a further round, the last frame stays for the repeat delay. */
  private duration(clip: ClipItem): number {
    const { addDelay = 0 } = clip.frames[this.index];
    const waits = this.index === clip.frames.length - 1 ? (clip.repeatDelay ?? 0) : 0;
    return Math.max(1, clip.interval + addDelay + waits);
  }

  private advance(clip: ClipItem): void {
    const last = clip.frames.length - 1;
    if (!clip.swing) {
      this.index = this.index === last ? 0 : this.index + 1;
      return;
    }
    if (this.index === last) this.backwards = true;
    else if (this.index === 0) this.backwards = false;
    this.index += this.backwards ? -1 : 1;
  }
}
