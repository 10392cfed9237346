import { expect, it } from 'vitest';
import { way } from '../../../test/testServices';
import { record, TestSession } from '../../../test/testSession';
import { type CHALLENGE_ORDER, MessageID } from '../../core/net/messages';
import { Mgr } from '../../core/session/locator/mgr';
import { Busy } from '../../core/session/requests/busy';
import { ModuleId } from '../../core/ui/screen/moduleId';

const GOLD = 11000001;
const TULIP = 40011003;
const MINUTE = 60_000;

const rows = {
  OrderChallenge: [
    {
      challengingCondition: [5, 15],
      durationTime: 0,
      guaranteedCondition: 0,
      guaranteedRewards: [{ entityID: String(GOLD), value: 100 }],
    },
  ],
};
const start = () => new TestSession(rows, {}, { way: () => ({ ...way, checkOpen: () => true }) as any });
const saved = (values: Partial<CHALLENGE_ORDER>) =>
  record('CHALLENGE_ORDER', { targets: { flowerId: TULIP, quantity: 4 }, completeNum: 1, orderCount: 2, ...values });

it('goes on with the challenge that ran when the player left', () => {
  const session = start();
  const { challenge } = Mgr.data.Main.Order;
  challenge.parseOrderCData(saved({ endTime: session.now + MINUTE }), [5]);
  expect([challenge.target.id, challenge.count, challenge.totalCount, challenge.state]).toEqual([
    TULIP,
    1,
    2,
    'running',
  ]);
  expect([challenge.superOrderNpcIds, challenge.zeroReward(GOLD)]).toEqual([[1], 100]);
  challenge.addOrderCRewardCount(GOLD, 30);
  expect([challenge.orderCRewardCount(GOLD, true), challenge.orderCRewardCount(GOLD, false)]).toEqual([30, 30]);

  challenge.parseOrderCData(saved({ endTime: session.now - 1 }), [5]);
  expect([challenge.endTime, challenge.count, challenge.state, challenge.superOrderNpcIds]).toEqual([0, 0, 'none', []]);
});

it('keeps the customer until the player has decided about a second try', () => {
  const session = start();
  const { Order } = Mgr.data.Main;
  const { challenge } = Order;
  Order.orderCount = 15;
  challenge.parseOrderCStart(record('S_CHALLENGE_ORDER_START_V2', { endTime: session.now + MINUTE }));
  session.now += 2 * MINUTE;
  challenge.check(session.now);
  expect([challenge.state, challenge.superOrderNpcIds]).toEqual(['offered', [1]]);
  challenge.close();
  expect([challenge.state, challenge.superOrderNpcIds]).toEqual(['none', [2]]);
});

it('pays for what was delivered just before the end, also when the answer comes after it', () => {
  const session = start();
  const { challenge } = Mgr.data.Main.Order;
  challenge.parseOrderCStart(record('S_CHALLENGE_ORDER_START_V2', { endTime: session.now + 100 }));
  Busy.begin('C_CHALLENGE_ORDER_COMPLETE');
  session.now += 1000;
  challenge.check(session.now);
  expect([challenge.state, session.opened]).toEqual(['ended', []]);
  Busy.answered(MessageID.C_CHALLENGE_ORDER_COMPLETE);
  challenge.count++;
  challenge.check(session.now);
  expect(session.opened).toEqual([[ModuleId.SuperOrderRewardModule]]);
});
