/*
 * Shows a posed skeleton through a net for each slot. show takes the pose first, gives a net a new
 * shape where the attachment changed, then writes colour and corners for what can be seen, and
 * last puts the nets in the pose's order. Shape, colour and order are thus touched in this
 * sequence on every call, the costly parts just after a change.
 */
import { Net } from '../display/net';
import { Sprite } from '../display/sprite';
import type { Texture } from '../display/texture';
import type { Attachment } from './attachment';
import { Pose, reachOf } from './pose';
import type { SkeletonData } from './skeletonData';

const byte = (share: number) => Math.round(Math.min(Math.max(share, 0), 1) * 255);

/** Shows a skeleton, one node for each slot. */
export class SkeletonView extends Sprite {
  protected pose: Pick<Pose, keyof Pose>;
  protected readonly nets: Net[];
  protected readonly shown: (Attachment | null | undefined)[] = [];
  protected readonly isDrawn: boolean[] = [];
  private order: readonly number[];

  constructor(
    data: SkeletonData,
    private readonly textureOf: (region: string) => Texture | undefined,
    skin = 'default',
  ) {
    super();
    this.pose = new Pose(data, skin);
    this.order = this.pose.order;
    this.nets = data.slots.map(({ isAdded }) => {
      const net = new Net();
      if (isAdded) net.blendMode = 'add';
      this.addChild(net);
      return net;
    });
  }

  /**
   * Takes effect with the next show, when the pose looks its attachments up again.
   */
  set skin(name: string) {
    this.pose.skin = name;
  }

  durationOf(action: string): number | undefined {
    return this.pose.data.actions.get(action)?.duration;
  }

  reachOf(action: string): number {
    const { data, skin } = this.pose;
    const known = data.actions.get(action);
    return known ? reachOf(data, known, skin) : 0;
  }

  /** Shows the moment of an action (ms). */
  show(action: string | null, time: number): void {
    const { pose } = this;
    // A name that the skeleton does not know gives the pose at rest, as null does.
    pose.apply(action === null ? undefined : pose.data.actions.get(action), time);
    pose.slots.forEach((slot, i) => {
      const net = this.nets[i];
      const { attachment, colour } = slot;
      // Before the first show the entry is undefined, so even null counts as a change and isDrawn
      // gets its value.
      if (attachment !== this.shown[i]) this.changeShape(i, attachment);
      // An unseen slot keeps its place among the others, which costs less than to leave and return.
      net.alpha = this.isDrawn[i] ? colour[3] : 0;
      if (net.alpha === 0) return;
      // Red, green and blue in one number: 1, 0.5 and 0 give 0xff8000.
      net.tint = (byte(colour[0]) << 16) | (byte(colour[1]) << 8) | byte(colour[2]);
      pose.corners(slot, net.corners);
      net.cornersMoved();
    });
    if (pose.order === this.order) return;
    this.order = pose.order;
    // Adding a net again is meant to move it behind the others in the list, so going from back to
    // front sorts them all. -1 stands for an unknown slot.
    for (const slot of pose.order) if (slot >= 0) this.addChild(this.nets[slot]);
  }

  protected changeShape(slot: number, attachment: Attachment | null): void {
    this.shown[slot] = attachment;
    const texture = attachment && this.textureOf(attachment.region);
    this.isDrawn[slot] = !!texture;
    if (texture) this.nets[slot].setShape(texture, attachment.uvs, attachment.triangles);
  }
}
