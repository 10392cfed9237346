import type { Cfg } from '../../../core/config/tables';
import type { S_LIMIT_TASK } from '../../../core/net/messages';
import { countsWork } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import { LocalStorageName } from '../../../core/session/settings/names';
import type { LimitTaskActor } from '../../scene/actors/limitTaskActor';

const FIRST_SET = 101;

export const LimitTaskState = { running: 0, complete: 1, cleared: 2 } as const;

/** The tasks that a visitor sets, to be done before he leaves. */
export class LimitTaskData {
  /** The set; 0 for none. */
  id = 0;
  /** When it must be done (server ms). */
  time = 0;
  /** How much was done, by task. */
  readonly value = new Map<number, number>();
  tasks: readonly Cfg<'LimitTask'>[] = [];
  /** Between these pauses (seconds) the visitor calls for the player. */
  min = 0;
  max = 0;
  state: number = LimitTaskState.running;

  parseInfo({ limitId, endTime, task }: Pick<S_LIMIT_TASK, 'limitId' | 'endTime' | 'task'>): void {
    this.id = limitId;
    this.time = endTime;
    this.value.clear();
    for (const [taskId, count] of task) this.value.set(taskId, count);
    this.tasks = Mgr.cfg.rows('LimitTask').filter((row) => row.limitId === limitId);
    const info = Mgr.cfg.row('LimitTaskInfo', limitId);
    if (info) [this.min, this.max] = info.Emoji;
    this.checkState();
  }

  /** The first visitor is pointed at, and explains himself when he is tapped. */
  get isUnexplained(): boolean {
    return this.id === FIRST_SET && !Mgr.local.getKey(LocalStorageName.LIMIT_TASK);
  }

  getValue(taskId: number): number {
    return this.value.get(taskId) ?? 0;
  }

  checkState(): void {
    const isDone = this.tasks.every(({ taskId, progress }) => this.getValue(taskId) >= progress);
    this.state = isDone ? LimitTaskState.complete : LimitTaskState.running;
  }

  addValue(counter: number, amount: number, itemId: number): void {
    for (const row of this.tasks) {
      if (!countsWork(row, counter, itemId)) continue;
      const before = this.getValue(row.taskId);
      this.value.set(row.taskId, before + amount);
      if (before >= row.progress || before + amount < row.progress) continue;
      this.checkState();
      this.updateVisitor();
    }
  }

  /** She shows when everything is done. */
  updateVisitor(): void {
    const visitors = Mgr.actor.getActorsByType(ActorType.limit_task) as LimitTaskActor[];
    if (visitors.length === 1) visitors[0].updateRed();
  }

  clear(): void {
    this.id = 0;
    this.time = 0;
    this.value.clear();
    this.tasks = [];
    this.state = LimitTaskState.cleared;
  }
}
