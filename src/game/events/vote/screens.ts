import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { WeekendPkRecordMediator } from './record';
import { WeekendPkMediator } from './vote';

const look = { package: 'activity', autoDispose: true } as const;

const screens = [
  defineScreen({
    ...look,
    id: ModuleId.WeekendPkModule,
    component: 'weekendPKView',
    title: 'title_dadAduror1',
    mediator: WeekendPkMediator,
  }),
  defineScreen({
    ...look,
    id: ModuleId.WeekendPkRecordModule,
    component: 'weekendRecordView',
    title: 'title_dadAduror2',
    mediator: WeekendPkRecordMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
