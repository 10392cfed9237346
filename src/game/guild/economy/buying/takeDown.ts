import type { guildBuyDownView } from '../../../../../interface/guild';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { type CellRow, collected, termsOf, worthOf } from './wish';

/** The guild may stop asking for a flower before it has all of them. */
export class GuildBuyDownMediator extends BaseRender<Bound<typeof guildBuyDownView>, CellRow> {
  override awake(): void {
    super.awake();
    const { ui, openData } = this;
    this.addClickEvent(ui.btn_cancel, this.closeMe);
    this.addClickEvent(ui.btn_sure, () => {
      const request = Mgr.data.Guild.buying.requestIn(openData.id);
      if (!request) {
        Msg.promptText(Words.requestWithdrawn);
        return;
      }
      controllers.guild.buyListDown(openData.id, request.itemId);
      this.closeMe();
    });
    this.listen(GuildCmd.GUILD_BUY_UPDATE, this.update);
    this.update();
  }

  private update(): void {
    const { ui } = this;
    const request = Mgr.data.Guild.buying.requestIn(this.openData.id);
    if (!request) return;
    ui.numLab.text = clientText(Words.askWithdrawRequest, collected(request));
    ui.desLab.text = clientText(
      Words.withdrawalRefund,
      worthOf(termsOf(request.itemId)?.guildRewardItems, request.shelfCount),
    );
  }
}
