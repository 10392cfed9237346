import type { Feature } from '../../core/session/feature';
import { question, type RequestMethods, request } from '../../core/session/requests/request';
import { PersonalData } from './personalData';
import { playerReplies } from './playerReplies';

const playerRequests = {
  getFlowerInfo: question('C_FLOWER_HALL'),
  flowerUnlock: request('C_FLOWER_HALL_UNLOCK', (indexId: number) => ({ indexId })),
  flowerSave: request('C_FLOWER_HALL_SAVE', (list: Map<number, number>) => ({ list })),
  compose: request('C_ITEM_COMPOSE', (itemId: number, composeId: number, num: number) => ({ composeId, itemId, num }), {
    oneAtATime: true,
  }),
};

/** The player's own page and things. */
export const player: Feature = {
  models: { Person: () => new PersonalData() },
  requests: { MainController: playerRequests },
  replies: { MainController: playerReplies },
  later: () => import('./screens'),
};

declare module '../../core/session/models/mainData' {
  interface Models {
    Person: PersonalData;
  }
}
declare module '../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof playerRequests> {}
}
