/*
 * Checks which listeners the dispatcher keeps, and what a delivery does when they change, fire
 * again or throw.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { AppEventDispatcher } from './appEventDispatcher';

afterEach(() => vi.restoreAllMocks());

describe('AppEventDispatcher', () => {
  it('keeps one listener for a function and owner, and passes the event and its data', () => {
    const source = new AppEventDispatcher();
    const heard = vi.fn();
    expect(source.on('a', heard)).toBe(source.on('a', heard));
    // The same function with another owner is a second listener, so one fire calls it twice.
    source.on('a', heard, source);
    expect(source.getListenerCount()).toBe(2);
    source.fire('a', 7);
    expect(heard).toHaveBeenCalledTimes(2);
    expect(heard).toHaveBeenCalledWith(expect.objectContaining({ type: 'a', target: source }), 7);
  });

  it('calls a one-shot listener once, also when it fires the event again', () => {
    const source = new AppEventDispatcher();
    // The listener fires its own event. It is taken off before it runs, so the inner fire finds no
    // list and the recursion ends.
    const heard = vi.fn(() => source.fire('a'));
    source.once('a', heard);
    source.fire('a');
    source.fire('a');
    expect(heard).toHaveBeenCalledTimes(1);
    expect(source.has('a')).toBe(false);
  });

  it('allows changes and errors during a delivery', () => {
    const errors = vi.spyOn(console, 'log').mockImplementation(() => {});
    const source = new AppEventDispatcher();
    const log: string[] = [];
    const removed = () => log.push('removed');
    source.on('a', () => {
      log.push('first');
      // The running delivery walks the list it began with: the removed listener is skipped by its
      // mark, and the added one stands in a new list that this fire doesn't see.
      source.off('a', removed);
      source.on('a', () => log.push('added'));
      throw new Error('listener broke');
    });
    source.on('a', removed);
    source.on('a', () => log.push('last'));
    source.fire('a');
    expect(log).toEqual(['first', 'last']);
    expect(errors.mock.calls[0][0]).toContain('invokeEvent error:|Error: listener broke');
    source.dispose();
    // The lists are empty after the disposal, so the log stays at two entries.
    source.fire('a');
    expect(log).toHaveLength(2);
  });
});
