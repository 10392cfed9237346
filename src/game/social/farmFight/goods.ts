import type { farmFightShopView } from '../../../../interface/farmfight';
import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ExchangeLimitType, RechargePage } from '../../../core/session/records/kinds';
import { CommonActivityCmd, MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { getLimitTypeDes } from '../../../widgets/render/texts';
import { Tabs } from '../../../widgets/tabs';
import { giftShop } from '../../commerce/shops/eventShops';
import { OfferList } from '../../commerce/shops/offerList';

/** By page: packs of every day, and all others. */
const KINDS = [ExchangeLimitType.DAY, ExchangeLimitType.All];
const FIRST = 1;

/** Packs for the farm fight. It opens on page 1 or 2. */
export class FarmFightShopMediator extends BaseRender<Bound<typeof farmFightShopView>, number | undefined> {
  override awake(): void {
    super.awake();
    const { ui, openData } = this;
    this.textureMgr.addPanelBg(ui.bgLoader, 'ff_shop_bg.png');
    const activityId = Mgr.way.getActivityData(ActAndFunType.Farm_Fight)[0]?.activityId ?? 0;
    const packs = Mgr.cfg.getRechargeActivityByActivityId(activityId);
    const offers = new OfferList(this, ui.list, giftShop(RechargePage.FARM_FIGHT_SHOP));
    const tabs = new Tabs(this, [ui.tab1, ui.tab2], (page) => {
      ui.desLab.text = getLimitTypeDes(KINDS[page]);
      offers.show(packs.filter(({ limitType }) => limitType === KINDS[page]));
    });
    tabs.select((openData || FIRST) === FIRST ? 0 : 1);
    for (const news of [MainCmd.ACTIVITY_RECHARGE_UPDATE, CommonActivityCmd.FARM_FIGHT_SHOP_UPDATE]) {
      this.listen(news, () => offers.show());
    }
    controllers.main.getActivityRechargeTimes(activityId);
  }
}
