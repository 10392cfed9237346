import type { halloweenGiftItem } from '../../../../interface/halloween';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { RechargePage } from '../../../core/session/records/kinds';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { drawPrice } from '../../../widgets/goods';
import { renderMoneyWord } from '../../../widgets/render/prices';
import { showRewards } from '../../../widgets/rewards';
import { giftShop } from '../../commerce/shops/eventShops';
import { isGone } from '../../commerce/shops/offer';
import { player } from '../../commerce/shops/player';
import { order } from '../../commerce/shops/shop';
import { streetSettings } from './halloweenData';
import type { Draw, HalloweenView } from './hub';

type Cell = Bound<typeof halloweenGiftItem>;
const FREE = 'free';

/** Something for nothing now and then, and packs for money. */
export function giftsOn(screen: BaseRender, ui: HalloweenView, activityId: number): Draw {
  const shop = giftShop(RechargePage.HALLOWEEN);

  const canTake = () => {
    const { time, count } = Mgr.data.Activity.Halloween;
    return time <= serverTime() && count < (streetSettings()?.limit ?? 0);
  };
  function drawFree(cell: Cell): void {
    cell.nameLab.text = clientText(Words.handfulOfCandy);
    cell.desLab.text = clientText(Words.free);
    cell.limitLab.visible = false;
    showRewards(screen, cell, streetSettings()?.freeReward ?? []);
    renderMoneyWord(cell.btn_buy, Words.claim);
    cell.btn_buy.grayed = !canTake();
    screen.addClickEvent(cell.btn_buy, () => {
      if (canTake()) controllers.events.halloweenGetReward(activityId);
    });
  }

  const gifts = screen.list(ui.giftList, (cell: Cell, gift: Cfg<'PaymentActivityShop'> | typeof FREE) => {
    if (gift === FREE) {
      drawFree(cell);
      return;
    }
    const sold = shop.sold(gift);
    cell.nameLab.text = clientText(gift.giftNameDes);
    cell.desLab.text = clientText(gift.zkShow);
    showRewards(screen, cell, gift.rewardItems);
    drawPrice(screen, cell, { offer: gift, sold, isGone: isGone(gift, sold, player), buy: () => order(shop, gift) });
  });
  return () => gifts.render([FREE, ...Mgr.cfg.getRechargeActivityByActivityId(activityId)]);
}
