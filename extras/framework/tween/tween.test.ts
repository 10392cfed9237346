import { expect, it, vi } from 'vitest';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../../../src/engine/display/clock';
import { Tween } from './tween';
import { TweenGroup } from './tweenGroup';
import { TweenItem } from './tweenItem';

/** A tween that only `_tick` moves. */
function make(target: object, loop = false): Tween {
  const tween = Tween.get(target, loop);
  tween.useCustomTick = true;
  return tween;
}

it('carries the rest of a frame into the next steps', () => {
  const node = { x: 0, text: '' };
  const call = vi.fn();
  const tween = make(node).wait(100).to({ x: 100 }, 200).set({ text: 'there' }).call(call, null, [7]);
  tween._tick(200);
  expect(node).toEqual({ x: 50, text: '' });
  tween._tick(500);
  expect(node).toEqual({ x: 100, text: 'there' });
  expect(call).toHaveBeenCalledExactlyOnceWith(7);
  expect(tween.hasEnded).toBe(true);
});

it('loops, but not for ever inside one frame', () => {
  const node = { x: 0 };
  const tween = make(node, true).set({ x: 0 }).to({ x: 100 }, 100);
  tween._tick(350);
  expect(node.x).toBe(50);
  tween.end();
  const idle = make(node, true).set({ x: 7 });
  idle._tick(100);
  expect([node.x, idle.hasEnded]).toEqual([7, true]);
});

it('goes back to its start or on to its end when it is stopped, without the calls', () => {
  const node = { x: 10, y: 0 };
  const call = vi.fn();
  const tween = make(node).to({ x: 100 }, 100).call(call).to({ y: 5 }, 100);
  tween._tick(50);
  tween.stop();
  expect(node).toEqual({ x: 10, y: 0 });
  tween.paused = false;
  tween._tick(50);
  tween.stopToEnd();
  expect(node).toEqual({ x: 100, y: 5 });
  expect(call).not.toHaveBeenCalled();
});

it('does nothing more once its target is gone or a call has removed it', () => {
  const node = { x: 0, destroyed: false };
  const removed = make(node)
    .call(() => Tween.removeTweens(node))
    .set({ x: 1 });
  removed._tick(10);
  const waiting = make(node).wait(10).set({ x: 2 });
  node.destroyed = true;
  waiting._tick(20);
  expect([node.x, removed.hasEnded, waiting.hasEnded]).toEqual([0, true, true]);
});

it('plays several paths together and tells once when the slowest has finished', () => {
  let now = 1000;
  useClock(() => now);
  const frame = () => (EnterFrameDispatcher.instance as any).runFrame((now += 100));
  const targets = [50, 250, 100].map((duration) => ({ x: 0, duration }));
  const group = new TweenGroup();
  group.setItems(
    targets.map((target) => {
      const item = new TweenItem(target);
      item.setTweenPath([{ type: 'To', props: { x: 1 }, duration: target.duration, ease: 'quadOut' }]);
      return item;
    }),
  );
  const done = vi.fn();
  group.play(done);
  for (let i = 0; i < 2; i++) frame();
  expect([targets.map(({ x }) => x === 1), done.mock.calls.length]).toEqual([[true, false, true], 0]);
  for (let i = 0; i < 3; i++) frame();
  expect([done.mock.calls.length, group.isTweenEnd]).toEqual([1, true]);
  group.startTick();
  group.tick(300);
  expect(targets[1].x).toBe(1);
  group.reset();
  group.play(done);
  expect(done).toHaveBeenCalledTimes(2);
  useClock();
});
