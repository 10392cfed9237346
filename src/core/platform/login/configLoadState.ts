import { ConfigMgr, GAME_DATA_ERROR, type GameData, readGameData } from '../../config/gameData';
import { BootTaskUtils } from '../../framework/assets/bootTaskUtils';
import { Paths } from '../../framework/assets/paths';
import { LogUtil } from '../../framework/log/logUtil';
import { StateStep } from '../../ui/mvc/baseState';
import { showReconnect } from '../editions/basePlatform';
import { PlatformConfig } from '../platformConfig';
import { LoadingLanguage } from './languages';
import { LoginState } from './loginState';

/** Gets the game's tables. */
export class ConfigLoadState extends LoginState {
  override get stateType(): string {
    return 'config_load';
  }

  override get priority(): number {
    return StateStep.LV_2;
  }

  override start(): boolean {
    super.start();
    this.app.setLoadingProgress(20, 100);
    this.app.setLoadingMessage(LoadingLanguage.LANG_3);
    const url = Paths.getConfigPath(PlatformConfig.config);
    BootTaskUtils.parseConfigData(readGameData, url).then(
      (data) => this.loadComplete(data),
      () => showReconnect(GAME_DATA_ERROR),
    );
    return true;
  }

  private loadComplete(data: GameData): void {
    console.log('配置加载完成');
    LogUtil.me.log('【state】配置任务执行完成', this);
    this.app.setLoadingProgress(30, 100);
    this.app.setLoadingMessage(LoadingLanguage.LANG_4);
    ConfigMgr.me.init(data);
    this.onComplete();
  }
}
