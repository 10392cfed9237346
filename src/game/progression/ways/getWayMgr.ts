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
import { GardenNews } from './gardenNews';
import { Pointing } from './pointing';
import { openFunction } from './screenWays';
import { findTarget } from './targetUi';

type Way = Cfg<'GetWay'>;

/** The item is asked for, not missing. */
const ASKED = 1;

/** Which functions are open, and how the player gets to them. */
export class GetWayMgr extends OpenFunctions {
  private readonly pointing = new Pointing();
  private readonly news = new GardenNews(this);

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
    if (status !== FlowerStatus.Locked) return this.goto(WayId.Breeding, flowerId);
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

  /** A hand points at something in the garden. */
  get isPointing(): boolean {
    return this.pointing.isPointing;
  }

  showHand(way: Way, isAsked?: boolean): void {
    this.pointing.showHand(way, isAsked);
  }

  gotoHarvest(): void {
    this.pointing.gotoHarvest();
  }

  gotoPlant(): void {
    this.pointing.gotoPlant();
  }

  /** The functions beside the garden that levels above this one have opened. */
  iconsSince(level: number): readonly number[] {
    const ids = [...this.getLeftFuns(), ...this.getRightFuns()].map(({ funId }) => funId);
    return ids.filter((id) => (Mgr.cfg.row('FunOpen', id)?.minLevel ?? 0) > level);
  }

  /** Shows what a new level has opened, as soon as the player is in his garden. */
  showNews(level: number, icons: readonly number[]): void {
    this.news.tell(level, icons);
  }

  /** The guest with the tasks is new, or has a present: the map goes to her as soon as the player has time. */
  showGuest(words?: string): void {
    const hand = Mgr.cfg.row('GetWay', WayId.Plots);
    if (hand) this.news.lead({ ...hand, funId: 0, mapNpc: ActorType.limit_task }, words);
  }

  /** Leads to a tile of the garden. */
  showPlace(posX: number, posY: number, isAsked?: boolean): void {
    const hand = Mgr.cfg.row('GetWay', WayId.Plots);
    if (hand) this.showHand({ ...hand, funId: 0, mapNpc: 0, posX, posY }, isAsked);
  }

  hideHand(): void {
    this.pointing.hideHand();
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
    // Nobody comes yet: the player is told from which level on.
    if (way.funId && !this.checkOpen(way.funId, true)) return false;
    if (Mgr.actor.getActorsByType(way.mapNpc).length > 0) return this.showInGarden(way);
    if (way.mapNpc === ActorType.super_order) {
      const { completeChallengeOrders, orderCount } = Mgr.data.Main.Order;
      const next = Config.OrderC.challengingCondition[completeChallengeOrders.length];
      if (next === undefined) Msg.promptText(Words.allChallengeOrdersDone);
      else Msg.promptText(Words.noChallengeCustomers, Math.max(next - orderCount, 1));
    }
    return false;
  }
}
