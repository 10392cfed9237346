import type { guildRankItem, guildRankView } from '../../../../interface/guild';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GLoader } from '../../../engine/toolkit/loader';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import type { GuildInfo } from '../guildInfo';
import { ConditionMode } from './condition';

/** Places with a medal. */
const MEDALS = 3;

type Row = Pick<
  Bound<typeof guildRankView>,
  'nameLab' | 'levelLab' | 'leftLab' | 'rightLab' | 'expLab' | 'btn_condition' | 'pb'
>;

/** The best guilds. From here, too, one can ask to join. */
export class GuildRankMediator extends BaseRender<Bound<typeof guildRankView>> {
  private guilds!: ItemListRender<GuildInfo>;
  /** In their order; places count from 1. */
  private ranked: GuildInfo[] = [];

  override awake(): void {
    super.awake();
    const { ui } = this;
    const { Guild, User } = Mgr.data;
    this.ranked = [];
    ui.noguildBox.visible = false;
    ui.isGuild.selectedIndex = User.isJoinGuild ? 1 : 0;
    ui.rankLab.text = '';
    if (User.isJoinGuild) {
      this.drawGuild(ui, Guild.info);
      this.addClickEvent(ui.btn_condition, () => this.openCondition(Guild.info));
    } else this.listen(GuildCmd.GUILD_UPDATE, () => User.isJoinGuild && this.closeMe());
    this.guilds = this.list(ui.list, this.drawRow, (_row, guild: GuildInfo) => this.openCondition(guild));
    this.listen(GuildCmd.GUILD_LIST_UPDATE, this.fill);
    controllers.guild.getList();
  }

  private openCondition(guild: GuildInfo): void {
    Mgr.module.openModule(ModuleId.GuildConditionAndNoticeModule, [ConditionMode.condition, guild]);
  }

  private fill(): void {
    if (this.ranked.length > 0) {
      this.guilds.fresh();
      return;
    }
    const { Guild, User } = Mgr.data;
    this.ranked = Guild.joining.guildList.sort((a, b) => b.level - a.level || b.actPoint - a.actPoint);
    this.ui.noguildBox.visible = this.ranked.length === 0;
    this.guilds.render(this.ranked, true, false);
    const own = User.isJoinGuild ? this.ranked.findIndex(({ id }) => id === Guild.info.id) + 1 : 0;
    this.drawPlace(this.ui, own);
  }

  private drawRow(row: Bound<typeof guildRankItem>, guild: GuildInfo, index: number): void {
    const place = index + 1;
    const hasMedal = place <= MEDALS;
    this.drawGuild(row, guild);
    this.drawPlace(row, place);
    row.bg_rank.visible = !hasMedal;
    row.bgLoader.visible = hasMedal;
    if (hasMedal) this.textureMgr.addGLoader(row.bgLoader, Paths.getMainPath(`rank_bg${place}`));
  }

  private drawPlace(
    { rankLab, iconLoader }: { rankLab: { text: string; visible: boolean }; iconLoader: GLoader },
    place: number,
  ) {
    const hasMedal = place > 0 && place <= MEDALS;
    rankLab.text = place > 0 ? String(place) : clientText(Words.notOnRanking);
    rankLab.visible = !hasMedal;
    iconLoader.visible = hasMedal;
    if (hasMedal) this.textureMgr.addGLoader(iconLoader, Paths.getMainPath(`rank_icon${place}`));
  }

  private drawGuild(row: Row, { id, name, level, exp, actPoint }: GuildInfo): void {
    const needed = Mgr.cfg.row('GuildLevel', level)?.exp ?? 0;
    row.nameLab.text = name;
    row.levelLab.text = String(level);
    row.leftLab.text = `ID:${id}`;
    row.rightLab.text = `${clientText(Words.activity)}:${actPoint}`;
    row.expLab.text = String(exp);
    row.btn_condition.desLab.text = clientText(Words.joiningConditions);
    renderPbAndSlider(row.pb, exp >= needed ? 100 : (exp / needed) * 100, true);
  }
}
