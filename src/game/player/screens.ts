import type { Feature } from '../../core/session/feature';
import { ModuleId } from '../../core/ui/screen/moduleId';
import { defineScreen } from '../../core/ui/screen/screen';
import { BagMediator } from './bag/bag';
import { MaterialComposeMediator } from './bag/materialCompose';
import { BindTipMediator } from './info/bindTip';
import { FlowerHallSettingMediator } from './info/flowerHallSetting';
import { PersonalInfoMediator } from './info/personalInfo';

const inInfo = { package: 'personalinfo', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.BagModule,
    package: 'main',
    component: 'bagView',
    title: 'bag_head',
    autoDispose: true,
    mediator: BagMediator,
  }),
  defineScreen({
    id: ModuleId.MaterialComposeModule,
    package: 'materialCompose',
    component: 'materialComposeView',
    title: 'title_dadAduror2',
    autoDispose: true,
    mediator: MaterialComposeMediator,
  }),
  defineScreen({
    id: ModuleId.PersonalInfoModule,
    ...inInfo,
    component: 'personalInfoView',
    title: 'title_blue',
    mediator: PersonalInfoMediator,
  }),
  defineScreen({
    id: ModuleId.FlowerHallSettingModule,
    ...inInfo,
    component: 'personalFlowerSettingView',
    title: 'title_dadAduror2',
    mediator: FlowerHallSettingMediator,
  }),
  defineScreen({
    id: ModuleId.BindTipModule,
    package: 'main',
    component: 'tipView2',
    autoDispose: true,
    mediator: BindTipMediator,
  }),
];

export const later: Feature = { screens };

declare module '../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
