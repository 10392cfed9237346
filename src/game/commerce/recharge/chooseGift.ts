import type { rechargeChooseItem, rechargeChooseView } from '../../../../interface/recharge';
import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';

type Choice = Cfg<'OptionalGiftPackageItem'>;
type Cell = Bound<typeof rechargeChooseItem>;

/** From one cell to the next. */
const GAP = 164;

/** Fills the cells of a gift with what the player wants. */
export class ChooseGiftMediator extends BaseRender<Bound<typeof rechargeChooseView>, Cfg<'PaymentGood'>> {
  private rows!: ItemListRender<Choice>;
  private things: readonly Choice[] = [];
  /** The chosen thing of each cell; 0 for none. */
  private chosen: number[] = [];
  private cell = 0;

  private get cells(): Cell[] {
    const { reward1, reward2, reward3 } = this.ui;
    return [reward1, reward2, reward3].slice(0, this.chosen.length);
  }

  override awake(): void {
    super.awake();
    const { ui, openData: good } = this;
    const count = Mgr.cfg.row('OptionalGiftPackage', good.rechargeId)?.cellNum ?? 0;
    const stored = Mgr.data.Main.Recharge.getChooseIndex(good.goodId);
    this.chosen = Array.from({ length: count }, (_, i) => stored[i] ?? 0);
    this.things = Mgr.cfg.rowsBy('OptionalGiftPackageItem', 'packageId', good.rechargeId);
    this.cell = 0;
    ui.titleLab.text = clientText(good.giftNameDes);
    for (const [i, cell] of [ui.reward1, ui.reward2, ui.reward3].entries()) {
      cell.visible = i < count;
      cell.x = (ui.width - cell.width) / 2 + GAP * (i - (count - 1) / 2);
      this.addClickEvent(cell, () => this.select(i));
    }
    this.rows = this.list(ui.list, this.drawThing);
    this.addClickEvent(ui.btn_sure, this.confirm);
    this.select(0);
  }

  private select(cell: number): void {
    this.cell = cell;
    for (const [i, one] of this.cells.entries()) {
      this.drawCell(
        one,
        this.things.find(({ indexId }) => indexId === this.chosen[i]),
      );
      one.choose.selectedIndex = i === cell ? 1 : 0;
    }
    const { img_jt } = this.ui;
    const marked = this.cells[cell];
    if (marked) img_jt.x = marked.x + (marked.width - img_jt.width) / 2;
    this.rows.render(
      this.things.filter(({ cellId }) => cellId === cell + 1),
      false,
    );
  }

  private drawCell(cell: Cell, thing: Choice | undefined): void {
    cell.show.selectedIndex = thing ? 1 : 0;
    const { iconLoader, countLab, qualityImg } = cell;
    showReward(this, { iconLoader, countLab, qualityImg }, thing?.rewardItems[0], { count: String });
  }

  private drawThing(cell: Cell, thing: Choice): void {
    this.drawCell(cell, thing);
    cell.choose.selectedIndex = this.chosen[this.cell] === thing.indexId ? 1 : 0;
    this.addClickEvent(cell, () => {
      if (this.chosen[this.cell] === thing.indexId) return;
      this.chosen[this.cell] = thing.indexId;
      this.select(this.cell);
    });
  }

  private confirm(): void {
    if (this.chosen.includes(0)) return void Msg.promptText(Words.chooseForEverySlot);
    Mgr.data.Main.Recharge.setChooseIndex(this.openData.goodId, this.chosen);
    this.dispatch(MainCmd.RECHARGE_UPDATE);
    this.closeMe();
  }
}
