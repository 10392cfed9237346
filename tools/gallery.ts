import { mkdirSync, writeFileSync } from 'node:fs';
import { parseArgs } from 'node:util';
import { type Browser, chromium } from 'playwright-core';
import { startServer } from '../server/main';
import type { Gallery } from '../test/gallery/page';
import { buildGallery, closeAll, enterGarden, game, type Visit } from '../test/gallery/visit';
import { browserArguments, ensureBrowser } from './browser';
import { buildContent } from './content';
import { ROOT } from './files';

/**
 * Takes a picture of every screen in a grown garden and measures its texts:
 *
 *     npm run gallery -- --only 236,343 --workers 3 --width 1334 --measure
 *
 * Pictures and the report lie in `build/gallery/`. `--measure` takes none, which is quicker. `--scrolled` takes a second
 * one of each screen with a long list, moved to its middle. `--empty` shows the garden of somebody who owns nothing.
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
    scrolled: { type: 'boolean', default: false },
    empty: { type: 'boolean', default: false },
  },
});

/** Frames until a screen has grown into place and has drawn its lists, also on a slow machine. */
const FRAMES = options.measure ? 14 : 36;
/** It closes by itself. */
const BRIEF = [337];

interface Report {
  name: string;
  /** What went wrong. */
  faults: string[];
  texts?: ReturnType<Gallery['measure']>;
}
const reports: Record<number, Report> = {};

await buildContent(() => {});
const page = await buildGallery();
mkdirSync(options.out, { recursive: true });
const server = await startServer({ folders: [page, `${ROOT}build`], scenario: options.scenario });

const enter = (browser: Browser): Promise<Visit> =>
  enterGarden(browser, server, {
    width: Number(options.width),
    level: Number(options.level),
    isEmpty: options.empty,
  });

async function show({ tab, faults }: Visit, id: number, name: string): Promise<void> {
  await closeAll(tab);
  faults.length = 0;
  const refused = await tab.evaluate((id) => game.gallery.open(id), id);
  if (refused) faults.push(refused);
  await tab.waitForTimeout(700);
  await tab.waitForFunction((id) => !game.gallery.isCountingDown(id), id);
  if (!BRIEF.includes(id)) await tab.evaluate((frames) => game.gallery.settled(frames), FRAMES);
  if (!(await tab.evaluate((id) => game.gallery.isOpen(id), id))) faults.push('is not open');
  const others = await tab.evaluate((id) => game.gallery.others(id), id);
  if (others.length) faults.push(`with ${others}`);
  const texts = await tab.evaluate((id) => game.gallery.measure(id), id);
  if (!options.measure) await tab.screenshot({ path: `${options.out}/${id}-${name}.png` });
  if (options.scrolled && (await tab.evaluate((id) => game.gallery.scroll(id), id))) {
    await tab.evaluate((frames) => game.gallery.settled(frames), FRAMES / 2);
    await tab.screenshot({ path: `${options.out}/${id}-${name}-scrolled.png` });
  }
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
