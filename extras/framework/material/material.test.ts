import { afterEach, expect, it } from 'vitest';
import { useClock } from '../../../src/engine/display/clock';
import { enginePass } from '../../../src/engine/display/loop';
import { BonusItem } from './bonusItem';
import { BonusWrapper } from './bonusWrapper';
import { UserCountMaterial, UserTimeLimitMaterial } from './material';
import { MaterialServiceBase } from './materialServiceBase';

class Seeds extends MaterialServiceBase {
  getMaterialType(): number {
    return 1;
  }
}

class Hats extends MaterialServiceBase {
  getMaterialType(): number {
    return 3;
  }
  override isTimeLimited(): boolean {
    return true;
  }
}

afterEach(() => useClock());

it.each([
  ['1:1001:5', '1:1001:5'],
  ['2:7:1:3', '2:7:1:3'],
  ['1:1001', '1:1001:0'],
  ['nothing', ''],
])('reads and writes the item "%s"', (text, written) => {
  expect(BonusItem.parseFromString(text).bonusToString()).toBe(written);
});

it('adds rewards up, but not end times', () => {
  new Hats();
  const reward = BonusWrapper.parseFromString('#1:1001:5##1:1001:3#3:8:9000#3:8:9000');
  expect([reward.itemCount, reward.getBonusCount(1, 1001)]).toEqual([4, 8]);
  const sum = new BonusWrapper();
  sum.addBonus(reward);
  const hat = new UserTimeLimitMaterial({ materialType: 4, id: 2 }, 77);
  hat.fromData({ expiredTime: 500 });
  for (let i = 0; i < 2; i++) sum.addBonusItem(BonusItem.parseFromUserMaterial(hat));
  expect(sum.bonusWrapperToString()).toBe('1:1001:8#3:8:9000#3:8:9000#4:2:500#4:2:500');
  expect(reward.getBonusCount(1, 1001)).toBe(8);
  sum.dispose();
  expect(sum.bonusWrapperToString()).toBe('');
});

it('tells the first change at once and the next ones together', () => {
  let now = 50_000;
  useClock(() => now);
  const seeds = new Seeds();
  const told: unknown[] = [];
  const record = new UserCountMaterial({ materialType: 1, id: 5 }, 1);
  for (const name of [Seeds.ADD, Seeds.UPDATE, Seeds.DELETE]) {
    seeds.on(name, (_event: unknown, records: UserCountMaterial[]) =>
      told.push([name, ...records.map((r) => r.count)]),
    );
  }
  seeds.updateMyMaterial(record);
  for (const count of [2, 3, 4]) seeds.updateMyMaterial(new UserCountMaterial(record.material, count));
  expect(told.splice(0)).toEqual([
    [Seeds.ADD, 1],
    [Seeds.UPDATE, 2],
  ]);
  now += 200;
  enginePass();
  expect(told.splice(0)).toEqual([[Seeds.UPDATE, 4]]);
  now += 200;
  enginePass();
  seeds.removeMyMaterial(record);
  expect([told, seeds.getMyMaterials()]).toEqual([[[Seeds.DELETE, 4]], []]);
});
