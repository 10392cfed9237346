/** How often the player has watched each video. None is offered yet. */
export class VideoData {
  /** Takes the videos watched: those counted until midnight, and those until 05:00. */
  setPB(_untilMidnight: ReadonlyMap<number, number>, _untilFive: ReadonlyMap<number, number>): void {}
  /** 1: those that count until midnight, 2: until 05:00. */
  clearTimes(_list: number): void {}
  getLeftVideoCount(_videoId: number): number {
    return 0;
  }
  addVideoCostCount(_videoId: number, _count: number): void {}
}
