/*
 * Works out where the bones and corners of a skeleton are at one moment of an action. Pose.apply
 * sets the bone matrices, what the slots show and the order; corners then reads those matrices and
 * the time kept by apply, so it must come after apply. reachOf goes the same way with a pose of
 * its own, which leaves a shown pose undisturbed.
 */
import type { Attachment, Colour } from './attachment';
import type { Action, SkeletonData } from './skeletonData';
import type { BoneTracks, Track } from './skeletonFile';
import { current, valueAt } from './tracks';

const RADIANS = Math.PI / 180;
/** Numbers of a bone's matrix: a, b, c, d, x, y. */
const MATRIX = 6;

export interface SlotPose {
  attachment: Attachment | null;
  colour: Colour;
  /** Moves the corners of the attachment. */
  deform: Track | null;
}

/** Moments of an action at which its reach is measured. */
const MOMENTS = 8;

/** How far the pictures of an action come from the skeleton's origin, nearly. */
export function reachOf(data: SkeletonData, action: Action, skin: string): number {
  // Measuring poses the whole skeleton several times, so the result is kept on the action.
  if (action.reach !== undefined) return action.reach;
  const pose = new Pose(data, skin);
  let reach = 0;
  for (let moment = 0; moment < MOMENTS; moment++) {
    // A duration of 1000 is measured at 0, 125, 250 and so on up to 875; the end itself is left
    // out.
    pose.apply(action, (action.duration * moment) / MOMENTS);
    for (const slot of pose.slots) {
      if (!slot.attachment) continue;
      const corners = new Float32Array(slot.attachment.counts.length * 2);
      pose.corners(slot, corners);
      for (let i = 0; i < corners.length; i += 2) reach = Math.max(reach, Math.hypot(corners[i], corners[i + 1]));
    }
  }
  action.reach = reach;
  return reach;
}

/** Where the bones of one shown skeleton are, and what its slots show. */
export class Pose {
  readonly slots: SlotPose[];
  /** The slots from the back to the front. */
  order: readonly number[];
  private readonly matrices: Float32Array;
  private time = 0;
  private readonly ownOrder: readonly number[];

  constructor(
    readonly data: SkeletonData,
    public skin: string,
  ) {
    this.matrices = new Float32Array(data.bones.length * MATRIX);
    this.ownOrder = data.slots.map((_, i) => i);
    this.order = this.ownOrder;
    // The colour is copied because apply overwrites it in place, while the slot's own colour
    // belongs to the shared data.
    this.slots = data.slots.map(({ colour }) => ({ attachment: null, colour: [...colour], deform: null }));
  }

  /** Takes the pose of an action at a time; without an action the skeleton rests. */
  apply(action: Action | undefined, time: number): void {
    const { data, slots } = this;
    this.time = time;
    // The bones go by rising index: place reads the finished matrix of the parent, which therefore
    // has to stand before its children.
    for (let i = 0; i < data.bones.length; i++) this.place(i, action?.bones[i], time);
    for (let i = 0; i < slots.length; i++) {
      const { attachment, colour } = data.slots[i];
      const tracks = action?.slots[i];
      const pose = slots[i];
      const change = tracks?.attachment ? current(tracks.attachment, time) : -1;
      // A negative index means that no change has come yet, so the slot's own attachment shows. A
      // change to null is different: it takes the picture away.
      pose.attachment = data.attachment(this.skin, i, change < 0 ? attachment : tracks!.attachment![change][1]);
      const tint = tracks?.color;
      for (let c = 0; c < 4; c++) {
        // Slot, attachment and track multiply: an alpha of 0.5, 1 and 0.5 gives 0.25.
        pose.colour[c] = colour[c] * (pose.attachment?.colour[c] ?? 1) * (tint ? valueAt(tint, time, c) : 1);
      }
      pose.deform = tracks?.deform ?? null;
    }
    const at = action ? current(action.order, time) : -1;
    // Hands out the same array as long as the order stays, so that a change can be noticed by
    // comparing references.
    this.order = at < 0 ? this.ownOrder : action!.order[at][1];
  }

  /** Writes where the corners of a slot's attachment are: x, y, x, y ..., y downward. */
  corners({ attachment, deform }: SlotPose, into: Float32Array): void {
    // The caller makes sure that there is an attachment, and that the target holds two numbers for
    // each corner.
    const { counts, bones, weights, places } = attachment!;
    const m = this.matrices;
    let hold = 0;
    for (let corner = 0; corner < counts.length; corner++) {
      const dx = deform ? valueAt(deform, this.time, 2 * corner) : 0;
      const dy = deform ? valueAt(deform, this.time, 2 * corner + 1) : 0;
      let x = 0;
      let y = 0;
      // hold runs on from corner to corner: with counts 1, 2, 1 the corners take the entries 0,
      // then 1 and 2, then 3.
      for (let end = hold + counts[corner]; hold < end; hold++) {
        const at = bones[hold] * MATRIX;
        const weight = weights[hold];
        // The shift is added in the space of each bone that holds the corner, before that bone's
        // matrix turns it.
        const px = places[2 * hold] + dx;
        const py = places[2 * hold + 1] + dy;
        x += (m[at] * px + m[at + 2] * py + m[at + 4]) * weight;
        y += (m[at + 1] * px + m[at + 3] * py + m[at + 5]) * weight;
      }
      into[2 * corner] = x;
      // The matrices reckon with y upward, the screen downward.
      into[2 * corner + 1] = -y;
    }
  }

  private place(index: number, tracks: BoneTracks | undefined, time: number): void {
    const bone = this.data.bones[index];
    const m = this.matrices;
    let { x, y, rotation, scaleX, scaleY } = bone;
    if (tracks?.rotate) rotation += valueAt(tracks.rotate, time, 0);
    if (tracks?.move) {
      x += valueAt(tracks.move, time, 0);
      y += valueAt(tracks.move, time, 1);
    }
    if (tracks?.scale) {
      scaleX *= valueAt(tracks.scale, time, 0);
      scaleY *= valueAt(tracks.scale, time, 1);
    }
    const cos = Math.cos(rotation * RADIANS);
    const sin = Math.sin(rotation * RADIANS);
    const a = cos * scaleX;
    // The slope adds its share of x to y: without turning or scaling, a slope of 0.5 takes the
    // point 1, 0 to 1, 0.5.
    const b = sin * scaleX + bone.slope * a;
    const c = -sin * scaleY;
    const d = cos * scaleY + bone.slope * c;
    const at = index * MATRIX;
    if (bone.parent < 0) {
      m.set([a, b, c, d, x, y], at);
      return;
    }
    const p = bone.parent * MATRIX;
    // The parent's matrix times the bone's own. A bone at 10, 5 on an unturned parent at 100, 0
    // comes to 110, 5.
    m[at] = m[p] * a + m[p + 2] * b;
    m[at + 1] = m[p + 1] * a + m[p + 3] * b;
    m[at + 2] = m[p] * c + m[p + 2] * d;
    m[at + 3] = m[p + 1] * c + m[p + 3] * d;
    m[at + 4] = m[p] * x + m[p + 2] * y + m[p + 4];
    m[at + 5] = m[p + 1] * x + m[p + 3] * y + m[p + 5];
  }
}
