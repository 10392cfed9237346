import type { guildMatchTaskBuyView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { CountPicker } from '../../../widgets/countPicker';
import { follow } from '../../../widgets/follow';
import { showCost } from '../../../widgets/goods';
import { canPay } from '../../../widgets/render/prices';

/** Sells further tasks of the season. */
export class GuildMatchTaskBuyTimesMediator extends BaseRender<Bound<typeof guildMatchTaskBuyView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { buyTaskLimit, buyTaskCost } = Config.MatchOther;
    const most = () => buyTaskLimit - Mgr.data.Guild.league.MatchSelfInfo.buyCount;
    const picker = new CountPicker(this, ui, most, (count) => showCost(this, ui.btn_cost, buyTaskCost[0], count));
    // Each battle sells as many anew, and what was bought last may still be on its way.
    follow(this, most, (left) => {
      ui.countLab.text = clientText(Words.purchasesLeft, `${left}/${buyTaskLimit}`);
      picker.set(picker.count);
    });
    this.addClickEvent(ui.btn_cost, () => this.buy(picker.count));
  }

  private buy(count: number): void {
    if (!canPay(Config.MatchOther.buyTaskCost, count)) return;
    controllers.guild.matchTaskBuyTimes(count);
    this.closeMe();
  }
}
