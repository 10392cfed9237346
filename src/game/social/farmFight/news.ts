import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { Settled } from './farmFightingData';

/** Tells what became of the player's carts, one after the other, and claims the rewards after the last. */
export class FarmFightNews {
  private isTelling = false;

  /** While one is told, the others wait for their turn. */
  tell(): void {
    if (!this.isTelling) this.tellNext();
  }

  private tellNext(): void {
    const { FarmFighting } = Mgr.data.CommonActivity;
    // Who has left the field hears the rest when he comes back.
    if (!FarmFighting.isInFarm) return;
    const news = FarmFighting.nextNews();
    this.isTelling = news !== undefined;
    const next = () => this.tellNext();
    if (!news) this.claim();
    else if (news.type === Settled.won) Mgr.ani.showAlert(news.reward, false, undefined, next);
    else {
      const content = clientText(Words.cartLostTo, HtmlUtil.escape(news.name));
      CoreFunction.alert({ type: 1, content, okFunc: next, isAwaited: true });
    }
  }

  private claim(): void {
    const { FarmFighting } = Mgr.data.CommonActivity;
    const keys = FarmFighting.getWaitingKeys();
    FarmFighting.clearWaiting();
    if (keys.length > 0) controllers.offers.getFarmFightReward(keys);
  }
}
