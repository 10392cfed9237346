import { expect, it } from 'vitest';
import { record, TestSession } from '../../../test/testSession';
import { HunddadAdurorData } from './points/hunddadAdurorData';
import { SFGiftInfo } from './surpriseFind/sfGiftInfo';
import { PKData } from './vote/pkData';

const HOUR = 3_600_000;

it('keeps the sides and the orders of the events', () => {
  new TestSession();
  const [PK, HunddadAduror] = [new PKData(), new HunddadAdurorData()];
  PK.parseInfo(record('S_PK', { vote: { num1: 5, num2: 7 }, myVote: { id: 3, num: 2, reward: [] } }));
  expect([PK.success(1), PK.success(2), PK.id]).toEqual([2, 1, 3]);
  PK.parseInfo(record('S_PK'));
  expect([PK.success(1), PK.id]).toEqual([0, 0]);
  const order = (pos: number, count: number) => ({
    pos,
    costItems: new Map([[7, count]]),
    rewardItems: new Map(),
    cdTime: 0,
  });
  HunddadAduror.parseInfo(
    record('S_FLOWER_BLOOMING', { list: [order(1, 5), order(2, 5)], info: { giftPackCdTime: 9 } }),
  );
  HunddadAduror.parseInfo(record('S_FLOWER_BLOOMING', { list: [order(2, 6)] }));
  expect(HunddadAduror.order.getValues().map(({ target }) => target[0].count)).toEqual([5, 6]);
  expect(HunddadAduror.cdTime).toBe(0);
});

it('takes back a gift that nobody answers', () => {
  const session = new TestSession();
  const gift = new SFGiftInfo();
  for (const [hours, isSendOver, isGetOver] of [
    [23, false, false],
    [25, true, false],
    [48, true, true],
  ] as const) {
    gift.time = session.now - hours * HOUR;
    expect([gift.isSendTimeOut, gift.isGetTimeOut]).toEqual([isSendOver, isGetOver]);
  }
});
