import { expect, it, vi } from 'vitest';
import { TimeUtil } from '../../framework/time/timeUtil';
import { PlatformConfig } from '../../platform/platformConfig';
import { Edispatch } from '../../ui/notify/edispatch';
import { Mgr } from '../locator/mgr';
import { actor, task, way } from '../locator/services';
import { TaskInfo } from '../records/taskInfo';
import { record, TestSession } from '../testSession';
import { RedPointType } from './redPointData';
import { dayOfPlayer } from './sevenDayData';

const at = (year: number, month: number, day: number) => new Date(year, month - 1, day, 12).getTime();

it.each([
  [at(2025, 3, 10), at(2025, 3, 10), 1],
  [at(2025, 3, 10), at(2025, 3, 20), 11],
  [at(2024, 2, 28), at(2024, 3, 2), 4],
  [at(2024, 12, 30), at(2025, 1, 2), 4],
  [at(2024, 3, 10), at(2025, 3, 12), 7],
  [at(2025, 1, 31), at(2025, 3, 1), 7],
])('counts the days of a player', (registered, now, day) => {
  expect(dayOfPlayer(registered, now)).toBe(day);
});

it('signs in once a day', () => {
  new TestSession();
  const { LoginReward } = Mgr.data.Main;
  LoginReward.parseLoginData(record('SIGN', { day: 2, progress: 9, progressStatus: '[3]' }));
  expect([LoginReward.IsLogin, LoginReward.TimesFirst, LoginReward.HasGet(3)]).toEqual([false, 1, true]);
  LoginReward.AddLogin();
  LoginReward.AddLogin();
  expect(LoginReward).toMatchObject({ IsLogin: true, Day: 3, Times: 10 });
});

it('asks how the research stands when there is something to hear', () => {
  const session = new TestSession();
  const { Technology } = Mgr.data.Main;
  const { now } = session;
  const next = (research: object) => {
    Technology.parseData(record('CultivateResearch', research));
    return [Technology.NextUpdateTime, Technology.canShow];
  };
  expect(next({})).toEqual([TimeUtil.Max_Time, false]);
  Object.assign(Mgr, { way: { ...way, CheckOpen: () => true } });
  Object.assign(Mgr, { actor: { ...actor, IsUnlock: () => true } });
  expect(next({ status: 1 })).toEqual([TimeUtil.Max_Time, false]);
  expect(next({ researchTime: now + 5 })).toEqual([0, false]);
  expect(next({ itemId: 7, researchTime: now + 5, refreshTime: 9 })).toEqual([now + 5, false]);
  expect(next({ itemId: 7, researchTime: now, refreshTime: 9 })).toEqual([9, true]);
  Object.assign(Mgr, { way, actor });
});

it('ends a cultivation with a known flower', () => {
  new TestSession({ Item: [{ itemId: 7, type: 4001 }] });
  const { Cultivate, Bag } = Mgr.data.Main;
  Cultivate.clearCurrentState();
  Bag.addFlowerCard(7);
  Cultivate.TotalShareTimes = 4;
  Cultivate.parseData(record('S_CULTIVATE_PLANT', { itemId: 7, status: 3 }));
  expect([Cultivate.VideoTimes, Bag.GetSeeds().length]).toEqual([2, 1]);
  Cultivate.clearCurrentState();
  expect(Cultivate).toMatchObject({ FlowerId: 0, TotalShareTimes: 4 });
  expect([Bag.isFlowerCulitivated(7), Bag.GetSeeds().length]).toEqual([true, 0]);
});

it('offers what can still be exchanged', () => {
  new TestSession({
    Item: [{ itemId: 8, type: 4002 }],
    ExchangeShop: [
      { id: 1, limit: 2, rewardItems: [] },
      { id: 2, limit: -1, rewardItems: [] },
      { id: 3, limit: -1, rewardItems: [{ entityID: 8, value: 1 }] },
    ],
  });
  const { Exchange } = Mgr.data.Main;
  Mgr.data.AddItem(8, 1);
  const can = () => [1, 2, 3, 4].map((id) => Exchange.CanExchange(id));
  expect(can()).toEqual([true, true, false, false]);
  for (const indexId of [1, 2]) Exchange.parseExchange(record('S_EXCHANGE', { indexId, num: 2 }));
  Exchange.parseExchange(record('S_EXCHANGE', { indexId: 2 }));
  expect([can(), Exchange.Count(2)]).toEqual([[false, true, false, false], 2]);
});

