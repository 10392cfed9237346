import type { NativeBridge, NativeShell } from '../bridge/nativeBridge';
import type { Outside } from './outside';

/** A phone with the native shell around the game. Its answers go to the bridge, by the names that the shell knows. */
export function simulatedShell(outside: Outside, bridge: () => NativeBridge): NativeShell {
  const { system = 'android' } = outside.options;
  const tell = (name: string, value?: unknown) => void Promise.resolve().then(() => bridge()[name](value));
  const json = (name: string, value: object) => tell(name, JSON.stringify(value));

  const methods: Record<string, (text: string) => unknown> = {
    sdkLogin(text) {
      const { loginType } = JSON.parse(text);
      const name = loginType === 'wx' ? 'onLoginWxComplete' : 'onLoginVistorComplete';
      outside.login(loginType, (result) => json(name, result));
    },
    sdkBindAccount(text) {
      const { loginType } = JSON.parse(text);
      json(loginType === 'wx' ? 'onBindWxComplete' : 'onBindAppleComplete', outside.loginResult(loginType));
    },
    async onPay(text) {
      const order = JSON.parse(text);
      const isIos = system === 'ios';
      // The shop is another app.
      bridge().onAppPauseHandler();
      const payment = await outside.pay(order, isIos);
      bridge().onAppResumeHandler();
      const isPaid = payment === 'paid';
      const receipt = {
        transactionId: `simulated-${order.orderNo}`,
        transactionReceiptString: order.payParams?.ticket,
      };
      if (payment === 'cancelled') tell('OnPayCanel', '');
      else if (payment === 'silent') return;
      else if (isIos) json('onPayComplete', { code: isPaid ? 0 : 1, orderNo: order.orderNo, ...(isPaid && receipt) });
      else json('onPayComplete', { isSucceed: isPaid ? 1 : 0 });
    },
    onAdPlayStart: async () => json('onRewardVideoAdComplete', { isSucess: (await outside.playAd()) ? 1 : 0 }),
    sdkShare: (text) => outside.share(JSON.parse(text)),
    onPfInvite: () => outside.share({ title: '邀请好友' }),
    gotoPage: (text) => outside.openPage(JSON.parse(text).url),
    gotoCustomerService: () => outside.tell('客服对话在这里打开'),
    gotoComment: () => outside.tell('评分'),
    sdkRestartApp: () => outside.restart(),
    sdkExitApp: () => outside.exit(),
    sdkAnalysisReport: (text) => outside.reports.push(text),
    startPermissions: async () => (await outside.permit()) && tell('OnPermissSucess', ''),
    getDeviceInfo: () => tell('onDeviceInfoResponse', outside.deviceInfo()),
    copyToClipBoard: (text) => outside.copy(text),
  };
  return {
    system,
    alertOnError: true,
    createClass: () => ({
      call: (method, text = '') => methods[method]?.(text),
      callWithAnswer(method, done) {
        performance.mark(method);
        void Promise.resolve('1').then(done);
      },
    }),
  };
}
