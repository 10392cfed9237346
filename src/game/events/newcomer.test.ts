import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { Rpc } from '../../core/net/rpc';

const DAY = 86_400_000;
const { play, enter } = inGarden();

it('asks nothing for a newcomer when the line is there again, whichever events take place', async () => {
  for (let day = 0; day < 57; day += 14) {
    play.now += 14 * DAY;
    await enter();
    const asked: string[] = [];
    play.onSend = (name) => asked.push(name);
    play.cut();
    await play.pass(10_000, 200);
    expect(Rpc.me.isConnected).toBe(true);
    expect(asked.filter((name) => name !== 'C_WS_BASE')).toEqual([]);
    play.onSend = null;
  }
});
