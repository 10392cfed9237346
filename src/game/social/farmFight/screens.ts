import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { Edispatch } from '../../../core/ui/notify/edispatch';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { FarmFightBoxMediator } from './cart';
import { FarmFightMediator } from './field';
import { FarmFightShopMediator } from './goods';
import { FarmFightLogMediator } from './log';
import { FarmFightListMediator } from './neighbours';
import { FarmFightFreshMediator } from './refresh';
import { farmFightReplies } from './replies';
import { farmFightRequests } from './requests';
import { FarmFightTipMediator } from './tip';
import { FarmFightInfoMediator } from './yard';

const farmFight = { package: 'farmfight', autoDispose: true } as const;

/** A bigger yard or one more helper can be paid now, or can't any more. */
function checkPurse(): void {
  const { FarmFighting } = Mgr.data.CommonActivity;
  if (FarmFighting.level === 0) return;
  FarmFighting.checkRedPoint();
  Edispatch.me.dispatch(MainCmd.REDPOINT_FF);
}

const screens = [
  defineScreen({
    id: ModuleId.FarmFightModule,
    ...farmFight,
    component: 'farmFightView',
    animation: 'none',
    mediator: FarmFightMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightInfoModule,
    ...farmFight,
    component: 'farmFightInfoView',
    title: 'title_ff2',
    mediator: FarmFightInfoMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightLogModule,
    ...farmFight,
    component: 'farmFightRecordView',
    title: 'title_ff3',
    mediator: FarmFightLogMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightShopModule,
    ...farmFight,
    component: 'farmFightShopView',
    title: 'title_ff5',
    mediator: FarmFightShopMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightListModule,
    ...farmFight,
    component: 'farmFightListView',
    title: 'title_ff4',
    mediator: FarmFightListMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightFreshModule,
    ...farmFight,
    component: 'farmFightFreshView',
    title: 'title_ff1',
    mediator: FarmFightFreshMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightBoxModule,
    ...farmFight,
    component: 'farmFightBoxInfoView',
    mediator: FarmFightBoxMediator,
  }),
  defineScreen({
    id: ModuleId.FarmFightTipModule,
    ...farmFight,
    component: 'farmFightTipView',
    title: 'title_ff1',
    mediator: FarmFightTipMediator,
  }),
];

export const later: Feature = {
  start: () => Edispatch.me.on(MainCmd.AMOUNT_UPDATE, checkPurse),
  requests: { CommonActivityController: farmFightRequests },
  replies: { CommonActivityController: farmFightReplies },
  screens,
};

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
