import type { Feature } from '../../../core/session/feature';
import { Mgr } from '../../../core/session/locator/mgr';
import { PurchaseRoad } from './purchaseRoad';
import { WxMsgPayController } from './wxMsgPayController';

/** How everything is bought that costs money. */
export const purchase: Feature = {
  services: { purchase: () => new PurchaseRoad() },
  start: () => WxMsgPayController.me.restore(),
  onSecond: { others: () => Mgr.purchase.onSecond() },
  later: () => import('./screens'),
};
