import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { enginePass } from '../../../engine/display/loop';
import { SingletonUtil } from '../pools/singleton';
import { AssetManager } from './assetManager';
import { BootTaskUtils } from './bootTaskUtils';

let now = 0;
beforeEach(() => {
  useClock(() => now);
  vi.spyOn(console, 'log').mockReturnValue();
  SingletonUtil.clear();
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
  vi.restoreAllMocks();
});

/** Loads the game data from a server that answers like this, one after the other. */
async function load(answers: (string | null)[]): Promise<unknown> {
  let tries = 0;
  const encode = (text: string | null) => (text === null ? null : new TextEncoder().encode(text));
  const loadRes = async () => encode(answers[Math.min(tries++, answers.length - 1)]);
  AssetManager.instance.registerResLoader({ loadRes, disposeRes: () => {} });
  const result = BootTaskUtils.parseConfigData((file) => JSON.parse(new TextDecoder().decode(file))).catch(
    () => `failed ${tries}`,
  );
  for (let i = 0; i < 20; i++) {
    now += 1000;
    enginePass();
    await new Promise((next) => setImmediate(next));
  }
  return result;
}

test('the game data is tried again, broken or missing, and then given up', async () => {
  expect(await load([null, '{"bro', '{"a":1}'])).toEqual({ a: 1 });
  expect(await load([null])).toBe('failed 3');
});
