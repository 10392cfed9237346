import { StageUtil } from '../../../core/ui/layers/stageUtil';

interface Place {
  readonly x: number;
  readonly y: number;
}

/** What one reward takes with its amount. */
const WIDTH = 110;
const HEIGHT = 100;
const ROW = [0, 1, -1, 2, -2, 3, -3];
const ROWS = 5;

/** Where rewards come to lie before they fly on: side by side, so that each of them can be read. */
export class LandingPlaces {
  private readonly taken = new Set<Place>();

  /** The nearest place beside or below a point that nothing else lies on; any when there is none. */
  take(x: number, y: number): Place {
    const places = Array.from({ length: ROWS }, (_, row) =>
      ROW.map((column) => ({ x: x + column * WIDTH, y: y + row * HEIGHT })),
    ).flat();
    const place = places.find((one) => this.isInWindow(one) && !this.isCovered(one)) ?? { x, y };
    this.taken.add(place);
    return place;
  }

  give(place: Place): void {
    this.taken.delete(place);
  }

  private isInWindow({ x }: Place): boolean {
    return x >= 0 && x <= StageUtil.stageWidth - WIDTH;
  }

  private isCovered({ x, y }: Place): boolean {
    return [...this.taken].some((other) => Math.abs(other.x - x) < WIDTH && Math.abs(other.y - y) < HEIGHT);
  }
}
