import { stage } from '../../engine/display/stage';
import { storage } from '../../engine/display/storage';
import { defaultFont } from '../../engine/display/textLayout';
import { Touch, type TouchEvent } from '../../engine/display/touch';
import { HOST_LEVEL } from '../config/limits';
import { MiniFsSystem } from '../framework/assets/miniFsSystem';
import { whenQuiet } from '../framework/assets/whenQuiet';
import { LogUtil } from '../framework/log/logUtil';
import { SingletonUtil } from '../framework/pools/singleton';
import { LoginType } from '../framework/records/codes';
import { DeviceInfo } from '../framework/records/deviceInfo';
import { jsonMap } from '../framework/text/json';
import { TimeMgr } from '../framework/time/timeMgr';
import { ServerTimeMgr } from '../net/serverTimeMgr';
import { Edispatch } from '../ui/notify/edispatch';
import { answerNames, type SdkAnswers, sdkImpl } from './bridge/sdkBridge';
import { coreController } from './core';
import { showReconnect } from './editions/basePlatform';
import { isShellEdition } from './editions/platformEnum';
import { GlobalConfig } from './globalConfig';
import { LoginEvent } from './login/loginEvent';
import { endSilence } from './login/startSdkLogin';
import { GameLoading } from './overlays/gameLoading';
import { PlatformConfig } from './platformConfig';
import { PlatMgr } from './platMgr';
import { Msg } from './prompt/msg';
import { SdkData } from './sdkData';
import { ClientMgr } from './service/clientMgr';

const LOGIN_FAILED = '游戏登录失败，请重新连接游戏';

/** Hears the answers of the shell or the host, and asks it for what is the same on every edition. */
export class SDKMgr implements SdkAnswers {
  static get me(): SDKMgr {
    return SingletonUtil.getSingleton(SDKMgr);
  }

  device!: DeviceInfo;
  /** The platform has told of the device; the start waits for it. */
  onDevice: (() => void) | null = null;
  /** The app isn't paused. */
  isShow = true;

  get sdk(): SdkData {
    return SdkData.me;
  }

  startup(): void {
    this.device = new DeviceInfo(PlatformConfig);
    const page = globalThis as Record<string, any>;
    page.onSdkCallObj = this;
    for (const name of answerNames) page[name] = this[name];
  }

  // ---- what the program asks for

  getDeviceInfo(): void {
    sdkImpl()?.getDeviceInfo();
  }
  removePlatLoading(): void {
    sdkImpl()?.hidePlatLoading();
  }
  setOpenId(id: string): void {
    sdkImpl()?.setOpenId?.(id);
  }
  startPermissions(request: { type: string }): void {
    sdkImpl()?.startPermissions(request);
  }
  /** Takes the JSON text of a list of places in `tmplIds`. */
  onSubscribeMessage(indexes: string): void {
    sdkImpl()?.onSubscribeMessage?.(indexes);
  }
  getWxUserInfo(): void {
    sdkImpl()?.getWxUserInfo?.();
  }
  reportPaySucess(order: string): void {
    sdkImpl()?.reportPaySucess(order);
  }
  sdkShare(share: object): void {
    sdkImpl()?.sdkShare(share);
  }

  /** The main screen is there and the player's switches are applied. */
  startupComplete(): void {
    const bridge = sdkImpl();
    if (!bridge) return;
    bridge.startupComplete();
    if (!MiniFsSystem.isEnable()) return;
    stage.off(Touch.CLICK, this.subscribe, this);
    if (GlobalConfig.level >= HOST_LEVEL) stage.once(Touch.CLICK, this.subscribe, this);
    const useFont = (code: number, font?: string) => {
      if (code !== 0 || !font) return;
      defaultFont(font);
      LogUtil.me.trace('font update: ', font);
      coreController()?.updateFont();
    };
    whenQuiet(() => SDKMgr.loadTTFFont('', useFont));
  }

  /** Gets a font file and registers it with the host; tells the result code and the font's name. */
  static loadTTFFont(url: string, done: (code: number, font?: string) => void): void {
    const bridge = sdkImpl();
    if (!bridge?.loadFont || !bridge.download) {
      done(-4);
      return;
    }
    try {
      bridge.download(url || PlatformConfig.fontUrl, null, (code, _path, _more, fullPath) => {
        if (code === 0 && fullPath) bridge.loadFont!(fullPath, (result, font) => done(result, font));
        else done(code);
      });
    } catch {
      TimeMgr.me.doNext(() => done(-1), this);
    }
  }

  // ---- what the platform answers

  onSdkInitComplete(value: unknown): void {
    LogUtil.me.trace('sdk初始化:', value);
  }

  onSdkLoginComplete(text: string): void {
    endSilence();
    const { sdk } = this;
    // The text itself holds what one can log in with.
    LogUtil.me.log(`sdk登录结果:${sdk.loginType}`, this);
    const result = read(text);
    const { code, deviceId, openId } = result;
    const answered = () => Edispatch.me.dispatch(LoginEvent.SDK_LOGIN_COMPLETE);
    if (sdk.loginType === LoginType.APPLE && deviceId) {
      sdk.setIos(result);
      answered();
    } else if (sdk.loginType === LoginType.VISITOR && deviceId) {
      this.loginVisitor(String(deviceId));
    } else if ((sdk.loginType === LoginType.WX || sdk.loginType === LoginType.TT) && code) {
      ClientMgr.ins.getWxInfoRequest(code);
    } else if (sdk.loginType === LoginType.VIVO && code) {
      ClientMgr.ins.getVivoInfoRequest(code);
    } else if (sdk.loginType === LoginType.HONOR && openId) {
      storage.set(GlobalConfig.DEVICE_ID, openId);
      sdk.setHonor(result);
      answered();
    } else if (isShellEdition(PlatformConfig.platform)) {
      Msg.prompt('登录失败，请重试');
    } else {
      showReconnect(LOGIN_FAILED);
    }
  }

