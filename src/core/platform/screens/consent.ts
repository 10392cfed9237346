import type * as idAuthentication from '../../../../interface/idAuthentication';
import type * as loading from '../../../../interface/loading';
import { storage } from '../../../engine/display/storage';
import type { Bound } from '../../../engine/toolkit/bound';
import { AssetManager } from '../../framework/assets/assetManager';
import { Paths } from '../../framework/assets/paths';
import { LoginType } from '../../framework/records/codes';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { defineScreen } from '../../ui/screen/screen';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { PlatformEnum } from '../editions/platformEnum';
import { GlobalConfig } from '../globalConfig';
import { startSdkLogin } from '../login/startSdkLogin';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { reportStep } from '../reports';
import { SDKMgr } from '../sdkMgr';

/** Which agreement the text screen shows. */
const PRIVACY = 1;
const USER = 2;

/** The player must accept both agreements before his first login. */
class ContractPopMediator extends UIRenderMediator<Bound<typeof idAuthentication.contractPop>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.btn_agree.title.text = '同意';
    ui.btn_disagree.title.text = '不同意';
    this.addClickEvent(ui.btn_agree, this.onAgreeClick);
    this.addClickEvent(ui.btn_disagree, this.onDisAgreeClick);
    this.addClickEvent(ui.user_btn, this.open, true, this, [USER]);
    this.addClickEvent(ui.privacy_btn, this.open, true, this, [PRIVACY]);
  }

  private onAgreeClick(): void {
    storage.set(GlobalConfig.IS_USER_PRIVACY, '1');
    this.closeMe();
    startSdkLogin(LoginType.HONOR);
  }

  private onDisAgreeClick(): void {
    this.closeMe();
    PlatMgr.me.exitGame();
  }

  private open(agreement: number): void {
    ModuleMgr.me.openLoginModule(ModuleId.UserPopModule, agreement);
  }
}

/** Explains why the app needs permissions, before the system asks for them. */
class StoragePrivacyTipMediator extends UIRenderMediator<Bound<typeof loading.storagePrivacyTips>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.btn_agree.title.text = '同意';
    ui.btn_disagree.title.text = '拒绝';
    this.addClickEvent(ui.btn_agree, this.onAgreeClick);
    this.addClickEvent(ui.btn_disagree, this.onDisAgreeClick);
  }

  private onAgreeClick(): void {
    reportStep('agreeStoragePrivacy', { uid: GlobalConfig.userId || undefined });
    SDKMgr.me.startPermissions({ type: '1' });
    this.closeMe();
  }

  private onDisAgreeClick(): void {
    PlatMgr.me.exitGame();
    this.closeMe();
  }
}

/** Shows one of the agreements, a paragraph to a row. */
class UserPopMediator extends UIRenderMediator<Bound<typeof idAuthentication.userPop>, number> {
  override awake(): void {
    super.awake();
    const isPrivacy = this.openData === PRIVACY;
    this.ui.titleLab.text = isPrivacy ? '游戏隐私协议' : '游戏用户协议';
    const edition = PlatformConfig.platform === PlatformEnum.PF_HONOR ? 'honor' : 'wx';
    const url = Paths.getTxtRes(`${isPrivacy ? 'privacy' : 'user'}_${edition}`);
    const rows = this.list<string, Bound<typeof idAuthentication.wdList>>(this.ui.wdlist, (row, line) => {
      row.wdTxt.text = line;
      row.height = row.wdTxt.height + 10;
    });
    const assets = AssetManager.instance;
    const show = () => {
      const file = assets.getAssetWrapper<string>(url);
      rows.render(file?.data.split('\r\n'));
      file?.dispose();
    };
    if (assets.isAssetLoaded(url)) show();
    else assets.loadAsset(url, show, this, 'text', null, () => Msg.prompt('加载失败，请稍后重试'));
  }
}

const look = { layer: 'loading', autoDispose: true } as const;
const agreements = { ...look, package: 'idAuthentication' } as const;

export const consentScreens = [
  defineScreen({ ...agreements, id: ModuleId.UserPopModule, component: 'userPop', mediator: UserPopMediator }),
  defineScreen({
    ...agreements,
    id: ModuleId.ContractPopModule,
    component: 'contractPop',
    isVital: true,
    mediator: ContractPopMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.StoragePrivacyTipModel,
    package: 'loading',
    component: 'storagePrivacyTips',
    mediator: StoragePrivacyTipMediator,
  }),
];

declare module '../../ui/screen/screen' {
  interface OpenData extends DataOf<typeof consentScreens> {}
}
