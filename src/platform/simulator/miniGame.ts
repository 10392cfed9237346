/*
 * Plays the part of a mini-game host on a plain page. The game calls a method of the bridge with
 * text, mostly JSON; the method asks the outside object what the player or system does, and the
 * result goes back through the shared answer function under the event's name. Two methods, for
 * downloads and fonts, use a callback instead. The outside object holds the state, and the host's
 * facts come from its options.
 */
import { wallClock } from '../../engine/clock';
import { loadFont } from '../../engine/fonts';
import { stage } from '../../engine/stage';
import { answer, type MiniGameHost, type SdkBridge } from '../bridge/sdkBridge';
import type { Outside } from './outside';

const FONT = 'lang_host';

/** A host of mini-games: its bridge object answers the game directly. */
export function simulatedBridge(outside: Outside): SdkBridge {
  // The answer waits for a microtask, so the calling game code finishes first and isn't re-entered
  // from within its own call.
  const tell = (name: Parameters<typeof answer>[0], value?: unknown) =>
    void Promise.resolve().then(() => answer(name, value));
  // For events whose value goes out as JSON text; tell passes its value on unchanged.
  const json = (name: Parameters<typeof answer>[0], value: object) => tell(name, JSON.stringify(value));
  // The host's own page covers the game meanwhile.
  const share = async (what: object) => {
    // The game has to hear that it is visible again only after the share dialog is answered.
    stage.event('visible', false);
    await outside.share(what);
    stage.event('visible', true);
  };
  return {
    init: (done) => done?.('1'),
    login: (text) => json('onSdkLoginComplete', outside.loginResult(JSON.parse(text).loginType)),
    bindAccount: (text) => json('onBindAccountComplete', outside.loginResult(JSON.parse(text).loginType)),
    async pay(text) {
      const { orderNo, playId: productId, price, iosPayType, payParams } = JSON.parse(text);
      // False covers both a refusal and a failed message to the login service; either way the game
      // hears of a cancelled payment. On true the service already knows of the order.
      if (!(await outside.pay(JSON.parse(text)))) {
        tell('OnPayCanel', '');
        return;
      }
      // Without payParams the ticket is undefined, and JSON then drops sdkToken.
      const proof = { sdkToken: payParams?.ticket, purchaseTime: wallClock() };
      json('onSdkPayComplete', { code: 0, payType: 1, orderNo, productId, price, iosPayType, ...proof });
    },
    playAd: async () => json('onAdPlayComplete', { isSucess: (await outside.playAd()) ? 1 : 0 }),
    sdkShare: share,
    pfInvite: () => void share({ title: '邀请好友' }),
    gotoPage: (text) => outside.openPage(JSON.parse(text).url),
    gotoCustomerService: () => outside.tell('客服对话在这里打开'),
    gotoComment: () => outside.tell('评分'),
    restart: () => outside.restart(),
    exitGame: () => void outside.exit(),
    setSdkUserId() {},
    sdkAnalysisReport: (record) => void outside.reports.push(record),
    // Only consent is answered; after a refusal the game hears nothing.
    startPermissions: async () => void ((await outside.permit()) && tell('onPermissSucess', '')),
    getDeviceInfo: () => tell('onDeviceInfoResponse', outside.deviceInfo()),
    hidePlatLoading() {},
    startupComplete: () => void performance.mark('startupComplete'),
    reportPaySucess() {},
    copyToClipBoard: (text) => outside.copy(text),

    setOpenId() {},
    openCustomerService: () => outside.tell('客服对话在这里打开'),
    async onSubscribeMessage(text) {
      const indexes = JSON.parse(text);
      const isAccepted = await outside.acceptsReminders();
      // One answer counts for all the indexes asked for, and goes out as an object, not as JSON
      // text.
      tell('onSubscribeMessageComplete', isAccepted ? { agrees: indexes } : { rejusts: indexes });
    },
    getWxUserInfo: () => json('onWxUserInfoComplete', { nickName: '花园访客', avatarUrl: '', gender: 0 }),
    // Nothing is fetched: the address itself is handed back as the result, with code 0, before the
    // call returns.
    download: (url, _nothing, done) => done(0, url, null, url),
    // The game gets the family name to use with code 0, or just -1 when loading fails.
    loadFont: (path, done) => void loadFont(FONT, path).then((isLoaded) => (isLoaded ? done(0, FONT) : done(-1))),
    previewService: () => outside.tell('客服对话在这里打开'),
    previewVipService: (code) => outside.tell(code),
  };
}

export function simulatedHost({ options }: Outside): MiniGameHost {
  const { system = 'android', appName = 'Dezudi', shareQuety } = options;
  return {
    systemInfo: () => ({ system, platform: system, appName }),
    launchOptions: () => ({ query: { shareQuety } }),
  };
}
