import { Pool } from '../../engine/display/pool';
import { Sprite } from '../../engine/display/sprite';
import type { AnimAvatarWrapper } from './animAvatarWrapper';

const DEFAULT_WEIGHT = 5;

/** What moves the skeleton of a player. */
export type Played = Sprite & Pick<AnimAvatarWrapper, 'setAction' | 'setSkin' | 'start' | 'stop'>;

/** Plays the actions of one skeleton at a time. Callers take it, play and load in any order, and give it back. */
export abstract class PooledPlayer extends Sprite {
  aniType = '';
  weight = DEFAULT_WEIGHT;
  /** Whether a repeated action calls its handler too, at the end of the first round. */
  protected readonly tellsFirstRound: boolean = false;
  protected avatar: Played | null = null;
  protected action: string | null = null;
  protected loops = -1;
  private handler: (() => void) | null = null;

  static create<T extends PooledPlayer>(this: new () => T, aniType = 'sk', weight = DEFAULT_WEIGHT): T {
    return Object.assign(Pool.take(this, this), { aniType, weight });
  }

  /** A count below 1 repeats without end; any other plays once and then calls the handler. */
  play(action: string, loops = -1, handler: (() => void) | null = null): void {
    this.action = action;
    this.loops = loops;
    this.handler = handler;
    this.start();
  }

  /** Freezes the pose until the next `play`. */
  stop(): void {
    this.avatar?.stop();
  }

  setSkin(skin: string): void {
    this.avatar?.setSkin(skin);
  }

  /** Back to a plain node that shows what it showed. */
  clear(): void {
    this.pos(0, 0);
    this.rotation = 0;
    this.scaleTo(1, 1);
    this.alpha = 1;
    this.visible = true;
  }

  /** Shows nothing any more; a handler that waits is not called. */
  dispose(): void {
    this.handler = null;
    this.action = null;
    this.avatar?.destroy();
    this.avatar = null;
    if (this.destroyed) return;
    this.clear();
    this.removeSelf();
  }

  recover(): void {
    this.dispose();
    if (!this.destroyed) Pool.give(this.constructor as new () => this, this);
  }

  /** Called with each new skeleton; the last one goes. */
  protected show(avatar: Played): void {
    this.avatar?.destroy();
    this.avatar = avatar;
    this.addChildAt(avatar, 0);
    this.start();
  }

  protected onPlayComplete(): void {
    // The handler may start the next action with a handler of its own.
    const { handler } = this;
    this.handler = null;
    handler?.();
  }

  protected start(): void {
    if (!this.avatar || this.action === null) return;
    this.avatar.setAction(this.action);
    const isRepeated = this.loops < 1;
    const isTold = !isRepeated || this.tellsFirstRound;
    this.avatar.start(isRepeated, isTold ? () => this.onPlayComplete() : null);
  }

  override destroy(withChildren = true): void {
    this.handler = null;
    super.destroy(withChildren);
    this.avatar = null;
  }
}
