import type { payTypeSelectUi } from '../../../../interface/main';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';

/** WeChat Pay, Alipay, or nothing. */
export type PayType = 'wx' | 'ali' | '';
type PayTypeData = [callback: (type: PayType) => void, caller?: unknown];

/** Asks by which service to pay. A screen that is closed without a choice answers with nothing. */
export class PayTypeSelectMediator extends BaseRender<Bound<typeof payTypeSelectUi>, PayTypeData> {
  private waiting: PayTypeData | null = null;

  override awake(): void {
    super.awake();
    this.answer('');
    this.waiting = this.openData;
    const { btn_wx, btn_ali, btn_clo } = this.ui;
    for (const [button, type] of [
      [btn_wx, 'wx'],
      [btn_ali, 'ali'],
      [btn_clo, ''],
    ] as const) {
      this.addClickEvent(button, () => {
        this.answer(type);
        this.closeMe();
      });
    }
  }

  override sleep(): void {
    super.sleep();
    this.answer('');
  }

  private answer(type: PayType): void {
    if (!this.waiting) return;
    const [callback, caller] = this.waiting;
    this.waiting = null;
    callback.call(caller, type);
  }
}
