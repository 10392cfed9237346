import type { halloweenShootGun, halloweenShootView } from '../../../../interface/halloween';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { aimOf, LANES, LONG_PRESS, type Shot } from './shooting';
import { Flash } from './shootPieces';

type Lantern = Bound<typeof halloweenShootGun>;

/** The three lanterns: a tap lights one, and one that is dragged onto another mixes its light into it. */
export class Lanterns {
  /** They can be pressed. */
  isOpen = false;
  private readonly lanterns: readonly Lantern[];
  private readonly flashes: readonly Flash[];
  /** Follows the finger. */
  private readonly dragged = UIPackage.createObject('halloween', 'halloweenShootGun') as Lantern;
  private source = 0;
  private since = 0;
  private timer = 0;

  constructor(
    screen: BaseRender<Bound<typeof halloweenShootView>>,
    private readonly fire: (aim: Pick<Shot, 'lane' | 'color'>) => void,
  ) {
    const { ui } = screen;
    this.lanterns = [ui.gun1, ui.gun2, ui.gun3];
    this.flashes = this.lanterns.map(({ aniShow }) => new Flash(aniShow, 'tx_minigame_01'));
    this.dragged.touchable = false;
    const press = (event: TouchEvent) => this.press(event);
    ui.on(Touch.DOWN, press);
    screen.onRelease(() => {
      ui.off(Touch.DOWN, press);
      this.letGo();
      this.dragged.dispose();
      for (const flash of this.flashes) flash.dispose();
    });
  }

  private laneAt(x: number, y: number): number {
    const lane = LANES.find((one) => {
      const lantern = this.lanterns[one - 1];
      const at = lantern.globalToLocal(x, y);
      return at.x >= 0 && at.y >= 0 && at.x < lantern.width && at.y < lantern.height;
    });
    return lane ?? 0;
  }

  private press(event: TouchEvent): void {
    if (!this.isOpen || this.source) return;
    const { stageX, stageY } = event;
    this.source = this.laneAt(stageX, stageY);
    if (!this.source) return;
    event.stopPropagation();
    this.since = stage.touchTime;
    this.timer = TimeMgr.me.setTimeOut(this.drag, this, LONG_PRESS);
    stage.on('touch', this.follow, this);
  }

  /** It was held: from now on it comes along. */
  private drag(): void {
    this.lanterns[this.source - 1].visible = false;
    this.dragged.status.selectedIndex = this.source - 1;
    LayerManager.instance.get2dLayerByType('drag')?.addChild(this.dragged.displayObject);
    this.moveTo(stage.mouseX, stage.mouseY);
  }
  private moveTo(x: number, y: number): void {
    const layer = LayerManager.instance.get2dLayerByType('drag');
    const at = layer?.globalToLocal({ x, y } as never) ?? { x, y };
    this.dragged.setXY(at.x, at.y);
  }

  private follow(kind: TouchKind, x: number, y: number): void {
    if (kind === 'move') this.moveTo(x, y);
    if (kind === 'move' || kind === 'down') return;
    const aim = aimOf(this.source, this.laneAt(x, y), stage.touchTime - this.since);
    this.letGo();
    if (!aim || !this.isOpen) return;
    this.fire(aim);
    this.flashes[aim.lane - 1].play();
  }

  private letGo(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    stage.off('touch', this.follow, this);
    if (this.source) this.lanterns[this.source - 1].visible = true;
    this.source = 0;
    this.dragged.displayObject.removeSelf();
  }
}
