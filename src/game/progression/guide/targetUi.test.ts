import { expect, it } from 'vitest';
import { GComponent } from '../../../engine/toolkit/component';
import { findTarget } from './targetUi';

it('finds what the guide points at, as far as the names lead', () => {
  const [root, bar, plain] = [new GComponent(), new GComponent(), new GComponent()];
  bar.name = 'bar';
  plain.name = 'txt _time';
  root.addChild(bar).addChild(plain);
  Object.assign(bar, { txt__time: plain });
  const find = (...names: string[]) => findTarget(root, names);
  expect([find('bar', '#1', 'txt__time'), find('bar', 'nothing', 'txt _time'), find()]).toEqual([plain, bar, root]);
  expect(findTarget(null, ['bar'])).toBeNull();
});
