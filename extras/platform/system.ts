import { device } from '../../src/engine/display/device';

const osName = device.isIOS ? 'ios' : device.isAndroid ? 'android' : 'pc';

/** Fixed for the whole run. */
export const getOsName = (): 'ios' | 'android' | 'pc' => osName;

/** Inside the messenger's browser, or as one of its mini-games. */
export const isCurrentWechat = (): boolean => /MicroMessenger/i.test(device.userAgent) || 'wx' in globalThis;
