import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { LayerManager } from '../../../src/core/ui/layers/layerManager';
import type { Sprite } from '../../../src/engine/display/sprite';
import { stage } from '../../../src/engine/display/stage';
import { timers } from '../../../src/engine/display/timers';
import { Touch, type TouchEvent } from '../../../src/engine/display/touch';

/** Any display object; it may want to hear when it comes and goes, and decide whether a tap closes it. */
export type Menu = Sprite & { onAdd?(): void; onRemove?(): void; checkClose?(event: TouchEvent): boolean };

/** Shows one menu at a time, until the next tap. */
export class UIMenuManager {
  static get instance(): UIMenuManager {
    return SingletonUtil.getSingleton(UIMenuManager);
  }

  private layerName = 'popup';
  private menu: Menu | null = null;
  /** The tap that opens a menu doesn't close it. */
  private clearEnabled = true;

  constructor() {
    stage.on(Touch.CLICK, this.onStageClick, this);
  }

  init(layerName: string): void {
    this.layerName = layerName;
  }

  /** At a point of the stage, or as near as the menu fits into the screen. */
  showMenu(menu: Menu, x = stage.mouseX, y = stage.mouseY): void {
    this.clearMenu();
    const layer = LayerManager.instance.get2dLayerByType(this.layerName);
    if (!layer) return;
    menu.touchEnabled = false;
    menu.touchChildren = false;
    layer.addChild(menu);
    const place = layer.toLocal({ x, y });
    const { logicWidth, logicHeight } = LayerManager.instance;
    menu.pos(
      Math.max(0, Math.min(place.x, logicWidth - menu.width)),
      Math.max(0, Math.min(place.y, logicHeight - menu.height)),
    );
    this.menu = menu;
    this.clearEnabled = false;
    timers.next(() => {
      this.clearEnabled = true;
    });
    menu.onAdd?.();
  }

  clearMenu(): void {
    const { menu } = this;
    this.menu = null;
    if (!menu) return;
    if (!menu.destroyed) menu.removeSelf();
    menu.onRemove?.();
  }

  checkIsShowing(): boolean {
    return !!this.menu;
  }

  private onStageClick(event: TouchEvent): void {
    if (this.clearEnabled && (this.menu?.checkClose?.(event) ?? true)) this.clearMenu();
  }
}
