import { Pose, type SlotPose } from '../../src/engine/skeletal/pose';
import type { Action, SkeletonData } from '../../src/engine/skeletal/skeletonData';
import type { CachedFrame, FastSpineFrameCacheUtil } from './fastSpineFrameCacheUtil';

/** Takes each pose from the cache where it is there; else it works it out and leaves it there. For one action. */
export class CachedPose implements Pick<Pose, keyof Pose> {
  private readonly pose: Pose;
  private frame: CachedFrame;

  constructor(
    readonly data: SkeletonData,
    readonly skin: string,
    private readonly cache: FastSpineFrameCacheUtil,
  ) {
    this.pose = new Pose(data, skin);
    this.frame = { order: this.pose.order, slots: this.pose.slots, corners: new Map() };
  }

  get slots(): SlotPose[] {
    return this.frame.slots;
  }

  get order(): readonly number[] {
    return this.frame.order;
  }

  apply(action: Action | undefined, time: number): void {
    const length = 1000 / this.cache.cacheFrameRate;
    const index = Math.floor(time / length);
    const known = this.cache.tryGetFrameCache(index);
    this.frame = known ?? this.workOut(action, Math.floor(index * length));
    if (!known) this.cache.doCacheAnimFrame(index, this.frame);
  }

  corners(slot: SlotPose, into: Float32Array): void {
    into.set(this.frame.corners.get(slot)!);
  }

  private workOut(action: Action | undefined, time: number): CachedFrame {
    const { pose } = this;
    pose.apply(action, time);
    const corners = new Map<SlotPose, Float32Array>();
    const slots = pose.slots.map((slot) => {
      const still = { ...slot, colour: [...slot.colour] as SlotPose['colour'] };
      if (slot.attachment) {
        const places = new Float32Array(slot.attachment.counts.length * 2);
        pose.corners(slot, places);
        corners.set(still, places);
      }
      return still;
    });
    return { order: pose.order, slots, corners };
  }
}
