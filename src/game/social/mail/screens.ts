import type { Feature } from '../../../core/session/feature';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { defineScreen } from '../../../core/ui/screen/screen';
import { MailInfoMediator } from './letter';
import { MailMediator } from './mailbox';

const inMail = { package: 'mail', autoDispose: true } as const;

const screens = [
  defineScreen({
    id: ModuleId.MailModule,
    ...inMail,
    component: 'mailView',
    title: 'title_rob',
    mediator: MailMediator,
  }),
  defineScreen({ id: ModuleId.MailInfoModule, ...inMail, component: 'mailInfoView', mediator: MailInfoMediator }),
];

export const later: Feature = { screens };

declare module '../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
