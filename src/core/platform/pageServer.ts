import { HttpRequest } from '../../engine/display/http';
import { timers } from '../../engine/display/timers';

/** A silence that is told at once would look as if nobody had been asked. */
const PAUSE = 500;

/** Whether a page that is loaded again would come: while its server is silent, the running game is all there is. */
export function isPageThere(): Promise<boolean> {
  const { protocol, href } = (globalThis as { location?: Location }).location ?? { protocol: '', href: '' };
  // In a shell the page lies on the device itself.
  if (!protocol.startsWith('http')) return Promise.resolve(true);
  return new Promise((resolve) => {
    const request = new HttpRequest().on('complete', () => resolve(true));
    request.on('error', () => timers.once(PAUSE, () => resolve(false))).send(href);
  });
}
