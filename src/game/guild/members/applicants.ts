import type { guildApplyItem, guildApplyView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { renderBtn } from '../../../widgets/render/fit';
import { GuildRender } from '../guildRender';
import { grants } from '../rules/positions';

const Style = { green: 1, orange: 2 };

/** Who would like to join, and whether all may. */
export class ApplicantsMediator extends GuildRender<Bound<typeof guildApplyView>> {
  private players!: ItemListRender<number>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText('CN_284');
    ui.desLab.text = clientText('CN_292');
    ui.noLab.text = clientText('CN_696');
    ui.noBox.visible = false;
    ui.stateBox.visible = grants(Mgr.cfg.row('GuildPermission', Mgr.data.Guild.MyLevel), 'joinApprove');
    this.players = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_state, () => this.controller.SetApplyAuto());
    this.listen(GuildCmd.GUILD_APPLY_LIST_UPDATE, this.draw);
    this.showState();
    this.controller.GetApplyList();
  }

  private draw(): void {
    const { ApplyList } = Mgr.data.Guild;
    this.players.render(ApplyList);
    this.ui.noBox.visible = ApplyList.length === 0;
    this.showState();
  }

  private showState(): void {
    this.ui.btn_state.yesImg.visible = Mgr.data.Guild.Info.isCheck;
  }

  private drawRow(row: Bound<typeof guildApplyItem>, id: number): void {
    const player = Mgr.data.Main.GetPlayer(id);
    showHead(this, row.head, player);
    row.nameLab.text = player?.Name ?? '';
    renderBtn(row.btn_1, clientText('CN_293'), Style.green);
    renderBtn(row.btn_2, clientText('CN_161'), Style.orange);
    this.addClickEvent(row.btn_1, () => this.admit(id));
    this.addClickEvent(row.btn_2, () => this.controller.DealApply([id], false));
  }

  private admit(id: number): void {
    const { Count, Level } = Mgr.data.Guild.Info;
    if (Count >= (Mgr.cfg.row('GuildLevel', Level)?.num ?? 0)) Msg.prompLang('CN_294');
    else this.controller.DealApply([id], true);
  }
}
