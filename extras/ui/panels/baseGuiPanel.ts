import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { GComponent } from '../../../src/engine/toolkit/component';
import type { GObject } from '../../../src/engine/toolkit/object';
import { ModuleMgr, type ModulePanel } from '../../framework/services/moduleMgr';
import type { ServiceBase } from '../../framework/services/serviceBase';
import { ServiceManager } from '../../framework/services/serviceManager';
import { closeButtonOf } from '../components/closeButton';
import { GUIMgr } from '../packages/guiMgr';
import { BasePanel } from './basePanel';

/** A module panel that shows the component "shopMain" of the package "shop", where "shop" is its name. */
export abstract class BaseGuiPanel extends BasePanel {
  ui: GComponent | null = null;
  private hasResLoaded = false;

  /** Binds components of the package to classes, before any is made. */
  protected abstract onBindComponents(): void;

  /** What the module works with. */
  get service(): ServiceBase | null {
    return ServiceManager.instance.getModuleService(this.moduleId);
  }

  get closeBtn(): GObject | null {
    return closeButtonOf(this.ui);
  }

  bindComponent(url: string, type: new () => GComponent): void {
    GUIMgr.me.bindComponent(url, type);
  }

  override dispose(): void {
    super.dispose();
    this.ui?.dispose();
    this.ui = null;
  }

  /** A panel without its component is shown all the same, empty. */
  protected buildUI(): void {
    this.hasResLoaded = true;
    this.onBindComponents();
    const made = GUIMgr.me.createView(this.uiName, `${this.uiName}Main`);
    if (!(made instanceof GComponent)) return;
    this.ui = made;
    this._content?.addChild(made.displayObject);
  }

  protected override checkComplete(): void {
    if (this.hasResLoaded) super.checkComplete();
  }

  protected onResize(): void {
    this.ui?.setSize(LayerManager.instance.logicWidth, LayerManager.instance.logicHeight);
  }

  protected $onAddOpenModule(): void {
    ModuleMgr.getModuleMgr()?.$addOpenModule(this);
  }

  protected $onRemoveOpenModule(): void {
    const modules = ModuleMgr.getModuleMgr();
    // Another panel may show the module by now.
    if (modules?.getModule(this.moduleId) === this) modules.$removeOpenModule(this.moduleId);
  }

  protected $onOpenModule(moduleId: number, data: unknown): void {
    ModuleMgr.getModuleMgr()?.openModule(moduleId, data);
  }

  protected $getParentModuleId(moduleId: number): number {
    return ModuleMgr.getModuleMgr()?.getParentModuleId(moduleId) ?? -1;
  }

  protected $onAddChildToPanel(parentId: number, panel: ModulePanel, data: unknown): void {
    ModuleMgr.getModuleMgr()?.$addChildToPanel(parentId, panel, data);
  }

  protected $onRemoveChildFromPanel(parentId: number, panel: ModulePanel, data: unknown): void {
    ModuleMgr.getModuleMgr()?.$removeChildFromPanel(parentId, panel, data);
  }
}
