import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { screensIn } from '../../core/ui/screen/screen';
import { AnimationMediator } from './dialogs/animation';
import { CartonReMediator } from './dialogs/cartonRe';
import { FarmUnlockMediator } from './dialogs/farmUnlock';
import { TipMediator } from './dialogs/tip';

const screen = screensIn({ package: 'main', title: 'title_dadAduror2' });

const screens = [
  screen(ModuleId.TipModule, 'tipView', TipMediator, { autoDispose: true }),
  screen(ModuleId.AnimationModule, 'aniView', AnimationMediator),
  screen(ModuleId.CartonReModule, 'cartonReView', CartonReMediator, { autoDispose: true }),
  screen(ModuleId.FarmUnlockModule, 'farmUnockView', FarmUnlockMediator, { autoDispose: true }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
