import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { Point, Rectangle } from '../../../engine/display/geometry';
import type { Sprite } from '../../../engine/display/sprite';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { mapState } from '../../scene/garden';

/** Where the finger points, and what may be touched there: both on the stage. */
export interface Spot {
  readonly hole: Rectangle;
  readonly tip: Point;
}

/** What a guide points at. It may move, go and come back. */
export interface Aim {
  /** Null while it isn't there. */
  find(): Spot | null;
  /** Whether a tap there would do, which meets this. */
  isHit(touched: Sprite | null, x: number, y: number): boolean;
}

const TILE_HOLE = 80;
const WALKER_HOLE = { width: 80, height: 150 };

const mapLayer = () => LayerManager.instance.get2dLayerByType('map')!;

/** From a corner of something shown to the opposite one, however it is placed and scaled. */
function boxOn(node: Sprite, x: number, y: number, width: number, height: number): Rectangle {
  const from = node.localToGlobal(new Point(x, y));
  const to = node.localToGlobal(new Point(x + width, y + height));
  return new Rectangle(from.x, from.y, to.x - from.x, to.y - from.y);
}

export const middleOf = ({ x, y, width, height }: Rectangle) => new Point(x + width / 2, y + height / 2);

/** While the map rests nobody can be tapped on it. */
const isMapHit = (touched: Sprite | null) => !mapState.isStoryShowing && !!touched && mapLayer().contains(touched);

function isShown(node: Sprite): boolean {
  for (let one: Sprite | null = node; one; one = one.parent as Sprite | null) if (!one.visible) return false;
  return node.stage !== null;
}

/** An element of the interface; `look` finds it again when it has gone. */
export function elementAim(look: () => GObject | null, onFound: (target: GObject) => void): Aim {
  let target: GObject | null = null;
  return {
    find() {
      if (!target?.onStage) {
        target = look();
        if (target) onFound(target);
      }
      if (!target || !isShown(target.displayObject)) return null;
      const hole = boxOn(target.displayObject, 0, 0, target.width, target.height);
      return { hole, tip: middleOf(hole) };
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
    find() {
      const at = mapLayer().globalToLocal(Mgr.scene.mapToStage(tileX, tileY));
      const half = TILE_HOLE / 2;
      const hole = boxOn(mapLayer(), at.x - half, at.y - half + MapTileSize.TILE_HEIGHT / 2, TILE_HOLE, TILE_HOLE);
      return { hole, tip: mapLayer().localToGlobal(new Point(at.x + offsetX, at.y + offsetY)) };
    },
    // Whoever passes by would take the tap.
    isHit: (touched, x, y) => isMapHit(touched) && !Mgr.actor.actors.some((walker) => walker.isMouseIn(x, y)),
  };
}

export function walkerAim(walker: SceneActor): Aim {
  const { width, height } = WALKER_HOLE;
  return {
    find() {
      if (!walker.stage) return null;
      const hole = boxOn(walker, -width / 2, -height, width, height);
      return { hole, tip: middleOf(hole) };
    },
    isHit: isMapHit,
  };
}
