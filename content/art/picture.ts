import { at, type Shapes } from './svg';

/** A picture that the interface or the game shows, drawn when it is built. Its shapes lie from (0, 0) to its size. */
export interface Picture {
  name: string;
  width: number;
  height: number;
  draw(): Shapes;
  /** Nine-slice margins without the room: left, top, right, bottom. */
  grid?: Margins;
  /** How far shadows and the like reach over the edges. */
  room?: Margins;
  /** It is cut out of a larger drawing: where it lies there, and how large that is. */
  part?: { x: number; y: number; width: number; height: number };
  /** It lies alone, and the game shows it several times as large. */
  isStretched?: boolean;
  /** It lies alone, and the player waits for it before anything else. */
  isFirst?: boolean;
  /** Lies in the package "common" when several packages show it. */
  shared?: boolean;
}
export type Margins = [left: number, top: number, right: number, bottom: number];

const known = new Map<string, Picture>();

/** A picture that several packages may use. Asked for again under the same name, it is the same. */
export function shared(name: string, width: number, height: number, draw: () => Shapes, more: Partial<Picture> = {}) {
  let one = known.get(name);
  if (!one) {
    one = { name, width, height, draw, shared: true, ...more };
    known.set(name, one);
  }
  return one;
}

/** Items are drawn round (0, 0) in a box of 120; their edges and shadows need some room. */
const ITEM = { size: 112, scale: 0.92 };
/** The pictures of items, under the names that their rows give. */
export const itemsOf = (drawings: Record<string, () => Shapes>) =>
  Object.fromEntries(
    Object.entries(drawings).map(([name, draw]) => [
      `item/${name}.png`,
      { width: ITEM.size, height: ITEM.size, draw: () => at(ITEM.size / 2, ITEM.size / 2, draw(), ITEM.scale) },
    ]),
  );
