import type { Texture } from '../../src/engine/display/texture';
import type { Attachment } from '../../src/engine/skeletal/attachment';
import { Pose } from '../../src/engine/skeletal/pose';
import type { SkeletonData } from '../../src/engine/skeletal/skeletonData';
import { SkeletonView } from '../../src/engine/skeletal/skeletonView';
import { maskMatrix, matrixFilter } from '../display/colourMatrix';
import { setReach } from '../display/reach';
import { CachedPose } from './cachedPose';
import type { FastSpineFrameCacheUtil } from './fastSpineFrameCacheUtil';
import { FastSpineSlotRenderer } from './fastSpineSlotRenderer';

/** Shows one action of a skeleton. Its slots and its colour can be changed, and it can share its frames with others. */
export class FastSpineSkeletonRenderer extends SkeletonView {
  /** Where it is in its action (ms). */
  private moment = 0;
  private action: string | null = null;
  private color = 0;
  private takeBack: ((renderer: FastSpineSkeletonRenderer) => void) | null = null;
  private readonly slots: FastSpineSlotRenderer[];

  constructor(
    private readonly data: SkeletonData,
    textureOf: (region: string) => Texture | undefined,
    private readonly look = 'default',
  ) {
    super(data, textureOf, look);
    this.touchEnabled = this.touchChildren = false;
    this.slots = data.slots.map(({ name }, i) => new FastSpineSlotRenderer(name, () => (this.shown[i] = undefined)));
  }

  setAnimation(action: string): void {
    this.action = action;
    this.moment = 0;
    setReach(this, this.reachOf(action));
  }

  /** Length of the action (ms); 0 for one that the skeleton lacks. */
  get duration(): number {
    return (this.action !== null && this.durationOf(this.action)) || 0;
  }

  /** Goes on by some seconds, round and round. */
  update(seconds: number): void {
    this.moment = Math.max(0, this.moment + seconds * 1000) % (this.duration || 1);
    this.show(this.action, this.moment);
  }

  /** Followed by an `update`. */
  seekTime(seconds: number): void {
    this.moment = seconds * 1000;
  }

  /** Frames of this action in this skin; without any, each pose is worked out anew. */
  setFrameCache(cache: FastSpineFrameCacheUtil | null): void {
    this.pose = cache ? new CachedPose(this.data, this.look, cache) : new Pose(this.data, this.look);
  }

  findSlotRenderer(name: string): FastSpineSlotRenderer | undefined {
    return this.slots[this.data.slotIndex(name)];
  }

  /** A colour to which all turns, as 0xAARRGGBB: alpha tells how far. */
  get mixedColor(): number {
    return this.color;
  }

  set mixedColor(color: number) {
    if (color === this.color) return;
    this.color = color;
    const [share, r, g, b] = [24, 16, 8, 0].map((bit) => ((color >>> bit) & 255) / 255);
    this.filters = share > 0 ? [matrixFilter(maskMatrix(r, g, b, share))] : [];
  }

  /** Of what it shows now. */
  getVertexCount(): number {
    return this.count(({ counts }) => counts.length);
  }

  getTriangleCount(): number {
    return this.count(({ triangles }) => triangles.length / 3);
  }

  private count(part: (attachment: Attachment) => number): number {
    if (this.destroyed) return 0;
    return this.nets.reduce((sum, net, i) => sum + (net.alpha > 0 && this.shown[i] ? part(this.shown[i]!) : 0), 0);
  }

  override show(action: string | null, time: number): void {
    super.show(action, time);
    this.slots.forEach((slot, i) => {
      const attachment = this.shown[i];
      if (slot.replacement && attachment && this.isDrawn[i]) slot.trim(attachment, this.nets[i].corners);
    });
  }

  protected override changeShape(index: number, attachment: Attachment | null): void {
    super.changeShape(index, attachment);
    const slot = this.slots[index];
    if (attachment && slot.replacement) {
      this.nets[index].setShape(slot.replacement, attachment.uvs, attachment.triangles);
      this.isDrawn[index] = true;
    }
    if (!slot.isActive()) this.isDrawn[index] = false;
  }

  /** Whoever takes it back gets it whole instead of its end. */
  setDisposeCallback(takeBack: ((renderer: FastSpineSkeletonRenderer) => void) | null): void {
    this.takeBack = takeBack;
  }

  override destroy(withChildren = true): void {
    if (!this.takeBack || this.destroyed) {
      super.destroy(withChildren);
      return;
    }
    this.removeSelf();
    this.mixedColor = 0;
    for (const slot of this.slots) slot.reset();
    this.takeBack(this);
  }
}
