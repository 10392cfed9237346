/*
 * Runs the shared opening check over the mail screens; the entry for MailInfoModule first puts a
 * mail into the model and returns its id.
 */
import { opensItsScreens } from '../../../test/openScreens';
import { Mgr } from '../../session/locator/mgr';
import { record } from '../../session/testSession';
import { ModuleId } from '../../ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.MailInfoModule]() {
    Mgr.data.Main.Mail.parseMail({ mailList: [record('MailInfo', { mailId: 'a', rewardItems: '{"11000001":5}' })] });
    return 'a';
  },
});
