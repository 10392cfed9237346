import type { MailInfo as MailMessage } from '../../../core/net/messages';

export class MailInfo {
  Id = '';
  Title1 = '';
  Title2 = '';
  Des = '';
  /** JSON text of an object from item id to amount. */
  Rewards = '';
  isGet = false;
  GetTime = 0;
  DeleteTime = 0;
  Link = '';
  /** The link was opened. */
  IsGo = false;
  /** Titles and text are keys of client texts; `Type` says how `Param` fills them. */
  IsAuto = false;
  Param = '';
  Type = 0;
  /** Of the picture code. */
  Code = '';

  setData(mail: MailMessage): void {
    this.Id = mail.mailId;
    this.Title1 = mail.title1;
    this.Title2 = mail.title2;
    this.Des = mail.content;
    this.Rewards = mail.rewardItems;
    this.isGet = mail.status === 1;
    this.GetTime = mail.time;
    this.DeleteTime = mail.delTime;
    this.Link = mail.link;
    this.IsGo = mail.isJumpLink === 1;
    this.IsAuto = mail.isAuto === 1;
    this.Param = mail.params;
    this.Type = mail.type;
    this.Code = mail.qrcode;
  }
}
