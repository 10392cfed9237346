import { storage } from '../../../engine/display/storage';
import { LogUtil } from '../../framework/log/logUtil';
import { StringUtil } from '../../framework/text/stringUtil';
import { DateUtil } from '../../framework/time/timeUtil';
import { StateStep } from '../../ui/mvc/baseState';
import { MessageMgr } from '../../ui/prompt/messageMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { showReconnect } from '../editions/basePlatform';
import { isShellEdition, PlatformEnum } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import { checkPlayTime, readIdentity } from '../identity';
import { GameLoading } from '../overlays/gameLoading';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { MessageView } from '../prompt/messageView';
import { reportStep, sdkReport } from '../reports';
import { PreloadingView } from '../screens/preloadingView';
import { SdkData } from '../sdkData';
import { ClientMgr } from '../service/clientMgr';
import type { IdentityReply, LoginProfile, LoginReply } from '../service/records';
import { LoginEvent } from './loginEvent';
import { LoginState } from './loginState';
import { startSdkLogin } from './startSdkLogin';

const { PF_IOS, PF_HONOR } = PlatformEnum;

/** Pages of the loading screen. */
const CHOOSING = 1;
const LOGGING_IN = 2;

const refusals: Record<number, string> = {
  22000: '尊敬的玩家：由于您在游戏中违反了“用户协议”的行为，该账号被封禁。如有问题请联系客服咨询。',
  22001: '渠道标志错误',
  23000: '缺失用户信息',
};

/** What an earlier login found out about the player. */
interface LoginCache {
  uid?: string;
  uname?: string;
  icon?: string;
  /** Shown again to the service, for accounts that have a password. */
  key?: string;
}

/** Finds out who the player is, and opens a session with the login service. */
export class SdkLoginState extends LoginState {
  private isLoggingIn = false;

  override get stateType(): string {
    return 'sdk_login';
  }

  override get priority(): number {
    return StateStep.LV_0;
  }

  override start(): boolean {
    Object.assign(GlobalConfig, { playEndTime: 0, token: '', isEnterGame: false, isInstead: false });
    MessageMgr.me.startup(() => new MessageView());
    this.app.setPreloading(new PreloadingView());
    super.start();
    this.on(LoginEvent.SDK_LOGIN_START, this.onSdkLoginStart, this);
    this.on(LoginEvent.SDK_LOGIN_COMPLETE, this.onSdkLoginComplete, this);
    this.on(LoginEvent.ID_CHECK_COMPLETE, this.onIdCheckComplete, this);
    PlatMgr.me.platform.initPlatform();
    return true;
  }

  onSdkLoginStart(): void {
    this.off(LoginEvent.SDK_LOGIN_START, this.onSdkLoginStart, this);
    const { platform, isTS } = PlatformConfig;
    if (platform === PF_IOS && isTS) this.app.showLoginView();
    else if (platform === PF_HONOR && storage.get(GlobalConfig.IS_USER_PRIVACY) !== '1') {
      ModuleMgr.me.openLoginModule(ModuleId.ContractPopModule);
    } else if (isShellEdition(platform)) this.loginAgain();
    // On hosts of mini-games the edition's code is also that of its login.
    else startSdkLogin(platform);
  }

  onSdkLoginComplete(): void {
    if (isShellEdition(PlatformConfig.platform)) ClientMgr.ins.identityInfo((reply) => this.onIdentity(reply));
    else this.login();
  }

  /** A player whose identity isn't verified is asked for it. */
  private onIdentity(reply?: IdentityReply): void {
    const isVerified = readIdentity(reply, '防沉迷信息获取失败');
    if (isVerified === false) ModuleMgr.me.openLoginModule(ModuleId.IdVerifyModel);
    if (isVerified && checkPlayTime(reply)) this.login();
  }

  onIdCheckComplete(): void {
    if (GlobalConfig.idStatus === 0) this.login();
  }

  /** Once: a button that was pressed again while nothing happened brings further answers, maybe of another account. */
  login(): void {
    if (this.isLoggingIn) return;
    this.isLoggingIn = true;
    this.app.delLoginView();
    this.app.setLoginState(LOGGING_IN);
    LogUtil.me.log('【state】sdk登录任务完成', this);
    const { uid, uname, icon, gender } = SdkData.me;
    const key = ClientMgr.ins.loginHttpContentKey || undefined;
    const cache: LoginCache = { uid, uname: uname || undefined, icon: icon || undefined, key };
    storage.set(GlobalConfig.LAST_LOGIN_CACHE, JSON.stringify(cache));
    const profile: LoginProfile = uname
      ? { name: encodeURIComponent(uname), sex: gender, headImg: encodeURIComponent(icon ?? '') }
      : {};
    reportStep('perlogin');
    GlobalConfig.platformId = uid;
    ClientMgr.ins.login(uid, profile, (reply) => this.onLoginReply(reply));
  }

  getCodeMsg(code: number): string {
    return refusals[code] ?? `登录失败, code=${code}`;
  }

  onLoginComplete(): void {
    this.off(LoginEvent.SDK_LOGIN_COMPLETE, this.onSdkLoginComplete, this);
    this.off(LoginEvent.ID_CHECK_COMPLETE, this.onIdCheckComplete, this);
    this.onComplete();
  }

  /** A player who was here before goes straight on; others choose how to log in. */
  private loginAgain(): void {
    const cache: LoginCache = StringUtil.$jsonToObj(storage.get(GlobalConfig.LAST_LOGIN_CACHE) ?? '');
    if (!cache?.uid) {
      this.app.setLoginState(CHOOSING);
      return;
    }
    const { key, ...known } = cache;
    Object.assign(SdkData.me, known, { loginType: storage.get(GlobalConfig.LAST_LOGIN_IN_TYPE) ?? '' });
    if (key) ClientMgr.ins.loginHttpContentKey = key;
    this.login();
  }

  private onLoginReply(reply?: LoginReply): void {
    GameLoading.me.close();
    LogUtil.me.trace(
      '登录返回: ',
      JSON.stringify(reply, (name, value) => (name === 'token' ? undefined : value)),
    );
    if (reply?.code !== 0 || !reply.data) {
      showReconnect(this.getCodeMsg(reply?.code ?? -1));
      return;
    }
    const { token, wsUrl, isNew, userData } = reply.data;
    const { userId = 0, registerTime = 0 } = userData ?? {};
    Object.assign(GlobalConfig, { token, sid: wsUrl, isNew: !!isNew, userId, registerTime });
    reportStep('loading10', { uid: userId });
    const { platform } = PlatMgr.me;
    platform.setSdkUserId({ channel: platform.channel, uid: userId, isNew: !!isNew, registerTime });
    this.onLoginComplete();
    if (isNew) reportRegister(registerTime);
  }
}

function reportRegister(time: number): void {
  reportStep('register', { register: time });
  for (const event of ['register_time_new', 'first_login_time_new']) {
    const value = DateUtil.formatTime(time, 'Y-M-D h:m:s');
    sdkReport({ state: 'userReport', type: 'userSetOnce', event, value });
  }
}
