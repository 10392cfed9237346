import type { tradeFlowerBuyView } from '../../../../interface/trade';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { times } from '../../../widgets/rewards';
import { isNoCount } from '../../hud/dialogs/inputNum';
import type { FriendShopInfo } from './friendShopInfo';
import type { TradeInfo } from './tradeInfo';

const Lock = { none: 0, password: 1 } as const;

/** Buys all that a friend offers at a place. */
export class TradeFlowerBuyMediator extends BaseRender<
  Bound<typeof tradeFlowerBuyView>,
  [friend: FriendShopInfo, place: TradeInfo]
> {
  override awake(): void {
    super.awake();
    this.ui.input.text = '';
    this.addClickEvent(this.ui.btn_buy, this.buy);
    this.listen(MainCmd.TRADE_SHOP_BUY_UPDATE, this.closeMe);
    this.listen(MainCmd.TRADE_SHOP_LIST_UPDATE, this.update);
    this.update();
  }

  /** What lies there now, which may be something else than before. */
  private get place(): TradeInfo | undefined {
    const [{ id }, { index }] = this.openData;
    return Mgr.data.Main.Trade.getFriendInfo(id)?.tradeList.getValue(index);
  }

  private get total(): number {
    return this.place ? this.place.flowerCount * this.place.flowerPrice : 0;
  }

  private update(): void {
    const { ui, place } = this;
    if (!place?.flowerId) {
      this.closeMe();
      return;
    }
    const total = HtmlUtil.getColorText(this.total, TextColor.Red) + Mgr.cfg.getItemName(FixedItemId.Gold);
    ui.desLab.text = clientText(
      Words.askTrade,
      total,
      HtmlUtil.getColorText(Mgr.cfg.getItemName(place.flowerId), TextColor.Red),
    );
    ui.status.selectedIndex = place.hasPassword ? Lock.password : Lock.none;
    renderLoader(this.textureMgr, ui.flowerImg.flowerImg, place.flowerId, false);
    ui.flowerImg.countLab.text = times(place.flowerCount);
  }

  /** Whether the password is right, the server knows alone. */
  private buy(): void {
    const [{ id }, { index }] = this.openData;
    const typed = this.ui.input.text;
    if (!Mgr.data.isEnough({ entityID: FixedItemId.Gold, value: this.total }, true)) return;
    if (!this.place?.hasPassword) controllers.main.tradeBuy(id, index);
    else if (isNoCount(typed)) Msg.promptText(Words.enterPassword);
    else controllers.main.tradeBuy(id, index, Number.parseInt(typed, 10));
  }
}
