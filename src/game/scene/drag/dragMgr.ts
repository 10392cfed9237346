import { GImage } from '../../../core/avatar/gImage';
import { GParticle } from '../../../core/avatar/gParticle';
import { SingletonUtil } from '../../../core/framework/pools/singleton';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { Point } from '../../../engine/display/geometry';
import { stage } from '../../../engine/display/stage';
import type { TouchKind } from '../../../engine/display/touch';
import type { StagePoint } from '../garden';

/** The sparkle lies to the upper left of the finger. */
const EFFECT_SHIFT = 20;

/** A seed that is dragged over the garden. It follows the finger wherever that is, over the screens too. */
export class DragMgr {
  /** The seed on the finger; `id` is its item. */
  dragData: { readonly id: number } | null = null;

  private readonly seed = new GImage();
  private draggingEffect: GParticle | null = null;
  private isDragging = false;
  private last: StagePoint = { stageX: 0, stageY: 0 };

  static get me(): DragMgr {
    return SingletonUtil.getSingleton(DragMgr);
  }

  /** Shows the seed's icon at the finger. */
  dragImg(iconUrl: string): void {
    this.seed.pivotxRate = 0.5;
    this.seed.pivotyRate = 0.5;
    this.seed.load(iconUrl);
    this.last = { stageX: stage.mouseX, stageY: stage.mouseY };
    this.layer.addChild(this.seed);
    if (!this.draggingEffect) {
      this.draggingEffect = new GParticle();
      this.draggingEffect.load('draggingPlantParticle', 'level_up_03');
    }
    this.layer.addChild(this.draggingEffect);
    this.place();
    this.draggingEffect.play();
    this.start();
  }

  start(): void {
    this.isDragging = true;
    stage.on('touch', this.onTouch, this);
  }

  /** The seed leaves the screen; who stops the drag also forgets `dragData`. */
  stop(): void {
    this.isDragging = false;
    stage.off('touch', this.onTouch, this);
    this.seed.removeSelf();
    this.hideDraggingEffect();
  }

  hideDraggingEffect(): void {
    this.draggingEffect?.stop();
    this.draggingEffect?.removeSelf();
  }

  private onTouch(kind: TouchKind, stageX: number, stageY: number): void {
    if (!this.isDragging) return;
    // A finger that the device has taken away is let go where it was last.
    const isOnStage = stageX >= 0 && stageY >= 0;
    if (isOnStage) this.last = { stageX, stageY };
    if (kind === 'move') this.onMove();
    else if (kind === 'up') this.onUp();
  }

  private onMove(): void {
    this.place();
    Mgr.scene.onMapMove(this.last);
  }

  private onUp(): void {
    Mgr.scene.onMouseUp(this.last);
    this.stop();
  }

  private place(): void {
    const { x, y } = this.layer.globalToLocal(new Point(this.last.stageX, this.last.stageY));
    this.seed.pos(x, y);
    this.draggingEffect?.pos(x - EFFECT_SHIFT, y - EFFECT_SHIFT);
  }

  private get layer() {
    return LayerManager.instance.get2dLayerByType('drag')!;
  }
}
