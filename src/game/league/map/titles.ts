import type { guildTitle, mapContain } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import { turnLight } from '../../../widgets/lights';
import { renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { GuildMatchInfo } from '../../guild/league/leagueGuild';
import { moveOf } from '../../guild/league/rules';

type Title = Bound<typeof guildTitle>;

/** Over the houses, the first place on top. */
const PLACES = [
  [358, 249],
  [258, 788],
  [571, 1070],
  [221, 1413],
  [570, 1714],
] as const;
const NAME_WIDTH = 160;
const POINTS = { least: 135, margin: 40, icon: 20 };
const Owner = { other: 0, own: 1 } as const;
const Arrow = { none: 0, up: 1, down: 2 } as const;
const BOUNCE = { low: 73, high: 63, ms: 300 };

/** Moves for as long as it is there: each round begins the next. */
function bounce(sign: GObject): void {
  TweenUtil.clearTarget(sign);
  const { low, high, ms } = BOUNCE;
  TweenUtil.get(sign)
    .to({ y: low }, ms)
    .to({ y: high }, ms)
    .call(() => bounce(sign));
}

/** The names of the five guilds over their houses. */
export class GuildTitles {
  private readonly titles: Title[] = [];

  constructor(
    private readonly screen: BaseRender,
    private readonly map: Bound<typeof mapContain>,
  ) {
    screen.onRelease(() => {
      for (const title of this.titles) {
        this.rest(title);
        title.dispose();
      }
    });
  }

  /** Takes the guilds in the order of their points. */
  draw(guilds: readonly GuildMatchInfo[]): void {
    for (const [place, guild] of guilds.slice(0, PLACES.length).entries()) {
      this.titles[place] ??= this.create(place);
      this.fill(this.titles[place], guild, place);
      this.showZone(this.titles[place], place);
    }
  }

  /** Where a place lies on the map. */
  y(place: number): number {
    return PLACES[place][1];
  }

  private create(place: number): Title {
    const { textureMgr } = this.screen;
    const title = UIPackage.createObject('guildmatch', 'guildTitle') as Title;
    renderLoader(textureMgr, title.reward.iconLoader, FixedItemId.LeagueKey);
    renderLoader(textureMgr, title.iconImg, FixedItemId.GuildMatchPoint);
    textureMgr.addGLoader(title.upImg, Paths.getWordImg('guild_match_jj'));
    textureMgr.addGLoader(title.downImg, Paths.getWordImg('guild_match_dj'));
    textureMgr.addGLoader(title.rankLab, Paths.getGuildImg(place + 1));
    const [x, y] = PLACES[place];
    this.map.ui.addChild(title).setXY(x, y);
    return title;
  }

  private fill(title: Title, guild: GuildMatchInfo, place: number): void {
    const isOwn = guild.id === Mgr.data.User.guildId;
    title.status.selectedIndex = isOwn ? Owner.own : Owner.other;
    (this.map as unknown as Record<string, GObject>)[`house${place}`].visible = isOwn;
    this.showKeys(title, isOwn ? Mgr.data.Guild.league.MatchFlagCanGet : 0);
    renderSaveLab(title.nameLab, guild.shownName, NAME_WIDTH);
    const { countLab, countBg, iconImg } = title;
    countLab.text = String(guild.point);
    countBg.width = Math.max(POINTS.least, countLab.textWidth + POINTS.margin);
    iconImg.x = countBg.x - countBg.width / 2 - POINTS.icon;
  }

  private showKeys({ reward }: Title, keys: number): void {
    reward.visible = keys > 0;
    this.screen.removeClickEvent(reward);
    if (keys === 0) return;
    reward.countLab.text = `x${keys}`;
    turnLight(this.screen, reward.img_light);
    this.screen.addClickEvent(reward, () => controllers.guild.matchGetKey());
  }

  /** Who goes up or down is marked after the battle; until then arrows tell who would. */
  private showZone(title: Title, place: number): void {
    const { info, league } = Mgr.data.Guild;
    const row = Mgr.cfg.row('GuildCompetitionRank', info.rank);
    const move = row ? moveOf(place, Config.MatchOther.guildNum, row) : 0;
    this.rest(title);
    title.isUp.selectedIndex = league.isRest && move > 0 ? 1 : 0;
    title.isDown.selectedIndex = league.isRest && move < 0 ? 1 : 0;
    if (league.isRest) return;
    const arrow = move === 0 ? Arrow.none : move > 0 ? Arrow.up : Arrow.down;
    title.arrow.selectedIndex = arrow;
    if (arrow === Arrow.up) bounce(title.upImg2);
    if (arrow === Arrow.down) bounce(title.downImg2);
  }

  private rest({ upImg2, downImg2 }: Title): void {
    TweenUtil.clearTarget(upImg2);
    TweenUtil.clearTarget(downImg2);
  }
}
