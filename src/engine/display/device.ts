import { hasPage } from './headless';

const { userAgent } = navigator;

export const device = {
  userAgent,
  isIOS: /iPhone|iPad|iPod/i.test(userAgent) || (/Macintosh/.test(userAgent) && navigator.maxTouchPoints > 1),
  isAndroid: /Android/i.test(userAgent),
  pixelRatio: 1,
  /** The window in device pixels. Without a page it is a phone's, where the design's measures and the stage's differ. */
  width: 1125,
  height: 2001,
};

/** How much of the window lies below the system's own bar (CSS pixels), when the page was started from the home screen. */
const barHeight = () => Number.parseFloat(getComputedStyle(document.documentElement).getPropertyValue('--bar')) || 0;

/** Reads the window's size again. */
export function measureWindow(): void {
  if (!hasPage) return;
  device.pixelRatio = window.devicePixelRatio || 1;
  device.width = Math.round(window.innerWidth * device.pixelRatio);
  device.height = Math.round((window.innerHeight - barHeight()) * device.pixelRatio);
}

measureWindow();

/** The parameters of the page's address. */
export const pageQuery: Record<string, string> = hasPage
  ? Object.fromEntries(new URLSearchParams(window.location.search))
  : {};
