import { wallClock } from '../../../engine/display/clock';
import { loadFont } from '../../../engine/display/fonts';
import { answer, type MiniGameHost, type SdkBridge } from '../bridge/sdkBridge';
import { PlatformEnum } from '../editions/platformEnum';
import { PlatformConfig } from '../platformConfig';
import { covered, type Outside } from './outside';

const FONT = 'lang_host';

/** A host of mini-games: its bridge object answers the game directly. */
export function simulatedBridge(outside: Outside): SdkBridge {
  const tell = (name: Parameters<typeof answer>[0], value?: unknown) =>
    void Promise.resolve().then(() => answer(name, value));
  const json = (name: Parameters<typeof answer>[0], value: object) => tell(name, JSON.stringify(value));
  const share = (what: object) => covered(() => outside.share(what));
  return {
    init: (done) => done?.('1'),
    login: (text) => outside.login(JSON.parse(text).loginType, (result) => json('onSdkLoginComplete', result)),
    bindAccount: (text) => json('onBindAccountComplete', outside.loginResult(JSON.parse(text).loginType)),
    async pay(text) {
      const order = JSON.parse(text);
      const { orderNo, playId: productId, price, iosPayType, payParams } = order;
      const isProven = PlatformConfig.platform === PlatformEnum.PF_HONOR;
      const payment = await covered(() => outside.pay(order, isProven));
      const result = { payType: 1, orderNo, productId, price, iosPayType };
      const proof = isProven && { sdkToken: payParams?.ticket, purchaseTime: wallClock() };
      if (payment === 'paid') json('onSdkPayComplete', { code: 0, ...result, ...proof });
      else if (payment === 'failed') json('onSdkPayComplete', { code: 1, ...result });
      else if (payment === 'cancelled') tell('OnPayCanel', '');
    },
    playAd: async () => json('onAdPlayComplete', { isSucess: (await outside.playAd()) ? 1 : 0 }),
    sdkShare: (what) => void share(what),
    pfInvite: () => void share({ title: '邀请好友' }),
    gotoPage: (text) => outside.openPage(JSON.parse(text).url),
    gotoCustomerService: () => outside.tell('客服对话在这里打开'),
    gotoComment: () => outside.tell('评分'),
    restart: () => outside.restart(),
    exitGame: () => void outside.exit(),
    setSdkUserId() {},
    sdkAnalysisReport: (record) => void outside.reports.push(record),
    startPermissions: async () => void ((await outside.permit()) && tell('onPermissSucess', '')),
    getDeviceInfo: () => tell('onDeviceInfoResponse', outside.deviceInfo()),
    hidePlatLoading() {},
    startupComplete() {
      performance.mark('startupComplete');
      const accepted = outside.acceptedReminders.map((index) => [PlatformConfig.tmplIds[index], 'accept']);
      tell('onUserSubscribeMessageGet', { mainSwitch: true, itemSettings: Object.fromEntries(accepted) });
    },
    reportPaySucess() {},
    copyToClipBoard: (text) => outside.copy(text),

    setOpenId() {},
    openCustomerService: () => outside.tell('客服对话在这里打开'),
    async onSubscribeMessage(text) {
      const indexes = JSON.parse(text);
      const isAccepted = await outside.acceptsReminders(indexes);
      tell('onSubscribeMessageComplete', isAccepted ? { agrees: indexes } : { rejusts: indexes });
    },
    getWxUserInfo: () => json('onWxUserInfoComplete', { nickName: outside.nickname, avatarUrl: '', gender: 0 }),
    download: (url, _nothing, done) => done(0, url, null, url),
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
