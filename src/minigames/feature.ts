/*
 * Registers the happy park: its model, its requests and replies on the main controller, and the
 * dot on its icon. Starting and ending a round are separate requests; the ending one carries the
 * key held in the model. The info reply is parsed into the model before its notice goes out, so
 * listeners find the new data. The declarations at the end add the model and the requests to
 * shared types.
 */
import { eventFeature } from '../events/kit/eventFeature';
import type { MainController } from '../session/controller/mainController';
import { isNewToday } from '../session/dots';
import { Mgr } from '../session/locator/mgr';
import type { Replies } from '../session/replies/replies';
import { type RequestMethods, request } from '../session/requests/request';
import { TodayOpenType } from '../session/settings/names';
import { MainCmd } from '../ui/notify/names';
import { HappyGameData } from './happyGameData';
import { park } from './plan';

const PARK_ICON = 7101;

const requests = {
  GetGameInfo: request('C_HAPPY_PARADISE_V2'),
  GameStart: request('C_HAPPY_PARADISE_GAME_START_V2', (gameId: number, level: number) => ({ gameId, level }), {
    busy: 'type_1694_1680',
  }),
  /** A game that was started ends once. */
  GameEnd: request(
    'C_HAPPY_PARADISE_GAME_END_V2',
    (gameId: number, type: number, num: number, level: number) => ({
      ...{ gameId, type, num, level },
      gameKey: Mgr.data.Main.HappyGame.GameKey,
    }),
    {
      // The key is both part of the message and the condition for sending it. Once it has been
      // cleared for one ending, another call for the same round has nothing to send.
      when: () => Mgr.data.Main.HappyGame.GameKey,
      before() {
        Mgr.data.Main.HappyGame.GameKey = '';
      },
    },
  ),
};

const replies: Replies<MainController> = {
  S_HAPPY_PARADISE_V2(reply) {
    Mgr.data.Main.HappyGame.parseInfo(reply);
    this.dispatch(MainCmd.HAPPY_GAME_UPDATE);
  },
};

/** The games of the happy park. */
export const minigames = eventFeature([{ plan: park }], {
  models: { HappyGame: () => new HappyGameData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: { [PARK_ICON]: { on: [MainCmd.REDPOINT_HAPPYGAME], isDue: () => isNewToday(TodayOpenType.HAPPY_GAME) } },
});

declare module '../session/models/mainData' {
  interface Models {
    HappyGame: HappyGameData;
  }
}
declare module '../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
