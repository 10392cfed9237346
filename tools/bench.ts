import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import { chromium, type Page } from 'playwright-core';
import { startServer } from '../server/main';
import { benchCodec } from '../test/bench/codec.bench';
import { benchGarden } from '../test/bench/garden.bench';
import { benchLoading } from '../test/bench/loading.bench';
import { benchPictures } from '../test/bench/pictures.bench';
import { benchServer } from '../test/bench/server.bench';
import { benchTables } from '../test/bench/tables.bench';
import { buildGallery } from '../test/gallery/visit';
import { browserArguments, ensureBrowser } from './browser';
import { buildClient } from './client';
import { buildContent } from './content';
import { ROOT } from './files';

type Row = Record<string, string | number>;
const ms = (value: number) => `${value.toFixed(value < 1 ? 3 : 1)} ms`;

await buildContent(() => {});
await buildClient();
const server = await startServer();
const browser = await chromium.launch({
  executablePath: ensureBrowser(),
  args: [...browserArguments, '--js-flags=--expose-gc', '--enable-precise-memory-info'],
});

async function onNewPage<T>(run: (page: Page) => Promise<T>): Promise<T> {
  const page = await browser.newPage({ viewport: { width: 750, height: 1334 } });
  page.on('pageerror', (error) => console.error(error));
  const result = await run(page);
  await page.close();
  return result;
}

/** Runs a measurement of the benchmarks' page. */
const onPage = <T>(run: (page: Page) => Promise<T>): Promise<T> =>
  onNewPage(async (page) => {
    await page.goto(`${server.address}test/pages/bench.html`);
    await page.waitForFunction('globalThis.bench');
    return run(page);
  });

/** A script with all that it loads at once. */
function follow(folder: string, file: string, found: Set<string>): void {
  if (found.has(file)) return;
  found.add(file);
  const text = readFileSync(join(folder, file), 'utf8');
  for (const [, next] of text.matchAll(/(?:from|import)\s*["']\.\/([\w.-]+\.js)["']/g)) follow(folder, next, found);
}

const megabytes = (bytes: number) => `${Math.round(bytes / 1e6)} MB`;

const measured: Record<string, () => Promise<Row[]>> = {
  async 'a new player comes, on a line of 1.6 Mbit/s and 150 ms, with a processor four times slower'() {
    const published = await startServer({ folders: [await buildClient('trial'), `${ROOT}build`] });
    const { bytes, requests, played, whole } = await benchLoading(browser, published);
    await published.close();
    return [
      { until: 'the main screen takes taps', seconds: played.toFixed(1), KB: Math.round(bytes / 1000), requests },
      { until: 'ground and plants stand', seconds: whole.toFixed(1), KB: '', requests: '' },
    ];
  },
  async 'memory of pictures'() {
    const gallery = await startServer({ folders: [await buildGallery(), `${ROOT}build`], scenario: 'all' });
    const { garden, highest, after } = await benchPictures(browser, gallery);
    await gallery.close();
    return [
      { when: 'in the garden', memory: megabytes(garden) },
      { when: 'highest while 40 screens are opened', memory: megabytes(highest) },
      { when: '20 s later', memory: megabytes(after) },
    ];
  },
  async 'garden of plain pictures, script a frame'() {
    const bare = await onPage((page) => page.evaluate('bench.scene(false)') as Promise<number>);
    const ours = await onPage((page) => page.evaluate('bench.scene(true)') as Promise<number>);
    return [{ bare: ms(bare), ours: ms(ours), ratio: (ours / bare).toFixed(2), allowed: 1.3 }];
  },
  async '60 skeletons animated and drawn, script a frame'() {
    const { median, p95 } = await onPage(
      (page) => page.evaluate('bench.skeletons()') as Promise<Record<string, number>>,
    );
    return [{ median: ms(median), p95: ms(p95) }];
  },
  async 'full garden in the running game, script a frame'() {
    const measured = await onNewPage((page) => benchGarden(page, server));
    return measured.map(({ name, times, drawCalls, binds }) => {
      const at = (share: number) => ms(times[Math.floor(times.length * share)]);
      const counts = { 'draw calls': drawCalls, 'texture binds': binds };
      return { 'the player': name, median: at(0.5), p95: at(0.95), ...counts, allowed: ms(1000 / 60) };
    });
  },
  async 'screen with a list of 1,000 items, opened 100 times'() {
    const { median, worst, growth } = await onPage(
      (page) => page.evaluate('bench.opening()') as Promise<Record<string, number>>,
    );
    return [{ median: ms(median), worst: ms(worst), 'heap growth': `${growth.toFixed(2)} MB`, allowed: '1 MB' }];
  },
  /** All published scripts that come before the login begins, and before the garden stands. */
  async 'start-up script'() {
    const folder = join(await buildClient('publish'), 'assets');
    const [page, game] = ['index', 'joinRooms'].map((name) => {
      const scripts = new Set<string>();
      for (const file of readdirSync(folder))
        if (file.startsWith(`${name}-`) || file.startsWith('main-')) follow(folder, file, scripts);
      return [...scripts].reduce((sum, file) => sum + gzipSync(readFileSync(join(folder, file))).length, 0);
    });
    const kilobytes = (bytes: number) => `${Math.round(bytes / 1000)} KB`;
    return [{ 'to the login': kilobytes(page), 'to the garden': kilobytes(game), allowed: '400 KB' }];
  },
  'replies of the server to 500 players who act once a second': benchServer,
  codec: benchCodec,
  tables: benchTables,
};

for (const [name, run] of Object.entries(measured)) {
  console.log(`\n${name}`);
  try {
    console.table(await run());
  } catch (error) {
    console.log(`could not be measured: ${error}`);
  }
}
await browser.close();
await server.close();
