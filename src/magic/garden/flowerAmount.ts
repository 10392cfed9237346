/*
 * Lets the player choose how many of one flower to lay on a place and shows the coins this brings.
 * Opening the screen works out the upper limit and the coins for one flower, which then stay
 * fixed; the two step buttons change the count and redraw the total. Confirming sends place,
 * flower and count in one request and closes the screen.
 */
import type { magicFlowerInfoView } from '../../../interface/magic';
import { Config } from '../../config/constants';
import { clientText } from '../../framework/text/clientTexts';
import { CommonUtil } from '../../hud/render/commonUtil';
import { MainRender } from '../../session/controller/mainRender';
import { Mgr } from '../../session/locator/mgr';
import type { Bound } from '../../toolkit/bound';
import { coinsFor, MagicItem } from '../rules';

const MIN = 1;

/** How many flowers are laid on a place of the prayer table, and what they will bring. */
export class MagicFlowerInfoMediator extends MainRender<
  Bound<typeof magicFlowerInfoView>,
  [place: number, flowerId: number]
> {
  private max = 0;
  private count = 0;
  /** Coins for one flower. */
  private per = 0;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const id = this.openData[1];
    const row = Mgr.cfg.GetMaigcFlower(id);
    const held = Mgr.data.Main.Magic.GetFlower(id)?.Count ?? 0;
    const { maxNum, prayerTableRewardCoin } = Config.Magic;
    // The count starts at the highest amount: with a maxNum of 20, holding 30 gives 20 and holding
    // 8 gives 8.
    this.max = this.count = Math.min(held, maxNum);
    this.per = coinsFor(row?.quality ?? 0, prayerTableRewardCoin, Mgr.cfg.GetMagicDouble().includes(id));

    ui.nameLab.text = Mgr.cfg.GetItemName(row?.flowerId ?? 0);
    ui.countLab.text = `(${clientText('CN_174')}:${held})`;
    ui.btn_do.text = ui.desLab3.text = clientText('CN_173');
    ui.desLab1.text = clientText('CN_169');
    ui.desLab2.text = clientText('CN_170');
    ui.countLab2.text = String(this.per);
    CommonUtil.renderLoader(textureMgr, ui.iconLoader, row?.flowerId ?? 0, false);
    for (const loader of [ui.iconLoader1, ui.iconLoader2]) {
      CommonUtil.renderLoader(textureMgr, loader, MagicItem.coin, false);
    }
    this.addClickEvent(ui.btn_add, () => this.change(1));
    this.addClickEvent(ui.btn_sub, () => this.change(-1));
    this.addClickEvent(ui.btn_do, this.onDoClick);
    this.drawCount();
  }

  private change(by: number): void {
    // With a max of 20, adding at 20 stays at 20 and taking away at 1 stays at 1, so a click on a
    // greyed button changes nothing.
    this.count = Math.max(MIN, Math.min(this.max, this.count + by));
    this.drawCount();
  }

  private drawCount(): void {
    const { ui, count } = this;
    ui.btn_sub.grayed = count === MIN;
    ui.btn_add.grayed = count === this.max;
    ui.countLab1.text = String(count);
    // At 12 coins a flower, a count of 3 shows 36.
    ui.countLab3.text = String(count * this.per);
  }

  private onDoClick(): void {
    const [pos, itemId] = this.openData;
    // The request takes a list of places; this screen fills in one.
    this.controller.MagicTradeUp([{ pos, itemId, num: this.count }]);
    this.closeMe();
  }
}
