import { WayId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { features, ruleOf } from '../../../core/session/features';
import { Mgr } from '../../../core/session/locator/mgr';
import { FlowerStatus } from '../../../core/session/records/flowerInfo';
import { whole } from '../../../core/session/records/numbers';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { flowerSource } from '../../../widgets/render/flowers';
import { isFunctionOpen, isPlanned, isReached, isRunning, wakeTimes } from './functionRules';
import { Pointing } from './pointing';
import { openFunction } from './screenWays';
import { TimedHints } from './timedHints';

type Way = Cfg<'GetWay'>;

const LEFT = 1;
const RIGHT = 2;

/** Whether the code of the function's screen has come, if it leads to one. */
function isLoaded({ getway }: Cfg<'FunOpen'>): boolean {
  const screen = Mgr.cfg.row('GetWay', getway)?.openModuleId ?? 0;
  return screen === 0 || Mgr.module.exists(screen);
}

/** Which functions are open to the player, which activities run, and how he gets there. */
export class GetWayMgr {
  readonly hints = new TimedHints();
  readonly pointing = new Pointing();

  private activities = new Map<number, Cfg<'Activity'>[]>();
  private functions = new Map<number, Cfg<'FunOpen'>>();

  /** What each kind of way does. */
  private readonly kinds: Record<number, ((way: Way, param: unknown) => boolean) | undefined> = {
    1: openFunction,
    2: (way) => this.pointing.pointAtPlace(way),
    4: ({ params }) => Mgr.module.openModule(ModuleId.ItemSourceModule, [whole(params), 'asked']) === true,
    5: (way) => this.pointing.pointAtGuest(way),
  };

  static get me(): GetWayMgr {
    return SingletonUtil.getSingleton(GetWayMgr);
  }

  // What is open

  checkOpen(functionId: number, prompt = false): boolean {
    if (this.functions.has(functionId)) return true;
    const row = Mgr.cfg.row('FunOpen', functionId);
    if (prompt && row && !isReached(row, Mgr.data.User.level))
      Msg.promptText(Words.featureOpensAtLevel, clientText(row.funName), row.minLevel);
    return false;
  }

  /** The running activities of a function, the one with the lowest id first. */
  getActivityData(functionId: number): readonly Cfg<'Activity'>[] {
    return this.activities.get(functionId) ?? [];
  }

  firstActivity(functionId: number): Cfg<'Activity'> | undefined {
    return this.getActivityData(functionId)[0];
  }

  getFunData(functionId: number): Cfg<'FunOpen'> | undefined {
    return this.functions.get(functionId);
  }

  /** The buttons beside the garden. */
  getLeftFuns(): Cfg<'FunBtn'>[] {
    return this.buttons(LEFT);
  }

  getRightFuns(): Cfg<'FunBtn'>[] {
    return this.buttons(RIGHT);
  }

  /** Called whenever something changes on which a function or an activity depends. */
  updateActivity(): void {
    this.updateActivities();
    this.updateFunctions();
    for (const feature of features) feature.onActivities?.();
    Edispatch.me.dispatch(MainCmd.UPDATE_ACTIVITY);
  }

  private updateActivities(): void {
    const { timer, data, cfg } = Mgr;
    const now = serverTime() / 1000;
    timer.clearTimer();
    this.activities = new Map();
    for (const row of cfg.rows('Activity')) {
      if (!isPlanned(row, data.User.level)) continue;
      if (isRunning(row, now)) this.activities.set(row.funId, [...this.getActivityData(row.funId), row]);
      for (const time of wakeTimes(row, now)) timer.addTimer(time);
    }
  }

  private updateFunctions(): void {
    const { User } = Mgr.data;
    const canPay = Mgr.plat.isOpenPay();
    const activities = (functionId: number) => this.getActivityData(functionId);
    const open = Mgr.cfg.rows('FunOpen').filter((row) => isFunctionOpen(row, User.level, canPay, activities));
    const news = open.filter(({ funId }) => !this.functions.has(funId));
    this.functions = new Map(open.map((row) => [row.funId, row]));
    // Those of the start are asked about one after the other.
    if (Mgr.startModule.initComplete) for (const { funId } of news) ruleOf(funId)?.ask?.();
  }

  private buttons(column: number): Cfg<'FunBtn'>[] {
    return Mgr.cfg
      .rows('FunBtn')
      .filter(({ isShowMain, posType, funId }) => {
        const row = isShowMain === 1 && posType === column && this.functions.get(funId);
        return row && isLoaded(row) && (ruleOf(funId)?.hasIcon?.() ?? true);
      })
      .sort((a, b) => a.sort - b.sort);
  }

  // How to get there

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

  openPay(moduleId: number, data?: unknown): void {
    if (Mgr.plat.isOpenPay()) Mgr.module.openNamed(moduleId, data);
  }
}
