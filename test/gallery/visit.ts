import type { Browser, Page } from 'playwright-core';
import type { Plugin } from 'vite';
import type { RunningServer } from '../../server/main';
import { ROOT } from '../../tools/files';
import { emptyGarden, growGarden } from './garden';
import type { Gallery } from './page';

const CLOSED = 500;
const MOST_GREETINGS = 40;
/**
 * The guild's house, members and orders, friends' stalls, the mailbox, the park, the cart race: others go by what these
 * have asked for.
 */
const HUBS = [119, 175, 192, 136, 147, 248, 277];

export const game = globalThis as unknown as { gallery: Gallery; openGallery(): Promise<{ gallery: Gallery }> };

/** Brings the gallery's hand into the client, and with it what the tests open the screens with. */
const hand: Plugin = {
  name: 'gallery',
  enforce: 'pre',
  resolveId: (id) => (/\/test\/(openScreens|testSession)$/.test(id) ? `${ROOT}test/gallery/taken.ts` : null),
  transform: (code, id) =>
    id.endsWith('/src/boot/main.ts')
      ? `${code}\nglobalThis.openGallery = () => import('/test/gallery/page.ts');`
      : null,
};

/** Builds the client with the gallery's hand in it and answers its folder. */
export async function buildGallery(): Promise<string> {
  const folder = `${ROOT}build/galleryPage`;
  const { build } = await import('vite');
  await build({ root: ROOT, configFile: `${ROOT}vite.config.ts`, plugins: [hand], build: { outDir: folder } });
  return folder;
}

/** A page that shows a grown garden. */
export interface Visit {
  tab: Page;
  /** What went wrong since this was emptied. */
  faults: string[];
}

export async function enterGarden(
  browser: Browser,
  server: RunningServer,
  { width = 750, level = 40, isEmpty = false, before = '' } = {},
): Promise<Visit> {
  const tab = await browser.newPage({ viewport: { width, height: 1334 } });
  tab.setDefaultTimeout(120_000);
  const faults: string[] = [];
  tab.on('pageerror', ({ stack = '' }) => faults.push(stack.split('\n').slice(0, 3).join(' | ')));
  tab.on('console', (message) => void (message.type() === 'error' && faults.push(message.text().slice(0, 300))));
  tab.on('response', (response) => void (response.status() >= 400 && faults.push(response.url())));
  const open = async () => {
    await tab.goto(`${server.address}?isSkip=true`);
    await tab.waitForFunction(() => performance.getEntriesByName('startupComplete')[0]);
    await tab.evaluate(async () => {
      game.gallery = (await game.openGallery()).gallery;
    });
  };
  // What runs in the page knows `globalThis` alone.
  await tab.addInitScript(`globalThis.game = globalThis; ${before}`);
  await open();
  const prepare = isEmpty ? emptyGarden : growGarden;
  const refused = prepare(server.game, await tab.evaluate(() => game.gallery.userId()), level);
  if (refused.length) console.log(`The garden lacks:\n${refused.join('\n')}`);
  await tab.waitForTimeout(CLOSED);
  await open();
  await tab.waitForFunction(() => game.gallery.isComplete());
  // The next greeting comes when the last one has gone.
  for (let i = 0; i < MOST_GREETINGS && !(await tab.evaluate(() => game.gallery.isGreeted())); i++) {
    await closeAll(tab);
    await tab.waitForTimeout(CLOSED);
  }
  faults.push(...(await tab.evaluate(() => game.gallery.failed)));
  for (const hub of HUBS) {
    await tab.evaluate((id) => void game.gallery.open(id), hub);
    // Some don't open at all in a small garden.
    await tab.waitForFunction((id) => game.gallery.isOpen(id), hub, { timeout: 20 * CLOSED }).catch(() => {});
    await tab.waitForTimeout(3 * CLOSED);
    await closeAll(tab);
  }
  if (faults.length) console.log(`At the start:\n${faults.splice(0).join('\n')}`);
  return { tab, faults };
}

export async function closeAll(tab: Page): Promise<void> {
  // Some lead to others.
  for (let i = 0; i < 6 && (await tab.evaluate(() => game.gallery.closeAll())) > 0; i++) {
    await tab.waitForTimeout(CLOSED);
  }
}
