import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { PlayClock } from './playClock';

it('ends the round of whoever comes back in its last moment', () => {
  const session = new TestSession();
  let ends = 0;
  const clock = new PlayClock(
    () => {},
    () => ends++,
  );
  clock.start(1000);
  for (const ms of [400, 600]) {
    session.now += ms;
    clock.pause();
    session.now += 5000;
    clock.resume();
  }
  expect([ends, clock.isRunning]).toEqual([1, false]);
  clock.resume();
  expect(ends).toBe(1);
});
