import { ActAndFunType, WayId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { TabelInfo } from '../../../core/session/records/sceneRecords';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import type { MapHand, PlotUnit, Walker } from '../../scene/units/unitKinds';

type Way = Cfg<'GetWay'>;

const HARVEST_MS = 2000;
const PLANT_MS = 3500;
const OPEN_ORDER = 1;

const lowest = (plots: readonly PlotUnit[]) =>
  [...plots].sort((a, b) => a.farmId - b.farmId)[0] as PlotUnit | undefined;

/** Which of the flower beds a way means: the sale goes to an empty one, or to the first that will be; others to a closed one. */
const bedRanks: Record<number, ((bed: TabelInfo) => number) | undefined> = {
  [ActAndFunType.Flower_Made_Sell]: ({ locked, itemId, harvestTime }) =>
    locked ? Number.MAX_SAFE_INTEGER : itemId && harvestTime,
  [ActAndFunType.Shop_Show]: ({ locked, tabelId }) => (locked ? tabelId : Number.MAX_SAFE_INTEGER),
};

/** Where a way leads just now. */
function placeOf(way: Way): Way {
  const rank = bedRanks[way.funId];
  if (!rank) return way;
  const ranked = Mgr.sceneView.tabelRenders.flatMap((unit) =>
    unit?.tabelInfo ? [{ unit, rank: rank(unit.tabelInfo) }] : [],
  );
  const [best] = ranked.sort((a, b) => a.rank - b.rank);
  return best ? { ...way, posX: best.unit.mapX, posY: best.unit.mapY } : way;
}

/** Points at places and characters of the garden. */
export class Pointing {
  private hand: MapHand | undefined;
  private end = 0;
  private isAsked = true;

  /** What each kind of target does; others do nothing. */
  private readonly targets: Record<number, ((way: Way) => void) | undefined> = {
    0: (one) => {
      const way = placeOf(one);
      this.pointAt(way.posX, way.posY, () => this.takeHand()?.show(way));
    },
    [ActorType.super_order]: (way) => {
      const first = Mgr.actor.getActorsByType(ActorType.super_order)[0];
      if (first) this.pointAtWalker(way, first);
    },
    [ActorType.collect]: (way) => {
      const collectors = Mgr.actor.getActorsByType(ActorType.collect);
      this.pointAtWalker(way, collectors.length === 1 ? collectors[0] : undefined);
    },
    [ActorType.customer]: (way) => {
      const customers = Mgr.actor.getActorsByType(ActorType.customer);
      this.pointAtWalker(
        way,
        customers.find(({ orderInfo }) => orderInfo?.status === OPEN_ORDER),
      );
    },
    [ActorType.limit_task]: (way) => this.limitTaskGuest((guest) => this.pointAtWalker(way, guest)),
    [ActorType.rabbit]: (way) => this.pointAtWalker(way, Mgr.sceneView.sceneRabbit.getActor()),
    [ActorType.farm]: (way) => {
      const plot = lowest(Mgr.sceneView.getUnlockableFarms()) ?? lowest(Mgr.sceneView.getLockedFarms());
      if (plot) this.pointAtPlot(way, plot);
      else this.lookAt(way.posX, way.posY);
    },
    [ActorType.sowing]: (way) => this.pointAtField(way, ['canSow', 'canReap', 'canWater']),
    [ActorType.watering]: (way) => this.pointAtField(way, ['canWater', 'canSow', 'canReap']),
    [ActorType.harvest]: (way) => this.pointAtField(way, ['canReap', 'canWater', 'canSow']),
  };

  /** The first plot that is good for the deed, or for what comes before it. */
  private pointAtField(way: Way, uses: readonly ('canSow' | 'canWater' | 'canReap')[]): void {
    const plots = Mgr.sceneView.farms.getValues();
    const useful = uses.map((use) => lowest(plots.filter((plot) => plot.getData()?.[use])));
    const plot = useful.find((one) => one);
    if (plot) this.pointAtPlot(way, plot);
    else this.lookAt(way.posX, way.posY);
  }

  /** The player looks where he has been led, or is on his way there. */
  get isPointing(): boolean {
    return Mgr.scene.isMoving || TimeMgr.me.ct < this.end;
  }

  /** Whoever hasn't asked for it can go on with what he does. */
  showHand(way: Way, isAsked = true): void {
    if (Mgr.guide.isRunning) return;
    this.isAsked = isAsked;
    this.targets[way.mapNpc]?.(way);
    this.isAsked = true;
  }

  gotoHarvest(): void {
    this.pointAtFirst(Mgr.sceneView.getHarvestFarms(), HARVEST_MS);
  }

  gotoPlant(): void {
    this.pointAtFirst(Mgr.sceneView.getPlantFarms(), PLANT_MS);
  }

  /** The guest with the limited task keeps his hand until he is tapped. */
  hideHand(): void {
    for (const walker of Mgr.actor.actors) {
      if (walker.orderInfo?.actorType !== ActorType.limit_task) walker.hideGuide();
    }
  }

  hideLTHand(): void {
    this.limitTaskGuest((guest) => guest.hideGuide());
  }

  private limitTaskGuest(act: (guest: Walker) => void): void {
    const guests = Mgr.actor.getActorsByType(ActorType.limit_task);
    if (guests.length === 1) act(guests[0]);
  }

  private pointAtFirst(plots: readonly PlotUnit[], ms: number): void {
    const plot = lowest(plots);
    const way = Mgr.cfg.row('GetWay', WayId.Plots);
    if (plot && way) this.pointAtPlot(way, plot, ms);
  }

  /** Moves the map to a place. */
  private lookAt(x: number, y: number, done = () => {}): void {
    if (this.isAsked) Mgr.scene.move2MapPos(x, y, done, this);
    else Mgr.scene.driftTo(x, y, done);
  }

  /** What points at a place is seen from then on when the map is there: the way can be long. */
  private pointAt(x: number, y: number, point: () => void, ms = HARVEST_MS): void {
    this.end = TimeMgr.me.ct + ms;
    this.lookAt(x, y, () => {
      this.end = TimeMgr.me.ct + ms;
      // Its words could lie over the place.
      Mgr.sceneView.rabbitTip.hideTip();
      point();
    });
  }

  /** A hand points at the walker, or the map only moves to where it would stand. */
  private pointAtWalker(way: Way, walker: Walker | undefined): void {
    this.pointAt(walker?.mapX ?? way.posX, walker?.mapY ?? way.posY, () => walker?.showGuide(way));
  }

  private pointAtPlot(way: Way, plot: PlotUnit, ms = HARVEST_MS): void {
    const [x, y] = [plot.getMapX(), plot.getMapY()];
    this.pointAt(x, y, () => this.takeHand()?.farmShow(way, x, y, ms), ms);
  }

  /** One hand serves all; each pointing ends the one before. */
  private takeHand(): MapHand | undefined {
    this.hand ??= Mgr.sceneView.createHand();
    if (this.hand) LayerManager.instance.get2dLayerByType('map')?.addChild(this.hand);
    return this.hand;
  }
}
