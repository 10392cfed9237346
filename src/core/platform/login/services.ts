import { UIAnimation } from '../../avatar/baseAnimation';
import { MiniFsSystem } from '../../framework/assets/miniFsSystem';
import { SdkReporterIns } from '../../framework/records/sdkReporterIns';
import { type NetHost, setNetHost } from '../../net/netHost';
import { Rpc } from '../../net/rpc';
import { setServices } from '../../ui/services';
import { ButtonUtils } from '../buttonUtils';
import { coreController } from '../core';
import { showReconnect } from '../editions/basePlatform';
import { GlobalConfig } from '../globalConfig';
import { GameLoading } from '../overlays/gameLoading';
import { PlatformConfig } from '../platformConfig';
import { PlatMgr } from '../platMgr';
import { Msg } from '../prompt/msg';
import { ClientMgr } from '../service/clientMgr';
import { SoundMgr } from '../sound/soundMgr';

/** Requests that wait for a reply. The session says here how they are given free: all when the connection is lost. */
export const busyFlags = { clearAll(): void {}, answered(_requestId: number, _isRefused: boolean): void {} };

const netHost: NetHost = {
  get address() {
    return GlobalConfig.sid;
  },
  get token() {
    return GlobalConfig.token;
  },
  get version() {
    return PlatformConfig.version;
  },
  get isEntered() {
    return GlobalConfig.isEnterGame;
  },
  get isReplaced() {
    return GlobalConfig.isInstead;
  },
  get playEndTime() {
    return GlobalConfig.playEndTime;
  },
  get clockSpeed() {
    return PlatformConfig.clockSpeed;
  },
  get miniGameHost() {
    if (!MiniFsSystem.isEnable()) return 'none';
    return PlatMgr.me.platform.isIos ? 'ios' : 'other';
  },
  sign: ClientMgr.signlogin,
  prompt: Msg.prompt,
  showWaiting: () => GameLoading.me.show(),
  closeWaiting: () => GameLoading.me.close(),
  showReconnect,
  clearBusy: () => busyFlags.clearAll(),
  onAnswered: (requestId, isRefused) => busyFlags.answered(requestId, isRefused),
  onServerConnected: () => coreController()?.onServerConnected(),
};

/** Gives the lower rooms what they ask of the platform. */
export function joinServices(): void {
  setNetHost(netHost);
  setServices({
    connection: Rpc.me,
    clicks: ButtonUtils,
    playSound: (name) => SoundMgr.me.playEffect(name),
    playEffect(name, action, done, skin) {
      const player = UIAnimation.create('skel');
      player.play(action, 1, done);
      player.load(name, 'effect', skin);
      return player;
    },
    prompt: Msg.prompt,
  });
  SdkReporterIns.me.send = (record) => PlatMgr.me.reportEvent(record);
}
