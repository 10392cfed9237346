import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { StealRecordMediator } from './stealRecords';

const screens = [
  defineScreen({
    id: ModuleId.StealRecordModule,
    package: 'stealrecord',
    component: 'stealRecordView',
    title: 'title_rob',
    autoDispose: true,
    mediator: StealRecordMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
