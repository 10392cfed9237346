import { expect, it } from 'vitest';
import { gold, item } from '../../content/tables/rows';
import { FixedItemId } from '../../src/core/config/ids';
import { Mgr } from '../../src/core/session/locator/mgr';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { inGarden } from '../../test/inGarden';
import { exchangeCountScreen, typedCount } from './exchangeCount';

const { Gold, SpeedUp } = FixedItemId;
const ROW = 9921;
const row = { id: ROW, activityId: 992, limitType: -1, limit: 3, endTime: 2 ** 31 };
const { view, told, open, tap, count } = inGarden({
  rows: [{ ExchangeShop: [{ ...row, rewardItems: [item(SpeedUp, 2)], costItems: [gold(10)] }] }],
  features: [{ screens: [exchangeCountScreen] }],
});

it('reads a typed count', () => {
  const cases: [text: string, count: number][] = [
    ['5', 3],
    ['0', 1],
    ['-2', 1],
    ['2', 2],
    ['2.5', 1],
    ['9.5', 3],
    ['', 1],
    ['x', 2],
  ];
  expect(cases.map(([text]) => typedCount(text, 2, 3))).toEqual(cases.map(([, typed]) => typed));
});

it('takes a row several times, as often as it may be taken', async () => {
  const ui = await open(ModuleId.ExchangeModule, Mgr.cfg.row('ExchangeShop', ROW));
  for (const _ of [1, 2, 3]) await tap(ui.btn_add, 100);
  expect([ui.input.text, ui.costLab.text, ui.countSlider.value]).toEqual(['3', 'x30', 3]);
  await tap(ui.btn_sub, 100);
  const [coins, bottles] = [count(Gold), count(SpeedUp)];
  await tap(ui.btn_buy);
  await tap(view(ModuleId.AlertModule).btn_sure);
  expect([count(Gold), count(SpeedUp), view(ModuleId.ExchangeModule)]).toEqual([coins - 20, bottles + 4, undefined]);
  expect(told).not.toContain('error');
});
