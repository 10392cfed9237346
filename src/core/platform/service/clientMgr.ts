import { wallClock } from '../../../engine/display/clock';
import { HttpRequest } from '../../../engine/display/http';
import { storage } from '../../../engine/display/storage';
import { SingletonUtil } from '../../framework/pools/singleton';
import type { SdkPayData } from '../../framework/records/sdkPayData';
import { Edispatch } from '../../ui/notify/edispatch';
import { sdkImpl } from '../bridge/sdkBridge';
import { showReconnect } from '../editions/basePlatform';
import { isShellEdition, PlatformEnum } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import { LoginEvent } from '../login/loginEvent';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { reportStep } from '../reports';
import { SdkData, type VivoInfo } from '../sdkData';
import type {
  DeliverResponse,
  IdentityReply,
  LoginProfile,
  LoginReply,
  PrePayParams,
  PrePayResponse,
  Reply,
} from './records';
import { signatureOf } from './signature';

type Callback<T> = (reply?: T) => void;
type PreLoginReply = Reply<{ platformId?: string; expiresTime?: number; userInfo?: VivoInfo }>;

interface Call<T> {
  path: string;
  /** Parameters of the address, which the service reads back exactly as they are here. */
  query?: Record<string, string>;
  /** Makes it a POST. */
  body?: object;
  headers?: Record<string, string>;
  done(reply: T, request: HttpRequest): void;
  /** There was no reply, or none that can be read. */
  failed(error: string): void;
}

const LOGIN_TRIES = 3;
const LOGIN_FAILED = '游戏登录失败，请重新连接游戏';

/** The requests to the login service. */
export class ClientMgr {
  static get ins(): ClientMgr {
    return SingletonUtil.getSingleton(ClientMgr);
  }

  /** What the service gave with the platform's user id; the login shows it again. */
  loginHttpContentKey = '';
  private loginTries = 0;

  static signlogin(values: readonly string[]): string {
    return signatureOf(values, PlatformConfig.signKey);
  }

  get server(): string {
    return PlatformConfig.isTS ? PlatformConfig.ts_serverDomain : PlatformConfig.serverDomain;
  }

  get platformSign(): string {
    return PlatformConfig.isTS ? 'Apk' : PlatformConfig.platformSign;
  }

  get preLoginApi(): string {
    return PlatMgr.me.platform.preLoginApi;
  }

  /** Opens a session. A request that gets lost is repeated, three in one run of the program. */
  login(platformId: string, profile: LoginProfile, callback: Callback<LoginReply>): void {
    if (this.loginTries >= LOGIN_TRIES) {
      showReconnect(LOGIN_FAILED);
      return;
    }
    this.loginTries++;
    const reqTime = String(wallClock());
    const { platformSign } = this;
    const { version, platformType } = PlatformConfig;
    const params = JSON.stringify(profile);
    this.send<LoginReply>({
      path: 'api/game/login',
      query: {
        platformId,
        reqTime,
        platform: platformSign,
        gameType: platformType,
        params,
        sign: ClientMgr.signlogin([platformId, reqTime, platformSign, version, params]),
        deviceType: PlatMgr.me.platform.channel,
        version,
      },
      headers: { 'Content-Key': this.loginHttpContentKey },
      done: callback,
      failed: () => this.login(platformId, profile, callback),
    });
  }

  getWxInfoRequest(code: string): void {
    this.preLogin('微信登录失败:', { code, sign: ClientMgr.signlogin([code]) });
  }

  /** The same while the game runs: the account is bound and not logged in with. */
  getBindWxRequest(code: string, bound: () => void): void {
    this.preLogin('微信登录失败:', { code, sign: ClientMgr.signlogin([code]) }, bound);
  }

  getVivoInfoRequest(token: string): void {
    this.preLogin('vivo登录失败:', { token });
  }

  /** The review build's login by name. The service keeps the password of a name from its first use. */
  accountLogin(account: string, password: string, callback: Callback<Reply<{ platformId: string }>>): void {
    this.send<Reply<{ platformId: string }>>({
      path: 'api/game/account',
      body: { account, password, sign: ClientMgr.signlogin([account, password]) },
      done: (reply, request) => {
        this.keepContentKey(request);
        callback(reply);
      },
      failed: () => callback(),
    });
  }

  /** An id for a device that has none. Without a reply there is no way on but to start again. */
  onVisitorCodeRequest(callback: Callback<Reply<{ openId: string }>>): void {
    this.send<Reply<{ openId: string }>>({
      path: '/api/game/visitorOpenId',
      done: callback,
      failed: () => callback(),
    });
  }

  /** Whether the player's identity has been verified. */
  identityInfo(callback: Callback<IdentityReply>): void {
    const { uid: openId } = SdkData.me;
    const { gameMark } = PlatMgr.me.platform;
    const { platformSign: platform } = this;
    const sign = ClientMgr.signlogin([openId, platform, gameMark]);
    this.ask('info', { openId, platform, gameMark, sign }, '防沉迷失败: ', callback);
  }

