import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import type { IPanel } from '../panels/panel';
import { ClickOutPanelCloseDecorator } from './clickOutPanelCloseDecorator';

/** Only touches on the panel's own layer count. */
export class ClickOutPanelInLayerCloseDecorator extends ClickOutPanelCloseDecorator {
  protected override touchSource(): Sprite {
    const { layerType } = this.panel as IPanel & { layerType?: string };
    return LayerManager.instance.get2dLayerByType(layerType ?? 'popup') ?? super.touchSource();
  }
}
