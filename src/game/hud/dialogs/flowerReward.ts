import type { flowerReward } from '../../../../interface/cultivate';
import type { ItemInfo } from '../../../core/config/itemInfo';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { rewardList } from '../../../widgets/rewards';

/** The harvest of a technology plot. The player owns it when this screen closes, however that comes about. */
export class FlowerRewardMediator extends BaseRender<Bound<typeof flowerReward>, [items: ItemInfo[]]> {
  private items: ItemInfo[] = [];

  override awake(): void {
    super.awake();
    const { ui } = this;
    // Opened again while it was open: the first harvest counts as well.
    this.grant();
    this.items = [...this.openData[0]];
    this.addClickEvent(ui.btn_ok, this.okClick);
    rewardList(this, ui.list).render(this.items);
    playBurst(this, ui.effectContainer, 'tx_gonxihuode_01');
  }

  override sleep(): void {
    this.grant();
    super.sleep();
  }

  okClick(): void {
    const { stageWidth, stageHeight } = StageUtil;
    Mgr.ani.showItemsGet(this.items, { from: { x: Math.floor(stageWidth / 2), y: Math.floor(stageHeight / 2) } });
    this.grant();
    this.closeMe();
  }

  private grant(): void {
    for (const item of this.items.splice(0)) {
      Mgr.data.addItem(item.id, item.count);
      item.recover();
    }
  }
}
