import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { AnimationMediator } from './dialogs/animation';
import { CartonReMediator } from './dialogs/cartonRe';
import { FarmUnlockMediator } from './dialogs/farmUnlock';
import { TipMediator } from './dialogs/tip';

const inMain = { package: 'main', title: 'title_dadAduror2' } as const;

const screens = [
  defineScreen({ id: ModuleId.TipModule, ...inMain, component: 'tipView', autoDispose: true, mediator: TipMediator }),
  defineScreen({ id: ModuleId.AnimationModule, ...inMain, component: 'aniView', mediator: AnimationMediator }),
  defineScreen({
    id: ModuleId.CartonReModule,
    ...inMain,
    component: 'cartonReView',
    autoDispose: true,
    mediator: CartonReMediator,
  }),
  defineScreen({
    id: ModuleId.FarmUnlockModule,
    ...inMain,
    component: 'farmUnockView',
    autoDispose: true,
    mediator: FarmUnlockMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
