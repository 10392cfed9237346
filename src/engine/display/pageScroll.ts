import { device } from './device';

/** One browser on iOS leaves the page pushed up after typing: it is scrolled back once the last field is left. */
export function mendPageScroll(): void {
  if (!device.isIOS || !/MicroMessenger/i.test(device.userAgent)) return;
  let waiting = 0;
  document.body.addEventListener('focusin', () => clearTimeout(waiting));
  document.body.addEventListener('focusout', () => {
    clearTimeout(waiting);
    waiting = window.setTimeout(() => window.scrollTo({ top: 0, left: 0, behavior: 'smooth' }), 200);
  });
}
