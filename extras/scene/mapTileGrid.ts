import { pixelToPosition, tileToPixel } from '../../src/core/framework/map/convertTile';
import { MapEvent } from '../../src/core/framework/map/mapConstants';
import { Edispatch } from '../../src/core/ui/notify/edispatch';
import { type Color, colorNumber } from '../../src/engine/display/color';
import { Point } from '../../src/engine/display/geometry';
import type { Graphics } from '../../src/engine/display/graphics';
import { Sprite } from '../../src/engine/display/sprite';
import { Touch, type TouchEvent } from '../../src/engine/display/touch';

declare module '../../src/core/ui/notify/notices' {
  interface NoticeData {
    /** The tile under the pointer. */
    tip_tile_show: Point;
    select_tiles: Point[];
  }
}

type Corners = readonly [x0: number, y0: number, x1: number, y1: number];

/** Shows the tiles of a map as a grid; with its listeners on, tiles can be selected by dragging over them. */
export class MapTileGrid extends Sprite {
  /** `drawGrid` draws only then. */
  showGrid = false;
  fillColor: Color = 0x00ff00;
  lineColor: Color = '#0000FF';
  private readonly selection = this.addChild(new Sprite());
  private readonly grid = this.addChild(new Sprite());
  private readonly tiles = this.addChild(new Sprite());
  private tileWidth = 128;
  private tileHeight = 64;
  private range: Corners = [0, 0, 0, 0];
  /** Where the pointer was pressed. */
  private pressed: Point | null = null;

  setTileSize(width: number, height: number): void {
    this.tileWidth = width;
    this.tileHeight = height;
  }

  /** From the top corner of the first tile to that of the second. */
  setGrid(startX: number, startY: number, endX: number, endY: number): void {
    this.range = [startX, startY, endX, endY];
  }

  /** Lines alone. */
  show(): void {
    this.grid.graphics.clear();
    this.drawLines(this.lineColor, 2);
  }

  /** One red area. */
  show2(): void {
    this.fillDiamond(this.grid.graphics.clear(), this.range, 0xff0000, 0);
  }

  /** Black lines on an area. */
  show3(): void {
    this.fill();
    this.drawLines(0, 1);
  }

  show4(): void {
    this.show3();
  }

  fill(): void {
    this.fillGraphic(this.grid.graphics.clear());
  }

  fillGraphic(target: Graphics): void {
    this.fillDiamond(target, this.range);
  }

  drawGrid(): void {
    if (this.showGrid) this.show3();
  }

  drawSelectionFrame(...corners: Corners): void {
    this.fillDiamond(this.selection.graphics.clear(), corners);
  }

  clearSelectionFrame(): void {
    this.selection.graphics.clear();
  }

  /** A diamond whose top lies at a point. */
  drawTile(x: number, y: number, width: number, height: number): void {
    const [left, right, middle] = [x - width / 2, x + width / 2, y + height / 2];
    this.fillShape(this.tiles.graphics, [x, y, right, middle, x, y + height, left, middle]);
  }

  clearTile(): void {
    this.tiles.graphics.clear();
  }

  /** Without a name: begins to follow the pointer. */
  override addListener(name?: any, fn?: any, owner?: unknown): this {
    if (name) return super.addListener(name, fn, owner);
    return this.on(Touch.MOVE, this.onMove)
      .on(Touch.OUT, this.onOut)
      .on(Touch.DOWN, this.onDown)
      .on(Touch.UP, this.onUp);
  }

  /** Without a name: follows the pointer no more. */
  override removeListener(name?: any, fn?: any, owner?: unknown): this {
    if (name) return super.removeListener(name, fn, owner);
    return this.off(Touch.MOVE, this.onMove, this)
      .off(Touch.OUT, this.onOut, this)
      .off(Touch.DOWN, this.onDown, this)
      .off(Touch.UP, this.onUp, this);
  }

  /** The tiles from one to another, without the column and the row of the last. */
  getSelectedTiles(from: Point, to: Point): Point[] {
    const right = to.x - from.x;
    const down = to.y - from.y;
    if (right === 0 && down === 0) return [from];
    const rows = down === 0 ? 1 : Math.abs(down);
    return Array.from({ length: Math.abs(right) * rows }, (_, i) =>
      Point.create(from.x + Math.sign(right) * Math.floor(i / rows), from.y + Math.sign(down) * (i % rows)),
    );
  }

  private onMove(event: TouchEvent): void {
    const tile = this.tileAt(event);
    Edispatch.me.dispatch(MapEvent.TIP_TILE_SHOW, tile);
    if (this.pressed) this.drawSelectionFrame(this.pressed.x, this.pressed.y, tile.x, tile.y);
  }

  private onOut(): void {
    Edispatch.me.dispatch(MapEvent.TIP_TILE_HIDE);
  }

  private onDown(event: TouchEvent): void {
    this.pressed = this.tileAt(event);
  }

  private onUp(event: TouchEvent): void {
    const { pressed } = this;
    this.pressed = null;
    this.clearSelectionFrame();
    if (pressed) Edispatch.me.dispatch(MapEvent.SELECT_TILES, this.getSelectedTiles(pressed, this.tileAt(event)));
  }

  private tileAt({ stageX, stageY }: TouchEvent): Point {
    const { x, y } = this.globalToLocal(new Point(stageX, stageY));
    return pixelToPosition.convert(x, y, this.tileWidth, this.tileHeight);
  }

  private drawLines(color: Color, width: number): void {
    const [x0, y0, x1, y1] = this.range;
    const line = (...[fromX, fromY, toX, toY]: Corners) => {
      const from = this.corner(fromX, fromY);
      const to = this.corner(toX, toY);
      this.grid.graphics.drawLine(from.x, from.y, to.x, to.y, color, width);
    };
    for (let x = x0; x <= x1; x++) line(x, y0, x, y1);
    for (let y = y0; y <= y1; y++) line(x0, y, x1, y);
  }

  private fillDiamond(target: Graphics, [x0, y0, x1, y1]: Corners, fill = this.fillColor, line = this.lineColor): void {
    const corners = [this.corner(x0, y0), this.corner(x1, y0), this.corner(x1, y1), this.corner(x0, y1)];
    this.fillShape(
      target,
      corners.flatMap(({ x, y }) => [x, y]),
      fill,
      line,
    );
  }

  private fillShape(target: Graphics, points: number[], fill = this.fillColor, line = this.lineColor): void {
    const area = target.context.poly(points).fill({ color: colorNumber(fill) });
    area.poly(points).stroke({ color: colorNumber(line), width: 1 });
  }

  private corner(x: number, y: number): Point {
    return tileToPixel.convert(x, y, this.tileWidth, this.tileHeight);
  }
}
