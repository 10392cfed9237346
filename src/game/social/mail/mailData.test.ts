import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';

it('grants what is in the mails that it knows', () => {
  new TestSession({ Item: [{ itemId: 7, type: 2001 }] });
  const { Mail } = Mgr.data.Main;
  const mails = ['a', 'b', 'b'].map((mailId) => record('MailInfo', { mailId, rewardItems: '{"7":2}' }));
  Mail.parseMail({ mailList: mails });
  Mail.parseReadMail({ mailIds: ['a', 'x'] });
  expect([Mgr.data.getItemCount(7), Mail.mails.map((mail) => mail.status)]).toEqual([2, [1, 0, 0]]);
  Mail.parseDeleteMail({ mailIds: ['b', 'x'] });
  expect(Mail.mails).toHaveLength(2);
});
