import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { StealRecordMediator } from './stealRecords';

export const later: Feature = {
  screens: [
    defineScreen({
      id: ModuleId.StealRecordModule,
      package: 'stealrecord',
      component: 'stealRecordView',
      title: 'title_rob',
      autoDispose: true,
      mediator: StealRecordMediator,
    }),
  ],
};
