interface TimeWindow {
  readonly startTime?: number;
  readonly endTime?: number;
}

/** Whether a row's time holds a moment (ms). Rows count in seconds; without a column there is no such end. */
export const isOpen = ({ startTime = 0, endTime = Number.POSITIVE_INFINITY }: TimeWindow, now: number): boolean =>
  startTime * 1000 <= now && now < endTime * 1000;
