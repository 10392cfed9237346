import type { guildMatchFlowerInfoView } from '../../../../interface/guildmatch';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText, itemName } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { plain } from '../../../core/session/items/prices';
import { Mgr } from '../../../core/session/locator/mgr';
import { BagType } from '../../../core/session/models/bagData';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { follow } from '../../../widgets/follow';
import { showArrangement } from '../../../widgets/render/arrangement';
import { renderImgOrLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { BunchFor } from '../../arranging/flowerMakerData';
import { bedLasts, bedPoints } from '../../guild/league/rules';

const FACTORS = '#C05328';
const inBrackets = (amount: number, times: number) => HtmlUtil.getColorText(`(${amount}x${times})`, FACTORS);

/** What a free bed asks for, and what it brings. */
export class GuildMatchFlowerInfoMediator extends BaseRender<Bound<typeof guildMatchFlowerInfoView>, number> {
  override awake(): void {
    super.awake();
    const { ui, row, recipe } = this;
    if (!row || !recipe) {
      this.closeMe();
      return;
    }
    ui.nameLab.text = itemName(Number(recipe.vaseId));
    showArrangement(this.textureMgr, ui, row.ikebanaId);
    ui.timeLab.text = TimeUtil.secondsToHMS(bedLasts(row.num, Config.MatchOther) / 1000);
    follow(this, () => Mgr.data.ikeFactor(), this.showRewards);
    this.showNeed();
    this.addClickEvent(ui.btn_go, this.make);
    this.addClickEvent(ui.btn_do, this.putUp);
    this.listen(GuildCmd.GUILD_MATCH_FLOWER_UPDATE, this.update);
    // On a slow line, bunches are made or sold after the player has come.
    this.listen(MainCmd.AMOUNT_UPDATE, this.showNeed);
  }

  private get row() {
    return Mgr.cfg.row('GuildCompetitionBed', this.openData);
  }

  private get recipe() {
    return Mgr.cfg.row('Ikebana', this.row?.ikebanaId ?? 0);
  }

  private get owned(): number {
    return Mgr.data.Main.Bag.getBagDataCount(BagType.FlowerMede, Number(this.row!.ikebanaId));
  }

  private showRewards(factor: number): void {
    const { ui, textureMgr } = this;
    const { ikebanaId, num } = this.row!;
    const { integral } = this.recipe!;
    renderLoader(textureMgr, ui.rewardIcon1, FixedItemId.GuildMatchPoint);
    renderLoader(textureMgr, ui.rewardIcon2, FixedItemId.Gold);
    ui.rewardLab1.text = `${bedPoints(num, integral)}${inBrackets(integral, num)}`;
    const price = Mgr.data.getIkePrice(Number(ikebanaId), num);
    const parts = factor === 1 ? '' : inBrackets(Math.floor(plain(price / factor)), factor);
    ui.rewardLab2.text = `${Math.floor(price)}${parts}`;
    this.centreRewards();
  }

  private centreRewards(): void {
    const { reward_bg, rewardIcon1, rewardLab1, rewardIcon2, rewardLab2 } = this.ui;
    const parts = [rewardIcon1, rewardLab1, rewardIcon2, rewardLab2];
    const gaps = [6, 26, 6];
    const width = parts.reduce((sum, part) => sum + part.width, 0) + gaps.reduce((sum, gap) => sum + gap);
    rewardIcon1.x = reward_bg.x + (reward_bg.width - width) / 2;
    renderImgOrLab(parts, gaps);
  }

  private showNeed(): void {
    this.ui.countLab.text = `${clientText(Words.bunchesNeeded)}:${HtmlUtil.getNumText(this.owned, this.row!.num)}`;
  }

  /** Somebody may have been faster. */
  private update(): void {
    if (Mgr.data.Guild.league.getMatchFlower(this.openData).isDoing) this.closeMe();
    else this.showNeed();
  }

  private make(): void {
    const { row, recipe } = this;
    if (!Mgr.data.isOwned(Number(recipe!.vaseId))) Msg.promptText(Words.vaseNotOwned);
    else Mgr.module.openModule(ModuleId.FlowerMakerModule, [BunchFor.league, Number(row!.ikebanaId), row!.num]);
  }

  private putUp(): void {
    if (this.owned < this.row!.num) Msg.promptText(Words.arrangeMoreBunches);
    else controllers.guild.matchFlowerUp(this.openData);
  }
}
