import type { guildMemberLevelSettingView, guildMemberSetView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderSaveLab } from '../../../widgets/render/fit';
import { Naming } from '../membership/naming';
import type { MemberInfo } from '../model/memberInfo';
import { defaultTitle, marked, positionTitle } from '../model/titles';
import { GuildMemberType } from '../rules/positions';
import { closeWith } from './memberRow';

const { SubLeader, EliteMember, Member } = GuildMemberType;

/** Gives a member another position. */
export class MemberSetMediator extends BaseRender<Bound<typeof guildMemberSetView>, MemberInfo> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { Guild } = Mgr.data;
    const count = (position: number) => Guild.members.levelCount.get(position) ?? 0;
    const rows = [
      [SubLeader, ui.nameLab_1, ui.btn_1, ui.countLab_1],
      [EliteMember, ui.nameLab_2, ui.btn_2, ui.countLab_2],
      [Member, ui.nameLab_3, ui.btn_3, undefined],
    ] as const;
    ui.titleLab.text = clientText(Words.changePosition);
    for (const [position, name, button] of rows) {
      const isOff = position === Guild.myLevel || position === this.openData.level;
      name.text = positionTitle(position);
      button.text = clientText(Words.appoint);
      button.grayed = isOff;
      button.touchable = !isOff;
      this.addClickEvent(button, () => this.choose(position, count(position)));
    }
    const showCounts = () => {
      for (const [position, , , label] of rows)
        if (label) label.text = `${count(position)}/${Guild.members.mostOf(position)}`;
    };
    this.listen(GuildCmd.GUILD_MEMBER_UPDATE, showCounts);
    showCounts();
    closeWith(this, this.openData);
  }

  private choose(position: number, held: number): void {
    const { members } = Mgr.data.Guild;
    if (held >= members.mostOf(position)) Msg.promptText(Words.positionFull, marked(positionTitle(position)));
    else controllers.guild.changeMember(this.openData.id, position);
  }
}

const TITLE_WIDTH = 160;

/** The guild's own names for its positions. */
export class TitlesMediator extends BaseRender<Bound<typeof guildMemberLevelSettingView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.titleLab.text = clientText(Words.positionNames);
    for (const position of [1, 2, 3, 4] as const) {
      const button = ui[`btn_${position}`];
      ui[`desLab_${position}`].text = defaultTitle(position);
      button.text = clientText(Words.rename);
      this.addClickEvent(button, () =>
        Mgr.module.openModule(ModuleId.GuildCreateAndRenameModule, [Naming.position, position]),
      );
    }
    this.listen(GuildCmd.GUILD_LEVEL_NAME_UPDATE, this.draw);
    this.draw();
  }

  private draw(): void {
    for (const position of [1, 2, 3, 4] as const) {
      renderSaveLab(this.ui[`nameLab_${position}`], positionTitle(position), TITLE_WIDTH);
    }
  }
}
