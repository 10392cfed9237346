import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { LogUtil } from '../../../src/core/framework/log/logUtil';

/** What the module manager asks of the panels that it opens. */
export interface ModulePanel {
  readonly moduleId: number;
  /** The module to open once the panel is shown. */
  setChildModuleId(moduleId: number | undefined, data: unknown): void;
  open(data?: unknown): void;
  close(data?: unknown): void;
  addChildPanel(panel: ModulePanel, data?: unknown): void;
  removeChildPanel(panel: ModulePanel, data?: unknown): void;
}

export type PanelClass = new (data?: any) => ModulePanel;

interface ModuleEntry {
  moduleId: number;
  parentModuleId: number;
  panelCls: PanelClass;
}

/** Knows the framework's modules by their ids: which panel shows each, which are open, and which belong to another. */
export class ModuleMgr extends AppEventDispatcher {
  static readonly MODULE_OPEN = 'GAME_MODULE_EVENT_MODULE_OPEN';
  static readonly MODULE_CLOSE = 'GAME_MODULE_EVENT_MODULE_CLOSE';

  private static current: ModuleMgr | null = null;

  static registerModuleMgr(manager: ModuleMgr): void {
    ModuleMgr.current = manager;
  }

  static getModuleMgr(): ModuleMgr | null {
    return ModuleMgr.current;
  }

  private readonly modules = new Map<number, ModuleEntry>();
  private readonly open = new Map<number, ModulePanel>();

  register(moduleId: number, panelCls: PanelClass, parentModuleId = -1): void {
    if (this.modules.has(moduleId)) LogUtil.e(`模块view重复定义!moduleId:${moduleId}`);
    else this.modules.set(moduleId, { moduleId, parentModuleId, panelCls });
  }

  /** The modules that belong to this one, in the order in which they were registered. */
  getChildModuleId(id: number): number[] | null {
    const children = [...this.modules.values()].filter(({ parentModuleId }) => id > 0 && parentModuleId === id);
    return children.length > 0 ? children.map(({ moduleId }) => moduleId) : null;
  }

  getParentModuleId(id: number): number {
    return this.modules.get(id)?.parentModuleId ?? -1;
  }

  hasModule(id: number): boolean {
    return this.modules.has(id);
  }

  isOpen(id: number): boolean {
    return this.open.has(id);
  }

  getModule(id: number): ModulePanel | null {
    return this.open.get(id) ?? null;
  }

  openModule(id: number, data?: unknown, childId?: number): boolean {
    if (this.isOpen(id)) return false;
    const entry = this.modules.get(id);
    if (!entry) {
      LogUtil.w(`需要打开的模块不存在 ${id}`);
      return false;
    }
    const panel = new entry.panelCls(data);
    panel.setChildModuleId(childId, data);
    panel.open(data);
    return true;
  }

  closeModule(id: number, data?: unknown): void {
    const panel = this.open.get(id);
    if (panel) panel.close(data);
    else LogUtil.w(`需要关闭的模块不存在 ${id}`);
  }

  /** A panel tells that it is shown. */
  $addOpenModule(panel: ModulePanel): void {
    const { moduleId } = panel;
    if (this.isOpen(moduleId)) {
      LogUtil.w(`重复打开模块!moduleId:${moduleId}`);
      return;
    }
    this.open.set(moduleId, panel);
    this.fire(ModuleMgr.MODULE_OPEN, { moduleId });
  }

  $removeOpenModule(moduleId: number): void {
    if (this.open.delete(moduleId)) this.fire(ModuleMgr.MODULE_CLOSE, { moduleId });
  }

  $addChildToPanel(parentId: number, panel: ModulePanel | null, data?: unknown): void {
    if (panel) this.open.get(parentId)?.addChildPanel(panel, data);
  }

  $removeChildFromPanel(parentId: number, panel: ModulePanel | null, data?: unknown): void {
    if (panel) this.open.get(parentId)?.removeChildPanel(panel, data);
  }
}
