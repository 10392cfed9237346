import { LogUtil } from '../../framework/log/logUtil';
import { sdkImpl } from '../bridge/sdkBridge';
import { GameLoading } from '../overlays/gameLoading';
import { PlatformConfig } from '../platformConfig';
import type { PlatformPayRequest } from '../service/records';
import { BasePlatform, HostPlatform } from './basePlatform';
import { editionFacts } from './editionFacts';

export class Platform_ios extends BasePlatform {
  /** The store's own dialog takes a while to come. */
  override pay(request: PlatformPayRequest): void {
    GameLoading.me.show('支付中');
    super.pay(request);
  }
}

/** How the player pays on iOS hosts, by `iosPayType`. */
const iosPayTypes: Record<string, string> = { 1: 'iosWx', 2: 'nativeWx' };

export class Platform_wx extends HostPlatform {
  override get payType(): string {
    if (!this.isIos) return super.payType;
    return { ...iosPayTypes, 3: 'linkWx' }[PlatformConfig.iosPayType] ?? 'iosWx';
  }

  override openCustomerService(value: unknown): void {
    sdkImpl()?.openCustomerService?.(value);
  }
}

export class Platform_tt extends HostPlatform {
  /** Inside one of the light host apps. */
  isLite = false;
  /** Inside the host app for novels. */
  isNovelapp = false;

  override get payType(): string {
    if (this.isIos && this.isLite) return { ...iosPayTypes, 3: 'linkWxTt' }[PlatformConfig.iosPayType] ?? 'tt';
    return this.isIos && this.isNovelapp ? 'linkWxTt' : super.payType;
  }

  protected override readHost({ platform, appName }: { platform: string; appName: string }): void {
    this.isIos = /ios/i.test(platform);
    this.isLite = ['Dezudi', 'dezudi_lite', 'devtools'].includes(appName);
    this.isNovelapp = appName === 'novelapp';
    LogUtil.me.log(`Dezudi渠道名称:${appName}`, this);
  }
}

const special: Record<string, typeof BasePlatform> = { ios: Platform_ios, wx: Platform_wx, tt: Platform_tt };

export const PlatformFactory = {
  create(platform: string): BasePlatform {
    if (!Object.hasOwn(editionFacts, platform)) throw new Error('platform not case at PlatformFactory.creatPlatform');
    return new (special[platform] ?? BasePlatform)(editionFacts[platform]);
  },
};
