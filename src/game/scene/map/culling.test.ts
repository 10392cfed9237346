import { expect, it } from 'vitest';
import { MapSprite } from '../../../core/avatar/mapSprite';
import { Sprite } from '../../../engine/display/sprite';
import { Culling } from './culling';

it('leaves out what turns out to be off the screen when its picture comes, though the map stands still', () => {
  const culling = new Culling(new Sprite());
  const [near, far] = [100, 5000].map((x) => new MapSprite().pos(x, 0));
  for (const unit of [near, far]) culling.add(unit);
  culling.onUpdate();
  expect([near.culled, far.culled]).toEqual([false, false]);
  for (const unit of [near, far]) {
    Object.assign(unit.getViewRect(), { width: 50, height: 50 });
    unit.event('resize');
  }
  culling.onUpdate();
  expect([near.culled, far.culled]).toEqual([false, true]);
});
