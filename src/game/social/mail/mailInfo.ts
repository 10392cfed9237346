import type { MailInfo as MailMessage } from '../../../core/net/messages';

export class MailInfo {
  id = '';
  title1 = '';
  title2 = '';
  des = '';
  /** JSON text of an object from item id to amount. */
  rewards = '';
  isGet = false;
  getTime = 0;
  deleteTime = 0;
  link = '';
  /** The link was opened. */
  isGo = false;
  /** Titles and text are keys of client texts; `type` says how `param` fills them. */
  isAuto = false;
  param = '';
  type = 0;
  /** Of the picture code. */
  code = '';

  setData(mail: MailMessage): void {
    this.id = mail.mailId;
    this.title1 = mail.title1;
    this.title2 = mail.title2;
    this.des = mail.content;
    this.rewards = mail.rewardItems;
    this.isGet = mail.status === 1;
    this.getTime = mail.time;
    this.deleteTime = mail.delTime;
    this.link = mail.link;
    this.isGo = mail.isJumpLink === 1;
    this.isAuto = mail.isAuto === 1;
    this.param = mail.params;
    this.type = mail.type;
    this.code = mail.qrcode;
  }
}
