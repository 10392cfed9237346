import { Mgr } from '../../../core/session/locator/mgr';
import { Point, Rectangle } from '../../../engine/display/geometry';
import { NpcStatus } from '../units/npcInfo';
import { SceneActor } from './sceneActor';

const AREA = new Rectangle(-220, -280, 550, 410);

/** The market's train. */
export class TrainActor extends SceneActor {
  override updateAvatar(): void {
    this.avatarId = 'building08';
    if (this.player) this.player.y = -20;
  }

  override moveTo(x: number, y: number): void {
    super.moveTo(x, y);
    if (this.isMoving) this.playAction('run');
  }

  /** A train looks the same from all sides. */
  protected override playActor(loops: number, done?: () => void): void {
    this.player?.play(this.action === 'walk' ? 'run' : this.action, loops, done);
  }

  protected override onMoveComplete(): void {
    if (this.orderInfo.status === NpcStatus.coming) this.orderInfo.status = NpcStatus.waiting;
    else if (this.orderInfo.status >= NpcStatus.served) {
      if (this.hasNode) this.moveNextNode();
      else Mgr.actor.removeTrain(this);
    }
  }

  override isMouseIn(stageX: number, stageY: number): boolean {
    if (this.orderInfo.status !== NpcStatus.waiting) return false;
    const { x, y } = this.globalToLocal(new Point(stageX, stageY));
    return x >= AREA.x && x <= AREA.x + AREA.width && y >= AREA.y && y <= AREA.y + AREA.height;
  }
}
