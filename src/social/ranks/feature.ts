/*
 * Asks the server for weekly and daily ranks and takes in the answers. A weekly reply goes into
 * the FlowerRank model that is registered here, a daily one to Main itself. Both are parsed before
 * their notice is dispatched, so listeners can read the new ranks from the model.
 */
import type { MainController } from '../../session/controller/mainController';
import type { Feature } from '../../session/feature';
import { Mgr } from '../../session/locator/mgr';
import type { Replies } from '../../session/replies/replies';
import { type RequestMethods, request } from '../../session/requests/request';
import { MainCmd } from '../../ui/notify/names';
import { FlowerRankData } from './flowerRankData';

/**
 * Spread into both paged requests, so they ask for the first 100 rows and no further page:
 * GetDailyRank(3) sends { indexId: 3, page: 1, rows: 100 }.
 */
const FIRST_PAGE = { page: 1, rows: 100 };

const requests = {
  GetRankInfo: request('C_RANK_CYCLE', (rankType: string) => ({ rankType, ...FIRST_PAGE })),
  GetLastRank: request('C_RANK_CYCLE_LAST_WEEK_INFO'),
  GetDailyRank: request('C_RANK_DAILY', (indexId: number) => ({ indexId, ...FIRST_PAGE })),
};

const replies: Replies<MainController> = {
  S_RANK_CYCLE(reply) {
    Mgr.data.Main.FlowerRank.parseRankData(reply);
    this.dispatch(MainCmd.FlowerRankUpdate);
  },
  S_RANK_DAILY(reply) {
    Mgr.data.Main.parseDailyRank(reply);
    this.dispatch(MainCmd.DAILY_RANK_UPDATE);
  },
};

/** The ranks of all players. */
export const ranks: Feature = {
  models: { FlowerRank: () => new FlowerRankData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
};

declare module '../../session/models/mainData' {
  interface Models {
    FlowerRank: FlowerRankData;
  }
}
/**
 * The method types are derived from the request table, so an entry added there is typed on the
 * controller without a second declaration.
 */
declare module '../../session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
