import type { tradeFlowerListItem, tradeFlowerSellInfoView, tradeFlowerSellView } from '../../../../interface/trade';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showAmount } from '../../../widgets/amounts';
import { follow } from '../../../widgets/follow';
import { PagedList } from '../../../widgets/pagedList';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { SURPLUS, surplusPrice } from './rules';

const PER_PAGE = 8;

/** The flowers of which there are so many that the game buys some. */
export class TradeSellMediator extends BaseRender<Bound<typeof tradeFlowerSellView>> {
  private flowers!: PagedList<FlowerInfo>;

  override awake(): void {
    super.awake();
    const { ui } = this;
    ui.desLab2.text = clientText(Words.surplusSaleRule);
    const parts = { list: ui.sellList, btn_left: ui.btn_left, btn_right: ui.btn_right, pageLab: ui.pageLab };
    this.flowers = new PagedList(this, parts, {
      perPage: PER_PAGE,
      draw: this.drawFlower,
      tap: (flower) => {
        if (Mgr.data.Main.Trade.canSell) Mgr.module.openModule(ModuleId.TradeSellInfoModule, flower);
        else Msg.promptText(Words.noTurnsLeftToday);
      },
    });
    this.listen(MainCmd.AMOUNT_UPDATE, () => this.flowers.fresh());
    // After a sale, just enough is not enough any more.
    this.listen(MainCmd.TRADE_SELL_UPDATE, () => this.show(SURPLUS.needed + 1));
    // The next day it buys again.
    this.listen(MainCmd.TRADE_UPDATE, () => this.show(SURPLUS.needed));
    controllers.main.getTradeInfo();
    this.show(SURPLUS.needed);
  }

  private show(least: number): void {
    const flowers = Mgr.data.Main.Bag.getFlowers().filter(({ count }) => count >= least);
    this.flowers.render(flowers);
  }

  private drawFlower = (cell: Bound<typeof tradeFlowerListItem>, { id, count }: FlowerInfo): void => {
    renderLoader(this.textureMgr, cell.flowerImg, id, false);
    cell.flowerImg.grayed = !Mgr.data.Main.Trade.canSell;
    cell.countLab.text = String(count);
  };
}

/** Sells a lot of one flower. */
export class TradeSellInfoMediator extends BaseRender<Bound<typeof tradeFlowerSellInfoView>, FlowerInfo> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const { id } = this.openData;
    ui.desLab.text = `${clientText(Words.buyingAmount)}:${SURPLUS.sold}`;
    ui.desLab2.text = `${clientText(Words.totalPrice)}:`;
    ui.nameLab.text = Mgr.cfg.getItemName(id);
    renderLoader(this.textureMgr, ui.flowerImg, id, false);
    this.addClickEvent(ui.sureBtn, () => controllers.main.tradeSell(id));
    this.listen(MainCmd.TRADE_SELL_UPDATE, this.closeMe);
    showAmount(this, ui.countLab, id, (count) => `(${clientText(Words.owned)}${count})`);
    follow(this, () => Mgr.data.User.isVideoReward, this.showPrice);
  }

  private showPrice(isDoubled: boolean): void {
    const { ui, openData } = this;
    ui.upImg.visible = isDoubled;
    ui.priceLab.text = String(surplusPrice(Mgr.cfg.row('Flower', openData.id)?.gold ?? 0, isDoubled));
  }
}
