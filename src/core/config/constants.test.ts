import { afterEach, expect, it, vi } from 'vitest';
import { centreOf } from '../../../test/tables';
import { Config, type EditionFacts } from './constants';

afterEach(() => vi.restoreAllMocks());

const web: EditionFacts = { platform: 'web', isIos: true, isNovelapp: false };

it('reads the settings in the form that each has', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const rows = { 1006: '5,1', 1007: ' 100 ', 1025: '[3,4]', 1063: '12.9', 1070: ' 7', 9003: 'a,,b,' };
  const cfg = centreOf({
    CommonConfig: Object.entries(rows).map(([id, param]) => ({ id: Number(id), param })),
    UserLevel: [{ level: 10 }, { level: 9 }],
    ClientCn: [{ id: 'CN_DAY', value: '天' }],
    TreeV2: [{ CD: 1, wishMax: 5 }],
  });
  Config.startup(cfg, web);
  expect(Config).toMatchObject({
    waterRecoveryTime: 300_000,
    waterRecoveryCount: 1,
    waterLimit: 100,
    levelsCfg: [3, 4],
    MaxChat: 12,
    MaxName: 7,
    ErrorNameWord: ['a', 'b'],
    MaxLevel: 10,
    rabbitMax: 50,
    DAY: '天',
    Language: 'zh',
    rechargeState: 0,
  });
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
