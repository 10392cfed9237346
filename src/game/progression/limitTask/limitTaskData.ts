import type { Cfg } from '../../../core/config/tables';
import type { S_LIMIT_TASK } from '../../../core/net/messages';
import { countsWork } from '../../../core/session/events/taskRules';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActorType } from '../../../core/session/records/kinds';
import type { LimitTaskActor } from '../../scene/actors/limitTaskActor';

export const LimitTaskState = { running: 0, complete: 1, cleared: 2 } as const;

/** The tasks that a visitor sets, to be done before he leaves. */
export class LimitTaskData {
  /** The set; 0 for none. */
  Id = 0;
  /** When it must be done (server ms). */
  Time = 0;
  /** How much was done, by task. */
  readonly Value = new Map<number, number>();
  Tasks: readonly Cfg<'LimitTask'>[] = [];
  /** Between these pauses (seconds) the visitor calls for the player. */
  Min = 0;
  Max = 0;
  State: number = LimitTaskState.running;

  parseInfo({ limitId, endTime, task }: Pick<S_LIMIT_TASK, 'limitId' | 'endTime' | 'task'>): void {
    this.Id = limitId;
    this.Time = endTime;
    this.Value.clear();
    for (const [taskId, count] of task) this.Value.set(taskId, count);
    this.Tasks = Mgr.cfg.rows('LimitTask').filter((row) => row.limitId === limitId);
    const info = Mgr.cfg.row('LimitTaskInfo', limitId);
    if (info) [this.Min, this.Max] = info.Emoji;
    this.CheckState();
  }

  GetValue(taskId: number): number {
    return this.Value.get(taskId) ?? 0;
  }

  CheckState(): void {
    const isDone = this.Tasks.every(({ taskId, progress }) => this.GetValue(taskId) >= progress);
    this.State = isDone ? LimitTaskState.complete : LimitTaskState.running;
  }

  AddValue(counter: number, amount: number, itemId: number): void {
    for (const row of this.Tasks) {
      if (!countsWork(row, counter, itemId)) continue;
      const before = this.GetValue(row.taskId);
      this.Value.set(row.taskId, before + amount);
      if (before >= row.progress || before + amount < row.progress) continue;
      this.CheckState();
      this.updateVisitor();
    }
  }

  /** He shows when everything is done. */
  updateVisitor(): void {
    const visitors = Mgr.actor.getActorsByType(ActorType.limit_task) as LimitTaskActor[];
    if (visitors.length === 1) visitors[0].updateRed();
  }

  Clear(): void {
    this.Id = 0;
    this.Time = 0;
    this.Value.clear();
    this.Tasks = [];
    this.State = LimitTaskState.cleared;
  }
}
