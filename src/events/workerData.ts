/** The scores of the worker event's game. */
export class WorkerData {
  All = 0;
  /** Of one game. */
  Max = 0;
}
