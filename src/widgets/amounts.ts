import { Mgr } from '../core/session/locator/mgr';
import { MainCmd } from '../core/ui/notify/names';
import type { BaseRender } from '../core/ui/screen/baseRender';

/** Shows how much the player has of a thing, for as long as the screen is open. */
export function showAmount(screen: BaseRender, label: { text: string }, itemId: number): void {
  const draw = () => {
    label.text = String(Mgr.data.getItemCount(itemId));
  };
  screen.listen(MainCmd.AMOUNT_UPDATE, draw);
  draw();
}
