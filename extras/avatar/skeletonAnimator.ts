/*
 * Moves skeletons by seeking: draw sets the active renderer to the animator's present moment. The
 * exported classes differ in the helper that loads and builds, and pass these two steps to begin,
 * which drops the old renderers and starts the load. When that is done, updateStatus finds or
 * makes the renderer of the present action and puts it in the avatar's container. Skin, colour,
 * slot textures and visibilities are remembered here, so that renderers made later look like the
 * others.
 */
import type { Texture } from '../../src/engine/display/texture';
import type { FastSpineSkeletonRenderer } from '../skeletal/fastSpineSkeletonRenderer';
import { AnimatorBase } from './animatorBase';
import type { DragonBoneHelper } from './dragonBoneHelper';
import type { SkBoneHelper } from './skBoneHelper';
import type { SpineBoneHelper } from './spineBoneHelper';

/** The skeleton's own name of an action, and how long it counts until the skeleton is there (ms). */
export interface ActionEntry {
  realAnimName: string;
  duration: number;
}
/** By the names that callers know; without a table they are the skeleton's own. */
export type ActionTable = ReadonlyMap<string, ActionEntry> | null;

type Renderer = FastSpineSkeletonRenderer;
/**
 * Null while the helper doesn't hold the skeleton; nothing is stored then, and the next
 * updateStatus asks again.
 */
type Build = (action: string, skin: string) => Renderer | null;

/** Moves a skeleton: one node for each action, made when the action is first asked for. */
abstract class SkeletonAnimator extends AnimatorBase {
  private table: ActionTable = null;
  private build: Build | null = null;
  private readonly renderers = new Map<string, Renderer>();
  private active: Renderer | null = null;
  /** Only the last of several set-ups counts. */
  private version = 0;
  private readonly textures = new Map<string, Texture | null>();
  private readonly visibles = new Map<string, boolean>();
  private color = 0;

  protected begin(table: ActionTable, skin: string, load: (ready: () => void) => void, build: Build): void {
    this.freeRenderers();
    // Until the new skeleton is there, updateStatus only settles the total time and shows nothing.
    this.build = null;
    this.table = table;
    this.skinName = skin;
    // Raised before the load, because a helper that holds the skeleton already calls back at once,
    // within load.
    const version = ++this.version;
    load(() => {
      if (this.hasDisposed() || version !== this.version) return;
      this.build = build;
      this.updateStatus();
    });
  }

  getActiveRenderer(): Renderer | null {
    return this.active;
  }

  /** Shows the present action. */
  updateStatus(): void {
    const { animName, table } = this;
    const own = animName === null ? undefined : { realAnimName: animName, duration: this.totalTime };
    // A table that lacks the name gives no entry, and then no renderer is shown. Without a table
    // the name serves as it is, and the total time stays what it was.
    const entry = table ? table.get(animName ?? '') : own;
    if (entry) this.totalTime = entry.duration;
    if (!this.build) return;
    const next = entry ? this.rendererOf(animName!, entry) : null;
    // The old renderer only leaves the container; it stays in the map for the next time its action
    // is asked for.
    if (next !== this.active) this.active?.removeSelf();
    this.active = next;
    if (!next) return;
    // Added before draw, which doesn't seek in a renderer that is not on the stage.
    this.avatar?.getAnimContainer().addChild(next);
    this.draw();
  }

  private rendererOf(name: string, { realAnimName }: ActionEntry): Renderer | null {
    let renderer = this.renderers.get(name) ?? null;
    if (renderer) return renderer;
    renderer = this.build!(realAnimName, this.skinName);
    if (!renderer) return null;
    this.renderers.set(name, renderer);
    // Changes made before this renderer existed are caught up on here; a slot that the skeleton
    // lacks is passed over.
    renderer.mixedColor = this.color;
    for (const [slot, texture] of this.textures) renderer.findSlotRenderer(slot)?.replaceSlotTexture(texture);
    for (const [slot, visible] of this.visibles) renderer.findSlotRenderer(slot)?.setActive(visible);
    return renderer;
  }

