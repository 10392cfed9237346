import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import type { Cfg } from '../../../core/config/tables';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { MapTileSize } from '../../../core/framework/map/mapConstants';
import { Point, Rectangle } from '../../../engine/display/geometry';
import { Pool } from '../../../engine/display/pool';
import { Sprite } from '../../../engine/display/sprite';
import type { Rabbit } from '../units/unitKinds';
import { SceneHand } from './sceneHand';

const SKELETON = '1001';
const Action = { show: '1', hide: '2', idle: ['3', '4'] } as const;
const AREA = new Rectangle(-40, -70, 80, 90);

/** A rabbit that looks out of its hole. */
export class RabbitActor extends Sprite implements Rabbit {
  id = 0;
  mapX = 0;
  mapY = 0;
  isHit = false;
  readonly orderInfo = null;
  private player: BaseAnimation | null = null;
  private hand: SceneHand | null = null;

  static create(): RabbitActor {
    return Pool.take('RabbitActor', RabbitActor);
  }

  show(tileX: number, tileY: number): void {
    this.mapX = tileX;
    this.mapY = tileY;
    const { x, y } = tileToPixel.convert(tileX, tileY);
    this.pos(x, y);
    if (!this.player) {
      this.player = BaseAnimation.create('skel').pos(0, MapTileSize.TILE_HEIGHT);
      this.player.load(SKELETON);
      this.addChild(this.player);
    }
    const { player } = this;
    player.play(Action.show, 1, () => player.play(Action.idle[Math.random() < 0.5 ? 0 : 1], -1));
  }

  hide(done: () => void): void {
    if (this.player) this.player.play(Action.hide, 1, done);
    else done();
  }

  showGuide(way: Cfg<'GetWay'>): void {
    this.hand ??= SceneHand.create();
    this.hand.npcShow(way);
    this.addChild(this.hand);
  }

  hideGuide(): void {
    this.hand?.recover();
    this.hand = null;
  }

  isMouseIn(stageX: number, stageY: number): boolean {
    const { x, y } = this.globalToLocal(new Point(stageX, stageY));
    return AREA.contains(x, y);
  }

  reset(): void {
    this.id = 0;
    this.isHit = false;
    this.player?.recover();
    this.player = null;
    this.hideGuide();
  }

  recover(): void {
    this.reset();
    Pool.give('RabbitActor', this.removeSelf());
  }
}
