const ENABLE_POSITION = 1;
const DISABLE_POSITION = 0;

/** The cells of a map that can be walked on, as columns: [x][y]. */
export class AStar2DMap {
  static readonly ENABLE_POSITION = ENABLE_POSITION;
  static readonly DISABLE_POSITION = DISABLE_POSITION;

  map: number[][] = [];
  width = 0;
  height = 0;

  /** Takes the columns themselves, not a copy. */
  importMap(map: number[][]): void {
    this.map = map;
  }

  setBound(width: number, height: number, fill = DISABLE_POSITION): void {
    this.width = width;
    this.height = height;
    this.map = Array.from({ length: width }, () => new Array(height).fill(fill));
  }

  setPosition(x: number, y: number, value: number): void {
    (this.map[x] ??= [])[y] = value;
  }

  /** Everything outside the grid is blocked. */
  getPosition(x: number, y: number): number {
    return this.map[x]?.[y] ?? DISABLE_POSITION;
  }

  dispose(): void {
    this.map = [];
  }
}
