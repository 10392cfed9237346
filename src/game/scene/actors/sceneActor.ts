import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { MapSprite } from '../../../core/avatar/mapSprite';
import type { Cfg } from '../../../core/config/tables';
import { tileToPixel } from '../../../core/framework/map/convertTile';
import { AStarNode } from '../../../core/framework/map/pathFindingUtil';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { Point, Rectangle } from '../../../engine/display/geometry';
import { Pool } from '../../../engine/display/pool';
import { SceneHand } from '../rabbits/sceneHand';
import type { NpcInfo } from '../units/npcInfo';
import { IconOver, TASK_BUBBLE } from './attachments';
import { DirectUtil } from './directUtil';

/** Pixels a second. */
const SPEED = 50;
const STAY = 3000;
const HELLO_PAUSE = 5000;
/** Actors stand on the middle of their tile. */
const FOOT = 16;

/** How each of the eight directions is drawn: from the front or from behind, and whether mirrored. */
const facings = [
  { isBack: true },
  { isBack: true },
  { isBack: true },
  { isBack: false, isMirrored: true },
  { isBack: false },
  { isBack: false },
  { isBack: false },
  { isBack: true, isMirrored: true },
] as const satisfies readonly { isBack: boolean; isMirrored?: boolean }[];

/** A character that walks the garden's roads along a route of tiles. What it does at each point is its kind's. */
export class SceneActor extends MapSprite {
  isMoving = false;
  protected route: number[] = [];
  /** The next point of the route. */
  protected index = 0;
  protected stopTime = STAY;
  protected action = 'idle';
  protected player: BaseAnimation | null = null;
  protected readonly icon = new IconOver(this);
  protected readonly stateIcon = new IconOver(this);
  private facing = 4;
  private isStarted = false;
  /** The tile that it walks to. */
  private goal: readonly number[] = [];
  private avatar = '';
  private info: NpcInfo | null = null;
  private pause = 0;
  private hello = 0;
  protected hand: SceneHand | null = null;
  /** Above the feet, in the actor's own pixels. */
  private readonly area = new Rectangle(-40, -150, 80, 150);

  /** Each kind has a pool of its own. */
  static create<T extends SceneActor>(this: new () => T): T {
    return Pool.take(this, this);
  }

  init(): void {
    this.facing = 4;
    this.action = 'idle';
    this.index = 0;
    this.stopTime = STAY;
    this.setHeight(150);
  }

  get orderInfo(): NpcInfo {
    return this.info!;
  }

  set orderInfo(info: NpcInfo) {
    this.info = info;
    this.updateAvatar();
    this.updateState();
  }

  /** Story characters have no record, and take no taps. */
  get hasInfo(): boolean {
    return this.info !== null;
  }

  updateAvatar(): void {
    this.stopTime = Mgr.cfg.row('Npc', this.orderInfo.npcId)?.stayTime ?? STAY;
    this.avatarId = this.orderInfo.avatarId;
  }

  /** Draws what the actor's state asks for. */
  updateState(): void {}

  /** A character was unlocked somewhere. */
  updateUnlock(): void {}

  get avatarId(): string {
    return this.avatar;
  }

  set avatarId(id: string) {
    if (id === this.avatar && this.player) return;
    this.player?.recover();
    this.avatar = id;
    this.player = BaseAnimation.create('skel');
    this.player.play('idle', -1);
    this.player.load(id, 'model');
    this.addChildAt(this.player, 0);
  }

  // Walking

  get hasNode(): boolean {
    return this.index < this.route.length / 2;
  }

  /** Stands on the first point. */
  updateRoads(route: readonly number[] | undefined): void {
    this.route = [...(route ?? [])];
    this.index = 0;
    if (this.route.length === 0) return;
    this.setTile(this.route[0], this.route[1]);
    this.index = 1;
  }

  addRoads(points: readonly number[]): void {
    this.route.push(...points);
  }

  startMove(): void {
    this.isStarted = true;
    if (!this.hasNode) {
      this.stopMove();
      return;
    }
    const at = this.index++ * 2;
    this.moveTo(this.route[at], this.route[at + 1]);
  }

  /** Walks to a tile. Where no road leads nothing happens. */
  moveTo(x: number, y: number): void {
    this.isStarted = true;
    this.goal = [x, y];
    const path = Mgr.scene.getAStarPaths(this.mapX, this.mapY, x, y);
    if (!path || path.length === 0) return;
    TimeMgr.me.clearTimeOut(this.pause);
    this.playAction('walk');
    this.moveNextStep(path);
  }

  /** Pauses, then walks to the next point. */
  moveNextNode(): void {
    if (!this.hasNode) {
      this.stopMove();
      return;
    }
    TimeMgr.me.clearTimeOut(this.pause);
    if (this.stopTime > 0) this.pause = TimeMgr.me.setTimeOut(this.startMove, this, this.stopTime);
    else this.startMove();
  }

  /** Goes on after its route has grown. */
  moveNext(): void {
    if (this.isStarted && !this.isMoving) this.startMove();
  }

