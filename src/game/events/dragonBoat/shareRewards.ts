import type { dBShareRewardView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { claimOf, stepList } from '../../../widgets/claims';
import { showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import { Counted, dragonBoatPlan } from './plan';
import { rungsOf } from './rungs';
import { hasSharedToday, shareSong } from './sharing';

/** Sharing brings something each day, and more after several days. */
export class DragonBoatShareRewardMediator extends EventPage<Bound<typeof dBShareRewardView>> {
  protected readonly functionId = dragonBoatPlan.functionId;
  override readonly isDaily = true;

  protected begin({ activityId }: Cfg<'Activity'>): void {
    const { ui } = this;
    const { Activity } = Mgr.data;
    const steps = stepList(this, ui.list, ({ indexId, num, rewardItems }: Cfg<'ActivityProgressReward'>) => {
      const { shareCount } = Activity.DragonBoat;
      return {
        words: clientText(Words.timesShared) + HtmlUtil.getNumText(shareCount, num),
        rewards: rewardItems,
        claim: claimOf(shareCount >= num, Activity.isTaken(activityId, indexId)),
        take: () => controllers.events.getActivityReward(activityId, indexId),
      };
    });
    const draw = () => {
      ui.show.selectedIndex = hasSharedToday() ? 0 : 1;
      steps.render(rungsOf(activityId, Counted.shares));
    };
    const [daily] = Mgr.cfg.row('DragonBoat', activityId)?.firstShareReward ?? [];
    showReward(this, { iconLoader: ui.iconLoader, countLab: ui.countLab }, daily);
    this.addClickEvent(ui.btn_share, () => shareSong(activityId));
    this.listen(ActivityCmd.ACTIVITY_GET_UPDATE, draw);
    this.listen(ActivityCmd.DRAGON_BOAT_INFO, draw);
    this.listen(ActivityCmd.DRAGON_BOAT_MUSIC_SHARE_UPDATE, draw);
    draw();
  }
}
