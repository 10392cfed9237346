import type { MapSprite } from '../../../core/avatar/mapSprite';
import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { Sprite } from '../../../engine/display/sprite';
import { MapRenderFactory } from '../units/mapRenderFactory';
import { MapTileRender } from '../units/mapTileRender';
import { MapLayer, UnitLayer } from './mapLayer';
import type { MapToftConfig } from './mapToftConfig';

function createBackground(toft: MapToftConfig): MapTileRender {
  const tile = new MapTileRender(toft);
  tile.setMapX(toft.mapX);
  tile.setMapY(toft.mapY);
  tile.setMapLayer(toft.layerType);
  tile.renderTile();
  return tile;
}

/** The layers of the map, one above the other. */
export class MapVisualSimulator2 {
  readonly simulator = new Sprite();
  private readonly layers = new Map<string, MapLayer>();

  addMapLayer(type: string, index: number): void {
    if (this.layers.has(type)) return;
    const create = type === MapLayerBaseType.BACKGROUND ? createBackground : MapRenderFactory.create;
    const layer = new (type === MapLayerBaseType.UNIT ? UnitLayer : MapLayer)(type, index, create);
    this.simulator.addChild(layer.container);
    this.layers.set(type, layer);
  }

  getMapLayer(type: string): MapLayer | undefined {
    return this.layers.get(type);
  }

  getMapLayerContainer(index: number): Sprite | null {
    for (const layer of this.layers.values()) if (layer.index === index) return layer.container;
    return null;
  }

  render(type: string, toft: MapToftConfig): MapSprite | null {
    return this.layers.get(type)?.renderTile(toft) ?? null;
  }

  addElement(unit: MapSprite): void {
    this.layers.get(unit.getMapLayer())?.addChild(unit);
  }

  getElement(type: string, id: string | number): MapSprite | null {
    return this.layers.get(type)?.getChild(id) ?? null;
  }

  removeElement(type: string, id: string | number): MapSprite | null {
    return this.layers.get(type)?.removeChild(id) ?? null;
  }

  removeSelf(type: string, unit: MapSprite): MapSprite | null {
    return this.layers.get(type)?.removeSelf(unit) ?? null;
  }

  /** Only these two are sorted by name. */
  sort(type: string): void {
    if (type === MapLayerBaseType.UNIT || type === MapLayerBaseType.FLOOR) this.layers.get(type)?.sort();
  }

  dispose(): void {
    for (const layer of this.layers.values()) layer.dispose();
    this.layers.clear();
    this.simulator.removeSelf();
  }
}
