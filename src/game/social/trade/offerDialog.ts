import type { tradeFlowerInfoView } from '../../../../interface/trade';
import { FixedItemId } from '../../../core/config/ids';
import { Paths } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { jsonMap } from '../../../core/framework/text/json';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import { whole } from '../../../core/session/records/numbers';
import { settingText } from '../../../core/session/records/setting';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { followAmounts } from '../../../widgets/amounts';
import { renderCheckBox } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { offerCounts } from './rules';
import type { TradeInfo } from './tradeInfo';

/** Beside the words of the check box. */
const BOX = 45;

/** How many flowers go onto a place, and for how much. */
export class TradeFlowerInfoMediator extends BaseRender<Bound<typeof tradeFlowerInfoView>, [FlowerInfo, TradeInfo]> {
  private count = 0;
  private price = 0;
  private isLocked = false;
  private password: number | undefined;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [{ id }] = this.openData;
    const { least, most } = this.counts;
    this.isLocked = false;
    this.password = undefined;
    ui.desLab1.text = `${clientText(Words.offerAmount)}:`;
    ui.desLab2.text = `${clientText(Words.unitPrice)}:`;
    ui.desLab3.text = `${clientText(Words.totalPrice)}:`;
    ui.checkBox.width = ui.checkBox.desLab.width + BOX;
    ui.checkBox.x = (ui.width - ui.checkBox.width) / 2;
    textureMgr.addGLoader(ui.btn_min.iconLoader, Paths.getWordImg('btn_min'));
    textureMgr.addGLoader(ui.btn_max.iconLoader, Paths.getWordImg('btn_max'));
    renderLoader(textureMgr, ui.itemImg, id, false);
    ui.nameLab.text = Mgr.cfg.getItemName(id);
    followAmounts(this, () => {
      ui.countLab.text = `(${clientText(Words.owned)}${this.owned})`;
    });
    ui.countDes.text = `(${least}-${most})`;
    ui.priceDes.text = `(${this.row?.minPrice ?? 0}-${this.row?.maxPrice ?? 0})`;
    this.showLock();
    this.setPrice(this.row?.rdPrice ?? 0);
    this.setCount(Math.min(most, this.owned));

    this.addClickEvent(ui.btn_sub, () => this.count > least && this.setCount(this.count - 1));
    this.addClickEvent(ui.btn_add, () => this.count < Math.min(this.owned, most) && this.setCount(this.count + 1));
    this.addClickEvent(ui.btn_min, () => this.setPrice(this.row?.minPrice ?? 0));
    this.addClickEvent(ui.btn_max, () => this.setPrice(this.row?.maxPrice ?? 0));
    this.addClickEvent(ui.countInput, () =>
      Mgr.module.openModule(ModuleId.InputNumModule, [
        clientText(Words.enterAmount),
        this.count,
        this.typeCount.bind(this),
      ]),
    );
    this.addClickEvent(ui.checkBox, this.switchLock);
    this.addClickEvent(ui.sureBtn, this.offer);
    this.listen(MainCmd.TRADE_UP_UPDATE, this.closeMe);
  }

  private get row() {
    return Mgr.cfg.row('Flower', this.openData[0].id);
  }

  private get counts() {
    return offerCounts(settingText('StallOffer'));
  }

  private get owned(): number {
    return this.openData[0].count;
  }

  private typeCount(typed: number): void {
    const { least, most } = this.counts;
    this.setCount(Math.max(least, Math.min(typed, this.owned, most)));
  }

  private setCount(count: number): void {
    this.count = count;
    this.ui.countInput.countInput.text = String(count);
    this.showTotal();
  }

  private setPrice(price: number): void {
    this.price = price;
    this.ui.priceInput.text = String(price);
    this.showTotal();
  }

  private showTotal(): void {
    this.ui.priceLab.text = String(this.count * this.price);
  }

  // The password

  private showLock(): void {
    renderCheckBox(this.ui.checkBox.box, this.isLocked);
  }

  private switchLock(): void {
    this.isLocked = !this.isLocked;
    this.password = undefined;
    this.showLock();
    if (!this.isLocked) return;
    Mgr.module.openModule(ModuleId.TradeInputPassModule, (password: number) => {
      this.password = password;
    });
  }

  private offer(): void {
    const { password, isLocked } = this;
    // So few are never taken.
    if (this.owned < this.counts.least) {
      Msg.promptText(Words.notEnoughFlowers);
      return;
    }
    if (isLocked && !password) {
      Msg.promptText(Words.enterFourDigitPassword);
      return;
    }
    const fee = isLocked ? whole(jsonMap(settingText('StallLock'))[FixedItemId.Diamond]) : 0;
    if (!fee) {
      this.send();
      return;
    }
    CoreFunction.alert({
      content: clientText(
        Words.askPayForPassword,
        HtmlUtil.getColorText(fee, TextColor.Red) + Mgr.cfg.getItemName(FixedItemId.Diamond),
      ),
      okFunc: () => Mgr.data.isEnough({ entityID: FixedItemId.Diamond, value: fee }, false, true) && this.send(),
    });
  }

  private send(): void {
    const [{ id }, { index }] = this.openData;
    controllers.main.tradeUp(index, id, this.count, this.price, this.isLocked, this.password);
  }
}
