import type { dBExchangeItem, dBExchangeView } from '../../../../interface/dragonboat';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts } from '../../../widgets/amounts';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { showReward } from '../../../widgets/rewards';
import { exchangeShop } from '../../commerce/shops/eventShops';

/** What a featured good is made of, and how much of it there is. */
export class DragonBoatExchangeMediator extends BaseRender<
  Bound<typeof dBExchangeView>,
  [activityId: number, good: Cfg<'ExchangeShop'>]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [, good] = this.openData;
    const id = Number(good.rewardItems[0].entityID);
    ui.titleLab.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, ui.iconLoader, id, true);
    const costs = this.list(ui.list, this.drawCost);
    followAmounts(this, () => costs.render(good.costItems));
    this.addClickEvent(ui.btn_exchange, () => {
      if (!canPay(good.costItems)) return;
      exchangeShop.buy(good, 1);
      this.closeMe();
    });
  }

  private drawCost(cell: Bound<typeof dBExchangeItem>, cost: CfgItem): void {
    const held = Mgr.data.getItemCount(Number(cost.entityID));
    showReward(this, cell, cost, { count: (need) => HtmlUtil.getNumText(held, need, true) });
  }
}
