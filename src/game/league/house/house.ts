import type {
  guildMatchShopHistoryItem,
  guildMatchShopItem,
  guildMatchShopRankItem,
  guildMatchShopView,
} from '../../../../interface/guildmatch';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { hirePrice } from '../../guild/league/rules';
import { drawTier } from '../season/history';
import { showPicture } from '../words';

const Page = { helpers: 0, history: 1, ranking: 2 } as const;
const NAME_WIDTH = 260;
const POINTS = '#BD5B19';
type HelperRow = Bound<typeof guildMatchShopItem>;

/** The own guild's house: helpers for hire, the seasons, and the ranking of the group. */
export class GuildMatchShopMediator extends BaseRender<Bound<typeof guildMatchShopView>> {
  private page = -1;
  private canHire = false;
  /** The hours that the player has chosen, by helper. */
  private readonly hours = new Map<number, number>();
  private helpers!: ItemListRender<number>;
  private ranking!: ItemListRender<[place: number, guildId: number]>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.page = -1;
    this.hours.clear();
    this.canHire = Mgr.data.Guild.may('hire');
    ui.desLab.text = `${clientText(Words.helperHourlyPoints)}:`;
    renderLoader(this.textureMgr, ui.iconImg, FixedItemId.GuildMatchPoint);
    for (const [page, [tab, words]] of [
      [ui.tab_1, Words.helpers] as const,
      [ui.tab_2, Words.pastSeasons] as const,
      [ui.tab_3, Words.placing] as const,
    ].entries()) {
      tab.text = clientText(words);
      this.addClickEvent(tab, () => this.turnTo(page), false);
    }
    this.helpers = this.list(ui.list_shop, this.drawHelper);
    this.ranking = this.list(ui.list_rank, this.drawGuild);
    const tiers = this.list(ui.list_history, (row: Bound<typeof guildMatchShopHistoryItem>, tier: number) =>
      drawTier(this, row, tier),
    );
    const drawSeasons = () => {
      tiers.render(Mgr.cfg.getGuildMatchRankIndexs());
      const guilds = [...Mgr.data.Guild.league.MatchList].sort((a, b) => b.point - a.point);
      this.ranking.render(guilds.map(({ id }, i) => [i + 1, id]));
    };
    drawSeasons();
    this.turnTo(Page.ranking);
    this.listen(GuildCmd.GUILD_MATCH_INFO, drawSeasons);
    this.listen(GuildCmd.GUILD_MATCH_HIRE_UPDATE, this.update);
    controllers.guild.matchHireList();
  }

  private turnTo(page: number): void {
    const { ui } = this;
    const isClosed = page === Page.helpers && !Mgr.data.Guild.league.isBattle;
    if (isClosed) Msg.promptText(Words.waitForNextLeague);
    else this.page = page;
    for (const [i, tab] of [ui.tab_1, ui.tab_2, ui.tab_3].entries()) tab.selected = i === this.page;
    ui.status.selectedIndex = this.page;
  }

  private update(): void {
    const points = HtmlUtil.getColorText(Mgr.data.Guild.league.hireRewardCount, TextColor.Green_white);
    this.ui.countLab.text = clientText(Words.leaguePoints, points);
    this.helpers.render(Mgr.cfg.getGuildMatchHireIndex());
    this.ranking.fresh();
  }

  // Helpers

  private drawHelper(row: HelperRow, hireId: number): void {
    const { textureMgr } = this;
    const cfg = Mgr.cfg.row('GuildCompetitionHire', hireId)!;
    const hire = Mgr.data.Guild.league.getMyHire(hireId);
    const isRunning = !!hire?.isActive;
    const isAuto = isRunning && hire.isAuto;
    const offers = cfg.hireCost.slice(0, 2).map(({ entityID }) => Number(entityID));
    const hours = isRunning ? hire.time : (this.hours.get(hireId) ?? hire?.time ?? offers[0]);
    const price = hirePrice(cfg, hours) ?? 0;
    const unit = clientText(Words.hourUnit);

    showPicture(this, row.iconLoader, Paths.getGuildImg(cfg.icon));
    row.nameLab.text = clientText(cfg.Name);
    renderLoader(textureMgr, row.rewardIcon, FixedItemId.GuildMatchPoint);
    row.rewardLab.text = HtmlUtil.getColorText(clientText(Words.leaguePoints, cfg.point), POINTS);

    row.autoSwitch.status.selectedIndex = isAuto ? 1 : 0;
    row.autoSwitch.showLab.text = clientText(isAuto ? Words.switchedOn : Words.switchedOff);
    row.autoSwitch.desLab.text = clientText(Words.renewHireAutomatically);
    this.addClickEvent(row.autoSwitch, () => this.switchAuto(hireId, isRunning, isAuto));

    for (const [i, box] of [row.box1, row.box2].entries()) {
      box.desLab.text = offers[i] + unit;
      box.status.selectedIndex = offers[i] === hours ? 1 : 0;
      this.addClickEvent(box, () => this.choose(hireId, isRunning, offers[i]));
    }
    row.status.selectedIndex = isRunning ? 1 : 0;
    row.timeLab1.text = row.desLab.text = `${clientText(Words.hireDuration)}:${hours}${unit}`;
    row.btn_get.btn.text = clientText(Words.hireHelper);
    renderLoader(textureMgr, row.btn_get.costIcon, FixedItemId.GuildFunds);
    row.btn_get.costLab.text = String(price);
    this.addClickEvent(row.btn_get.btn, () => this.hire(hireId, isRunning, hours, price));

    const left = (seconds: number) => `${clientText(Words.hireTimeLeft)}:${TimeUtil.secondsToHMS(seconds)}`;
    if (isRunning) countDown(this, row.timeLab2, hire.endTime, left, () => controllers.guild.matchHireList());
    else stopCountDown(this, row.timeLab2);
  }

  private checkPosition(): boolean {
    if (!this.canHire) Msg.promptText(Words.positionNotAllowed);
    return this.canHire;
  }

  private hire(hireId: number, isRunning: boolean, hours: number, price: number): void {
    if (!this.checkPosition() || isRunning) return;
    if (Mgr.data.isEnough({ entityID: FixedItemId.GuildFunds, value: price }, true)) {
      controllers.guild.matchHire(hireId, hours, false);
    }
  }

  private switchAuto(hireId: number, isRunning: boolean, isAuto: boolean): void {
    if (!this.checkPosition()) return;
    if (isRunning) controllers.guild.matchHireChange(hireId, !isAuto);
    else Msg.promptText(Words.hireHelperFirst);
  }

  private choose(hireId: number, isRunning: boolean, hours: number): void {
    if (!this.checkPosition() || isRunning) return;
    this.hours.set(hireId, hours);
    this.helpers.fresh();
  }

  // Ranking

  private drawGuild(row: Bound<typeof guildMatchShopRankItem>, [place, guildId]: [number, number]): void {
    const { info, league } = Mgr.data.Guild;
    const guild = league.getMatch(guildId);
    if (!guild) return;
    const { getGuildImg } = Paths;
    showPicture(this, row.houseLoader, getGuildImg(`house${place}`));
    showPicture(this, row.rankLoader, getGuildImg(place));
    renderSaveLab(row.nameLab, guild.shownName, NAME_WIDTH);
    renderLoader(this.textureMgr, row.pointLoader, FixedItemId.GuildMatchPoint);
    row.countLab.text = String(guild.point);
    const isOwn = guildId === info.id;
    const helpers = Mgr.cfg
      .getGuildMatchHireIndex()
      .filter((id) => guild.isHire(id) && (!isOwn || league.getMyHire(id)?.isActive));
    for (const [i, head] of [row.head1, row.head2].entries()) {
      const cfg = helpers[i] ? Mgr.cfg.row('GuildCompetitionHire', helpers[i]) : undefined;
      head.visible = !!cfg;
      if (cfg) showPicture(this, head, getGuildImg(cfg.icon));
    }
  }
}
