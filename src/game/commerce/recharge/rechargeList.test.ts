import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId } from '../../../core/config/ids';
import { clientText } from '../../../core/framework/text/clientTexts';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { play, enter, open, tap, view, told, count, player } = inGarden({ level: 12 });
const { Diamond, SpeedUp } = FixedItemId;
/** A purchase is paid, asked for and delivered by then. */
const BOUGHT = 5000;
const SPECIAL = 2;
const HOUR = 3_600_000;

it('brings twice as much for the first purchase of jewels, and says so', async () => {
  const ui = await open(ModuleId.RechargeModule);
  const pack = ui.list.getChildAt(0);
  const shown = () => [pack.txt_disCount.text, pack.txt_count.text, pack.show.selectedIndex];
  const before = count(Diamond);
  expect(shown()).toEqual(['60', '120', 1]);
  await tap(pack.btn_recharge, BOUGHT);
  expect([count(Diamond) - before, ...shown()]).toEqual([120, '', '60', 0]);
  await tap(pack.btn_recharge, BOUGHT);
  expect([count(Diamond) - before, player().bag.count(Diamond) - before]).toEqual([180, 180]);
});

it('sells a box once each of its cells is filled, and only as often as told', async () => {
  const ui = await open(ModuleId.RechargeModule, SPECIAL);
  const box = ui.list.getChildAt(4);
  await tap(box.btn_recharge);
  const choice = view(ModuleId.ChooseGiftModule);
  expect([choice.reward2.visible, choice.reward3.visible]).toEqual([true, false]);
  await tap(choice.list.getChildAt(0));
  await tap(choice.btn_sure);
  expect(told).toEqual([clientText('CN_2096')]);
  await tap(choice.reward2);
  await tap(choice.list.getChildAt(1));
  await tap(choice.btn_sure);
  expect([box.choose1, box.choose2].map(({ countLab }) => countLab.text)).toEqual(['30', '60']);

  const before = count(SpeedUp);
  await tap(box.btn_recharge, BOUGHT);
  expect(count(SpeedUp) - before).toBe(30);
  told.length = 0;
  await tap(box.btn_recharge, BOUGHT);
  expect([count(SpeedUp) - before, told]).toEqual([30, [clientText('CN_765')]]);
});

it('sells the box of the day again the next day, whether the game goes on or begins anew', async () => {
  const box = async () => (await open(ModuleId.RechargeModule, SPECIAL)).list.getChildAt(2);
  for (const begin of [async () => {}, enter]) {
    await tap((await box()).btn_recharge, BOUGHT);
    expect((await box()).btn_recharge.grayed).toBe(true);
    await play.pass(24 * HOUR, HOUR / 6);
    await begin();
    expect((await box()).btn_recharge.grayed).toBe(false);
  }
});
