import { bindScreen } from './bind';
import { consentScreens } from './consent';
import { idVerifyScreens } from './idVerify';
import { reconnectScreen } from './reconnect';

/** The screens of the login, and those that speak of the player's account. */
export const loginScreens = [reconnectScreen, ...consentScreens, ...idVerifyScreens, bindScreen];
