import { expect, it } from 'vitest';
import { CallbackMgr } from './callbackMgr';
import { EventMgr } from './eventMgr';

it('calls the listeners of a key from the last to the first, and those for one time once', () => {
  const callbacks = new CallbackMgr();
  const log: string[] = [];
  const first = (word: string) => log.push(`first ${word}`);
  callbacks.on('a', first);
  callbacks.on('a', first);
  callbacks.once('a', () => {
    log.push('once');
    callbacks.dispatch('a', 'inner');
    callbacks.on('a', () => log.push('late'));
  });
  callbacks.dispatch('a', 'outer');
  expect(log).toEqual(['once', 'first inner', 'first outer']);
  callbacks.off('a', first);
  callbacks.dispatch('a');
  expect(log.slice(3)).toEqual(['late']);
  callbacks.clearAll();
  callbacks.dispatch('a');
  expect(log).toHaveLength(4);
});

it('keeps what an object listens to, and undoes it in one call', () => {
  const events = EventMgr.create();
  const heard = () => {};
  events.addEvt('a', heard);
  events.addEvt('a', heard);
  events.addEvt('b', heard, events);
  events.removeEvt('b', heard);
  expect([events.count, events.hasEvt('b', heard, events)]).toEqual([2, true]);
  const undone: string[] = [];
  events.destroy(({ type }) => undone.push(type));
  expect([undone, EventMgr.create().count]).toEqual([['a', 'b'], 0]);
});
