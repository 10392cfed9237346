import { FixedGood, FixedItemId } from '../../src/core/config/ids';
import { price } from './prices';
import { diamond, item, type Rows, texts } from './rows';

const DAY = 86_400;

/** What is sold without an offer around it, and what the game says while something is paid. */
export const purchaseRows: readonly Rows[] = [
  {
    PaymentFixed: [
      {
        goodId: FixedGood.RightCard,
        giftNameDes: 'charge_name_339',
        rechargeId: price(30, 100),
        rewardItems: [item(FixedItemId.FreeVideo, 30), diamond(300)],
        extraItems: [item(FixedItemId.SpeedUp, 10)],
        extraTime: DAY,
      },
    ],
  },
  texts({ 'CN_513 paymentFailed': '支付没有成功，可以再试一次' }),
];
