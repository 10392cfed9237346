/** One key of the red-dot graph, with its value and the keys that it depends on or that depend on it. */
export class NeureData {
  result: unknown = false;
  /** What the listeners of the key know. */
  reported: unknown = false;
  readonly parentKeys = new Set<string>();
  readonly childKeys = new Set<string>();
  /** Its value comes from its children, also after the last of them has gone. */
  hasChild = false;

  constructor(readonly key: string) {}

  addChild(key: string): void {
    this.childKeys.add(key);
    this.hasChild = true;
  }
}
