import type { rankRewardItem, rankRewardView } from '../../../../interface/activity/ladder';
import { ItemKind } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { rewardId, showReward } from '../../../widgets/rewards';

const MEDALS = 3;

/** What the places of an event's ranking bring, opened with its activity, or with the number of it. */
export class RankRewardMediator extends BaseRender<Bound<typeof rankRewardView>, Cfg<'Activity'> | number> {
  override awake(): void {
    super.awake();
    const { openData } = this;
    const activityId = typeof openData === 'number' ? openData : openData.activityId;
    this.list(this.ui.list, this.drawPlaces).render(Mgr.cfg.rowsBy('RankActivityReward', 'activityId', activityId));
  }

  private drawPlaces(cell: Bound<typeof rankRewardItem>, { min, max, rewardItems }: Cfg<'RankActivityReward'>): void {
    cell.rank.selectedIndex = min === max && min <= MEDALS ? min - 1 : MEDALS;
    cell.rankLab.text = min === max ? String(min) : `${min}-${max}`;
    for (const [i, slot] of [cell.reward0, cell.reward1, cell.reward2].entries()) {
      const reward = rewardItems[i];
      showReward(this, slot, reward, { count: String });
      const isCard = !!reward && Mgr.cfg.row('Item', rewardId(reward))?.type === ItemKind.FlowerCard;
      slot.img_j.visible = isCard;
      if (isCard) this.textureMgr.addGLoader(slot.img_j, Paths.getWordImg('icon_jue'));
    }
  }
}
