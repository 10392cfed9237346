import type { comBuyView } from '../../../../../interface/common';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { GuildCmd } from '../../../../core/ui/notify/names';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { showAmount } from '../../../../widgets/amounts';
import { CountPicker } from '../../../../widgets/countPicker';
import { showCost } from '../../../../widgets/goods';
import { canPay } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';

/** Everything is there once. */
const MOST = 1;

/** Something of the guild's shop, before it is bought. */
export class GuildExchangeMediator extends BaseRender<Bound<typeof comBuyView>, number> {
  override awake(): void {
    super.awake();
    const { ui, openData: id } = this;
    const { rewardItems, costItems } = Mgr.cfg.row('GuildShop', id)!;
    const { rewardIcon, countLab, nameLab } = ui;
    showReward(this, { rewardIcon, countLab, nameLab }, rewardItems[0], { count: String });
    ui.desLab.text = '';
    showAmount(this, ui.haveLab, Number(rewardItems[0].entityID), (count) => clientText(Words.ownedAmount, count));
    ui.maxLab.text = clientText(Words.mostToExchange, MOST);
    const picker = new CountPicker(
      this,
      ui,
      () => MOST,
      (count) => showCost(this, ui.btn_cost, costItems[0], count),
    );
    picker.set(1);
    this.addClickEvent(ui.btn_cost, () => canPay(costItems, picker.count) && controllers.guild.shopExchange(id));
    const { shop } = Mgr.data.Guild;
    const isOffered = () => shop.shopIndexs.includes(id) && !shop.isShopBuy(id);
    this.listen(GuildCmd.GUILD_SHOP_UPDATE, () => isOffered() || this.closeMe());
  }
}
