import { ActAndFunType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import type { MainController } from '../../../core/session/controller/mainController';
import { isRed } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { MailData } from './mailData';

const CHINESE = 1;

const requests = {
  getMailInfo: question('C_MAIL', () => ({ lang: CHINESE })),
  readMail: request('C_MAIL_REWARD', (mailIds: string[]) => ({ mailIds }), { oneAtATime: true }),
  deleteMail: request('C_MAIL_DEL', (mailIds: string[]) => ({ mailIds })),
  goMail: request('C_MAIL_JUMP_LINK', (mailId: string) => ({ mailId })),
};

/** The mails have changed, and with them whether one waits to be claimed. */
function tell(controller: MainController): void {
  const { Mail, RedPoint } = Mgr.data.Main;
  controller.dispatch(MainCmd.MAIL_UPDATE);
  const isWaiting = Mail.mails.some(({ status }) => !status);
  RedPoint.setRedPoint(RedPointType.MAIL, isWaiting);
  controller.dispatch(MainCmd.REDPOINT_MENU);
}

const replies: Replies<MainController> = {
  S_MAIL(reply) {
    Mgr.data.Main.Mail.parseMail(reply);
    tell(this);
  },
  S_MAIL_REWARD(reply) {
    Mgr.data.Main.Mail.parseReadMail(reply);
    tell(this);
  },
  S_MAIL_DEL(reply) {
    Mgr.data.Main.Mail.parseDeleteMail(reply);
    this.dispatch(MainCmd.MAIL_UPDATE);
  },
  /** A mail with nothing to claim has been read by following its link. */
  S_MAIL_JUMP_LINK(reply) {
    const { Mail } = Mgr.data.Main;
    Mail.parseGoMail(reply);
    const mail = Mail.getMail(reply.mailId);
    if (mail) Mgr.plat.platform.gotoPage(mail.link);
    this.dispatch(MainCmd.MAIL_UPDATE);
    if (mail && ItemInfo.createItemsM(mail.rewardItems).length === 0) this.readMail([reply.mailId]);
  },
};

/** The player's mailbox. */
export const mail: Feature = {
  models: { Mail: () => new MailData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  redDots: { 4: [RedPointType.MAIL, MainCmd.REDPOINT_MENU] },
  later: () => import('./screens'),
  iconDots: { [ActAndFunType.Mail]: { on: [MainCmd.REDPOINT_MENU], isDue: () => isRed(RedPointType.MAIL) } },
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Mail: MailData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
