import { expect, it } from 'vitest';
import { countWork } from '../../../../server/game/areas/progression/tasks';
import { inGarden } from '../../../../test/inGarden';
import { FixedItemId, TaskType } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const WEEK = 7 * 86_400_000;
const { play, view, open, tap, count, change, enter, loseAnswer } = inGarden({
  level: 6,
  prepare: (player) => countWork(player, TaskType.watered, 9999),
});

it('shows each measure under its own title, however fast the tabs change', async () => {
  const asked: string[] = [];
  const ui = await open(ModuleId.FlowerRankModule);
  play.onSend = (name) => name === 'C_RANK_CYCLE' && asked.push(name);
  // The answer to the second is still on its way.
  await tap(ui.tab2, 0);
  await tap(ui.tab3);
  expect([ui.waterImg.visible, ui.nowRankLab.text, ui.myValueLab.text]).toEqual([true, '1', '9999']);
  await tap(ui.tab2);
  expect([ui.culImg.visible, ui.nowRankLab.text, ui.myValueLab.text]).toEqual([true, '未上榜', '0']);
  await tap(ui.tab3);
  expect([ui.nowRankLab.text, asked.length]).toEqual(['1', 2]);
  play.onSend = null;
});

it('is there after a line that was cut at the first question', async () => {
  const { FlowerRankModule } = ModuleId;
  await loseAnswer('C_RANK_CYCLE', () => open(FlowerRankModule));
  const ui = view(FlowerRankModule);
  expect(ui.nowRankLab.text).toBe('未上榜');
  await tap(ui.tab3);
  // Opened anew, it asks only when the last answer has come.
  play.lag = 2000;
  await tap(ui.tab2, 0);
  Mgr.module.closeModule(FlowerRankModule);
  await loseAnswer('C_RANK_CYCLE', () => open(FlowerRankModule));
  play.lag = 0;
  await play.pass(3000);
  expect(view(FlowerRankModule).nowRankLab.text).toBe('未上榜');
});

it('brings the prizes of last week when the ranks are opened', async () => {
  play.now += WEEK;
  await enter();
  change(({ bag }) => expect(bag.count(FixedItemId.Diamond)).toBe(count(FixedItemId.Diamond)));
  const before = count(FixedItemId.Diamond);
  await open(ModuleId.FlowerRankModule);
  await play.pass(1500);
  const { list } = view(ModuleId.FlowerRankResultModule);
  const rows = [0, 1, 2, 3]
    .map((i) => list.getChildAt(i))
    .map(({ valueLab, rewardLab }) => [valueLab.text, rewardLab.text]);
  expect(rows[2]).toEqual(['1', '甘露使者']);
  expect(count(FixedItemId.Diamond)).toBeGreaterThanOrEqual(before + 50);

  // Left open over the next Monday, they begin anew as well.
  change((player) => countWork(player, TaskType.watered, 50));
  const { tab1, tab3, myValueLab } = view(ModuleId.FlowerRankModule);
  const values: string[] = [];
  for (const wait of [0, WEEK]) {
    await tap(tab1);
    await play.pass(wait, 600_000);
    Mgr.module.closeModule(ModuleId.FlowerRankResultModule);
    await play.pass(1000);
    await tap(tab3);
    values.push(myValueLab.text);
  }
  expect(values).toEqual(['50', '0']);
});
