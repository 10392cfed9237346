import { afterEach, expect, test } from 'vitest';
import { setServerTimeSource } from '../time/serverTime';
import { SdkReporterIns } from './sdkReporterIns';

afterEach(() => setServerTimeSource());

test('a resource flow is reported once a minute, anything else always', () => {
  let now = 0;
  setServerTimeSource(() => now);
  const sent: string[] = [];
  const reporter = new SdkReporterIns();
  reporter.send = (record) => sent.push(record);
  for (now of [0, 30_000, 61_000]) {
    reporter.reportAnalytics_Event('coin_flow', now);
    reporter.reportAnalytics_Event('diamond_flow', now);
  }
  expect(sent.map((record) => JSON.parse(record)).map(({ event, value }) => `${event} ${value}`)).toEqual([
    'coin_flow 0',
    'diamond_flow 0',
    'diamond_flow 30000',
    'coin_flow 61000',
    'diamond_flow 61000',
  ]);
  reporter.reportAnalytics_User('userSet', 'level', 3);
  expect(sent.at(-1)).toBe('{"state":"userReport","type":"userSet","event":"level","value":3}');
});
