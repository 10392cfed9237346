import type { guildMatchTaskView } from '../../../../interface/guildmatch';
import { VideoEnum } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderCostBtn } from '../../../widgets/render/prices';
import type { GuildRender } from '../../guild/guildRender';
import type { GuildMatchTaskInfo } from '../../guild/league/leagueTask';
import { refreshCost } from '../replies';
import { showTaskIcon, taskWords } from '../words';

type Board = Bound<typeof guildMatchTaskView>;
/** What can be done with the chosen task. */
const Page = { free: 0, own: 1, ownGold: 2, done: 3, doneGold: 4, nothing: 5 } as const;
const Info = { words: 0, task: 1 } as const;

function pageOf({ Id, isGold, isComplete }: GuildMatchTaskInfo): number {
  if (Id === 0) return Page.free;
  if (Id !== Mgr.data.User.UserId) return Page.nothing;
  if (isComplete) return isGold ? Page.doneGold : Page.done;
  return isGold ? Page.ownGold : Page.own;
}

function showWords({ status, info }: Board, key: string): void {
  status.selectedIndex = Page.nothing;
  info.status.selectedIndex = Info.words;
  info.stateDes.text = clientText(key);
}

/** The lower part of the board: the chosen task, and what can be done with it. */
export function showDetail(screen: GuildRender, ui: Board, task: GuildMatchTaskInfo | undefined): void {
  const { Guild } = Mgr.data;
  ui.moneyLab.text = String(Guild.MySelfMatch.Point);
  ui.countLab.text = `${Guild.MatchLeftTimes}/${Guild.MatchMaxTimes}`;
  if (!Guild.IsBattle) {
    showWords(ui, 'CN_975');
    return;
  }
  showRefresh(screen, ui);
  if (Guild.MatchLeftTimes <= 0) showWords(ui, 'CN_914');
  else if (!task) showWords(ui, 'CN_913');
  else showTask(screen, ui, task);
}

function showTask(screen: GuildRender, { status, info }: Board, task: GuildMatchTaskInfo): void {
  status.selectedIndex = pageOf(task);
  info.status.selectedIndex = Info.task;
  showTaskIcon(screen, info.iconImg, task.TaskId, task.TargetId);
  info.rewardLab.text = String(task.RewardCount);
  info.taskDes.text = taskWords(task.TaskId, HtmlUtil.getNumText(task.FinishCount, task.Count), task.TargetId);
  const isMine = task.Id === Mgr.data.User.UserId;
  info.taskLab.text = TimeUtil.SecondsToHMS(isMine ? (task.EndTime - serverTime()) / 1000 : task.Time);
}

function showRefresh(screen: GuildRender, { btn_videoFresh, btn_fresh }: Board): void {
  const { Guild, Main } = Mgr.data;
  const left = Main.Video.getLeftVideoCount(VideoEnum.video_10);
  const limit = Mgr.cfg.row('Video', VideoEnum.video_10)?.limit ?? 0;
  btn_videoFresh.desLab.text = `${clientText('CN_130')}:${left}/${limit}`;
  btn_videoFresh.btn_video.grayed = left <= 0;
  const [price] = refreshCost(Guild.MatchFreshType - 1);
  if (price) renderLoader(screen.textureMgr, btn_fresh.btn.costIcon, Number(price.entityID), false);
  renderCostBtn(btn_fresh.btn, clientText('CN_136'));
}
