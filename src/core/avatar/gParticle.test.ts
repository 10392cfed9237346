/*
 * Checks a particle effect from loading to destruction with a clock, transport and picture source
 * of its own. The picture arrives only when the test says so, which lets it come while the effect
 * is stopped.
 */
import { afterEach, expect, it } from 'vitest';
import { useClock } from '../../engine/display/clock';
import { loader, setTransport } from '../../engine/display/loader';
import { enginePass } from '../../engine/display/loop';
import { stage } from '../../engine/display/stage';
import { createTexture, type PictureFile, setPictureSource } from '../../engine/display/texture';
import { GParticle } from './gParticle';

afterEach(() => {
  stage.removeChildren();
  useClock();
});

it('throws particles once its picture is there, and holds the picture until it goes', async () => {
  let now = 1000;
  useClock(() => now);
  // Moves the clock in steps of 20 ms with one engine pass each, so `pass(100)` makes five passes.
  const pass = (ms: number) => {
    for (const end = now + ms; now < end; now += 20) enginePass();
  };
  const settings = { textureName: 'star.png', rate: 10, life: [500, 500], reach: 0, speed: [0, 0], gravity: 0 };
  const file = { ...settings, scale: [1, 1], alpha: [1, 0] };
  // Settings left in the loader would bypass the transport set below.
  loader.clear('resource/particles/trail.part');
  setTransport({ bytes: async () => new TextEncoder().encode(JSON.stringify(file)) });
  let arrive: ((file: PictureFile) => void) | undefined;
  setPictureSource({ get: () => null, load: (_, done) => (arrive = done as typeof arrive) });
  let held = 0;

  const effect = new GParticle();
  effect.load('trail');
  effect.play();
  stage.addChild(effect);
  await new Promise(setImmediate);
  pass(100);
  expect([effect.numChildren, typeof arrive]).toEqual([0, 'function']);
  // Stands for the one picture handed over; `dispose` takes it back, so 0 at the end means exactly
  // one disposal.
  held++;
  effect.stop();
  arrive!({ texture: createTexture({ width: 8, height: 8 }), dispose: () => void held-- });
  expect(effect.numChildren).toBe(0);
  effect.play();
  const emitter = effect.getChildAt(0);
  pass(1000);
  // Ten a second, each living 500 ms, leave 10 × 0.5 = 5 alive.
  expect(emitter.numChildren).toBe(5);
  // What has been thrown stays where it is.
  const [star] = emitter.children.slice(-1);
  const { x } = star;
  effect.x += 40;
  pass(20);
  // Speed and gravity are 0, so only the effect's move by 40 shows in the star's own coordinates.
  expect(star.x).toBe(x - 40);
  effect.stop();
  expect([effect.numChildren, emitter.numChildren]).toEqual([0, 0]);
  effect.play();
  // Stopping only takes the emitter off; the next play uses the same one.
  expect(effect.getChildAt(0)).toBe(emitter);
  effect.destroy();
  expect([held, emitter.destroyed]).toEqual([0, true]);
});
