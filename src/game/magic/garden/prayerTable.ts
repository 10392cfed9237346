import type { magicItem1, magicItem2 } from '../../../../interface/magic';
import { Config } from '../../../core/config/constants';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { FlowerInfo } from '../../../core/session/records/flowerInfo';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { showCost } from '../../../widgets/goods';
import { renderPbAndSlider } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { drawFlowerCell } from '../flowerCell';
import { layAll, speedPrice } from '../rules';
import { askToPay } from './costs';
import type { MagicMediator } from './magicGarden';

type PlaceCell = Bound<typeof magicItem1>;

const Page = { locked: 0, empty: 1, selected: 2, filled: 3 } as const;
const NONE = -1;

const placeAt = (pos: number) => Mgr.data.Main.Magic.getTrade(pos);
const isEmpty = (pos: number) => placeAt(pos)?.itemId === 0;
const places = () => Array.from({ length: Config.Magic.gridMax }, (_, i) => i + 1);
const speedCost = (until: number) => ({
  entityID: FixedItemId.Diamond,
  value: speedPrice(until - serverTime(), Config.Magic.speedCost),
});

/** The places where magic flowers turn into coins, and the flowers that can be laid there. */
export class PrayerTable {
  private readonly places: ItemListRender<number>;
  private readonly bag: ItemListRender<FlowerInfo>;
  /** In the order in which they are shown: what gives double comes first. */
  private flowers: FlowerInfo[] = [];
  /** The empty place that the next flower goes to. */
  private selected = NONE;
  /** The cells whose time runs, by place. */
  private readonly ripening = new Map<number, PlaceCell>();

  constructor(
    private readonly screen: MagicMediator,
    private readonly doubles: readonly number[],
  ) {
    const { ui } = screen;
    this.places = screen.list(ui.list1, (cell: PlaceCell, pos: number) => this.drawPlace(cell, pos));
    this.bag = screen.list(
      ui.list2,
      (cell: Bound<typeof magicItem2>, { id, count }: FlowerInfo) =>
        drawFlowerCell(screen.textureMgr, cell, id, count, doubles.includes(id)),
      (_cell, flower) => this.onFlowerClick(flower),
    );
    screen.addClickEvent(ui.btn_put, this.onPutClick, true, this);
    screen.showWith(MainCmd.MAGIC_TRADE_INFO, ui.btn_put);
  }

  onTradeUpdate(): void {
    this.selected = places().find(isEmpty) ?? NONE;
    this.places.render(places());
  }

  onFlowerUpdate(): void {
    const owned = Mgr.data.Main.Magic.getFlowers();
    const isDoubled = ({ id }: FlowerInfo) => this.doubles.includes(id);
    this.flowers = [...owned.filter(isDoubled), ...owned.filter((flower) => !isDoubled(flower))];
    const { bagLab, list2 } = this.screen.ui;
    bagLab.visible = this.flowers.length === 0;
    list2.visible = !bagLab.visible;
    this.bag.render(this.flowers, true, false);
  }

  tick(): void {
    for (const [pos, cell] of this.ripening) this.drawTime(cell, pos);
  }

  private drawPlace(cell: PlaceCell, pos: number): void {
    for (const [other, drawn] of this.ripening) if (other === pos || drawn === cell) this.ripening.delete(other);
    const { screen } = this;
    const place = placeAt(pos);
    const page = place?.itemId ? Page.filled : pos === this.selected ? Page.selected : Page.empty;
    cell.status.selectedIndex = place ? page : Page.locked;
    screen.addClickEvent(cell.rect, () => this.onPlaceClick(pos), false);
    screen.addClickEvent(cell.btn_do, () => this.onDoClick(pos), false);
    screen.addClickEvent(cell.btn_get, () => this.onGetClick(pos), false);
    if (place?.itemId) {
      const flowerId = Mgr.cfg.row('GildingVariationFlower', place.itemId)?.flowerId ?? 0;
      renderLoader(screen.textureMgr, cell.iconLoader, flowerId, false);
      this.ripening.set(pos, cell);
      this.drawTime(cell, pos);
      return;
    }
    cell.btn_do.visible = !place;
    const [cost] = Config.Magic.unlockCost;
    if (!place && cost) this.drawCost(cell, Number(cost.entityID), cost.value);
  }

  /** What is ready needs no time any more. */
  private drawTime(cell: PlaceCell, pos: number): void {
    const { saleTime: since, endTime: until } = placeAt(pos)!;
    const now = serverTime();
    const isReady = now >= until;
    cell.btn_get.visible = isReady;
    for (const part of [cell.btn_do, cell.pb, cell.pb_bg, cell.valueLab]) part.visible = !isReady;
    if (isReady) {
      this.ripening.delete(pos);
      return;
    }
    renderPbAndSlider(cell.pb, ((now - since) / (until - since)) * 100, true);
    cell.valueLab.text = TimeUtil.secondsToHMS((until - now) / 1000);
    this.drawCost(cell, FixedItemId.Diamond, speedCost(until).value);
  }

  private drawCost({ btn_do }: PlaceCell, itemId: number, amount: number): void {
    showCost(this.screen, btn_do, { entityID: itemId, value: amount });
  }

  private onPlaceClick(pos: number): void {
    if (!isEmpty(pos)) return;
    this.selected = pos === this.selected ? NONE : pos;
    this.places.fresh();
  }

  private onDoClick(pos: number): void {
    const place = placeAt(pos);
    if (!place) {
      const { unlockCost } = Config.Magic;
      const question = clientText(Words.askUnlockPlace, HtmlUtil.getCostItems(unlockCost));
      askToPay(unlockCost, question, () => controllers.main.magicTradeUnlock(pos));
    } else if (place.itemId && place.endTime > serverTime()) {
      const cost = speedCost(place.endTime);
      const question = clientText(Words.askFinishNow, HtmlUtil.getCostItems([cost]));
      askToPay([cost], question, () => controllers.main.magicTradeSpeed(pos));
    }
  }

  private onGetClick(pos: number): void {
    const place = placeAt(pos);
    if (place?.itemId && place.endTime <= serverTime()) controllers.main.magicTradeReward([pos]);
  }

  private onFlowerClick({ id }: FlowerInfo): void {
    if (this.selected === NONE) Msg.promptText(Words.chooseEmptyPlace);
    else Mgr.module.openModule(ModuleId.MagicFlowerInfoModule, [this.selected, id]);
  }

  private onPutClick(): void {
    const empty = places().filter(isEmpty);
    if (this.flowers.length === 0) Msg.promptText(Words.noMagicFlowers);
    else if (empty.length === 0) Msg.promptText(Words.noEmptyPlace);
    else {
      const sales = layAll(empty, this.flowers, Config.Magic.maxNum);
      if (sales.length > 0) controllers.main.magicTradeUp(sales);
    }
  }
}
