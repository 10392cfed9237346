/** Brings the engine up, then begins the game. */
export class EngineStarter {
  private initializer: { setup(done: () => void): void } | null = null;
  private entry: { start(): void } | null = null;

  start(initializer: { setup(done: () => void): void }, entry: { start(): void }): void {
    this.initializer = initializer;
    this.entry = entry;
    this.initializer.setup(() => {
      const ready = this.entry;
      this.initializer = this.entry = null;
      ready?.start();
    });
  }
}
