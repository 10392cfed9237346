import type { Feature } from '../../../core/session/feature';
import type { RequestMethods } from '../../../core/session/requests/request';
import { Invitations } from './invitations';
import { invitationReplies, invitationRequests } from './requests';

/** Players bring others into the game, and get something for it. */
export const invitations: Feature = {
  models: { Invitation: () => new Invitations() },
  requests: { MainController: invitationRequests },
  replies: { MainController: invitationReplies },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    Invitation: Invitations;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof invitationRequests> {}
}