  onBindAccountComplete(text: string): void {
    const { sdk } = this;
    const { currentBindType: type } = sdk;
    const bound = () => {
      sdk.currentBindAccount = sdk.uid;
      coreController()?.getBindResult();
    };
    if (type === LoginType.WX || type === LoginType.TT) {
      if (String(text) === '0') {
        Msg.prompt(' 没有安装微信，请先安装微信');
        return;
      }
      const { code } = read(text);
      if (code) ClientMgr.ins.getBindWxRequest(code, bound);
      return;
    }
    if (type === LoginType.APPLE) {
      const result = read(text);
      if (!result.deviceId) return;
      sdk.setIos(result);
    }
    bound();
  }

  onSdkPayComplete(text: string): void {
    GameLoading.me.close();
    const { code, isSucceed, orderNo } = read(text);
    LogUtil.me.trace('sdk支付结果:', JSON.stringify({ code, isSucceed, orderNo }));
    coreController()?.getPayResult(text);
  }

  OnPayCanel(value: unknown): void {
    GameLoading.me.close();
    LogUtil.me.log('取消支付', this);
    coreController()?.OnPayCanel(value);
  }

  onAdPlayComplete(text: string): void {
    if (Number(read(text).isSucess) === 1) coreController()?.getAdRewardRequest();
    else coreController()?.getAdPlayFaild();
  }

  onRepeatOrder(result: string): void {
    LogUtil.me.log('补单结果', this);
    coreController()?.onRepairPayResult(result);
  }

  onAppPauseHandler(): void {
    LogUtil.me.log('失去焦点', this);
    this.isShow = false;
    ServerTimeMgr.me.stop();
    TimeMgr.me.stop();
    coreController()?.onFocusOut();
  }

  onAppResumeHandler(): void {
    LogUtil.me.log('获取焦点', this);
    this.isShow = true;
    TimeMgr.me.start();
    ServerTimeMgr.me.start();
    coreController()?.onFoucusIn();
  }

  /** The game starts with this answer, whatever it holds. */
  onDeviceInfoResponse(text: string): void {
    this.device.parse(Object.keys(read(text)).length > 0 ? text : '');
    this.onDevice?.();
  }

  onPermissSucess(): void {
    const { sdk } = this;
    storage.set(GlobalConfig.IS_PERMIT_STORAGE, '1');
    storage.set(GlobalConfig.IS_PERMIT_PHOTO, '1');
    PlatMgr.me.login({ loginType: sdk.loginType, isBind: sdk.loginType !== LoginType.VISITOR && sdk.isBind });
  }

  onSubscribeMessageComplete({ agrees = [], rejusts = [] }: { agrees?: number[]; rejusts?: number[] }): void {
    const { sdk } = this;
    sdk.subscriptionsSetting ??= { mainSwitch: true, itemSettings: {} };
    const settings = (sdk.subscriptionsSetting.itemSettings ??= {});
    const answers: Record<number, number> = {};
    const note = (indexes: number[], word: string, value: number) => {
      for (const index of indexes) {
        settings[sdk.tmplIds[index]] = word;
        answers[index + 1] = value;
      }
    };
    note(agrees, 'accept', 1);
    note(rejusts, 'reject', 2);
    if (Object.keys(answers).length > 0) coreController()?.onSubscribeMessage(answers);
  }

  onUserSubscribeMessageGet(setting: SdkData['subscriptionsSetting']): void {
    this.sdk.subscriptionsSetting = setting;
    LogUtil.me.trace('用户订阅数据:', JSON.stringify(setting));
  }

  onWxUserInfoComplete(profile: string): void {
    coreController()?.onWechatUpdateReport(profile);
  }

  onShareImageComplete(result: unknown): void {
    coreController()?.onShareImageComplete(result);
  }

  onIosPayShow(): void {
    TimeMgr.me.setTimeOut(() => GameLoading.me.close(), this, 1000);
  }

  /** A device without an id gets one from the login service, once. */
  private loginVisitor(deviceId: string): void {
    const known = deviceId === '-1' ? storage.get(GlobalConfig.DEVICE_ID) : deviceId;
    const login = (id: string) => {
      storage.set(GlobalConfig.DEVICE_ID, id);
      this.sdk.setVistorOpenid(id);
      Edispatch.me.dispatch(LoginEvent.SDK_LOGIN_COMPLETE);
    };
    if (known) {
      login(known);
      return;
    }
    ClientMgr.ins.onVisitorCodeRequest((reply) => {
      const id = reply?.code === 0 && reply.data?.openId;
      if (id) login(id);
      else showReconnect(LOGIN_FAILED);
    });
  }

  /** Hosts only let the game ask for subscriptions inside a tap. */
  private subscribe(touch: TouchEvent): void {
    touch.stopPropagation();
    this.onSubscribeMessage(JSON.stringify([0, 1, 2]));
  }
}

/** What comes from outside may be anything: a text that can't be read is an answer without members. */
const read = (text: unknown) => jsonMap(String(text));
