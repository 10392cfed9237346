import { wallClock } from '../../../engine/display/clock';
import { HttpRequest } from '../../../engine/display/http';
import { stage } from '../../../engine/display/stage';
import { storage } from '../../../engine/display/storage';
import { jsonList } from '../../framework/text/json';
import type { PlatformPayRequest } from '../service/records';
import type { Ask } from './dialog';

const ACCEPTED = 'simulator_accepted';
/** The day on which reminders were refused. */
const REFUSED = 'simulator_reminders';
/** Whoever measures the game wants no questions. */
const ALWAYS = '1';

/** How the simulated device differs from the usual one. */
export interface DeviceOptions {
  /** Address of the login service, which hears of payments. */
  service: string;
  ask: Ask;
  /** "android" or "ios". */
  system?: string;
  /** The host application around a mini-game. */
  appName?: string;
  /** Version code of the installed app. */
  versionCode?: number;
  /** The share that the game was opened from. */
  shareQuety?: string;
  /** The platform never answers a login. */
  isSilent?: boolean;
}

/** How a purchase can end, and the buttons for it. After silence the game never hears what has become of it. */
const payments = { paid: '支付', failed: '支付失败', cancelled: '取消', silent: '没有回音' };
export type Payment = keyof typeof payments;

/** A page of the host covers the game meanwhile. */
export async function covered<T>(page: () => Promise<T>): Promise<T> {
  stage.event('visible', false);
  const answer = await page();
  stage.event('visible', true);
  return answer;
}

/** Everything outside the game: the player's accounts, the store, the advertisements and the system. */
export class Outside {
  /** All that was reported, as it came. */
  readonly reports: string[] = [];

  constructor(readonly options: DeviceOptions) {}

  login(loginType: string, answer: (result: object) => void): void {
    if (!this.options.isSilent) answer(this.loginResult(loginType));
  }

  /** What a login of that type answers. The accounts stay the same on this device. */
  loginResult(loginType: string): object {
    const id = this.idOf(loginType);
    if (loginType === 'ios' || loginType === 'visitor') return { deviceId: id };
    if (loginType === 'honor') return { openId: id, nickname: this.nickname, avatarUrl: '' };
    // A code counts once: the login service turns it into the id.
    return { code: `${id}.${wallClock().toString(36)}` };
  }

  /**
   * The counter that stands in for the shops. Whoever tests the game decides what becomes of a purchase. Some shops prove
   * a payment to the game alone; the others tell the login service of it.
   */
  async pay({ orderNo, price, productName, payParams }: PlatformPayRequest, isProven = false): Promise<Payment> {
    const answer = await this.ask(`${productName}　¥${price}\n模拟支付，不会花真的钱`, Object.values(payments));
    const payment = (Object.keys(payments) as Payment[])[answer] ?? 'silent';
    if (payment !== 'paid' || isProven) return payment;
    const ticket = encodeURIComponent(payParams?.ticket ?? '');
    return new Promise((resolve) => {
      const told = new HttpRequest()
        .on('complete', ({ code }) => resolve(code === 0 ? 'paid' : 'failed'))
        .on('error', () => resolve('failed'));
      const order = `orderNo=${encodeURIComponent(orderNo)}&ticket=${ticket}`;
      told.send(`${this.options.service}api/payment/paid?${order}`, null, 'get', 'json');
    });
  }

  async playAd(): Promise<boolean> {
    return (await this.ask('广告播放中……', ['看完', '关闭'])) === 0;
  }

  async permit(): Promise<boolean> {
    return (await this.ask('允许“花园”使用存储和相册？', ['允许', '拒绝'])) === 0;
  }

  /** Hosts keep to the answer: a refusal holds for the day. */
  async acceptsReminders(indexes: readonly number[]): Promise<boolean> {
    const { acceptedReminders: accepted } = this;
    if (indexes.every((index) => accepted.includes(index))) return true;
    const refused = storage.get(REFUSED);
    const today = new Date(wallClock()).toDateString();
    if (refused === ALWAYS || refused === today) return false;
    const isAccepted = (await this.ask('花开的时候，要提醒你吗？', ['允许', '取消'])) === 0;
    if (isAccepted) storage.set(ACCEPTED, JSON.stringify([...new Set([...accepted, ...indexes])]));
    else storage.set(REFUSED, today);
    return isAccepted;
  }

  /** Places of the reminders that the player allows. */
  get acceptedReminders(): number[] {
    return jsonList(storage.get(ACCEPTED) ?? '[]');
  }

  deviceInfo(): string {
    return JSON.stringify({ versionCode: this.options.versionCode ?? 1, version: '1.0.1' });
  }

  share({ title = '', param = '' }: { title?: string; param?: string }): Promise<number> {
    const page = globalThis.location?.href.replace(/[?#].*/, '') ?? '';
    const query = param && `?shareQuety=${encodeURIComponent(param)}`;
    return this.ask(`分享：${title}\n${page}${query}`, ['好']);
  }

  tell(text: string): void {
    void this.ask(text, ['好']);
  }

  openPage(url: string): void {
    globalThis.open?.(url, '_blank', 'noopener');
  }

  restart(): void {
    globalThis.location?.reload();
  }

  async exit(): Promise<void> {
    await this.ask('游戏已退出', ['再次打开']);
    this.restart();
  }

  /** Answers whether it was copied. Where the browser doesn't let a page do it, the player can by hand. */
  async copy(text: string): Promise<boolean> {
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return (await this.ask(`浏览器不让复制，请选中下面的文字自己复制\n${text}`, ['复制好了', '取消'])) === 0;
    }
  }

  ask(question: string, answers: string[]): Promise<number> {
    return this.options.ask(question, answers);
  }

  /** What the player is called there: another name on each device. */
  get nickname(): string {
    return `访客${this.idOf('wx').slice(0, 4)}`;
  }

  private idOf(loginType: string): string {
    const key = `simulator_${loginType}`;
    const id = storage.get(key) ?? crypto.randomUUID().replaceAll('-', '');
    storage.set(key, id);
    return id;
  }
}
