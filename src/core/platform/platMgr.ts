import { MiniFsSystem } from '../framework/assets/miniFsSystem';
import { SingletonUtil } from '../framework/pools/singleton';
import { type BasePlatform, type LoginRequest, showReconnect } from './editions/basePlatform';
import { PlatformEnum } from './editions/platformEnum';
import { type Platform_tt, PlatformFactory } from './editions/platforms';
import { isPageThere } from './pageServer';
import { PlatformConfig } from './platformConfig';
import type { PlatformPayRequest } from './service/records';

/** Where the rest of the program finds the edition that runs. */
export class PlatMgr {
  static get me(): PlatMgr {
    return SingletonUtil.getSingleton(PlatMgr);
  }

  platform!: BasePlatform;

  startup(): void {
    this.create(PlatformConfig.platform);
  }

  create(platform: string): BasePlatform {
    this.platform = PlatformFactory.create(platform);
    return this.platform;
  }

  /** Whether anything is offered for money here. */
  isOpenPay(): boolean {
    const { platform } = PlatformConfig;
    if (!MiniFsSystem.isEnable() || !this.platform.isIos) return true;
    if (platform === PlatformEnum.PF_WX) return !!PlatformConfig.isOpenRecharge;
    if (platform !== PlatformEnum.PF_TT) return true;
    const { isLite, isNovelapp } = this.platform as Platform_tt;
    return isLite || (isNovelapp && !!PlatformConfig.isOpenRecharge);
  }

  initPlatform(): void {
    this.platform.initPlatform();
  }
  login(request: LoginRequest): void {
    this.platform.login(request);
  }
  bindAccount(request: LoginRequest): void {
    this.platform.bindAccount(request);
  }
  pay(request: PlatformPayRequest): void {
    this.platform.pay(request);
  }
  playAd(request: { videoId: number }): void {
    this.platform.playAd(request);
  }
  reportEvent(record: string): void {
    this.platform.reportEvent(record);
  }
  /** Starts the game again as soon as its server answers; until then the running one stays. */
  async reloadGame(): Promise<void> {
    if (await isPageThere()) this.platform.reloadGame();
    else showReconnect('服务器还没有回应，请稍后再试');
  }
  /** The picture is gone, and with it all that could be told: the game starts again as soon as it can, and goes on. */
  async comeBack(): Promise<void> {
    while (!(await isPageThere()));
    this.platform.restart();
  }
  exitGame(): void {
    this.platform.exitGame();
  }
}
