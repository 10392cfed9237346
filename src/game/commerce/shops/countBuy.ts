import type { comBuyView } from '../../../../interface/common';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { ExchangeLimitType } from '../../../core/session/records/kinds';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts } from '../../../widgets/amounts';
import { CountPicker } from '../../../widgets/countPicker';
import { showCost } from '../../../widgets/goods';
import { canPay } from '../../../widgets/render/prices';
import { getLimitTypeDes } from '../../../widgets/render/texts';
import { showReward } from '../../../widgets/rewards';
import { mostOf, type Priced } from './offer';
import { player } from './player';
import type { Shop } from './shop';

const UNLIMITED = -1;

function limitWords({ limit, limitType = ExchangeLimitType.All }: Priced): string {
  if (limit === undefined) return '';
  return limit === UNLIMITED ? clientText(Words.noPurchaseLimit) : getLimitTypeDes(limitType);
}

/** Asks how many of an offer the player buys. Each shop that sells several at once has a screen of its own on this. */
export abstract class CountBuyMediator<O extends Priced, Data> extends BaseRender<Bound<typeof comBuyView>, Data> {
  override readonly isDaily = true;
  protected abstract readonly shop: Shop<O>;
  protected abstract get offer(): O;
  /** How many can be chosen; it stays as it was when the question came. */
  protected get most(): number {
    return mostOf(this.offer, this.shop.sold(this.offer), player);
  }

  /** How much of it the player has. */
  protected get owned(): number {
    return player.count(Number(this.offer.rewardItems[0].entityID));
  }

  protected picker!: CountPicker;
  /** The key of the words that tell it. */
  protected readonly mostWords: string = Words.mostToExchange;
  /** The notice of the answer that closes it; without one it closes with the tap. */
  protected get answer(): string | undefined {
    return undefined;
  }

  override awake(): void {
    super.awake();
    const { ui, shop, offer, most } = this;
    const [reward] = offer.rewardItems;
    const [price] = offer.costItems;
    const { rewardIcon, countLab, nameLab } = ui;
    showReward(this, { rewardIcon, countLab, nameLab }, reward, { count: String });
    followAmounts(this, () => {
      ui.haveLab.text = clientText(Words.ownedAmount, this.owned);
    });
    ui.maxLab.text = clientText(this.mostWords, most);
    ui.desLab.text = limitWords(offer);
    this.picker = new CountPicker(
      this,
      ui,
      () => most,
      (count) => showCost(this, ui.btn_cost, price, count),
    );
    this.picker.set(1);
    const sold = shop.sold(offer);
    // The notice also comes when the shop has only asked for its counts again.
    if (this.answer) this.listen(this.answer, () => shop.sold(offer) !== sold && this.closeMe());
    this.addClickEvent(ui.btn_cost, () => {
      const { count } = this.picker;
      if (!canPay(offer.costItems, count, shop.leads)) return;
      shop.buy(offer, count);
      if (!this.answer) this.closeMe();
    });
  }
}
