import { Loggers } from '../../../src/core/framework/log/loggers';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { Picture } from '../../../src/engine/display/picture';
import { Sprite } from '../../../src/engine/display/sprite';
import type { Texture } from '../../../src/engine/display/texture';
import type { AppUiImageInfo } from './appUiInfo';
import { extractScaleRotationPt, scale9Of } from './transform';

/** Pictures by name. */
export interface SpriteSheet {
  getTexture(name: string): Texture | undefined;
}

/** Shows pictures of a sheet one after another. Frames are counted from 1. */
export class AppMovieClip extends Sprite {
  protected readonly frames: readonly AppUiImageInfo[];
  private readonly image = new Picture();
  private interval: number;
  private index = 0;
  private loop = false;
  /** Milliseconds that count towards the next frame. */
  private collected = 0;
  private isPaused = false;
  private onFinish: (() => void) | null = null;

  constructor(
    frames: readonly AppUiImageInfo[],
    private sheet: SpriteSheet,
    frameRate: number,
  ) {
    super();
    this.frames = [...frames];
    this.interval = 1000 / frameRate;
    this.addChild(this.image);
    this.gotoAndStop(1);
  }

  set frameRate(rate: number) {
    this.interval = 1000 / Math.max(1, Math.trunc(rate));
  }

  /** The next frame comes from another sheet. */
  updateAsset(sheet: SpriteSheet): void {
    this.sheet = sheet;
  }

  /** Goes on from the current frame unless one is named. */
  play(startFrame = -1, loop = true): void {
    if (startFrame > 0) this.index = startFrame - 1;
    this.loop = loop;
    this.collected = 0;
    this.onFinish = null;
    this.showFrame(this.index);
    EnterFrameDispatcher.instance.on(this);
  }

  playWithCallBack(startFrame = -1, loop = true, callback: (() => void) | null = null, owner?: unknown): void {
    this.play(startFrame, loop);
    this.onFinish = callback && (() => callback.call(owner));
  }

  stop(): void {
    this.onFinish = null;
    EnterFrameDispatcher.instance.off(this);
  }

  gotoAndStop(frame: number): void {
    this.showFrame(frame - 1);
    this.stop();
  }

  get currentFrame(): number {
    return this.index + 1;
  }
  set currentFrame(value: number) {
    const frame = Math.trunc(value);
    if (frame < 1 || frame > this.frames.length) Loggers.error(`invalid frame:${frame}`);
    this.gotoAndStop(frame);
  }

  pause(): void {
    this.isPaused = true;
  }

  resume(): void {
    this.isPaused = false;
  }

  onEnterFrame(elapsed: number): void {
    if (this.isPaused || !this.visible || !this.parent) return;
    this.collected += elapsed;
    const steps = Math.floor(this.collected / this.interval);
    if (steps === 0) return;
    const next = this.index + steps;
    if (this.loop || next < this.frames.length - 1) {
      this.collected -= steps * this.interval;
      this.showFrame(next % this.frames.length);
      return;
    }
    const { onFinish } = this;
    this.showFrame(next);
    this.stop();
    onFinish?.();
  }

  override destroy(withChildren = true): void {
    this.stop();
    super.destroy(withChildren);
  }

  private showFrame(index: number): void {
    if (this.frames.length === 0) return;
    this.index = Math.max(0, Math.min(index, this.frames.length - 1));
    const frame = this.frames[this.index];
    const texture = this.sheet.getTexture(frame.texture) ?? null;
    const width = frame.width || (texture?.width ?? 0);
    const height = frame.height || (texture?.height ?? 0);
    this.image.texture = texture;
    this.image.scale9Grid = scale9Of(frame.texture, texture?.width ?? 0, texture?.height ?? 0);
    this.image.size(width, height);
    this.size(width, height);
    const { x, y, rotation } = extractScaleRotationPt(frame.transform);
    this.image.pos(x, y).rotation = rotation;
  }
}
