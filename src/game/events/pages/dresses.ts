import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { showAmount } from '../../../widgets/amounts';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { Dress } from './lists';

// What several pages of events show besides their list.

export type Label = GObject & { text: string };
export interface Purse {
  iconLoader: GLoader;
  countLab: Label;
}

/**
 * Shows in `iconLoader` and `countLab` how much the player has of what counts on the page. The page isn't new any more
 * today: `flag` remembers that, and whoever shows its red dot is `told`.
 */
export const purse =
  (itemId: number, flag: string, told: keyof typeof MainCmd): Dress<Purse> =>
  (page, ui) => {
    renderLoader(page.textureMgr, ui.iconLoader, itemId, false);
    showAmount(page, ui.countLab, itemId);
    Mgr.local.addTodayOpen(flag);
    page.dispatch(MainCmd[told]);
  };

/** How long an event still takes, as most pages tell it. */
export const timeLeft = (seconds: number): string =>
  clientText(Words.eventTimeLeft) + TimeUtil.secondsToWordDHM(seconds);

/** Tells how long it is until the day's tasks and limits begin anew. */
export function untilMidnight(screen: BaseRender, label: Label, words: string = Words.refreshesIn): void {
  const tell = (seconds: number) => clientText(words, TimeUtil.secondsToWordHMS(seconds));
  countDown(screen, label, TimeUtil.dayZeroTime(), tell, () => untilMidnight(screen, label, words));
}

/** The same for a page that tells it in `desLab`. */
export const tellMidnight: Dress<{ desLab: Label }> = (page, { desLab }) => untilMidnight(page, desLab);
