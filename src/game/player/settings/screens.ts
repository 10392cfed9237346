import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { DailyRecordMediator } from './dailyRecord';
import { GmMediator } from './debugConsole';
import { SettingMediator } from './deviceSettings';
import { CodeMediator } from './giftCode';
import { NoticeMediator } from './notice';
import { RenameMediator } from './rename';

const inMain = { package: 'main', autoDispose: true } as const;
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
  defineScreen({
    id: ModuleId.SettingModule,
    ...inMain,
    component: 'settingView',
    title: TITLE,
    mediator: SettingMediator,
  }),
  defineScreen({
    id: ModuleId.DailyRecordModule,
    ...inMain,
    component: 'dailyRecordView',
    title: TITLE,
    mediator: DailyRecordMediator,
  }),
  defineScreen({
    id: ModuleId.RenameModule,
    package: 'personalinfo',
    component: 'renameView',
    autoDispose: true,
    mediator: RenameMediator,
  }),
  defineScreen({ id: ModuleId.CodeModule, ...inMain, component: 'codeExchangeView', mediator: CodeMediator }),
  defineScreen({ id: ModuleId.GmModule, package: 'main', component: 'gmView', mediator: GmMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
