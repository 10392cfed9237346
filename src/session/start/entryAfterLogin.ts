/*
 * Takes the game from a finished login to a running garden. `setup` first registers the protocol,
 * models and controllers, then pours the login snapshot into the models, and only then starts the
 * features, the map and the main screen, which work on that data. `initScene` is a separate entry
 * point that puts the map's object into `Mgr`. Other code joins in through `sessionStarts` and
 * `createScene`, and both have to be filled before they are used here.
 */
import { Config } from '../../config/constants';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { S_GAME_INFO } from '../../net/messages';
import { ProtoMap } from '../../net/protoMap';
import { GlobalConfig } from '../../platform/globalConfig';
import type { GameEntry } from '../../platform/login/app';
import { PlatformConfig } from '../../platform/platformConfig';
import { TA_ReportEvent, TA_UserReport_Type } from '../../platform/reports';
import { DataMgr } from '../../ui/mvc/dataMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { ControllerCenter } from '../locator/controllerCenter';
import { DataCenter } from '../locator/dataCenter';
import { Mgr } from '../locator/mgr';
import { StartModule } from './startModule';

/**
 * The map that `setup` loads first.
 */
const GARDEN = 101;
/** Kinds of goods whose purchases are counted. */
const PAID_GOODS = 1;
/**
 * Keeps the limits of the optional gift packages apart from those of `PAID_GOODS`; both go through
 * `parsePayLimit`.
 */
const CHOSEN_GOODS = 6;

/** What features start when the session does, in the order of their joining. */
export const sessionStarts: (() => void)[] = [];

/** Turns a finished login into the running game. */
export class EntryAfterLogin implements GameEntry {
  /** Makes the garden's map; the scene puts it here. */
  static createScene: (() => typeof Mgr.scene) | null = null;

  /**
   * Without a factory `Mgr.scene` stays as it is.
   */
  initScene(): void {
    if (EntryAfterLogin.createScene) Mgr.scene = EntryAfterLogin.createScene();
  }

  /**
   * Needs `DataMgr.me.loginProtos` to be set and works once per snapshot, since it drops the
   * snapshot after use.
   */
  setup(): void {
    console.log('【***********启动业务逻辑************】');
    ProtoMap.me.register();
    Mgr.startup();
    DataCenter.me.registerCore();
    ControllerCenter.registerCore();
    Config.startup(Mgr.cfg, {
      platform: PlatformConfig.platform,
      isIos: Mgr.plat.platform.isIos,
      isNovelapp: (Mgr.plat.platform as { isNovelapp?: boolean }).isNovelapp ?? false,
      extendsParams: PlatformConfig.extendsParams as string | string[],
    });
    // The models and the settings must be ready by now, because `pour` writes straight into
    // `Mgr.data`.
    this.pour(DataMgr.me.loginProtos);
    // The models have taken what they need. Another `setup` needs a new snapshot, as `pour` can't
    // read from null.
    DataMgr.me.loginProtos = null;
    Mgr.way.UpdateActivity();
    Mgr.data.User.setProfilePb2();
    Mgr.task.startup();
    StartModule.me.startup();
    // Features start with filled models, but before the map is set up and the main screen is
    // opened. A start that needs either of them has to wait for it.
    for (const start of sessionStarts) start();
    Mgr.scene.initMap();
    Mgr.scene.load(GARDEN);
    Mgr.sceneView.updateFarms();
    Mgr.sceneView.updateTechFarms();
    Mgr.module.openModule(ModuleId.MainModule);
    // Lets `StartModule.start` open the chain of first screens; with true it would skip the chain.
    StartModule.me.showFirst = false;
    const report = SdkReporterIns.me;
    // Taken from the server's time, not directly from the device's clock.
    const now = TimeUtil.format(new Date(serverTime()));
    report.reportAnalytics_User(TA_UserReport_Type.userSet, TA_ReportEvent.last_login_time, now);
    report.reportAnalytics_User(TA_UserReport_Type.userSetOnce, TA_ReportEvent.channel, Mgr.plat.platform.channel);
  }

