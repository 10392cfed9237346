import type { happyGameShopView } from '../../../../interface/happygame';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { countDown } from '../../../widgets/countDown';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { OfferList } from '../../commerce/shops/offerList';
import type { Shop } from '../../commerce/shops/shop';
import { PARK_TICKET } from './rules';
import { parkActivity } from './start';

const goods: Shop<Cfg<'ExchangeShop'>> = {
  sold: ({ id }) => Mgr.data.Main.Exchange.count(id),
  buy: ({ activityId, id }, count) => controllers.main.exchange(activityId, id, count),
};

/** What the tickets of the park are good for. New goods come every week. */
export class HappyGameShopMediator extends BaseRender<Bound<typeof happyGameShopView>> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const rows = Mgr.cfg.getExchangeShopCfgByActivityId(parkActivity()).toSorted((a, b) => a.sort - b.sort);
    const offers = new OfferList(this, ui.list, goods);
    renderLoader(textureMgr, ui.iconLoader, PARK_TICKET);
    this.addClickEvent(ui.btn_add, () => void Mgr.module.openModule(ModuleId.HappyGameTaskModule));
    showAmount(this, ui.countLab, PARK_TICKET);
    this.listen(MainCmd.EXCHANGE_UPDATE, () => offers.show(rows));
    this.onRelease(() => this.dispatch(ActivityCmd.CARD_VIEW_UPDATE));
    this.ask();
  }

  /** Tells when new goods come, if that is known, and asks for them then. */
  private ask(): void {
    const { HappyGame } = Mgr.data.Main;
    HappyGame.renewShop();
    const words = (seconds: number) => clientText(Words.parkShopRenewsIn, TimeUtil.secondsToWordDHM(seconds));
    if (HappyGame.nextShopTime > 0) countDown(this, this.ui.desLab, HappyGame.nextShopTime, words, () => this.ask());
    controllers.main.getExchangeInfo(parkActivity());
  }
}
