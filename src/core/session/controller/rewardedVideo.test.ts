import { expect, it, vi } from 'vitest';
import { TestController } from '../../../../test/testController';
import { TestSession } from '../../../../test/testSession';
import { VideoEnum } from '../../config/ids';
import { PlatMgr } from '../../platform/platMgr';
import { Edispatch } from '../../ui/notify/edispatch';
import { MainCmd } from '../../ui/notify/names';
import { Mgr } from '../locator/mgr';

it('gives a rewarded video once, at once, and only one at a time', () => {
  const { things, moreThings, goOn } = VideoEnum;
  const session = new TestSession({
    Video: [things, moreThings, goOn].map((videoId) => ({ videoId, limit: 1, rewardItems: '{"5":3}' })),
    Item: [{ itemId: 5, type: 2001 }],
  });
  const line = new TestController();
  const { main, sent } = line;
  const heard: unknown[] = [];
  PlatMgr.me.create('android');
  const played = vi.spyOn(PlatMgr.me, 'playAd');
  Mgr.data.User.addFreeVideo(1);
  expect([main.getRewardRequest(things, [3, 4]), main.getRewardRequest(moreThings)]).toEqual([true, false]);
  expect([sent, Mgr.data.getItemCount(5)]).toEqual([[['C_VIDEO_REWARD', { videoId: things, decorIds: [3, 4] }]], 3]);

  line.answer('S_VIDEO_REWARD');
  session.now += 2 * 86_400_000;
  expect(main.getRewardRequest(things)).toBe(false);
  for (const _ of [1, 2]) {
    expect(main.getRewardRequest(goOn, [], '5', (isWatched) => heard.push(isWatched))).toBe(true);
    main.getAdPlayFaild();
    main.getAdRewardRequest();
  }
  expect([played.mock.calls.length, sent.length, heard]).toEqual([2, 1, [false, false]]);
  expect(Edispatch.me.hasEvt(MainCmd.VIDEO_FAIL, goOn)).toBe(true);
});
