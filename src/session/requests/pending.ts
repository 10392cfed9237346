import { serverTime } from '../../framework/time/serverTime';

/** What replies need to know of their requests. */
class Pending {
  /** The main task was asked for by the start of the session. */
  isInit = false;
  private seed = 0;
  private until = 0;

  /** The seed on its way into the wish tree; 0 without one, also when no reply has come for long. */
  get plantId(): number {
    return serverTime() < this.until ? this.seed : 0;
  }

  set plantId(id: number) {
    this.seed = id;
    this.until = id ? serverTime() + 3000 : 0;
  }
}

export const pending = new Pending();
