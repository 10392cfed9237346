import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { attempt } from '../../framework/log/attempt';
import type { IPanel } from './panel';
import { PanelContainer } from './panelContainer';

type PanelClass<T extends IPanel> = abstract new (...args: any[]) => T;

/** The stack of shown panels. Its top is active, and one mask lies below the topmost panel that wants it. */
export class PanelManager extends AppEventDispatcher {
  static readonly PANEL_ADDED = 'AUE_PANEL_ADDED';
  static readonly PANEL_REMOVED = 'AUE_PANEL_REMOVED';

  static get instance(): PanelManager {
    return SingletonUtil.getSingleton(PanelManager);
  }

  /** The lowest first. */
  private panelContainers: PanelContainer[] = [];
  /** Panels that are still on their way to the screen. */
  private registeredPanelList: IPanel[] = [];
  private masked: PanelContainer[] = [];

  registerPanel(panel: IPanel): void {
    this.registeredPanelList.push(panel);
  }

  removeRegisteredPanel(panel: IPanel): void {
    this.registeredPanelList = this.registeredPanelList.filter((one) => one !== panel);
  }

  getRegisteredPanel<T extends IPanel>(type: PanelClass<T>): T | null {
    return (this.registeredPanelList.findLast((panel) => panel instanceof type) as T | undefined) ?? null;
  }

  hasShowingPanel(): boolean {
    return this.panelContainers.length > 0;
  }

  getTopPanel(): IPanel | null {
    return this.panelContainers.at(-1)?.panel ?? null;
  }

  getPanel<T extends IPanel>(type: PanelClass<T>): T | null {
    return (this.panelContainers.findLast(({ panel }) => panel instanceof type)?.panel as T | undefined) ?? null;
  }

  /** Mask type 0 dims what lies below, 1 only keeps touches from it. */
  addPanel(panel: IPanel, layer?: Sprite | null, useGrayMask = true, grayMaskType = 0): void {
    this.removeRegisteredPanel(panel);
    const place = layer ?? LayerManager.instance.get2dLayerByType('popup')!;
    const added = new PanelContainer(panel, useGrayMask, place, grayMaskType);
    added.addToStage();
    const below = this.panelContainers.at(-1);
    this.panelContainers.push(added);
    this.updateGrayPanel();
    below?.deactive();
    added.active();
    this.fire(PanelManager.PANEL_ADDED, { panel });
  }

  /** With `dispose` false the panel can be shown again. */
  removePanel(panel: IPanel, dispose = true): void {
    for (const removed of this.panelContainers.filter((one) => one.panel === panel).reverse()) {
      const index = this.panelContainers.indexOf(removed);
      if (index < 0) continue;
      const wasTop = index === this.panelContainers.length - 1;
      this.panelContainers.splice(index, 1);
      removed.deactive();
      if (wasTop) this.panelContainers.at(-1)?.active();
      this.updateGrayPanel();
      removed.dispose(dispose);
      this.fire(PanelManager.PANEL_REMOVED);
    }
  }

  /** Closes all that agree; the code tells them why. Panels that aren't shown yet go in any case. */
  removeAll(code = -1): void {
    const closing = this.panelContainers.filter(({ panel }) => panel._externCheckNeedClose?.(code) ?? true);
    for (const { panel } of closing.reverse()) this.removePanel(panel);
    for (let panel = this.registeredPanelList.pop(); panel; panel = this.registeredPanelList.pop()) {
      attempt('registered panel dispose fail', () => panel!.dispose());
    }
    this.fire(PanelManager.PANEL_REMOVED);
  }

  /** Lays each mask below the topmost panel that asks for it. */
  updateGrayPanel(): void {
    for (const holder of this.masked) if (!holder.hasDisposed()) holder.removeGrayMask();
    this.masked = [0, 1].flatMap(
      (type) => this.panelContainers.findLast((one) => one.useGrayMask && one.grayMaskType === type) ?? [],
    );
    for (const holder of this.masked) holder.setGrayMask();
  }
}
