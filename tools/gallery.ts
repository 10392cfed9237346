import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { type Browser, chromium, type Page } from 'playwright-core';
import type { Plugin } from 'vite';
import { startServer } from '../server/main';
import { growGarden } from '../test/gallery/garden';
import type { Gallery } from '../test/gallery/page';
import { browserArguments, ensureBrowser } from './browser';
import { buildContent } from './content';
import { ROOT } from './files';

/**
 * Takes a picture of every screen in a grown garden and measures its texts:
 *
 *     npm run gallery -- --only 236,343 --workers 3 --width 1334 --measure
 *
 * Pictures and the report lie in `build/gallery/`. `--measure` takes none, which is quicker.
 */
const { values: options } = parseArgs({
  options: {
    only: { type: 'string' },
    workers: { type: 'string', default: '1' },
    scenario: { type: 'string', default: 'all' },
    level: { type: 'string', default: '40' },
    width: { type: 'string', default: '750' },
    out: { type: 'string', default: `${ROOT}build/gallery` },
    measure: { type: 'boolean', default: false },
  },
});

/** Frames until a screen has grown into place and has drawn its lists, also on a slow machine. */
const FRAMES = options.measure ? 14 : 36;
const CLOSED = 500;
/** The house of the guild, friends' stalls, the mailbox, the park: screens behind these go by what they have asked for. */
const HUBS = [119, 136, 147, 248];
/** It closes by itself. */
const BRIEF = [337];

const game = globalThis as unknown as { gallery: Gallery; openGallery(): Promise<{ gallery: Gallery }> };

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

interface Report {
  name: string;
  /** What went wrong. */
  faults: string[];
  texts?: ReturnType<Gallery['measure']>;
}
const reports: Record<number, Report> = {};

await buildContent(() => {});
const page = `${ROOT}build/galleryPage`;
const { build } = await import('vite');
await build({ root: ROOT, configFile: `${ROOT}vite.config.ts`, plugins: [hand], build: { outDir: page } });
mkdirSync(options.out, { recursive: true });
const server = await startServer({ folders: [page, `${ROOT}build`], scenario: options.scenario });

async function enter(browser: Browser): Promise<{ tab: Page; faults: string[] }> {
  const tab = await browser.newPage({ viewport: { width: Number(options.width), height: 1334 } });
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
  await tab.addInitScript('globalThis.game = globalThis');
  await open();
  const refused = growGarden(server.game, await tab.evaluate(() => game.gallery.userId()), Number(options.level));
  if (refused.length) console.log(`The garden lacks:\n${refused.join('\n')}`);
  await tab.waitForTimeout(CLOSED);
  await open();
  await tab.waitForFunction(() => game.gallery.isComplete());
  faults.push(...(await tab.evaluate(() => game.gallery.failed)));
  for (const hub of HUBS) {
    await tab.evaluate((id) => void game.gallery.open(id), hub);
    await tab.waitForTimeout(3 * CLOSED);
    await closeAll(tab);
  }
  if (faults.length) console.log(`At the start:\n${faults.splice(0).join('\n')}`);
  return { tab, faults };
}

async function closeAll(tab: Page): Promise<void> {
  // Some lead to others.
  for (let i = 0; i < 6 && (await tab.evaluate(() => game.gallery.closeAll())) > 0; i++) {
    await tab.waitForTimeout(CLOSED);
  }
}

async function show({ tab, faults }: Awaited<ReturnType<typeof enter>>, id: number, name: string): Promise<void> {
  await closeAll(tab);
  faults.length = 0;
  const refused = await tab.evaluate((id) => game.gallery.open(id), id);
  if (refused) faults.push(refused);
  await tab.waitForTimeout(700);
  if (!BRIEF.includes(id)) await tab.evaluate((frames) => game.gallery.settled(frames), FRAMES);
  if (!(await tab.evaluate((id) => game.gallery.isOpen(id), id))) faults.push('is not open');
  const others = await tab.evaluate((id) => game.gallery.others(id), id);
  if (others.length) faults.push(`with ${others}`);
  const texts = await tab.evaluate((id) => game.gallery.measure(id), id);
  if (!options.measure) await tab.screenshot({ path: `${options.out}/${id}-${name}.png` });
  reports[id] = { name, faults: [...faults], texts };
  console.log([id, name, ...faults].join('  '));
}

const wanted = options.only?.split(',').map(Number);
const browsers = await Promise.all(
  Array.from({ length: Number(options.workers) }, () =>
    chromium.launch({ executablePath: ensureBrowser(), args: [...browserArguments, '--no-sandbox'] }),
  ),
);
let next = 0;
await Promise.all(
  browsers.map(async (browser) => {
    let visit = await enter(browser);
    const screens = (await visit.tab.evaluate(() => game.gallery.screens()))
      .filter(([id]) => !wanted || wanted.includes(id))
      .sort(([a], [b]) => a - b);
    while (next < screens.length) {
      const [id, name] = screens[next++];
      await show(visit, id, name).catch(async (error) => {
        reports[id] = { name, faults: [String(error)] };
        console.log([id, name, String(error).split('\n')[0]].join('  '));
        await visit.tab.close().catch(() => {});
        visit = await enter(browser);
      });
    }
  }),
);
writeFileSync(`${options.out}/report.json`, JSON.stringify(reports, null, 1));
await Promise.all(browsers.map((browser) => browser.close()));
await server.close();
process.exit(0);
