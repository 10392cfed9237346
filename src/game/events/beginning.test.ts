import { expect, it } from 'vitest';
import { inGarden } from '../../../test/inGarden';
import { Rpc } from '../../core/net/rpc';

const TURN = 120_000;
const { play } = inGarden({ level: 20, scenario: 'next' });

it('asks for the events that begin while the line is away', async () => {
  await play.pass(TURN - 10_000, 200);
  play.isOnline = false;
  play.cut();
  await play.pass(12_000, 200);
  const asked: string[] = [];
  play.onSend = (name) => asked.push(name);
  play.isOnline = true;
  await play.until('the line', () => Rpc.me.isConnected);
  await play.pass(5000);
  expect(asked).toContain('C_SURPRISE_BOX');
});
