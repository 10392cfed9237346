import type { Browser } from 'playwright-core';
import type { RunningServer } from '../../server/main';
import { closeAll, enterGarden, game } from '../gallery/visit';

const SCREENS = 40;
const FRAMES = 20;
const AFTER = 20_000;

/** Runs in the page before the game: counts the bytes of all decoded pictures, and of all textures on the graphics card. */
function countPictures(): void {
  const memory = { now: 0, highest: 0 };
  const add = (bytes: number) => {
    memory.now += bytes;
    memory.highest = Math.max(memory.highest, memory.now);
  };
  const lost = new FinalizationRegistry<{ bytes: number }>((held) => {
    add(-held.bytes);
    held.bytes = 0;
  });
  const decode = globalThis.createImageBitmap as (...what: unknown[]) => Promise<ImageBitmap>;
  Object.assign(globalThis, {
    async createImageBitmap(...what: unknown[]) {
      const bitmap = await decode(...what);
      const held = { bytes: bitmap.width * bitmap.height * 4 };
      add(held.bytes);
      lost.register(bitmap, held);
      const close = bitmap.close;
      bitmap.close = () => {
        add(-held.bytes);
        held.bytes = 0;
        close.call(bitmap);
      };
      return bitmap;
    },
  });
  const { prototype } = WebGL2RenderingContext;
  const { bindTexture, texImage2D, deleteTexture } = prototype;
  const sizes = new Map<WebGLTexture, number>();
  let bound: WebGLTexture | null = null;
  const resize = (texture: WebGLTexture | null, bytes: number) => {
    if (!texture) return;
    add(bytes - (sizes.get(texture) ?? 0));
    sizes.set(texture, bytes);
  };
  prototype.bindTexture = function (target, texture) {
    bound = texture;
    bindTexture.call(this, target, texture);
  };
  prototype.texImage2D = function (this: WebGL2RenderingContext, ...what: any[]) {
    const [, , , width, height] = what;
    const { width: wide, height: high } = what.length < 9 ? what.at(-1) : { width, height };
    resize(bound, wide * high * 4);
    (texImage2D as (...all: any[]) => void).apply(this, what);
  } as typeof texImage2D;
  prototype.deleteTexture = function (texture) {
    resize(texture, 0);
    deleteTexture.call(this, texture);
  };
  Object.assign(globalThis, { pictureMemory: memory });
}

/** Opens screens from all over the game, one after the other, and answers how much memory (MB) pictures take. */
export async function benchPictures(browser: Browser, server: RunningServer) {
  const { tab } = await enterGarden(browser, server, {
    before: `globalThis.__name = (it) => it; (${countPictures})()`,
  });
  const memory = async () => (await tab.evaluate('pictureMemory')) as { now: number; highest: number };
  const garden = (await memory()).now;
  await tab.evaluate('pictureMemory.highest = 0');
  const all = (await tab.evaluate(() => game.gallery.screens())).map(([id]) => id).sort((a, b) => a - b);
  for (let i = 0; i < SCREENS; i++) {
    await tab.evaluate((id) => game.gallery.open(id), all[Math.floor((i * all.length) / SCREENS)]);
    await tab.evaluate((frames) => game.gallery.settled(frames), FRAMES);
    await closeAll(tab);
  }
  await tab.waitForTimeout(AFTER);
  const { now, highest } = await memory();
  await tab.close();
  return { garden, highest, after: now };
}
