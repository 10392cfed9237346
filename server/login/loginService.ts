import { editionFacts } from '../../src/core/platform/editions/editionFacts';
import { identificationReg, nameReg } from '../../src/core/platform/service/identityRules';
import type { IdentityReply, LoginReply, Reply } from '../../src/core/platform/service/records';
import { signatureOf } from '../../src/core/platform/service/signature';
import type { Admission } from '../game/gate';
import { type Call, parse, type Route } from '../http';
import { type Accounts, LONGEST_ID, OWN_NAME, secret } from './accounts';
import { DeviceCookie } from './deviceCookie';
import { isPassword, sealPassword } from './password';
import { Payments, type Shop } from './payments';
import { Tries } from './tries';

export interface LoginOptions {
  /** Shared with the client. */
  signKey: string;
  accounts: Accounts;
  /** Test mode: purchases of the type "base" need no payment. */
  isOpenGM?: boolean;
  now?: () => number;
}

const BANNED = 22000;
const WRONG_SIGN = 22001;
const MISSING = 23000;
const WRONG_PASSWORD = 1;
const REFUSED = 2;
const UNVERIFIED = 1;
const NO_END = -1;

/** A code of a platform: the player's id there, and what makes the code count once. */
const CODE = /^([\w-]{8,64})\.\w+$/;
const LONGEST_TEXT = 64;
/** So many codes that have counted are remembered. */
const MOST_CODES = 1000;
/** The id of a device, which is nobody's name: whoever knows one must not take over its garden. */
const DEVICE_ID = /^[\da-f-]{16,}$/i;

/** Says who a player is, and gives him the token for the game connection. */
export class LoginService implements Admission {
  /** The game's goods, once there is a game. */
  shop: Shop | null = null;
  /** Players must tell their real name before their first login. */
  asksRealName = false;

  private readonly accounts: Accounts;
  private readonly codes = new Set<string>();
  /** Wrong passwords by account, and by the address that they came from: a household shares one. */
  private readonly accountTries = new Tries(5);
  private readonly addressTries = new Tries(20);
  private readonly now: () => number;

  constructor(private readonly options: LoginOptions) {
    this.accounts = options.accounts;
    this.now = options.now ?? Date.now;
  }

  /** The player of a session; nothing when it has ended. */
  playerOfToken(token: string): number | undefined {
    return token ? this.accounts.ofToken(token)?.userId : undefined;
  }

  get isOpenGM(): boolean {
    return !!this.options.isOpenGM;
  }

  sign(texts: string[]): string {
    return signatureOf(texts, this.options.signKey);
  }

  readonly routes: Record<string, Route> = {
    'api/game/login': (call) => this.login(call),
    'api/game/account': (call, response) => this.accountLogin(call, (key) => response.setHeader('Content-Key', key)),
    'api/game/visitorOpenId': () => ({ code: 0, data: { openId: secret() } }),
    ...Object.fromEntries(
      Object.values(editionFacts).map(({ preLoginApi, idPrefix }): [string, Route] => [
        `api/game/${preLoginApi}`,
        (call, response) => {
          const reply = this.preLogin(call, preLoginApi === 'vivo');
          if (!reply.data) return reply;
          const cookie = new DeviceCookie(call, idPrefix);
          const accountOf = (id: string) => this.accounts.find(idPrefix + id);
          // A new id from a browser that has a garden: its page has lost the old one.
          if (!accountOf(reply.data.platformId) && accountOf(cookie.id)) reply.data.platformId = cookie.id;
          const { platformId } = reply.data;
          cookie.keep(platformId, response);
          response.setHeader('Content-Key', accountOf(platformId)?.contentKey ?? '');
          return reply;
        },
      ]),
    ),
    'api/anti/info': (call) => this.identityInfo(call),
    'api/anti/infoV2': (call) => withPlayTime(this.identityInfo(call)),
    'api/anti/check': (call) => this.identityCheck(call),
    'api/anti/checkV2': (call) => withPlayTime(this.identityCheck(call)),
    ...new Payments(this).routes,
  };

