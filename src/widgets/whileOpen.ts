import type { BaseRender } from '../core/ui/screen/baseRender';

/** Gives what a widget keeps for a screen: made when it is first asked for, forgotten when the screen sleeps. */
export function whileOpen<T>(make: (screen: BaseRender) => T): (screen: BaseRender) => T {
  const kept = new WeakMap<BaseRender, T>();
  return (screen) => {
    let one = kept.get(screen);
    if (one === undefined) {
      one = make(screen);
      kept.set(screen, one);
      screen.onRelease(() => kept.delete(screen));
    }
    return one;
  };
}
