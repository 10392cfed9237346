import { Config } from '../../../core/config/constants';
import { ActAndFunType } from '../../../core/config/ids';
import { MainTask } from '../../../core/config/limits';
import { MapLayerBaseType } from '../../../core/framework/map/mapConstants';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { randomNumber } from '../../../core/session/records/numbers';
import { setting } from '../../../core/session/records/setting';
import type { Rabbits } from '../units/unitKinds';
import { RabbitActor } from './rabbitActor';

const MOST = 6;
/** Until a rabbit calls: after the start and each new level, after the last call, and after a catch. */
const CALL_PAUSE = { first: 30_000, again: 60_000, caught: 600_000 };

/** Lets rabbits look out of their holes, a few at a time and only so many a day. */
export class SceneRabbit implements Rabbits {
  private readonly rabbits = new Map<number, RabbitActor>();
  private nextId = 0;
  private hole = 0;
  private isVisible = true;
  private tick = 0;
  private refreshTime = 0;
  private callTime: number = TimeUtil.maxTime;
  /** The player's, at the last look. */
  private level = 0;

  start(): void {
    if (this.tick || !Mgr.way.checkOpen(ActAndFunType.Rabbit)) return;
    if (!Mgr.task.isPast(MainTask.Rabbits) || !this.hasRoom) return;
    this.tick = TimeMgr.me.addSecond(this.onTick, this);
    this.refreshTime = serverTime() + setting('RabbitPause');
    this.create();
  }

  /** Those that are there stay. */
  stop(): void {
    TimeMgr.me.removeFromSecond(this.tick);
    this.tick = 0;
  }

  private get hasRoom(): boolean {
    const { size } = this.rabbits;
    return size < MOST && size + Mgr.data.User.rabbitCount < Config.rabbitMax;
  }

  private onTick(): void {
    const now = serverTime();
    if (now < this.refreshTime) return;
    this.refreshTime = now + setting('RabbitPause');
    if (this.hasRoom) this.create();
  }

  /** The holes take turns. */
  create(): void {
    const holes = Mgr.route.rabbitPoints ?? [];
    if (holes.length === 0) return;
    const at = 2 * (this.hole++ % (holes.length / 2));
    const rabbit = RabbitActor.create();
    rabbit.id = this.nextId++;
    rabbit.show(holes[at], holes[at + 1]);
    rabbit.visible = this.isVisible;
    Mgr.scene.getMapLayerContainer(MapLayerBaseType.INDEX_UNIT)?.addChild(rabbit);
    this.rabbits.set(rabbit.id, rabbit);
  }

  remove(id: number): void {
    Mgr.sceneView.popups.rabbitTip.hideTip();
    this.rabbits.get(id)?.recover();
    this.rabbits.delete(id);
  }

  removeAll(): void {
    for (const id of [...this.rabbits.keys()]) this.remove(id);
  }

  getTouchRabbit(stageX: number, stageY: number): RabbitActor | undefined {
    return [...this.rabbits.values()].find((rabbit) => rabbit.isMouseIn(stageX, stageY));
  }

  getActor(): RabbitActor | undefined {
    return this.rabbits.values().next().value;
  }

  call(now: number): void {
    const { level } = Mgr.data.User;
    if (level !== this.level && level >= setting('RabbitHintLevel')) this.callTime = now + CALL_PAUSE.first;
    this.level = level;
    if (now < this.callTime) return;
    this.callTime = now + CALL_PAUSE.again;
    this.showTip();
  }

  rest(): void {
    this.callTime = serverTime() + CALL_PAUSE.caught;
  }

  /** A cloud over one of them. */
  private showTip(): void {
    const rabbits = [...this.rabbits.values()];
    const rabbit = rabbits[randomNumber(0, rabbits.length - 1)];
    if (rabbit) Mgr.sceneView.popups.rabbitTip.showTip(rabbit.mapX, rabbit.mapY);
  }

  /** They keep out of a friend's garden. */
  setVisible(isVisible: boolean): void {
    this.isVisible = isVisible;
    for (const rabbit of this.rabbits.values()) rabbit.visible = isVisible;
  }
}
