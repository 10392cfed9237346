/** Locked for as long as anybody holds it, each by a name of his own. */
export class StateLock {
  private readonly keys = new Set<unknown>();

  constructor(
    private onChange: ((lock: StateLock) => void) | null = null,
    private readonly owner?: unknown,
  ) {}

  isLock(): boolean {
    return this.keys.size > 0;
  }

  setLock(key: unknown, isOn: boolean): void {
    if (this.keys.has(key) === isOn) return;
    if (isOn) this.keys.add(key);
    else this.keys.delete(key);
    this.onChange?.call(this.owner, this);
  }

  clearLock(): void {
    if (!this.isLock()) return;
    this.keys.clear();
    this.onChange?.call(this.owner, this);
  }

  dispose(): void {
    this.keys.clear();
    this.onChange = null;
  }
}
