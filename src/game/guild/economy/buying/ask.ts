import type { guildBuyShowView } from '../../../../../interface/guild';
import { Config } from '../../../../core/config/constants';
import type { Cfg } from '../../../../core/config/tables';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { Msg } from '../../../../core/platform/prompt/msg';
import { controllers } from '../../../../core/session/controller/controllers';
import { Mgr } from '../../../../core/session/locator/mgr';
import { BaseRender } from '../../../../core/ui/screen/baseRender';
import type { Bound } from '../../../../engine/toolkit/bound';
import { CountPicker } from '../../../../widgets/countPicker';
import { canPay } from '../../../../widgets/render/prices';
import { showReward } from '../../../../widgets/rewards';
import { amountsFor } from '../../rules/buying';
import { type CellRow, portions, termsOf, worthOf } from './wish';

/** How many of a flower the guild asks for, and what that costs. */
export class GuildBuyShowMediator extends BaseRender<
  Bound<typeof guildBuyShowView>,
  [cell: CellRow, flower: Cfg<'Flower'>]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [{ id }, { flowerId }] = this.openData;
    const { acquiringCellMaxNum } = Config.guildOtherCfg;
    const costs = termsOf(flowerId)?.guildCostItems;
    const amounts = amountsFor(Config.guildOtherCfg);
    ui.maxLab.text = clientText(Words.mostToRequest, acquiringCellMaxNum);
    showReward(this, { iconImg: ui.iconImg, qualityImg: ui.qualityImg }, { id: flowerId, count: 1 });
    let amount = amounts[0];
    const picker = new CountPicker(
      this,
      ui,
      () => amounts.length,
      (step) => {
        amount = amounts[step - 1];
        ui.buyLab.text = String(amount);
        ui.desLab.text = clientText(Words.flowersNeeded, worthOf(costs, amount));
      },
    );
    picker.set(1);
    this.addClickEvent(ui.btn_do, () => {
      if (Mgr.data.Guild.buying.requestIn(id)) Msg.promptText(Words.slotAlreadyBuying);
      else if (canPay(costs, portions(amount))) {
        controllers.guild.buyListUp(id, flowerId, amount);
        this.closeMe();
      }
    });
  }
}
