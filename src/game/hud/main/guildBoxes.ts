import { ActAndFunType } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { renderSaveLab } from '../../../widgets/render/fit';
import type { GuildMatchTaskInfo } from '../../guild/league/leagueTask';
import type { UI_main } from './ui';

/** The last line of the guild's chat, and the player's task in the guild league. */
export class GuildBoxes {
  /** Senders whose name was asked for; one who left the guild has none. */
  private readonly asked = new Set<number>();

  constructor(private readonly ui: UI_main['buttom']) {}

  updateChat(): void {
    const { chatBox } = this.ui;
    chatBox.visible = Mgr.data.User.isJoinGuild;
    if (!chatBox.visible) return;
    const last = Mgr.data.Guild.chat.chats.at(-1);
    if (!last) {
      chatBox.desLab.text = '';
      return;
    }
    const sender = Mgr.data.Main.getPlayer(last.id);
    if (sender) renderSaveLab(chatBox.desLab, `${sender.name}:${last.content}`, 270);
    else if (!this.asked.has(last.id)) {
      this.asked.add(last.id);
      controllers.guild.getMemberList?.();
    }
  }

  /** The player's task in the league's battle, or how many he may still take. Battles begin and end, and tasks run out. */
  updateTask(): void {
    const { taskBox } = this.ui;
    const { info, league } = Mgr.data.Guild;
    const isFighting = Mgr.data.User.isJoinGuild && info.rank > 0 && this.isBattle();
    const task = league.getMatchTask(league.MatchSelfInfo.taskIndex);
    taskBox.visible = isFighting && (!!task?.isActive || league.matchLeftTimes > 0);
    if (!isFighting) return;
    if (task?.isActive) this.showTask(task);
    else this.showOffer();
  }

  private showTask(task: GuildMatchTaskInfo): void {
    const { taskBox } = this.ui;
    const { description } = Mgr.cfg.row('GuildCompetitionTask', task.taskId) ?? { description: '' };
    const progress = `${task.finishCount}/${task.count}`;
    taskBox.status.selectedIndex = task.isComplete ? 1 : 0;
    taskBox.goLab.text = clientText(Words.goToLeagueTask);
    taskBox.desLab.text = clientText(description, progress, Mgr.cfg.getItemName(task.targetId));
    taskBox.timeLab.text = TimeUtil.secondsToHMS((task.endTime - serverTime()) / 1000);
  }

  private showOffer(): void {
    const { taskBox } = this.ui;
    const { matchLeftTimes, matchMaxTimes } = Mgr.data.Guild.league;
    taskBox.status.selectedIndex = 1;
    taskBox.goLab.text = clientText(Words.acceptTask);
    taskBox.desLab.text = `${clientText(Words.leagueTasks)}(${matchLeftTimes}/${matchMaxTimes})`;
  }

  go(): void {
    const { isBattle, LoginBattle } = Mgr.data.Guild.league;
    if (Mgr.way.checkOpen(ActAndFunType.Guild) && (isBattle || LoginBattle)) {
      Mgr.module.openModule(ModuleId.GuildMatchTaskModule);
    } else this.ui.taskBox.visible = false;
  }

  /** Until the server has told the battle's times, the state at login counts. */
  private isBattle(): boolean {
    const { MatchBattleStartTime, MatchBattleEndTime, LoginBattle, isBattle } = Mgr.data.Guild.league;
    return MatchBattleStartTime === 0 && MatchBattleEndTime === 0 ? LoginBattle : isBattle;
  }
}
