import { expect, it } from 'vitest';
import { record, TestSession } from '../../../test/testSession';
import { Config } from '../../core/config/constants';
import { Mgr } from '../../core/session/locator/mgr';
import { GuildMatchFlowerInfo, GuildMatchFlowerLogInfo, GuildMatchHireInfo } from './guildMatchRecords';
import { ChatInfo } from './guildRecords';
import { MemberInfo } from './model/memberInfo';

const MINUTE = 60_000;

it('counts the whole periods of a league bed', () => {
  const session = new TestSession({
    GuildCompetitionOther: [{ bedCostNum: 2, bedTime: 30 }],
    GuildCompetitionBed: [{ indexId: 1, ikebanaId: 9, num: 10 }],
    Ikebana: [{ id: 9, integral: 1.5 }],
  });
  Mgr.data.User.userId = 5;
  const bed = new GuildMatchFlowerInfo();
  bed.setData(record('BED', { pos: 1 }));
  bed.up();
  expect(bed.endTime - session.now).toBe(9_000_000);
  session.now += 29 * MINUTE;
  expect([bed.isMy, bed.rewardCount]).toEqual([true, 0]);
  session.now += 32 * MINUTE;
  expect(bed.rewardCount).toBe(6);
  session.now = bed.endTime;
  expect(bed.isMy).toBe(false);
  expect(Config.MatchOther.bedTime).toBe(30);
});

it('keeps a helper for his time', () => {
  const session = new TestSession();
  const hire = new GuildMatchHireInfo();
  // The device's clock may be a moment behind.
  hire.setData(record('HIRE', { startTime: session.now + 1, endTime: session.now + 2 }));
  const active = [0, 1, 1].map((step) => {
    session.now += step;
    return hire.isActive;
  });
  expect(active).toEqual([true, true, false]);
});

it('reads guild records as the server means them', () => {
  const member = new MemberInfo();
  member.setData(record('MEMBER', { userId: 5 }));
  expect(member.level).toBe(4);
  const chat = new ChatInfo();
  chat.setData(record('CONTENT', { content: 'good\r\nmorning' }));
  expect(chat.content).toBe('goodmorning');
  const log = new GuildMatchFlowerLogInfo();
  log.setData(record('BED_LOG', { params: '{"pos":"3","gold":"50"}' }));
  expect(log).toMatchObject({ index: 3, gold: 50, point: 0 });
});
