import type * as idAuthentication from '../../../../interface/idAuthentication';
import type { Bound } from '../../../engine/toolkit/bound';
import { ModuleId } from '../../ui/screen/moduleId';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import { screensIn } from '../../ui/screen/screen';
import { UIRenderMediator } from '../../ui/screen/uiRenderMediator';
import { GlobalConfig } from '../globalConfig';
import { checkIdentity, checkPlayTime, readIdentity } from '../identity';
import { LoginEvent } from '../login/loginEvent';
import { PlatformConfig } from '../platformConfig';
import { Msg } from '../prompt/msg';
import { reportStep } from '../reports';
import { ClientMgr } from '../service/clientMgr';
import type { IdentityReply } from '../service/records';

const texts = {
  remindContent:
    '按照相关规定实行网络游戏用户账号实名注册制度,所有游戏用户均须使用有效身份信息进行认证，请您前往认证页面填写信息!',
  desc0: '实名认证',
  desc1:
    '你的游戏账号尚未进行实名认证，根据文化部《网络游戏管理暂行办法》的相关要求，网络游戏用户需要使用有效身份证进行实名认证。',
  txt_input_prompt1: '请填写真实的姓名',
  txt_input_prompt2: '请填写真实的身份证号码',
} as const;

/** Asks players whose identity isn't verified for their name and ID number. */
class IdVerifyMediator extends UIRenderMediator<Bound<typeof idAuthentication.VerifyEnroll>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.initialText();
    ui.quitBtn.visible = false;
    ui.yesBtn.y = 350;
    this.addClickEvent(ui.alterBtn, this.onAlter);
    this.addClickEvent(ui.goVerifyBtn, this.onSubmit);
    this.addClickEvent(ui.btn_canel, this.closeMe);
    this.addClickEvent(ui.btn_h, this.onHelpClick);
    // Only the field that is typed in, and a filled one, go without their hint.
    ui.idTxt.on('focus', () => this.showHints(!ui.nameTxt.text, false), this);
    ui.nameTxt.on('focus', () => this.showHints(false, !ui.idTxt.text), this);
  }

  private initialText(): void {
    const { ui } = this;
    for (const [name, text] of Object.entries(texts)) ui[name as keyof typeof texts].text = text;
    ui.yesBtn.title.text = '认证查询';
    ui.alterBtn.title.text = '改换身份';
    ui.goVerifyBtn.title.text = '提交认证';
  }

  private showHints(name: boolean, id: boolean): void {
    this.ui.txt_input_prompt1.visible = name;
    this.ui.txt_input_prompt2.visible = id;
  }

  private onAlter(): void {
    this.ui.idTxt.text = '';
    this.ui.nameTxt.text = '';
    this.showHints(true, true);
  }

  private onHelpClick(): void {
    ModuleMgr.me.openLoginModule(ModuleId.AntiAddHintModel);
  }

  private onSubmit(): void {
    const { idTxt, nameTxt } = this.ui;
    if (!checkIdentity(idTxt.text, nameTxt.text)) return;
    ClientMgr.ins.identityCheck(idTxt.text.trim(), nameTxt.text.trim(), (reply) => this.onChecked(reply));
  }

  private onChecked(reply?: IdentityReply): void {
    const isVerified = readIdentity(reply, '身份认证失败');
    if (isVerified === false) Msg.prompt('身份认证失败，请检查认证信息');
    if (!isVerified || !checkPlayTime(reply)) return;
    if (!PlatformConfig.isStrict) reportStep('idVerifySucess', { uid: GlobalConfig.userId || undefined });
    this.dispatch(LoginEvent.ID_CHECK_COMPLETE);
    this.closeMe();
  }
}

class IdVerifyTipMediator extends UIRenderMediator<Bound<typeof idAuthentication.VerifyBlock>> {}

class AntiAddHintMediator extends UIRenderMediator<Bound<typeof idAuthentication.AntiAddHint>> {
  override awake(): void {
    super.awake();
    this.addClickEvent(this.ui.btn_sure, this.closeMe);
  }
}

const screen = screensIn({ package: 'idAuthentication', layer: 'loading', autoDispose: true });

export const idVerifyScreens = [
  screen(ModuleId.IdVerifyModel, 'VerifyEnroll', IdVerifyMediator, { isVital: true }),
  screen(ModuleId.IdVerifyTipModel, 'VerifyBlock', IdVerifyTipMediator),
  screen(ModuleId.AntiAddHintModel, 'AntiAddHint', AntiAddHintMediator, { title: 'title_dadAduror2' }),
];

declare module '../../ui/screen/screen' {
  interface OpenData extends DataOf<typeof idVerifyScreens> {}
}
