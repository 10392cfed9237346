import type { AssetWrapper } from '../../../src/core/framework/assets/assetBundle';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import type { GComponent } from '../../../src/engine/toolkit/component';
import { UIPackage } from '../../../src/engine/toolkit/package';
import { attempt } from '../../framework/log/attempt';
import { FGuiUIPackageLoadHelper } from '../packages/fGuiUIPackageLoadHelper';

/** A component of a package, and how one is made. */
export interface ComponentClass {
  readonly pkgName: string;
  createInstance(): GComponent;
}

/** Gets the component, or null when its files don't come. */
export type ComponentCallback = (ui: GComponent | null) => void;

/** Shows one component of a UI package as a plain node, and holds the package's pictures meanwhile. */
export abstract class BaseFGuiComponent extends Sprite {
  ui: GComponent | null = null;
  private held: AssetWrapper[] = [];
  private waiting: ComponentCallback[] = [];
  private hasFailed = false;

  /** `isSync`: the package is registered already. */
  constructor(
    type: ComponentClass,
    private readonly isSync = false,
  ) {
    super();
    this.loadUI(type);
  }

  /** Binds classes to components, before any is made. */
  protected abstract bindFGuiComponent(): void;

  bindComponent(url: string, type: new () => GComponent): void {
    UIPackage.setExtension(url, type);
  }

  bindGameComponent(type: (new () => GComponent) & { URL: string }): void {
    this.bindComponent(type.URL, type);
  }

  /** At once when the component is there. */
  waitLoaded(callback: ComponentCallback): void {
    if (this.ui || this.hasFailed) callback(this.ui);
    else this.waiting.push(callback);
  }

  protected loadUI(type: ComponentClass): void {
    if (this.isSync) this.loadUISync(type);
    else this.loadUIAsync(type);
  }

  protected loadUISync(type: ComponentClass): void {
    this.bindFGuiComponent();
    this.ui = type.createInstance();
    this.addChild(this.ui.displayObject);
    if (this.autoFullScreen()) {
      stage.on('resize', this.onFGuiResize, this);
      this.onFGuiResize();
    }
    this.onLoaded();
    this.notifyLoaded();
  }

  protected loadUIAsync(type: ComponentClass): void {
    const assets = AssetManager.instance;
    const fail = () => {
      this.hasFailed = true;
      this.notifyLoaded();
    };
    const loadAtlases = ({ atlasList }: { atlasList: string[] }) => {
      const finish = () => {
        if (this.destroyed) return;
        this.held = atlasList.flatMap((url) => assets.getAssetWrapper(url) ?? []);
        this.loadUISync(type);
      };
      if (!this.destroyed) assets.loadAssetList(atlasList, finish, this, fail, 'image');
    };
    FGuiUIPackageLoadHelper.loadPkg(type.pkgName, loadAtlases, this, fail);
  }

  protected onLoaded(): void {}

  /** The component takes the size of the screen. */
  protected autoFullScreen(): boolean {
    return true;
  }

  protected onFGuiResize(): void {
    this.ui?.setSize(LayerManager.instance.logicWidth, LayerManager.instance.logicHeight);
  }

  override destroy(withChildren = true): void {
    if (this.destroyed) return;
    stage.off('resize', this.onFGuiResize, this);
    this.ui?.dispose();
    this.ui = null;
    super.destroy(withChildren);
    for (const wrapper of this.held.splice(0)) wrapper.dispose();
  }

  private notifyLoaded(): void {
    for (const callback of this.waiting.splice(0)) {
      attempt(`call component loaded fail!${callback}`, () => callback(this.ui));
    }
  }
}
