/** Where a unit of the map stands. */
export class ToftPosition {
  readonly depth: number;
  readonly key: string;

  constructor(
    readonly unitId: number,
    readonly mapX: number,
    readonly mapY: number,
  ) {
    this.depth = mapX + mapY;
    this.key = `${mapX}_${mapY}`;
  }
}

/** Knows units by their ids. */
export class ToftTouchControler<T extends { readonly unitId: number }> {
  readonly tofts = new Map<number, T>();

  addToft(toft: T): void {
    this.tofts.set(toft.unitId, toft);
  }
}
