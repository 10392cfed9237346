import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { countDown } from '../../../widgets/countDown';

export const timeLeft = (seconds: number): string =>
  clientText(Words.premiumTimeLeft, TimeUtil.secondsToWordDHM(seconds));

/** How long the player still is a VIP, or that he is none. */
export function vipWords(): string {
  const seconds = (Mgr.data.User.vipTime - serverTime()) / 1000;
  return seconds > 0 ? timeLeft(seconds) : clientText(Words.notPremium);
}

/** Tells it on a label while the screen is open. */
export function showVipTime(screen: BaseRender, label: { text: string }): void {
  const { vipTime } = Mgr.data.User;
  if (vipTime > serverTime()) countDown(screen, label, vipTime, timeLeft, () => showVipTime(screen, label));
  else label.text = vipWords();
}
