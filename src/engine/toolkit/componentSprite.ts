import { Sprite } from '../display/sprite';

/** Display object of a component. Screens clear all listeners of a button when they go to sleep; the toolkit's own stay. */
export class ComponentSprite extends Sprite {
  joined: (() => void) | null = null;
  left: (() => void) | null = null;
  private readonly kept: [name: string, fn: any, owner: unknown][] = [];

  /** Listens for the toolkit: `offAll` doesn't remove it. */
  keep(name: string, fn: Function, owner: unknown): void {
    this.kept.push([name, fn, owner]);
    this.on(name, fn as any, owner);
  }

  override offAll(name?: string, owner?: unknown): this {
    super.offAll(name, owner);
    for (const one of this.kept ?? []) if (!name || one[0] === name) this.on(...one);
    return this;
  }

  override onAddToStage(): void {
    super.onAddToStage();
    this.joined?.();
  }

  override onRemoveFromStage(): void {
    super.onRemoveFromStage();
    this.left?.();
  }
}
