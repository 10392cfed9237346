import type { guildMatchFlowerItem, guildMatchFlowerView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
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
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showSmallArrangement } from '../../../widgets/render/arrangement';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { GuildMatchFlowerInfo } from '../../guild/guildMatchRecords';
import { playerName } from '../words';

type Row = Bound<typeof guildMatchFlowerItem>;
const Owner = { own: 0, other: 1 } as const;
const Bed = { free: 0, runs: 1 } as const;

const earned = ({ rewardCount }: GuildMatchFlowerInfo): string =>
  HtmlUtil.getColorText(rewardCount, rewardCount > 0 ? TextColor.Brown : TextColor.Red);

/** The beds of the guild: members put arrangements on them, which turn into league points. */
export class GuildMatchFlowerMediator extends BaseRender<Bound<typeof guildMatchFlowerView>> {
  private rows!: ItemListRender<number>;
  private beds: number[] = [];

  override awake(): void {
    super.awake();
    const { ui } = this;
    renderLoader(this.textureMgr, ui.iconImg, FixedItemId.GuildMatchPoint);
    // Those that open or close meanwhile come or go with the next opening.
    this.beds = Mgr.cfg.getGuildMatchFlowerIndexs();
    this.rows = this.list(ui.list, this.drawRow);
    this.addClickEvent(ui.btn_record, () => Mgr.module.openModule(ModuleId.GuildMatchFlowerRecordModule));
    this.listen(GuildCmd.GUILD_MATCH_FLOWER_UPDATE, this.update);
    this.listen(GuildCmd.GUILD_MATCH_UPDATE, this.update);
    controllers.guild.getMatchFlower();
  }

  private update(): void {
    const { league } = Mgr.data.Guild;
    this.ui.countLab.text = String(league.mySelfMatch.point);
    this.ui.desLab.text = clientText(Words.ownStands, `${league.MatchFlowerCount}/${Config.MatchOther.bedLimit}`);
    this.rows.render(this.beds);
  }

  private drawRow(row: Row, index: number): void {
    const bed = Mgr.data.Guild.league.getMatchFlower(index);
    const { ikebanaId, num } = Mgr.cfg.row('GuildCompetitionBed', index)!;
    row.status.selectedIndex = bed.isMy ? Owner.own : Owner.other;
    row.show.selectedIndex = bed.isDoing ? Bed.runs : Bed.free;
    showSmallArrangement(this.textureMgr, row.ike_show, Number(ikebanaId));
    renderLoader(this.textureMgr, row.iconImg, FixedItemId.GuildMatchPoint);
    renderBtn(row.btn_up, clientText(Words.sell), ButtonStyle.green);
    renderBtn(row.btn_down, clientText(Words.takeBack), bed.isMy ? ButtonStyle.orange : ButtonStyle.grey);
    row.btn_up.visible = !bed.isDoing;
    row.btn_down.visible = bed.isDoing;
    if (bed.isDoing) this.showProgress(row, bed);
    else {
      stopCountDown(this, row.timeLab);
      row.countLab.text = `${HtmlUtil.getColorText(`${clientText(Words.bunchesNeeded)}:`, TextColor.Red)}${num}`;
    }
    this.addClickEvent(row.btn_up, () => this.putUp(bed));
    this.addClickEvent(row.btn_down, () => this.takeDown(bed));
    this.addClickEvent(row.rect, () => this.tellOwner(bed), false);
  }

  /** The time and what it has earned, each second. */
  private showProgress({ timeLab, countLab }: Row, bed: GuildMatchFlowerInfo): void {
    const words = (seconds: number) => {
      countLab.text = earned(bed);
      return TimeUtil.secondsToHMS(seconds);
    };
    countDown(this, timeLab, bed.endTime, words, () => this.rows.fresh());
  }

  private tellOwner(bed: GuildMatchFlowerInfo): void {
    if (bed.isDoing && !bed.isMy) Msg.promptText(Words.standUsedBy, playerName(bed.id));
  }

  private putUp(bed: GuildMatchFlowerInfo): void {
    if (bed.isDoing) return;
    if (Mgr.data.Guild.league.MatchFlowerCount >= Config.MatchOther.bedLimit) Msg.promptText(Words.allStandsUsed);
    else Mgr.module.openModule(ModuleId.GuildMatchFlowerInfoModule, bed.index);
  }

  private takeDown(bed: GuildMatchFlowerInfo): void {
    if (!bed.isMy) return;
    if (bed.rewardCount <= 0) Msg.promptText(Words.nothingSoldYet);
    else controllers.guild.matchFlowerDown(bed.index);
  }
}
