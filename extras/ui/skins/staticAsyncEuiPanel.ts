import { timers } from '../../../src/engine/display/timers';
import { AsyncEuiPanel } from './asyncEuiPanel';
import type { InternalEuiComponent } from './baseEuiComponent';

const views = new Map<string, InternalEuiComponent[]>();

/** Keeps what it has built for the next panel of the same skin. */
export abstract class StaticAsyncEuiPanel extends AsyncEuiPanel {
  /** Called once for each view that is built. */
  protected abstract initStaticPanelView(view: InternalEuiComponent): void;

  static fromPool(path: string): InternalEuiComponent | null {
    return views.get(path)?.pop() ?? null;
  }

  static toPool(path: string, view: InternalEuiComponent | null): void {
    if (!view || view.destroyed) return;
    if (path) views.set(path, [...(views.get(path) ?? []), view]);
    else view.destroy();
  }

  protected override async build(): Promise<InternalEuiComponent> {
    const known = StaticAsyncEuiPanel.fromPool(this.skinPath);
    if (known) return new Promise((deliver) => timers.next(() => deliver(known)));
    const view = await super.build();
    this.initStaticPanelView(view);
    return view;
  }

  protected override destroyPanelUI(): void {
    const view = this._content as InternalEuiComponent | null;
    if (!view || view.destroyed) return;
    view.removeSelf().scaleTo(1).pos(0, 0).visible = true;
    StaticAsyncEuiPanel.toPool(this.skinPath, view);
  }
}
