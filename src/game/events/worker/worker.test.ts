import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { WorkerItem } from './plan';

const { MainModule, WorkerModule, WorkerCardModule, WorkerGiftModule, CardAlertModule, ItemSourceModule } = ModuleId;

const { play, count, change, open, tap, view } = inGarden({ level: 12, scenario: 'all' });

it('leads to the gift packs, whose dot goes out for today, and draws fifty at once', async () => {
  change(({ bag }) => bag.add(WorkerItem.ticket, 59));
  await play.pass(1500);
  const yard = await open(WorkerModule);
  expect([yard.btn_gift.redPoint.visible, yard.btn_task.redPoint.visible]).toEqual([true, false]);
  await tap(yard.btn_gift);
  expect([view(WorkerGiftModule).countLab.text, yard.btn_gift.redPoint.visible]).toEqual(['59', false]);
  await tap(view(WorkerGiftModule).btn_close);

  await tap(yard.btn_card);
  const pool = view(WorkerCardModule);
  await tap(pool.btn_2, 3500);
  await tap(view(CardAlertModule).btn_ok);
  // Some of what is drawn shows itself.
  Mgr.module.closeModuleAll([MainModule, WorkerModule, WorkerCardModule]);
  await play.pass(700);
  expect([count(WorkerItem.ticket), count(WorkerItem.badge) >= 10]).toEqual([49, true]);
  await tap(pool.btn_change);
  await tap(pool.btn_2);
  expect(view(ItemSourceModule)).toBeDefined();
  await tap(view(ItemSourceModule).btn_close);
  change(({ bag }) => bag.add(WorkerItem.ticket, 1));
  await play.pass(1500);
  await tap(pool.btn_2, 3500);
  expect([count(WorkerItem.ticket), view(CardAlertModule).rewards.numChildren]).toEqual([0, 50]);
});
