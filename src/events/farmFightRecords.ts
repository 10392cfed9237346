import { Dictionary } from '../framework/collections/dictionary';
import type { Box, Log } from '../net/messages';
import { Mgr } from '../session/locator/mgr';

/** One line of the farm fight's log. */
export class FarmFightLogInfo {
  /** 1: another player went for one of the player's carts; else it was the player who did. */
  Type = 0;
  /** The other player. */
  Id = 0;
  Time = 0;
  /** Kind of the cart. */
  BoxId = 0;

  setData(line: Log): void {
    this.Type = line.type;
    this.Id = line.targetId || Mgr.data.User.UserId;
    this.Time = line.time;
    this.BoxId = line.boxId;
  }
}

/** A cart of the farm fight, between its owner and one robber. */
export class FarmFightBoxInfo {
  IndexId = 0;
  /** Kind of the cart; 0 is an empty place. */
  BoxId = 0;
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
    this.IndexId = box.indexId;
    this.BoxId = box.boxId;
    this.Pos = box.distance;
    this.masterId = box.userId;
    this.masterCount = box.redNum;
    this.masterPower = box.redPhysical === 1;
    this.otherId = box.blueUserId;
    this.otherCount = box.blueNum;
    this.otherPower = box.bluePhysical === 1;
    this.EndTime = box.time;
  }
}

/** The carts of one player, by place. */
export class FarmFightPersonInfo {
  readonly Boxs = new Dictionary<FarmFightBoxInfo>();

  /** A known place keeps its record, so that all who hold it see the change. */
  SetBox(box: Box): void {
    const info = this.Boxs.getValue(box.indexId) ?? new FarmFightBoxInfo();
    info.setData(box);
    this.Boxs.set(box.indexId, info);
  }

  GetBox(index: number): FarmFightBoxInfo | undefined {
    const box = this.Boxs.getValue(index);
    return box?.BoxId ? box : undefined;
  }

  RemoveBox(index: number): void {
    this.Boxs.remove(index);
  }
}
