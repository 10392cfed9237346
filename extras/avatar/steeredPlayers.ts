import type { AvatarKind } from '../../src/core/avatar/baseAnimation';
import { PooledPlayer } from '../../src/core/avatar/pooledPlayer';
import { Paths } from '../../src/core/framework/assets/paths';
import { SkLoadCache } from '../../src/core/framework/assets/skLoadCache';
import type { AnimatorBase } from './animatorBase';
import { AvatarHost } from './avatarHost';

/** Length of a frame by which moments are named (ms). */
const FRAME = 1000 / 30;

/** A player whose speed, moment, slots and colour can be changed; the last three through its animator. */
abstract class SteeredPlayer extends PooledPlayer {
  /** Slows the action "stand" down by the damping. */
  needCutSpeed = false;
  damping = 1;
  declare protected avatar: AvatarHost | null;
  private speed = 1;

  /** What shows the skeleton. */
  get disObj(): AvatarHost | null {
    return this.avatar;
  }

  get animator(): AnimatorBase | null {
    return this.avatar?.animator ?? null;
  }

  /** Changes the action; whoever waits for its end still does. */
  setAction(action: string, loops = -1): void {
    this.action = action;
    this.loops = loops;
    this.start();
  }

  /** Begins the present action anew. */
  $play(): void {
    this.start();
  }

  setPos(x: number, y: number): void {
    this.pos(x, y);
  }

  setPoint({ x, y }: { x: number; y: number }): void {
    this.pos(x, y);
  }

  paused(): void {
    this.animator?.stop();
  }

  resume(): void {
    this.animator?.play();
  }

  get multipleSpeed(): number {
    return this.speed;
  }

  set multipleSpeed(speed: number) {
    this.speed = speed;
    if (this.animator) this.animator.playSpeed = speed;
  }

  /** Stands still at a frame. */
  gotoAndStop(_action: unknown, frame: number): void {
    this.animator?.gotoAndStop(frame * FRAME);
  }

  get currentFrame(): number {
    return Math.floor((this.animator?.moment ?? 0) / FRAME);
  }

  get totalFrame(): number {
    return Math.round((this.animator?.totalTime ?? 0) / FRAME);
  }

  override clear(): void {
    super.clear();
    this.filters = [];
  }

  override dispose(): void {
    super.dispose();
    this.speed = 1;
  }

  protected override start(): void {
    const { animator, speed } = this;
    const isSlow = this.needCutSpeed && this.action === 'stand';
    if (animator) animator.playSpeed = isSlow ? Math.max(1, speed * this.damping) : speed;
    super.start();
  }
}

/** An effect or a character, described by an avatar file. */
export class SpineAnimation extends SteeredPlayer {
  load(name: string, kind: AvatarKind = 'effect', skin?: string): void {
    const host = new AvatarHost();
    host.setAnimAvatar('spn', Paths.getSkelPath(kind, name), this.action ?? '', skin);
    this.show(host);
  }
}

/** A skeleton that comes as one file with one page of pictures. */
export class SKAnimation extends SteeredPlayer {
  protected override readonly tellsFirstRound = true;
  /** Its type and name, joined by "_". */
  aniName = '';
  filename = '';

  get isLoadComplete(): boolean {
    return (this.animator?.totalTime ?? 0) > 0;
  }

  load(name: string, type = 'sk'): void {
    const { groupName, skeJsonUrl } = SkLoadCache.me.getData(type, name);
    this.aniName = groupName;
    this.filename = name;
    const host = new AvatarHost();
    host.setPlainAvatar(skeJsonUrl, this.action ?? '');
    this.show(host);
  }
}
