import { BaseAnimation } from '../../src/core/avatar/baseAnimation';
import { EnterFrameDispatcher } from '../../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../../src/engine/display/clock';
import { enginePass, stopLoop } from '../../src/engine/display/loop';
import type { Sprite } from '../../src/engine/display/sprite';
import { stage } from '../../src/engine/display/stage';

/** Frames are timed in blocks: the page's clock is too coarse for a single one. */
const BLOCKS = 60;
const FRAMES = 20;
const STEP = 1000 / 60;
const COUNT = 60;
const WIDTH = 75;
const HEIGHT = 133;

const frame = () => new Promise(requestAnimationFrame);
const isDrawn = (node: Sprite): boolean => node.renderPipeId !== '' || node.children.some(isDrawn);

/** Script time per frame (ms) of 60 characters that walk, moved on and drawn in every frame. Runs in the browser. */
export async function benchSkeletons(): Promise<{ median: number; p95: number }> {
  // Small, because machines without a graphics card draw it too; the script's work is the same.
  stage.size(WIDTH, HEIGHT);
  const players = Array.from({ length: COUNT }, (_, i) => {
    const player = BaseAnimation.create('skel');
    player.play(i % 2 ? 'walk' : 'walk2');
    player.load(`npc_${String((i % 14) + 1).padStart(2, '0')}`, 'model');
    player.pos((i * 137) % WIDTH, (i * 211) % HEIGHT);
    stage.addChild(player);
    return player;
  });
  // A skeleton that isn't here yet would cost nothing.
  while (!players.every(isDrawn)) await frame();

  stopLoop();
  // Otherwise only every other pass moves them on.
  EnterFrameDispatcher.instance.setFrameRateTemporary();
  let now = Date.now();
  useClock(() => now);
  const times: number[] = [];
  for (let block = 0; block < BLOCKS; block++) {
    const start = performance.now();
    for (let i = 0; i < FRAMES; i++) {
      now += STEP;
      enginePass();
    }
    times.push((performance.now() - start) / FRAMES);
    // Lets the graphics card finish, so that its queue doesn't count as script.
    await frame();
  }
  useClock();
  EnterFrameDispatcher.instance.restoreFrameRate();
  for (const player of players) player.recover();
  times.splice(0, BLOCKS / 6);
  times.sort((a, b) => a - b);
  return { median: times[times.length >> 1], p95: times[Math.floor(times.length * 0.95)] };
}
