import { afterEach, expect, it, vi } from 'vitest';
import { Engine2D } from '../../../src/boot/engine2D';
import { AppEnvironment } from '../../../src/core/framework/environment';
import { Engine2DStarter } from './engine2DStarter';

const environment = { ...AppEnvironment };
afterEach(() => {
  Object.assign(AppEnvironment, environment);
  vi.restoreAllMocks();
});

it('runs the steps in their order, one after the other, until one fails', async () => {
  const log: string[] = [];
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(Engine2D, 'initEngineStage').mockImplementation(async () => void log.push('engine'));
  const step = (name: string) => (next: () => void) => {
    log.push(name);
    setTimeout(next);
  };
  Engine2DStarter.loadDefaultResData = false;
  Engine2DStarter.registerAfterInitFunc(step('last'));
  Engine2DStarter.registerInitFunc(step('second'), 2);
  Engine2DStarter.registerInitFunc(step('first'), 1);
  const starter = new Engine2DStarter(750, 1334);
  await starter.setup(() => log.push('done'));
  expect(log.splice(0)).toEqual(['first', 'second', 'last', 'engine', 'done']);
  Engine2DStarter.registerInitFunc(() => {
    throw new Error('broken');
  }, 3);
  await starter.setup(() => log.push('done'));
  expect(log).toEqual(['first', 'second']);
});
