import type { mailItem, mailView } from '../../../../interface/mail';
import { PathCenter } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { MailInfo } from './mailInfo';
import { senderOf, titleOf } from './words';

/** All letters, the newest first. */
export class MailMediator extends MainRender<Bound<typeof mailView>> {
  private mails!: ItemListRender<MailInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_352');
    ui.btn_left.text = clientText('CN_355');
    ui.btn_right.text = clientText('CN_354');
    ui.tipBox.desLab.text = clientText('CN_353');
    ui.tipBox.visible = false;
    this.mails = this.list(ui.mailList, this.drawMail, (_cell, { Id }: MailInfo) =>
      Mgr.module.openModule(ModuleId.MailInfoModule, Id),
    );
    this.addClickEvent(ui.btn_left, this.clear);
    this.addClickEvent(ui.btn_right, this.claimAll);
    this.listen(MainCmd.MAIL_UPDATE, this.update);
    this.controller.GetMailInfo();
  }

  private update(): void {
    const { Mails } = Mgr.data.Main.Mail;
    Mails.sort((a, b) => b.GetTime - a.GetTime);
    this.ui.tipBox.visible = Mails.length === 0;
    this.mails.render(Mails, true, false);
  }

  private drawMail(cell: Bound<typeof mailItem>, mail: MailInfo): void {
    cell.icon1.visible = cell.redPoint.visible = !mail.isGet;
    cell.icon2.visible = cell.getImg.visible = mail.isGet;
    this.textureMgr.addGLoader(cell.getImg, PathCenter.me.getWordImg('mail_yyd'));
    cell.titleLab.text = titleOf(mail);
    cell.desLab.text = senderOf(mail);
    const left = TimeUtil.SecondsToPass((serverTime() - mail.DeleteTime) / 1000);
    cell.deleteLab.text = left + clientText('CN_356');
  }

  private clear(): void {
    const read = Mgr.data.Main.Mail.Mails.filter(({ isGet }) => isGet);
    if (read.length > 0) this.controller.DeleteMail(read.map(({ Id }) => Id));
  }

  /** A letter with a link is opened by hand. */
  private claimAll(): void {
    const open = Mgr.data.Main.Mail.Mails.filter(({ isGet, Link }) => !isGet && !Link);
    if (open.length > 0) this.controller.ReadMail(open.map(({ Id }) => Id));
    else Msg.prompLang('CN_812');
  }
}
