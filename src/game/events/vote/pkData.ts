import type { pk, S_PK, S_PK_LOG, VOTE } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** The weekend's vote between two arrangements. */
export class PKData {
  count1 = 0;
  count2 = 0;
  giftCount = 0;
  /** The player's side; 0 while none is chosen. */
  id = 0;
  /** The player's votes. */
  count = 0;
  logs: pk.LOG[] = [];

  parseInfo({ vote, myVote, activityId }: S_PK): void {
    this.parseVote(vote);
    this.id = myVote?.id ?? 0;
    this.count = myVote?.num ?? 0;
    for (const reward of myVote?.reward ?? []) Mgr.data.Activity.addTaken(activityId, reward);
  }

  parseVote(vote: VOTE | undefined): void {
    this.count1 = vote?.num1 ?? 0;
    this.count2 = vote?.num2 ?? 0;
    this.giftCount = vote?.gNum ?? 0;
  }

  /** 1: the side is ahead, 2: behind, 0: neither. */
  success(side: number): number {
    const lead = side === 1 ? this.count1 - this.count2 : this.count2 - this.count1;
    return lead === 0 ? 0 : lead > 0 ? 1 : 2;
  }

  parseLog({ list }: S_PK_LOG): void {
    this.logs = list;
  }
}
