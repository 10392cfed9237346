import { expect, it } from 'vitest';
import { setTask } from '../../../../server/game/areas/tasks';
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
