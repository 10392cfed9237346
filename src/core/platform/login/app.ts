import { sound } from '../../../engine/display/sound';
import type { Sprite } from '../../../engine/display/sprite';
import { stage } from '../../../engine/display/stage';
import { timers } from '../../../engine/display/timers';
import type { AssetWrapper } from '../../framework/assets/assetBundle';
import { AssetManager } from '../../framework/assets/assetManager';
import { MiniFsSystem } from '../../framework/assets/miniFsSystem';
import { SingletonUtil } from '../../framework/pools/singleton';
import { LayerManager } from '../../ui/layers/layerManager';
import { StageUtil } from '../../ui/layers/stageUtil';
import { StateMachine } from '../../ui/mvc/stateMachine';
import { Edispatch } from '../../ui/notify/edispatch';
import { ModuleEvent } from '../../ui/notify/names';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { coreController } from '../core';
import { isShellEdition } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import { loadingPicture } from '../overlays/loadingPicture';
import { removePagePicture } from '../overlays/pagePicture';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { sdkReport } from '../reports';
import { IosLoginView } from '../screens/iosLoginView';
import { IosLogoutView } from '../screens/iosLogoutView';
import { loginScreens } from '../screens/loginScreens';
import { SDKMgr } from '../sdkMgr';
import { ConfigLoadState } from './configLoadState';
import { GameInitState } from './gameInitState';
import { LanguageUtil } from './languages';
import { PreloadResState } from './preloadResState';
import { SdkLoginState } from './sdkLoginState';
import { ServerLoginState } from './serverLoginState';
import { joinServices } from './services';

/** The game that begins where the login ends. */
export interface GameEntry {
  /** As soon as its code, the tables and the layouts are there. */
  prepare(): void;
  setup(): void;
}

/** The loading screen, while there is one. */
export interface LoadingScreen {
  setLoginState(page: number): void;
  setProgress(done: number, total: number): void;
  setMessage(text: string): void;
  destroy(): void;
}

const BACKGROUND = 'resource/loading.jpg';
const BESIDE = 'resource/loadingSide.jpg';
const RETRY = 1000;

/** Starts the framework and the login, and owns what is shown until the game itself is. */
export class App {
  static get me(): App {
    return SingletonUtil.getSingleton(App);
  }

  gameEntry: GameEntry | null = null;
  /** Brings the game's own code, which hands in its entry. The start of the program says how. */
  loadGame = async (): Promise<void> => {};
  private preloading: LoadingScreen | null = null;
  private loginView: IosLoginView | null = null;
  private logoutView: IosLogoutView | null = null;
  private background: { sprite: Sprite; pictures: AssetWrapper[] } | null = null;
  private isLoading = true;

  static startup(): void {
    App.me.startupFrameWork();
    App.me.registerStates().start();
  }

  static initEngine(): void {
    // Hosts of mini-games and older iPhones know no ogg.
    GlobalConfig.soundType = MiniFsSystem.isEnable() || !sound.canPlay('ogg') ? 'mp3' : 'ogg';
  }

  static sdkReport = sdkReport;

  /** The page has come to the front or left it. Native shells tell the game by themselves. */
  static onActivate(isVisible: boolean): void {
    Edispatch.me.dispatch(ModuleEvent.GAMELIFE_CHANGE, isVisible);
    if (isShellEdition(PlatformConfig.platform)) return;
    if (isVisible) coreController()?.onFoucusIn();
    else coreController()?.onFocusOut();
  }

  startupFrameWork(): void {
    stage.on('visible', App.onActivate);
    joinServices();
    ModuleMgr.me.register(loginScreens);
    PlatMgr.me.startup();
  }

  registerStates(): StateMachine {
    const machine = new StateMachine();
    for (const State of [SdkLoginState, ServerLoginState, ConfigLoadState, PreloadResState, GameInitState]) {
      machine.addState(new State(machine, this));
    }
    return machine;
  }

  // ---- the loading screen

  setPreloading(screen: LoadingScreen): void {
    this.preloading = screen;
  }
  setLoginState(page: number): void {
    this.preloading?.setLoginState(page);
  }
  setLoadingProgress(done: number, total: number): void {
    this.preloading?.setProgress(done, total);
  }
  /** Takes one of `LoadingLanguage`. */
  setLoadingMessage(id: number): void {
    this.preloading?.setMessage(LanguageUtil.getLan(id));
  }
  removeLoading(): void {
    this.preloading?.destroy();
    this.preloading = null;
    this.removeLoadingBg();
  }

  showLoadingBg(): void {
    SDKMgr.me.removePlatLoading();
    stage.on('resize', this.drawLoadingBg, this);
    this.drawLoadingBg();
  }

  private drawLoadingBg(): void {
    const hostPicture = hostLoadingImg();
    const { logicWidth } = LayerManager.instance;
    if (MiniFsSystem.isEnable() && hostPicture) {
      hostPicture.scaleX = logicWidth / StageUtil.DESIGN_WIDTH;
      this.putBehind(hostPicture);
      return;
    }
    const assets = AssetManager.instance;
    const files = logicWidth > StageUtil.DESIGN_WIDTH ? [BACKGROUND, BESIDE] : [BACKGROUND];
    // Another width has a picture of its own.
    const isNeeded = () => this.isLoading && logicWidth === LayerManager.instance.logicWidth;
    const show = () => {
      if (!isNeeded()) return;
      const pictures = files.flatMap((file) => assets.getAssetWrapper(file) ?? []);
      if (pictures.length === 0) return;
      this.dropBackground();
      const sprite = loadingPicture(pictures[0].data, pictures[1]?.data, logicWidth);
      this.background = { sprite, pictures };
      this.putBehind(sprite);
    };
    const load = () => {
      if (!isNeeded()) return;
      if (files.every((file) => assets.isAssetLoaded(file))) show();
      else assets.loadAssetList(files, show, this, fail, 'image');
    };
    const fail = () => {
      removePagePicture();
      timers.once(RETRY, load);
    };
    load();
  }

  removeLoadingBg(): void {
    this.isLoading = false;
    stage.off('resize', this.drawLoadingBg, this);
    removePagePicture();
    this.dropBackground();
    hostLoadingImg()?.destroy();
    (globalThis as Record<string, any>).loadingImg = undefined;
  }

  private dropBackground(): void {
    this.background?.sprite.destroy();
    for (const picture of this.background?.pictures ?? []) picture.dispose();
    this.background = null;
  }

  // ---- the build under review: login by name, and deleting an account

  showLoginView(): void {
    this.loginView ??= new IosLoginView();
    this.loginView.show();
  }
  delLoginView(): void {
    this.loginView?.destroy();
    this.loginView = null;
  }
  showLogoutView(): void {
    this.logoutView ??= new IosLogoutView(() => this.delLogoutView());
    this.logoutView.show();
  }
  delLogoutView(): void {
    this.logoutView?.destroy();
    this.logoutView = null;
  }

  private putBehind(picture: Sprite): void {
    LayerManager.instance.get2dLayerByType('loading')?.addChildAt(picture, 0);
    removePagePicture();
  }
}

/** A picture that the host shows from its own start on. */
const hostLoadingImg = (): Sprite | undefined => (globalThis as Record<string, any>).loadingImg;
