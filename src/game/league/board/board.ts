import type { guildMatchTaskView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { FixedItemId, VideoEnum } from '../../../core/config/ids';
import { clientText, itemName } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { reportVideo } from '../../../core/platform/reports';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import { follow } from '../../../widgets/follow';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay, renderCostBtn } from '../../../widgets/render/prices';
import type { GuildMatchTaskInfo } from '../../guild/league/leagueTask';
import { refreshCost } from '../../guild/league/rules';
import { followBattle } from '../season/nextBattle';
import { ask, battleLeft } from '../words';
import { showDetail } from './detail';
import { drawTile, type Tile } from './tile';

const VIDEO = { id: VideoEnum.leagueTasks, kind: '社团竞赛' };
const COLUMNS = 3;
const CELL = { width: 217, height: 234 };
/** Tiles come one a frame, so that a large board doesn't hold up the screen. */
const FRAME = 33;

const red = (words: string | number) => HtmlUtil.getColorText(words, TextColor.Red);

/** The tasks that all members of the guild share during a battle. Each does one at a time. */
export class GuildMatchTaskMediator extends BaseRender<Bound<typeof guildMatchTaskView>> {
  /** The chosen place; 0 for none. */
  private chosen = 0;
  private readonly tiles = new Map<number, Tile>();
  /** Places that have no tile yet. */
  private waiting: number[] = [];

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    this.chosen = 0;
    this.waiting = [];
    this.onRelease(() => this.clearTiles());
    this.fillWords();
    renderLoader(textureMgr, ui.moneyIcon, FixedItemId.GuildMatchPoint);
    renderLoader(textureMgr, ui.info.rewardIcon, FixedItemId.LeagueCoin);
    textureMgr.addPanelBg(ui.info.lineLoader, 'line_bg.png');
    this.bind();
    this.listen(GuildCmd.GUILD_MATCH_TASK_INFO, this.layOut);
    this.listen(GuildCmd.GUILD_MATCH_TASK_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_MATCH_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_MATCH_TASK_FRESH_SET, this.draw);
    this.listen(GuildCmd.GUILD_UPDATE, this.draw);
    this.every(FRAME, this.addTile);
    this.every(1000, this.showTime);
    followBattle(this);
    this.showTime();
    // It may end while the board is open, and right after the login nobody may know yet that it runs.
    follow(this, () => Mgr.data.Guild.league.isBattle, this.draw);
    reportVideo('show', { ...VIDEO, name: '视频刷新' });
    controllers.guild.getMatchTaskInfo();
  }

  private fillWords(): void {
    const { ui } = this;
    ui.btn_level1.text = ui.btn_level2.text = clientText(Words.upgrade);
    renderCostBtn(ui.btn_videoFresh.btn_video, clientText(Words.freeByVideo));
  }

  private bind(): void {
    const { ui } = this;
    const opens = (id: number) => () => Mgr.module.openModule(id);
    this.addClickEvent(ui.btn_accept, this.accept);
    this.addClickEvent(ui.btn_commit, this.handIn);
    this.addClickEvent(ui.btn_giveup, this.giveUp);
    this.addClickEvent(ui.btn_level1, this.upgrade);
    this.addClickEvent(ui.btn_level2, this.upgrade);
    this.addClickEvent(ui.btn_fresh.btn, this.refresh);
    this.addClickEvent(ui.btn_fresh.btn_set, () => this.task && opens(ModuleId.GuildMatchTaskFreshSetModule)());
    this.addClickEvent(ui.btn_videoFresh.btn_video, this.refreshByVideo);
    this.addClickEvent(ui.btn_add, this.buyClaims);
    this.addClickEvent(ui.btn_log, opens(ModuleId.GuildMatchTaskLogModule));
    this.addClickEvent(ui.btn_record, opens(ModuleId.GuildMatchTaskRecordModule));
  }

  /** The chosen task. */
  private get task(): GuildMatchTaskInfo | undefined {
    return Mgr.data.Guild.league.getMatchTask(this.chosen);
  }

  /** The task in the player's hands, if it is the chosen one. */
  private get held(): GuildMatchTaskInfo | undefined {
    const { task } = this;
    const { userId } = Mgr.data.User;
    const { league } = Mgr.data.Guild;
    return task?.id === userId && task.index === league.MatchSelfInfo.taskIndex ? task : undefined;
  }

  // The tiles

  private clearTiles(): void {
    for (const tile of this.tiles.values()) tile.dispose();
    this.tiles.clear();
  }

  /** The board has come. */
  private layOut(): void {
    const { league } = Mgr.data.Guild;
    const places = league.getMatchTaskIndex().sort((a, b) => a - b);
    const { taskIndex } = league.MatchSelfInfo;
    this.chosen = places.includes(taskIndex) ? taskIndex : 0;
    // It may only be told again while somebody reads it.
    if (places.join() !== [...this.tiles.keys(), ...this.waiting].join()) {
      this.clearTiles();
      this.waiting = places;
    }
    this.ui.panel_empty.visible = !places.length;
    this.draw();
  }

  private addTile(): void {
    const place = this.waiting.shift();
    if (place === undefined) return;
    const { panel } = this.ui;
    const tile = UIPackage.createObject('guildmatch', 'guildMatchTaskItem') as Tile;
    const count = this.tiles.size;
    this.tiles.set(place, tile);
    panel.addChild(tile).setXY((count % COLUMNS) * CELL.width, Math.floor(count / COLUMNS) * CELL.height);
    this.drawTile(place, tile);
    if (place === this.chosen) panel.scrollPane?.scrollToView(tile);
  }

  private drawTile(place: number, tile: Tile): void {
    const task = Mgr.data.Guild.league.getMatchTask(place);
    if (!task) return;
    drawTile(this, tile, task, {
      isChosen: place === this.chosen,
      canDelete: Mgr.data.Guild.may('delTask'),
      filled: () => this.update(),
    });
    this.addClickEvent(tile.rect, () => this.choose(place), false);
    this.addClickEvent(tile.btn_delete, () => this.remove(place));
  }

  private choose(place: number): void {
    const { userId } = Mgr.data.User;
    const { league } = Mgr.data.Guild;
    const task = league.getMatchTask(place);
    if (!task) return;
    const { taskIndex } = league.MatchSelfInfo;
    const isTaken = task.id !== 0 && task.id !== userId;
    const isBusy = taskIndex !== 0 && taskIndex !== place;
    if (!task.isThere || isTaken || isBusy || league.matchLeftTimes <= 0) {
      Mgr.module.openModule(ModuleId.GuildMatchTaskInfoModule, place);
    } else if (task.id === 0) {
      this.chosen = place;
      this.draw();
    }
  }

  // What the board shows

  /** A task that somebody else has taken, or that is gone, isn't chosen any longer; the own one is. */
  private update(): void {
    const { task } = this;
    const { userId } = Mgr.data.User;
    const { league } = Mgr.data.Guild;
    const { taskIndex } = league.MatchSelfInfo;
    const isLost = task && (task.id === 0 ? !task.isThere : task.id !== userId);
    if (isLost) this.chosen = 0;
    if (taskIndex && league.getMatchTask(taskIndex)) this.chosen = taskIndex;
    this.draw();
  }

  private draw(): void {
    for (const [place, tile] of this.tiles) this.drawTile(place, tile);
    showDetail(this, this.ui, this.task);
  }

  private showTime(): void {
    const { ui, held } = this;
    const { isBattle } = Mgr.data.Guild.league;
    ui.timeLab.text = isBattle ? battleLeft() : clientText(Words.waitForNextLeague);
    if (held && isBattle) showDetail(this, ui, held);
  }

  // What the player does

  private accept(): void {
    const { task } = this;
    const { league } = Mgr.data.Guild;
    if (task?.id !== 0 || league.matchLeftTimes <= 0 || league.MatchSelfInfo.taskIndex !== 0) return;
    ask(clientText(Words.askAcceptTask), () => controllers.guild.getMatchTask(task.index));
  }

  /** Whoever thinks for too long may hold the task no more. */
  private askHolder(words: string, work: () => void): void {
    ask(words, () => {
      if (this.held) work();
    });
  }

  private handIn(): void {
    if (this.held?.isComplete) controllers.guild.matchTaskUp();
  }

  private giveUp(): void {
    const { held } = this;
    if (!held || held.isComplete) return;
    const wait = Mgr.data.Guild.league.MatchGiveUpTime - serverTime();
    if (wait > 0) Msg.prompt(`${clientText(Words.waitAfterDroppingTask)}:${TimeUtil.secondsToHMS(wait / 1000)}`);
    else this.askHolder(clientText(Words.askDropTask), () => controllers.guild.matchTaskGiveUp());
  }

  private upgrade(): void {
    const { held } = this;
    if (!held || held.isGold) return;
    const { upgradeCost, upgradeRewardCount } = held;
    const { Diamond, LeagueCoin, GuildMatchPoint } = FixedItemId;
    const amounts = [
      [upgradeCost, Diamond],
      [upgradeRewardCount, LeagueCoin],
      [upgradeRewardCount, GuildMatchPoint],
    ].map(([count, id]) => red(count) + itemName(id));
    this.askHolder(clientText(Words.askMakeTaskGolden, ...amounts), () => {
      // Another task may have come meanwhile, with another price.
      if (this.held?.upgradeCost !== upgradeCost) return;
      if (Mgr.data.isEnough({ entityID: Diamond, value: upgradeCost }, true)) controllers.guild.matchTaskUpgrade();
    });
  }

  /** The server gives another task for the one that the player holds. */
  private refresh(): void {
    const { task } = this;
    if (!task) return;
    const kind = Mgr.data.Guild.matchFreshType - 1;
    const cost = refreshCost(Config.MatchOther, kind) ?? [];
    if (!canPay(cost)) return;
    const price = cost.map(({ entityID, value }) => red(value) + itemName(Number(entityID))).join('');
    const question = clientText(Words.askReplaceTask, price);
    const words = task.isGold ? `${question}\n${clientText(Words.askReplaceGoldenTask)}` : question;
    this.askHolder(words, () => controllers.guild.matchTaskFresh(kind));
  }

  private refreshByVideo(): void {
    const { task } = this;
    if (!task) return;
    if (Mgr.data.Main.Video.getLeftVideoCount(VIDEO.id) <= 0) {
      Msg.promptText(Words.noTurnsLeftToday);
      return;
    }
    const watch = () => {
      reportVideo('click', { ...VIDEO, name: '任务刷新' });
      controllers.main.getRewardRequest(VIDEO.id);
    };
    if (task.isGold) this.askHolder(clientText(Words.askReplaceGoldenTask), watch);
    else watch();
  }

  private remove(place: number): void {
    if (Mgr.data.Guild.league.getMatchTask(place)?.id !== 0) return;
    ask(clientText(Words.askRemoveTask), () => {
      // An election may have taken the right away meanwhile.
      if (Mgr.data.Guild.may('delTask')) controllers.guild.matchTaskDelete(place);
    });
  }

  private buyClaims(): void {
    if (Config.MatchOther.buyTaskLimit <= Mgr.data.Guild.league.MatchSelfInfo.buyCount)
      Msg.promptText(Words.noTaskPurchasesLeft);
    else Mgr.module.openModule(ModuleId.GuildMatchTaskBuyTimesModule);
  }
}
