import { SingletonUtil } from '../../framework/pools/singleton';
import { serverTime } from '../../framework/time/serverTime';

/** Requests with different messages that must not overlap. Any other is a kind of its own, by its message. */
export type BusyKind = 'video' | 'game' | 'draw' | 'dice' | 'firstWeek';
type Kind = BusyKind | number | string;

/** A reply that doesn't come frees its kind after this time. */
const LAPSE = 3000;

interface Wait {
  readonly until: number;
  readonly requestId: number;
  readonly answered?: (isRefused: boolean) => void;
}
/** In the order in which they were sent. */
class Waits extends Map<Kind, Wait> {}
const waits = () => SingletonUtil.getSingleton(Waits);

/** Which requests wait for their reply. */
export const Busy = {
  isWorking: (kind: Kind): boolean => (waits().get(kind)?.until ?? 0) > serverTime(),
  setWorking(kind: Kind, requestId = 0, answered?: Wait['answered']): void {
    waits().delete(kind);
    waits().set(kind, { until: serverTime() + LAPSE, requestId, answered });
  },
  clearWorking: (kind: Kind): void => void waits().delete(kind),
  /** The server has replied to a request, or refused it: to the first of those with this message. */
  answered(requestId: number, isRefused = false): void {
    for (const [kind, wait] of waits()) {
      if (wait.requestId !== requestId) continue;
      waits().delete(kind);
      wait.answered?.(isRefused);
      return;
    }
  },
  clearAll: (): void => waits().clear(),
};
