import { loader } from '../../../engine/display/loader';
import { GARDEN } from '../../config/mapIds';
import { AssetManager } from '../../framework/assets/assetManager';
import type { PictureSheet } from '../../framework/assets/engineCustomSpriteSheet';
import { loadFile } from '../../framework/assets/loadFile';
import { PathMgr } from '../../framework/assets/paths';
import { StateStep } from '../../ui/mvc/baseState';
import { FIRST_PACKAGES } from '../../ui/packages/firstPackages';
import { GUIBuilder } from '../../ui/packages/guiBuilder';
import { showReconnect } from '../editions/basePlatform';
import { GlobalConfig } from '../globalConfig';
import { reportStep } from '../reports';
import { LoadingLanguage } from './languages';
import { LoginState } from './loginState';

const PREVIEW = 'resource/pre.jpg';
const ignored = () => {};

/** Gets what the garden and the main screen begin with. */
export class PreloadResState extends LoginState {
  private count = 0;
  /** What every garden shows. */
  private ground: string[] = [];

  override get stateType(): string {
    return 'res_pre_load';
  }

  override get priority(): number {
    return StateStep.LV_3;
  }

  override start(): boolean {
    super.start();
    this.app.setLoadingProgress(40, 100);
    this.app.setLoadingMessage(LoadingLanguage.LANG_5);
    loader.load(PREVIEW, 'image', (picture) => {
      if (picture) this.app.setLoadingProgress(50, 100);
    });
    const plan = loadFile<{ pages?: PictureSheet[] }>(PathMgr.me.getMapConfigPath(GARDEN), 'json');
    plan.then(({ pages = [] }) => (this.ground = pages.flatMap(({ file, isFirst }) => (isFirst ? file : []))), ignored);
    const failed = () => showReconnect('网络加载错误，请重新启动');
    for (const name of FIRST_PACKAGES) new GUIBuilder(this, this.onPartComplete, undefined, failed).enter(name);
    this.app.loadGame().then(() => this.onPartComplete(), failed);
    return true;
  }

  private onPartComplete(): void {
    if (++this.count <= FIRST_PACKAGES.length) return;
    // It comes while the game is put together; the map asks for it again.
    for (const file of this.ground) AssetManager.instance.loadAsset(file, ignored);
    this.app.gameEntry?.initScene();
    this.app.setLoadingProgress(50 + 5 * FIRST_PACKAGES.length, 100);
    reportStep('loading80', { uid: GlobalConfig.userId });
    this.onComplete();
  }
}
