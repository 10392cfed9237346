import type { guildView } from '../../../../interface/guild';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { whenQuiet } from '../../../core/framework/assets/whenQuiet';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import type { GTextField } from '../../../engine/toolkit/textField';
import { renderPbAndSlider, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader, renderLoaderByAtlas, TITLES } from '../../../widgets/render/itemIcons';
import { areHousesDue, areSettingsDue } from '../dots';
import { ConditionMode } from '../membership/condition';
import { Naming } from '../membership/naming';
import { positionTitle } from '../model/titles';
import { ElectionButton } from './electionButton';
import { goToLeague, leagueScreen, warmMap } from './leagueRoad';

/** What the house is opened for; without it the guild is asked for. */
export const GuildOpenMode = {
  /** It leads on to the league. */
  league: 1,
  /** What is known already is shown again. */
  again: 2,
} as const;

const redraws = [
  GuildCmd.GUILD_UPDATE,
  GuildCmd.GUILD_APPLY_LIST_UPDATE,
  GuildCmd.GUILD_UPGRADE_UPDATE,
  GuildCmd.GUILD_DONATE_UPDATE,
  GuildCmd.GUILD_BUY_UPDATE,
  GuildCmd.GUILD_SHARE_UPDATE,
  GuildCmd.GUILD_ORDER_UPDATE,
  GuildCmd.GUILD_FLOWERS_UPDATE,
  GuildCmd.GUILD_PLANTING_UPDATE,
  GuildCmd.GUILD_NAME_UPDATE,
  MainCmd.AMOUNT_UPDATE,
];

/** The front door of the guild; who has none founds one here, or looks for one. */
export class GuildMediator extends BaseRender<Bound<typeof guildView>, number | undefined> {
  private election!: ElectionButton;

  override awake(): void {
    super.awake();
    Mgr.data.Guild.isLeagueNext = false;
    const { topBox, downBox } = this.ui;
    downBox.guildBtns.visible = downBox.noGuildBtns.visible = downBox.btn_notice.visible = false;
    topBox.guildBox.visible = topBox.noGuildBox.visible = false;
    whenQuiet(warmMap);
    this.showPictures();
    this.showTexts();
    this.bindButtons();
    this.election = new ElectionButton(this, downBox.btn_election);
    for (const name of redraws) this.listen(name, this.draw);
    this.listen(MainCmd.REDPOINT_GUILD, this.showDots);
    this.listen(GuildCmd.GUILD_MATCH_INFO, this.openLeague);
    this.listen(GuildCmd.GUILD_ELECTION_UPDATE, () => this.election.show());
    if (!Mgr.data.User.isJoinGuild || this.openData === GuildOpenMode.again) this.draw();
    else controllers.guild.getInfo();
  }

  /** Asked only once, and not again when the line was cut: the answer leads away from here. */
  override onOpened(): void {
    if (Mgr.data.User.isJoinGuild && this.openData === GuildOpenMode.league) goToLeague();
  }

  private showPictures(): void {
    const { textureMgr: textures } = this;
    const { bg, topBox, downBox, btn_close } = this.ui;
    for (const name of ['build', 'match', 'member', 'setting', 'shop'] as const) {
      renderLoaderByAtlas(downBox[`btn_${name}`].nameLoader, TITLES, `guild_btn_${name}`);
    }
    textures.addGLoader(btn_close.iconLoader, Paths.getWordImg('guild_btn_close'));
    textures.addGLoader(downBox.btn_notice.iconLoader, Paths.getWordImg('guild_btn_notice'));
    textures.addPanelBg(bg, 'longguild.jpg');
    textures.addGLoader(topBox.guildbg, Paths.getGuildImg('guild_bg_guild'));
    textures.addGLoader(topBox.noguildbg, Paths.getGuildImg('guild_bg_noguild'));
    textures.addGLoader(downBox.bgLoader, Paths.getGuildImg('guild_bg_table'));
    textures.addGLoader(downBox.manLoader, Paths.getGuildImg('guild_man'));
    renderLoader(textures, topBox.icon3, FixedItemId.GuildFunds);
    renderLoader(textures, topBox.icon4, FixedItemId.GuildCoin);
    renderLoader(textures, topBox.icon0, FixedItemId.GuildExp);
  }

