/*
 * Routes each animation name to the clip that holds its sheet and shows one such clip at a time in
 * the avatar's container. The helper from setup has to be there before sheets are added. Choosing
 * an animation makes its clip load and join the container, and takes the total length from it.
 * From then on each draw hands the time to the current clip, which picks the frame.
 */
import { AnimatorBase } from './animatorBase';
import type { ClipAnimations, MovieClipAnimatorClip } from './movieClipAnimatorClip';
import type { MovieClipHelper } from './movieClipHelper';

/** Plays animations that lie on one or more sprite sheets, a clip for each sheet. */
export class MovieClipAnimator extends AnimatorBase {
  private helper: MovieClipHelper | null = null;
  /** By the path of their sheet, and by the names of its animations. */
  private readonly sheets = new Map<string, MovieClipAnimatorClip>();
  private readonly clips = new Map<string, MovieClipAnimatorClip>();
  private current: MovieClipAnimatorClip | null = null;

  setup(helper: MovieClipHelper): void {
    this.helper = helper;
  }

  /** Nothing is added of a sheet that is there already, or that repeats the name of an animation. */
  addClip(atlasPath: string, animations: ClipAnimations): void {
    const names = Object.keys(animations);
    if (!this.helper || this.sheets.has(atlasPath) || names.some((name) => this.clips.has(name))) return;
    const clip = this.helper.buildMovieClip();
    this.sheets.set(atlasPath, clip);
    for (const name of names) this.clips.set(name, clip);
    clip.prepareLoad(atlasPath, animations);
    // An animation may be chosen before its sheet is added; it is chosen again here, since the
    // first time found no clip.
    if (this.animName !== null && names.includes(this.animName)) this.resetAnim(this.animName);
  }

  /** Loads the sheets that hold these animations; without a list, all. */
  setAutoLoadAnims(names?: string[]): void {
    for (const [name, clip] of this.clips) if (!names || names.includes(name)) clip.setActive();
  }

  removeClip(atlasPath: string): void {
    const clip = this.sheets.get(atlasPath);
    if (!clip) return;
    this.sheets.delete(atlasPath);
    for (const [name, own] of this.clips) if (own === clip) this.clips.delete(name);
    // Asked before the clip is freed: afterwards getCurClip would answer null, and the playing
    // would not be stopped.
    if (clip === this.getCurClip()) {
      this.current = null;
      this.stop();
    }
    this.helper?.freeMovieClip(clip);
  }

  getCurClip(): MovieClipAnimatorClip | null {
    // A clip can be destroyed or go back to the pool from elsewhere, so a stale one is forgotten
    // here before it is used.
    if (this.current?.destroyed || this.current?.isInPool) this.current = null;
    return this.current;
  }

  override play(loop?: boolean, time?: number, speed?: number): this {
    // With exactly one animation registered, play needs no name chosen first.
    if (this.animName === null && this.clips.size === 1) this.resetAnim([...this.clips.keys()][0]);
    super.play(loop, time, speed);
    return this.tick(0);
  }

  override resetAnim(name: string): this {
    super.resetAnim(name);
    const next = this.clips.get(name) ?? null;
    const current = this.getCurClip();
    // Animations of one sheet share a clip, which then stays and keeps its sheet; a clip of
    // another sheet leaves and lets its sheet go.
    if (current && current !== next) {
      current.removeSelf();
      current.clearClip();
    }
    this.current = next;
    if (!next) return this;
    next.setActive();
    next.setAnimName(name, this.time);
    this.totalTime = next.getAnimTotalTime(name);
    this.avatar?.getAnimContainer().addChild(next);
    return this.tick(0);
  }

  override gotoAndStop(time: number): this {
    super.gotoAndStop(time);
    this.draw();
    return this;
  }

  protected override draw(): void {
    this.getCurClip()?.setTime(Math.floor(this.time));
  }

  override dispose(): void {
    for (const clip of this.sheets.values()) this.helper?.freeMovieClip(clip);
    this.sheets.clear();
    this.clips.clear();
    super.dispose();
  }
}
