import { mkdirSync } from 'node:fs';
import { type Browser, chromium, type Page } from 'playwright-core';
import { afterAll, beforeAll } from 'vitest';
import { type RunningServer, type ServerOptions, startServer } from '../../server/main';
import { browserArguments, ensureBrowser } from '../../tools/browser';
import { ROOT } from '../../tools/files';

/** The size that the game is designed for: places on the page are those of the design. */
const SIZE = { width: 750, height: 1334 };
/** The game steps so often (ms). */
const FRAME = 1000 / 30;
const PICTURES = `${ROOT}build/journeys/`;

export type Place = readonly [x: number, y: number];

/** Somebody with a browser who plays the built game by hand. */
export class Visitor {
  /** What the page complained about. */
  readonly errors: string[] = [];

  private constructor(
    private readonly browser: Browser,
    readonly page: Page,
  ) {
    // A busy machine takes its time; the test ends what hangs.
    page.setDefaultTimeout(0);
    page.on('pageerror', (error) => this.errors.push(String(error.stack)));
    page.on('response', (response) => {
      if (response.status() >= 400) this.errors.push(`${response.status()} ${response.url()}`);
    });
  }

  static async arrive(): Promise<Visitor> {
    const browser = await chromium.launch({ executablePath: ensureBrowser(), args: browserArguments });
    return new Visitor(browser, await browser.newPage({ viewport: SIZE }));
  }

  /** Opens the game, without its guide, and answers after how many milliseconds the garden could be played in. */
  async open(address: string): Promise<number> {
    await this.page.goto(`${address}?isSkip=true`);
    return this.untilPlayable();
  }

  async untilPlayable(): Promise<number> {
    const mark = await this.page.waitForFunction(() => performance.getEntriesByName('startupComplete')[0]?.startTime);
    return Math.round((await mark.jsonValue()) as number);
  }

  /** Writes into the text field at a place, as soon as there is one. */
  async type(field: Place, text: string): Promise<void> {
    const isWriting = () => this.page.evaluate(() => document.activeElement !== document.body);
    await this.page.evaluate(() => (document.activeElement as HTMLElement).blur());
    do await this.tap(field);
    while (!(await isWriting()));
    await this.page.keyboard.insertText(text);
    await this.wait(300);
  }

  /** Waits so long, and until the game has shown what it shows in that time on a machine that keeps up. */
  async wait(ms: number): Promise<void> {
    const shown = this.page.evaluate(async (frames) => {
      for (let i = 0; i < frames; i++) await new Promise(requestAnimationFrame);
    }, ms / FRAME);
    await Promise.all([this.page.waitForTimeout(ms), shown]);
  }

  async tap([x, y]: Place, ms = 1000): Promise<void> {
    const { mouse } = this.page;
    await mouse.move(x, y);
    // One after the other, however busy the page is: who holds the finger longer doesn't tap.
    await Promise.all([mouse.down(), mouse.up()]);
    await this.wait(ms);
  }

  /** Presses the first place, holds it, and goes over the others without letting go. */
  async drag([first, ...others]: Place[], hold = 0): Promise<void> {
    const { mouse } = this.page;
    await mouse.move(...first);
    await mouse.down();
    await this.wait(hold);
    for (const place of others) await mouse.move(...place, { steps: 10 });
    await this.wait(100);
    await mouse.up();
    await this.wait(1000);
  }

  async picture(name: string): Promise<void> {
    mkdirSync(PICTURES, { recursive: true });
    await this.page.screenshot({ path: `${PICTURES}${name}.png` });
  }

  leave(): Promise<void> {
    return this.browser.close();
  }
}

/** A server, and somebody who visits it, for all journeys of a file. */
export function visit(options: ServerOptions = {}) {
  const visit = {} as { server: RunningServer; visitor: Visitor };
  beforeAll(async () => {
    visit.server = await startServer(options);
    visit.visitor = await Visitor.arrive();
  });
  afterAll(async () => {
    await visit.visitor.leave();
    await visit.server.close();
  });
  return visit;
}
