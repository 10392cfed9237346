import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FirstRechargeMediator } from './firstRecharge';

const screens = [
  defineScreen({
    id: ModuleId.FirstRechargeModule,
    package: 'firstrecharge',
    component: 'firstRechargeView',
    autoDispose: true,
    mediator: FirstRechargeMediator,
    // It may have been one of the first screens.
    onClosed: () => Mgr.startModule.checkNext(),
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
