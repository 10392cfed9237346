import type { GComponent } from '../../../src/engine/toolkit/component';
import { BaseFGuiComponent, type ComponentClass } from './baseFGuiComponent';

/** Asks its owner instead of a subclass. */
export class PanelFGuiComponent extends BaseFGuiComponent {
  private readonly canLoad: boolean;

  constructor(
    type: ComponentClass,
    private onLoad: ((ui: GComponent) => void) | null,
    private onBind: (() => void) | null,
    private readonly isFullScreen: (() => boolean) | null = null,
    isSync = false,
  ) {
    super(type, isSync);
    this.canLoad = true;
    this.loadUI(type);
  }

  /** Not before the callbacks are there. */
  protected override loadUI(type: ComponentClass): void {
    if (this.canLoad) super.loadUI(type);
  }

  protected bindFGuiComponent(): void {
    this.onBind?.();
  }

  protected override onLoaded(): void {
    this.onLoad?.(this.ui!);
  }

  protected override autoFullScreen(): boolean {
    return this.isFullScreen?.() ?? false;
  }

  override destroy(withChildren = true): void {
    this.onLoad = null;
    this.onBind = null;
    super.destroy(withChildren);
  }
}
