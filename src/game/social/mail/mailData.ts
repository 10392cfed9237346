import { ItemInfo } from '../../../core/config/itemInfo';
import type { MailInfo, S_MAIL, S_MAIL_DEL, S_MAIL_JUMP_LINK, S_MAIL_REWARD } from '../../../core/net/messages';
import { Mgr } from '../../../core/session/locator/mgr';

/** The status of a letter that was read, and of which nothing is left to take. */
export const TAKEN = 1;

/** The player's mailbox. */
export class MailData {
  mails: MailInfo[] = [];

  getMail(id: string): MailInfo | undefined {
    return this.mails.find((mail) => mail.mailId === id);
  }

  parseMail({ mailList }: S_MAIL): void {
    this.mails = mailList;
  }

  /** Grants and shows what was in the mails. */
  parseReadMail({ mailIds }: S_MAIL_REWARD): void {
    const read = mailIds.flatMap((id) => this.mails.filter((mail) => mail.mailId === id));
    for (const mail of read) mail.status = TAKEN;
    const items = read.flatMap((mail) => ItemInfo.createItemsM(mail.rewardItems));
    Mgr.data.addItems(items);
    Mgr.ani.showAlert(items, false);
  }

  parseDeleteMail({ mailIds }: S_MAIL_DEL): void {
    for (const id of mailIds) {
      const index = this.mails.findIndex((mail) => mail.mailId === id);
      if (index >= 0) this.mails.splice(index, 1);
    }
  }

  parseGoMail({ mailId }: S_MAIL_JUMP_LINK): void {
    const mail = this.getMail(mailId);
    if (mail) mail.isJumpLink = 1;
  }
}
