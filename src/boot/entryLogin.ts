import { EngineVersionManager } from '../core/framework/assets/engineVersionManager';
import { LogUtil } from '../core/framework/log/logUtil';
import { createNativeBridge } from '../core/platform/bridge/nativeBridge';
import { App } from '../core/platform/login/app';
import { PlatformConfig } from '../core/platform/platformConfig';
import { PlatMgr } from '../core/platform/platMgr';
import { SDKMgr } from '../core/platform/sdkMgr';
import { showDebugPanel } from '../engine/display/debugPanel';
import { pageQuery } from '../engine/display/device';
import { loader } from '../engine/display/loader';
import { stage } from '../engine/display/stage';
import { timers } from '../engine/display/timers';
import { GRoot } from '../engine/toolkit/root';
import { Engine2D } from './engine2D';

const host = globalThis as Record<string, any>;

/** The bridge has this long to tell of the device. */
const ANSWER_TIME = 20_000;

/** From the start-up configuration to the first login state. */
export class EntryLogin {
  /** Fails when the login can't begin. */
  readonly started = this.start();

  private async start(): Promise<void> {
    PlatformConfig.initConfig();
    // Hosts of mini-games bring their bridge; a native shell only offers its calls.
    if (host.nativeShell) host.sdkImpl = createNativeBridge(host.nativeShell, PlatformConfig.bridgeClass);
    const versions = EngineVersionManager.instance;
    versions.init(PlatformConfig, host.verJson);
    loader.rewrite = versions.rewrite;

    host.beforeInitEngine?.();
    await Engine2D.initEngineStage();
    host.afterInitEngine?.();

    App.me.loadGame = async () => (await import('./joinRooms')).joinRooms();
    App.me.showLoadingBg();
    LogUtil.me.log('===》》》:初始化游戏', this);
    App.sdkReport({ state: 'custom', event: 'initEngine', value: { uid: '1' } });
    if (pageQuery.debug === 'true') showDebugPanel();
    SDKMgr.me.startup();
    stage.on('graphicsLost', PlatMgr.me.comeBack, PlatMgr.me);
    stage.addChild(GRoot.inst.displayObject);
    App.initEngine();
    if (host.sdkImpl) await deviceAnswer();
    App.startup();
    // It comes while the player logs in; whoever waits for it deals with its failure.
    import('./joinRooms').catch(() => {});
  }
}

function deviceAnswer(): Promise<void> {
  return new Promise((answered, failed) => {
    const giveUp = () => failed(new Error('no device information'));
    timers.once(ANSWER_TIME, giveUp);
    SDKMgr.me.onDevice = () => {
      timers.clear(giveUp);
      answered();
    };
    SDKMgr.me.getDeviceInfo();
  });
}
