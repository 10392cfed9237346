import { loader } from '../../../engine/display/loader';
import { timers } from '../../../engine/display/timers';
import { UIPackage } from '../../../engine/toolkit/package';
import { GARDEN } from '../../config/mapIds';
import { AssetManager } from '../../framework/assets/assetManager';
import type { PictureSheet } from '../../framework/assets/engineCustomSpriteSheet';
import { loadFile } from '../../framework/assets/loadFile';
import { Paths } from '../../framework/assets/paths';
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
    const plan = loadFile<{ pages?: PictureSheet[] }>(Paths.getMapConfigPath(GARDEN), 'json');
    plan.then(({ pages = [] }) => (this.ground = pages.flatMap(({ file, isFirst }) => (isFirst ? file : []))), ignored);
    const failed = () => showReconnect('网络加载错误，请重新启动');
    const prepareSoon = () => timers.next(this.prepare, this);
    for (const name of FIRST_PACKAGES) new GUIBuilder(this, this.onPartComplete, prepareSoon, failed).enter(name);
    const onCode = () => {
      prepareSoon();
      this.onPartComplete();
    };
    this.app.loadGame().then(onCode, failed);
    return true;
  }

  /** The game is put together while the pictures are still on their way. */
  private prepare(): void {
    if (FIRST_PACKAGES.every((name) => UIPackage.getByName(name))) this.app.gameEntry?.prepare();
  }

  private onPartComplete(): void {
    if (++this.count <= FIRST_PACKAGES.length) return;
    // They come while the main screen is made; the map asks for its ground again. A tap on it may come at once.
    const next = FIRST_PACKAGES.flatMap((name) => UIPackage.getByName(name)?.nextUrls ?? []);
    for (const file of [...this.ground, ...next]) AssetManager.instance.loadAsset(file, ignored);
    this.app.setLoadingProgress(50 + 5 * FIRST_PACKAGES.length, 100);
    reportStep('loading80', { uid: GlobalConfig.userId });
    this.onComplete();
  }
}
