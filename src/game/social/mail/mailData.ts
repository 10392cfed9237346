import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_MAIL, S_MAIL_DEL, S_MAIL_JUMP_LINK, S_MAIL_REWARD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { MailInfo } from './mailInfo';

/** The player's mailbox. */
export class MailData {
  mails: MailInfo[] = [];

  getMail(id: string): MailInfo | undefined {
    return this.mails.find((mail) => mail.id === id);
  }

  parseMail({ mailList }: S_MAIL): void {
    this.mails = mailList.map((message) => {
      const mail = new MailInfo();
      mail.setData(message);
      return mail;
    });
  }

  /** Grants and shows what was in the mails. */
  parseReadMail({ mailIds }: S_MAIL_REWARD): void {
    const read = mailIds.flatMap((id) => this.mails.filter((mail) => mail.id === id));
    for (const mail of read) mail.isGet = true;
    const items = read.flatMap((mail) => ItemInfo.createItemsM(mail.rewards));
    Mgr.data.addItems(items);
    Mgr.ani.showAlert(items, false);
  }

  parseDeleteMail({ mailIds }: S_MAIL_DEL): void {
    for (const id of mailIds) {
      const index = this.mails.findIndex((mail) => mail.id === id);
      if (index >= 0) this.mails.splice(index, 1);
    }
  }

  parseGoMail({ mailId }: S_MAIL_JUMP_LINK): void {
    const mail = this.getMail(mailId);
    if (mail) mail.isGo = true;
  }
}
