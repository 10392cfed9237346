import { LayerManager } from '../../../core/ui/layers/layerManager';
import { Point } from '../../../engine/display/geometry';
import { Sprite } from '../../../engine/display/sprite';

const COLOUR = '#FFE21E';
const WIDTH = 10;

/** What the finger has painted. It lies over the screens, and is given in places of the stage. */
export class Stroke {
  private readonly sprite = new Sprite();
  private last: Point | null = null;

  constructor() {
    this.sprite.touchEnabled = false;
    LayerManager.instance.get2dLayerByType('drag')?.addChild(this.sprite);
  }

  draw(stageX: number, stageY: number): void {
    const { last, sprite } = this;
    const { graphics } = sprite;
    const next = sprite.globalToLocal(new Point(stageX, stageY));
    if (last) graphics.drawLine(last.x, last.y, next.x, next.y, COLOUR, WIDTH);
    // Its ends and corners are round.
    graphics.drawEllipse(next.x, next.y, WIDTH / 2, WIDTH / 2, COLOUR);
    this.last = next;
  }

  /** What is painted next doesn't hang together with this. */
  lift(): void {
    this.last = null;
  }

  remove(): void {
    this.sprite.graphics.clear();
    this.sprite.removeSelf();
  }
}
