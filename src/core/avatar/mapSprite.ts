import { Rectangle } from '../../engine/display/geometry';
import { Sprite } from '../../engine/display/sprite';

/** Whatever stands on a tile of the map. */
export class MapSprite extends Sprite {
  /** Its tile. */
  mapX = 0;
  mapY = 0;
  /** The name of its layer. */
  mapLayer = '';
  private unitId: string | number = '';
  private mapId = 0;
  private offsetX = 0;
  private offsetY = 0;
  /** The part of the map that it covers; empty until its picture is known. */
  private readonly viewRect = new Rectangle();

  setUnitId(id: string | number): void {
    this.unitId = id;
  }
  getUnitId(): string | number {
    return this.unitId;
  }
  setMapId(id: number): void {
    this.mapId = id;
  }
  getMapId(): number {
    return this.mapId;
  }
  setMapLayer(layer: string): void {
    this.mapLayer = layer;
  }
  getMapLayer(): string {
    return this.mapLayer;
  }
  setMapX(tile: number): void {
    this.mapX = tile;
  }
  getMapX(): number {
    return this.mapX;
  }
  setMapY(tile: number): void {
    this.mapY = tile;
  }
  getMapY(): number {
    return this.mapY;
  }
  setOffsetX(pixels: number): void {
    this.offsetX = pixels;
  }
  getOffsetX(): number {
    return this.offsetX;
  }
  setOffsetY(pixels: number): void {
    this.offsetY = pixels;
  }
  getOffsetY(): number {
    return this.offsetY;
  }
  getViewRect(): Rectangle {
    return this.viewRect;
  }

  /** What goes onto the layer. */
  getViewer(): Sprite {
    return this;
  }

  /** Units further down stand in front. */
  getDepth(): number {
    return this.mapX + this.mapY;
  }

  dispose(): void {}
}
