/*
 * Turns the file form of a slot's picture into flat arrays that a pose can walk through quickly. A
 * plain picture becomes a rectangle of four corners, a net brings its own. Either way each corner
 * first becomes a list of holds on bones, and these lists are then laid end to end in corner
 * order.
 */
import type { AttachmentFile } from './skeletonFile';

export type Colour = [red: number, green: number, blue: number, alpha: number];

const HEX = /../g;

/**
 * Each pair of digits becomes a share from 0 to 1: "ff000080" gives 1, 0, 0 and 128 / 255, about
 * 0.5. Without a text the colour is opaque white.
 */
export function colourOf(text = 'ffffffff'): Colour {
  return (text.match(HEX) ?? []).map((byte) => Number.parseInt(byte, 16) / 255) as Colour;
}

/** The picture of a slot as triangles. Each corner hangs on one or more bones. */
export interface Attachment {
  readonly region: string;
  readonly colour: Colour;
  readonly uvs: Float32Array;
  readonly triangles: Uint32Array;
  /** Of each corner: on how many bones it hangs. */
  readonly counts: Uint8Array;
  /** One entry for each corner on each of its bones. */
  readonly bones: Uint16Array;
  readonly weights: Float32Array;
  /**
   * Two numbers, x and y, for each entry of bones, in the space of that bone.
   */
  readonly places: Float32Array;
}

type Size = { width: number; height: number };
type Hold = [bone: number, x: number, y: number, weight: number];

const RECTANGLE = { uvs: [0, 0, 1, 0, 1, 1, 0, 1], triangles: [0, 1, 2, 0, 2, 3] };

function corners(file: AttachmentFile, size: Size): number[] {
  const { x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } = file;
  const right = ((file.width ?? size.width) * scaleX) / 2;
  const top = ((file.height ?? size.height) * scaleY) / 2;
  const cos = Math.cos((rotation * Math.PI) / 180);
  const sin = Math.sin((rotation * Math.PI) / 180);
  const corner = (cx: number, cy: number) => [x + cx * cos - cy * sin, y + cx * sin + cy * cos];
  // The order must match the uvs of RECTANGLE: top left, top right, bottom right, bottom left,
  // with y upward.
  return [...corner(-right, top), ...corner(right, top), ...corner(right, -top), ...corner(-right, -top)];
}

/** Nothing for what is never drawn. */
export function buildAttachment(
  name: string,
  file: AttachmentFile,
  slotBone: number,
  boneIndex: (name: string) => number,
  sizeOf: (region: string) => Size | undefined,
): Attachment | null {
  if (file.path) return null;
  const region = file.region ?? name;
  const { uvs, triangles } = file.uvs && file.triangles ? { uvs: file.uvs, triangles: file.triangles } : RECTANGLE;
  let holds: Hold[][];
  if (file.weights) {
    holds = file.weights.map((list) => list.map(([bone, x, y, weight]) => [boneIndex(bone), x, y, weight]));
  } else {
    const places = file.vertices ?? corners(file, sizeOf(region) ?? { width: 0, height: 0 });
    // Without weights each corner hangs wholly on the slot's bone: the places 3, 4, 5, 6 become
    // two corners with one hold of weight 1 each.
    holds = Array.from({ length: places.length / 2 }, (_, i) => [[slotBone, places[2 * i], places[2 * i + 1], 1]]);
  }
  const all = holds.flat();
  return {
    region,
    colour: colourOf(file.color),
    uvs: new Float32Array(uvs),
    triangles: new Uint32Array(triangles),
    counts: new Uint8Array(holds.map((list) => list.length)),
    bones: new Uint16Array(all.map(([bone]) => bone)),
    weights: new Float32Array(all.map(([, , , weight]) => weight)),
    places: new Float32Array(all.flatMap(([, x, y]) => [x, y])),
  };
}
