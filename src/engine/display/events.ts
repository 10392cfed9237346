import { guarded } from './guard';

export type Handler = (...args: any[]) => unknown;

/** One registration in the renderer's emitter. */
interface Listener {
  fn: Handler;
  context: unknown;
  once: boolean;
}

export interface Emitter {
  removeListener(name: any, fn?: any, context?: any, once?: boolean): unknown;
}

/** The emitter keeps one listener bare and several in a list, by event name. */
export function listenersOf(emitter: Emitter, name: string): Listener[] {
  const found = (emitter as any)._events[name];
  if (!found) return [];
  return 'fn' in found ? [found] : found;
}

/**
 * Calls the listeners of one event in order of registration, each guarded. A listener that is added meanwhile waits for
 * the next event, one that is taken off meanwhile isn't called any more.
 */
export function deliver(emitter: Emitter, name: string, args: unknown[]): boolean {
  if (!(emitter as any)._events[name]) return false;
  for (const listener of [...listenersOf(emitter, name)]) {
    if (!listenersOf(emitter, name).includes(listener)) continue;
    if (listener.once) emitter.removeListener(name, listener.fn, listener.context, true);
    guarded(`event ${name}`, listener.fn, listener.context, args);
  }
  return true;
}
