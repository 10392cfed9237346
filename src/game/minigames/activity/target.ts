import type { actGameTargetItem, actGameTargetView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { claimOf, drawClaim } from '../../../widgets/claims';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { givenBy } from '../../../widgets/rewards';
import { endOf } from './entrance';
import { ActGameItem } from './plan';

/** What all rounds together bring, opened with the activity. */
export class ActGameTargetMediator extends BaseRender<Bound<typeof actGameTargetView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: activityId } = this;
    renderLoader(this.textureMgr, ui.iconLoader, ActGameItem.score, false);
    const rungs = this.list(ui.list, this.drawRung);
    const draw = () => {
      ui.countLab.text = String(Mgr.data.Activity.Worker.all);
      rungs.render(Mgr.cfg.rowsBy('ActivityProgressReward', 'activityId', activityId), false);
    };
    // The scores may come later than the page.
    for (const news of [ActivityCmd.ACTIVITY_GET_UPDATE, ActivityCmd.WORKER_UPDATE]) this.listen(news, draw);
    draw();
    countDown(this, ui.timeLab, endOf(activityId), TimeUtil.secondsToWordDHM, () => this.closeMe());
  }

  private drawRung(row: Bound<typeof actGameTargetItem>, rung: Cfg<'ActivityProgressReward'>): void {
    const { activityId, indexId, itemId, num } = rung;
    const { Activity } = Mgr.data;
    const isTaken = Activity.isTaken(activityId, indexId);
    renderLoader(this.textureMgr, row.iconLoader, itemId, false);
    drawClaim(this, row, {
      words: String(num),
      rewards: givenBy(rung, isTaken).slice(0, 1),
      claim: claimOf(Activity.Worker.all >= num, isTaken),
      take: () => controllers.events.getActivityReward(activityId, indexId),
    });
  }
}
