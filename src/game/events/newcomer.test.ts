import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { ActAndFunType, FixedItemId } from '../../core/config/ids';
import { Rpc } from '../../core/net/rpc';
import { ModuleId } from '../../core/ui/screen/moduleId';

const HOUR = 3_600_000;
const DAY = 24 * HOUR;
const { play, enter, change, view, tap, told, breakLine } = inGarden();

it('asks nothing for a newcomer when the line is there again, whichever events take place', async () => {
  for (let day = 0; day < 57; day += 14) {
    play.now += 14 * DAY;
    await enter();
    // The first questions are asked a little apart.
    await play.pass(10_000, 200);
    const asked: string[] = [];
    play.onSend = (name) => asked.push(name);
    play.cut();
    await play.pass(10_000, 200);
    expect(Rpc.me.isConnected).toBe(true);
    expect(asked.filter((name) => name !== 'C_WS_BASE')).toEqual([]);
    play.onSend = null;
  }
});

it('hears no more of an event that has ended since he reached its level', async () => {
  const { tables } = play.game;
  const ends = tables
    .rows('Activity')
    .flatMap(({ funId, endTime }) => (funId === ActAndFunType.Chris ? endTime * 1000 : []));
  play.now = Math.min(...ends.filter((end) => end > play.now + DAY)) - HOUR;
  await enter();
  change(({ bag }) => bag.add(FixedItemId.Exp, tables.row('UserLevel', 6)!.exp));
  await play.pass(4000);
  await tap(view(ModuleId.LevelUpModule).btn_ok);
  await play.midnight();
  told.length = 0;
  await breakLine();
  expect(told).not.toContain('活动已经结束啦');
});
