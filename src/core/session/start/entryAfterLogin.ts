import { Config } from '../../config/constants';
import { GARDEN } from '../../config/mapIds';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { S_GAME_INFO } from '../../net/messages';
import { ProtoMap } from '../../net/protoMap';
import type { GameEntry } from '../../platform/login/app';
import { PlatformConfig } from '../../platform/platformConfig';
import { TA_ReportEvent, TA_UserReport_Type } from '../../platform/reports';
import { DataMgr } from '../../ui/mvc/dataMgr';
import { MessageMgr } from '../../ui/prompt/messageMgr';
import { ModuleId } from '../../ui/screen/moduleId';
import { features, joinControllers } from '../features';
import { DataCenter } from '../locator/dataCenter';
import { Mgr } from '../locator/mgr';
import { LaterFeatures } from './laterFeatures';

/** Turns a finished login into the running game. */
export class EntryAfterLogin implements GameEntry {
  private isPrepared = false;

  prepare(): void {
    if (this.isPrepared) return;
    this.isPrepared = true;
    console.log('【***********启动业务逻辑************】');
    ProtoMap.me.register();
    Mgr.startup();
    DataCenter.me.registerCore();
    for (const feature of features) joinControllers(feature);
    Config.startup(Mgr.cfg, {
      platform: PlatformConfig.platform,
      isIos: Mgr.plat.platform.isIos,
      isNovelapp: (Mgr.plat.platform as { isNovelapp?: boolean }).isNovelapp ?? false,
      extendsParams: PlatformConfig.extendsParams as string | string[],
    });
    MessageMgr.me.startup();
    const snapshot: S_GAME_INFO = DataMgr.me.loginProtos;
    DataMgr.me.loginProtos = null;
    for (const feature of features) feature.login?.(snapshot);
    LaterFeatures.me.expect(snapshot);
    Mgr.way.updateActivity();
    Mgr.task.startup();
    for (const feature of features) feature.start?.();
    Mgr.scene.initMap();
  }

  setup(): void {
    this.prepare();
    Mgr.scene.load(GARDEN);
    Mgr.sceneView.updateFarms();
    Mgr.sceneView.updateTechFarms();
    // Also when the line has broken meanwhile: it comes back.
    Mgr.module.openLoginModule(ModuleId.MainModule);
    const report = SdkReporterIns.me;
    const now = TimeUtil.format(new Date(serverTime()));
    report.reportAnalytics_User(TA_UserReport_Type.userSet, TA_ReportEvent.last_login_time, now);
    report.reportAnalytics_User(TA_UserReport_Type.userSetOnce, TA_ReportEvent.channel, Mgr.plat.platform.channel);
  }
}
