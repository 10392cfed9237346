import type { Cfg } from '../../../core/config/tables';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ExchangeLimitType } from '../../../core/session/records/kinds';
import { closeAt } from '../../../widgets/closeAt';
import { CountBuyMediator } from '../../commerce/shops/countBuy';
import type { Priced } from '../../commerce/shops/offer';
import type { Shop } from '../../commerce/shops/shop';
import { endOf } from './entrance';

/** Asks how many tickets the player buys, opened with the activity. */
export class ActGameBuyMediator extends CountBuyMediator<Priced, number> {
  protected readonly shop: Shop<Priced> = {
    sold: () => Mgr.data.Main.ActGame.getGameBuy(this.game.gameId),
    buy: (_, count) => controllers.events.actGameBuy(this.game.gameId, count),
  };

  override awake(): void {
    super.awake();
    closeAt(this, endOf(this.openData));
  }

  private get game(): Cfg<'ActivityGame'> {
    return Mgr.cfg.lastRow('ActivityGame', { activityId: this.openData })!;
  }

  protected get offer(): Priced {
    const { costItems, spendBuy, spendMax } = this.game;
    return { rewardItems: costItems, costItems: spendBuy, limit: spendMax, limitType: ExchangeLimitType.DAY };
  }
}
