import type { CustomerOrder } from '../../core/net/messages';

/** What one customer of the garden asks for. */
export class OrderNPCInfo {
  /** The customer's place. */
  index = 0;
  /** The arrangement. */
  taskId = 0;
  count = 0;
  time = 0;
  /** When the customer walks in. */
  showTime = 0;

  setData(order: CustomerOrder): void {
    this.index = order.indexId;
    this.taskId = order.taskId;
    this.count = order.num;
    this.time = order.time;
    this.showTime = order.showTime;
  }

  clone(): OrderNPCInfo {
    return Object.assign(new OrderNPCInfo(), this);
  }
}
