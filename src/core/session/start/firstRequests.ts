import { TimeMgr } from '../../framework/time/timeMgr';
import { Rpc } from '../../net/rpc';
import { services } from '../../ui/services';
import { features } from '../features';
import { Mgr } from '../locator/mgr';

const PAUSE = 500;

/** Asks about the first activity of a function, while there is one: for a feature's `firstRequests`. */
export const ofActivity = (functionId: number, ask: (activityId: number) => void) => (): boolean => {
  const activityId = Mgr.way.getActivityData(functionId)[0]?.activityId;
  if (!Mgr.way.checkOpen(functionId) || !activityId) return false;
  ask(activityId);
  return true;
};

/** In the order of the features. What isn't open yet is asked when it opens. */
const inOrder = (): (() => unknown)[] =>
  features.flatMap(({ firstRequests = [], functions = {} }) => [
    ...firstRequests,
    ...Object.entries(functions).flatMap(([id, { ask }]) => (ask ? () => Mgr.way.checkOpen(Number(id)) && ask() : [])),
  ]);

/** Asks for what the garden needs all the time: after the login, and again if the line breaks before the answer. */
export class FirstRequests {
  private next = 0;
  private timer = 0;
  /** What may have no answer yet. */
  private asked: (() => unknown)[] = [];

  /** One after the other, a little apart. Without a line they wait for its return. */
  askNext(): void {
    if (this.timer || !services.connection.isConnected) return;
    if (Rpc.me.unanswered.isEmpty) this.asked = [];
    const asks = inOrder();
    // What isn't open needs no pause.
    for (let isAsked = false; !isAsked; ) {
      const ask = asks[this.next];
      if (!ask) return;
      this.next++;
      isAsked = this.ask(ask);
    }
    const goOn = () => {
      this.timer = 0;
      this.askNext();
    };
    this.timer = TimeMgr.me.setTimeOut(goOn, this, PAUSE);
  }

  /** The line is back: what had no answer yet is asked once more. */
  askAgain(): void {
    for (const ask of this.asked.splice(0)) this.ask(ask);
    this.askNext();
  }

  /** Answers whether there was anything to ask: `ask` says `false` if not. */
  ask(ask: () => unknown): boolean {
    const isAsked = ask() !== false;
    if (isAsked) this.asked.push(ask);
    return isAsked;
  }
}
