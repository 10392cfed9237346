import { MiniFsSystem } from '../../framework/assets/miniFsSystem';
import type { NativeBridge } from '../bridge/nativeBridge';
import { answer } from '../bridge/sdkBridge';
import { isShellEdition, PlatformEnum } from '../editions/platformEnum';
import { JsUtil } from '../jsUtil';
import { simulatedDezudi } from './dezudi';
import { askOnPage } from './dialog';
import { simulatedFiles } from './files';
import { simulatedBridge, simulatedHost } from './miniGame';
import { type DeviceOptions, Outside } from './outside';
import { simulatedShell } from './phone';
import { simulatedWechat } from './wechat';

const page = globalThis as Record<string, any>;

/** Puts the edition's surroundings in place, as its native shell or host would before the program starts. */
export function surround(edition: string, options: DeviceOptions): Outside {
  const system = options.system ?? (edition === PlatformEnum.PF_IOS ? 'ios' : 'android');
  const outside = new Outside({ ...options, system });
  page.tt = edition === PlatformEnum.PF_TT ? simulatedDezudi(outside) : undefined;
  page.wx = edition === PlatformEnum.PF_WX ? simulatedWechat(outside) : undefined;
  if (isShellEdition(edition)) {
    page.nativeShell = simulatedShell(outside, () => page.sdkImpl as NativeBridge);
    page.sdkImpl = page.miniGameHost = undefined;
    MiniFsSystem.enableMiniFsSystem(null);
  } else {
    page.nativeShell = undefined;
    page.sdkImpl = simulatedBridge(outside);
    page.miniGameHost = simulatedHost(outside);
    MiniFsSystem.enableMiniFsSystem(simulatedFiles());
  }
  return outside;
}

/**
 * Makes the page one of the editions. Its address chooses: "platform" the edition, "os" and "app" the device and the
 * host application, "review=true" the build under review, "shareQuety" the share that led here, and "login=silent" a
 * platform that never answers the login.
 */
export function startSimulator(config: {
  platform: string;
  serverDomain: string;
  tsVersion?: number;
  tmplIds?: string[];
}): void {
  const query = (name: string) => decodeURIComponent(JsUtil.getQueryStringByName(name)) || undefined;
  config.platform = query('platform') ?? config.platform;
  // This host has one reminder less.
  if (config.platform === PlatformEnum.PF_TT) config.tmplIds = config.tmplIds?.slice(0, 3);
  surround(config.platform, {
    service: config.serverDomain,
    ask: askOnPage,
    system: query('os'),
    appName: query('app'),
    versionCode: query('review') === 'true' ? (config.tsVersion ?? 1000) : 1,
    shareQuety: query('shareQuety'),
    isSilent: query('login') === 'silent',
  });
  if (isShellEdition(config.platform)) {
    document.addEventListener('visibilitychange', () =>
      answer(document.hidden ? 'onAppPauseHandler' : 'onAppResumeHandler'),
    );
  }
}
