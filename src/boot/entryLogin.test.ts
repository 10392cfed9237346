import { afterEach, expect, test, vi } from 'vitest';
import { SingletonUtil } from '../core/framework/pools/singleton';
import { useClock } from '../engine/display/clock';
import { setTransport } from '../engine/display/loader';
import { enginePass } from '../engine/display/loop';
import { EntryLogin } from './entryLogin';

const host = globalThis as Record<string, any>;

afterEach(() => {
  host.sdkImpl = undefined;
  SingletonUtil.clear();
  useClock();
  vi.restoreAllMocks();
});

test('the start fails when the bridge never tells of the device', async () => {
  let now = 1_000_000;
  useClock(() => now);
  setTransport({ bytes: async () => null });
  vi.spyOn(console, 'log').mockReturnValue();
  host.sdkImpl = { hidePlatLoading() {}, sdkAnalysisReport() {}, getDeviceInfo: vi.fn() };
  const failure = expect(new EntryLogin().started).rejects.toThrow('no device information');
  for (let i = 0; i < 3; i++) {
    await new Promise(setImmediate);
    now += 10_000;
    enginePass();
  }
  await failure;
  expect(host.sdkImpl.getDeviceInfo).toHaveBeenCalledTimes(1);
});
