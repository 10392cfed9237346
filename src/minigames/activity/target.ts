/*
 * Lists an activity's score rewards as rungs and lets the reached ones be claimed. The activity id
 * comes as opening data and selects the rungs from the config. They are drawn once at opening and
 * again on each update notice, with the total score and the taken marks read from the session. The
 * screen closes itself when the countdown to the activity's end runs out.
 */
import type { actGameTargetItem, actGameTargetView } from '../../../interface/happygame';
import type { Cfg } from '../../config/tables';
import { clientText } from '../../framework/text/clientTexts';
import { TimeUtil } from '../../framework/time/timeUtil';
import { CommonUtil } from '../../hud/render/commonUtil';
import { claimOf, drawClaim } from '../../hud/widgets/claims';
import { countDown } from '../../hud/widgets/countDown';
import { givenBy } from '../../hud/widgets/rewards';
import { EventRender } from '../../session/controller/renders';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { ActivityCmd } from '../../ui/notify/names';
import { ActGameItem } from './plan';

/** What all rounds together bring, opened with the activity. */
export class ActGameTargetMediator extends EventRender<Bound<typeof actGameTargetView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: activityId } = this;
    ui.titleLab.text = clientText('CN_2376');
    CommonUtil.renderLoader(this.textureMgr, ui.iconLoader, ActGameItem.score, false);
    ui.countLab.text = String(Mgr.data.Activity.Worker.All);
    const rungs = this.list(ui.list, this.drawRung);
    // Shared by the opening and the notice, so a claim changes the rungs without the screen being
    // opened again.
    const draw = () => rungs.render(Mgr.cfg.GetActivityRewardCfgByActivityId(activityId), false);
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, draw);
    draw();
    // Without a row for the activity the end time falls back to 0. The value is turned into
    // milliseconds below.
    const { endTime = 0 } = Mgr.cfg.getActivityCfg(activityId) ?? {};
    countDown(this, ui.timeLab, endTime * 1000, TimeUtil.SecondsToWordDHM, () => this.closeMe());
  }

  private drawRung(row: Bound<typeof actGameTargetItem>, rung: Cfg<'ActivityProgressReward'>): void {
    const { activityId, indexId, itemId, num } = rung;
    const { Activity } = Mgr.data;
    const isTaken = Activity.IsGetted(activityId, indexId);
    CommonUtil.renderLoader(this.textureMgr, row.iconLoader, itemId, false);
    // A rung is reached when the total is at least num: for 500, a total of 500 is enough and 499
    // is not. At most one reward is shown, even if the rung gives more.
    drawClaim(this, row, {
      words: String(num),
      rewards: givenBy(rung, isTaken).slice(0, 1),
      claim: claimOf(Activity.Worker.All >= num, isTaken),
      // The same pair of activity and index by which isTaken was looked up.
      take: () => this.controller.GetActivityReward(activityId, indexId),
    });
  }
}