it('grants what is in the mails that it knows', () => {
  new TestSession({ Item: [{ itemId: 7, type: 2001 }] });
  const { Mail } = Mgr.data.Main;
  const mails = ['a', 'b', 'b'].map((mailId) => record('MailInfo', { mailId, rewardItems: '{"7":2}' }));
  Mail.parseMail({ mailList: mails });
  Mail.parseReadMail({ mailIds: ['a', 'x'] });
  expect([Mgr.data.GetItemCount(7), Mail.Mails.map((mail) => mail.isGet)]).toEqual([2, [true, false, false]]);
  Mail.parseDeleteMail({ mailIds: ['b', 'x'] });
  expect(Mail.Mails).toHaveLength(2);
});

it('offers a new flower’s reward for a video, once', () => {
  new TestSession({ Item: [{ itemId: 7, type: 4001 }] }, { 1088: 5, 1090: 0, 1091: 100 });
  const { VideoShare } = Mgr.data.Main;
  const offer = (level: number) => {
    Mgr.data.User.Level = level;
    return VideoShare.isVS(7);
  };
  expect([offer(4), offer(5), VideoShare.isVS(99)]).toEqual([0, 2, 2]);
  vi.spyOn(Math, 'random').mockReturnValue(0.5);
  PlatformConfig.platform = 'wx';
  expect(offer(5)).toBe(1);
  PlatformConfig.platform = '';
  vi.restoreAllMocks();
  VideoShare.addVS(7);
  expect(offer(5)).toBe(0);
});

it('opens buildings by level and by task', () => {
  new TestSession({
    Buildding: [
      { indexId: 1, type: 0, unlockLevel: 5 },
      { indexId: 2, type: 1, unlockLevel: 5, param: '12' },
      { indexId: 3, type: 2, unlockLevel: 5 },
    ],
  });
  const { data } = Mgr;
  const can = (level: number, taskId: number) => {
    data.User.Level = level;
    Object.assign(Mgr, { task: { ...task, mainTask: Object.assign(new TaskInfo(), { Id: taskId }) } });
    return [1, 2, 3, 4].map((id) => data.Main.CanBuildingUnlock(id));
  };
  expect([can(4, 13), can(5, 12), can(5, 13)]).toEqual([
    [false, false, false, false],
    [true, false, false, false],
    [true, true, false, false],
  ]);
  Object.assign(Mgr, { task });
});

it('turns the server’s red dots into red points', () => {
  new TestSession();
  const { RedPoint } = Mgr.data.Main;
  const dispatch = vi.spyOn(Edispatch.me, 'dispatch');
  RedPoint.parseReds([8, 10, 16, 12, 4]);
  expect(dispatch.mock.calls).toEqual([['REDPOINT_GUILD'], ['REDPOINT_MENU']]);
  RedPoint.SetRedPoint(RedPointType.MAIL, false);
  expect([RedPoint.IsRedPoint(RedPointType.GUILD_APPLY), RedPoint.IsRedPoint(RedPointType.MAIL)]).toEqual([
    true,
    false,
  ]);
  dispatch.mockRestore();
});

it('keeps the sides and the orders of the events', () => {
  new TestSession();
  const { PK, HunddadAduror } = Mgr.data.Activity;
  PK.parseInfo(record('S_PK', { vote: { num1: 5, num2: 7 }, myVote: { id: 3, num: 2, reward: [] } }));
  expect([PK.Success(1), PK.Success(2), PK.Id]).toEqual([2, 1, 3]);
  PK.parseInfo(record('S_PK'));
  expect([PK.Success(1), PK.Id]).toEqual([0, 0]);
  const order = (pos: number, count: number) => ({
    pos,
    costItems: new Map([[7, count]]),
    rewardItems: new Map(),
    cdTime: 0,
  });
  HunddadAduror.parseInfo(
    record('S_FLOWER_BLOOMING', { list: [order(1, 5), order(2, 5)], info: { giftPackCdTime: 9 } }),
  );
  HunddadAduror.parseInfo(record('S_FLOWER_BLOOMING', { list: [order(2, 6)] }));
  expect(HunddadAduror.Order.getValues().map(({ Target }) => Target[0].Count)).toEqual([5, 6]);
  expect(HunddadAduror.CdTime).toBe(0);
});
