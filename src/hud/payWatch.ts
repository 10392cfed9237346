/** A payment that was started and whose goods have not arrived yet. */
export const payWatch = {
  /** Until then the amounts shown wait for it (server ms); 0 without one. */
  paymentEndTime: 0,
};
