import type { guildSettingItem, guildSettingView } from '../../../../interface/guild';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { isRed } from '../../../core/session/dots';
import { Mgr } from '../../../core/session/locator/mgr';
import { RedPointType } from '../../../core/session/models/redPointData';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { RISE } from '../dots';
import { ConditionMode } from '../membership/condition';
import { Naming } from '../membership/naming';
import { GuildMemberType, type Right } from '../rules/positions';
import { isLevelUpShown, isNamedRise, levelUpRoad, Road } from './entry';

interface Entry {
  /** Its picture. */
  number: number;
  words: string;
  isShown?: boolean;
  dots?: readonly number[];
  open(): unknown;
}

/** All that a member may do about the guild, by the rights of his position. */
export class GuildSettingMediator extends BaseRender<Bound<typeof guildSettingView>> {
  private entries!: ItemListRender<Entry>;

  override awake(): void {
    super.awake();
    this.entries = this.list(this.ui.list, this.drawRow, (_row, entry: Entry) => entry.open());
    this.listen(MainCmd.REDPOINT_GUILD, this.draw);
    this.listen(GuildCmd.GUILD_UPDATE, () => !Mgr.data.User.isJoinGuild && this.closeMe());
    this.draw();
  }

  private draw(): void {
    const entries = this.all().filter(({ isShown = true }) => isShown);
    this.entries.render(entries, true, false);
  }

  private all(): Entry[] {
    const may = (right: Right) => Mgr.data.Guild.may(right);
    const { module } = Mgr;
    const words = ModuleId.GuildConditionAndNoticeModule;
    return [
      {
        number: 1,
        words: Words.guildApplications,
        isShown: may('application'),
        dots: [RedPointType.GUILD_APPLY],
        open: module.opener(ModuleId.GuildApplyModule),
      },
      {
        number: 2,
        words: Words.joiningConditions,
        open: module.opener(words, [may('requirement') ? ConditionMode.editCondition : ConditionMode.condition]),
      },
      {
        number: 3,
        words: Words.editNotice,
        isShown: may('notice'),
        open: module.opener(words, [ConditionMode.editNotice]),
      },
      this.levelUp(),
      {
        number: 5,
        words: Words.positionNames,
        isShown: may('position'),
        open: module.opener(ModuleId.GuildMemberLevelSettingModule),
      },
      {
        number: 6,
        words: Words.renameGuild,
        isShown: may('changeName'),
        open: module.opener(ModuleId.GuildCreateAndRenameModule, [Naming.guild]),
      },
      { number: 7, words: Words.leaveGuild, open: () => this.leave() },
    ];
  }

  private levelUp(): Entry {
    const { levelUp } = Mgr.data.Guild;
    return {
      number: 4,
      words: isNamedRise(levelUp) ? Words.guildUpgrading : Words.guildUpgrade,
      isShown: isLevelUpShown(levelUp),
      dots: RISE,
      open() {
        const road = levelUpRoad(Mgr.data.Guild.levelUp);
        if (road === Road.none) Msg.prompt('error');
        else
          Mgr.module.openModule(road === Road.rise ? ModuleId.GuildLevelUpRewardModule : ModuleId.GuildLevelUpModule);
      },
    };
  }

  private drawRow(row: Bound<typeof guildSettingItem>, { number, words, dots = [] }: Entry): void {
    this.textureMgr.addGLoader(row.iconImg, Paths.getGuildImg(`guild_icon_${number}`));
    row.nameLab.text = clientText(words);
    row.redPoint.visible = dots.some(isRed);
  }

  /** The last one out puts off the light. */
  private leave(): void {
    const { Guild } = Mgr.data;
    const ask = (words: string, okFunc: () => void) =>
      CoreFunction.alert({ type: 0, title: '', content: clientText(words), okFunc });
    if (Guild.myLevel !== GuildMemberType.Leader) ask(Words.askLeaveGuild, () => controllers.guild.quit());
    else if (Guild.levelUp.isRising) Msg.promptText(Words.noTransferDuringUpgrade);
    else if (Guild.info.count > 1) ask(Words.askLeaveAsLeader, () => controllers.guild.quit());
    // Somebody may join before he answers.
    else
      ask(Words.askDissolveGuild, () =>
        Guild.info.count > 1 ? controllers.guild.quit() : controllers.guild.dissolve(),
      );
  }
}
