import { ActAndFunType } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { PlatformEnum } from '../../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { BindTip } from './bindTip';

/** A button under the player's page. `row` tells its pictures. */
export interface ProfileButton {
  row: number;
  tap(): void;
}

const opens = (id: number) => () => void Mgr.module.openModule(id);

const bind: ProfileButton = { row: 1173, tap: opens(ModuleId.BindModule) };
const code: ProfileButton = {
  row: 1108,
  tap() {
    if (Mgr.way.checkOpen(ActAndFunType.Code_Exchange, true)) Mgr.module.openModule(ModuleId.CodeModule);
  },
};
const notices: ProfileButton = { row: 1130, tap: opens(ModuleId.NoticeModule) };
const restart: ProfileButton = { row: 1171, tap: askRestart };
const settings: ProfileButton = { row: 1172, tap: opens(ModuleId.SettingModule) };
const subscriptions: ProfileButton = { row: 7001, tap: opens(ModuleId.SubsribeModule) };
const service: ProfileButton = { row: 1196, tap: () => Mgr.plat.platform.openCustomerService('') };

/** The buttons of this edition. */
export function functionButtons(): ProfileButton[] {
  const { platform, isTS, isOpenCustomer, isShowNotice } = PlatformConfig;
  const editions: Record<string, ProfileButton[] | undefined> = {
    [PlatformEnum.PF_WX]: isOpenCustomer ? [subscriptions, code, service] : [subscriptions, code],
    [PlatformEnum.PF_TT]: [subscriptions, code],
    [PlatformEnum.PF_IOS]: isTS ? [bind, restart] : [bind, restart, code],
    [PlatformEnum.PF_VIVO]: [code],
    [PlatformEnum.PF_HONOR]: [code],
    [PlatformEnum.PF_VONQ]: [code, restart],
  };
  return [...(editions[platform] ?? [bind, code, restart]), ...(isShowNotice ? [notices] : []), settings];
}

/** Whoever has bound no account could lose the garden with a new login. */
function askRestart(): void {
  const again = () => Mgr.plat.reloadGame();
  const isIos = PlatformConfig.platform === PlatformEnum.PF_IOS;
  const tip: BindTip = Mgr.data.User.isAnyBind
    ? {
        text: clientText(isIos ? Words.askChangeLoginWay : Words.askChangeAccount),
        left: { words: clientText(Words.cancel) },
        right: { words: clientText(Words.okay), act: again },
      }
    : {
        text: clientText(Words.unboundLoginWarning),
        left: { words: clientText(Words.loginAnyway), act: again },
        right: { words: clientText(Words.bindAccount), act: bind.tap },
      };
  Mgr.module.openModule(ModuleId.BindTipModule, tip);
}
