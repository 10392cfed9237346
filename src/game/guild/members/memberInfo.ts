import type { guildMemberInfoView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { MemberInfo } from '../model/memberInfo';
import { marked, markedName, positionTitle } from '../model/titles';
import { GuildMemberType } from '../rules/positions';
import { closeWith, drawMember } from './memberRow';

/** The first button under the member, and how far the next ones lie apart. */
const FIRST = 60;
const STEP = 110;
/** From there to the end of the panel and its shadow. */
const FOOT = 92;

/** Another member, and what the player may do with him. */
export class MemberInfoMediator extends BaseRender<Bound<typeof guildMemberInfoView>, MemberInfo> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    drawMember(this, ui.info, this.openData, '');
    ui.info.icon_set.visible = false;
    this.placeButtons();
    this.addClickEvent(ui.btn_give, this.handOver);
    this.addClickEvent(ui.btn_set, () => Mgr.module.openModule(ModuleId.GuildMemberSettingModule, this.openData));
    this.addClickEvent(ui.btn_add, () => controllers.main.applyFriend([this.openData.id]));
    this.addClickEvent(ui.btn_out, this.expel);
    closeWith(this, this.openData);
  }

  private placeButtons(): void {
    const { ui, openData: target } = this;
    const { Guild } = Mgr.data;
    const buttons = [
      [ui.btn_give, Guild.myLevel === GuildMemberType.Leader],
      [ui.btn_set, Guild.may('lifting') && target.level !== GuildMemberType.Leader],
      [ui.btn_add, !Mgr.data.Main.isFriend(target.id)],
      [ui.btn_out, Guild.may('kickingPeople') && target.level > Guild.myLevel],
    ] as const;
    let count = 0;
    for (const [button, isShown] of buttons) {
      button.visible = isShown;
      if (isShown) button.y = ui.info.y + ui.info.height + FIRST + STEP * count++;
    }
    ui.status.selectedIndex = count;
    ui.bg.height = ui.info.y + ui.info.height + FIRST + STEP * count + FOOT - ui.bg.y;
  }

  private get name(): string {
    return markedName(Mgr.data.Main.getPlayer(this.openData.id)?.name ?? '');
  }

  private handOver(): void {
    const { id } = this.openData;
    if (Mgr.data.Guild.levelUp.isRising) Msg.promptText(Words.noTransferDuringUpgrade);
    else {
      const content = clientText(Words.askTransferLeadership, marked(positionTitle(GuildMemberType.Member)), this.name);
      CoreFunction.alert({ type: 0, title: '', content, okFunc: () => controllers.guild.giveTheLeader(id) });
    }
  }

  private expel(): void {
    const { id } = this.openData;
    const content = clientText(Words.askRemoveMember, this.name);
    CoreFunction.alert({ type: 0, title: '', content, okFunc: () => controllers.guild.outOfPerson(id) });
  }
}
