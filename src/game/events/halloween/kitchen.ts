import type { halloweenMakeItem, halloweenMakeItem2, halloweenSpeedBtn } from '../../../../interface/halloween';
import { FixedItemId } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import type { CfgItem } from '../../../core/config/tables/cells';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import { MainCmd } from '../../../core/ui/notify/names';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { PosType } from '../../hud/rewards/flights';
import { streetSettings } from './halloweenData';
import type { HalloweenView } from './hub';
import { CANDIES, Sweet } from './plan';
import { askToPay } from './questions';
import { speedUpPrice } from './rules';

type Pot = Bound<typeof halloweenMakeItem2>;
const PLACES = [1, 2, 3, 4, 5, 6, 7, 8];
const Status = { locked: 0, empty: 1, cooking: 2, done: 3 } as const;

function potAt(place: number) {
  const pot = Mgr.data.Activity.Halloween.getCandy(place);
  const candy = Mgr.cfg.row('HalloweenCandy', pot?.index ?? 0);
  const end = pot?.canDoTime ?? 0;
  if (!pot) return { status: Status.locked, end };
  if (!pot.index) return { status: Status.empty, end };
  return { status: end < serverTime() ? Status.done : Status.cooking, end, candy };
}

const canBuy = (offer?: Cfg<'ExchangeShop'>) => !!offer && Mgr.data.Main.Exchange.canExchange(offer.id);

const words = (items: readonly CfgItem[]) =>
  items
    .map(
      ({ entityID, value }) =>
        `${Mgr.cfg.getItemName(Number(entityID))}x${HtmlUtil.getColorText(value, TextColor.Red)}`,
    )
    .join(',');

/** What takes the place of a price. */
function showWords(button: Bound<typeof halloweenSpeedBtn>, text: string): void {
  button.iconLoader.visible = button.img_speed.visible = false;
  button.costLab.text = text;
}

/** Pots in which candy is cooked, and what it takes. */
export class Kitchen {
  private readonly settings = streetSettings();
  private readonly needs = Mgr.cfg.row('HalloweenCandy', 1)?.costItems ?? [];
  private readonly counters: readonly Bound<typeof halloweenMakeItem>[];
  private readonly pots: ItemListRender<number>;

  constructor(
    private readonly screen: BaseRender,
    private readonly ui: HalloweenView,
    private readonly activityId: number,
  ) {
    const { textureMgr } = screen;
    this.counters = [ui.makeItem0, ui.makeItem1, ui.makeItem2, ui.makeItem3];
    const targets = [PosType.H_P_1, PosType.H_P_2, PosType.H_P_3, PosType.H_P_4];
    for (const [i, counter] of this.counters.entries()) {
      Mgr.ani.setPosition(targets[i], counter.x + 0.7 * counter.width, counter.y);
      renderLoader(textureMgr, counter.iconLoader, CANDIES[i], false);
    }
    renderLoader(textureMgr, ui.makeIcon1, Sweet.sugar, false);
    renderLoader(textureMgr, ui.makeIcon2, Sweet.paper, false);
    this.pots = screen.list(ui.makeList, (cell: Pot, place: number) => this.drawPot(cell, place));
    screen.addClickEvent(ui.btn_buy, this.buy, true, this);
    screen.listen(MainCmd.AMOUNT_UPDATE, () => this.showStock());
  }

  private showStock(): void {
    const { ui } = this;
    const needed = this.needs[0]?.value ?? 0;
    for (const [i, { countLab }] of this.counters.entries()) countLab.text = String(Mgr.data.getItemCount(CANDIES[i]));
    ui.makeLab1.text = `${Mgr.data.getItemCount(Sweet.sugar)}/${needed}`;
    ui.makeLab2.text = `${Mgr.data.getItemCount(Sweet.paper)}/${needed}`;
  }

  draw(): void {
    const { ui, offer } = this;
    this.showStock();
    ui.btn_buy.visible = !!offer;
    renderBtn(ui.btn_buy, clientText(Words.buy), canBuy(offer) ? ButtonStyle.green : ButtonStyle.grey);
    this.pots.render(PLACES);
  }

  private drawPot(cell: Pot, place: number): void {
    const { screen } = this;
    const { status, end, candy } = potAt(place);
    cell.status.selectedIndex = status;
    if (candy) renderLoader(screen.textureMgr, cell.iconLoader, Number(candy.rewardItems[0].entityID), false);
    if (status === Status.cooking) {
      const tell = (seconds: number) => {
        this.showPrice(cell.btn_do, this.speedUp(end), true);
        return TimeUtil.secondsToHMS(seconds);
      };
      countDown(screen, cell.timeLab, end + 1, tell, () => this.draw());
    } else {
      stopCountDown(screen, cell.timeLab);
      if (status === Status.locked) this.showPrice(cell.btn_do, this.settings?.unlockCost[0]);
      else showWords(cell.btn_do, clientText(status === Status.empty ? Words.cookCandy : Words.claim));
    }
    for (const part of [cell.btn_do, cell.rect])
      screen.addClickEvent(part, () => this.touch(place), part === cell.btn_do);
  }

  private showPrice(button: Bound<typeof halloweenSpeedBtn>, cost?: CfgItem, isSpeed = false): void {
    showWords(button, String(cost?.value ?? ''));
    button.iconLoader.visible = !!cost;
    button.img_speed.visible = isSpeed;
    if (cost) renderLoader(this.screen.textureMgr, button.iconLoader, Number(cost.entityID), false);
  }

  /** What it costs to have the candy now. */
  private speedUp(end: number): CfgItem {
    const value = this.settings ? speedUpPrice(this.settings, end, serverTime()) : 0;
    return { entityID: FixedItemId.Diamond, value };
  }

  private touch(place: number): void {
    const { activityId, needs } = this;
    const { events } = controllers;
    const { status, end } = potAt(place);
    if (status === Status.locked) {
      const cost = this.settings?.unlockCost ?? [];
      askToPay(Words.askAddPumpkinPot, cost, () => events.halloweenCandyUnlock(activityId, place));
    } else if (status === Status.empty) {
      if (canPay(needs)) Mgr.module.openModule(ModuleId.HalloweenMakeModule, [activityId, place]);
    } else if (status === Status.done) events.halloweenCandyGet(activityId, place);
    else askToPay(Words.askCookNow, [this.speedUp(end)], () => events.halloweenCandySpeed(activityId, place));
  }

  /** What the player gets for the kitchen: the first thing that the event exchanges. */
  private get offer(): Cfg<'ExchangeShop'> | undefined {
    return Mgr.cfg.getExchangeShopCfgByActivityId(this.activityId)[0];
  }

  private buy(): void {
    const { offer } = this;
    if (!offer || !canBuy(offer)) Msg.promptText(Words.noPurchasesLeft);
    else if (canPay(offer.costItems)) {
      CoreFunction.alert({
        content: clientText(Words.askTradeCandy, words(offer.costItems), words(offer.rewardItems)),
        okFunc: () => controllers.main.exchange(offer.activityId, offer.id, 1),
      });
    }
  }
}
