import { expect, it } from 'vitest';
import { FixedItemId } from '../src/core/config/ids';
import { controllers } from '../src/core/session/controller/controllers';
import { Mgr } from '../src/core/session/locator/mgr';
import { RedPointType } from '../src/core/session/models/redPointData';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { inGarden } from './inGarden';

const { play, open, tap } = inGarden({
  level: 40,
  scenario: 'all',
  prepare: ({ bag }) => bag.add(FixedItemId.Diamond, 1000),
});

/** Where a player looks who follows a red point further than to the first page. */
const further = [
  M.FlowerGodTaskModule,
  M.ChrisTaskModule,
  M.ChrisRecordModule,
  M.FarmFightLogModule,
  M.GuildModule,
  M.GuildApplyModule,
];

it('puts out each red point once the player has seen to it', async () => {
  controllers.guild!.create('晨露');
  await play.pass(3000);
  const { RedPoint } = Mgr.data.Main;
  const points = Object.entries(RedPointType);
  for (const [, point] of points) RedPoint.setRedPoint(point, true);
  for (const { id } of Mgr.cfg.rows('GetWay')) {
    Mgr.way.goto(id);
    await play.pass(700, 100);
    Mgr.module.closeModuleAll([M.MainModule]);
  }
  for (const id of further) {
    await open(id);
    Mgr.module.closeModuleAll([M.MainModule]);
  }
  const { tab3 } = await open(M.FriendModule);
  await tap(tab3);
  Mgr.module.closeModuleAll([M.MainModule]);
  const { btn_right } = await open(M.MailModule);
  await tap(btn_right, 1500);
  expect(points.filter(([, point]) => RedPoint.isRedPoint(point))).toEqual([]);
});
