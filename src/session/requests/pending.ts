/** What replies need to know of their requests. */
export const pending = {
  /** The main task was asked for by the start of the session. */
  isInit: false,
  /** The seed on its way into the wish tree; 0 without one. */
  plantId: 0,
};
