import type { newFlowerGetItem, newFlowerGetView } from '../../../../interface/activity/ladder';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { Claim, claimOf } from '../../../widgets/claims';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { givenBy, ifMany, showReward } from '../../../widgets/rewards';

type Rung = Cfg<'ActivityProgressReward'>;

/** What an event gives for its points, opened with its activity. */
export class NewFlowerGetMediator extends BaseRender<Bound<typeof newFlowerGetView>, number> {
  private get point(): number {
    return Mgr.data.Activity.pointId(this.openData);
  }

  override awake(): void {
    super.awake();
    const { ui, openData: activityId, point } = this;
    renderLoader(this.textureMgr, ui.iconImg, point, false);
    ui.desLab2.text = clientText(Words.earnForRewards, Mgr.cfg.getItemName(point));
    const rungs = this.list(ui.list, this.drawRung);
    const draw = () => {
      ui.countLab.text = String(Mgr.data.Activity.pointAll(activityId));
      rungs.render(Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId), false);
    };
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, draw);
    draw();
    // It closes with the event.
    const { endTime = 0 } = Mgr.cfg.row('Activity', activityId) ?? {};
    if (endTime) this.every(1000, () => serverTime() >= endTime * 1000 && this.closeMe());
  }

  private drawRung(cell: Bound<typeof newFlowerGetItem>, rung: Rung): void {
    const { openData: activityId, point, textureMgr } = this;
    const { Activity } = Mgr.data;
    const { indexId, num } = rung;
    const isTaken = Activity.isTaken(activityId, indexId);
    const claim = claimOf(Activity.pointAll(activityId) >= num, isTaken);
    cell.status.selectedIndex = claim;
    renderLoader(textureMgr, cell.iconImg, point, false);
    cell.countLab.text = String(num);
    textureMgr.addGLoader(cell.img_get, Paths.getWordImg('word_ylq'));
    const [first, second] = givenBy(rung, isTaken);
    showReward(this, { iconImg: cell.rewardIcon1, countLab: cell.rewardLab1 }, first, { count: ifMany });
    showReward(this, { iconImg: cell.rewardIcon2, countLab: cell.rewardLab2, cell: cell.cell2 }, second, {
      count: ifMany,
    });
    renderBtn(cell.btn_do, clientText(Words.claim), claim === Claim.ready ? ButtonStyle.green : ButtonStyle.grey);
    this.addClickEvent(cell.btn_do, () => {
      if (claim === Claim.ready) controllers.events.getActivityReward(activityId, indexId);
      else if (claim === Claim.closed) Msg.promptText(Words.notEnoughOfItem, Mgr.cfg.getItemName(point), num);
    });
  }
}
