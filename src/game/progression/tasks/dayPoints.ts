/** The activity points of today, and the boxes that were opened for them. */
export class DayPoints {
  private readonly opened = new Set<number>();
  private readonly points = new Map<number, number>();

  isGetPReward(boxId: number): boolean {
    return this.opened.has(boxId);
  }

  addPReward(boxId: number): void {
    this.opened.add(boxId);
  }

  removePReward(boxId: number): void {
    this.opened.delete(boxId);
  }

  clearPReward(): void {
    this.opened.clear();
  }

  pointCount(itemId: number): number {
    return this.points.get(itemId) ?? 0;
  }

  setPoint(itemId: number, points: number): void {
    this.points.set(itemId, points);
  }

  addPoint(itemId: number, points: number): void {
    this.setPoint(itemId, this.pointCount(itemId) + points);
  }

  clearPoint(): void {
    this.points.clear();
  }
}
