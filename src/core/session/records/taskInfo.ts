import type { surpriseBox, task } from '../../net/messages';

/** The task lists; each reads its own table. */
export const TaskSource = {
  NEW_PLAYER: 1,
  DAILY: 2,
  LORD: 3,
  SURPRISEBOX: 4,
  BMC: 5,
  TREE: 6,
  SEVEN_DAY: 7,
  FLOWER_GOD: 8,
} as const;

/** How far a task has come. */
export class TaskInfo {
  id = 0;
  count = 0;
  finishCount = 0;
  /** How often the reward was taken. */
  status = 0;
  /** A `TaskSource`; 0 in a list without a name of its own. */
  type = 0;
  /** Of a task box. */
  quality = 0;

  setData(record: task.Task, source: number): void {
    this.id = record.taskId;
    this.count = record.needProgress;
    this.finishCount = record.progress;
    this.status = record.status;
    this.type = source;
  }

  /** A task box keeps its `status`: its messages don't tell it. */
  setBoxTask(record: surpriseBox.Task): void {
    this.id = record.taskId;
    this.count = record.needProgress;
    this.finishCount = record.progress;
    this.quality = record.quality;
    this.type = TaskSource.SURPRISEBOX;
  }

  /** More of it was done. Answers whether this was what completed it. */
  advance(amount: number): boolean {
    const wasComplete = this.isComplete;
    this.finishCount += amount;
    return this.isComplete && !wasComplete;
  }

  /** The reward was taken. */
  get isFinish(): boolean {
    return this.status >= 1;
  }

  /** The reward can be taken. */
  get isComplete(): boolean {
    return this.finishCount >= this.count;
  }
}
