import type {
  tradeFriendShopListItem,
  tradeFriendShopShowListItem,
  tradeFriendShopView,
} from '../../../../interface/trade';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showHead } from '../../../widgets/heads';
import { ButtonStyle, renderBtn, renderSaveLab } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { FriendShopInfo } from './friendShopInfo';
import type { TradeInfo } from './tradeInfo';

const NAME_WIDTH = 300;
const ROWS_ABOVE_MARKET = 3;
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8] as const;

/** The friends who have something for sale. */
export class TradeFriendShopMediator extends BaseRender<Bound<typeof tradeFriendShopView>> {
  private shops!: ItemListRender<FriendShopInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    this.shops = this.list(ui.shopList, this.drawShop);
    this.listen(MainCmd.TRADE_SHOP_LIST_UPDATE, this.update);
    controllers.main.getTradeFriendShopList();
  }

  private update(): void {
    const { friends } = Mgr.data.Main.Trade;
    this.shops.render(friends);
    this.ui.img_market.visible = friends.length <= ROWS_ABOVE_MARKET;
  }

  private drawShop(cell: Bound<typeof tradeFriendShopListItem>, shop: FriendShopInfo): void {
    const places = shop.getShops();
    renderBtn(cell.sureBtn, clientText(Words.goLook), ButtonStyle.green);
    renderSaveLab(cell.nameLab, shop.user?.name ?? '', NAME_WIDTH);
    showHead(this, cell.head, shop.user);
    for (const [i, n] of PLACES.entries()) this.drawPlace(cell[`flower${n}`], places[i]);
    this.addClickEvent(cell.sureBtn, () => Mgr.module.openModule(ModuleId.TradeShopInfoModule, shop.id));
  }

  private drawPlace(cell: Bound<typeof tradeFriendShopShowListItem>, place: TradeInfo | undefined): void {
    cell.visible = !!place?.isUnLocked;
    if (!place?.isUnLocked) return;
    const { flowerId, hasPassword } = place;
    cell.status.selectedIndex = flowerId ? 1 : 0;
    cell.isPassWord.selectedIndex = hasPassword ? 1 : 0;
    renderLoader(this.textureMgr, cell.iconImg, flowerId, false);
  }
}
