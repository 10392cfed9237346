import { ActAndFunType, ProfileType, TaskType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import type { MainController } from '../../../core/session/controller/mainController';
import { isNewToday } from '../../../core/session/dots';
import { eventFeature } from '../../../core/session/events/eventFeature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { forgetRefused } from '../run/roundData';
import { leaveUnknown } from '../run/unknownRound';
import { gameScreens } from './games';
import { HappyGameData } from './happyGameData';
import { park } from './plan';
import { GameType, scoreReward } from './rules';

const WORK = [TaskType.played, TaskType.finished];

/** What the result screen shows: game, won, the item of a score game and its amount, level. */
export type HappyGameResultInfo = [gameId: number, isWon: boolean, itemId: number, amount: number, level: number];

const model = () => Mgr.data.Main.HappyGame;
const options = forgetRefused(model);

const requests = {
  getGameInfo: question('C_HAPPY_PARADISE_V2'),
  gameStart: request('C_HAPPY_PARADISE_GAME_START_V2', (gameId: number, level?: number) => ({ gameId, level }), {
    oneAtATime: 'C_ACTIVITY_GAME_START',
  }),
  gameEnd: request(
    'C_HAPPY_PARADISE_GAME_END_V2',
    (gameId: number, type: number, num?: number, level?: number) => model().end({ gameId, type, num, level }),
    options,
  ),
  /** The result may have been lost on its way, or the answer: the server takes it once. */
  repeatGameEnd: request('C_HAPPY_PARADISE_GAME_END_V2', () => model().ending, options),
  getDailyRank: question('C_RANK_DAILY', (indexId: number) => ({ indexId, page: 1, rows: 100 })),
};

/** Answers what the result screen tells of the reward. The server sends the new totals. */
function countScore(gameId: number, isWon: boolean, left: number): [itemId: number, amount: number] {
  const { entityID, value } = scoreReward(Mgr.cfg.row('HappyParadiseV2', gameId)!, isWon, left);
  if (isWon) model().addSuccessTimes(gameId);
  model().addValue(gameId, Number(value));
  model().addMaxTimes(gameId);
  return [Number(entityID), Number(value)];
}

function countLevel(gameId: number, isWon: boolean, level: number): void {
  const row = Mgr.cfg.lastRow('HappyParadiseLevel', { gameId, level });
  if (isWon) model().addFinishedLevel(gameId, level);
  settle({ rewards: isWon ? row?.successItems : row?.failItems, show: 'nothing' });
}

const replies: Replies<MainController> = {
  S_HAPPY_PARADISE_V2(reply) {
    model().parseInfo(reply);
    this.dispatch(MainCmd.HAPPY_GAME_UPDATE);
  },
  S_HAPPY_PARADISE_GAME_START_V2({ gameId, gameKey, level }) {
    const row = Mgr.cfg.row('HappyParadiseV2', gameId);
    const screen = gameScreens[gameId];
    if (!row || !screen) return;
    model().gameKey = gameKey;
    this.dispatch(MainCmd.HAPPY_GAME_UPDATE);
    Mgr.module.openNamed(screen, row.gameType === GameType.score ? undefined : level);
  },
  S_HAPPY_PARADISE_GAME_END_V2({ gameId, status, num, level }) {
    const isAwaited = model().ending !== null;
    model().ending = null;
    const row = Mgr.cfg.row('HappyParadiseV2', gameId);
    if (!row) {
      // The answer to a second question, after the result has come, says nothing new.
      if (isAwaited) leaveUnknown(MainCmd.HAPPY_GAME_EXIT);
      return;
    }
    settle({ costs: row.costItems, show: 'nothing' });
    const isScore = row.gameType === GameType.score;
    const [itemId, amount] = isScore ? countScore(gameId, status, num) : [0, 0];
    if (!isScore) countLevel(gameId, status, level);
    const result: HappyGameResultInfo = [gameId, status, itemId, amount, level];
    Mgr.module.openModule(ModuleId.HappyGameResultModule, result);
    this.dispatch(MainCmd.HAPPY_GAME_UPDATE);
    for (const work of WORK) Mgr.task.addTaskValue(work, 1);
  },
  S_RANK_DAILY(reply) {
    Mgr.data.Main.parseDailyRank(reply);
    this.dispatch(MainCmd.DAILY_RANK_UPDATE);
  },
};

/** The happy park: small games, what they bring, and who plays them best. */
export const happyPark = eventFeature([{ plan: park }], {
  models: { HappyGame: () => new HappyGameData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [ActAndFunType.Happy_Game]: { on: [MainCmd.REDPOINT_HAPPYGAME], isDue: () => isNewToday(TodayOpenType.HAPPY_GAME) },
  },
  profile(records) {
    model().clearFinishedLevel();
    for (const [game, levels] of records.entries(ProfileType.USER_INFO_TYPE_HAPPY_PARADISE_LEVEL))
      if (Array.isArray(levels)) for (const level of levels) model().addFinishedLevel(Number(game), level);
  },
  onConnected: () => controllers.main.repeatGameEnd(),
  later: () => import('./screens'),
});

declare module '../../../core/session/models/mainData' {
  interface Models {
    HappyGame: HappyGameData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
