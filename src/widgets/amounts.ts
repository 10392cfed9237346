import { Mgr } from '../core/session/locator/mgr';
import { MainCmd } from '../core/ui/notify/names';
import type { BaseRender } from '../core/ui/screen/baseRender';

/** Draws what goes by the player's goods, and again when he has more or less of something. */
export function followAmounts(screen: BaseRender, draw: () => void): void {
  screen.listen(MainCmd.AMOUNT_UPDATE, draw);
  draw.call(screen);
}

/** Shows how much the player has of a thing, for as long as the screen is open. */
export function showAmount(
  screen: BaseRender,
  label: { text: string },
  itemId: number,
  words: (count: number) => string = String,
): void {
  followAmounts(screen, () => {
    label.text = words(Mgr.data.getItemCount(itemId));
  });
}
