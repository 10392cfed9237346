import { TaskType } from '../../../core/config/ids';
import { ItemInfo } from '../../../core/config/itemInfo';
import { controllers } from '../../../core/session/controller/controllers';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { forgetRefused } from '../run/roundData';
import { leaveUnknown } from '../run/unknownRound';
import { ActGameData, WorkerData } from './actGameData';
import { actGamePlan, isGrowing } from './plan';

/** What the result screen shows. */
export type ActGameResultInfo = readonly [gameId: number, isWon: boolean];

const model = () => Mgr.data.Main.ActGame;
const options = forgetRefused(model);

const requests = {
  getActGameInfo: question('C_ACTIVITY_GAME', (activityId: number) => ({ activityId })),
  actGameStart: request('C_ACTIVITY_GAME_START', (gameId: number) => ({ gameId }), {
    oneAtATime: 'C_HAPPY_PARADISE_GAME_START_V2',
  }),
  actGameEnd: request(
    'C_ACTIVITY_GAME_END',
    (gameId: number, score: number) => model().end({ gameId, score }),
    options,
  ),
  /** The result may have been lost on its way, or the answer: the server takes it once. */
  repeatActGameEnd: request('C_ACTIVITY_GAME_END', () => model().ending, options),
  actGameCost: request('C_ACTIVITY_GAME_COST', (gameId: number, gameKey: string, type: number) => ({
    gameId,
    gameKey,
    type,
  })),
  actGameBuy: request('C_ACTIVITY_GAME_BUY', (gameId: number, num: number) => ({ gameId, num })),
};

const replies: Replies = {
  S_ACTIVITY_GAME({ activityId, items, buyNum }) {
    Mgr.data.setItems(ItemInfo.createItemsI(items));
    const game = Mgr.cfg.lastRow('ActivityGame', { activityId });
    if (game) model().setGameBuyCount(game.gameId, buyNum);
    this.dispatch(ActivityCmd.ACT_GAME_UPDATE);
  },

  S_ACTIVITY_GAME_START({ gameId, gameKey }) {
    const game = Mgr.cfg.row('ActivityGame', gameId);
    if (!game) return;
    Object.assign(model(), { gameId: gameId, gameKey: gameKey });
    settle({ costs: game.costItems });
    this.dispatch(ActivityCmd.ACT_GAME_UPDATE);
    Mgr.module.openModule(isGrowing(gameId) ? ModuleId.ActGame2048Module : ModuleId.ActGameDeleteModule, gameId);
    Mgr.task.addTaskValue(TaskType.eventPlayed, 1);
  },

  S_ACTIVITY_GAME_END({ gameId, status, score }) {
    const isAwaited = model().ending !== null;
    model().ending = null;
    const game = Mgr.cfg.row('ActivityGame', gameId);
    if (!game) {
      // The answer to a second question, after the result has come, says nothing new.
      if (isAwaited) leaveUnknown(ActivityCmd.ACT_GAME_EXIT);
      return;
    }
    model().clear();
    if (status) settle({ rewards: game.successItems, show: 'nothing' });
    if (isGrowing(gameId)) {
      const { Worker } = Mgr.data.Activity;
      Worker.max = Math.max(Worker.max, score);
      Worker.all += score;
    }
    const result: ActGameResultInfo = [gameId, status];
    Mgr.module.openModule(ModuleId.ActGameResultModule, result);
    this.dispatch(ActivityCmd.ACT_GAME_UPDATE);
  },

  S_ACTIVITY_GAME_COST(reply) {
    const game = Mgr.cfg.row('ActivityGame', reply.gameId);
    settle({ costs: game && [game.items1, game.items2, game.items3][reply.type - 1] });
    this.dispatch(ActivityCmd.ACT_GAME_COST, reply);
  },

  S_ACTIVITY_GAME_BUY({ gameId, num }) {
    const game = Mgr.cfg.row('ActivityGame', gameId);
    if (!game || !num) return;
    settle({ costs: game.spendBuy, rewards: game.costItems, times: num, show: 'fly' });
    model().addGameBuyCount(gameId, num);
    this.dispatch(ActivityCmd.ACT_GAME_BUY);
  },
};

/** The small games that go with an event: tiles in layers, and flowers that grow when two of them meet. */
export const actGames = eventFeature([{ plan: actGamePlan, models: { Worker: () => new WorkerData() } }], {
  models: { ActGame: () => new ActGameData() },
  requests: { ActivityController: requests },
  replies: { ActivityController: replies },
  onConnected: () => controllers.events.repeatActGameEnd(),
  later: () => import('./screens'),
});

declare module '../../../core/session/models/mainData' {
  interface Models {
    ActGame: ActGameData;
  }
}
declare module '../../events/activityData' {
  interface EventModels {
    Worker: WorkerData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface EventRequests extends RequestMethods<typeof requests> {}
}