  /** Verifies it. */
  identityCheck(idCard: string, name: string, callback: Callback<IdentityReply>): void {
    const { uid: openId } = SdkData.me;
    const { platformSign: platform } = this;
    const sign = ClientMgr.signlogin([openId, platform, idCard, name]);
    this.ask('check', { openId, platform, idCard, name, sign }, '身份认证失败: ', callback);
  }

  /** Creates an order. When that fails on the way, the callback gets code -1. */
  prePay(payType: string | null, order: PrePayParams, callback: Callback<PrePayResponse>): void {
    const { token } = GlobalConfig;
    const type = payType || PlatMgr.me.platform.payType;
    const paramsStr = JSON.stringify(order);
    const sign = ClientMgr.signlogin([token, type, paramsStr]);
    this.send<PrePayResponse>({
      path: 'api/payment/create',
      query: { token, payType: type, isCheck: String(PlatformConfig.isStrict), paramsStr, sign },
      done: callback,
      failed: (error) => {
        Msg.prompt(`prePay failed: ${error}`);
        callback({ code: -1 });
      },
    });
  }

  /** Asks whether an order has been delivered. A question that gets lost says nothing of the payment. */
  onPayResult(order: SdkPayData, callback: Callback<DeliverResponse>): void {
    const { token } = GlobalConfig;
    const { orderNo, productId, sdkToken: purchaseToken, payTime: purchaseTime } = order;
    const path = 'api/payment/deliver';
    const answers = { done: callback, failed: () => callback({ code: -1, orderNo }) };
    if (PlatformConfig.platform === PlatformEnum.PF_IOS) {
      const { transactionId, transactionReceiptString: receipt, iosPayId: iosId } = order;
      const entry = { transactionId, receipt, iosId, orderNo };
      // The signature is over the entry, though a list of it is sent.
      const sign = ClientMgr.signlogin([token, JSON.stringify(entry)]);
      this.send({ path, body: { token, payParams: JSON.stringify([entry]), sign }, ...answers });
      return;
    }
    const isHonor = PlatformConfig.platform === PlatformEnum.PF_HONOR;
    const payParams = JSON.stringify([{ orderNo, productId, purchaseToken, ...(isHonor && { purchaseTime }) }]);
    this.send({ path, query: { token, payParams, sign: ClientMgr.signlogin([token, payParams]) }, ...answers });
  }

  /** Turns what the platform gave into its id of the player, which ends the platform's login. */
  private preLogin(failure: string, query: Record<string, string>, bound?: () => void): void {
    const fail = (text: string) => {
      Msg.prompt(failure + text);
      // Phones still show their login buttons. In a host the loading screen would stay for good.
      if (!bound && !isShellEdition(PlatformConfig.platform)) showReconnect(LOGIN_FAILED);
    };
    this.send<PreLoginReply>({
      path: `api/game/${this.preLoginApi}`,
      query,
      done: (reply, request) => {
        this.keepContentKey(request);
        const { platformId, expiresTime, userInfo } = reply.data ?? {};
        if (reply.code !== 0 || !platformId) {
          fail(JSON.stringify(reply));
          return;
        }
        const sdk = SdkData.me;
        sdk.parseVivoInfo(userInfo);
        storage.set(GlobalConfig.OPEN_ID, platformId);
        sdk.uid = PlatMgr.me.platform.idPrefix + platformId;
        sdk.expiresTime = expiresTime;
        Edispatch.me.dispatch(LoginEvent.SDK_LOGIN_COMPLETE);
        sdkImpl()?.setOpenId?.(platformId);
        bound?.();
        reportStep('getWxOpenIdSucess', { uid: sdk.uid });
      },
      failed: fail,
    });
  }

  /** Answers nothing when the request fails, after telling the player. */
  private ask(api: string, query: Record<string, string>, failure: string, callback: Callback<IdentityReply>): void {
    this.send<IdentityReply>({
      // The second version also tells when today's play ends.
      path: `api/anti/${api}${PlatformConfig.isStrict ? 'V2' : ''}`,
      query,
      done: callback,
      failed: (error) => {
        Msg.prompt(failure + error);
        callback();
      },
    });
  }

  private keepContentKey(request: HttpRequest): void {
    this.loginHttpContentKey = request.responseHeader('Content-Key') ?? '';
  }

  private send<T>({ path, query, body, headers, done, failed }: Call<T>): void {
    const request = new HttpRequest();
    const pairs = Object.entries(query ?? {}).map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`);
    const address = this.server + path + (pairs.length > 0 ? `?${pairs.join('&')}` : '');
    // Not the engine's text: that holds the address, and so what the player typed.
    const fail = () => failed(JSON.stringify({ status: request.status }));
    request.on('error', fail).on('complete', (text: string) => {
      const reply = parse(text);
      if (reply) done(reply as T, request);
      else fail();
    });
    const type: Record<string, string> = body ? { 'Content-Type': 'application/json' } : {};
    void request.send(address, body && JSON.stringify(body), body ? 'post' : 'get', 'text', { ...type, ...headers });
  }
}

function parse(text: string): object | null {
  try {
    const value = JSON.parse(text);
    return typeof value === 'object' ? value : null;
  } catch {
    return null;
  }
}
