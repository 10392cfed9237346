import type {
  halloweenShootRankView,
  halloweenShootRewardListItem,
  halloweenShootRewardView,
} from '../../../../interface/halloween';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { showHead } from '../../../widgets/heads';
import { drawRank, type RankEntry, type RankRow, showPlain } from '../../../widgets/ranks';
import { showRewards } from '../../../widgets/rewards';
import { placeWords } from './ranks';

export const rewardsOf = (activityId: number): Cfg<'HalloweenGameReward'>[] =>
  [...Mgr.cfg.rowsBy('HalloweenGameReward', 'activityId', activityId)].sort((a, b) => b.target - a.target);

export type ShootRankRow = GObject & RankRow & { desLab: GObject };
export function drawShooter(screen: BaseRender, row: ShootRankRow, entry: RankEntry, isOwn = false): void {
  drawRank(screen, row, entry, isOwn);
  row.desLab.text = clientText(Words.score);
}

/** Who has caught the most ghosts, opened with the activity. */
export class HalloweenShootRankMediator extends BaseRender<Bound<typeof halloweenShootRankView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: activityId } = this;
    const { User, Activity } = Mgr.data;
    showPlain(ui.nameLab, User.myUserInfo.name);
    showHead(this, ui.head, User.myUserInfo);
    ui.myRankLab.text = String(Activity.Shoot.maxValue);
    const rows = this.list(ui.list, (row: ShootRankRow, entry: RankEntry) => drawShooter(this, row, entry));
    this.listen(ActivityCmd.RANK_ACTIVITY_UPDATE, () => {
      rows.render(Activity.getRank(activityId));
      ui.rankLab.text = placeWords(activityId);
    });
    controllers.events.getRankActivity(activityId);
  }
}

/** What a good round brings, opened with the activity. */
export class HalloweenShootRewardMediator extends BaseRender<Bound<typeof halloweenShootRewardView>, number> {
  override awake(): void {
    super.awake();
    const draw = (row: Bound<typeof halloweenShootRewardListItem>, reward: Cfg<'HalloweenGameReward'>) => {
      row.status.selectedIndex = reward.show - 1;
      row.countLab.text = `${reward.target}+`;
      showRewards(this, row, reward.rewardItems, { count: String });
    };
    this.list(this.ui.list, draw).render(rewardsOf(this.openData));
  }
}
