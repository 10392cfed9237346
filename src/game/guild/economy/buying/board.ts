import type { guildBuyItem, guildBuyView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../../core/framework/text/htmlUtil';
import { Words } from '../../../../core/framework/text/words';
import type { CELL } from '../../../../core/net/messages';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showReward } from '../../../../widgets/rewards';
import { HouseRender } from '../house';
import { collected, givesLeft, isFull, showThanks } from './wish';

/** The other members give flowers too (ms). */
const ASK_AGAIN = 5000;
/** The flowers that the guild asks for: every member may give some. */
export class GuildBuyMediator extends HouseRender<Bound<typeof guildBuyView>> {
  private requests!: ItemListRender<CELL>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.btn_setting.visible = Mgr.data.Guild.may('acquiring');
    this.requests = this.list(ui.list, this.draw);
    this.addClickEvent(ui.btn_setting, this.openCells);
    this.showWith(GuildCmd.GUILD_BUY_UPDATE, ui.countLab);
    this.listen(GuildCmd.GUILD_BUY_UPDATE, this.update);
    this.update();
    controllers.guild.getBuyList();
    this.every(ASK_AGAIN, () => controllers.guild.getBuyList());
  }

  private update(): void {
    const { ui } = this;
    const { guildCellList } = Mgr.data.Guild.buying;
    const asked = [...(guildCellList?.values() ?? [])]
      .filter(({ itemId }) => itemId > 0)
      .sort((a, b) => a.cellId - b.cellId);
    this.requests.render(asked);
    ui.noBox.visible = guildCellList !== undefined && asked.length === 0;
    ui.countLab.text = clientText(
      Words.stillToSubmit,
      HtmlUtil.getNumText(givesLeft(), Config.guildOtherCfg.acquiringNum),
    );
  }

  private draw(cell: Bound<typeof guildBuyItem>, request: CELL): void {
    showReward(this, { iconImg: cell.iconImg }, { id: request.itemId, count: 1 });
    cell.countLab.text = collected(request);
    showThanks(this, cell, request.itemId);
    cell.btn_do.text = clientText(Words.submit);
    cell.btn_do.grayed = isFull(request);
    this.addClickEvent(cell.btn_do, () => {
      if (isFull(request)) Msg.promptText(Words.requestFilled);
      else if (givesLeft() <= 0) Msg.promptText(Words.noTurnsLeftToday);
      else Mgr.module.openModule(ModuleId.GuildBuyCommitModule, request);
    });
  }

  /** The way back from there leads here. */
  private openCells(): void {
    Mgr.module.closeModule(this.moduleId);
    Mgr.module.openModule(ModuleId.GuildBuySettingModule);
  }
}
