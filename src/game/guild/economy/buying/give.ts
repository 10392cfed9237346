import type { guildBuyCommitView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import type { CELL } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd, MainCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showReward } from '../../../../widgets/rewards';
import { collected, givesLeft, isFull, showThanks } from './wish';

/** The player gives a portion of his flowers to the guild. */
export class GuildBuyCommitMediator extends BaseRender<Bound<typeof guildBuyCommitView>, CELL> {
  override awake(): void {
    super.awake();
    const { ui, openData } = this;
    ui.titleLab.text = ui.btn_do.text = clientText(Words.submit);
    showReward(this, { iconImg: ui.iconImg }, { id: openData.itemId, count: 1 });
    showThanks(this, ui, openData.itemId);
    this.addClickEvent(ui.btn_get, () => this.request && Mgr.way.gotoFlower(openData.itemId));
    this.addClickEvent(ui.btn_do, this.give);
    this.listen(GuildCmd.GUILD_BUY_UPDATE, this.update);
    this.listen(MainCmd.AMOUNT_UPDATE, this.update);
    this.update();
  }

  /** The cell may ask for something else by now. */
  private get request(): CELL | undefined {
    const request = Mgr.data.Guild.buying.requestIn(this.openData.cellId);
    return request?.itemId === this.openData.itemId ? request : undefined;
  }

  private update(): void {
    const { ui, request } = this;
    const { acquiringNum, acquiringCommitNum } = Config.guildOtherCfg;
    if (!request) {
      this.closeMe();
      return;
    }
    ui.maxLab.text = clientText(Words.flowersReceived, collected(request));
    ui.timesLab.text = `(${givesLeft()}/${acquiringNum})`;
    ui.countLab.text = HtmlUtil.getNumText(Mgr.data.getItemCount(request.itemId), acquiringCommitNum);
  }

  private give(): void {
    const { request } = this;
    const portion = { entityID: this.openData.itemId, value: Config.guildOtherCfg.acquiringCommitNum };
    if (givesLeft() <= 0) Msg.promptText(Words.noTurnsLeftToday);
    else if (!request) Msg.promptText(Words.requestWithdrawn);
    else if (isFull(request)) Msg.promptText(Words.requestFilled);
    else if (Mgr.data.isEnough(portion, true)) controllers.guild.buyListCommit(request.cellId);
  }
}
