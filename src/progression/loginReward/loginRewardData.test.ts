/*
 * Checks that the sign-in record is read into the model and that a second `AddLogin` on the same
 * day changes nothing: day 2 becomes 3 and progress 9 becomes 10, once.
 */
import { expect, it } from 'vitest';
import { Mgr } from '../../session/locator/mgr';
import { record, TestSession } from '../../session/testSession';

it('signs in once a day', () => {
  new TestSession();
  const { LoginReward } = Mgr.data.Main;
  LoginReward.parseLoginData(record('SIGN', { day: 2, progress: 9, progressStatus: '[3]' }));
  expect([LoginReward.IsLogin, LoginReward.TimesFirst, LoginReward.HasGet(3)]).toEqual([false, 1, true]);
  LoginReward.AddLogin();
  LoginReward.AddLogin();
  expect(LoginReward).toMatchObject({ IsLogin: true, Day: 3, Times: 10 });
});
