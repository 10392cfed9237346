import { LAYERS } from '../garden/plan';

const things = Object.values(LAYERS).flat();

/** The tile of a thing of the garden, or one so much behind it: what stands there rises over that. */
export function placeOf(name: string, id?: number, rise = 0): [x: number, y: number] {
  const { x, y } = things.find((one) => one.name === name && (!id || one.id === id))!;
  return [Math.floor(x) - rise, Math.floor(y) - rise];
}
