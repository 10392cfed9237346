import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { TtiospayMediator } from './payLink';

const screens = [
  defineScreen({
    id: ModuleId.TtIospayModule,
    package: 'main',
    component: 'ttIosPayUI',
    mediator: TtiospayMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
