import { expect, it } from 'vitest';
import { FixedItemId } from '../src/core/config/ids';
import { controllers } from '../src/core/session/controller/controllers';
import { Mgr } from '../src/core/session/locator/mgr';
import { RedPointType } from '../src/core/session/models/redPointData';
import { ModuleId as M } from '../src/core/ui/screen/moduleId';
import { Point } from '../src/engine/display/geometry';
import type { Sprite } from '../src/engine/display/sprite';
import { resizeStage, stage } from '../src/engine/display/stage';
import { findTouched } from '../src/engine/display/touch';
import { buttonsOf } from './gardener';
import { findChild } from './harness';
import { inGarden } from './inGarden';

const { play, open, tap, view } = inGarden({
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
  controllers.guild.create('晨露');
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

it.each([
  [750, 1334],
  [750, 1624],
  [1000, 1334],
])('lays no button over another (%i x %i)', (width, height) => {
  resizeStage(width, height);
  const main = view(M.MainModule);
  const nameOf = (node: Sprite) => findChild(main, ({ displayObject }) => displayObject === node)?.name;
  const buttons = buttonsOf(main.displayObject);
  /** The button that a tap there reaches. */
  const touchedAt = (x: number, y: number) => {
    let touched = findTouched(stage, x, y);
    while (touched && !buttons.includes(touched)) touched = touched.parent as Sprite | null;
    return touched;
  };
  const covered = buttons.flatMap((button) =>
    [0.2, 0.5, 0.8].flatMap((down) => {
      const { x, y } = button.localToGlobal(new Point(button.width / 2, button.height * down));
      const other = touchedAt(x, y);
      return !other || button.contains(other) ? [] : [`${nameOf(other)} lies over ${nameOf(button)}`];
    }),
  );
  expect(covered).toEqual([]);
  expect(buttons.length).toBeGreaterThan(20);
});
