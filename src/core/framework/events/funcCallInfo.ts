/** A function with its owner and, where they are fixed, its arguments. */
export class FuncCallInfo {
  constructor(
    public callback: Function | null,
    public thisObj?: unknown,
    public params?: unknown[],
  ) {}

  invoke(): void {
    this.callback?.apply(this.thisObj, this.params ?? []);
  }

  /** Afterwards `invoke` does nothing: a list that is being walked skips the record. */
  clear(): void {
    this.callback = null;
    this.thisObj = undefined;
    this.params = undefined;
  }

  isSame(callback: Function, thisObj?: unknown): boolean {
    return this.callback === callback && this.thisObj === thisObj;
  }
}
