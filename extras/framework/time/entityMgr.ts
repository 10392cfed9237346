/** Keeps entities by their keys and updates them in every frame. */
export abstract class EntityMgr<T extends object, K = unknown> {
  /** Nothing is updated before this is set. */
  enable = false;
  /** Time of the last frame, and since the one before (ms). */
  ct = 0;
  dt = 0;
  private entities = new Map<K, T>();
  private hasNew = false;
  private order: ((a: T, b: T) => number) | null = null;

  protected abstract getEntityKey(entity: T): K;
  protected abstract updateEntity(entity: T, delta: number, frameTime: number): void;
  protected abstract disposeEntity(entity: T): void;

  get len(): number {
    return this.entities.size;
  }

  addEntity(entity: T | null): void {
    if (!entity || this.hasEntity(this.getEntityKey(entity))) return;
    this.entities.set(this.getEntityKey(entity), entity);
    this.hasNew = true;
  }

  getEntity(key: K): T | undefined {
    return this.entities.get(key);
  }

  hasEntity(key: K): boolean {
    return this.entities.has(key);
  }

  removeEntity(key: K, dispose = true): T | undefined {
    const entity = this.entities.get(key);
    this.entities.delete(key);
    if (entity && dispose) this.disposeEntity(entity);
    return entity;
  }

  removeAll(dispose = true): void {
    const entities = [...this.entities.values()];
    // An update that goes on ends with it.
    this.entities.clear();
    this.hasNew = false;
    if (dispose) for (const entity of entities) this.disposeEntity(entity);
  }

  clear(): void {
    this.removeAll();
    this.order = null;
  }

  destroy(): void {
    this.enable = false;
    this.clear();
  }

  /** Keeps the entities in this order from the next update with new ones on. */
  sort(order: (a: T, b: T) => number, owner?: unknown): void {
    this.order = order.bind(owner);
  }

  onUpdate(delta: number, frameTime: number): void {
    this.dt = delta;
    this.ct = frameTime;
    if (this.enable) for (const entity of this.entities.values()) this.updateEntity(entity, delta, frameTime);
    if (!this.hasNew) return;
    this.hasNew = false;
    const { order } = this;
    if (order) this.entities = new Map([...this.entities].sort(([, a], [, b]) => order(a, b)));
  }
}
