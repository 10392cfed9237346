import { afterEach, beforeEach, expect, it } from 'vitest';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../../../src/engine/display/clock';
import { FrameDivideHelper } from './frameDivideHelper';

let now = 0;
const passes = (count: number) => {
  for (let i = 0; i < count; i++) {
    now += 1000 / 60;
    EnterFrameDispatcher.instance.afterRender(now);
  }
};

beforeEach(() => {
  now = 50_000;
  useClock(() => now);
  SingletonUtil.clear();
  EnterFrameDispatcher.instance.init([2, 0, 1]);
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
});

it('spreads heavy work over frames', async () => {
  const helper = new FrameDivideHelper();
  const done: number[] = [];
  const work = (id: number) => () => {
    now += 20;
    done.push(id);
  };
  const all = [1, 2, 3].map((id) => helper.frameDivideCall(work(id)));
  expect(done).toEqual([1]);
  for (let i = 0; i < 8; i++) {
    passes(1);
    await Promise.resolve();
    await Promise.resolve();
  }
  await Promise.all(all);
  expect(done).toEqual([1, 2, 3]);
  await expect(helper.frameDivideCall(() => Promise.reject(new Error('no')))).rejects.toThrow('no');
});
