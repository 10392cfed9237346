import { mainReplies } from '../session/controller/mainController';
import { MainData } from '../session/models/mainData';
import { collectorReplies } from './collector/collectorReplies';
import { deliveryReplies } from './deliveryReplies';
import { OrderData } from './orderData';

/** Brings the orders of the garden and the collector into the session. */
export function joinOrders(): void {
  MainData.models.Order = () => new OrderData();
  if (!mainReplies.includes(deliveryReplies)) mainReplies.push(deliveryReplies, collectorReplies);
}
