/**
 * The renderer's modules look at the browser while they load. Outside of one (tests, tools, the server's own client)
 * they find this instead. Must be imported before the renderer.
 */
const page = globalThis as any;
page.navigator ??= { userAgent: 'node', platform: 'node', maxTouchPoints: 0 };

/** True in a page that can draw. */
export const hasPage = typeof document !== 'undefined' && typeof window !== 'undefined';
