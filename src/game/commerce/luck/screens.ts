import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../../core/ui/screen/screen';
import { LuckDrawMediator } from './luckDraw';
import { LuckTurnMediator } from './luckTurn';
import { LuckTurnGiftMediator } from './luckTurnGift';
import { LuckTurnHelpMediator } from './luckTurnHelp';
import { LuckTurnRecordMediator } from './luckTurnRecord';

const look = { package: 'luckturn', autoDispose: true } as const;
const screen = screensIn(look);

const screens = [
  defineScreen({
    ...look,
    id: ModuleId.LuckTurnModule,
    component: 'luckTurnView',
    title: 'title_red2',
    mediator: LuckTurnMediator,
    // It may be the last of the screens that a new level brings.
    onClosed: () => Mgr.data.User.levelUp.end(),
  }),
  screen(ModuleId.LuckTurnHelpModule, 'luckTurnHelpView', LuckTurnHelpMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.LuckTurnRecordModule, 'luckTurnRecordView', LuckTurnRecordMediator, { title: 'title_dadAduror2' }),
  screen(ModuleId.LuckTurnGiftModule, 'luckTurnGiftView', LuckTurnGiftMediator, { title: 'title_rob3' }),
  screen(ModuleId.LuckDrawModule, 'luckDrawView', LuckDrawMediator),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
