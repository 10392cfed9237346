import { Config } from '../../../core/config/constants';
import { WayId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { FlowerStatus } from '../../../core/session/records/flowerInfo';
import { ActorType } from '../../../core/session/records/kinds';
import { whole } from '../../../core/session/records/numbers';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { GObject } from '../../../engine/toolkit/object';
import { flowerSource } from '../../../widgets/render/flowers';
import { OpenFunctions } from '../functions/openFunctions';
import { Pointing } from './pointing';
import { openFunction } from './screenWays';
import { findTarget } from './targetUi';

type Way = Cfg<'GetWay'>;

/** The item is asked for, not missing. */
const ASKED = 1;

/** Which functions are open, and how the player gets to them. */
export class GetWayMgr extends OpenFunctions {
  private readonly pointing = new Pointing();

  static get me(): GetWayMgr {
    return SingletonUtil.getSingleton(GetWayMgr);
  }

  /** What each kind of way does. */
  private readonly kinds: Record<number, ((way: Way, param: unknown) => boolean) | undefined> = {
    1: (way, param) => openFunction(way, param, this),
    2: (way) => this.point(way),
    4: ({ params }) => Mgr.module.openModule(ModuleId.ItemSourceModule, [whole(params), ASKED]) === true,
    5: (way) => this.pointAtWalker(way),
  };

  /** Leads the player where a way goes. Answers whether anything was opened or pointed at. */
  goto(wayId: number, param: unknown = null): boolean {
    const way = Mgr.cfg.row('GetWay', wayId);
    if (way) return this.kinds[way.type]?.(way, param) ?? false;
    Msg.prompt(`error:need path config: ${wayId}`);
    return false;
  }

  /** Leads to where a flower comes from: its bed, the breeding house, or whatever offers its card. */
  gotoFlower(flowerId: number): boolean {
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    const status = Mgr.data.Main.Bag.getFlower(flowerId)?.status ?? FlowerStatus.Locked;
    if (status === FlowerStatus.Cultivated) return this.goto(WayId.Planting);
    if (status !== FlowerStatus.Locked) return this.goto(WayId.Breeding);
    const row = Mgr.cfg.row('Flower', flowerId);
    if (!row) return false;
    const { moduleId, wayId, giftId, sourceDes } = flowerSource(row);
    if (moduleId > 0 && this.goto(wayId, giftId)) return true;
    Msg.promptText(sourceDes);
    return false;
  }

  getTargetUI(root: GObject | null, names: readonly string[], cellChild?: string): GObject | null {
    return findTarget(root, names, cellChild);
  }

  showHand(way: Way): void {
    this.pointing.showHand(way);
  }

  gotoHarvest(): void {
    this.pointing.gotoHarvest();
  }

  gotoPlant(): void {
    this.pointing.gotoPlant();
  }

  hideHand(): void {
    this.pointing.hideHand();
  }

  showLTHand(): void {
    this.pointing.showLTHand();
  }

  hideLTHand(): void {
    this.pointing.hideLTHand();
  }

  /** Whatever covers the garden closes, so that the hand is seen. */
  private showInGarden(way: Way): true {
    if (!Mgr.guide.isRunning) Mgr.module.closeModuleAll([ModuleId.MainModule]);
    this.showHand(way);
    return true;
  }

  private point(way: Way): boolean {
    if (way.posX > 0 && way.posY > 0) return this.showInGarden(way);
    Msg.prompt(`focus error: ${way.id}`);
    return false;
  }

  private pointAtWalker(way: Way): boolean {
    if (Mgr.actor.getActorsByType(way.mapNpc).length > 0) return this.showInGarden(way);
    if (way.mapNpc === ActorType.super_order) {
      const done = Mgr.data.Main.Order.completeChallengeOrders.length;
      const isOver = done >= Config.OrderC.challengingCondition.length;
      Msg.promptText(isOver ? Words.allChallengeOrdersDone : Words.noChallengeCustomers);
    }
    return false;
  }
}
