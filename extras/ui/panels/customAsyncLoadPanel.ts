import { AppEnvironment } from '../../../src/core/framework/environment';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import { Sprite } from '../../../src/engine/display/sprite';
import { attempt } from '../../framework/log/attempt';
import { TweenGroup } from '../../framework/tween/tweenGroup';
import { UIUtils } from '../../framework/ui/uiUtils';
import type { PanelDecoratorBase } from '../decorators/panelDecoratorBase';
import { SystemPanels } from '../system/systemPanels';
import { type DecoratorClass, DecoratorMgr } from './decoratorMgr';
import type { IPanel } from './panel';
import { PanelManager } from './panelManager';

type Callback = (() => void) | null;

/** A panel that fetches its content first, and shows itself when that is there and the panel is ready. */
export abstract class CustomAsyncLoadPanel implements IPanel {
  /** Tells the player that something loads, also when only the content is on its way. */
  static alwaysShowLoading = true;
  /** Every panel of this kind gets one of each. */
  static readonly defaultDecoratorList: DecoratorClass[] = [];
  private static panelIndex = 0;

  protected readonly _loadingKey = `CustomAsyncLoadPanel${CustomAsyncLoadPanel.panelIndex++}`;
  protected _layerType = 'popup';
  protected _grayMask = true;
  protected _content: Sprite | null = null;
  private readonly decorators = new DecoratorMgr(this, this._loadingKey);
  private onShown: Callback = null;
  private onPanelClose: Callback = null;
  private isPrepared = false;
  private hasInited = false;
  private disposed = false;

  constructor() {
    PanelManager.instance.registerPanel(this);
  }

  /** Fetches the content; null says that it doesn't come, and ends the panel. */
  protected abstract buildPanelContent(deliver: (content: Sprite | null) => void): void;

  protected onAddDecorators(): void {}
  protected onInited(): void {}
  protected beforeLoaded(): void {}
  protected addPanelFinished(): void {}
  protected onDispose(): void {}
  /** Gives back what the content was made from. */
  protected destroyPanelRes(): void {}

  /** Where a panel gets ready that has to ask first; it then calls this one. */
  protected onPrevHandle(): void {
    this.isPrepared = true;
    this.tryInitPanel();
  }

  /** Makes the named children of the content members of the panel. */
  protected onInitPanelView(): void {
    UIUtils.fillUIView(this._content!, this);
  }

  /** Makes members of the content members of the panel: its nodes and its animations. */
  protected syncContentViewToPanel(): void {
    const content = this._content!;
    for (const [name, member] of Object.entries(content)) {
      const isInside = member instanceof Sprite && member !== content && content.contains(member);
      if (isInside || member instanceof TweenGroup) (this as any)[name] = member;
    }
  }

  get layerType(): string {
    return this._layerType;
  }

  getLoadingKey(): string {
    return this._loadingKey;
  }

  getPanelBorder(): number {
    return Math.ceil((LayerManager.instance.logicWidth - AppEnvironment.STAGE_DESIGN_WIDTH) / 2);
  }

  getContent(): Sprite | null {
    return this._content;
  }

  active(): void {}
  deactive(): void {}

  hasDisposed(): boolean {
    return this.disposed;
  }

  addDecorator(decorator: PanelDecoratorBase): void {
    this.decorators.addDecorator(decorator);
  }

  removeDecorator(type: new (...args: any[]) => PanelDecoratorBase): void {
    this.decorators.removeDecorator(type);
  }

  showWithCallback(onShown: Callback = null, onClose: Callback = null, owner?: unknown, mask = true): void {
    this.showWithLoadingSprite('popup', mask, onShown, onClose, owner);
  }

  /** `onClose` is called whenever the panel ends, also when it was never shown. */
  showWithLoadingSprite(
    layerName = 'popup',
    mask = true,
    onShown: Callback = null,
    onClose: Callback = null,
    owner?: unknown,
  ): void {
    this._layerType = layerName;
    this._grayMask = mask;
    this.onShown = onShown && (() => onShown.call(owner));
    this.onPanelClose = onClose && (() => onClose.call(owner));
    if (!this.decorators.isStartup) {
      this.decorators.startup(CustomAsyncLoadPanel.defaultDecoratorList);
      attempt(`add panel Decorator failed!${this._loadingKey}`, () => this.onAddDecorators());
    }
    const prepares = this.onPrevHandle !== CustomAsyncLoadPanel.prototype.onPrevHandle;
    if (CustomAsyncLoadPanel.alwaysShowLoading || prepares) SystemPanels.showLoading(this._loadingKey);
    this.onPrevHandle();
    this.decorators.onShow();
    this.buildPanelContent((content) => this.receive(content));
  }

  closeMe(): void {
    PanelManager.instance.removePanel(this);
    // It may not be on the stack yet.
    this.dispose();
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    PanelManager.instance.removeRegisteredPanel(this);
    const { onPanelClose } = this;
    this.onShown = this.onPanelClose = null;
    attempt(`panel close callback call fail!${this._loadingKey}`, () => onPanelClose?.());
    SystemPanels.closeLoading(this._loadingKey);
    if (this.hasInited) {
      attempt(`panel dispose callback call fail!${this._loadingKey}`, () => this.onDispose());
      this.decorators.onDispose();
    }
    this.decorators.dispose();
    this.destroyPanelUI();
    this._content = null;
    this.destroyPanelRes();
  }

  protected destroyPanelUI(): void {
    this._content?.destroy();
  }

  private receive(content: Sprite | null): void {
    if (this.disposed) {
      content?.destroy();
    } else if (content) {
      this._content = content;
      this.tryInitPanel();
    } else {
      this.dispose();
    }
  }

  private tryInitPanel(): void {
    if (this.disposed || this.hasInited || !this.isPrepared || !this._content) return;
    this.hasInited = true;
    SystemPanels.closeLoading(this._loadingKey);
    this.onLoaded();
    const { onShown } = this;
    this.onShown = null;
    attempt(`panel shown callback call fail!${this._loadingKey}`, () => onShown?.());
  }

  private onLoaded(): void {
    this.onInitPanelView();
    this.beforeLoaded();
    attempt(`panel inited callback call fail!${this._loadingKey}`, () => this.onInited());
    this.decorators.onInited();
    const layer = LayerManager.instance.get2dLayerByType(this._layerType);
    PanelManager.instance.addPanel(this, layer, this._grayMask);
    attempt(`panel addPanel call fail!${this._loadingKey}`, () => this.addPanelFinished());
    this.decorators.addPanelFinished();
  }
}
