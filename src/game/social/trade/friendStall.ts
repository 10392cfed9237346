import type { tradeFlowerShopInfoListItem, tradeFlowerShopInfoView } from '../../../../interface/trade';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { times } from '../../../widgets/rewards';
import type { FriendShopInfo } from './friendShopInfo';
import type { TradeInfo } from './tradeInfo';

const IN_ROW = 4;
/** The height of the panel with its shadow, for one row and for two. */
const PANEL = { row: 396, rows: 596 };

/** What one friend offers. */
export class TradeShopInfoMediator extends BaseRender<Bound<typeof tradeFlowerShopInfoView>, number> {
  private places!: ItemListRender<TradeInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.nameLab.text = clientText(Words.playersStall, this.friend?.user?.name ?? '');
    this.places = this.list(ui.shopList, this.drawPlace, (_cell, place: TradeInfo) => {
      const { friend } = this;
      if (friend && place.flowerId) Mgr.module.openModule(ModuleId.TradeFlowerBuyModule, [friend, place]);
    });
    this.listen(MainCmd.TRADE_SHOP_LIST_UPDATE, this.update);
    this.update();
  }

  private get friend(): FriendShopInfo | undefined {
    return Mgr.data.Main.Trade.getFriendInfo(this.openData);
  }

  /** A friend who has sold everything isn't on the list any more. */
  private update(): void {
    const { friend, ui } = this;
    if (!friend) {
      this.closeMe();
      return;
    }
    const places = friend.getShops().filter(({ isUnLocked }) => isUnLocked);
    ui.bg.height = places.length > IN_ROW ? PANEL.rows : PANEL.row;
    this.places.render(places, true, false);
  }

  private drawPlace(
    cell: Bound<typeof tradeFlowerShopInfoListItem>,
    { flowerId, flowerCount, flowerPrice, hasPassword }: TradeInfo,
  ): void {
    cell.status.selectedIndex = flowerId ? 1 : 0;
    cell.isPassWord.selectedIndex = hasPassword ? 1 : 0;
    if (!flowerId) return;
    renderLoader(this.textureMgr, cell.flowerImg, flowerId, false);
    cell.countLab.text = times(flowerCount);
    cell.priceLab.text = String(flowerCount * flowerPrice);
  }
}
