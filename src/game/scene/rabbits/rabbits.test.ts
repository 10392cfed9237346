import { expect, it, vi } from 'vitest';
import { setTask } from '../../../../server/game/areas/progression/tasks';
import { inGarden } from '../../../../test/inGarden';
import { Mgr } from '../../../core/session/locator/mgr';
import { NPCClickCenter } from '../input/npcClickCenter';

const { play } = inGarden({ level: 20, prepare: (player) => setTask(player, 30) });

it('rewards each rabbit, also when the answers come late', async () => {
  const { sceneRabbit } = Mgr.sceneView as any;
  sceneRabbit.start();
  await play.pass(1_300_000, 5000);
  play.lag = 2000;
  for (const rabbit of [...sceneRabbit.rabbits.values()].slice(0, 2)) {
    NPCClickCenter.clickRabbit(rabbit);
    await play.pass(1600);
  }
  await play.pass(10_000);
  expect(Mgr.data.User.rabbitCount).toBe(2);
});

it('catches a rabbit once, however slow the device', async () => {
  const { sceneRabbit } = Mgr.sceneView as any;
  await play.pass(700_000, 5000);
  const { size } = sceneRabbit.rabbits;
  const caught = Mgr.data.User.rabbitCount;
  const rabbit = sceneRabbit.getActor();
  for (let i = 0; i < 2; i++) {
    NPCClickCenter.clickRabbit(rabbit);
    await play.pass(1600, 100);
  }
  await play.pass(5000);
  expect([Mgr.data.User.rabbitCount, sceneRabbit.rabbits.size]).toEqual([caught + 1, size - 1]);
});

it('calls the player each minute, and not for ten after a catch', async () => {
  const { sceneRabbit, popups } = Mgr.sceneView;
  const calls = vi.spyOn(popups.rabbitTip, 'showTip');
  const heard = async (seconds: number) => {
    calls.mockClear();
    await play.pass(seconds * 1000, 500);
    return calls.mock.calls.length;
  };
  sceneRabbit.rest();
  expect([await heard(595), await heard(10), await heard(180)]).toEqual([0, 1, 3]);
});
