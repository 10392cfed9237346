import type { guildMatchTaskBuyView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Bound } from '../../../engine/toolkit/bound';
import { CountPicker } from '../../../widgets/countPicker';
import { showCost } from '../../../widgets/goods';
import { canPay } from '../../../widgets/render/prices';
import { GuildRender } from '../../guild/guildRender';

/** Sells further tasks of the season. */
export class GuildMatchTaskBuyTimesMediator extends GuildRender<Bound<typeof guildMatchTaskBuyView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { buyTaskLimit, buyTaskCost } = Config.MatchOther;
    const most = buyTaskLimit - Mgr.data.Guild.league.MatchSelfInfo.buyCount;
    ui.countLab.text = clientText(Words.purchasesLeft, `${most}/${buyTaskLimit}`);
    const picker = new CountPicker(
      this,
      ui,
      () => most,
      (count) => showCost(this, ui.btn_cost, buyTaskCost[0], count),
    );
    picker.set(1);
    this.addClickEvent(ui.btn_cost, () => this.buy(picker.count));
  }

  private buy(count: number): void {
    if (!canPay(Config.MatchOther.buyTaskCost, count)) return;
    this.controller.matchTaskBuyTimes(count);
    this.closeMe();
  }
}
