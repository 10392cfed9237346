import type { Sprite } from '../../../src/engine/display/sprite';
import type { AppUILibrary } from '../library/appUILibrary';
import { UILibManager } from '../library/uiLibManager';
import { CustomAsyncLoadPanel } from './customAsyncLoadPanel';

/** Shows one item of a library. */
export class AsyncLoadPanel extends CustomAsyncLoadPanel {
  protected _uiLib: AppUILibrary | null = null;

  constructor(
    private readonly packageName: string,
    private readonly itemName: string,
  ) {
    super();
  }

  protected buildPanelContent(deliver: (content: Sprite | null) => void): void {
    const loaded = () => {
      if (this.hasDisposed()) return;
      this._uiLib = UILibManager.instance.getUiLib(this.packageName);
      deliver(this._uiLib?.getItem(this.itemName) ?? null);
    };
    UILibManager.instance.loadUILib(this.packageName, loaded, this, () => deliver(null));
  }

  protected override destroyPanelRes(): void {
    this._uiLib?.dispose();
    this._uiLib = null;
  }
}
