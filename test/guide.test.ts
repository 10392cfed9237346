import { expect, it, vi } from 'vitest';
import { ProfileType } from '../src/core/config/ids';
import { Rpc } from '../src/core/net/rpc';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { differences } from './agreement';
import { Play } from './harness';
import { Learner } from './learner';

const HOUR = 3_600_000;
const POINTER = 2;
// Both ends report what is lost with a connection.
for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockImplementation(() => {});

const play = new Play({ hasGuide: true });
const me = new Learner(play);

/** The steps that the server knows to be done. */
function learnt(): string[] {
  const { profileInfoList } = play.game.snapshot(play.game.player(GlobalConfig.userId)!);
  const record = profileInfoList!.find((one) => one?.infoType === ProfileType.USER_INFO_TYPE_GUIDE);
  return JSON.parse(record!.info!);
}

/** From this number on, guides belong to events. */
const EVENTS = 1000;

/** What can happen to somebody who is being led. */
const accidents = {
  'nothing happens': null,
  'the page is loaded again': async () => {
    await me.enter();
    // The news of the day come first.
    for (let tries = 0; !me.step && tries < 20; tries++) {
      await me.closeScreens();
      await me.wait(300);
    }
  },
  'the connection is lost': async () => {
    play.isOnline = false;
    play.cut();
    // He goes on tapping.
    for (let taps = 0; taps < 3; taps++) await me.obey();
    play.isOnline = true;
    await play.until('a connection', () => Rpc.me.isConnected);
  },
};

it.each(Object.entries(accidents))(
  'teaches the first hour by taps on what it points at, and in each step %s',
  async (_name, happen) => {
    await me.enter(true);
    const known = new Set(['']);
    // What closes behind a deed may be over with the game that was running, and somebody's words are lost.
    const lessons = Mgr.cfg
      .rows('Guide')
      .filter(({ guideId, isRepeat, type }) => guideId < EVENTS && (!happen || (!isRepeat && type === POINTER)));
    const missing = () =>
      lessons.map(({ guideId, step }) => `${guideId}_${step}`).filter((one) => !learnt().includes(one));
    for (const end = play.now + HOUR; missing().length > 0 && play.now < end; ) {
      const { step } = me;
      if (!step) await me.followTask();
      else if (!happen || known.has(step)) await me.obey();
      else {
        known.add(step);
        await happen();
      }
    }
    expect([missing(), differences(play)]).toEqual([[], []]);
  },
  120_000,
);