  /** Fills the models. Later ones read what earlier ones have stored. */
  private pour(snapshot: S_GAME_INFO): void {
    // Two ways of treating absent data meet below. A missing record such as `flowerOrder` is
    // skipped and its model is left alone, while a missing value of `otherParams` is written as 0,
    // false or an empty collection.
    const { Main, User, Scene, Guild, CommonActivity } = Mgr.data;
    const { Bag, Order, Gift, Recharge } = Main;
    const other = snapshot.otherParams;

    // Has to come first: `UserId`, `dresses` and `Level` are read back from `User` further down.
    if (snapshot.userInfo) User.setData(snapshot.userInfo);
    User.Diamond = snapshot.assets?.diamond ?? 0;
    User.Gold = snapshot.assets?.gold ?? 0;
    User.uid = User.UserId;
    User.setProfilePb(snapshot.profileInfoList, false);
    Recharge.parsePayLimit(PAID_GOODS, snapshot.paymentLimitList);

    Bag.parseFlowersData(snapshot.flowerList);
    Bag.parseItemsData(snapshot.itemList);
    Bag.parseFlowerSData(snapshot.ikebaneList);
    Bag.parseVaseData(snapshot.vaseList);
    if (snapshot.cultivateInfo) Main.Cultivate.parseData(snapshot.cultivateInfo);
    if (snapshot.dailySignInInfo) Main.LoginReward.parseLoginData(snapshot.dailySignInInfo);

    Scene.setPB(snapshot.plantList);
    // Reads the user's model, not the snapshot, so it depends on `setData` above.
    Scene.setWearPB(User.dresses);
    if (snapshot.flowerOrder) Order.parseOrderData(snapshot.flowerOrder);
    Order.parseNPCOrderData(snapshot.customerOrderList);
    Scene.setTabelPB(snapshot.flowerbedList);
    if (snapshot.cultivateResearchInfo) Main.Technology.parseData(snapshot.cultivateResearchInfo);
    Main.Vase.parseStarInfo(snapshot.flowerStarList);

    User.rabbitCount = other?.monsterCount ?? 0;
    Main.Video.setPB(snapshot.videoList, snapshot.hourVideoList);
    User.UpdateBalloon(snapshot.hotAirBalloon);
    Gift.parseIds(snapshot.giftBuyIds);
    Gift.parseEndTimes(other?.levelGiftTimeList ?? new Map());
    User.Money = other?.cumulativeMoney ?? 0;
    Order.OrderCount = other?.flowerOrderCount ?? 0;
    if (snapshot.challengeOrder) Order.parseOrderCData(snapshot.challengeOrder);
    if (snapshot.guildCompetitionTask) Guild.parseLoginGuildTask(snapshot.guildCompetitionTask);
    Main.VideoShare.parseData(snapshot.shareList);
    // Counts one purchase per entry, so an id that is listed twice is added twice. It follows
    // `parsePayLimit` for the same kind of goods; keep that order.
    for (const id of snapshot.firstPayIds) Recharge.AddPayTimes(PAID_GOODS, id);
    Main.RedPoint.parseReds(snapshot.redDotList);

    // Copies the level out of the model for code that knows only `GlobalConfig`; before `setData`
    // it would copy an old value.
    GlobalConfig.level = User.Level;
    Mgr.local.startUpLater();
    Mgr.buff.activeTreeBuffId = other?.treeBuffId ?? 0;
    Mgr.way.isNewPlayerCompleted = other?.isComplete ?? false;
    Mgr.way.isSevenDayCompleted = other?.isCompleteSevenTarget ?? false;
    Main.Tree.status = other?.treeStatus ?? 0;
    Order.Status = other?.flowerMarketStatus ?? 0;
    Order.completeChallengeOrders = other?.challengeOrderComplete ?? [];
    CommonActivity.LuckTurn.State = other?.turntableStatus ?? 0;
    Main.Magic.parseList(snapshot.gildingVariationList);
    // The same method as for `PAID_GOODS` above, called with the other kind.
    Recharge.parsePayLimit(CHOSEN_GOODS, snapshot.optionalGiftPackageLimit);
    Recharge.initPrivilegeTime(other?.privilegeTime ?? new Map());
  }
}
