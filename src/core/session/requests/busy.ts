import { stage } from '../../../engine/display/stage';
import { serverTime } from '../../framework/time/serverTime';

/** Requests with different messages that must not overlap. Any other is a kind of its own, by the number of its message. */
export type BusyKind = 'video' | 'game' | 'draw' | 'dice' | 'firstWeek' | 'last';
type Kind = BusyKind | number;

/** A reply that doesn't come frees its kind after this time. */
const LAPSE = 3000;

const waits = new Map<Kind, { readonly until: number; readonly requestId: number; readonly refused?: () => void }>();

/** Which requests wait for their reply. */
export const Busy = {
  isWorking: (kind: Kind): boolean => (waits.get(kind)?.until ?? 0) > serverTime(),
  setWorking: (kind: Kind, requestId = 0, refused?: () => void): void =>
    void waits.set(kind, { until: serverTime() + LAPSE, requestId, refused }),
  clearWorking: (kind: Kind): void => void waits.delete(kind),
  /** The server has replied to a request, or refused it. */
  answered(requestId: number, isRefused = false): void {
    for (const [kind, wait] of waits) {
      if (wait.requestId !== requestId) continue;
      waits.delete(kind);
      // A button may now do something else, or the same once more.
      if (kind !== 'last') stage.turnPage();
      if (isRefused) wait.refused?.();
    }
  },
  clearAll: (): void => waits.clear(),
};
