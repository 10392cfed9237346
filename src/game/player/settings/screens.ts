import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { DailyRecordMediator } from './dailyRecord';
import { GmMediator } from './debugConsole';
import { SettingMediator } from './deviceSettings';
import { CodeMediator } from './giftCode';
import { NoticeMediator } from './notice';
import { RenameMediator } from './rename';

const screen = screensIn({ package: 'main', autoDispose: true });
const TITLE = 'title_dadAduror2';

const screens = [
  defineScreen({
    id: ModuleId.NoticeModule,
    package: 'notice',
    component: 'noticeView',
    background: 'noticeBg.png',
    autoDispose: true,
    mediator: NoticeMediator,
    onClosed: () => Mgr.startModule.checkNext(),
  }),
  screen(ModuleId.SettingModule, 'settingView', SettingMediator, { title: TITLE }),
  screen(ModuleId.DailyRecordModule, 'dailyRecordView', DailyRecordMediator, { title: TITLE }),
  defineScreen({
    id: ModuleId.RenameModule,
    package: 'personalinfo',
    component: 'renameView',
    autoDispose: true,
    mediator: RenameMediator,
  }),
  screen(ModuleId.CodeModule, 'codeExchangeView', CodeMediator),
  defineScreen({ id: ModuleId.GmModule, package: 'main', component: 'gmView', mediator: GmMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
