import { controllers } from '../../src/core/session/controller/controllers';
import { addRequests, request } from '../../src/core/session/requests/request';

/** The older request for the reward of whoever opens the game from the host's sidebar; its answer is understood. */
export const sidebarRequests = { getTTSliderBarRewardRequest: request('C_SIDEBAR_REWARD') };

export const addSidebarReward = (): void => addRequests(controllers.main, sidebarRequests);
