import { expect, it } from 'vitest';
import { inGarden } from '../../../../test/inGarden';
import { ActAndFunType } from '../../../core/config/ids';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { SpringItem } from './plan';

const { SpringModule, SpringCardModule, SpringGiftModule, SpringShopModule, CardAlertModule, FlowerAlertModule } =
  ModuleId;
const { SpringCollectModule, SpringCollectDetailModule } = ModuleId;

const { play, count, change, enter, open, player, tap, view } = inGarden({ level: 12, scenario: 'one:SPRING' });

it('lets kites go, and trades the petals that fall', async () => {
  change(({ bag }) => bag.add(SpringItem.kite, 11));
  await play.pass(1500);
  const meadow = await open(SpringModule);
  // These belong to events that don't take place.
  expect([meadow.btn_reward.visible, meadow.btn_game.visible]).toEqual([false, false]);
  expect([meadow.btn_gift.redPoint.visible, meadow.btn_shop.redPoint.visible]).toEqual([true, true]);

  await tap(meadow.btn_card);
  const pool = view(SpringCardModule);
  await tap(pool.btn_2, 3500);
  expect(view(CardAlertModule).rewards.numChildren).toBe(10);
  expect([count(SpringItem.kite), count(SpringItem.blossom) >= 10]).toEqual([1, true]);
  await tap(view(CardAlertModule).btn_ok);
  // A new flower shows itself.
  if (view(FlowerAlertModule)) await tap(view(FlowerAlertModule).btn_go);

  await tap(pool.btn_shop);
  expect(view(SpringShopModule).countLab.text).toBe(String(count(SpringItem.blossom)));
  await tap(view(SpringShopModule).btn_close);
  await tap(pool.btn_gift);
  expect(view(SpringGiftModule).countLab.text).toBe('1');
  expect([meadow.btn_gift.redPoint.visible, meadow.btn_shop.redPoint.visible]).toEqual([false, false]);
  await tap(view(SpringGiftModule).btn_close);
  await play.midnight();
  expect([meadow.btn_gift.redPoint.visible, meadow.btn_shop.redPoint.visible]).toEqual([true, true]);
});

it('fills the album set by set, and gives its last reward only for all of them', async () => {
  const activity = () => Mgr.way.firstActivity(ActAndFunType.SPRING)!;
  const { activityId } = activity();
  const sets = Mgr.cfg.rowsBy('Collect', 'activityId', activityId);
  const last = sets.at(-1)!;
  const prize = Number(last.rewardItems[0].entityID);
  const album = await open(SpringCollectModule, activity());
  await tap(album.item0);
  const page = view(SpringCollectDetailModule);
  // Not all of its things are there: it shows what they would bring.
  await tap(page.item2.btn_show);
  expect([page.item2.redPoint.visible, page.box.visible, page.box.countLab.text]).toEqual([false, true, 'x200']);
  await tap(page.boxRect);
  expect(page.box.visible).toBe(false);

  controllers.events.getCollectReward(activityId, last.index);
  await play.pass(4000);
  expect(player().bag.count(prize)).toBe(0);

  change(({ bag }) => {
    for (const { entityID } of sets.flatMap(({ unlockItems }) => unlockItems)) {
      if (bag.count(Number(entityID)) === 0) bag.add(Number(entityID), 1);
    }
  });
  await enter();
  for (const name of ['item0', 'item1']) {
    for (const row of ['item0', 'item1', 'item2']) {
      Mgr.module.closeModuleAll([ModuleId.MainModule]);
      await play.pass(700);
      const full = await open(SpringCollectModule, activity());
      await tap(full[name]);
      const set = view(SpringCollectDetailModule)[row];
      expect([set.redPoint.visible, set.img_get.visible]).toEqual([true, false]);
      await tap(set.btn_show, 4000);
      expect([set.redPoint.visible, set.img_get.visible]).toEqual([false, true]);
    }
    expect(view(SpringCollectModule)[name].countLab.text).toBe('3/3');
    expect(player().bag.count(prize)).toBe(0);
  }
  Mgr.module.closeModuleAll([ModuleId.MainModule]);
  await play.pass(700);
  await tap((await open(SpringCollectModule, activity())).btn_get, 4000);
  expect(player().bag.count(prize)).toBe(1);
});
