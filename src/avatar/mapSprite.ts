import { Rectangle } from '../engine/geometry';
import { Sprite } from '../engine/sprite';

/** Whatever stands on a tile of the map. */
export class MapSprite extends Sprite {
  private unitId = 0;
  private mapId = 0;
  private mapLayer = 0;
  private mapX = 0;
  private mapY = 0;
  private offsetX = 0;
  private offsetY = 0;
  /** The part of the map that it covers; empty until its picture is known. */
  private readonly viewRect = new Rectangle();

  setUnitId(id: number): void {
    this.unitId = id;
  }
  getUnitId(): number {
    return this.unitId;
  }
  setMapId(id: number): void {
    this.mapId = id;
  }
  getMapId(): number {
    return this.mapId;
  }
  setMapLayer(layer: number): void {
    this.mapLayer = layer;
  }
  getMapLayer(): number {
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

  /** Units further down stand in front. */
  getDepth(): number {
    return this.mapX + this.mapY;
  }

  dispose(): void {}
}
