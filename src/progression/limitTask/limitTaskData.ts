import type { S_LIMIT_TASK } from '../../net/messages';

/** The task that must be done in time, and the visitor who sets it. None is ever set yet. */
export class LimitTaskData {
  Id = 0;
  State = 0;
  /** When it must be done (server ms). */
  Time = 0;
  /** Between these pauses (seconds) its visitor calls for the player. */
  Min = 0;
  Max = 0;
  clear(): void {}
  parseInfo(_task: S_LIMIT_TASK): void {}
}
