import { ToftType } from '../../../core/config/mapIds';
import { Mgr } from '../../../core/session/locator/mgr';
import type { MapToftConfig } from '../map/mapToftConfig';
import { DressRender } from './dressRender';
import { MapTileRender } from './mapTileRender';
import { npcKinds } from './sceneView';

type UnitClass = new (toft: MapToftConfig) => MapTileRender;

/** The classes of the units, by their names. A unit without one is a plain picture. */
const classes: Record<string, UnitClass | undefined> = {};

/** Under which of the registry's kinds a unit is found. */
function join(name: string, unit: any): void {
  const view = Mgr.sceneView;
  if (name === ToftType.farm || name === ToftType.techFarm) view.addFarm(unit);
  else if (name === ToftType.flowerBed) view.addFlowerBed(unit);
  else if (name === ToftType.buildingLock) view.addBuildingLock(unit);
  else if (name in npcKinds) view.addNpc(unit);
  else view.addDress(unit);
}

/** Turns the placed items of the map into its units. */
export const MapRenderFactory = {
  /** Rooms tell here which class draws which unit, before the map is loaded. */
  register(some: Readonly<Record<string, UnitClass>>): void {
    Object.assign(classes, some);
  },

  create(toft: MapToftConfig): MapTileRender {
    const { name } = toft;
    const unitClass = classes[name] ?? (ToftType.getDressType(name) ? DressRender : undefined);
    const unit = new (unitClass ?? MapTileRender)(toft);
    if (unitClass) join(name, unit);
    unit.setMapX(toft.mapX);
    unit.setMapY(toft.mapY);
    unit.setMapLayer(toft.layerType);
    unit.renderTile();
    return unit;
  },
};
