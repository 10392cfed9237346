import { ActAndFunType } from '../../../core/config/ids';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { controllers } from '../../../core/session/controller/controllers';
import type { Greeting } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { TodayOpenType } from '../../../core/session/settings/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { services } from '../../../core/ui/services';
import { FlowerAbout } from '../offers/flowerAbout';
import { isFirst } from './firstOffers';
import { FIRST_OFFERS } from './rules';

/** The offer is asked for again when there is no answer by then; a few times at most. */
const REPLY_PAUSE = 5000;
const TRIES = 3;

export function askForOffer(goodId: number): void {
  if (isFirst(goodId)) controllers.offers.getFlowerActInfo(FlowerAbout.firstOffer);
  else controllers.offers.getSurpriseGiftInfo(goodId);
}

/** The reply opens the offer or goes on. It may get lost with the connection, and the server may refuse. */
function greet(next: () => void, tries = TRIES): void {
  const { FirstOffers } = Mgr.data.CommonActivity;
  const id = FIRST_OFFERS.find((one) => !FirstOffers.completed.includes(one));
  if (!id || tries === 0) {
    FirstOffers.isGreeting = false;
    next();
    return;
  }
  askForOffer(id);
  const again = () => FirstOffers.isGreeting && greet(next, tries - (services.connection.isConnected ? 1 : 0));
  TimeMgr.me.setTimeOut(again, null, REPLY_PAUSE);
}

/** What is offered for the first payment, when the game begins. */
export const greeting: Greeting = {
  place: 70,
  module: ModuleId.FirstRechargeModule,
  isDue(hasShownActivity) {
    const isOpen = Mgr.way.checkOpen(ActAndFunType.First_Recharge);
    const isDue = isOpen && !hasShownActivity && !Mgr.local.isTodayOpen(TodayOpenType.FIRST_RECHARGE);
    if (!isDue) Mgr.data.CommonActivity.FirstOffers.isGreeting = false;
    return isDue;
  },
  show: (next) => greet(next),
};
