import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { attempt } from '../../framework/log/attempt';
import type { ModulePanel } from '../../framework/services/moduleMgr';
import type { PanelDecoratorBase } from '../decorators/panelDecoratorBase';
import { SystemPanels } from '../system/systemPanels';
import { DecoratorMgr } from './decoratorMgr';
import type { IPanel } from './panel';
import { PanelManager } from './panelManager';

/**
 * The panel of a module: opened, prepared, built, set up and shown, in that order. It lies on the stack, or in the panel
 * of the module that its own belongs to.
 */
export abstract class BasePanel implements IPanel, ModulePanel {
  protected _layerType = 'popup';
  protected _grayMask = true;
  protected _content: Sprite | null = new Sprite();
  protected readonly _decoratorMgr = new DecoratorMgr(this);
  protected _data: unknown;
  private childModule: { moduleId: number; data: unknown } | null = null;
  private isPrepared = false;
  private hasInited = false;
  private disposed = false;

  constructor(
    readonly moduleId: number,
    readonly uiName: string,
  ) {
    this._content!.name = this.panelSign;
  }

  /** Names the content, and what the panel waits for. */
  get panelSign(): string {
    return `panel_${this.uiName}_${this.moduleId}`;
  }

  get layerType(): string {
    return this._layerType;
  }

  get childModuleId(): number {
    return this.childModule?.moduleId ?? -1;
  }

  // What a concrete panel supplies

  protected abstract buildUI(): void;
  protected abstract onOpen(data: unknown): void;
  protected abstract onClose(data: unknown): void;
  protected abstract onInited(): void;
  protected abstract onDispose(): void;
  protected abstract setListeners(on: boolean, method: 'on' | 'off'): void;
  protected abstract onResize(): void;
  protected abstract onAddDecorators(): void;
  protected abstract $onAddOpenModule(): void;
  protected abstract $onRemoveOpenModule(): void;
  protected abstract $onOpenModule(moduleId: number, data: unknown): void;
  protected abstract $getParentModuleId(moduleId: number): number;
  protected abstract $onAddChildToPanel(parentId: number, panel: ModulePanel, data: unknown): void;
  protected abstract $onRemoveChildFromPanel(parentId: number, panel: ModulePanel, data: unknown): void;

  /** Chooses the layer and the mask. */
  protected initSetting(): void {}
  protected onInitPanelView(): void {}
  protected addPanelFinished(): void {}
  protected onAddChildPanel(_panel: ModulePanel, _data: unknown): void {}
  protected onRemoveChildPanel(_panel: ModulePanel, _data: unknown): void {}

  /** Where a panel gets ready that has to ask or load first; it then calls `onPrevHandleComplete`. */
  protected onPrevHandle(): void {
    this.onPrevHandleComplete();
  }

  // On the stack

  getContent(): Sprite | null {
    return this._content;
  }

  active(): void {}
  deactive(): void {}

  /** Module panels survive when all are closed. */
  _externCheckNeedClose(_code: number): boolean {
    return false;
  }

  hasDisposed(): boolean {
    return this.disposed;
  }

  // The panel's life

  /** The module to open once the panel is shown. */
  setChildModuleId(moduleId: number | undefined, data?: unknown): void {
    if (moduleId) this.childModule = { moduleId, data };
  }

  open(data?: unknown): void {
    this._data = data;
    this.initSetting();
    if (!this._decoratorMgr.isStartup) {
      this._decoratorMgr.startup();
      attempt(`add panel Decorator failed!${this.uiName}`, () => this.onAddDecorators());
    }
    if (this.onPrevHandle !== BasePanel.prototype.onPrevHandle) SystemPanels.showLoading(this.panelSign);
    this.onPrevHandle();
    if (this.disposed) return;
    this._decoratorMgr.onShow();
    this.buildUI();
    this.checkComplete();
    this.onOpen(data);
  }

  close(data?: unknown): void {
    this.onClose(data);
    this.closeMe();
  }

  closeMe(): void {
    const parentId = this.$getParentModuleId(this.moduleId);
    if (this.hasInited && parentId > 0) this.$onRemoveChildFromPanel(parentId, this, this._data);
    else if (this.hasInited) this.onRemovePanel();
    // Also when it isn't shown yet, or was shown by another panel.
    this.dispose();
  }

  addChildPanel(panel: ModulePanel, data?: unknown): void {
    this.onAddChildPanel(panel, data);
  }

  removeChildPanel(panel: ModulePanel, data?: unknown): void {
    this.onRemoveChildPanel(panel, data);
  }

  addDecorator(decorator: PanelDecoratorBase): void {
    this._decoratorMgr.addDecorator(decorator);
  }

  removeDecorator(type: new (...args: any[]) => PanelDecoratorBase): void {
    this._decoratorMgr.removeDecorator(type);
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    this.childModule = null;
    this.$onRemoveOpenModule();
    SystemPanels.closeLoading(this.panelSign);
    if (this.hasInited) {
      this.registerListeners(false);
      attempt(`panel dispose callback call fail!${this.uiName}`, () => this.onDispose());
      this._decoratorMgr.onDispose();
    }
    this._decoratorMgr.dispose();
    this._content?.destroy();
    this._content = null;
  }

  protected onPrevHandleComplete(): void {
    if (this.isPrepared) return;
    this.isPrepared = true;
    this.checkComplete();
  }

  protected checkComplete(): void {
    if (!this.disposed && this.isPrepared) this.onComplete();
  }

  protected onAddPanel(): void {
    const layer = LayerManager.instance.get2dLayerByType(this._layerType);
    PanelManager.instance.addPanel(this, layer, this._grayMask);
  }

  protected onRemovePanel(): void {
    PanelManager.instance.removePanel(this);
  }

  private onComplete(): void {
    SystemPanels.closeLoading(this.panelSign);
    if (this.hasInited) return;
    this.hasInited = true;
    this.onInitPanelView();
    attempt(`panel onInited callback call fail!${this.uiName}`, () => this.onInited());
    this.registerListeners(true);
    this._decoratorMgr.onInited();
    if (!this.disposed) this.onShow();
  }

  private onShow(): void {
    const parentId = this.$getParentModuleId(this.moduleId);
    if (parentId > 0) this.$onAddChildToPanel(parentId, this, this._data);
    else this.onAddPanel();
    attempt(`panel addPanelFinished call fail!${this.uiName}`, () => this.addPanelFinished());
    this._decoratorMgr.addPanelFinished();
    this.$onAddOpenModule();
    this.onResize();
    if (this.childModule) this.$onOpenModule(this.childModule.moduleId, this.childModule.data);
  }

  private registerListeners(on: boolean): void {
    const method = on ? 'on' : 'off';
    stage[method]('resize', this.onResize, this);
    attempt(`panel setListeners callback call fail!${this.uiName}`, () => this.setListeners(on, method));
  }
}
