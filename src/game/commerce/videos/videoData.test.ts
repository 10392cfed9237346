import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { VideoReset } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';

it('counts the videos that are left until midnight or five', () => {
  const rows = [1, 2, 2, 1].map((freshTime, i) => ({ videoId: 10001 + i, limit: 5, freshTime }));
  new TestSession({ Video: rows });
  const { Video } = Mgr.data.Main;
  const left = () => [10001, 10002, 10003, 10004, 99].map((id) => Video.getLeftVideoCount(id));
  expect(left()).toEqual([5, 5, 5, 5, 0]);
  // The server knows best when a count ends, and may have counted more than there are.
  Video.setPB(new Map([[10002, 1]]), new Map([[10004, 7]]));
  for (const id of [10001, 10001, 10002, 10003, 99]) Video.addVideoCostCount(id, 1);
  expect(left()).toEqual([3, 3, 4, -2, 0]);
  Video.clearTimes(VideoReset.Midnight);
  expect(left()).toEqual([5, 5, 4, -2, 0]);
  Video.clearTimes(VideoReset.Five);
  expect(left()).toEqual([5, 5, 5, 5, 0]);
});
