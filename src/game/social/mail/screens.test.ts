import { opensItsScreens } from '../../../../test/openScreens';
import { record } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { later } from './screens';

opensItsScreens(later.screens!, {
  [ModuleId.MailInfoModule]() {
    Mgr.data.Main.Mail.parseMail({ mailList: [record('MailInfo', { mailId: 'a', rewardItems: '{"11000001":5}' })] });
    return 'a';
  },
});
