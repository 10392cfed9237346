import { loader } from '../engine/loader';
import { stage } from '../engine/stage';
import { EngineVersionManager } from '../framework/assets/engineVersionManager';
import { MiniFsSystem } from '../framework/assets/miniFsSystem';
import { LogUtil } from '../framework/log/logUtil';
import { createNativeBridge } from '../platform/bridge/nativeBridge';
import { App } from '../platform/login/app';
import { PlatformConfig } from '../platform/platformConfig';
import { SDKMgr } from '../platform/sdkMgr';
import { GRoot } from '../toolkit/root';
import { Engine2D } from './engine2D';
import { joinRooms } from './joinRooms';

const host = globalThis as Record<string, any>;

/** From the start-up configuration to the first login state. */
export class EntryLogin {
  constructor() {
    void this.start();
  }

  private async start(): Promise<void> {
    joinRooms();
    PlatformConfig.initConfig();
    // Hosts of mini-games bring their bridge; a native shell only offers its calls.
    if (host.nativeShell) host.sdkImpl = createNativeBridge(host.nativeShell, PlatformConfig.bridgeClass);
    const versions = EngineVersionManager.instance;
    versions.init(PlatformConfig, host.verJson);
    loader.rewrite = versions.rewrite;

    host.beforeInitEngine?.();
    await Engine2D.initEngineStage();
    host.afterInitEngine?.();

    App.me.showLoadingBg();
    LogUtil.me.log('===》》》:初始化游戏', this);
    App.sdkReport({ state: 'custom', event: 'initEngine', value: { uid: '1' } });
    SDKMgr.me.startup();
    stage.addChild(GRoot.inst.displayObject);
    App.initEngine();
    if (host.sdkImpl) SDKMgr.me.getDeviceInfo();
    else App.startup();
    if (!MiniFsSystem.isEnable()) App.setFont(App.FONT);
  }
}
