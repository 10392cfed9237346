/** What the search knows of one cell. */
export class NodePoint {
  /** G: moves from the start, H: distance to the end, F: their sum. */
  f = 0;
  g = 0;
  h = 0;
  isStart = false;
  isEnd = false;
  isDetect = false;
  inOpenList = false;
  inCloseList = false;
  parentNodalPoint: NodePoint | null = null;

  constructor(
    readonly posX: number,
    readonly posY: number,
    readonly isPassable: boolean,
  ) {}

  reset(): void {
    this.f = this.g = this.h = 0;
    this.isStart = this.isEnd = this.isDetect = this.inOpenList = this.inCloseList = false;
    this.parentNodalPoint = null;
  }
}

/** The order in which neighbours are looked at; it decides between routes of one length. */
const steps = [-1, 0, 1].flatMap((dx) => [-1, 0, 1].map((dy) => [dx, dy])).filter(([dx, dy]) => dx !== 0 || dy !== 0);

/** Finds the way over a grid of columns [x][y] in which 1 can be walked on. It keeps the grid as it is now. */
export class AStar2 {
  /** Whether moves go over corners too. */
  isEight = true;
  isRouting = false;
  /** The last route: the end cell and its parents, without the start; empty when there is no way. */
  routeArr: NodePoint[] = [];

  private cells: NodePoint[][];
  private open: NodePoint[] = [];
  private touched: NodePoint[] = [];

  constructor(map: number[][]) {
    this.cells = map.map((column, x) => Array.from(column, (cell, y) => new NodePoint(x, y, cell === 1)));
  }

  /** Searches from one cell to another. Needs `resetMap` before the next search. */
  seekRoute(startX: number, startY: number, endX: number, endY: number): void {
    this.routeArr = [];
    const start = this.cells[startX]?.[startY];
    const end = this.cells[endX]?.[endY];
    if (!start || !end) return;
    this.isRouting = true;
    start.isStart = end.isEnd = true;
    this.touched.push(start, end);
    this.openCell(start);
    while (this.open.length > 0 && !end.isDetect) this.lookAround(this.takeNearest(), end);
    for (let cell = end.isDetect ? end : null; cell && cell !== start; cell = cell.parentNodalPoint) {
      this.routeArr.push(cell);
    }
    this.isRouting = false;
  }

  resetMap(): void {
    for (const cell of this.touched) cell.reset();
    this.touched = [];
    this.open = [];
  }

  dispose(): void {
    this.cells = [];
    this.open = [];
    this.touched = [];
    this.routeArr = [];
  }

  private lookAround(from: NodePoint, end: NodePoint): void {
    for (const [dx, dy] of steps) {
      const cell = this.cells[from.posX + dx]?.[from.posY + dy];
      if (!cell?.isPassable || cell.isStart || (dx !== 0 && dy !== 0 && !this.canCross(from, dx, dy))) continue;
      this.reach(cell, from, end);
      if (cell.isEnd) return;
    }
  }

  /** A corner is crossed only where both cells beside it are free. */
  private canCross({ posX, posY }: NodePoint, dx: number, dy: number): boolean {
    return this.isEight && !!this.cells[posX + dx][posY]?.isPassable && this.cells[posX][posY + dy].isPassable;
  }

  private reach(cell: NodePoint, from: NodePoint, end: NodePoint): void {
    const moves = from.g + 1;
    if (cell.isDetect && (!cell.inOpenList || moves >= cell.g)) return;
    cell.parentNodalPoint = from;
    cell.g = moves;
    cell.h = Math.abs(cell.posX - end.posX) + Math.abs(cell.posY - end.posY);
    cell.f = cell.g + cell.h;
    if (!cell.isDetect) this.openCell(cell);
  }

  private openCell(cell: NodePoint): void {
    cell.isDetect = cell.inOpenList = true;
    this.touched.push(cell);
    this.open.push(cell);
  }

  /** The first of the open cells with the lowest F; the last one takes its place. */
  private takeNearest(): NodePoint {
    const { open } = this;
    let index = 0;
    for (let i = 1; i < open.length; i++) if (open[i].f < open[index].f) index = i;
    const cell = open[index];
    const last = open.pop()!;
    if (cell !== last) open[index] = last;
    cell.inOpenList = false;
    cell.inCloseList = true;
    return cell;
  }
}