  private showTexts(): void {
    const { topBox, downBox } = this.ui;
    downBox.desLab_create.text = clientText(Words.plantWithFriends);
    downBox.desLab_add.text = clientText(Words.guildsWelcomeNewcomers);
    downBox.btn_create.text = clientText(Words.createGuild);
    downBox.btn_add.text = clientText(Words.joinGuild);
    downBox.btn_election.btn.text = clientText(Words.electLeader);
    topBox.desLab11.text = `${clientText(Words.memberCount)}:`;
    topBox.desLab21.text = `${clientText(Words.ownPosition)}:`;
    topBox.desLab31.text = `${clientText(Words.guildFunds)}:`;
    topBox.desLab41.text = `${clientText(Words.guildCoins)}:`;
  }

  private bindButtons(): void {
    const { downBox } = this.ui;
    const { module } = Mgr;
    const leaveFor = (open: () => void) => () => {
      this.closeMe();
      open();
    };
    const create = module.opener(ModuleId.GuildCreateAndRenameModule, [Naming.newGuild]);
    this.addClickEvent(downBox.btn_create, leaveFor(create));
    this.addClickEvent(downBox.btn_add, leaveFor(module.opener(ModuleId.GuildListModule)));
    this.addClickEvent(downBox.btn_rank, () => module.openModule(ModuleId.GuildRankModule), false);
    this.addClickEvent(
      downBox.btn_notice,
      () => module.openModule(ModuleId.GuildConditionAndNoticeModule, [ConditionMode.notice]),
      false,
    );
    this.addClickEvent(downBox.btn_member, () => module.openModule(ModuleId.GuildMemberModule));
    this.addClickEvent(downBox.btn_setting, () => module.openModule(ModuleId.GuildSettingModule));
    this.addClickEvent(downBox.btn_shop, () => module.openModule(ModuleId.GuildShopModule));
    this.addClickEvent(downBox.btn_build, () => module.openModule(ModuleId.GuildBuildModule));
    this.addClickEvent(downBox.btn_match, goToLeague);
  }

  private draw(): void {
    const { Guild, User } = Mgr.data;
    const { topBox, downBox, btn_help } = this.ui;
    const isInGuild = User.isJoinGuild && Guild.info.id !== 0;
    btn_help.visible = User.isJoinGuild;
    for (const rect of [topBox.nameRect, topBox.posRect]) this.removeTip(rect);
    downBox.guildBtns.visible = topBox.guildBox.visible = downBox.btn_notice.visible = isInGuild;
    // Whoever has just founded his own is in it, though nothing is known of it yet.
    downBox.noGuildBtns.visible = topBox.noGuildBox.visible = !User.isJoinGuild;
    downBox.btn_rank.redPoint.visible = !User.isJoinGuild;
    if (isInGuild) {
      if (Guild.info.isInit) this.drawCard();
      this.election.show();
    } else this.election.hide();
  }

  private drawCard(): void {
    const { Guild } = Mgr.data;
    const { info } = Guild;
    const { topBox } = this.ui;
    const row = Mgr.cfg.row('GuildLevel', info.level);
    const needed = row?.exp ?? 0;
    this.showCut(topBox.nameLab, topBox.nameRect, info.name, 270);
    this.showCut(topBox.desLab22, topBox.posRect, positionTitle(Guild.myLevel), 220);
    topBox.idLab.text = `ID:${info.id}`;
    topBox.levelLab.text = String(info.level);
    topBox.desLab12.text = `${info.count}/${row?.num ?? 0}`;
    this.textureMgr.addGLoader(topBox.levelIcon, Paths.getGuildImg(`guild_level_icon${Math.max(1, info.rank)}`));
    topBox.desLab32.text = String(info.money);
    topBox.desLab42.text = String(Mgr.data.getItemCount(FixedItemId.GuildCoin));
    topBox.expLab.text = HtmlUtil.getNumText(info.exp, needed);
    renderPbAndSlider(topBox.pb, info.exp >= needed ? 100 : (info.exp / needed) * 100, true);
    this.showDots();
  }

  /** What is cut off can be read while the finger rests on it. */
  private showCut(label: GTextField, rect: GObject, words: string, width: number): void {
    renderSaveLab(label, words, width);
    this.addHint(rect, words);
  }

  private showDots(): void {
    const { btn_setting, btn_build } = this.ui.downBox;
    btn_setting.redPoint.visible = areSettingsDue();
    btn_build.redPoint.visible = areHousesDue();
  }

  /** Not with what was asked at login: the player may have come for something else. */
  private openLeague(): void {
    const { Guild } = Mgr.data;
    if (!Guild.isLeagueNext) return;
    Guild.isLeagueNext = false;
    const id = leagueScreen();
    if (id && !Mgr.module.isOpen(id)) Mgr.module.openModule(id);
  }
}
