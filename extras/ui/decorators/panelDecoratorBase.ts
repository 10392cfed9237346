import type { IPanel } from '../panels/panel';

/** Adds one behaviour to a panel, which calls it at fixed points of its life. */
export class PanelDecoratorBase<Panel extends IPanel = IPanel> {
  protected panel: Panel | null = null;
  private disposed = false;

  bindPanel(panel: Panel): void {
    this.panel = panel;
  }

  /** The panel begins to show. */
  onShow(): void {}
  /** It has set itself up. */
  onInited(): void {}
  /** It is on the stack. */
  addPanelFinished(): void {}
  /** It goes, or the decorator is taken off it. */
  onDispose(): void {}

  dispose(): void {
    this.disposed = true;
    this.panel = null;
  }

  hasDisposed(): boolean {
    return this.disposed;
  }
}
