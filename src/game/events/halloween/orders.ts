import type { halloweenOrderItem } from '../../../../interface/halloween';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { Busy } from '../../../core/session/requests/busy';
import type { ItemListRender } from '../../../core/ui/list/itemListRender';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { rewardList } from '../../../widgets/rewards';
import { streetSettings } from './halloweenData';
import type { HalloweenView } from './hub';
import { askToPay } from './questions';
import { askedBy, isGolden, paidFor } from './rules';

type Cell = Bound<typeof halloweenOrderItem>;
const PLACES = [1, 2, 3, 4, 5, 6];
const Status = { short: 0, enough: 1, cooling: 2 } as const;

/** What stands in a place: nothing until the server has told of it. */
function orderAt(place: number) {
  const order = Mgr.data.Activity.Halloween.getOrder(place);
  const candy = Mgr.cfg.row('HalloweenCandy', order?.index ?? 0);
  if (!order || !candy) return undefined;
  return {
    asked: askedBy(candy, order.type),
    paid: paidFor(candy, order.type),
    isGolden: isGolden(order.type),
    end: order.canDoTime,
    isCooling: order.canDoTime >= serverTime(),
  };
}

/** Six children at the doors, and what the chosen one gives for his candy. */
export class Orders {
  private readonly settings = streetSettings();
  private readonly rewards;
  private readonly cells: ItemListRender<number>;
  private chosen = PLACES[0];
  /** The chosen child is about to get his candy. */
  private isServing = false;

  constructor(
    private readonly screen: BaseRender,
    private readonly ui: HalloweenView,
    private readonly activityId: number,
  ) {
    screen.textureMgr.addPanelBg(ui.orderLoader, 'bg_halloween1.png');
    this.rewards = rewardList(screen, ui.orderRewardList);
    this.cells = screen.list(ui.orderList, (cell: Cell, place: number) => this.drawCell(cell, place));
    screen.addClickEvent(ui.btn_order, this.serve, true, this);
  }

  draw(): void {
    const { screen, ui } = this;
    this.cells.render(PLACES);
    const order = orderAt(this.chosen);
    this.rewards.render(order?.paid ?? []);
    if (this.isServing && order?.isCooling) {
      this.isServing = false;
      playBurst(screen, ui.orderThanks, 'halloween_thanks');
    }
    ui.btn_order.visible = !!order && !order.isCooling;
    ui.btn_order.grayed = !order?.asked.every((item) => Mgr.data.isEnough(item));
  }

  private drawCell(cell: Cell, place: number): void {
    const { screen } = this;
    const order = orderAt(place);
    cell.visible = !!order;
    if (!order) return;
    const [first] = order.asked;
    const [owned, needed] = [Mgr.data.getItemCount(Number(first.entityID)), Number(first.value)];
    cell.level.selectedIndex = order.isGolden ? 1 : 0;
    cell.choose.selectedIndex = place === this.chosen ? 1 : 0;
    renderLoader(screen.textureMgr, cell.iconLoader, Number(first.entityID), false);
    cell.countLab.text = HtmlUtil.getNumText(owned, needed);
    if (order.isCooling) {
      cell.status.selectedIndex = Status.cooling;
      const [price] = this.settings?.orderSpeed ?? [];
      if (price) showCost(screen, cell.btn_cost, price);
      // Whoever was chosen can be served from now on.
      countDown(screen, cell.timeLab, order.end + 1, undefined, () => this.draw());
    } else {
      cell.status.selectedIndex = owned >= needed ? Status.enough : Status.short;
      stopCountDown(screen, cell.timeLab);
    }
    screen.addClickEvent(cell.btn_rect, () => this.choose(place), false);
    screen.addClickEvent(cell.btn_change, () => this.change(place));
    screen.addClickEvent(cell.btn_cost, () => this.callBack(place));
  }

  /** The first one, as long as the player hasn't chosen. */
  choose(place = PLACES[0]): void {
    this.chosen = place;
    this.draw();
  }

  private callBack(place: number): void {
    if (!orderAt(place)?.isCooling) return;
    const cost = this.settings?.orderSpeed ?? [];
    askToPay(Words.askChildBackNow, cost, () => controllers.events.halloweenOrderSpeed(this.activityId, place));
  }

  private change(place: number): void {
    if (orderAt(place)?.isCooling) Msg.prompt('冷却中');
    else {
      const cost = this.settings?.orderRefresh ?? [];
      askToPay(Words.askAnotherChild, cost, () => controllers.events.halloweenOrderFresh(this.activityId, place));
    }
  }

  private serve(): void {
    const order = orderAt(this.chosen);
    if (!order || order.isCooling || !canPay(order.asked)) return;
    // The next child at this door may ask for another candy.
    if (Busy.sent('C_HALLOWEEN_ORDER_REFRESH').some(({ pos }) => pos === this.chosen)) {
      Msg.promptText(Words.stillWorking);
      return;
    }
    this.isServing = true;
    controllers.events.halloweenOrderCommit(this.activityId, this.chosen);
  }
}
