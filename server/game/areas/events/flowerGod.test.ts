import { expect, it } from 'vitest';
import { ActAndFunType } from '../../../../src/core/config/ids';
import { RechargeEnum } from '../../../../src/core/session/records/kinds';
import { FOOD } from '../../../../src/game/events/flowerGod/plan';
import { GOOD } from '../../../../src/game/events/flowerGod/rules';
import { TestGame } from '../../../../test/bareClient';
import { Code, type Refusal } from '../../refusal';
import { GameShop } from '../../shop';

const PLAYER = 1001;
const DAY = 86_400;
const noon = new Date(2026, 4, 20, 12).getTime() / 1000;
const [FIRST, NEXT] = [7_000_001, 7_000_002];
const feast = (activityId: number, startTime: number) => ({
  activityId,
  startTime,
  endTime: startTime + DAY,
  funId: ActAndFunType.FLOWER_GOD,
  level: 1,
  timeType: 1,
});

it('sells the gifts of a feast once each, when all have brought enough, and anew in the next', () => {
  const game = new TestGame({ Activity: [feast(FIRST, noon), feast(NEXT, noon + DAY)] });
  const client = game.play(PLAYER);
  const shop = new GameShop(game.server);
  const gifts = game.server.tables.rows('FlowerGodGift').filter(({ giftId }) => giftId > 0);
  const buy = ({ giftId: goodId, giftType }: (typeof gifts)[number], ids: number[]): number => {
    const goodType = giftType === GOOD ? RechargeEnum.pay_goods : RechargeEnum.pay_level;
    try {
      const { orderNo, ticket } = shop.order(PLAYER, { goodType, goodId, ids }, false).bill;
      shop.pay(orderNo, ticket);
      return shop.deliver(PLAYER, [{ orderNo }]).length;
    } catch (refusal) {
      return (refusal as Refusal).code;
    }
  };
  const buyAll = () => gifts.map((gift) => buy(gift, [gift.indexId]));
  const feed = (activityId: number) => {
    client.change(({ bag }) => bag.add(FOOD[3], 200));
    client.ask('C_FLOWER_GOD_FEEDING', { activityId, itemId: FOOD[3], num: 200 });
  };
  const none = gifts.map(() => Code.locked);

  expect(buyAll()).toEqual(none);
  feed(FIRST);
  expect(gifts.map((gift) => buy(gift, []))).toEqual(none);
  expect([buyAll(), buyAll()]).toEqual([gifts.map(() => 1), none]);
  expect(client.ask('C_FLOWER_GOD', { activityId: FIRST }).fullChargeReward).toEqual(
    gifts.map(({ indexId }) => indexId),
  );
  game.pass(DAY * 1000);
  expect(buyAll()).toEqual(none);
  feed(NEXT);
  // The flower has come with the last one.
  expect(buyAll()).toEqual(gifts.map(({ giftType }) => (giftType === GOOD ? 1 : Code.locked)));
});
