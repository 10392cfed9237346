import { MapEvent } from '../../src/core/framework/map/mapConstants';
import { Edispatch } from '../../src/core/ui/notify/edispatch';
import { Rectangle } from '../../src/engine/display/geometry';
import { MathUtil } from '../framework/math/mathUtil';

declare module '../../src/core/ui/notify/notices' {
  interface NoticeData {
    /** The visible part of the map. */
    MOVE: Rectangle;
  }
}

/** How far the map reaches. */
export interface MapBounds {
  registerTileX: number;
  registerTileY: number;
  maxWidth: number;
  maxHeight: number;
}

/** Keeps a view inside the bounds of a map, and tells of each of its moves. */
export class MapCameraStrategy {
  static readonly FOCUS_WIDTH = 20;
  static readonly FOCUS_HEIGHT = 10;

  /** Pixels a step. The view always goes at once to where it is sent, so none is left to be made. */
  speed = 5;
  /** A small area in the middle of the view. */
  focusRect: Rectangle | null = null;
  private params: MapBounds | null = null;
  private bounds: Rectangle | null = null;
  private view: Rectangle | null = null;

  setParams(params: MapBounds): void {
    this.params = params;
  }

  initCamera(): void {
    const { registerTileX, registerTileY, maxWidth, maxHeight } = this.params!;
    this.bounds = new Rectangle(registerTileX, registerTileY, maxWidth, maxHeight);
  }

  get viewRect(): Rectangle | null {
    return this.view;
  }

  get maxViewRect(): Rectangle | null {
    return this.bounds;
  }

  /** The view keeps its middle, as far as the map reaches. */
  setScreenSize(width: number, height: number): void {
    const { view } = this;
    if (!view) {
      this.view = new Rectangle(0, 0, width, height);
      return;
    }
    const x = view.x + view.width / 2;
    const y = view.y + view.height / 2;
    view.width = width;
    view.height = height;
    this.setFocus(x, y);
  }

  /** Puts a point into the middle of the view, as far as the map reaches. */
  setFocus(x: number, y: number, isAtOnce = false): void {
    const { view, bounds } = this;
    if (!view || !bounds) return;
    if (isAtOnce || view.y === 0 || !this.focusRect) {
      const { FOCUS_WIDTH, FOCUS_HEIGHT } = MapCameraStrategy;
      this.focusRect = new Rectangle(x - FOCUS_WIDTH / 2, y - FOCUS_HEIGHT, FOCUS_WIDTH, FOCUS_HEIGHT);
    }
    view.x = MathUtil.clamp(x - view.width / 2, bounds.x, bounds.right - view.width);
    view.y = MathUtil.clamp(y - view.height / 2, bounds.y, bounds.bottom - view.height);
    Edispatch.me.dispatch(MapEvent.MOVE, view);
  }

  onRefresh(): void {}

  dispose(): void {
    this.params = this.bounds = this.view = this.focusRect = null;
  }
}
