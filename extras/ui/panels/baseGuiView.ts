import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { BaseGuiPanel } from './baseGuiPanel';

/** A module that lies on a layer of its own instead of the stack. */
abstract class LayerView extends BaseGuiPanel {
  protected override onAddPanel(): void {
    const content = this.getContent();
    if (content) LayerManager.instance.get2dLayerByType(this._layerType)?.addChild(content);
  }

  protected override onRemovePanel(): void {
    this.getContent()?.removeSelf();
  }
}

export abstract class BaseGuiView extends LayerView {
  protected override initSetting(): void {
    this._layerType = 'lobby';
    this._grayMask = false;
  }
}

export abstract class BaseBattleGuiView extends LayerView {
  protected override initSetting(): void {
    this._layerType = 'battle';
  }
}
