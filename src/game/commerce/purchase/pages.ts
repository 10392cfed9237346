import { ActAndFunType, FixedGood, LimitGiftType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import type { Deal } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import { ActivityCmd, CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { FUND_TIERS } from '../fund/rules';
import { CardGood, type Good } from './goods';

/** What a purchase does on the page where it was made, besides bringing its goods. */
interface Page {
  readonly show: Deal['show'];
  /** The goods come by another way. */
  readonly isEmpty?: boolean;
  /** What changes with it; `items` are the delivered goods by id. */
  done?(good: Good, items: Readonly<Record<string, number>>): void;
  readonly tells?: readonly string[];
  /** Those that wait until the player has seen the goods. */
  readonly tellsLater?: readonly string[];
}

/** For orders of a page that this edition doesn't know. */
export const EMPTY_PAGE: Page = { show: 'nothing', isEmpty: true };

const P = RechargePage;
const offers = () => Mgr.data.CommonActivity;

function ownMonthCard({ goodId }: Good): void {
  const { Big_MonthCard, MAGIC_BMC } = ActAndFunType;
  const activity = Mgr.way.getActivityData(goodId === CardGood.garden ? Big_MonthCard : MAGIC_BMC)[0];
  if (activity) offers().BigMonthCard.setState(activity.activityId, true);
}

/** The offer has served its turn. Whoever had run dry waters now what was left over. */
function endLimitGift({ goodId }: Good): void {
  const type = Mgr.cfg.row('TimeLimitedTriggerGift', goodId)?.type ?? 0;
  Mgr.data.Main.Gift.setLimitGift(type, { id: goodId, endTime: 0 });
  const dry = Mgr.data.Scene.waitingWater;
  if (type === LimitGiftType.Water && dry.length > 0) controllers.garden.waterFarm(dry);
}

/**
 * Whoever sells something new adds a line here. What was paid in the last game may come before the code of an event: that
 * then asks what is bought.
 */
export const pages: Readonly<Record<number, Page | undefined>> = {
  [P.RECHARGE]: { show: 'fly' },
  [P.GIFTBAG]: {
    show: 'dialog',
    done({ goodId }) {
      Mgr.data.Main.Gift.addGiftBuy(goodId);
      Mgr.way.updateActivity();
    },
    tells: [CommonActivityCmd.GIFT_BAG_UPDATE],
  },
  [P.FUND]: {
    show: 'nothing',
    isEmpty: true,
    done(_good, items) {
      for (const [i, { markId }] of FUND_TIERS.entries()) if (items[markId]) offers().PlantingMoney.setBuy(i + 1);
    },
    tells: [CommonActivityCmd.PLANTING_MONEY_UPDATE, MainCmd.REDPOINT_PLANTINGMONEY],
  },
  [P.BIGMONTHCARD]: { show: 'fly', done: ownMonthCard, tells: [CommonActivityCmd.BIG_MONTH_CARD_UPDATE] },
  [P.BIGMONTHCARDPOINT]: { show: 'fly', tells: [CommonActivityCmd.BIG_MONTH_CARD_UPDATE] },
  [P.TRAIN_GIFT]: {
    show: 'dialog',
    done: ({ goodId }) => offers().TrainGift?.addTaken(goodId),
    tellsLater: [CommonActivityCmd.TRAIN_GIFT_UPDATE],
  },
  [P.FARM_FIGHT_SHOP]: { show: 'dialog', tells: [CommonActivityCmd.FARM_FIGHT_SHOP_UPDATE] },
  [P.CHRIS]: { show: 'dialog', tells: [ActivityCmd.CHRIS_UPDATE] },
  [P.HALLOWEEN]: { show: 'dialog' },
  [P.FLOWER_GOD]: { show: 'dialog' },
  [P.FLOWER_GOD_REWARD]: {
    show: 'dialog',
    done({ ids }) {
      for (const id of ids ?? []) Mgr.data.Activity.FlowerGod?.addPay(id);
    },
    tells: [ActivityCmd.FLOWER_GOD_REWARD_UPDATE],
  },
  [P.FIRST_RECHARGE]: {
    // Only what comes on top is shown.
    show: 'nothing',
    done({ goodId }) {
      offers().FirstOffers.setBought(goodId, serverTime());
      Mgr.data.Main.Recharge.removePrivilegeTime(goodId);
    },
    tells: [CommonActivityCmd.FIRST_RECHARGE_UPDATE],
  },
  [P.ETERNAL_FLOWER]: { show: 'fly', tells: [ActivityCmd.CARD_UPDATE] },
  [P.WORKER]: { show: 'fly', tells: [ActivityCmd.CARD_UPDATE] },
  [P.CARD]: { show: 'fly', tells: [ActivityCmd.CARD_VIEW_UPDATE] },
  [P.DRAGON_BOAT]: { show: 'fly' },
  [P.CHOOSE_GIFT]: { show: 'fly' },
  [P.RIGHT_CARD]: {
    show: 'fly',
    done() {
      Mgr.data.Activity.addSpecialGet(FixedGood.RightCard);
      Mgr.way.updateActivity();
      Mgr.data.Main.Recharge.removePrivilegeTime(FixedGood.RightCard);
    },
    tells: [MainCmd.RIGHT_CARD_CLOSE],
  },
  [P.LIMIT]: { show: 'fly', done: endLimitGift, tells: [MainCmd.LIMIT_GIFT_UPDATE] },
  // The wheel turns, and tells by itself what was won.
  [P.LUCK_TURN]: { show: 'nothing', isEmpty: true },
};
