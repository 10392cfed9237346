import type { CustomerOrder } from '../../core/net/messages';

/** What one customer of the garden asks for. */
export class OrderNPCInfo {
  /** The customer's place. */
  Index = 0;
  /** The arrangement. */
  TaskId = 0;
  Count = 0;
  Time = 0;
  /** When the customer walks in. */
  showTime = 0;

  setData(order: CustomerOrder): void {
    this.Index = order.indexId;
    this.TaskId = order.taskId;
    this.Count = order.num;
    this.Time = order.time;
    this.showTime = order.showTime;
  }

  clone(): OrderNPCInfo {
    return Object.assign(new OrderNPCInfo(), this);
  }
}
