import type { S_PK, S_PK_LOG, VOTE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { OrderInfo } from '../../../core/session/records/orderInfo';

/** The weekend's vote between two arrangements. */
export class PKData {
  Count1 = 0;
  Count2 = 0;
  GiftCount = 0;
  /** The player's side; 0 while none is chosen. */
  Id = 0;
  /** The player's votes. */
  Count = 0;
  Logs: OrderInfo[] = [];

  parseInfo({ vote, myVote, activityId }: S_PK): void {
    this.parseVote(vote);
    this.Id = myVote?.id ?? 0;
    this.Count = myVote?.num ?? 0;
    for (const reward of myVote?.reward ?? []) Mgr.data.Activity.AddGetted(activityId, reward);
  }

  parseVote(vote: VOTE | undefined): void {
    this.Count1 = vote?.num1 ?? 0;
    this.Count2 = vote?.num2 ?? 0;
    this.GiftCount = vote?.gNum ?? 0;
  }

  /** 1: the side is ahead, 2: behind, 0: neither. */
  Success(side: number): number {
    const lead = side === 1 ? this.Count1 - this.Count2 : this.Count2 - this.Count1;
    return lead === 0 ? 0 : lead > 0 ? 1 : 2;
  }

  parseLog({ list }: S_PK_LOG): void {
    this.Logs = list.map((line) => {
      const log = OrderInfo.create();
      log.setDataPK(line);
      return log;
    });
  }
}
