import type { tradeFlowerBuyView } from '../../../../interface/trade';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { times } from '../../../widgets/rewards';
import { isNoCount } from '../../hud/dialogs/inputNum';
import type { FriendShopInfo } from './friendShopInfo';
import type { TradeInfo } from './tradeInfo';

const Lock = { none: 0, password: 1 } as const;

/** Buys all that a friend offers at a place. */
export class TradeFlowerBuyMediator extends MainRender<
  Bound<typeof tradeFlowerBuyView>,
  [friend: FriendShopInfo, place: TradeInfo]
> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [, { flowerId, flowerCount }] = this.openData;
    const total = HtmlUtil.getColorText(this.total, TextColor.Red) + Mgr.cfg.getItemName(FixedItemId.Gold);
    ui.desLab.text = clientText(
      Words.CN_185,
      total,
      HtmlUtil.getColorText(Mgr.cfg.getItemName(flowerId), TextColor.Red),
    );
    ui.input.text = '';
    ui.status.selectedIndex = this.isLocked ? Lock.password : Lock.none;
    renderLoader(this.textureMgr, ui.flowerImg.flowerImg, flowerId, false);
    ui.flowerImg.countLab.text = times(flowerCount);
    this.addClickEvent(ui.btn_buy, this.buy);
    this.listen(MainCmd.TRADE_SHOP_BUY_UPDATE, this.closeMe);
  }

  private get total(): number {
    const [, { flowerCount, flowerPrice }] = this.openData;
    return flowerCount * flowerPrice;
  }

  private get isLocked(): boolean {
    return this.openData[1].password !== -1;
  }

  /** Whether the password is right, the server knows alone. */
  private buy(): void {
    const [{ id }, { index }] = this.openData;
    const typed = this.ui.input.text;
    if (!Mgr.data.isEnough({ entityID: FixedItemId.Gold, value: this.total }, true)) return;
    if (!this.isLocked) this.controller.tradeBuy(id, index);
    else if (isNoCount(typed)) Msg.promptText(Words.CN_182);
    else this.controller.tradeBuy(id, index, Number.parseInt(typed, 10));
  }
}
