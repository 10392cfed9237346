import type { guildApplyItem, guildApplyView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';

/** As high as the words about nobody. */
const NOBODY = 300;

/** Who would like to join, and whether all may. */
export class ApplicantsMediator extends BaseRender<Bound<typeof guildApplyView>> {
  private players!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.noBox.visible = false;
    ui.stateBox.visible = Mgr.data.Guild.may('joinApprove');
    this.players = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_state, () => controllers.guild.setApplyAuto());
    this.listen(GuildCmd.GUILD_APPLY_LIST_UPDATE, this.draw);
    this.showState();
    controllers.guild.getApplyList();
  }

  private draw(): void {
    const { ui } = this;
    const { applyList } = Mgr.data.Guild.members;
    this.players.render(applyList);
    ui.noBox.visible = applyList.length === 0;
    fitDialog(ui, ui.list, ui.list.scrollPane!.contentHeight, NOBODY);
    this.showState();
  }

  private showState(): void {
    this.ui.btn_state.yesImg.visible = Mgr.data.Guild.info.isCheck;
  }

  private drawRow(row: Bound<typeof guildApplyItem>, id: number): void {
    const player = Mgr.data.Main.getPlayer(id);
    showHead(this, row.head, player);
    row.nameLab.text = player?.name ?? '';
    renderBtn(row.btn_1, clientText(Words.agree), ButtonStyle.green);
    renderBtn(row.btn_2, clientText(Words.refuse), ButtonStyle.orange);
    this.addClickEvent(row.btn_1, () => this.admit(id));
    this.addClickEvent(row.btn_2, () => controllers.guild.dealApply([id], false));
  }

  private admit(id: number): void {
    const { count, level } = Mgr.data.Guild.info;
    if (count >= (Mgr.cfg.row('GuildLevel', level)?.num ?? 0)) Msg.promptText(Words.guildFull);
    else controllers.guild.dealApply([id], true);
  }
}
