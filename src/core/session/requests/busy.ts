import { SingletonUtil } from '../../framework/pools/singleton';
import { serverTime } from '../../framework/time/serverTime';
import { TimeUtil } from '../../framework/time/timeUtil';
import { type MessageClass, MessageID, type Messages, messages } from '../../net/messages';
import type { RequestName } from './request';

/** An answer that takes longer (ms) isn't waited for. */
const LAPSE = 3000;

interface Wait {
  readonly name: RequestName;
  readonly message: object;
  readonly until: number;
  readonly isQuestion: boolean;
  /** Its answer may tell how things were before, so that it can be asked again. */
  isOutdated?: boolean;
  readonly answered?: (isRefused: boolean) => void;
}
/** By what was sent, in that order. */
class Waits extends Map<string, Wait> {}
const waits = () => SingletonUtil.getSingleton(Waits);

/** What was sent and has no answer yet. */
export const Busy = {
  isWorking: (name: RequestName): boolean => Busy.sent(name).length > 0,
  sent<N extends RequestName>(name: N): Messages[N][] {
    const open = [...waits().values()].filter((one) => one.name === name && one.until > serverTime());
    return open.map(({ message }) => message as Messages[N]);
  },
  /** Answers false when the very same waits already. A question of yesterday is none: its answer may be of yesterday, too. */
  begin(name: RequestName, message: object = {}, answered?: Wait['answered'], isQuestion = false): boolean {
    const same = `${name} ${(messages[name] as MessageClass).encode(message).finish().join()}`;
    const { until: lapses = 0, isOutdated = false } = waits().get(same) ?? {};
    if (lapses > serverTime() && !isOutdated) return false;
    waits().delete(same);
    // Of several answers to such questions the last one is shown: whoever comes back to the first asks again.
    if (isQuestion) Busy.outdateQuestions(name);
    const lapse = serverTime() + LAPSE;
    const until = isQuestion ? Math.min(lapse, TimeUtil.dayZeroTime()) : lapse;
    waits().set(same, { name, message, until, isQuestion, answered });
    return true;
  },
  /** Something has come about by another way. `name`: only those with this message. */
  outdateQuestions(name?: RequestName): void {
    for (const wait of waits().values()) if (!name || wait.name === name) wait.isOutdated = wait.isQuestion;
  },
  /** The server has answered the first of those with this message, or refused it. */
  answered(requestId: number, isRefused = false): void {
    for (const [same, { name, answered }] of waits()) {
      if (MessageID[name] !== requestId) continue;
      waits().delete(same);
      answered?.(isRefused);
      return;
    }
  },
  clearAll: (): void => waits().clear(),
};
