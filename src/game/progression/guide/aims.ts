import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { Point, Rectangle } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { mapState } from '../../scene/garden';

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

const { TILE_HEIGHT } = MapTileSize;
/** From the tile's upper corner. */
const PLACE = new Rectangle(-40, TILE_HEIGHT / 2 - 40, 80, 80);
const WALKER = new Rectangle(-40, -150, 80, 150);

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

/** A tile of the map; the finger may stand off it. */
export function tileAim(tileX: number, tileY: number, offsetX: number, offsetY: number): Aim {
  return {
    isOnMap: true,
    find() {
      const map = mapLayer();
      const { x, y } = map.globalToLocal(Mgr.scene.mapToStage(tileX, tileY));
      const hole = boxOn(map, new Rectangle(x + PLACE.x, y + PLACE.y, PLACE.width, PLACE.height));
      return { hole, tip: map.localToGlobal(new Point(x + offsetX, y + offsetY)), target: middleOf(hole) };
    },
    // Whoever passes by would take the tap.
    isHit: (touched, x, y) => isMapHit(touched) && !Mgr.actor.actors.some((walker) => walker.isMouseIn(x, y)),
  };
}

export function walkerAim(walker: SceneActor): Aim {
  return {
    isOnMap: true,
    find: () => (walker.stage ? spotOn(boxOn(walker, WALKER)) : null),
    isHit: isMapHit,
  };
}
