import type { TouchEvent } from '../../../src/engine/display/touch';
import { PanelManager } from '../panels/panelManager';
import { PanelDecoratorBase } from './panelDecoratorBase';

/** Decides whether a touch closes the panel: false keeps it open. */
export type CloseFilter = (event: TouchEvent) => boolean | undefined;

/** Closes the panel by touches elsewhere. */
export abstract class CloseDecorator extends PanelDecoratorBase {
  constructor(
    private callback: CloseFilter | null = null,
    /** While another panel lies above, this one stays. */
    private readonly notCloseIfNotTop = true,
  ) {
    super();
  }

  override onDispose(): void {
    this.callback = null;
  }

  protected tryClose(event: TouchEvent): void {
    const { panel } = this;
    if (!panel || event.target.destroyed) return;
    if (this.notCloseIfNotTop && PanelManager.instance.getTopPanel() !== panel) return;
    if (this.callback?.(event) !== false) PanelManager.instance.removePanel(panel);
  }
}
