import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { LuckDrawMediator } from './luckDraw';
import { LuckTurnMediator } from './luckTurn';
import { LuckTurnGiftMediator } from './luckTurnGift';
import { LuckTurnHelpMediator } from './luckTurnHelp';
import { LuckTurnRecordMediator } from './luckTurnRecord';

const look = { package: 'luckturn', autoDispose: true } as const;

const screens = [
  defineScreen({
    ...look,
    id: ModuleId.LuckTurnModule,
    component: 'luckTurnView',
    mediator: LuckTurnMediator,
    // It may be the last of the screens that a new level brings.
    onClosed: () => Mgr.data.User.checkSlider(),
  }),
  defineScreen({
    ...look,
    id: ModuleId.LuckTurnHelpModule,
    component: 'luckTurnHelpView',
    mediator: LuckTurnHelpMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.LuckTurnRecordModule,
    component: 'luckTurnRecordView',
    mediator: LuckTurnRecordMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.LuckTurnGiftModule,
    component: 'luckTurnGiftView',
    mediator: LuckTurnGiftMediator,
  }),
  defineScreen({ ...look, id: ModuleId.LuckDrawModule, component: 'luckDrawView', mediator: LuckDrawMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
