/*
 * Describes the StealRecordModule screen, made from stealRecordView in the stealrecord package and
 * run by StealRecordMediator; the records feature imports it on demand.
 */
import type { Feature } from '../../session/feature';
import { ModuleId } from '../../ui/screen/moduleId';
import { defineScreen } from '../../ui/screen/screen';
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
