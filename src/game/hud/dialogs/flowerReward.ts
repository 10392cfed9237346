import type { flowerReward } from '../../../../interface/cultivate';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { rewardList } from '../../../widgets/rewards';

/** Shows the harvest of a technology plot, which is the player's already. */
export class FlowerRewardMediator extends BaseRender<Bound<typeof flowerReward>, [items: ItemInfo[]]> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    this.addClickEvent(ui.btn_ok, this.okClick);
    rewardList(this, ui.list).render(this.openData[0]);
    playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
  }

  okClick(): void {
    const { stageWidth, stageHeight } = StageUtil;
    Mgr.ani.showItemsGet(this.openData[0], {
      from: { x: Math.floor(stageWidth / 2), y: Math.floor(stageHeight / 2) },
    });
    this.closeMe();
  }
}
