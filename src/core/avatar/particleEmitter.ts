import { wallClock } from '../../engine/display/clock';
import { Picture } from '../../engine/display/picture';
import { Sprite } from '../../engine/display/sprite';
import type { Texture } from '../../engine/display/texture';
import { timers } from '../../engine/display/timers';

type Range = readonly [from: number, to: number];

/** How particles fly. Lengths are pixels, times ms; of a range, each particle draws its own value. */
export interface ParticleSettings {
  /** Path of the picture. */
  textureName: string;
  /** New ones a second. */
  rate: number;
  life: Range;
  /** How far from the middle they begin. */
  reach: number;
  /** Pixels a second, in any direction. */
  speed: Range;
  /** What is added to the speed downwards each second. */
  gravity: number;
  /** From birth to end. */
  scale: Range;
  alpha: Range;
}

interface Particle {
  picture: Picture;
  born: number;
  life: number;
  x: number;
  y: number;
  speedX: number;
  speedY: number;
}

const between = ([from, to]: Range, share = Math.random()) => from + (to - from) * share;

/** Throws particles. They stay behind when the emitter is moved. */
export class ParticleEmitter extends Sprite {
  private particles: Particle[] = [];
  private readonly spare: Picture[] = [];
  private isOn = false;
  private next = 0;
  private last = { time: 0, x: 0, y: 0 };

  constructor(
    private readonly settings: ParticleSettings,
    private readonly texture: Texture,
  ) {
    super();
  }

  start(): void {
    this.isOn = true;
    this.next = wallClock();
    this.last = { time: this.next, ...this.place };
    timers.frame(this.onFrame, this);
  }

  stop(): void {
    this.isOn = false;
    timers.clear(this.onFrame, this);
    for (const particle of this.particles) this.drop(particle);
    this.particles = [];
  }

  private get place(): { x: number; y: number } {
    return { x: this.parent?.x ?? 0, y: this.parent?.y ?? 0 };
  }

  private onFrame(): void {
    const now = wallClock();
    const { x, y } = this.place;
    const seconds = (now - this.last.time) / 1000;
    const { gravity, scale, alpha, rate } = this.settings;
    this.particles = this.particles.filter((one) => {
      const share = (now - one.born) / one.life;
      if (share >= 1) {
        this.drop(one);
        return false;
      }
      one.speedY += gravity * seconds;
      one.x += one.speedX * seconds - (x - this.last.x);
      one.y += one.speedY * seconds - (y - this.last.y);
      one.picture.pos(one.x, one.y).scaleTo(between(scale, share));
      one.picture.alpha = between(alpha, share);
      return true;
    });
    this.last = { time: now, x, y };
    // After a pause the missed ones don't all come at once.
    for (let left = 10; this.isOn && this.next <= now && left > 0; left--) {
      this.add(now);
      this.next = Math.max(this.next + 1000 / rate, now - 100);
    }
  }

  private add(born: number): void {
    const { life, reach, speed, scale, alpha } = this.settings;
    const picture = this.spare.pop() ?? new Picture();
    picture.texture = this.texture;
    picture.anchorOffsetX = this.texture.width / 2;
    picture.anchorOffsetY = this.texture.height / 2;
    const angle = Math.random() * 2 * Math.PI;
    const fast = between(speed);
    const far = Math.random() * reach;
    const x = Math.cos(angle) * far;
    const y = Math.sin(angle) * far;
    const [speedX, speedY] = [Math.cos(angle) * fast, Math.sin(angle) * fast];
    this.particles.push({ picture, born, life: between(life), x, y, speedX, speedY });
    picture.alpha = alpha[0];
    this.addChild(picture.pos(x, y).scaleTo(scale[0]));
  }

  private drop({ picture }: Particle): void {
    this.spare.push(picture.removeSelf());
  }

  override destroy(withChildren = true): void {
    this.stop();
    for (const picture of this.spare) picture.destroy();
    super.destroy(withChildren);
  }
}
