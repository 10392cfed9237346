import { ProfileType } from '../config/ids';
import { ConfigCenter } from '../config/tableCentre';
import { GlobalConfig } from '../platform/globalConfig';
import { PlatMgr } from '../platform/platMgr';
import { Edispatch } from '../ui/notify/edispatch';
import { MainCmd } from '../ui/notify/names';
import { ModuleMgr } from '../ui/screen/moduleMgr';
import { ViewMgr } from '../ui/screen/viewMgr';
import { MainController } from './controller/mainController';
import type { Feature } from './feature';
import { DataCenter } from './locator/dataCenter';
import { Mgr } from './locator/mgr';
import { MainData } from './models/mainData';
import { BuffMgr } from './player/buffMgr';
import { UserData } from './player/userData';
import { whole } from './records/numbers';
import { accountReplies } from './replies/account';
import { accountRequests } from './requests/account';
import type { RequestMethods } from './requests/request';
import { LocalStorageMgr } from './settings/localStorageMgr';
import { GameTimer } from './start/gameTimer';
import { StartModule } from './start/startModule';

/** The player, what he owns and his settings: what all features build on. It comes first. */
export const core: Feature = {
  services: {
    plat: () => PlatMgr.me,
    module: () => ModuleMgr.me,
    cfg: () => ConfigCenter.me,
    data: () => DataCenter.me,
    local: () => LocalStorageMgr.me,
    buff: () => BuffMgr.me,
    timer: () => GameTimer.me,
    startModule: () => StartModule.me,
  },
  hubs: {
    MainData: () => new MainData(),
    UserData: () => new UserData(),
  },
  controllers: { MainController },
  requests: { MainController: accountRequests },
  replies: { MainController: accountReplies },
  profile(records) {
    const { User } = Mgr.data;
    const water = records.getValue(ProfileType.USER_INFO_TYPE_WATER);
    if (water) User.catchUpWater(whole(water.info), water.time);
    User.wechatUpdateTime = records.number(ProfileType.USER_INFO_TYPE_USER_WECHAT_CD);
    User.clearBind();
    for (const [kind, state] of records.entries(ProfileType.USER_INFO_TYPE_BIND_STATUS))
      User.addBind(kind, Number(state));
  },
  login(snapshot) {
    const { User, Main } = Mgr.data;
    const { userInfo, assets, otherParams } = snapshot;
    if (userInfo) User.setData(userInfo);
    User.diamond = assets?.diamond ?? 0;
    User.gold = assets?.gold ?? 0;
    User.uid = User.userId;
    User.setProfilePb(snapshot.profileInfoList, false);
    User.rabbitCount = otherParams?.monsterCount ?? 0;
    User.money = otherParams?.cumulativeMoney ?? 0;
    GlobalConfig.level = User.level;
    Mgr.local.startUpLater();

    Main.Bag.parseFlowersData(snapshot.flowerList);
    Main.Bag.parseItemsData(snapshot.itemList);
    Main.Bag.parseFlowerSData(snapshot.ikebaneList);
    Main.Bag.parseVaseData(snapshot.vaseList);
    Main.RedPoint.parseReds(snapshot.redDotList);
  },
  onSecond: {
    water: (now) => Mgr.data.User.refillWater(now),
    activities: (now) => Mgr.timer.isActivityDue(now) && Mgr.way.updateActivity(),
    midnight: (now) => Mgr.timer.checkMidnight(now),
    five: (now) => Mgr.timer.checkFive(now),
    vip(now) {
      const { User } = Mgr.data;
      if (now < User.vipTime || !User.isVip) return;
      User.updateVIP();
      Edispatch.me.dispatch(MainCmd.VIP_UPDATE);
    },
  },
  onMidnight: { screens: () => ViewMgr.me.startDay(), activities: () => Mgr.way.updateActivity() },
};

declare module './controller/controllers' {
  interface MainRequests extends RequestMethods<typeof accountRequests> {}
}
