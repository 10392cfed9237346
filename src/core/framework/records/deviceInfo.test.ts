import { expect, test } from 'vitest';
import { DeviceInfo } from './deviceInfo';

test('the version decides whether the build is under review', () => {
  const cases: [object, number, string | undefined, boolean][] = [
    [{ versionCode: 12 }, 12, undefined, true],
    [{ versionCode: '1.0.12' }, 12, '1.0.12', true],
    [{ versionCode: 0, version: '1.0.13' }, 13, '1.0.13', false],
    [{}, 0, undefined, false],
  ];
  for (const [answer, code, name, isTS] of cases) {
    const settings = { tsVersion: 12, isTS: false };
    const device = new DeviceInfo(settings);
    device.parse(JSON.stringify(answer));
    expect([device.versionCode, device.versionName, settings.isTS]).toEqual([code, name, isTS]);
  }
});
