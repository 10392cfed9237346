/*
 * Turns the file form of a skeleton into lists in which bones and slots go by index, and keeps the
 * attachments of each skin ready for a pose to look up. The constructor depends on its order: the
 * index maps come first, then bones and slots, and then actions and skins, which are laid out
 * along these lists. An unknown bone name stops the reading with an error, whereas an unknown slot
 * name gives -1.
 */
import { type Attachment, buildAttachment, type Colour, colourOf } from './attachment';
import type { AnimationFile, BoneTracks, SkeletonFile, SlotTracks } from './skeletonFile';

export interface Bone {
  readonly name: string;
  /** -1 for the root. */
  readonly parent: number;
  readonly x: number;
  readonly y: number;
  readonly rotation: number;
  readonly scaleX: number;
  readonly scaleY: number;
  /** The slope of its x axis. */
  readonly slope: number;
}

export interface Slot {
  readonly name: string;
  readonly bone: number;
  readonly attachment: string | null;
  readonly colour: Colour;
  readonly isAdded: boolean;
}

/** What an animation does to each bone and slot, by their index. */
export interface Action {
  readonly duration: number;
  readonly bones: readonly (BoneTracks | undefined)[];
  readonly slots: readonly (SlotTracks | undefined)[];
  readonly order: readonly (readonly [time: number, slots: readonly number[]])[];
  /** How far from the skeleton's origin its pictures come; measured when somebody asks. */
  reach?: number;
}

/** The attachments of a skin by slot and name. */
type Skin = Map<string, Attachment | null>[];

const DEFAULT = 'default';

/** A skeleton as it was read. It never changes, so everybody who shows it shares it. */
export class SkeletonData {
  readonly bones: readonly Bone[];
  readonly slots: readonly Slot[];
  readonly actions: ReadonlyMap<string, Action>;
  private readonly skins = new Map<string, Skin>();
  private readonly boneIndices: ReadonlyMap<string, number>;
  private readonly slotIndices: ReadonlyMap<string, number>;

  constructor(file: SkeletonFile, sizeOf: (region: string) => { width: number; height: number } | undefined) {
    this.boneIndices = new Map(file.bones.map(({ name }, i) => [name, i]));
    this.slotIndices = new Map(file.slots.map(({ name }, i) => [name, i]));
    this.bones = file.bones.map((bone) => {
      const { name, parent, x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1, skew = 0 } = bone;
      // Degrees become a slope: 0 gives 0, and 45 gives 1, one up for each one along.
      const slope = Math.tan((skew * Math.PI) / 180);
      return {
        name,
        parent: parent === undefined ? -1 : this.boneIndex(parent),
        x,
        y,
        rotation,
        scaleX,
        scaleY,
        slope,
      };
    });
    this.slots = file.slots.map(({ name, bone, attachment = null, color, blend }) => {
      return { name, bone: this.boneIndex(bone), attachment, colour: colourOf(color), isAdded: blend === 'add' };
    });
    this.actions = new Map(
      Object.entries(file.animations).map(([name, animation]) => [name, this.actionOf(animation)]),
    );
    for (const [skinName, slots] of Object.entries(file.skins)) {
      // One map for each slot, also for slots that the skin leaves out, so a lookup by slot index
      // finds a map.
      const skin: Skin = this.slots.map(() => new Map());
      for (const [slotName, attachments] of Object.entries(slots)) {
        const index = this.slotIndex(slotName);
        // A skin may name a slot that the skeleton lacks; its attachments are passed over.
        if (index < 0) continue;
        for (const [name, attachment] of Object.entries(attachments)) {
          const { bone } = this.slots[index];
          // What is never drawn is stored as null, which attachment tells apart from a name that
          // is missing.
          skin[index].set(
            name,
            buildAttachment(name, attachment, bone, (held) => this.boneIndex(held), sizeOf),
          );
        }
      }
      this.skins.set(skinName, skin);
    }
  }

  /**
   * Lays the tracks out by index, with undefined for what the animation leaves alone. Tracks for
   * unknown names drop out; in the order an unknown slot stays as -1, which whoever walks the
   * order has to skip.
   */
  private actionOf({ duration, bones, slots, order = [] }: AnimationFile): Action {
    return {
      duration,
      bones: this.bones.map(({ name }) => bones?.[name]),
      slots: this.slots.map(({ name }) => slots?.[name]),
      order: order.map(([time, names]) => [time, names.map((name) => this.slotIndex(name))]),
    };
  }

  boneIndex(name: string): number {
    const index = this.boneIndices.get(name);
    if (index === undefined) throw new Error(`no bone ${name}`);
    return index;
  }

  slotIndex(name: string): number {
    return this.slotIndices.get(name) ?? -1;
  }

  /**
   * Looks in the asked skin first and then in the default one. A null of the skin's own counts as
   * found and hides the default's picture; a skin that does not exist shows the default one
   * throughout.
   */
  attachment(skin: string, slot: number, name: string | null): Attachment | null {
    if (name === null) return null;
    const own = this.skins.get(skin)?.[slot].get(name);
    return own === undefined ? (this.skins.get(DEFAULT)?.[slot].get(name) ?? null) : own;
  }
}
