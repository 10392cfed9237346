import type { luckTurnGiftView } from '../../../../interface/luckturn';
import type { CfgItem } from '../../../core/config/tables/cells';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardId } from '../../../widgets/rewards';
import { choicesOf, isOwned, showChoice } from './prizes';

/** The wheel has won one of several things: the player chooses. Opened with the row of the prize. */
export class LuckTurnGiftMediator extends BaseRender<Bound<typeof luckTurnGiftView>, number> {
  private rewards: readonly CfgItem[] = [];
  /** -1 for none. */
  private chosen = -1;

  override awake(): void {
    super.awake();
    this.rewards = Mgr.cfg.row('Turntable', this.openData)?.rewardItems ?? [];
    const first = this.rewards.findIndex((reward) => !isOwned(reward));
    this.chosen = first;
    for (const [i, cell] of choicesOf(this.ui).entries()) {
      this.addClickEvent(cell, () => this.choose(i, first < 0));
    }
    this.addClickEvent(this.ui.btn_ok, () => {
      const reward = this.rewards[this.chosen];
      if (!reward) return;
      controllers.offers.getLuckTurnReward(rewardId(reward));
      super.closeMe();
    });
    this.draw();
  }

  /** Until he has chosen there is nothing to tap on the wheel behind: it asks him again when it opens next. */
  override closeMe(): void {
    super.closeMe();
    Mgr.module.closeModule(ModuleId.LuckTurnModule);
  }

  /** A card that the player has counts only when he has all of them. */
  private choose(index: number, ownsAll: boolean): void {
    const reward = this.rewards[index];
    if (!reward || (isOwned(reward) && !ownsAll)) return;
    this.chosen = index;
    this.draw();
  }

  private draw(): void {
    for (const [i, cell] of choicesOf(this.ui).entries()) showChoice(this, cell, this.rewards[i], i === this.chosen);
  }
}
