import { storage } from '../../../engine/display/storage';
import { LogUtil } from '../../framework/log/logUtil';
import { Edispatch } from '../../ui/notify/edispatch';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { miniGameHost, sdkImpl } from '../bridge/sdkBridge';
import { GlobalConfig } from '../globalConfig';
import { JsUtil } from '../jsUtil';
import { LoginEvent } from '../login/loginEvent';
import { PlatformConfig } from '../platformConfig';
import { SdkData } from '../sdkData';
import type { PlatformPayRequest } from '../service/records';
import type { EditionFacts } from './editionFacts';

export interface LoginRequest {
  loginType: string;
  isBind: boolean;
}

const page = globalThis as { location?: Location; close?: () => void };

/** One edition of the game: its facts, and its ways to the world outside. Without a bridge most of them lead nowhere. */
export class BasePlatform {
  /** A host of mini-games on iOS; the iOS app itself is none. */
  isIos = false;

  constructor(protected readonly facts: EditionFacts) {}

  get channel(): string {
    return this.facts.channel;
  }
  get preLoginApi(): string {
    return this.facts.preLoginApi;
  }
  get payType(): string {
    return this.facts.payType;
  }
  get gameMark(): string {
    return this.facts.gameMark;
  }
  get idPrefix(): string {
    return this.facts.idPrefix;
  }
  get httpProtocol(): string {
    return page.location?.protocol || 'https:';
  }
  get webSocketProtocol(): string {
    return this.httpProtocol === 'https:' ? 'wss' : 'ws';
  }

  /** Begins the platform's login, unless a test page names the player. */
  initPlatform(): void {
    const uid = PlatformConfig.isDebug && JsUtil.getQueryStringByName('uid');
    if (uid) {
      SdkData.me.setVistorOpenid(uid);
      this.dispatch(LoginEvent.SDK_LOGIN_COMPLETE);
      return;
    }
    this.initBridge();
    this.dispatch(LoginEvent.SDK_LOGIN_START);
  }

  protected initBridge(): void {
    sdkImpl()?.init((value) => LogUtil.me.log(`sdk平台初始化完成:${value}`, this));
  }

  dispatch(name: string): void {
    Edispatch.me.dispatch(name);
  }

  /** Hides the shell's own loading page. */
  removePlatLoading(): void {
    sdkImpl()?.hidePlatLoading();
  }

  login(request: LoginRequest): void {
    sdkImpl()?.login(JSON.stringify(request));
  }

  bindAccount(request: LoginRequest): void {
    SdkData.me.currentBindType = request.loginType;
    sdkImpl()?.bindAccount(JSON.stringify(request));
  }

  pay(request: PlatformPayRequest): void {
    sdkImpl()?.pay(JSON.stringify(request));
  }

  playAd(request: { videoId: number }): void {
    sdkImpl()?.playAd(JSON.stringify(request));
  }

  share(request: object): void {
    sdkImpl()?.sdkShare(request);
  }

  invite(): void {
    sdkImpl()?.pfInvite();
  }

  gotoPage(url: string): void {
    sdkImpl()?.gotoPage(JSON.stringify({ url }));
  }

  gotoHome(): void {
    sdkImpl()?.gotoCustomerService({});
  }

  /** The store's page for ratings. */
  gotoComment(): void {
    sdkImpl()?.gotoComment({});
  }

  openCustomerService(_value: unknown): void {}

  setSdkUserId(info: { channel: string; uid: number; isNew: boolean; registerTime: number }): void {
    sdkImpl()?.setSdkUserId(info);
  }

  reportEvent(record: string): void {
    if (record) sdkImpl()?.sdkAnalysisReport(record);
  }

  /** Starts the game again; the player then chooses a login anew. */
  reloadGame(): void {
    if (sdkImpl()) {
      storage.remove(GlobalConfig.LAST_LOGIN_CACHE);
      storage.remove(GlobalConfig.LAST_LOGIN_IN_TYPE);
    }
    this.restart();
  }

  /** Starts the game again; a player who is logged in stays so. */
  restart(): void {
    const bridge = sdkImpl();
    if (bridge) bridge.restart({});
    else if (page.location?.reload) page.location.reload();
    else showReconnect('请手动重启游戏');
  }

  exitGame(): void {
    const bridge = sdkImpl();
    if (bridge) bridge.exitGame({});
    else if (page.close) page.close();
    else showReconnect('请手动退出游戏');
  }
}

/** An edition inside a host of mini-games, which tells more about the device than a shell. */
export class HostPlatform extends BasePlatform {
  override get channel(): string {
    return this.isIos ? 'ios' : super.channel;
  }

  protected override initBridge(): void {
    const bridge = sdkImpl();
    const host = miniGameHost();
    if (!bridge) return;
    if (host) this.readHost(host.systemInfo());
    bridge.init();
    const shared = host?.launchOptions().query?.shareQuety;
    if (shared) SdkData.me.shareQuety = shared;
  }

  protected readHost(info: { system: string; platform: string; appName: string }): void {
    this.isIos = /ios/i.test(info.system);
  }

  /** The host takes its page away by itself. */
  override removePlatLoading(): void {}
}

/** The screen that says why the game can't go on, with the one button that starts it again. */
export function showReconnect(text: string): void {
  ModuleMgr.me.openLoginModule(ModuleId.ReconnectModule, text);
}
