import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { SoundMgr } from '../../../core/platform/sound/soundMgr';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { Ease } from '../../../engine/display/ease';
import { DragMgr } from '../../scene/drag/dragMgr';
import { gardenRecords, type StagePoint } from '../../scene/garden';
import type { MapCamera } from '../../scene/map/mapCamera';
import type { MapDrag } from '../../scene/units/unitKinds';

/** Near the edges of the window the map scrolls; the seeds and the menu take the lower part. */
const EDGE = 150;
const LOWER_EDGE = 500;
const PULL_X = 0.3;
const PULL_Y = 0.15;
const SCROLL_MS = 300;
const STEP_MS = 100;

/** What a dragged seed does on the map: it falls on each free plot that it passes, and moves the map at the edges. */
export class SeedDrag implements MapDrag {
  private selected = new Set<number>();
  private finger: StagePoint = { stageX: 0, stageY: 0 };

  constructor(private readonly camera: MapCamera) {}

  begin(): void {
    this.selected = new Set();
  }

  move(finger: StagePoint): void {
    this.finger = finger;
    this.step();
  }

  private step(): void {
    const seed = DragMgr.me.dragData;
    if (!seed) return;
    this.touchPlot(seed.id);
    this.scroll();
  }

  private touchPlot(seedId: number): void {
    const { stageX, stageY } = this.finger;
    const plot = Mgr.sceneView.field.find((unit) => unit.isMouseIn(stageX, stageY))?.getData();
    if (!plot?.canSow || this.selected.has(plot.farmId)) return;
    this.selected.add(plot.farmId);
    gardenRecords().sowing.show(plot, seedId);
    SoundMgr.me.playEffect('Sound_Falling_01');
  }

  /** A finger that rests at the edge keeps the map moving. */
  private scroll(): void {
    const { camera } = this;
    const { container } = camera;
    const { x: px, y: py } = camera.toWindow(this.finger.stageX, this.finger.stageY);
    const { stageWidth, stageHeight } = StageUtil;
    const isInX = px > EDGE && px < stageWidth - EDGE;
    const isInY = py > EDGE && py < stageHeight - LOWER_EDGE;
    camera.stopTweens();
    if (isInX && isInY) return;
    const x = isInX ? container.x : camera.clampX(container.x + PULL_X * (stageWidth / 2 - px));
    const y = isInY ? container.y : camera.clampY(container.y + PULL_Y * (stageHeight / 2 - py));
    const next = { x: x + (x - container.x) / 10, y: y + (y - container.y) / 10 };
    TweenUtil.get(container).to({ x, y }, SCROLL_MS, Ease.linear).to(next, STEP_MS).call(this.step, this);
  }

  /** The seeds that fell are planted. */
  drop(): void {
    const seed = DragMgr.me.dragData;
    if (!seed) return;
    DragMgr.me.dragData = null;
    DragMgr.me.stop();
    const { camera } = this;
    camera.stopTweens();
    // At the map's edge a step goes a little too far and comes back.
    camera.place(camera.container.x, camera.container.y);
    if (this.selected.size > 0) controllers.garden.plantFarm(seed.id, [...this.selected]);
    Mgr.startModule.mainView?.showButtons();
  }
}
