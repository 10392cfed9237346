import type * as iosLogin from '../../../../interface/iosLogin';
import { timers } from '../../../engine/display/timers';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { LogUtil } from '../../framework/log/logUtil';
import { LoginType } from '../../framework/records/codes';
import { Edispatch } from '../../ui/notify/edispatch';
import { GUIBuilder } from '../../ui/packages/guiBuilder';
import { ButtonUtils } from '../buttonUtils';
import { LoginEvent } from '../login/loginEvent';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { SdkData } from '../sdkData';
import { ClientMgr } from '../service/clientMgr';
import { AgreementRow } from './agreementRow';
import { joinHint } from './fieldHint';
import { showForm } from './form';

type UI_iosLogin = Bound<typeof iosLogin.iosLogin>;

const WRONG_PASSWORD = 1;
const RETRY = 1000;

/** The login of the build under review: by name and password, with Apple, or as a visitor. */
export class IosLoginView {
  private ui: UI_iosLogin | null = null;
  private agreement!: AgreementRow;
  private isAsking = false;
  private readonly builder = new GUIBuilder(this, this.onBuilt, undefined, () => timers.once(RETRY, this.show, this));

  show(): void {
    this.builder.enter('iosLogin');
  }

  destroy(): void {
    timers.clearAll(this);
    this.ui?.dispose();
    this.ui = null;
    this.builder.exit();
  }

  private onBuilt(): void {
    const ui = UIPackage.createObject('iosLogin', 'iosLogin') as UI_iosLogin;
    this.ui = ui;
    showForm(ui);
    this.agreement = new AgreementRow(ui.userPrivacy);
    joinHint(ui.nameTxt, ui.txt_input_prompt3);
    joinHint(ui.idTxt, ui.txt_input_prompt2);
    ButtonUtils.addClickEvent(ui.btn_login, this, this.loginByName);
    ButtonUtils.addClickEvent(ui.btn_login_ios, this, this.startSdkLogin, [LoginType.APPLE]);
    ButtonUtils.addClickEvent(ui.btn_login_visitor, this, this.startSdkLogin, [LoginType.VISITOR]);
  }

  private startSdkLogin(loginType: string): void {
    if (!this.agreement.check()) return;
    SdkData.me.loginType = loginType;
    LogUtil.me.trace(`startSdkLogin loginType=${loginType}, isBind=false`);
    PlatMgr.me.login({ loginType, isBind: false });
  }

  /** The login service keeps the password of a name from its first use, and checks it from then on. */
  private loginByName(): void {
    const account = this.ui!.nameTxt.text.trim();
    const password = this.ui!.idTxt.text.trim();
    if (!account) Msg.prompt('请输入登录账号');
    else if (!password) Msg.prompt('请输入登录密码');
    else if (this.agreement.check() && !this.isAsking) {
      this.isAsking = true;
      ClientMgr.ins.accountLogin(account, password, (reply) => {
        this.isAsking = false;
        const id = reply?.code === 0 && reply.data?.platformId;
        if (!this.ui) return;
        if (id) {
          SdkData.me.loginType = LoginType.ACCOUNT;
          SdkData.me.uid = id;
          Edispatch.me.dispatch(LoginEvent.SDK_LOGIN_COMPLETE);
        } else
          Msg.prompt(reply?.msg || (reply?.code === WRONG_PASSWORD ? '密码输入错误，请重新输入' : '登录失败，请重试'));
      });
    }
  }
}
