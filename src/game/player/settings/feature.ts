import { ActAndFunType } from '../../../core/config/ids';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import type { MainController } from '../../../core/session/controller/mainController';
import { isNewToday } from '../../../core/session/dots';
import type { Feature } from '../../../core/session/feature';
import { settle } from '../../../core/session/items/settle';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Replies } from '../../../core/session/replies/replies';
import { question, type RequestMethods, request } from '../../../core/session/requests/request';
import { TodayOpenType } from '../../../core/session/settings/names';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { DailyRecordData } from './dailyRecordData';

const requests = {
  getRecord: question('C_RECORD'),
  codeExchange: request('C_GIFT_CODE_V2', (giftCode: string) => ({ giftCode })),
};

const replies: Replies<MainController> = {
  S_RECORD(reply) {
    Mgr.data.Main.DailyRecord.parseRecords(reply);
    this.dispatch(MainCmd.DAILY_RECORD_UPDATE);
  },

  S_GIFT_CODE_V2({ rewardItems }) {
    if (rewardItems.size > 0) settle({ rewards: rewardItems, show: 'fly' });
  },
};

/** The device's settings, the notices, gift codes, and the record of the last days. */
export const settings: Feature = {
  models: { DailyRecord: () => new DailyRecordData() },
  requests: { MainController: requests },
  replies: { MainController: replies },
  iconDots: {
    [ActAndFunType.Daily_Record]: {
      on: [MainCmd.REDPOINT_MENU],
      isDue: () => isNewToday(TodayOpenType.DAILY_RECORD) && Mgr.way.checkOpen(ActAndFunType.Daily_Record),
    },
  },
  greetings: [
    {
      place: 10,
      module: ModuleId.NoticeModule,
      isDue: () =>
        Mgr.way.checkOpen(ActAndFunType.Notice) && isNewToday(TodayOpenType.NOTICE) && PlatformConfig.isShowNotice,
    },
  ],
  later: () => import('./screens'),
};

declare module '../../../core/session/models/mainData' {
  interface Models {
    DailyRecord: DailyRecordData;
  }
}
declare module '../../../core/session/controller/controllers' {
  interface MainRequests extends RequestMethods<typeof requests> {}
}
