import { Config } from '../../../core/config/constants';
import type { Cfg } from '../../../core/config/tables';
import { serverTime } from '../../../core/framework/time/serverTime';
import type { Box, Log } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { PlayerRecord } from '../../../core/session/records/playerRecord';
import { isMoving, isOwnersWay, type MovingCart, positionOf } from './rules';

/** One line of the farm fight's log. */
export class FarmFightLogInfo extends PlayerRecord {
  /** A `Line`. */
  type = 0;
  time = 0;
  /** Kind of the cart. */
  boxId = 0;

  setData(line: Log): void {
    this.type = line.type;
    this.id = line.targetId || Mgr.data.User.userId;
    this.time = line.time;
    this.boxId = line.boxId;
  }
}

/** A cart of the farm fight, between its owner and one robber. */
export class FarmFightBoxInfo implements MovingCart {
  indexId = 0;
  /** Kind of the cart; 0 is an empty place. */
  boxId = 0;
  /** Where the cart was when the server told it. */
  Pos = 0;
  masterId = 0;
  masterCount = 0;
  masterPower = false;
  otherId = 0;
  otherCount = 0;
  otherPower = false;
  /** When the cart arrives. */
  EndTime = 0;

  setData(box: Box): void {
    this.indexId = box.indexId;
    this.boxId = box.boxId;
    this.Pos = box.distance;
    this.masterId = box.userId;
    this.masterCount = box.redNum;
    this.masterPower = box.redPhysical === 1;
    this.otherId = box.blueUserId;
    this.otherCount = box.blueNum;
    this.otherPower = box.bluePhysical === 1;
    this.EndTime = box.time;
  }

  get kind(): Cfg<'FlowerWarBox'> | undefined {
    return Mgr.cfg.row('FlowerWarBox', this.boxId);
  }

  get isMaster(): boolean {
    return this.masterCount > 0;
  }
  get isOther(): boolean {
    return this.otherCount > 0;
  }
  get isMove(): boolean {
    return isMoving(this);
  }
  get isMasterDirection(): boolean {
    return isOwnersWay(this);
  }

  /** It belongs to the player. */
  get isMine(): boolean {
    return this.masterId === Mgr.data.User.userId;
  }
  /** The player's workers on it, on whichever side he is. */
  get myCount(): number {
    if (this.isMine) return this.masterCount;
    return this.otherId === Mgr.data.User.userId ? this.otherCount : 0;
  }
  /** They have power. */
  get myPower(): boolean {
    if (this.isMine) return this.masterPower;
    return this.otherId === Mgr.data.User.userId && this.otherPower;
  }

  /** Where it is now. */
  realPos(): number {
    const { kind } = this;
    return kind ? positionOf(this, kind, Config.farmFightOtherCfg, serverTime()) : this.Pos;
  }
}

/** The carts of one player, by place. */
export class FarmFightPersonInfo {
  readonly boxs = new Map<number, FarmFightBoxInfo>();

  /** A known place keeps its record, so that all who hold it see the change. */
  setBox(box: Box): void {
    const info = this.boxs.get(box.indexId) ?? new FarmFightBoxInfo();
    info.setData(box);
    this.boxs.set(box.indexId, info);
  }

  getBox(index: number): FarmFightBoxInfo | undefined {
    const box = this.boxs.get(index);
    return box?.boxId ? box : undefined;
  }

  removeBox(index: number): void {
    this.boxs.delete(index);
  }
}
