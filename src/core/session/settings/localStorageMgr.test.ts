import { expect, it } from 'vitest';
import { TestSession } from '../../../../test/testSession';
import { storage } from '../../../engine/display/storage';
import { Mgr } from '../locator/mgr';
import { LocalStorageName, NotShowTodayType, TodayOpenType } from './names';

const { BG_MUSIC, SHOW_MODE, PLANT_ALL, GUILD_ELECTION, PK_DIRECTION, ACTIVITYID } = LocalStorageName;

it('starts with the switches of a new device and keeps the player’s', () => {
  new TestSession();
  const { local, data } = Mgr;
  expect([BG_MUSIC, SHOW_MODE, PLANT_ALL, GUILD_ELECTION].map((name) => local.getKey(name))).toEqual([
    true,
    true,
    false,
    false,
  ]);
  expect(storage.get(BG_MUSIC)).toBe('1');
  data.User.userId = 5;
  local.setKey(BG_MUSIC, '0');
  local.setKey(PLANT_ALL, '1');
  data.User.addActIdPlay(3);
  local.startup();
  local.startUpLater();
  expect([BG_MUSIC, PLANT_ALL, ACTIVITYID].map((name) => local.getKey(name))).toEqual([false, true, '[3]']);
  data.User.userId = 6;
  local.startUpLater();
  expect([local.getKey(PLANT_ALL), local.getKey(BG_MUSIC)]).toEqual([false, false]);
});

it('marks what was seen today, and what is never to be seen again', () => {
  const session = new TestSession();
  const { local } = Mgr;
  session.now = new Date(2025, 9, 8, 23, 59).getTime();
  expect(local.isTodayOpen(TodayOpenType.NOTICE)).toBe(false);
  // Both marks of the Christmas event have one key.
  local.addTodayOpen(TodayOpenType.CHRIS_SHOW);
  expect([local.isTodayOpen(TodayOpenType.CHRIS_SHOW), local.isNotShowToday(NotShowTodayType.CHRIS_SHOW)]).toEqual([
    true,
    false,
  ]);
  session.now += 60_000;
  expect(local.isTodayOpen(TodayOpenType.CHRIS_SHOW)).toBe(false);
  local.addNotShowToday(NotShowTodayType.CHRIS_SHOW);
  expect([local.isTodayOpen(TodayOpenType.CHRIS_SHOW), local.isNotShowToday(NotShowTodayType.CHRIS_SHOW)]).toEqual([
    false,
    true,
  ]);
});

it('keeps one side for every vote', () => {
  new TestSession();
  const side = Mgr.local.pkDirection(1);
  for (let vote = 2; vote < 9; vote++) expect(Mgr.local.pkDirection(vote)).toBe(side);
  expect(Mgr.local.getKey(PK_DIRECTION)).toBe(false);
});
