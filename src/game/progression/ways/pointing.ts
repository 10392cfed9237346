import { Config } from '../../../core/config/constants';
import { WayId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { sceneParts } from '../../scene/units/sceneParts';
import type { MapHand, PlotUnit, Walker } from '../../scene/units/unitKinds';

type Way = Cfg<'GetWay'>;

const HARVEST_MS = 2000;
const PLANT_MS = 3500;
const OPEN_ORDER = 1;

const lookAt = (x: number, y: number) => Mgr.scene.move2MapPos(x, y);
const lowest = (plots: readonly PlotUnit[]) =>
  [...plots].sort((a, b) => a.farmId - b.farmId)[0] as PlotUnit | undefined;

/** A hand points at the walker, or the map only moves to where it would stand. */
function pointAtWalker(way: Way, walker: Walker | undefined): void {
  walker?.showGuide(way);
  lookAt(walker?.mapX ?? way.posX, walker?.mapY ?? way.posY);
}

/** Points at places and characters of the garden. */
export class Pointing {
  private hand: MapHand | undefined;

  /** What each kind of target does; others do nothing. */
  private readonly targets: Record<number, ((way: Way) => void) | undefined> = {
    0: (way) => {
      this.takeHand()?.show(way);
      lookAt(way.posX, way.posY);
    },
    [ActorType.super_order](way) {
      const first = Mgr.actor.getActorsByType(ActorType.super_order)[0];
      if (first) pointAtWalker(way, first);
    },
    [ActorType.collect](way) {
      const collectors = Mgr.actor.getActorsByType(ActorType.collect);
      pointAtWalker(way, collectors.length === 1 ? collectors[0] : undefined);
    },
    [ActorType.customer](way) {
      const customers = Mgr.actor.getActorsByType(ActorType.customer);
      pointAtWalker(
        way,
        customers.find(({ orderInfo }) => orderInfo?.status === OPEN_ORDER),
      );
    },
    [ActorType.rabbit]: (way) => pointAtWalker(way, Mgr.sceneView.sceneRabbit.getActor()),
    [ActorType.farm]: (way) => {
      const plot = lowest(Mgr.sceneView.getUnlockableFarms()) ?? lowest(Mgr.sceneView.getLockedFarms());
      if (plot) this.pointAtPlot(way, plot);
      else lookAt(way.posX, way.posY);
    },
  };

  pointAtPlace(way: Way): boolean {
    if (way.posX > 0 && way.posY > 0) return this.showInGarden(way);
    Msg.prompt(`focus error: ${way.id}`);
    return false;
  }

  pointAtGuest(way: Way): boolean {
    if (Mgr.actor.getActorsByType(way.mapNpc).length > 0) return this.showInGarden(way);
    if (way.mapNpc === ActorType.super_order) {
      const done = Mgr.data.Main.Order.challenge.completeChallengeOrders.length;
      const isOver = done >= Config.OrderC.challengingCondition.length;
      Msg.promptText(isOver ? Words.allChallengeOrdersDone : Words.noChallengeCustomers);
    }
    return false;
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

  showLTHand(): void {
    this.limitTaskGuest((guest) => guest.showGuide(Mgr.cfg.row('GetWay', WayId.Plots)!));
  }

  hideLTHand(): void {
    this.limitTaskGuest((guest) => guest.hideGuide());
  }

  /** Whatever covers the garden closes, so that the hand is seen. */
  private showInGarden(way: Way): true {
    if (Mgr.guide.isRunning) return true;
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    this.targets[way.mapNpc]?.(way);
    return true;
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

  private pointAtPlot(way: Way, plot: PlotUnit, ms = HARVEST_MS): void {
    const [x, y] = [plot.getMapX(), plot.getMapY()];
    this.takeHand()?.farmShow(way, x, y, ms);
    lookAt(x, y);
  }

  /** One hand serves all; each pointing ends the one before. */
  private takeHand(): MapHand | undefined {
    this.hand ??= sceneParts.createHand();
    if (this.hand) LayerManager.instance.get2dLayerByType('map')?.addChild(this.hand);
    return this.hand;
  }
}
