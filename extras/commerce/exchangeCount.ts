import type { exchangeCountView } from '../../interface/main';
import { ItemInfo } from '../../src/core/config/itemInfo';
import type { Cfg } from '../../src/core/config/tables';
import type { CfgItem } from '../../src/core/config/tables/cells';
import { clientText } from '../../src/core/framework/text/clientTexts';
import { Msg } from '../../src/core/platform/prompt/msg';
import { controllers } from '../../src/core/session/controller/controllers';
import { Mgr } from '../../src/core/session/locator/mgr';
import { MainCmd } from '../../src/core/ui/notify/names';
import { BaseRender } from '../../src/core/ui/screen/baseRender';
import { CoreFunction } from '../../src/core/ui/screen/coreFunction';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { defineScreen } from '../../src/core/ui/screen/screen';
import type { Bound } from '../../src/engine/toolkit/bound';
import { isNoCount } from '../../src/game/hud/dialogs/inputNum';
import { CountPicker } from '../../src/widgets/countPicker';
import { canPay } from '../../src/widgets/render/prices';
import { itemList } from '../../src/widgets/render/texts';
import { showReward } from '../../src/widgets/rewards';

type Row = Cfg<'ExchangeShop'>;

const MIN = 1;
/** How many can be taken at once of what has no limit. */
const MAX_BUY = 1000;

/** The count that a typed text stands for. */
export function typedCount(text: string, present: number, max: number): number {
  const typed = Number.parseInt(text, 10);
  if (typed < MIN) return MIN;
  if (typed > max) return max;
  return isNoCount(text) ? MIN : typed || present;
}

/** How many can be chosen. One that can't be paid can still be chosen: the player is then told what is missing. */
function mostOf({ limit, costItems }: Row, taken: number, owned: (id: number) => number): number {
  if (limit === -1) return MAX_BUY;
  const payable = costItems.map(({ entityID, value }) => Math.floor(owned(Number(entityID)) / Number(value)));
  return Math.max(MIN, Math.min(limit - taken, ...payable));
}

/** Asks how often a row of the exchange shop is taken; opened with the row. */
export class ExchangeMediator extends BaseRender<Bound<typeof exchangeCountView>, Row> {
  override awake(): void {
    super.awake();
    const { ui, openData: row } = this;
    const { Exchange } = Mgr.data.Main;
    const isOpen = Exchange.canExchange(row.id);
    if (!isOpen) Msg.prompt('error');
    const max = mostOf(row, isOpen ? Exchange.count(row.id) : 0, (id) => Mgr.data.getItemCount(id));
    const [reward] = row.rewardItems;
    const [cost] = row.costItems;
    ui.titleLab.text = clientText('CN_408');
    ui.btn_buy.text = clientText('CN_186');
    ui.desLab.text = `${clientText('CN_409')}:`;
    showReward(this, ui, reward);
    showReward(this, { rewardIcon: ui.costIcon }, cost);
    ui.countSlider.min = MIN;
    ui.countSlider.max = max;
    const { btn_sub, btn_add, input } = ui;
    const picker = new CountPicker(
      this,
      { btn_sub, btn_add, buyLab: input },
      () => max,
      (count) => {
        ui.costLab.text = `x${Number(cost?.value ?? 0) * count}`;
        ui.countSlider.value = count;
      },
    );
    picker.set(MIN);
    const onInput = () => picker.set(typedCount(input.text, picker.count, max));
    const onSlide = () => picker.set(Math.round(ui.countSlider.value));
    input.onInput(onInput, this);
    ui.countSlider.onChanged(onSlide, this);
    this.onRelease(() => {
      input.off('input', onInput, this);
      ui.countSlider.offChanged(onSlide, this);
    });
    this.addClickEvent(ui.btn_buy, () => this.ask(picker.count));
    this.listen(MainCmd.EXCHANGE_UPDATE, this.closeMe);
  }

  private ask(count: number): void {
    const { id, activityId, unlock, costItems, rewardItems } = this.openData;
    if (!(unlock ?? []).every((condition) => Mgr.data.canUnlock(condition, true))) return;
    if (!Mgr.data.Main.Exchange.canExchange(id) || !canPay(costItems, count)) return;
    const words = (items: readonly CfgItem[]) => itemList(ItemInfo.createItemsC(items, count), 1, false, true);
    CoreFunction.alert({
      content: clientText('CN_185', words(costItems), words(rewardItems)),
      okFunc: () => controllers.main.exchange(activityId, id, count),
    });
  }
}

export const exchangeCountScreen = defineScreen({
  id: ModuleId.ExchangeModule,
  package: 'main',
  component: 'exchangeCountView',
  title: 'title_dadAduror2',
  autoDispose: true,
  mediator: ExchangeMediator,
});
