import { LogUtil } from '../log/logUtil';

/** The part of the start-up configuration that the device's answer decides. */
export interface ReviewSettings {
  /** The program version that is under review by a store. */
  tsVersion: number;
  isTS: boolean;
}

/** What the native shell tells of the installed program. */
export class DeviceInfo {
  versionCode = 0;
  versionName?: string;

  constructor(private readonly settings: ReviewSettings) {}

  /** Reads the shell's answer and decides whether this is the build under review. */
  parse(text: string): void {
    if (!text) return;
    const { versionCode, version } = JSON.parse(text);
    const stated = versionCode || version || 0;
    if (typeof stated === 'string') this.versionName = stated;
    this.versionCode = Number(String(stated).split('.').at(-1));
    this.settings.isTS = this.settings.tsVersion === this.versionCode;
    LogUtil.me.log(`isTS ${this.settings.isTS}`, this);
    LogUtil.me.trace(`获取设备信息:${text}`);
  }
}
