import { type AnswerName, answer, type SdkBridge } from './sdkBridge';

/** An object of the shell whose methods are called by name, with one text at most. */
export interface NativeClass {
  call(method: string, text?: string): unknown;
  /** The answer comes once. */
  callWithAnswer(method: string, done: (value: unknown) => void): void;
}

/** What the native shell offers to scripts. */
export interface NativeShell {
  system: string;
  createClass(name: string): NativeClass;
  /** The shell's own dialogs about errors in scripts. */
  alertOnError: boolean;
}

/** The answers of the shell, by the operation that it calls, and where they go. */
const forwarded: Record<string, AnswerName> = {
  onAppPauseHandler: 'onAppPauseHandler',
  onAppResumeHandler: 'onAppResumeHandler',
  onDeviceInfoResponse: 'onDeviceInfoResponse',
  onLoginVistorComplete: 'onSdkLoginComplete',
  onLoginWxComplete: 'onSdkLoginComplete',
  onLoginGoogleComplete: 'onSdkLoginComplete',
  onLoginFaceBookComplete: 'onSdkLoginComplete',
  onLoginQQCodeComplete: 'onSdkLoginComplete',
  onBindWxComplete: 'onBindAccountComplete',
  onBindAppleComplete: 'onBindAccountComplete',
  onBindGoogleComplete: 'onBindAccountComplete',
  onBindFacebookComplete: 'onBindAccountComplete',
  OnPermissSucess: 'onPermissSucess',
  onPayComplete: 'onSdkPayComplete',
  OnPayCanel: 'OnPayCanel',
  onRepeatOrder: 'onRepeatOrder',
  onShareImageComplete: 'onShareImageComplete',
  onRewardVideoAdComplete: 'onAdPlayComplete',
};

export type NativeBridge = SdkBridge & Record<string, (value?: unknown) => void>;

/** The bridge on phones: each operation is a call on the shell's own class. */
export function createNativeBridge(shell: NativeShell, className: string): NativeBridge {
  let native: NativeClass | null = null;
  const create = () => {
    native = ['ios', 'android'].includes(shell.system.toLowerCase()) ? shell.createClass(className) : null;
    return native;
  };
  const call = (method: string, text?: string) => (native ?? create())?.call(method, text);
  const text = (method: string) => (value: string) => call(method, value);
  const json = (method: string) => (value: object) => call(method, JSON.stringify(value));
  const plain = (method: string) => () => call(method);
  const withAnswer = (method: string) => () =>
    (native ?? create())?.callWithAnswer(method, (value) => console.log(method, value));

  const bridge: SdkBridge = {
    init(done) {
      shell.alertOnError = false;
      create()?.callWithAnswer('callSDKInit', (value) => done?.(value));
    },
    login: text('sdkLogin'),
    bindAccount: text('sdkBindAccount'),
    pay: text('onPay'),
    playAd: text('onAdPlayStart'),
    sdkShare: json('sdkShare'),
    pfInvite: () => call('onPfInvite', '{"type":"invite"}'),
    gotoPage: text('gotoPage'),
    gotoCustomerService: plain('gotoCustomerService'),
    gotoComment: plain('gotoComment'),
    restart: plain('sdkRestartApp'),
    exitGame: plain('sdkExitApp'),
    setSdkUserId: json('setTaId'),
    sdkAnalysisReport: text('sdkAnalysisReport'),
    startPermissions: json('startPermissions'),
    getDeviceInfo: plain('getDeviceInfo'),
    hidePlatLoading: withAnswer('hidePlatLoading'),
    startupComplete: withAnswer('startupComplete'),
    reportPaySucess: text('reportPaySucess'),
    copyToClipBoard: text('copyToClipBoard'),
  };
  const answers = Object.entries(forwarded).map(([name, to]) => [name, (value: unknown) => answer(to, value)]);
  return Object.assign(bridge, Object.fromEntries(answers));
}