  private login({ query, headers }: Call): LoginReply {
    const [platformId, reqTime, platform, version, params] = read(
      query,
      ...['platformId', 'reqTime', 'platform', 'version', 'params'],
    );
    if (query.get('sign') !== this.sign([platformId, reqTime, platform, version, params])) {
      return { code: WRONG_SIGN, msg: 'sign' };
    }
    if (!platformId || platformId.length > LONGEST_ID) return { code: MISSING, msg: 'platformId' };
    const known = this.accounts.find(platformId);
    // The names of accounts can be guessed, so the id alone is not enough for them.
    if (known?.password && headers['content-key'] !== known.contentKey) return { code: MISSING, msg: 'password' };
    if (known?.isBanned) return { code: BANNED };
    const account = known ?? this.accounts.open(platformId, this.now());
    const isNew = !account.token;
    this.accounts.enter(account);
    const { token, userId, registerTime } = account;
    const wsUrl = `ws://${headers.host}/game`;
    return { code: 0, data: { token, isNew, wsUrl, userData: { userId, registerTime } } };
  }

  /** The first use of a name sets its password. */
  private accountLogin({ body, address }: Call, show: (key: string) => void): Reply<{ platformId: string }> {
    const { account: name, password, sign } = parse(body);
    if (!isText(name) || !isText(password) || sign !== this.sign([name, password])) return { code: REFUSED };
    if (DEVICE_ID.test(name)) return { code: REFUSED };
    const platformId = OWN_NAME + name;
    const now = this.now();
    const pause = Math.max(this.accountTries.pause(platformId, now), this.addressTries.pause(address, now));
    if (pause > 0) return { code: REFUSED, msg: `密码错误次数过多，请${Math.ceil(pause / 1000)}秒后再试` };
    const account = this.accounts.open(platformId, now);
    if (!account.password) this.accounts.change(account, { password: sealPassword(password) });
    else if (!isPassword(password, account.password)) {
      this.accountTries.fail(platformId, now);
      this.addressTries.fail(address, now);
      return { code: WRONG_PASSWORD };
    }
    this.accountTries.forget(platformId);
    show(account.contentKey);
    return { code: 0, data: { platformId } };
  }

  /** Stands for the platform's own service, which knows whose code it is. */
  private preLogin({ query }: Call, isVivo: boolean): Reply<{ platformId: string; userInfo?: object }> {
    const code = query.get(isVivo ? 'token' : 'code') ?? '';
    if (!isVivo && query.get('sign') !== this.sign([code])) return { code: REFUSED, msg: 'sign' };
    const id = code.length <= LONGEST_ID && CODE.exec(code)?.[1];
    if (!id || this.codes.has(code)) return { code: REFUSED, msg: 'code' };
    this.codes.add(code);
    if (this.codes.size > MOST_CODES) this.codes.delete(this.codes.values().next().value!);
    const data = { nickName: `访客${id.slice(0, 4)}`, gender: 0, smallAvatar: '', biggerAvatar: '' };
    return { code: 0, data: { platformId: id, ...(isVivo && { userInfo: { code: 0, data } }) } };
  }

  private identityInfo({ query }: Call): IdentityReply {
    const [openId, platform, gameMark] = read(query, 'openId', 'platform', 'gameMark');
    if (query.get('sign') !== this.sign([openId, platform, gameMark])) return { code: REFUSED, msg: 'sign' };
    const isVerified = !this.asksRealName || this.accounts.find(openId)?.isVerified;
    return { code: 0, data: { status: isVerified ? 0 : UNVERIFIED } };
  }

  /** Only the result is kept. */
  private identityCheck({ query }: Call): IdentityReply {
    const [openId, platform, idCard, name] = read(query, 'openId', 'platform', 'idCard', 'name');
    if (!openId || openId.length > LONGEST_ID || query.get('sign') !== this.sign([openId, platform, idCard, name])) {
      return { code: REFUSED, msg: 'sign' };
    }
    if (!identificationReg.test(idCard) || !nameReg.test(name)) return { code: 0, data: { status: UNVERIFIED } };
    this.accounts.change(this.accounts.open(openId, this.now()), { isVerified: true });
    return { code: 0, data: { status: 0 } };
  }
}

const withPlayTime = ({ data, ...reply }: IdentityReply): IdentityReply => ({
  ...reply,
  ...(data && { data: { ...data, playEndTime: NO_END } }),
});

const read = (query: URLSearchParams, ...names: string[]) => names.map((name) => query.get(name) ?? '');

const isText = (value: unknown): value is string =>
  typeof value === 'string' && value !== '' && value.length <= LONGEST_TEXT;
