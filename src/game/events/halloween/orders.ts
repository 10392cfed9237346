import type { halloweenOrderItem } from '../../../../interface/halloween';
import { clientText } from '../../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../../core/framework/text/htmlUtil';
import { Words } from '../../../core/framework/text/words';
import { serverTime } from '../../../core/framework/time/serverTime';
import { TimeUtil } from '../../../core/framework/time/timeUtil';
import { Msg } from '../../../core/platform/prompt/msg';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { playBurst } from '../../../widgets/burst';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showCost } from '../../../widgets/goods';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { rewardList } from '../../../widgets/rewards';
import type { Draw, HalloweenView } from './main';
import { askToPay } from './questions';
import { askedBy, isGolden, paidFor } from './rules';

type Cell = Bound<typeof halloweenOrderItem>;
const PLACES = [1, 2, 3, 4, 5, 6];
const Status = { short: 0, enough: 1, cooling: 2 } as const;

const returning = (seconds: number) => clientText('halloween_cooling', TimeUtil.secondsToHMS(seconds));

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
export function ordersOn(screen: BaseRender, ui: HalloweenView, activityId: number): Draw {
  let chosen = PLACES[0];
  /** The chosen child is about to get his candy. */
  let isServing = false;
  const { textureMgr } = screen;
  const settings = Mgr.cfg.row('Halloween', 1);
  textureMgr.addPanelBg(ui.orderLoader, 'bg_halloween1.png');
  const rewards = rewardList(screen, ui.orderRewardList);
  const cells = screen.list(ui.orderList, drawCell);

  function draw(): void {
    cells.render(PLACES);
    const order = orderAt(chosen);
    rewards.render(order?.paid ?? []);
    if (isServing && order?.isCooling) {
      isServing = false;
      playBurst(screen, ui.orderThanks, 'halloween_thanks');
    }
    ui.btn_order.visible = !!order && !order.isCooling;
    if (order?.isCooling) countDown(screen, ui.coolLab, order.end + 1, returning, draw);
    else {
      stopCountDown(screen, ui.coolLab);
      ui.coolLab.text = '';
    }
    ui.btn_order.grayed = !order?.asked.every((item) => Mgr.data.isEnough(item));
  }

  function drawCell(cell: Cell, place: number): void {
    const order = orderAt(place);
    cell.visible = !!order;
    if (!order) return;
    const [first] = order.asked;
    const [owned, needed] = [Mgr.data.getItemCount(Number(first.entityID)), Number(first.value)];
    cell.level.selectedIndex = order.isGolden ? 1 : 0;
    cell.choose.selectedIndex = place === chosen ? 1 : 0;
    renderLoader(textureMgr, cell.iconLoader, Number(first.entityID), false);
    cell.countLab.text = HtmlUtil.getNumText(owned, needed);
    if (order.isCooling) {
      cell.status.selectedIndex = Status.cooling;
      if (settings?.orderSpeed.length) showCost(screen, cell.btn_cost, settings.orderSpeed[0]);
      // Whoever was chosen can be served from now on.
      countDown(screen, cell.timeLab, order.end + 1, undefined, draw);
    } else {
      cell.status.selectedIndex = owned >= needed ? Status.enough : Status.short;
      stopCountDown(screen, cell.timeLab);
    }
    screen.addClickEvent(
      cell.btn_rect,
      () => {
        chosen = place;
        draw();
      },
      false,
    );
    screen.addClickEvent(cell.btn_change, () => change(place));
    screen.addClickEvent(cell.btn_cost, () => {
      if (!orderAt(place)?.isCooling) return;
      askToPay(Words.askChildBackNow, settings?.orderSpeed ?? [], () =>
        controllers.events?.halloweenOrderSpeed(activityId, place),
      );
    });
  }

  function change(place: number): void {
    if (orderAt(place)?.isCooling) Msg.prompt('冷却中');
    else {
      const costs = settings?.orderRefresh ?? [];
      askToPay(Words.askAnotherChild, costs, () => controllers.events?.halloweenOrderFresh(activityId, place));
    }
  }

  screen.addClickEvent(ui.btn_order, () => {
    const order = orderAt(chosen);
    if (!order || order.isCooling || !canPay(order.asked)) return;
    isServing = true;
    controllers.events?.halloweenOrderCommit(activityId, chosen);
  });
  return draw;
}
