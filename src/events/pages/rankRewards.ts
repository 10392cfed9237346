import type { rankRewardItem, rankRewardView } from '../../../interface/activity/ladder';
import { ItemKind } from '../../config/ids';
import type { Cfg } from '../../config/tables';
import { PathCenter } from '../../framework/assets/paths';
import { rewardId, showReward } from '../../hud/widgets/rewards';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { BaseRender } from '../../ui/screen/baseRender';

const MEDALS = 3;

/** What the places of an event's ranking bring, opened with its activity, or with the number of it. */
export class RankRewardMediator extends BaseRender<Bound<typeof rankRewardView>, Cfg<'Activity'> | number> {
  override awake(): void {
    super.awake();
    const { openData } = this;
    const activityId = typeof openData === 'number' ? openData : openData.activityId;
    this.list(this.ui.list, this.drawPlaces).render(Mgr.cfg.GetRankActivity(activityId));
  }

  private drawPlaces(cell: Bound<typeof rankRewardItem>, { min, max, rewardItems }: Cfg<'RankActivityReward'>): void {
    cell.rank.selectedIndex = min === max && min <= MEDALS ? min - 1 : MEDALS;
    cell.rankLab.text = min === max ? String(min) : `${min}-${max}`;
    for (const [i, slot] of [cell.reward0, cell.reward1, cell.reward2].entries()) {
      const reward = rewardItems[i];
      showReward(this, slot, reward, { count: String });
      const isCard = !!reward && Mgr.cfg.GetItemCfg(rewardId(reward))?.type === ItemKind.FlowerCard;
      slot.img_j.visible = isCard;
      if (isCard) this.textureMgr.addGLoader(slot.img_j, PathCenter.me.getWordImg('icon_jue'));
    }
  }
}
