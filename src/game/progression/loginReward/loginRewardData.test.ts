import { expect, it } from 'vitest';
import { record, TestSession } from '../../../../test/testSession';
import { Mgr } from '../../../core/session/locator/mgr';
import { current, firstSign, type SignIn, signed } from './rules';

const noon = new Date(2026, 4, 20, 12).getTime();
const DAY = 86_400_000;
const rows = {
  days: [1, 0].flatMap((isFirst) => [1, 2, 3].map((day) => ({ isFirst, day }))),
  boxes: [
    { isFirst: 1, indexId: 5 },
    { isFirst: 0, indexId: 6 },
  ],
};

it('begins the days anew after the last one, and the boxes after all were opened', () => {
  const days: [sign: Pick<SignIn, 'day' | 'isFirst' | 'progress'>, before: number][] = [];
  let sign = firstSign;
  for (let i = 0; i < 5; i++) {
    const time = noon + i * DAY;
    const before = current(sign, rows, time).day;
    sign = signed(sign, rows, time);
    const { day, isFirst, progress } = sign;
    days.push([{ day, isFirst, progress }, before]);
    if (i === 3) sign = { ...sign, opened: [5] };
  }
  expect(days).toEqual([
    [{ day: 1, isFirst: 1, progress: 1 }, 0],
    [{ day: 2, isFirst: 1, progress: 2 }, 1],
    [{ day: 3, isFirst: 1, progress: 3 }, 2],
    [{ day: 1, isFirst: 0, progress: 4 }, 0],
    [{ day: 2, isFirst: 0, progress: 1 }, 1],
  ]);
  expect([sign.opened, sign.resetTime > 0]).toEqual([[], true]);
});

it('signs in once a day', () => {
  const { now } = new TestSession();
  const { LoginReward } = Mgr.data.Main;
  LoginReward.parseLoginData(record('SIGN', { day: 2, progress: 9, progressStatus: '[3]' }));
  expect([LoginReward.isLogin, LoginReward.timesFirst, LoginReward.hasGet(3)]).toEqual([false, 1, true]);
  LoginReward.addLogin(now);
  LoginReward.addLogin(now);
  expect(LoginReward).toMatchObject({ isLogin: true, day: 3, times: 10 });
});
