import type { guildLevelUpTipView, guildLevelUpView } from '../../../../interface/guild';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { centreRow } from './centreRow';

const levelRow = (more = 0) => Mgr.cfg.row('GuildLevel', Mgr.data.Guild.info.level + more);

/** What the guild's next level takes, and what it brings. */
export class GuildLevelUpMediator extends BaseRender<Bound<typeof guildLevelUpView>> {
  override awake(): void {
    super.awake();
    this.showTexts();
    this.showNumbers();
    this.addClickEvent(this.ui.btn_up, this.begin);
    this.listen(MainCmd.AMOUNT_UPDATE, this.showNumbers);
    this.listen(GuildCmd.GUILD_UPGRADE_UPDATE, () => {
      if (!Mgr.data.Guild.levelUp.isRising) return;
      this.closeMe();
      Mgr.module.openModule(ModuleId.GuildLevelUpRewardModule);
    });
  }

  private showTexts(): void {
    const { ui } = this;
    const more = HtmlUtil.getColorText('+1', TextColor.Red) + Mgr.cfg.getItemName(FixedItemId.Diamond);
    ui.rewardLab.text = clientText(Words.helpersRaiseReward, more);
  }

  private showNumbers(): void {
    const { ui, textureMgr: textures } = this;
    const { level, exp: points, money: funds } = Mgr.data.Guild.info;
    const { exp = 0, money = 0, num = 0, upgradeDiamondNum = 0 } = levelRow() ?? {};
    ui.levelLab.text = clientText(Words.guildLevel, level);
    ui.expPb.max = exp;
    renderPbAndSlider(ui.expPb, points, true);
    ui.expLab.text = HtmlUtil.getNumText(points, exp);
    renderLoader(textures, ui.moneyLoader, FixedItemId.GuildFunds);
    ui.moneyLab.text = HtmlUtil.getNumText(funds, money);
    ui.nowCountLab.text = String(num);
    ui.nextCountLab.text = String(levelRow(1)?.num ?? num);
    renderLoader(textures, ui.rewardImg2, FixedItemId.Diamond);
    ui.rewardCountLab.text = String(upgradeDiamondNum);
    centreRow([ui.rewardDes, ui.rewardImg2, ui.rewardCountLab], ui.width);
    ui.btn_up.visible = Mgr.data.Guild.may('upgrade');
    ui.btn_up.grayed = points < exp;
  }

  private begin(): void {
    if (!Mgr.data.Guild.may('upgrade')) Msg.promptText(Words.positionNotAllowed);
    else if (Mgr.data.Guild.info.exp < (levelRow()?.exp ?? 0)) Msg.promptText(Words.notEnoughGuildExperience);
    else Mgr.module.openModule(ModuleId.GuildLevelUpTipModule);
  }
}

/** Asks before the guild's funds are spent. */
export class GuildLevelUpTipMediator extends BaseRender<Bound<typeof guildLevelUpTipView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.timeLab.text = `${clientText(Words.upgradeTimeLeft)}  ${TimeUtil.secondsToHMS(Config.guildOtherCfg.upgradeTime)}`;
    renderLoader(this.textureMgr, ui.iconImg, FixedItemId.GuildFunds);
    ui.countLab.text = String(levelRow()?.money ?? 0);
    this.addClickEvent(ui.btn_sure, this.confirm);
    this.addClickEvent(ui.btn_cancel, this.closeMe);
    // Somebody else has begun it.
    this.listen(GuildCmd.GUILD_UPGRADE_UPDATE, () => Mgr.data.Guild.levelUp.isRising && this.closeMe());
  }

  private confirm(): void {
    if (Mgr.data.Guild.info.money < (levelRow()?.money ?? 0)) {
      Msg.promptText(Words.notEnoughGuildFunds);
      return;
    }
    controllers.guild.upgradeGuild();
    this.closeMe();
  }
}
