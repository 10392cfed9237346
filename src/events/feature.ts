import { ActAndFunType } from '../config/ids';
import { controllers } from '../session/controller/controllers';
import type { Feature } from '../session/feature';
import { Mgr } from '../session/locator/mgr';
import { ofActivity } from '../session/start/firstRequests';
import { ActivityData } from './activityData';
import { eventDots } from './eventDots';
import { eventGreetings } from './greetings';

/** The events that have no folder of their own yet. */
export const events: Feature = {
  hubs: { ActivityData: () => new ActivityData('ActivityData') },
  iconDots: eventDots,
  greetings: eventGreetings,
  firstRequests: [ofActivity(ActAndFunType.Amazing_Box, (id) => controllers.events?.GetBoxInfo?.(id))],
  login({ otherParams }) {
    Mgr.data.CommonActivity.LuckTurn.State = otherParams?.turntableStatus ?? 0;
  },
};
