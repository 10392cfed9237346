/*
 * Repeats a request every 6 seconds until a reply comes that is neither null nor empty. The array
 * of callers is the waiting list, the owner of the timer and the mark by which a late reply is
 * known. Later callers for an address only join that array, so their own data and method are not
 * used.
 */
import { timers } from '../../src/engine/display/timers';
import type { JsonAnswer } from './httpRequestClient';
import { NetManager } from './netManager';

type Reply = (reply: any) => void;

const PAUSE = 6000;

/** Who waits for each address. */
const waiting = new Map<string, Reply[]>();

/** Asks until there is an answer. Whoever asks for the same address meanwhile gets the same answer. */
export const HttpUtils = {
  send(url: string, data: object | null, callback: Reply, isPost = true): void {
    const others = waiting.get(url);
    if (others) {
      others.push(callback);
      return;
    }
    const callers = [callback];
    waiting.set(url, callers);
    const answer: JsonAnswer = (_isAnswered, reply) => {
      if (!reply || waiting.get(url) !== callers) return;
      // Comes before the calls, so that a callback that asks for the same address again starts a
      // new round.
      waiting.delete(url);
      timers.clearAll(callers);
      for (const call of callers) call(reply);
    };
    const ask = () => request(url, data, answer, isPost);
    timers.loop(PAUSE, ask, callers);
    ask();
  },
};

/**
 * Chosen anew at each try, so a repeat may go over the connection though the first went by HTTP.
 */
function request(url: string, data: object | null, answer: JsonAnswer, isPost: boolean): void {
  const net = NetManager.instance;
  if (!isPost) net.sendHttpGetJSON(url, answer);
  else if (net.connected && !url.includes('://')) net.sendHttpLoginMsg(url, data, answer);
  else net.sendHttpRequestJSON(url, data, answer);
}
