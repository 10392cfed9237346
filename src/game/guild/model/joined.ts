type Parts = readonly (new () => object)[];
/** All that a list of classes has. */
export type AllOf<P extends Parts> = P extends readonly [new () => infer First, ...infer Rest extends Parts]
  ? First & AllOf<Rest>
  : unknown;

/** Gives a class the methods and accessors of others; their fields are set by `begin`. */
export function addMethods(type: { prototype: object }, parts: Parts): void {
  for (const { prototype } of parts) {
    const { constructor: _, ...members } = Object.getOwnPropertyDescriptors(prototype);
    Object.defineProperties(type.prototype, members as PropertyDescriptorMap);
  }
}

/** Sets all fields of the parts as they are in the beginning. */
export function begin(owner: object, parts: Parts): void {
  for (const Part of parts) Object.assign(owner, new Part());
}
