import type { Feature } from '../../core/session/feature';
import { Mgr } from '../../core/session/locator/mgr';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen, screensIn } from '../../core/ui/screen/screen';
import { FlowerMakerMediator } from './flowerMaker';
import { FlowerMakerInputMediator } from './flowerMakerInput';
import { FlowerMakerShowMediator } from './flowerMakerShow';
import { FlowerSoldMediator } from './flowerSold';

const made = { package: 'flowermaker', autoDispose: true } as const;
const screen = screensIn(made);

const screens = [
  defineScreen({
    id: ModuleId.FlowerMakerModule,
    ...made,
    component: 'flowerMakerView',
    title: 'title_dadAduror1',
    mediator: FlowerMakerMediator,
    // The customer who sent the player here waits until he is back.
    onOpened: () => Mgr.module.closeModule(ModuleId.OrderNPCModule),
  }),
  screen(ModuleId.FlowerMakerInputModule, 'flowerMakerInputView', FlowerMakerInputMediator, {
    title: 'title_dadAduror2',
  }),
  screen(ModuleId.FlowerMakerShowModule, 'flowerMakerShowView', FlowerMakerShowMediator),
  screen(ModuleId.FlowerSoldModule, 'flowerSoldView', FlowerSoldMediator, { title: 'title_dadAduror1' }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
