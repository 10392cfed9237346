import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { ModuleId } from '../../../core/ui/screen/moduleId';

const { open, tap, view, play } = inGarden({ level: 12, scenario: 'all' });

it('moves on when the first car was taken', async () => {
  const ui = await open(ModuleId.TrainGiftModule);
  const places = () =>
    Array.from({ length: ui.trainBox.numChildren }, (_, i) => {
      const { x, y, countLab0 } = ui.trainBox.getChildAt(i);
      return `${countLab0.text} ${x},${y}`;
    });
  const before = places();
  await tap(ui.trainBox.getChildAt(0).btn_do, 1500);
  await tap(view(ModuleId.RewardAlertModule).btn_ok, 300);
  await play.pass(1000);
  const after = places();
  expect([before[0], before[1], after[0], after.length]).toEqual(['x3000 22,14', 'x5 309,14', 'x5 22,14', 6]);
  expect(after[5]).toBe('x2 309,572');
});
