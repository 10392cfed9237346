import { wallClock } from '../../engine/clock';
import { HttpRequest } from '../../engine/http';
import { storage } from '../../engine/storage';
import type { PlatformPayRequest } from '../service/records';
import type { Ask } from './dialog';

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
}

/** Everything outside the game: the player's accounts, the store, the advertisements and the system. */
export class Outside {
  /** All that was reported, as it came. */
  readonly reports: string[] = [];

  constructor(readonly options: DeviceOptions) {}

  /** What a login of that type answers. The accounts stay the same on this device. */
  loginResult(loginType: string): object {
    const id = this.idOf(loginType);
    if (loginType === 'ios' || loginType === 'visitor') return { deviceId: id };
    if (loginType === 'honor') return { openId: id, nickname: '花园访客', avatarUrl: '' };
    // A code counts once: the login service turns it into the id.
    return { code: `${id}.${wallClock().toString(36)}` };
  }

  /** Whether the player has paid; the login service has been told then. */
  async pay({ orderNo, price, productName, payParams }: PlatformPayRequest): Promise<boolean> {
    const answer = await this.ask(`${productName}\n¥${price}`, ['支付', '取消']);
    if (answer !== 0) return false;
    const ticket = encodeURIComponent(payParams?.ticket ?? '');
    return new Promise((resolve) => {
      const told = new HttpRequest().on('complete', () => resolve(true)).on('error', () => resolve(false));
      told.send(`${this.options.service}api/payment/paid?orderNo=${encodeURIComponent(orderNo)}&ticket=${ticket}`);
    });
  }

  async playAd(): Promise<boolean> {
    return (await this.ask('广告播放中……', ['看完', '关闭'])) === 0;
  }

  async permit(): Promise<boolean> {
    return (await this.ask('允许“花园”使用存储和相册？', ['允许', '拒绝'])) === 0;
  }

  /** Hosts ask once, and keep to the answer. */
  async acceptsReminders(): Promise<boolean> {
    const key = 'simulator_reminders';
    const answer = storage.get(key) ?? String(await this.ask('接收游戏的提醒消息？', ['允许', '取消']));
    storage.set(key, answer);
    return answer === '0';
  }

  deviceInfo(): string {
    return JSON.stringify({ versionCode: this.options.versionCode ?? 1, version: '1.0.1' });
  }

  share({ title = '', param = '' }: { title?: string; param?: string }): Promise<number> {
    const page = globalThis.location?.href.replace(/[?#].*/, '') ?? '';
    return this.ask(`分享：${title}\n${page}?shareQuety=${encodeURIComponent(param)}`, ['好']);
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

  copy(text: string): void {
    void navigator.clipboard?.writeText(text);
  }

  ask(question: string, answers: string[]): Promise<number> {
    return this.options.ask(question, answers);
  }

  private idOf(loginType: string): string {
    const key = `simulator_${loginType}`;
    const id = storage.get(key) ?? crypto.randomUUID().replaceAll('-', '');
    storage.set(key, id);
    return id;
  }
}
