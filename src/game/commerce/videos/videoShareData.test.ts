import { expect, it, vi } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { PlatformConfig } from '../../../core/platform/platformConfig';
import { Mgr } from '../../../core/session/locator/mgr';

it('offers a new flower’s reward for a video, once', () => {
  new TestSession(
    { Item: [{ itemId: 7, type: 4001 }], Flower: [{ flowerId: 7, rewardItems: [{ entityID: 8, value: 5 }] }] },
    { FlowerBonusLevel: 5, VideoWeight: 0, ShareWeight: 100 },
  );
  const { VideoShare } = Mgr.data.Main;
  const offer = (level: number) => {
    Mgr.data.User.level = level;
    return VideoShare.isVS(7);
  };
  expect([offer(4), offer(5), VideoShare.isVS(99)]).toEqual([0, 2, 2]);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  PlatformConfig.platform = 'wx';
  expect(offer(5)).toBe(1);
  PlatformConfig.platform = '';
  vi.restoreAllMocks();
  const add = vi.spyOn(Mgr.data, 'addItems');
  VideoShare.reward(7);
  expect([add.mock.calls[0][0].map(({ id, count }) => [id, count]), offer(5)]).toEqual([[[8, 5]], 0]);
});
