/** The activity points of today, and the boxes that were opened for them. */
export class DayPoints {
  private readonly opened = new Set<number>();
  private readonly points = new Map<number, number>();

  IsGetPReward(boxId: number): boolean {
    return this.opened.has(boxId);
  }

  AddPReward(boxId: number): void {
    this.opened.add(boxId);
  }

  RemovePReward(boxId: number): void {
    this.opened.delete(boxId);
  }

  ClearPReward(): void {
    this.opened.clear();
  }

  PointCount(itemId: number): number {
    return this.points.get(itemId) ?? 0;
  }

  SetPoint(itemId: number, points: number): void {
    this.points.set(itemId, points);
  }

  AddPoint(itemId: number, points: number): void {
    this.SetPoint(itemId, this.PointCount(itemId) + points);
  }

  ClearPoint(): void {
    this.points.clear();
  }
}
