/*
 * Computes where a skeleton's bones stand at a moment of an animation and what its slots show.
 * `apply` must run first: it fills one matrix per bone, then each slot's attachment, colour and
 * deformation, then the drawing order. `corners` reads those matrices to place an attachment's
 * corners. The arrays are reused from one `apply` to the next, so results that must last have to
 * be copied.
 */
import type { Attachment, Colour } from './attachment';
import type { SkeletonData } from './skeletonData';
import type { AnimationFile, BoneTracks } from './skeletonFile';
import { current, reader } from './tracks';

const RADIANS = Math.PI / 180;
/** Numbers of a bone's matrix: a, b, c, d, x, y. */
const MATRIX = 6;

export interface SlotPose {
  attachment: Attachment | null;
  colour: Colour;
  /** Moves the corners of the attachment. */
  deform: ((index: number) => number) | null;
}

/** Where the bones of one shown skeleton are, and what its slots show. */
export class Pose {
  /**
   * Stays in the order of `data.slots`; `order` holds indices into it.
   */
  readonly slots: SlotPose[];
  /** The slots from the back to the front. */
  order: readonly number[];
  /**
   * Six numbers per bone, already combined with those of its parents: bone 2 begins at 12.
   */
  private readonly matrices: Float32Array;
  private readonly ownOrder: readonly number[];

  constructor(
    readonly data: SkeletonData,
    public skin: string,
  ) {
    this.matrices = new Float32Array(data.bones.length * MATRIX);
    this.ownOrder = data.slots.map((_, i) => i);
    this.order = this.ownOrder;
    // The colour is copied because `apply` writes into it; the skeleton's own colours must stay
    // unchanged.
    this.slots = data.slots.map(({ colour }) => ({ attachment: null, colour: [...colour], deform: null }));
  }

  /** Takes the pose of an action at a time; without an action the skeleton rests. */
  apply(animation: AnimationFile | undefined, time: number): void {
    const { data } = this;
    // Parents must come before their children in `bones`, as `place` reads the parent's finished
    // matrix.
    for (const [i, { name }] of data.bones.entries()) this.place(i, animation?.bones?.[name], time);
    data.slots.forEach((slot, i) => {
      const tracks = animation?.slots?.[slot.name];
      const pose = this.slots[i];
      // A negative result means that no key applies yet, and the slot shows its own attachment.
      const change = tracks?.attachment ? current(tracks.attachment, time) : -1;
      const name = change < 0 ? slot.attachment : tracks!.attachment![change][1];
      pose.attachment = data.attachment(this.skin, i, name);
      const tint = tracks?.color && reader(tracks.color, time);
      for (let c = 0; c < 4; c++) {
        // Slot, attachment and animation multiply: 0.5 * 0.8 * 0.5 gives 0.2.
        pose.colour[c] = slot.colour[c] * (pose.attachment?.colour[c] ?? 1) * (tint ? tint(c) : 1);
      }
      pose.deform = tracks?.deform ? reader(tracks.deform, time) : null;
    });
    const order = animation?.order;
    const at = order ? current(order, time) : -1;
    this.order = at < 0 ? this.ownOrder : order![at][1].map((name) => data.slotIndex(name));
  }

  /** Writes where the corners of a slot's attachment are: x, y, x, y ..., y downward. */
  corners({ attachment, deform }: SlotPose, into: Float32Array): void {
    // The slot must have an attachment; callers have to leave out empty ones.
    const { counts, bones, weights, places } = attachment!;
    const m = this.matrices;
    // Runs on across corners. With `counts` 1 and 2, the first corner uses entry 0 and the second
    // uses entries 1 and 2.
    let hold = 0;
    for (let corner = 0; corner < counts.length; corner++) {
      const dx = deform ? deform(2 * corner) : 0;
      const dy = deform ? deform(2 * corner + 1) : 0;
      let x = 0;
      let y = 0;
      for (let end = hold + counts[corner]; hold < end; hold++) {
        const at = bones[hold] * MATRIX;
        const weight = weights[hold];
        const px = places[2 * hold] + dx;
        const py = places[2 * hold + 1] + dy;
        x += (m[at] * px + m[at + 2] * py + m[at + 4]) * weight;
        y += (m[at + 1] * px + m[at + 3] * py + m[at + 5]) * weight;
      }
      into[2 * corner] = x;
      into[2 * corner + 1] = -y;
    }
  }

  private place(index: number, tracks: BoneTracks | undefined, time: number): void {
    const bone = this.data.bones[index];
    const m = this.matrices;
    // Local copies, so the tracks change this pose and not the skeleton. Rotation and movement are
    // added to the rest pose, scale multiplies it.
    let { x, y, rotation, scaleX, scaleY } = bone;
    if (tracks?.rotate) rotation += reader(tracks.rotate, time)(0);
    if (tracks?.move) {
      const move = reader(tracks.move, time);
      x += move(0);
      y += move(1);
    }
    if (tracks?.scale) {
      const scale = reader(tracks.scale, time);
      scaleX *= scale(0);
      scaleY *= scale(1);
    }
    const cos = Math.cos(rotation * RADIANS);
    const sin = Math.sin(rotation * RADIANS);
    const a = cos * scaleX;
    // `slope` shears along y: unrotated at scale 1, a slope of 0.5 takes the point (2, 0) to (2,
    // 1).
    const b = sin * scaleX + bone.slope * a;
    const c = -sin * scaleY;
    const d = cos * scaleY + bone.slope * c;
    const at = index * MATRIX;
    if (bone.parent < 0) {
      m.set([a, b, c, d, x, y], at);
      return;
    }
    const p = bone.parent * MATRIX;
    m[at] = m[p] * a + m[p + 2] * b;
    m[at + 1] = m[p + 1] * a + m[p + 3] * b;
    m[at + 2] = m[p] * c + m[p + 2] * d;
    m[at + 3] = m[p + 1] * c + m[p + 3] * d;
    // The bone's origin goes through the parent's matrix: a parent at (10, 0) with scale 2 puts a
    // child at (3, 1) at (16, 2).
    m[at + 4] = m[p] * x + m[p + 2] * y + m[p + 4];
    m[at + 5] = m[p + 1] * x + m[p + 3] * y + m[p + 5];
  }
}
