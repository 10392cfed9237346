import { Sprite } from '../../../src/engine/display/sprite';
import type { GComponent } from '../../../src/engine/toolkit/component';
import type { GObject } from '../../../src/engine/toolkit/object';
import { UIPackage } from '../../../src/engine/toolkit/package';
import { CustomAsyncLoadPanel } from '../panels/customAsyncLoadPanel';
import type { ComponentClass } from './baseFGuiComponent';
import { closeButtonOf } from './closeButton';
import { PanelFGuiComponent } from './panelFGuiComponent';

/** A panel of the stack that shows a component of a UI package. */
export abstract class AsyncFguiPanel extends CustomAsyncLoadPanel {
  private component: GComponent | null = null;

  constructor(
    private readonly type: ComponentClass,
    private readonly isSync = false,
  ) {
    super();
  }

  protected abstract bindFGuiComponents(): void;

  get ui(): GComponent | null {
    return this.component;
  }

  fullScreenPanel(): boolean {
    return false;
  }

  bindComponent(url: string, type: new () => GComponent): void {
    UIPackage.setExtension(url, type);
  }

  bindGameComponent(type: (new () => GComponent) & { URL: string }): void {
    this.bindComponent(type.URL, type);
  }

  getCloseBtn(component: GComponent | null = this.ui): GObject | null {
    return closeButtonOf(component);
  }

  /** The component keeps its children to itself. */
  protected override onInitPanelView(): void {}

  protected buildPanelContent(deliver: (content: Sprite | null) => void): void {
    const bind = () => this.bindFGuiComponents();
    const made = new PanelFGuiComponent(this.type, null, bind, () => this.fullScreenPanel(), this.isSync);
    made.waitLoaded((ui) => {
      if (ui && !this.hasDisposed()) {
        this.component = ui;
        made.size(ui.width, ui.height);
        centre(made, ui);
      }
      deliver(ui && made);
      if (!ui) made.destroy();
    });
  }
}

/** Lets the panel scale about the middle of its "panel_container", if it has one. */
function centre(node: Sprite, ui: GComponent): void {
  const area = ui.getChild('panel_container');
  if (!area) return;
  const { x, y, width, height } = area;
  const container = new Sprite().size(width, height);
  container.name = 'container';
  container.anchorOffsetX = width / 2;
  container.anchorOffsetY = height / 2;
  container.pos(x + width / 2, y + height / 2);
  node.addChild(container);
  container.addChild(ui.displayObject);
  ui.setXY(-x, -y);
}
