/**
 * The text form of a skeleton: bones that carry pictures, and the actions that move them. Lengths are pixels, y grows
 * upward, angles are degrees against the clock, times are milliseconds.
 */
export interface SkeletonFile {
  /** Parents stand before their children. */
  bones: BoneFile[];
  /** From the back to the front. */
  slots: SlotFile[];
  /** Skin, slot, attachment. What a skin lacks comes from the skin "default". */
  skins: Record<string, Record<string, Record<string, AttachmentFile>>>;
  animations: Record<string, AnimationFile>;
  /** Where the pictures lie on the one page of a skeleton that comes without an atlas text. */
  regions?: Record<string, [x: number, y: number, width: number, height: number]>;
}

export interface BoneFile {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  /** By how much its x axis leans upward (degrees): what turns on the bone turns in a leaning plane. */
  skew?: number;
}

export interface SlotFile {
  name: string;
  bone: string;
  attachment?: string;
  /** "rrggbbaa". */
  color?: string;
  blend?: 'add';
}

/** One picture, or a net of triangles over it. */
export interface AttachmentFile {
  /** Name of the picture in the atlas; the attachment's own unless given. */
  region?: string;
  color?: string;
  /** A plain picture: where its middle lies on the slot's bone, and its size (that of the region unless given). */
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  width?: number;
  height?: number;
  /** A net: places in the picture from 0 to 1, and three corners a triangle. */
  uvs?: number[];
  triangles?: number[];
  /** Each corner on the slot's bone: x, y, x, y ... */
  vertices?: number[];
  /** Or each corner on several bones. */
  weights?: [bone: string, x: number, y: number, weight: number][][];
  /** Something to move along; it draws nothing. */
  path?: true;
}

/** A time and the values there. They go on evenly to the next frame, softly, or stay until it. */
export interface Track {
  ease?: 'smooth' | 'step';
  frames: [time: number, ...values: number[]][];
}

export interface AnimationFile {
  duration: number;
  bones?: Record<string, BoneTracks>;
  slots?: Record<string, SlotTracks>;
  /** The slots from the back to the front, from a time on. */
  order?: [time: number, slots: string[]][];
}

export interface BoneTracks {
  /** Added to the angle and the place at rest; the scale is multiplied. */
  rotate?: Track;
  move?: Track;
  scale?: Track;
}

export interface SlotTracks {
  /** Red, green, blue and alpha from 0 to 1, times the slot's own. */
  color?: Track;
  attachment?: [time: number, name: string | null][];
  /** Moves the corners of the attachment: x, y, x, y ... */
  deform?: Track;
}
