import type { BaseRender } from '../core/ui/screen/baseRender';

/** Draws something, and again when what it goes by has changed: a privilege may end while the screen is open. */
export function follow<T>(screen: BaseRender, goesBy: () => T, draw: (now: T) => void): void {
  let drawn = goesBy();
  draw.call(screen, drawn);
  screen.every(1000, () => {
    const now = goesBy();
    if (now === drawn) return;
    drawn = now;
    draw.call(screen, now);
  });
}
