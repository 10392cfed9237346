import type { guildMatchView } from '../../../../interface/guildmatch';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { setting } from '../../../core/session/records/setting';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import type { GObject } from '../../../engine/toolkit/object';
import { followBattle } from '../season/nextBattle';
import { battleLeft } from '../words';
import { MapHelpers } from './helpers';
import { GuildTitles } from './titles';

const TIME_MARGIN = 100;
/** Which tier rises and falls how. */
const TIER_WORDS = ['', Words.topTwoRise, Words.firstRisesLastFalls, Words.oneRisesTwoFall, Words.lastTwoFall];

/** The valley with the five guilds of the group, the best one on top. */
export class GuildMatchMediator extends BaseRender<Bound<typeof guildMatchView>> {
  private titles!: GuildTitles;
  private helpers!: MapHelpers;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.fitWindow(this.fit);
    this.loadPictures();
    this.titles = new GuildTitles(this, ui.mapC);
    this.helpers = new MapHelpers(this, ui.mapC);
    this.addClickEvent(ui.btn_flower, () => this.openInBattle(ModuleId.GuildMatchFlowerModule));
    this.addClickEvent(ui.btn_task, this.openTasks);
    this.addClickEvent(ui.btn_reward, () => Mgr.module.openModule(ModuleId.GuildMatchBoxModule));
    for (const house of this.series('house', 0)) {
      house.visible = false;
      this.addClickEvent(house, () => Mgr.module.openModule(ModuleId.GuildMatchShopModule));
    }
    this.listen(GuildCmd.GUILD_MATCH_UPDATE, this.draw);
    this.listen(GuildCmd.GUILD_MATCH_HIRE_UPDATE, this.draw);
    const { isBattle, LastRankRewardTime } = Mgr.data.Guild.league;
    if (isBattle) controllers.guild.matchHireList();
    else this.draw();
    this.every(1000, this.showTime);
    followBattle(this);
    this.showTime();
    if (LastRankRewardTime !== 0) Mgr.module.openModule(ModuleId.GuildMatchRewardModule);
  }

  /** The valley reaches from the top of the window to its foot; what lies over it keeps to the edges. */
  private fit(): void {
    const { rect_ui, mapC, height } = this.ui as typeof this.ui & GObject;
    const top = (height - StageUtil.stageHeight) / 2;
    rect_ui.y = mapC.y = top;
    rect_ui.height = mapC.height = StageUtil.stageHeight;
  }

  private loadPictures(): void {
    const { ui, textureMgr } = this;
    const { getGuildMapImg, getWordImg } = Paths;
    const columns = setting('LeagueMapColumns');
    for (const map of [ui.mapC.map, ui.mapC.leftMap, ui.mapC.rightMap]) {
      const tiles = this.series<GLoader>('loader', 1, map);
      for (const [i, tile] of tiles.entries()) {
        const [left, above] = [tiles[i - 1], tiles[i - columns]];
        tile.setXY(i % columns ? left.x + left.width : 0, above ? above.y + above.height : 0);
        textureMgr.addGLoader(tile, getGuildMapImg(`map_${i + 1}`));
      }
    }
    textureMgr.addGLoader(ui.btn_close.iconLoader, getWordImg('guild_btn_close'));
    textureMgr.addGLoader(ui.btn_flower.iconLoader, getWordImg('guild_match_flower'));
    textureMgr.addGLoader(ui.btn_task.iconLoader, getWordImg('guild_match_task'));
    textureMgr.addGLoader(ui.btn_reward.iconLoader, getWordImg('guild_match_reward'));
  }

  /** The numbered children of the map or of a part of it, as many as there are. */
  private series<T extends GObject>(name: string, first: number, owner: object = this.ui.mapC): T[] {
    const parts = owner as Record<string, T>;
    const found: T[] = [];
    for (let i = first; name + i in parts; i++) found.push(parts[name + i]);
    return found;
  }

  private draw(): void {
    const { league, info } = Mgr.data.Guild;
    const guilds = league.MatchList.sort((a, b) => b.point - a.point);
    this.titles.draw(guilds);
    this.helpers.draw(guilds);
    this.ui.time.infoLab.text = clientText(TIER_WORDS[info.rank] ?? '');
    this.showOwn(guilds.findIndex(({ id }) => id === Mgr.data.User.guildId));
  }

  /** The own guild comes into the middle. */
  private showOwn(place: number): void {
    const y = place > 0 ? this.titles.y(place) - StageUtil.stageHeight / 2 : 0;
    this.ui.mapC.scrollPane!.setPosY(Math.max(0, y));
  }

  private showTime(): void {
    const { isBattle, MatchNextStartTime } = Mgr.data.Guild.league;
    const { time } = this.ui;
    time.timeLab.text = isBattle
      ? battleLeft()
      : clientText(Words.nextLeagueIn, TimeUtil.secondsToWordHMS((MatchNextStartTime - serverTime()) / 1000));
    // No time is told in the last minute.
    time.width = Math.max(time.timeLab.width, time.infoLab.width) + TIME_MARGIN;
  }

  private openInBattle(id: number): void {
    if (Mgr.data.Guild.league.isBattle) Mgr.module.openModule(id);
    else Msg.promptText(Words.waitForNextLeague);
  }

  /** Between the battles there is only the ranking of the members. */
  private openTasks(): void {
    const { isBattle } = Mgr.data.Guild.league;
    Mgr.module.openModule(isBattle ? ModuleId.GuildMatchTaskModule : ModuleId.GuildMatchTaskRecordModule);
  }
}