  protected override draw(): void {
    const { active } = this;
    if (!active) return;
    // The skeleton's own length takes the place of the table's; 0 leaves the earlier one. This
    // comes before the check below, so that the length is known even while nothing is drawn.
    this.totalTime = Math.floor(active.duration) || this.totalTime;
    if (AnimatorBase.pauseAnim || !active.stage) return;
    // The moment is in milliseconds and is passed divided by 1000, so 1500 becomes 1.5; the update
    // after it adds no further time.
    active.seekTime(this.moment / 1000);
    active.update(0);
  }

  override play(loop?: boolean, time?: number, speed?: number): this {
    super.play(loop, time, speed);
    this.updateStatus();
    return this;
  }

  override gotoAndStop(time: number): this {
    super.gotoAndStop(time);
    this.updateStatus();
    return this;
  }

  override resetAnim(name: string): this {
    super.resetAnim(name);
    this.updateStatus();
    return this;
  }

  override resetSkin(name: string): this {
    super.resetSkin(name);
    // The skin is given when a renderer is built, so those with the old one go, and each action
    // gets a new one on demand.
    this.freeRenderers();
    this.updateStatus();
    return this;
  }

  /** Without a texture the slot's own picture comes back. */
  override replaceSlotTexture(slot: string, texture: Texture | null): this {
    this.textures.set(slot, texture);
    // Renderers that are not shown are changed as well, since they may come back without being
    // built again; the entry above serves those still to be made.
    for (const renderer of this.renderers.values()) renderer.findSlotRenderer(slot)?.replaceSlotTexture(texture);
    this.draw();
    return this;
  }

  override setSlotVisible(slot: string, visible: boolean): this {
    this.visibles.set(slot, visible);
    for (const renderer of this.renderers.values()) renderer.findSlotRenderer(slot)?.setActive(visible);
    this.draw();
    return this;
  }

  override setMixedColor(color: number): this {
    this.color = color;
    for (const renderer of this.renderers.values()) renderer.mixedColor = color;
    return this;
  }

  override getCurAnimVertexCount(): number {
    return this.active?.getVertexCount() ?? 0;
  }

  override getCurAnimTriangleCount(): number {
    return this.active?.getTriangleCount() ?? 0;
  }

  override dispose(): void {
    this.freeRenderers();
    super.dispose();
  }

  private freeRenderers(): void {
    // A helper that pools may keep the renderer and hand it out again, so the map has to forget it
    // here.
    for (const renderer of this.renderers.values()) renderer.destroy();
    this.renderers.clear();
    this.active = null;
  }
}

export class SpineBoneAnimator extends SkeletonAnimator {
  setup(helper: SpineBoneHelper, path: string, atlasPath: string, table: ActionTable, skin: string): void {
    this.begin(
      table,
      skin,
      (ready) => helper.loadSkeleton(path, atlasPath, ready),
      (action, look) => helper.buildNamedAnimRender(path, atlasPath, action, look),
    );
  }
}

export class SkBoneAnimator extends SkeletonAnimator {
  setup(helper: SkBoneHelper, path: string, table: ActionTable, skin: string, prefix?: string): void {
    // The callback needs no owner, hence the null before the prefix.
    this.begin(
      table,
      skin,
      (ready) => helper.loadSk(path, ready, null, prefix),
      (action, look) => helper.buildSkeleton(path, action, look),
    );
  }
}

/**
 * The build step takes no skin, so resetSkin only has the renderers made anew.
 */
export class DragonBoneAnimator extends SkeletonAnimator {
  setup(helper: DragonBoneHelper, path: string, atlasPath: string, table: ActionTable, prefix?: string): void {
    this.begin(
      table,
      '',
      (ready) => helper.loadSkeleton(path, atlasPath, ready, null, prefix),
      (action) => helper.buildNamedAnimArmature(path, atlasPath, action),
    );
  }
}
