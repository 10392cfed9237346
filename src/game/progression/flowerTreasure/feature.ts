import { ActAndFunType, ProfileType } from '../../../core/config/ids';
import type { MainController } from '../../../core/session/controller/mainController';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { type RequestMethods, request } from '../../../core/session/requests/request';
import { MainCmd } from '../../../core/ui/notify/names';
import { GUIDE, isReached, isTaken } from './pages';

const requests = {
  getFBReward: request('C_FLOWER_TREASURE_REWARD', (type: number, indexId: number) => ({ type, indexId }), {
    oneAtATime: true,
  }),
};

const replies: Replies<MainController> = {
  S_FLOWER_TREASURE_REWARD({ type, indexId }) {
    if (type !== GUIDE) return;
    settle({ rewards: Mgr.cfg.row('FlowerTreasureGuide', indexId)?.rewardItems, show: 'dialog' });
    Mgr.data.Main.addGuideReward(indexId);
    this.dispatch(MainCmd.FLOWER_BOOK_UPDATE);
    this.dispatch(MainCmd.REDPOINT_MENU);
  },
};

/** The book that guides the player through the game, with a reward for each page. */
export const flowerTreasure: Feature = {
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [ActAndFunType.Flower_Book]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => Mgr.cfg.rows('FlowerTreasureGuide').some((page) => isReached(page) && !isTaken(page)),
    },
  },
  profile(records) {
    const { Main } = Mgr.data;
    Main.clearGuideReward();
    for (const id of records.list(ProfileType.USER_INFO_TYPE_FLOWER_TREASURE_GUIDE)) Main.addGuideReward(id);
  },
  later: () => import('./screens'),
};

declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
