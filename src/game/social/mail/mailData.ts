import { ItemInfo } from '../../../core/config/itemInfo';
import type { S_MAIL, S_MAIL_DEL, S_MAIL_JUMP_LINK, S_MAIL_REWARD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';
import { MailInfo } from './mailInfo';

/** The player's mailbox. */
export class MailData {
  Mails: MailInfo[] = [];

  GetMail(id: string): MailInfo | undefined {
    return this.Mails.find((mail) => mail.Id === id);
  }

  parseMail({ mailList }: S_MAIL): void {
    this.Mails = mailList.map((message) => {
      const mail = new MailInfo();
      mail.setData(message);
      return mail;
    });
  }

  /** Grants and shows what was in the mails. */
  parseReadMail({ mailIds }: S_MAIL_REWARD): void {
    const read = mailIds.flatMap((id) => this.Mails.filter((mail) => mail.Id === id));
    for (const mail of read) mail.isGet = true;
    const items = read.flatMap((mail) => ItemInfo.createItemsM(mail.Rewards));
    Mgr.data.AddItems(items);
    Mgr.ani.ShowAlert(items, false);
  }

  parseDeleteMail({ mailIds }: S_MAIL_DEL): void {
    for (const id of mailIds) {
      const index = this.Mails.findIndex((mail) => mail.Id === id);
      if (index >= 0) this.Mails.splice(index, 1);
    }
  }

  parseGoMail({ mailId }: S_MAIL_JUMP_LINK): void {
    const mail = this.GetMail(mailId);
    if (mail) mail.IsGo = true;
  }
}
