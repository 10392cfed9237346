/** What the login service has to know about an edition. */
export interface EditionFacts {
  channel: string;
  /** Turns a login code of the platform into a user id. */
  preLoginApi: string;
  payType: string;
  gameMark: string;
  /** Stands before the ids that the pre-login gives. */
  idPrefix: string;
}

const facts = (
  channel: string,
  preLoginApi: string,
  payType: string,
  gameMark: string,
  idPrefix: string,
): EditionFacts => ({ channel, preLoginApi, payType, gameMark, idPrefix });

/** By edition code. On the hosts of mini-games, channel and pay type depend on the device. */
export const editionFacts: Record<string, EditionFacts> = {
  android: facts('guest', 'apkWechat', 'apkWx', 'apkYelt', 'wx_'),
  mavo: facts('guest', 'apkWechatNew', 'apkWxNew', 'apkWuzz', 'apkWx_'),
  vonq: facts('guest', 'apkVonqWechat', 'apkVonqWx', 'vonq', 'vnqWx_'),
  pazu: facts('guest', 'apkPazuWechat', 'apkPazuWx', 'pazu', 'wx_'),
  honor: facts('android', 'honor', 'honor', 'honor', 'wx_'),
  vivo: facts('android', 'vivo', 'vivo', 'vivo', 'vivo_'),
  ios: facts('apple', 'iosWechat', 'ios', 'ios', 'wx_'),
  wx: facts('android', 'miniWechat', 'midasWx', 'wx', 'wx_'),
  tt: facts('android', 'ttPreLogin', 'tt', 'tt', 'Tt_'),
};
