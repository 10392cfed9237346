import { afterEach, expect, it } from 'vitest';
import { activityOf } from '../server/game/events';
import { ActAndFunType } from '../src/core/config/ids';
import { serverTime } from '../src/core/framework/time/serverTime';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { surround } from '../src/core/platform/simulator/start';
import { Mgr } from '../src/core/session/locator/mgr';
import { useClock } from '../src/engine/display/clock';
import { differences } from './agreement';
import { Play, type Trial } from './harness';

const MINUTE = 60_000;
const CARD = 1900001;

async function begin(trial: Trial): Promise<Play> {
  const play = new Play(trial);
  GlobalConfig.isEnterGame = false;
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  await play.start({ platform: 'wx' });
  await play.until('the garden', () => GlobalConfig.isEnterGame && Mgr.startModule.initComplete);
  return play;
}

afterEach(() => {
  useClock();
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

it.each([
  ['one:MAGIC_BMC', CARD, CARD],
  ['one:MAGIC', 0, 0],
  ['ending', CARD, 0],
  ['next', CARD, CARD + 100],
])('in %s, client and server see the activity %i, and %i after two minutes', async (scenario, now, later) => {
  const play = await begin({ scenario });
  const seen = () => [
    Mgr.way.firstActivity(ActAndFunType.MAGIC_BMC)?.activityId ?? 0,
    activityOf(play.game.player(GlobalConfig.userId)!, ActAndFunType.MAGIC_BMC)?.activityId ?? 0,
  ];
  expect(seen()).toEqual([now, now]);
  await play.pass(2 * MINUTE, 200);
  expect(seen()).toEqual([later, later]);
});

it('lets a day go by in minutes, on both ends alike', async () => {
  const play = await begin({ speed: 60 });
  const gap = () => Math.abs(serverTime() - play.game.now) / MINUTE;
  expect(gap()).toBeLessThan(0.2);
  // From noon to six in the morning.
  for (let minute = 0; minute < 18; minute++) {
    await play.pass(MINUTE, 100);
    expect(gap()).toBeLessThan(0.2);
  }
  expect(new Date(play.game.now).getDate()).toBe(21);
  expect(differences(play)).toEqual([]);
});
