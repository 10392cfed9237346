import type { guildListItem, guildListView } from '../../../../interface/guild';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderCostBtn } from '../../../widgets/render/prices';
import type { GuildInfo } from '../guildInfo';
import { Batch } from '../rules/membership';
import { ConditionMode } from './condition';
import { checkJoinWait } from './joinWait';

const PAUSE = 3000;
const LARGEST_ID = 2 ** 31 - 1;

/** What a guild shows to those who look for one. */
export function drawGuild(row: Bound<typeof guildListItem>, guild: GuildInfo, hasApplied: boolean): void {
  row.nameLab.text = guild.name;
  row.levelLab.text = `Lv.${guild.level}`;
  row.actPointLab.text = String(guild.actPoint);
  row.memberLab.text = `${guild.count}/${Mgr.cfg.row('GuildLevel', guild.level)?.num ?? 0}`;
  row.btn_condition.text = clientText(hasApplied ? Words.applied : Words.apply);
  row.btn_condition.grayed = hasApplied;
}
export const openCondition = (guild: GuildInfo) =>
  Mgr.module.openModule(ModuleId.GuildConditionAndNoticeModule, [ConditionMode.apply, guild]);

/** Guilds that a player could join. */
export class GuildListMediator extends BaseRender<Bound<typeof guildListView>> {
  private guilds!: ItemListRender<GuildInfo>;
  private askedAt = 0;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.noguildBox.visible = false;
    ui.input.prompt = clientText(Words.guildNumber);
    renderCostBtn(ui.btn_search, clientText(Words.findGuild));
    this.guilds = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_search, this.search);
    this.addClickEvent(ui.btn_change, this.change);
    this.listen(GuildCmd.GUILD_LIST_UPDATE, this.draw);
    this.askedAt = 0;
    controllers.guild.getList2(Batch.first);
    this.showWait();
    this.every(1000, this.showWait);
  }

  /** Back to the house; whoever opens something else closes this screen by its id. */
  override closeMe(): void {
    super.closeMe();
    Mgr.module.openModule(ModuleId.GuildModule);
  }

  private draw(): void {
    const { guildList } = Mgr.data.Guild.joining;
    this.ui.noguildBox.visible = guildList.length === 0;
    this.ui.list.visible = guildList.length > 0;
    this.guilds.render(guildList);
  }

  private drawRow(row: Bound<typeof guildListItem>, guild: GuildInfo): void {
    drawGuild(row, guild, Mgr.data.Guild.joining.hasApply(guild.id));
    this.addClickEvent(row.btn_condition, () => checkJoinWait() && openCondition(guild));
  }

  private search(): void {
    const text = this.ui.input.text.trim();
    const id = Number(text);
    if (/^\d+$/.test(text) && id <= LARGEST_ID) controllers.guild.search(id);
    else Msg.promptText(Words.enterCorrectNumber);
  }

  private change(): void {
    if (serverTime() - this.askedAt < PAUSE) return;
    this.askedAt = serverTime();
    this.showWait();
    controllers.guild.getList2(Batch.another);
  }

  private showWait(): void {
    const { btn_change } = this.ui;
    const left = this.askedAt + PAUSE - serverTime();
    btn_change.grayed = left >= 0;
    btn_change.text = left >= 0 ? TimeUtil.secondsToHMS(left / 1000) : clientText(Words.showOthers);
  }
}
