import type { Texture } from '../../src/engine/display/texture';
import type { AnimAvatarBase } from './avatarBase';

/** How long an action counts until its files tell better. */
const UNKNOWN = 1000;

export type Finished = (animator: AnimatorBase) => void;

/** The clock of an avatar: where it is in its action (ms), forward or backward, and whom to tell at the end. */
export class AnimatorBase {
  /** Holds all pictures still, while the clocks run on. */
  static pauseAnim = false;

  isPlaying = false;
  loop = true;
  /** A negative speed plays backward. */
  playSpeed = 1;
  time = 0;
  totalTime = UNKNOWN;
  animName: string | null = null;
  skinName = 'default';
  /** A repeated play calls back too, at the end of its first round. */
  tellsFirstRound = false;
  protected avatar: AnimAvatarBase | null = null;
  private callback: Finished | null = null;
  private disposed = false;

  /** What isn't given stays as it is. */
  play(loop = this.loop, time = this.time, speed = this.playSpeed): this {
    this.loop = loop;
    this.time = time;
    this.playSpeed = speed;
    this.isPlaying = true;
    return this;
  }

  stop(): this {
    this.isPlaying = false;
    return this;
  }

  gotoAndStop(time: number): this {
    this.time = time;
    return this.stop();
  }

  resetAnim(name: string): this {
    this.time = 0;
    this.animName = name;
    this.isPlaying = true;
    return this;
  }

  resetSkin(name: string): this {
    this.time = 0;
    this.skinName = name;
    this.isPlaying = true;
    return this;
  }

  /** Nothing is blended: the new action begins at once. */
  fadeTo(name: string, _ms = 0): this {
    return this.resetAnim(name);
  }

  /** Called once, at the end of a play that isn't repeated. */
  setPlayCallback(callback: Finished | null): this {
    this.callback = callback;
    return this;
  }

  tick(elapsed: number): this {
    if (!this.isPlaying) return this;
    this.time += elapsed * this.playSpeed;
    const isOver = Math.abs(this.time) >= this.totalTime;
    if (isOver && !this.loop) {
      this.time = Math.sign(this.time) * (this.totalTime - 1);
      this.isPlaying = false;
    } else if (this.totalTime > 0) this.time %= this.totalTime;
    this.draw(elapsed);
    if (isOver && (!this.loop || this.tellsFirstRound)) {
      const { callback } = this;
      this.callback = null;
      callback?.(this);
    }
    return this;
  }

  /** Shows the present moment. */
  protected draw(_elapsed: number): void {}

  /** The moment to show: time that runs backward counts from the end. */
  get moment(): number {
    return this.time < 0 ? this.time + this.totalTime : this.time;
  }

  replaceSlotTexture(_slot: string, _texture: Texture | null): this {
    return this;
  }

  setSlotVisible(_slot: string, _visible: boolean): this {
    return this;
  }

  setMixedColor(_color: number): this {
    return this;
  }

  getCurAnimVertexCount(): number {
    return 0;
  }

  getCurAnimTriangleCount(): number {
    return 0;
  }

  bindAvatar(avatar: AnimAvatarBase): this {
    this.avatar = avatar;
    return this;
  }

  getAvatar(): AnimAvatarBase | null {
    return this.avatar;
  }

  dispose(): void {
    this.disposed = true;
    this.isPlaying = false;
    this.animName = this.avatar = this.callback = null;
  }

  hasDisposed(): boolean {
    return this.disposed;
  }
}
