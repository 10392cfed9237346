import { Edispatch } from '../ui/notify/edispatch';
import { MainCmd } from '../ui/notify/names';
import { SDKMgr } from './sdkMgr';

/** Whoever comes back has shared: the host doesn't say. By then the screen may have closed. */
const sharing = {
  reward(): void {},
  onReturn(): void {
    Edispatch.me.off(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
    sharing.reward();
  },
};

export function shareForReward(share: object, reward: () => void): void {
  sharing.reward = reward;
  Edispatch.me.off(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
  Edispatch.me.on(MainCmd.ON_FOCUS_IN, sharing.onReturn, sharing);
  SDKMgr.me.sdkShare(share);
}
