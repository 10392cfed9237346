import type { luckTurnHelpView } from '../../../../interface/luckturn';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { partOf } from '../../../widgets/rewards';
import { choicesOf, showChoice, showPrize } from './prizes';
import { isChoice } from './wheel';

/** What the wheel holds, and how often it stops there. */
export class LuckTurnHelpMediator extends BaseRender<Bound<typeof luckTurnHelpView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const prizes = Mgr.cfg.turnCfgs;
    for (const prize of prizes) {
      showPrize(this, ui, prize.sort, prize);
      const rate = partOf<GObject>(ui, `rateLab${prize.sort}`);
      if (rate) rate.text = `${prize.showRate}%`;
    }
    const rewards = prizes.findLast(isChoice)?.rewardItems ?? [];
    for (const [i, cell] of choicesOf(ui).entries()) showChoice(this, cell, rewards[i]);
  }
}
