import { ActAndFunType, FixedGood } from '../../src/core/config/ids';
import { RechargeEnum } from '../../src/core/session/records/kinds';
import { FIRST_OFFERS } from '../../src/game/commerce/firstRecharge/rules';
import { FUND_TIERS } from '../../src/game/commerce/fund/rules';
import { SPIN_GOOD } from '../../src/game/commerce/luck/wheel';
import { CardGood, type Good } from '../../src/game/commerce/purchase/goods';
import { beginOffer } from './areas/commerce/firstRecharge';
import { endLimited, sellsLimited, sellsPack } from './areas/commerce/gifts';
import { noteCarriage, sellsCarriage } from './areas/commerce/giftTrain';
import { hasSpun, spin } from './areas/commerce/luck';
import { hasCard, needsPoints } from './areas/commerce/monthCard';
import { isDivine, noteDivine, sellsDivine } from './areas/events/flowerGod';
import { activityOf, progressIn } from './events';
import type { Player } from './player';
import { wasBought } from './purchases';

/** What a good needs and does besides what its row says. */
interface GoodRule {
  isOpen?(player: Player, good: Good): boolean;
  /** It is paid for, and its things are in the bag. A refusal puts the delivery off: it is tried again. */
  done?(player: Player, good: Good): void;
}

const once: GoodRule = { isOpen: (player, good) => !wasBought(player, good) };

const firstOffer: GoodRule = {
  isOpen(player, { goodType, goodId }) {
    const previous = player.game.tables.row('PaymentFixed', goodId)?.previousId ?? 0;
    return !wasBought(player, { goodType, goodId }) && (!previous || wasBought(player, { goodType, goodId: previous }));
  },
  done: (player, { goodId }) => beginOffer(player, goodId),
};

const monthCard = (functionId: number): GoodRule => ({
  isOpen: (player) => activityOf(player, functionId) !== undefined && !hasCard(player, functionId),
  done(player) {
    const activity = activityOf(player, functionId);
    if (activity) progressIn(player, activity).hasCard = true;
  },
});
const cardPoints = (functionId: number): GoodRule => ({ isOpen: (player) => needsPoints(player, functionId) });

/** One thing for each cell of the gift. */
const choice: GoodRule = {
  isOpen(player, { goodId, ids }) {
    const { tables } = player.game;
    const cells = (ids ?? []).map((id) => tables.row('OptionalGiftPackageItem', id));
    const isWhole =
      new Set(cells.map((cell) => cell?.cellId)).size === tables.row('OptionalGiftPackage', goodId)?.cellNum;
    return isWhole && cells.length === new Set(ids).size && cells.every((cell) => cell?.packageId === goodId);
  },
};

const fixedGoods: Readonly<Record<number, GoodRule | undefined>> = {
  ...Object.fromEntries([...FUND_TIERS.map(({ goodId }) => goodId), FixedGood.RightCard].map((id) => [id, once])),
  ...Object.fromEntries(FIRST_OFFERS.map((id) => [id, firstOffer])),
  [CardGood.garden]: monthCard(ActAndFunType.Big_MonthCard),
  [CardGood.gardenPoints]: cardPoints(ActAndFunType.Big_MonthCard),
  [CardGood.magic]: monthCard(ActAndFunType.MAGIC_BMC),
  [CardGood.magicPoints]: cardPoints(ActAndFunType.MAGIC_BMC),
  [SPIN_GOOD]: { isOpen: (player) => !hasSpun(player), done: spin },
};
const kinds: Readonly<Record<number, GoodRule | undefined>> = {
  [RechargeEnum.pay_goods]: {
    isOpen: (player, good) => !isDivine(player, good) || sellsDivine(player, good),
    done: noteDivine,
  },
  [RechargeEnum.pay_level]: {
    isOpen: (player, good) =>
      isDivine(player, good) ? sellsDivine(player, good) : !wasBought(player, good) && sellsPack(player, good),
    done: noteDivine,
  },
  [RechargeEnum.pay_limit]: { isOpen: sellsLimited, done: endLimited },
  [RechargeEnum.pay_train]: { isOpen: sellsCarriage, done: noteCarriage },
  [RechargeEnum.pay_choose]: choice,
};

/** Whoever sells something that needs or does more than its row says adds a line above. */
export const ruleOf = ({ goodType, goodId }: Good): GoodRule =>
  (goodType === RechargeEnum.pay_fixed ? fixedGoods[goodId] : kinds[goodType]) ?? {};
