/**
 * The object through which the program reaches the native shell or the host of mini-games. All calls are one-way:
 * answers come back through the global functions of `SdkAnswers`.
 */
export interface SdkBridge {
  init(done?: (value: unknown) => void): void;
  /** JSON text with `loginType` and `isBind`. */
  login(request: string): void;
  bindAccount(request: string): void;
  /** JSON text of a `PlatformPayRequest`. */
  pay(request: string): void;
  /** JSON text with `videoId`. */
  playAd(request: string): void;
  sdkShare(request: object): void;
  pfInvite(): void;
  /** JSON text with `url`. */
  gotoPage(request: string): void;
  gotoCustomerService(nothing: object): void;
  gotoComment(nothing: object): void;
  restart(nothing: object): void;
  exitGame(nothing: object): void;
  setSdkUserId(info: object): void;
  sdkAnalysisReport(record: string): void;
  startPermissions(request: object): void;
  getDeviceInfo(): void;
  hidePlatLoading(): void;
  startupComplete(): void;
  reportPaySucess(order: string): void;
  /** A host that can't do it answers false, or a promise of it. */
  copyToClipBoard(text: string): unknown;

  // Only the hosts of mini-games have these.
  setOpenId?(id: string): void;
  openCustomerService?(value: unknown): void;
  /** JSON text of a list of template places. */
  onSubscribeMessage?(indexes: string): void;
  getWxUserInfo?(): void;
  loadFont?(path: string, done: (code: number, font?: string) => void): void;
  download?(
    url: string,
    nothing: null,
    done: (code: number, path?: string, more?: unknown, fullPath?: string) => void,
  ): void;
  previewService?(): void;
  previewVipService?(code: string): void;
}

/** The global functions that hear the answers, called with `onSdkCallObj` as their receiver. */
export const answerNames = [
  'onSdkInitComplete',
  'onSdkLoginComplete',
  'onBindAccountComplete',
  'onSdkPayComplete',
  'OnPayCanel',
  'onAdPlayComplete',
  'onRepeatOrder',
  'onAppPauseHandler',
  'onAppResumeHandler',
  'onDeviceInfoResponse',
  'onPermissSucess',
  'onSubscribeMessageComplete',
  'onUserSubscribeMessageGet',
  'onWxUserInfoComplete',
  'onShareImageComplete',
  'onIosPayShow',
] as const;
export type AnswerName = (typeof answerNames)[number];
export type SdkAnswers = Record<AnswerName, (value: any) => void>;

/** What a host of mini-games tells at once. */
export interface MiniGameHost {
  systemInfo(): { system: string; platform: string; appName: string };
  launchOptions(): { query?: Record<string, string | undefined> };
}

const page = globalThis as Record<string, any>;

/** The bridge, when the program runs in a shell or a host. */
export const sdkImpl = (): SdkBridge | undefined => page.sdkImpl;

export const miniGameHost = (): MiniGameHost | undefined => page.miniGameHost;

/** Hands an answer to the program; one that nobody waits for yet is lost. */
export function answer(name: AnswerName, value?: unknown): void {
  if (page[name] && page.onSdkCallObj) page[name].call(page.onSdkCallObj, value);
}
