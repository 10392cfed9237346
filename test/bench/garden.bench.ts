import type { Page } from 'playwright-core';
import { openPlots, plots } from '../../server/game/areas/farm/plots';
import { FlowerStatus } from '../../server/game/bag';
import type { Player } from '../../server/game/player';
import type { RunningServer } from '../../server/main';
import { FixedItemId } from '../../src/core/config/ids';

const LEVEL = 40;
const SETTLING = 4000;
const MEASURED = 6000;
/** Places on the page. */
const NOTICE_CLOSE = [676, 232] as const;
const BOOK = [685, 1210] as const;
const BOOK_CLOSE = [88, 1260] as const;

/** A garden that has been played for long: everything is open and in bloom, and people come. */
function grow(player: Player): void {
  const { bag, game } = player;
  const { tables } = game;
  bag.add(FixedItemId.Exp, tables.row('UserLevel', LEVEL)!.exp);
  const flowers = tables.rows('Flower').map(({ flowerId }) => flowerId);
  for (const id of flowers) bag.state.flowers[id] = { level: 5, count: 9, seeds: 1, status: FlowerStatus.bred };
  openPlots(player);
  Object.values(plots(player).byId).forEach((plot, i) => {
    const harvestTime = i % 5 === 0 ? game.now + 3_600_000 : 1;
    Object.assign(plot, { itemId: flowers[i % flowers.length], status: 1, harvestTime, harvests: 5, level: 5 });
  });
  const buildings = tables.rows('Buildding').map(({ indexId }) => indexId);
  const people = tables.rows('NpcDes').flatMap(({ id, needUnlock }) => (needUnlock ? [id] : []));
  Object.assign(
    player.part('places', () => ({})),
    { buildings, people },
  );
}

/** Runs in the page before the game: notes what each frame costs, and counts what it draws. */
function watchFrames(): void {
  const frames = { times: [] as number[], drawn: 0, bound: 0 };
  const request = requestAnimationFrame;
  globalThis.requestAnimationFrame = (draw) =>
    request((time) => {
      const start = performance.now();
      draw(time);
      frames.times.push(performance.now() - start);
    });
  const { drawElements, bindTexture } = WebGL2RenderingContext.prototype;
  WebGL2RenderingContext.prototype.drawElements = function (...what) {
    frames.drawn++;
    drawElements.apply(this, what);
  };
  WebGL2RenderingContext.prototype.bindTexture = function (...what) {
    frames.bound++;
    bindTexture.apply(this, what);
  };
  Object.assign(globalThis, { frames });
}

/** What the player does while frames are measured. */
const doings: Record<string, (page: Page) => Promise<unknown>> = {
  'looks on': (page) => page.waitForTimeout(MEASURED),
  async 'pushes the map about'({ mouse }) {
    for (let i = 0; i < 8; i++) {
      const [from, to] = i % 2 ? [200, 600] : [600, 200];
      await mouse.move(from, 700);
      await mouse.down();
      await mouse.move(to, 700 + (to - from) / 2, { steps: 20 });
      await mouse.up();
    }
  },
  async 'opens the book'(page) {
    for (let i = 0; i < 5; i++) {
      await tap(page, BOOK);
      await page.waitForTimeout(1000);
      await tap(page, BOOK_CLOSE);
      await page.waitForTimeout(1000);
    }
  },
};

const tap = ({ mouse }: Page, [x, y]: readonly [number, number]) => mouse.click(x, y, { delay: 50 });

/** Plays in a full garden with people and the main screen: script times of the frames (ms), the shortest first. */
export async function benchGarden(
  page: Page,
  { address, game }: RunningServer,
): Promise<{ name: string; times: number[]; drawCalls: number; binds: number }[]> {
  await page.addInitScript(watchFrames);
  // The question about reminders would lie over the garden.
  await page.addInitScript(() => localStorage.setItem('simulator_reminders', '1'));
  const started = () => page.waitForFunction(() => performance.getEntriesByName('startupComplete').length > 0);
  await page.goto(address);
  await started();
  game.act(game.playerIds.at(-1)!, grow);
  await page.reload();
  await started();
  await page.waitForTimeout(SETTLING);
  await tap(page, NOTICE_CLOSE);
  await page.waitForTimeout(SETTLING);
  const measured = [];
  for (const [name, act] of Object.entries(doings)) {
    await page.evaluate('Object.assign(frames, { times: [], drawn: 0, bound: 0 })');
    await act(page);
    const { times, drawn, bound } = (await page.evaluate('frames')) as {
      times: number[];
      drawn: number;
      bound: number;
    };
    const [drawCalls, binds] = [drawn, bound].map((count) => Math.round(count / times.length));
    measured.push({ name, times: times.sort((a, b) => a - b), drawCalls, binds });
  }
  return measured;
}
