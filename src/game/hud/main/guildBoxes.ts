import { ActAndFunType } from '../../../core/config/ids';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { renderSaveLab } from '../../../widgets/render/fit';
import type { UI_main } from './ui';

/** The last line of the guild's chat, and the player's task in the guild league. */
export class GuildBoxes {
  private timer = 0;
  /** Senders whose name was asked for; one who left the guild has none. */
  private readonly asked = new Set<number>();

  constructor(private readonly ui: UI_main['buttom']) {}

  updateChat(): void {
    const { chatBox } = this.ui;
    chatBox.visible = Mgr.data.User.IsJoinGuild;
    if (!chatBox.visible) return;
    const last = Mgr.data.Guild.Chats.at(-1);
    if (!last) {
      chatBox.desLab.text = '';
      return;
    }
    const sender = Mgr.data.Main.GetPlayer(last.Id);
    if (sender) renderSaveLab(chatBox.desLab, `${sender.Name}:${last.Content}`, 270);
    else if (!this.asked.has(last.Id)) {
      this.asked.add(last.Id);
      controllers.guild?.GetMemberList?.();
    }
  }

  updateTask(): void {
    const { taskBox } = this.ui;
    const { Guild, User } = Mgr.data;
    TimeMgr.me.removeFromSecond(this.timer);
    taskBox.visible = User.IsJoinGuild && Guild.Info.Rank > 0 && this.isBattle();
    if (!taskBox.visible) return;
    const task = Guild.GetMatchTask(Guild.MatchSelfInfo.TaskIndex);
    if (!task?.IsActive) {
      taskBox.visible = Guild.MatchLeftTimes > 0;
      taskBox.status.selectedIndex = 1;
      taskBox.goLab.text = Mgr.cfg.GetCNValue('CN_974');
      taskBox.desLab.text = `${Mgr.cfg.GetCNValue('CN_588')}(${Guild.MatchLeftTimes}/${Guild.MatchMaxTimes})`;
      return;
    }
    const { description } = Mgr.cfg.row('GuildCompetitionTask', task.TaskId) ?? { description: '' };
    const progress = `${task.FinishCount}/${task.Count}`;
    taskBox.desLab.text = Mgr.cfg.GetCNValue(description, progress, Mgr.cfg.GetItemName(task.TargetId));
    taskBox.status.selectedIndex = task.isComplete ? 1 : 0;
    taskBox.goLab.text = Mgr.cfg.GetCNValue('CN_968');
    if (task.isComplete) return;
    const showTime = () => {
      const left = task.EndTime - serverTime();
      if (left > 0) taskBox.timeLab.text = TimeUtil.SecondsToHMS(left / 1000);
      else this.updateTask();
    };
    this.timer = TimeMgr.me.addSecond(showTime, this);
    showTime();
  }

  go(): void {
    const { IsBattle, LoginBattle } = Mgr.data.Guild;
    if (Mgr.way.CheckOpen(ActAndFunType.Guild) && (IsBattle || LoginBattle)) {
      Mgr.module.openModule(ModuleId.GuildMatchTaskModule);
    } else this.ui.taskBox.visible = false;
  }

  dispose(): void {
    TimeMgr.me.removeFromSecond(this.timer);
  }

  /** Until the server has told the battle's times, the state at login counts. */
  private isBattle(): boolean {
    const { MatchBattleStartTime, MatchBattleEndTime, LoginBattle, IsBattle } = Mgr.data.Guild;
    return MatchBattleStartTime === 0 && MatchBattleEndTime === 0 ? LoginBattle : IsBattle;
  }
}
