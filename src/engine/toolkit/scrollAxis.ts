/** Time constant of a glide, and stiffness of the spring behind the ends (1/ms). */
const GLIDE = 325;
const SPRING = 0.014;
/** How much of a pull beyond the ends the content follows. */
const PULL = 0.55;
const STEP = 8;

/**
 * One direction of a scroll area: follows the finger, glides on, springs back from the ends and comes to rest.
 * Positions are pixels from the start of the content, speeds pixels a millisecond.
 */
export class ScrollAxis {
  position = 0;
  view = 0;
  /** Position at which the end of the content is in view. */
  max = 0;
  /** Held open behind the end, while something loads there. */
  foot = 0;
  bounce = true;
  /** Comes to rest on multiples of this, one further at most; 0 = anywhere. */
  page = 0;

  private speed = 0;
  private gliding = false;
  private ease: { from: number; to: number; time: number; ms: number } | null = null;
  private grabbed = 0;
  private startPage = 0;

  get moving(): boolean {
    return this.gliding || this.ease !== null;
  }

  /** Where the running movement leads, or where the area stands. */
  get goal(): number {
    return this.ease?.to ?? this.position;
  }

  /** How far the content is pulled beyond its end (above 0) or its start (below). */
  get pulled(): number {
    return this.position - this.inside(this.position);
  }

  stop(): void {
    this.gliding = false;
    this.ease = null;
    this.speed = 0;
  }

  grab(): void {
    this.stop();
    this.grabbed = this.untaut(this.position);
    this.startPage = this.page ? Math.round(this.position / this.page) : 0;
  }

  /** The finger is this far from where it grabbed. */
  drag(distance: number): void {
    const wanted = this.grabbed + distance;
    this.position = this.bounce ? this.taut(wanted) : this.inside(wanted);
  }

  release(speed: number): void {
    if (this.hold()) return;
    if (this.pulled) {
      this.speed = 0;
      this.gliding = true;
      return;
    }
    if (this.page) {
      const turned = this.position + speed * GLIDE - this.startPage * this.page;
      const page = this.startPage + (Math.abs(turned) > this.page * 0.3 ? Math.sign(turned) : 0);
      this.moveTo(page * this.page, 300);
    } else {
      this.speed = speed;
      this.gliding = speed !== 0;
    }
  }

  moveTo(position: number, ms = 0): void {
    this.stop();
    const to = this.inside(position);
    if (ms > 0 && to !== this.position) this.ease = { from: this.position, to, time: 0, ms };
    else this.position = to;
  }

  /** Opens the held end if it is in view. */
  hold(): boolean {
    if (!this.foot || this.position < this.max) return false;
    this.moveTo(this.max + this.foot, 200);
    return true;
  }

  /** Back to a place that exists, after the content has shrunk or a held end was closed. A glide finds back by itself. */
  settle(ms = 0): void {
    if (!this.gliding && this.inside(this.goal) !== this.goal) this.moveTo(this.goal, ms);
  }

  /** The content before the view has grown by this much: what is in view stays there. */
  shift(distance: number): void {
    this.position += distance;
    this.grabbed += distance;
    if (!this.ease) return;
    this.ease.from += distance;
    this.ease.to += distance;
  }

  advance(ms: number): void {
    const { ease } = this;
    if (ease) {
      ease.time += ms;
      const left = 1 - Math.min(1, ease.time / ease.ms);
      this.position = ease.to + (ease.from - ease.to) * left ** 3;
      if (left === 0) this.stop();
      return;
    }
    for (let rest = ms; rest > 0 && this.gliding; rest -= STEP) this.glide(Math.min(STEP, rest));
  }

  private glide(ms: number): void {
    const out = this.pulled;
    if (out === 0) {
      const kept = Math.exp(-ms / GLIDE);
      this.position += this.speed * GLIDE * (1 - kept);
      this.speed *= kept;
      if (!this.bounce && this.pulled) {
        this.position = this.inside(this.position);
        this.speed = 0;
      }
      if (Math.abs(this.speed) < 0.02) this.stop();
      return;
    }
    // Critically damped: springs back without swinging.
    const end = this.position - out;
    const pull = this.speed + SPRING * out;
    const kept = Math.exp(-SPRING * ms);
    const next = (out + pull * ms) * kept;
    this.speed = (this.speed - SPRING * pull * ms) * kept;
    this.position = end + next;
    if (Math.abs(next) < 0.5 || next * out < 0) {
      this.position = end;
      this.stop();
    }
  }

  private inside(position: number): number {
    return Math.min(this.max + this.foot, Math.max(0, position));
  }

  /** Beyond the ends the content follows the finger less and less. */
  private taut(wanted: number): number {
    const end = this.inside(wanted);
    const out = Math.abs(wanted - end);
    return end + Math.sign(wanted - end) * this.view * (1 - 1 / ((out * PULL) / this.view + 1));
  }

  private untaut(position: number): number {
    const end = this.inside(position);
    const share = Math.min(0.95, Math.abs(position - end) / this.view);
    return end + (Math.sign(position - end) * this.view * (1 / (1 - share) - 1)) / PULL;
  }
}
