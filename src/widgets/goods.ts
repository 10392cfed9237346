import type * as common from '../../interface/common';
import type { CfgItem } from '../core/config/tables/cells';
import { clientText } from '../core/framework/text/clientTexts';
import { Words } from '../core/framework/text/words';
import { Mgr } from '../core/session/locator/mgr';
import { ExchangeLimitType } from '../core/session/records/kinds';
import type { BaseRender } from '../core/ui/screen/baseRender';
import type { Bound } from '../engine/toolkit/bound';
import type { Controller } from '../engine/toolkit/controller';
import type { GLoader } from '../engine/toolkit/loader';
import type { GObject } from '../engine/toolkit/object';
import type { Offer } from '../game/commerce/shops/offer';
import { renderLoader } from './render/itemIcons';
import { renderCostBtn, renderMoneyButton, renderMoneyWord, renderPaid } from './render/prices';
import { getLimitCountDes } from './render/texts';
import {
  iconOf,
  partOf,
  partsOf,
  type RewardRow,
  type RewardSlot,
  rewardId,
  SLOTS,
  showReward,
  showRewards,
} from './rewards';

/** An offer as it stands for the player. */
export interface Goods {
  offer: Offer;
  /** How often he has bought it. */
  sold: number;
  /** He can't have it any more. */
  isGone: boolean;
  buy(): void;
}

type CostButton = GObject & { costIcon: GLoader; costLab: GObject };
type MoneyButton = Bound<typeof common.btn_recharge3>;
const BUTTONS = ['btn_cost', 'btn_buy', 'btn_do', 'btn_bug', 'btn_exhange'] as const;
/** Pages of a button for money. */
const Price = { open: 0, sold: 3 } as const;
const PAGES = ['sold', 'show'] as const;
const SOLD_OUT = Words.soldOut;

/** A cell of a shop by its usual names: the button with the price, and what else it has. */
export type PriceCell = { [N in (typeof BUTTONS)[number]]: Record<N, GObject> }[(typeof BUTTONS)[number]] & {
  limitLab?: GObject;
  timeLab?: GObject;
};
export type GoodsCell = PriceCell & (RewardSlot | RewardRow) & { nameLab?: GObject };

/** The button with the price, how many are left, and the mark of what is gone: as far as the cell has them. */
export function drawPrice(screen: BaseRender, cell: PriceCell, { offer, sold, isGone, buy }: Goods): void {
  const page = partOf<Controller>(cell, ...PAGES);
  if (page) page.selectedIndex = isGone ? 1 : 0;
  showLimit(cell, offer, sold);
  const button = partOf<GObject>(cell, ...BUTTONS)!;
  if (offer.rechargeId && isGone) renderMoneyWord(button as MoneyButton, SOLD_OUT, Price.sold);
  else if (offer.rechargeId) renderMoneyButton(button as MoneyButton, offer.rechargeId, Price.open);
  else if (offer.costItems?.length && 'costLab' in button) showCost(screen, button as CostButton, offer.costItems[0]);
  button.grayed = isGone;
  screen.addClickEvent(button, buy);
}

/** What it brings: in the cell's slots, or the first thing in the cell itself. */
export function showGoods(screen: BaseRender, cell: GoodsCell, { rewardItems, giftNameDes }: Offer): void {
  if (partsOf(cell, SLOTS).length > 0) showRewards(screen, cell as RewardRow, rewardItems);
  else {
    const [reward] = rewardItems;
    showReward(screen, cell as RewardSlot, reward);
    // It tells its name also where that is written below.
    screen.addHint(iconOf(cell as RewardSlot), Mgr.cfg.getItemName(rewardId(reward)));
  }
  const name = partOf<GObject>(cell, 'nameLab');
  if (name && giftNameDes) name.text = clientText(giftNameDes);
}

function showLimit(cell: PriceCell, { limit = -1, limitType = ExchangeLimitType.All }: Offer, sold: number): void {
  const label = partOf<GObject>(cell, 'limitLab', 'desLab');
  if (!label) return;
  label.visible = limit !== -1;
  if (label.visible) label.text = getLimitCountDes(limitType, limit, sold, false);
}

/** Sign, amount and colour of a button that takes items. */
export function showCost(screen: BaseRender, button: CostButton, cost: CfgItem, times = 1): void {
  renderLoader(screen.textureMgr, button.costIcon, rewardId(cost), false);
  renderPaid(button, rewardId(cost));
  renderCostBtn(button, String(Number(cost.value) * times));
}
