import type { magicUnlockItem, magicUnlockView } from '../../../../interface/magic';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { closeAt } from '../../../widgets/closeAt';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { renderRechargeBtn } from '../../../widgets/render/prices';
import { rewardId } from '../../../widgets/rewards';
import { buyCard, seniorReward, tiersOf } from '../../commerce/monthCard/monthCards';
import { CardGood } from '../../commerce/purchase/goods';
import { isCardOwned } from '../card';

interface Benefit {
  /** 0 for a picture of its own. */
  itemId: number;
  words: string;
}

/** Tells what the month card of the magic garden gives, and sells it. */
export class MagicUnlockMediator extends BaseRender<Bound<typeof magicUnlockView>, Cfg<'Activity'>> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    closeAt(this, this.openData.endTime * 1000);
    renderRechargeBtn(ui.btn_buy, Mgr.cfg.row('PaymentFixed', CardGood.magic)?.rechargeId ?? 0);
    this.addClickEvent(ui.btn_buy.btnTab, this.onBuyClick);
    this.list(ui.list, this.drawBenefit).render(this.benefits());
  }

  private onBuyClick(): void {
    if (isCardOwned()) return;
    buyCard(CardGood.magic);
    this.closeMe();
  }

  private benefits(): Benefit[] {
    const highest = tiersOf(this.openData.activityId).at(-1);
    const itemId = highest ? rewardId(seniorReward(highest)[0]) : 0;
    return [
      { itemId: 0, words: clientText(Words.moreMagicFlowersDaily) },
      { itemId: FixedItemId.Diamond, words: clientText(Words.diamondsAtOnce) },
      { itemId: FixedItemId.MagicCardPoint, words: clientText(Words.cardPointsAtOnce) },
      { itemId, words: clientText(Words.alsoReceive, Mgr.cfg.getItemName(itemId)) },
    ];
  }

  private drawBenefit(cell: Bound<typeof magicUnlockItem>, { itemId, words }: Benefit): void {
    cell.fImg.visible = itemId === 0;
    renderLoader(this.textureMgr, cell.iconLoader, itemId, false);
    cell.desLab.text = words;
  }
}
