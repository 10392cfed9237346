import { afterEach, expect, it, vi } from 'vitest';
import { centreOf } from '../../../test/tables';
import { Config, type EditionFacts } from './constants';

afterEach(() => vi.restoreAllMocks());

const web: EditionFacts = { platform: 'web', isIos: true, isNovelapp: false };

it('takes its facts from the tables', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const cfg = centreOf({ UserLevel: [{ level: 10 }, { level: 9 }], TreeV2: [{ CD: 1, wishMax: 5 }] });
  Config.startup(cfg, web);
  expect(Config).toMatchObject({ MaxLevel: 10, rabbitMax: 50, Language: 'zh', rechargeState: 0 });
  expect(Config.Tree.wishMax).toBe(5);
});

it('takes switches from the start-up configuration', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const cfg = centreOf({});
  for (const [extendsParams, power, closed] of [
    [['1', '0'], true, false],
    ['01', false, true],
    [undefined, false, false],
  ] as const) {
    Config.startup(cfg, { ...web, extendsParams });
    expect([Config.OpenPower, Config.closeOne]).toEqual([power, closed]);
  }
  Config.startup(cfg, { ...web, platform: 'tt' });
  expect(Config.rechargeState).toBe(1);
});
