import type * as loading from '../../../../interface/loading';
import { Sprite } from '../../../engine/display/sprite';
import { storage } from '../../../engine/display/storage';
import { timers } from '../../../engine/display/timers';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { LogUtil } from '../../framework/log/logUtil';
import { LoginType } from '../../framework/records/codes';
import { LayerManager } from '../../ui/layers/layerManager';
import { StageUtil } from '../../ui/layers/stageUtil';
import { GUIBuilder } from '../../ui/packages/guiBuilder';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { ButtonUtils } from '../buttonUtils';
import { isShellEdition, PlatformEnum } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import type { LoadingScreen } from '../login/app';
import { LanguageUtil, LoadingLanguage } from '../login/languages';
import { startSdkLogin } from '../login/startSdkLogin';
import { GameLoading } from '../overlays/gameLoading';
import { PlatformConfig } from '../platformConfig';
import { SdkData } from '../sdkData';
import { AgreementRow } from './agreementRow';
import { keepInMiddle } from './form';

type UI_Loading = Bound<typeof loading.Loading>;

const { PF_ANDROID, PF_IOS, PF_WX, PF_TT, PF_VIVO, PF_HONOR } = PlatformEnum;

const [START, FULL] = [2, 560];
/** From the end of the bar back to the left edge of its head. */
const HEAD = 33;
const BOTTOM = 20;
/** From the Apple button down to the row with the agreement. */
const ROW = 80;
const RETRY = 1000;

/** From the start of the login until the game is there: progress, and the buttons of those who choose their login. */
export class PreloadingView implements LoadingScreen {
  private ui: UI_Loading | null = null;
  private agreement: AgreementRow | null = null;
  private page = 0;
  private target = START;
  /** Taken at once: what opens later lies above this screen, however late its package comes. */
  private readonly place = new Sprite();
  private readonly builder = new GUIBuilder(this, this.onBuilt, undefined, this.onLost);

  constructor() {
    LayerManager.instance.get2dLayerByType('loading')?.addChild(this.place);
    this.build();
  }

  setProgress(done: number, total: number): void {
    this.target = Math.floor((FULL * done) / total);
    if (this.ui) this.ui.txt_loading.text = `${done}/${total}`;
  }

  setMessage(text: string): void {
    if (this.ui) this.ui.txt_message.text = text;
  }

  setLoginState(page: number): void {
    this.page = page;
    if (this.ui) this.ui.c1.selectedIndex = page;
  }

  destroy(): void {
    timers.clearAll(this);
    if (!this.ui) GameLoading.me.close();
    this.ui?.dispose();
    this.ui = null;
    this.place.destroy();
    this.builder.exit();
  }

  private build(): void {
    this.builder.enter('loading');
  }

  /** Until this screen can be had, the wait overlay speaks for it: it needs no package. */
  private onLost(): void {
    GameLoading.me.show('网络异常，正在重试');
    timers.once(RETRY, this.build, this);
  }

  private onBuilt(): void {
    GameLoading.me.close();
    const ui = UIPackage.createObject('loading', 'Loading') as UI_Loading;
    this.ui = ui;
    this.place.addChild(ui.displayObject);
    this.agreement = new AgreementRow(ui.userPrivacy);
    ButtonUtils.addClickEvent(ui.login_wx, this, this.login, [LoginType.WX]);
    ButtonUtils.addClickEvent(ui.login_ios, this, this.login, [LoginType.APPLE]);
    ButtonUtils.addClickEvent(ui.login_visitor, this, this.login, [LoginType.VISITOR]);
    ui.btn_ok.visible = false;
    ui.txt_message2.text = LanguageUtil.getLan(LoadingLanguage.LANG_13);
    ui.c1.selectedIndex = this.page;
    keepInMiddle(ui, () => {
      ui.note.y = StageUtil.stageHeight - BOTTOM - ui.note.height - ui.y;
    });
    ui.progress_loading.width = this.target = START;
    this.dressEdition(ui);
    timers.frame(this.growBar, this);
    LogUtil.me.log('===》》》: 游戏loading初始化完成', this);
  }

  private dressEdition(ui: UI_Loading): void {
    const { platform, publishing } = PlatformConfig;
    if (platform === PF_IOS) {
      this.agreement!.isTicked = storage.get(GlobalConfig.IS_AGREE_PRIVACY) === '1';
      ui.userPrivacy.y = ui.login_ios.y + ROW;
    } else if (isShellEdition(platform)) {
      ui.login_ios.visible = false;
      ui.userPrivacy.y = ui.login_ios.y;
    }
    if (platform === PF_WX || platform === PF_TT) ui.loginUI.visible = false;
    ui.note.visible = platform !== PF_VIVO && platform !== PF_HONOR;
    if (!ui.note.visible) return;
    [ui.note.txt_0, ui.note.txt_1, ui.note.txt_2].forEach((line, index) => {
      line.text = publishing[index] ?? '';
    });
  }

  /** Never shrinks, whatever the numbers say. */
  private growBar(): void {
    if (!this.ui) return;
    const { progress_loading: bar, progress_head: head } = this.ui;
    if (bar.width < this.target) bar.width += (this.target - bar.width) / 2;
    head.x = bar.x + bar.width - HEAD;
  }

  private login(loginType: string): void {
    if (!this.checkIsShowPrivacy(loginType)) startSdkLogin(loginType);
  }

  /** True while something must be agreed to first. The Android app also needs the player's permissions. */
  private checkIsShowPrivacy(loginType: string): boolean {
    if (isShellEdition(PlatformConfig.platform) && !this.agreement?.check()) return true;
    const { IS_PERMIT_STORAGE, IS_PERMIT_PHOTO } = GlobalConfig;
    const isPermitted = [IS_PERMIT_STORAGE, IS_PERMIT_PHOTO].every((key) => storage.get(key) === '1');
    if (PlatformConfig.platform !== PF_ANDROID || isPermitted) return false;
    // The shell's answer goes on with this login.
    SdkData.me.loginType = loginType;
    storage.set(GlobalConfig.LAST_LOGIN_IN_TYPE, loginType);
    ModuleMgr.me.openLoginModule(ModuleId.StoragePrivacyTipModel);
    return true;
  }
}
