import type { guildMatchTaskView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { VideoEnum } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderCostBtn, renderPaid } from '../../../widgets/render/prices';
import type { GuildMatchTaskInfo } from '../../guild/league/leagueTask';
import { refreshCost } from '../../guild/league/rules';
import { showTaskIcon, taskWords } from '../words';

type Board = Bound<typeof guildMatchTaskView>;
/** What can be done with the chosen task. */
const Page = { free: 0, own: 1, ownGold: 2, done: 3, doneGold: 4, nothing: 5 } as const;
const Info = { words: 0, task: 1 } as const;

/** What was done in time can still be handed in later, but not made golden. */
function pageOf({ id, isGold, isActive, isComplete }: GuildMatchTaskInfo): number {
  if (id === 0) return Page.free;
  if (id !== Mgr.data.User.userId) return Page.nothing;
  if (isComplete) return isGold || !isActive ? Page.doneGold : Page.done;
  return isGold ? Page.ownGold : Page.own;
}

function showWords({ status, info }: Board, key: string): void {
  status.selectedIndex = Page.nothing;
  info.status.selectedIndex = Info.words;
  info.stateDes.text = clientText(key);
}

/** The lower part of the board: the chosen task, and what can be done with it. */
export function showDetail(screen: BaseRender, ui: Board, task: GuildMatchTaskInfo | undefined): void {
  const { league } = Mgr.data.Guild;
  ui.moneyLab.text = String(league.mySelfMatch.point);
  ui.countLab.text = `${league.matchLeftTimes}/${league.matchMaxTimes}`;
  if (!league.isBattle) {
    showWords(ui, Words.waitForNextLeague);
    return;
  }
  showRefresh(screen, ui);
  if (league.matchLeftTimes <= 0) showWords(ui, Words.allLeagueTasksDone);
  else if (!task) showWords(ui, Words.chooseTask);
  else showTask(screen, ui, task);
}

function showTask(screen: BaseRender, { status, info }: Board, task: GuildMatchTaskInfo): void {
  status.selectedIndex = pageOf(task);
  info.status.selectedIndex = Info.task;
  showTaskIcon(screen, info.iconImg, task.taskId, task.targetId);
  info.rewardLab.text = String(task.rewardCount);
  info.taskDes.text = taskWords(task.taskId, HtmlUtil.getNumText(task.finishCount, task.count), task.targetId);
  const isMine = task.id === Mgr.data.User.userId;
  info.taskLab.text = TimeUtil.secondsToHMS(isMine ? (task.endTime - serverTime()) / 1000 : task.time);
}

function showRefresh(screen: BaseRender, { btn_videoFresh, btn_fresh }: Board): void {
  const { Guild, Main } = Mgr.data;
  const left = Main.Video.getLeftVideoCount(VideoEnum.leagueTasks);
  const limit = Mgr.cfg.row('Video', VideoEnum.leagueTasks)?.limit ?? 0;
  btn_videoFresh.desLab.text = `${clientText(Words.refreshFree)}:${left}/${limit}`;
  btn_videoFresh.btn_video.grayed = left <= 0;
  const [price] = refreshCost(Config.MatchOther, Guild.matchFreshType - 1) ?? [];
  if (price) {
    renderLoader(screen.textureMgr, btn_fresh.btn.costIcon, Number(price.entityID), false);
    renderPaid(btn_fresh.btn, Number(price.entityID));
  }
  renderCostBtn(btn_fresh.btn, clientText(Words.refresh));
}
