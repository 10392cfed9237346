import type { halloweenMakeItem2, halloweenSpeedBtn } from '../../../../interface/halloween';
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
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { ButtonStyle, renderBtn } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { canPay } from '../../../widgets/render/prices';
import { PosType } from '../../hud/rewards/aniMgr';
import type { Draw, HalloweenView } from './main';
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

const words = (items: readonly CfgItem[]) =>
  items
    .map(
      ({ entityID, value }) =>
        `${Mgr.cfg.getItemName(Number(entityID))}x${HtmlUtil.getColorText(value, TextColor.Red)}`,
    )
    .join(',');

/** Pots in which candy is cooked, and what it takes. */
export function kitchenOn(screen: BaseRender, ui: HalloweenView, activityId: number): Draw {
  const { textureMgr } = screen;
  const settings = Mgr.cfg.row('Halloween', 1);
  const needs = Mgr.cfg.row('HalloweenCandy', 1)?.costItems ?? [];
  const counters = [ui.makeItem0, ui.makeItem1, ui.makeItem2, ui.makeItem3];
  const targets = [PosType.H_P_1, PosType.H_P_2, PosType.H_P_3, PosType.H_P_4];
  for (const [i, counter] of counters.entries()) {
    Mgr.ani.setPosition(targets[i], counter.x + 0.7 * counter.width, counter.y);
    renderLoader(textureMgr, counter.iconLoader, CANDIES[i], false);
  }
  renderLoader(textureMgr, ui.makeIcon1, Sweet.sugar, false);
  renderLoader(textureMgr, ui.makeIcon2, Sweet.paper, false);
  const pots = screen.list(ui.makeList, drawPot);

  /** What the player gets for the kitchen: the first thing that the event exchanges. */
  const offer = (): Cfg<'ExchangeShop'> | undefined => Mgr.cfg.getExchangeShopCfgByActivityId(activityId)[0];
  const canBuy = (row = offer()) => !!row && Mgr.data.Main.Exchange.canExchange(row.id);

  function draw(): void {
    for (const [i, counter] of counters.entries()) counter.countLab.text = String(Mgr.data.getItemCount(CANDIES[i]));
    ui.makeLab1.text = `${Mgr.data.getItemCount(Sweet.sugar)}/${needs[0]?.value ?? 0}`;
    ui.makeLab2.text = `${Mgr.data.getItemCount(Sweet.paper)}/${needs[0]?.value ?? 0}`;
    ui.btn_buy.visible = !!offer();
    renderBtn(ui.btn_buy, clientText(Words.buy), canBuy() ? ButtonStyle.green : ButtonStyle.grey);
    pots.render(PLACES);
  }

  function drawPot(cell: Pot, place: number): void {
    const { status, end, candy } = potAt(place);
    cell.status.selectedIndex = status;
    if (candy) renderLoader(textureMgr, cell.iconLoader, Number(candy.rewardItems[0].entityID), false);
    if (status === Status.cooking) {
      const tell = (seconds: number) => {
        showPrice(cell.btn_do, [{ entityID: FixedItemId.Diamond, value: priceOf(end) }], true);
        return TimeUtil.secondsToHMS(seconds);
      };
      countDown(screen, cell.timeLab, end + 1, tell, draw);
    } else {
      stopCountDown(screen, cell.timeLab);
      if (status === Status.locked) showPrice(cell.btn_do, settings?.unlockCost ?? []);
      else showWords(cell.btn_do, clientText(status === Status.empty ? Words.cookCandy : Words.claim));
    }
    for (const part of [cell.btn_do, cell.rect]) screen.addClickEvent(part, () => touch(place), part === cell.btn_do);
  }

  const priceOf = (end: number) => (settings ? speedUpPrice(settings, end, serverTime()) : 0);

  function showWords(button: Bound<typeof halloweenSpeedBtn>, text: string): void {
    button.iconLoader.visible = button.img_speed.visible = false;
    button.costLab.text = text;
  }
  function showPrice(button: Bound<typeof halloweenSpeedBtn>, [cost]: readonly CfgItem[], isSpeed = false): void {
    showWords(button, String(cost?.value ?? ''));
    button.iconLoader.visible = !!cost;
    button.img_speed.visible = isSpeed;
    if (cost) renderLoader(textureMgr, button.iconLoader, Number(cost.entityID), false);
  }

  function touch(place: number): void {
    const { events } = controllers;
    const { status, end } = potAt(place);
    if (status === Status.locked) {
      askToPay(Words.askAddPumpkinPot, settings?.unlockCost ?? [], () =>
        events?.halloweenCandyUnlock(activityId, place),
      );
    } else if (status === Status.empty) {
      if (canPay(needs)) Mgr.module.openModule(ModuleId.HalloweenMakeModule, [activityId, place]);
    } else if (status === Status.done) events?.halloweenCandyGet(activityId, place);
    else {
      const price = { entityID: FixedItemId.Diamond, value: priceOf(end) };
      askToPay(Words.askCookNow, [price], () => events?.halloweenCandySpeed(activityId, place));
    }
  }

  screen.addClickEvent(ui.btn_buy, () => {
    const row = offer();
    if (!row || !canBuy(row)) Msg.promptText(Words.noPurchasesLeft);
    else if (canPay(row.costItems)) {
      CoreFunction.alert({
        content: clientText(Words.askTradeCandy, words(row.costItems), words(row.rewardItems)),
        okFunc: () => controllers.main.exchange(row.activityId, row.id, 1),
      });
    }
  });
  return draw;
}
