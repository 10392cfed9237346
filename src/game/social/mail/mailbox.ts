import type { mailItem, mailView } from '../../../../interface/mail';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import type { MailInfo } from '../../../core/net/messages';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { TAKEN } from './mailData';
import { senderOf, titleOf } from './words';

/** All letters, the newest first. */
export class MailMediator extends BaseRender<Bound<typeof mailView>> {
  private mails!: ItemListRender<MailInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.tipBox.visible = false;
    this.mails = this.list(ui.mailList, this.drawMail, (_cell, { mailId }: MailInfo) =>
      Mgr.module.openModule(ModuleId.MailInfoModule, mailId),
    );
    this.addClickEvent(ui.btn_left, this.clear);
    this.addClickEvent(ui.btn_right, this.claimAll);
    this.showWith(MainCmd.MAIL_UPDATE, ui.btn_left, ui.btn_right);
    this.listen(MainCmd.MAIL_UPDATE, this.update);
    controllers.main.getMailInfo();
  }

  private update(): void {
    const { mails } = Mgr.data.Main.Mail;
    mails.sort((a, b) => b.time - a.time);
    this.ui.tipBox.visible = mails.length === 0;
    this.mails.render(mails, true, false);
  }

  private drawMail(cell: Bound<typeof mailItem>, mail: MailInfo): void {
    cell.icon1.visible = cell.redPoint.visible = mail.status !== TAKEN;
    cell.icon2.visible = cell.getImg.visible = mail.status === TAKEN;
    this.textureMgr.addGLoader(cell.getImg, Paths.getWordImg('mail_yyd'));
    cell.titleLab.text = titleOf(mail);
    cell.desLab.text = senderOf(mail);
    const left = TimeUtil.secondsToPass((serverTime() - mail.delTime) / 1000);
    cell.deleteLab.text = left + clientText(Words.deleteMail);
  }

  private clear(): void {
    const read = Mgr.data.Main.Mail.mails.filter(({ status }) => status === TAKEN);
    if (read.length > 0) controllers.main.deleteMail(read.map(({ mailId }) => mailId));
  }

  /** A letter with a link is opened by hand. */
  private claimAll(): void {
    const open = Mgr.data.Main.Mail.mails.filter(({ status, link }) => status !== TAKEN && !link);
    if (open.length > 0) controllers.main.readMail(open.map(({ mailId }) => mailId));
    else Msg.promptText(Words.noMailToClaim);
  }
}
