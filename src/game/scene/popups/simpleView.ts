import { LayerManager, type LayerName } from '../../../core/ui/layers/layerManager';
import { FGuiTextureMgr } from '../../../core/ui/packages/fguiTextureMgr';
import { FguiView } from '../../../core/ui/screen/fguiView';
import type { GComponent } from '../../../engine/toolkit/component';

/**
 * A view that is put straight onto a layer and taken off it, without being a screen. It is built once, of an
 * always-loaded package, and kept by its owner.
 */
export class SimpleView<UI extends GComponent = any, Data = unknown> extends FguiView<UI> {
  /** What the latest `showView` was given. */
  protected _data: Data | undefined;
  private layer: LayerName;
  private readonly pictures = new FGuiTextureMgr(0);

  /** `onCreated` runs in here: fields of a subclass that it sets need a `declare`. */
  constructor(packageName: string, component: string, layer: LayerName = 'popup') {
    super({ package: packageName, component });
    this.layer = layer;
    this.$created();
  }

  override get layerType(): LayerName {
    return this.layer;
  }

  /** Counts from the next showing on. */
  override set layerType(layer: LayerName) {
    this.layer = layer;
  }

  override get textureMgr(): FGuiTextureMgr {
    return this.pictures;
  }

  override show(): void {
    throw new Error('show error');
  }

  override hide(): void {
    throw new Error('hide error');
  }

  showView(data?: Data): void {
    this._data = data;
    LayerManager.instance.get2dLayerByType(this.layerType)!.addChild(this.disObj);
  }

  hideView(): void {
    this.disObj.removeSelf();
  }

  set posX(x: number) {
    this.disObj.x = x;
  }

  set posY(y: number) {
    this.disObj.y = y;
  }
}
