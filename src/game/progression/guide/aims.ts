import { MapUnit } from '../../../core/config/mapIds';
import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { Point, Rectangle } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { mapState } from '../../scene/garden';
import { FarmSize } from '../../scene/units/mapTileRender';

/** Where the finger points, what may be touched there, and where a tap does it: all on the stage. */
export interface Spot {
  readonly hole: Rectangle;
  readonly tip: Point;
  readonly target: Point;
}

/** What a guide points at. It may move, go and come back. */
export interface Aim {
  /** On the map a tap beside its target is meant for it too. */
  readonly isOnMap: boolean;
  /** Null while it isn't there. */
  find(): Spot | null;
  /** Whether a tap there would do, which meets this. */
  isHit(touched: Sprite | null, x: number, y: number): boolean;
}

const WALKER = new Rectangle(-40, -150, 80, 150);
/** He is meant with the bubble over his head. */
const BUBBLE = 120;
/** From the tile's upper corner: the ground of a plot, and over it the drop that asks for water. */
const PLOT = new Rectangle(-FarmSize.farm_width / 2, -77, FarmSize.farm_width, 56 + FarmSize.farm_height);
const { TILE_WIDTH, TILE_HEIGHT } = MapTileSize;

const mapLayer = () => LayerManager.instance.get2dLayerByType('map')!;

/** From a corner of something shown to the opposite one, however it is placed and scaled. */
function boxOn(node: Sprite, { x, y, width, height }: Rectangle): Rectangle {
  const from = node.localToGlobal(new Point(x, y));
  const to = node.localToGlobal(new Point(x + width, y + height));
  return new Rectangle(from.x, from.y, to.x - from.x, to.y - from.y);
}

const middleOf = ({ x, y, width, height }: Rectangle) => new Point(x + width / 2, y + height / 2);
function spotOn(hole: Rectangle): Spot {
  const middle = middleOf(hole);
  return { hole, tip: middle, target: middle };
}

/** While the map rests nobody can be tapped on it. */
const isMapHit = (touched: Sprite | null) => !mapState.isStoryShowing && !!touched && mapLayer().contains(touched);

function isShown(node: Sprite): boolean {
  for (let one: Sprite | null = node; one; one = one.parent as Sprite | null) if (!one.visible) return false;
  return node.stage !== null;
}

/** The smallest rectangle that holds both. */
function around(a: Rectangle, b: Rectangle): Rectangle {
  const [x, y] = [Math.min(a.x, b.x), Math.min(a.y, b.y)];
  return new Rectangle(x, y, Math.max(a.right, b.right) - x, Math.max(a.bottom, b.bottom) - y);
}

/** Somebody with the bubble over his head. */
function personIn(walker: SceneActor): Rectangle {
  const { x, y, width, height } = WALKER;
  return boxOn(walker, new Rectangle(x, y - BUBBLE, width, height + BUBBLE));
}

/** Whose order lies on the desk: he is meant with it. */
function customerAt(tileX: number, tileY: number): SceneActor | undefined {
  const desk = Mgr.sceneView.getNpc(MapUnit.OrderDesk);
  const isDesk = desk?.mapX === tileX && desk.mapY === tileY;
  return isDesk
    ? Mgr.actor.getActorsByType(ActorType.order).find(({ orderInfo }) => orderInfo.orderIndex === 0)
    : undefined;
}

/** What a tap on a tile is meant for, from that tile. */
function thingOn(tileX: number, tileY: number): Rectangle {
  const { buildingLocks, npcs, tabelRenders, deskRender } = Mgr.sceneView;
  const units = [...buildingLocks.getValues(), ...npcs.getValues(), ...tabelRenders, deskRender];
  const clips = units.find((unit) => unit?.mapX === tileX && unit.mapY === tileY)?.toft.resCfg?.clips;
  if (!clips?.length) return PLOT;
  const across = clips.map(({ x, y }) => ((x - y) * TILE_WIDTH) / 2);
  const down = clips.map(({ x, y }) => ((x + y) * TILE_HEIGHT) / 2);
  const [left, top] = [Math.min(...across) - TILE_WIDTH / 2, Math.min(...down)];
  return new Rectangle(left, top, Math.max(...across) + TILE_WIDTH / 2 - left, Math.max(...down) + TILE_HEIGHT - top);
}

/** An element of the interface, which may be drawn anew at any time. */
export function elementAim(look: () => GObject | null): Aim {
  let target: GObject | null = null;
  return {
    isOnMap: false,
    find() {
      target = look();
      if (!target?.touchable || !isShown(target.displayObject)) return null;
      return spotOn(boxOn(target.displayObject, new Rectangle(0, 0, target.width, target.height)));
    },
    isHit: (touched) => {
      const own = target?.displayObject;
      return !!own && !!touched && (own.contains(touched) || touched.contains(own));
    },
  };
}

/** What stands on a tile of the map; the finger may stand off it. */
export function tileAim(tileX: number, tileY: number, offsetX: number, offsetY: number): Aim {
  const thing = thingOn(tileX, tileY);
  return {
    isOnMap: true,
    find() {
      if (Mgr.scene.isMoving) return null;
      const map = mapLayer();
      const { x, y } = map.globalToLocal(Mgr.scene.mapToStage(tileX, tileY));
      const hole = boxOn(map, new Rectangle(x + thing.x, y + thing.y, thing.width, thing.height));
      const customer = customerAt(tileX, tileY);
      return {
        hole: customer?.stage ? around(hole, personIn(customer)) : hole,
        tip: map.localToGlobal(new Point(x + offsetX, y + offsetY)),
        target: map.localToGlobal(new Point(x, y + TILE_HEIGHT / 2)),
      };
    },
    // Whoever passes by would take the tap.
    isHit: (touched, x, y) => isMapHit(touched) && !Mgr.actor.actors.some((walker) => walker.isMouseIn(x, y)),
  };
}

export function walkerAim(walker: SceneActor): Aim {
  return {
    isOnMap: true,
    find() {
      if (!walker.stage) return null;
      return { ...spotOn(boxOn(walker, WALKER)), hole: personIn(walker) };
    },
    isHit: isMapHit,
  };
}
