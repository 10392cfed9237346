import { Edispatch } from '../../core/ui/notify/edispatch';
import { MainCmd } from '../../core/ui/notify/names';

/** A payment that was started and whose goods have not arrived yet. */
export const payWatch = {
  /** Until then the amounts shown wait for it (server ms); 0 without one. */
  paymentEndTime: 0,

  /** Its goods have come, or don't come any more. */
  end(): void {
    if (payWatch.paymentEndTime <= 0) return;
    payWatch.paymentEndTime = 0;
    Edispatch.me.dispatch(MainCmd.UPDATE_ASSETS);
  },
};
