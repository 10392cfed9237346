import { FixedItemId } from '../../../core/config/ids';
import { MapUnit } from '../../../core/config/mapIds';
import { Dictionary } from '../../../core/framework/collections/dictionary';
import { jsonList } from '../../../core/framework/text/json';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { S_TREE_INFO, S_TREE_INFO_V2, task } from '../../../core/net/messages';
import { countsWork } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { filled } from '../../../core/session/records/filled';
import { setting } from '../../../core/session/records/setting';
import { TaskInfo, TaskSource } from '../../../core/session/records/taskInfo';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { vipExp } from '../../farm/rules';
import { type Fruit, GROWN, grownExp, type Planting } from './rules';

/** The tree on the map by its status; any other looks as at the beginning. */
const LOOKS: Readonly<Record<number, number | undefined>> = { 1: 3015, 2: 3016, 3: 3017, [GROWN]: 3017 };
const FIRST_LOOK = 3008;

/**
 * The wish tree. It grows with groups of tasks; then the first form of it bears what the player plants, and the second,
 * which has levels, grants wishes and bears several fruits.
 */
export class VishTreeData implements Planting {
  /** The last task group that was claimed, or `GROWN`. */
  status = 0;
  readonly tasks: TaskInfo[] = [];

  // The first form
  level = 0;
  /** How often something was planted. */
  num = 0;
  harvestTime = 0;
  time = 0;
  exp = 0;

  // The second form
  treeLevel = 0;
  treeExp = 0;
  /** What it was fertilised with last. */
  selectId = 0;
  /** The wishes of today. */
  times = 0;
  /** By their places, from 1 to 5. */
  readonly fruitIds = new Dictionary<number>();
  /** When each of them is ripe (server ms). */
  readonly harvestTimes = new Map<number, number>();

  private lastGroup = 0;

  get isComplete(): boolean {
    return this.status === GROWN;
  }

  /** All tasks of the group whose turn it is are done. */
  get isTaskComplete(): boolean {
    if (this.isComplete) return true;
    const isNext = ({ id }: TaskInfo) => Mgr.cfg.row('TreeTask', id)?.groupId === this.status + 1;
    return this.tasks.length > 0 && this.tasks.every((one) => one.isComplete || !isNext(one));
  }

  get maxGroupId(): number {
    this.lastGroup ||= Math.max(0, ...Mgr.cfg.rows('TreeTask').map(({ groupId }) => groupId));
    return this.lastGroup;
  }

  getTaskCount(taskId: number): number {
    return this.task(taskId)?.finishCount ?? 0;
  }

  getTaskNeedCount(taskId: number): number {
    return this.task(taskId)?.count ?? 0;
  }

  getTreeNpcId(): number {
    return LOOKS[this.status] ?? FIRST_LOOK;
  }

  parseInfo({ treeInfo, taskList }: Pick<S_TREE_INFO, 'treeInfo' | 'taskList'>): void {
    this.setPlanting(treeInfo);
    this.setTasks(taskList);
  }

  /** What grew until now is paid out when something else begins. */
  parseTreeUpdate(info: S_TREE_INFO['treeInfo']): void {
    if (this.harvestTime > 0) {
      const amount = this.earned;
      Mgr.data.addItem(FixedItemId.Exp, amount);
      Mgr.ani.showItemGet(FixedItemId.Exp, amount);
    }
    this.setPlanting(info);
  }

  /** The experience that can be had now, with the bonus of a VIP. */
  get earned(): number {
    return vipExp(grownExp(this, serverTime()), Mgr.data.User.isVip ? setting('VipExp') : 0);
  }

  parseInfo2({ info, taskList, usedNum }: Pick<S_TREE_INFO_V2, 'info' | 'taskList' | 'usedNum'>): void {
    this.parseUpdate(info);
    this.times = usedNum;
    this.setTasks(taskList);
  }

  parseUpdate(info: S_TREE_INFO_V2['info']): void {
    this.treeLevel = info?.level ?? 0;
    this.treeExp = info?.exp ?? 0;
    this.selectId = info?.itemId ?? 0;
    this.status = info?.status ?? 0;
    this.fruitIds.clear();
    this.harvestTimes.clear();
    for (const { indexId, fruitId, harvestTime } of jsonList<Fruit>(info?.fruitId)) {
      this.fruitIds.set(indexId, fruitId);
      this.harvestTimes.set(indexId, harvestTime);
    }
  }

  /** Counts for the tasks of all groups, also of later ones. */
  addTaskValue(counter: number, amount: number, itemId = 0): void {
    if (this.isComplete) return;
    let isNew = false;
    for (const one of this.tasks) {
      const row = Mgr.cfg.row('TreeTask', one.id);
      if (!row || !countsWork(row, counter, itemId) || !one.advance(amount)) continue;
      isNew = true;
      Mgr.ani.addTask(one);
    }
    if (!isNew) return;
    Mgr.sceneView.getNpc(MapUnit.Tree)?.updateIcon();
    Edispatch.me.dispatch(MainCmd.VISH_TREE_UPDATE);
  }

  private task(taskId: number): TaskInfo | undefined {
    return this.tasks.find(({ id }) => id === taskId);
  }

  private setPlanting(info: S_TREE_INFO['treeInfo']): void {
    this.level = info?.level ?? 0;
    this.num = info?.num ?? 0;
    this.harvestTime = info?.harvestTime ?? 0;
    this.time = info?.time ?? 0;
    this.status = info?.status ?? 0;
    this.exp = info?.perExp ?? 0;
  }

  private setTasks(records: readonly task.Task[]): void {
    this.tasks.splice(0, this.tasks.length, ...records.map((one) => filled(TaskInfo, one, TaskSource.TREE)));
  }
}