  /** Walks straight to the last point. */
  moveEnd(): void {
    if (!this.hasNode) return;
    const [x, y] = this.route.slice(-2);
    this.index = this.route.length / 2;
    this.moveTo(x, y);
  }

  stopMove(): void {
    TweenUtil.clearTarget(this);
    this.isMoving = false;
    this.playAction('idle');
  }

  /** Stands still until `goOn`. */
  stop(): void {
    TimeMgr.me.clearTimeOut(this.pause);
    this.isStarted = false;
    this.stopMove();
  }

  goOn(): void {
    if (this.isStarted || !this.hasInfo) return;
    this.isStarted = true;
    const [x, y] = this.goal;
    if (x === undefined || (x === this.mapX && y === this.mapY)) this.moveNextNode();
    else this.moveTo(x, y);
  }

  /** The actor has reached the point that it walked to. */
  protected onMoveComplete(): void {}

  /** Walks its route again and again. */
  protected loopRoute(): void {
    if (!this.hasNode) this.index = 0;
    this.moveNextNode();
  }

  private moveNextStep(path: AStarNode[]): void {
    if (!this.isStarted) return;
    const node = path.shift();
    if (!node) {
      this.stopMove();
      this.onMoveComplete();
      return;
    }
    TweenUtil.clearTarget(this);
    Mgr.scene.sort();
    this.isMoving = true;
    const { startX, startY } = node;
    AStarNode.recycle(node);
    const to = tileToPixel.convert(startX, startY);
    to.y += FOOT;
    this.setDir(DirectUtil.getDirect(this.mapX, this.mapY, startX, startY));
    const distance = Math.hypot(to.x - this.x, to.y - this.y);
    TweenUtil.get(this)
      .to({ x: to.x, y: to.y }, (1000 * distance) / SPEED)
      .call(() => {
        this.setTile(startX, startY);
        this.moveNextStep(path);
      });
  }

  protected setTile(x: number, y: number): void {
    this.mapX = x;
    this.mapY = y;
  }

  // Looks

  setDir(facing: number): void {
    if (facing === this.facing) return;
    this.facing = facing;
    this.playActor(-1);
  }

  playAction(name: string, loops = -1, done?: () => void): void {
    if (name === this.action) return;
    this.action = name;
    if (name === 'idle' || name === 'idle3') this.player?.play(name, loops, done);
    else this.playActor(loops, done);
  }

  /** Plays the action as the facing shows it. */
  protected playActor(loops: number, done?: () => void): void {
    if (!this.player) return;
    const look: { isBack: boolean; isMirrored?: boolean } | undefined = facings[this.facing];
    this.player.scaleX = look?.isMirrored ? -1 : 1;
    const name = /^(walk|idle)2?$/.exec(this.action)?.[1];
    if (look && name) this.player.play(look.isBack ? `${name}2` : name, loops, done);
  }

  /** Waves now and then while it waits for the player. */
  startHello(): void {
    this.endHello();
    this.hello = TimeMgr.me.setTimeOut(() => this.playAction('idle3', 1, () => this.startHello()), this, HELLO_PAUSE);
  }

  endHello(): void {
    TimeMgr.me.clearTimeOut(this.hello);
    this.playAction('idle');
  }

  /** The hand walks with him. */
  showGuide(way: Cfg<'GetWay'>): void {
    // He may have gone.
    if (!this.hasInfo) return;
    this.hand ??= SceneHand.create();
    this.hand.npcShow(way);
    this.addChild(this.hand);
  }

  hideGuide(): void {
    this.hand?.recover();
    this.hand = null;
  }

  /** A picture over the head, which then takes taps too. */
  protected updateHeadIcon(name?: string): void {
    if (name) this.icon.show(name, TASK_BUBBLE.x, TASK_BUBBLE.y);
    else this.icon.clear();
    this.setHeight(name ? 250 : 150);
  }

  protected updateStateIcon(name?: string): void {
    if (!name) this.stateIcon.clear();
    else if (name === 'unlock_icon') this.stateIcon.show(name, -15, -255);
    else this.stateIcon.show(name, -21, -245, 0.3);
  }

  isMouseIn(stageX: number, stageY: number): boolean {
    if (!this.hasInfo) return false;
    const point = this.globalToLocal(new Point(stageX, stageY));
    return this.area.contains(point.x, point.y);
  }

  private setHeight(height: number): void {
    this.area.y = -height;
    this.area.height = height;
  }

  // Going

  clear(): void {
    TimeMgr.me.clearTimeOut(this.hello);
    TimeMgr.me.clearTimeOut(this.pause);
    this.stopMove();
    this.route = [];
    this.goal = [];
    this.index = 0;
    this.isStarted = false;
    this.info = null;
    this.player?.recover();
    this.player = null;
    this.avatar = '';
    this.icon.clear();
    this.stateIcon.clear();
    this.hideGuide();
  }

  /** Off the map. */
  reset(): this {
    Mgr.actor.removeActor(this);
    this.clear();
    return this;
  }

  recover(): void {
    this.reset();
    Pool.give(this.constructor as new () => this, this);
  }

  override destroy(withChildren = true): void {
    this.clear();
    super.destroy(withChildren);
  }
}
