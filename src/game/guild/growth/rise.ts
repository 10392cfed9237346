import type { guildLevelUpRewardView } from '../../../../interface/guild';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { GuildCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { fitDialog } from '../../../core/ui/screen/fitDialog';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { centreRow } from './centreRow';

const left = (seconds: number) => `${clientText(Words.upgradeTimeLeft)}  ${TimeUtil.secondsToHMS(seconds)}`;

/** The guild rises: members join while it lasts, and collect when it is over. */
export class GuildLevelUpRewardMediator extends BaseRender<Bound<typeof guildLevelUpRewardView>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { canJoin, endTime, takesPart } = Mgr.data.Guild.levelUp;
    for (const icon of [ui.rewardimg, ui.iconImg]) {
      renderLoader(this.textureMgr, icon, FixedItemId.Diamond);
    }
    ui.btn_sure.visible = takesPart;
    fitDialog(ui, ui.btn_sure, ui.btn_sure.visible ? ui.btn_sure.height : 0, 0);
    this.addClickEvent(ui.btn_sure, this.act);
    this.listen(GuildCmd.GUILD_UPGRADE_UPDATE, this.draw);
    this.draw();
    if (canJoin) countDown(this, ui.timeLab, endTime, left, () => this.over());
    else ui.timeLab.text = clientText(Words.upgradeFinished);
  }

  private over(): void {
    this.ui.timeLab.text = clientText(Words.upgradeFinished);
    this.draw();
  }

  private draw(): void {
    const { levelUp } = Mgr.data.Guild;
    const { ui } = this;
    const { canJoin, hasJoined, hasCollected } = levelUp;
    ui.countLab2.text = clientText(Words.upgradeHelpers, levelUp.joinedIds.length);
    ui.countLab.text = String(canJoin ? levelUp.joinReward : levelUp.ownReward);
    centreRow([ui.desLab, ui.iconImg, ui.countLab], ui.width);
    ui.btn_sure.grayed = canJoin && hasJoined;
    ui.btn_sure.text = clientText(canJoin && !hasJoined ? Words.joinUpgrade : Words.claim);
    if (!canJoin && hasCollected) this.closeMe();
  }

  private act(): void {
    const { canJoin, hasJoined, hasCollected } = Mgr.data.Guild.levelUp;
    if (canJoin && hasJoined) Msg.promptText(Words.alreadyJoinedUpgrade);
    else if (canJoin) controllers.guild.addToUpgrade();
    else if (hasCollected) this.closeMe();
    else controllers.guild.getUpgradeReward();
  }
}
