import { ItemInfo } from '../../../core/config/itemInfo';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { FlowerRankData } from './flowerRankData';
import { measures, type RankType } from './measures';

const requests = {
  getRankInfo: question('C_RANK_CYCLE', (rankType: RankType) => ({ rankType, page: 1, rows: 100 }), {
    before(rankType) {
      Mgr.data.Main.FlowerRank.asked = rankType;
    },
  }),
  getLastRank: request('C_RANK_CYCLE_LAST_WEEK_INFO'),
};

const replies: Replies<MainController> = {
  S_RANK_CYCLE(reply) {
    const { FlowerRank } = Mgr.data.Main;
    FlowerRank.parseRankData(reply);
    // The next one may have come before anybody hears of this.
    this.dispatch(MainCmd.FlowerRankUpdate, { ...FlowerRank });
  },
  /** What last week's places have brought. */
  S_RANK_CYCLE_LAST_WEEK_INFO(reply) {
    const { list, expireTime } = reply;
    const places = measures.flatMap(({ type, table }) => {
      const rank = list.get(type);
      return rank ? [Mgr.cfg.rankRow(table, rank)] : [];
    });
    for (const band of places) if (band) Mgr.data.addItems(ItemInfo.createItemsC(band.rewardItems), expireTime);
    if (places.length > 0) Mgr.module.openModule(ModuleId.FlowerRankResultModule, reply);
  },
};

/** The ranks of all players. */
export const ranks: Feature = {
  models: { FlowerRank: () => new FlowerRankData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    FlowerRank: FlowerRankData;
  }
}
declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    FlowerRankUpdate: Omit<FlowerRankData, 'parseRankData'>;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
