import { expect, it, vi } from 'vitest';
import { seededRandom } from '../server/random';
import { FixedItemId, ItemKind } from '../src/core/config/ids';
import { GlobalConfig } from '../src/core/platform/globalConfig';
import { Mgr } from '../src/core/session/locator/mgr';
import { Point } from '../src/engine/display/geometry';
import type { Sprite } from '../src/engine/display/sprite';
import { stage } from '../src/engine/display/stage';
import { differences } from './agreement';
import { Building, buttonsOf, Gardener, isWithinReach, middleOf } from './gardener';
import { Play } from './harness';

const { Exp, Gold, Diamond } = FixedItemId;
const LEVEL = 20;
const RICH = { [Gold]: 100_000, [Diamond]: 3000 };
const EACH = 100;

const play = new Play({ hasTown: true });
const me = new Gardener(play);
/** Everything that went wrong, but for files that a lost connection has cost. */
const reports: string[] = [];
for (const method of ['log', 'warn', 'error'] as const) {
  vi.spyOn(console, method).mockImplementation((...words) => {
    const text = words.map((word) => (word instanceof Error ? word.stack : word)).join(' ');
    // Errors are logged with a bar behind what failed, and plain lines without.
    const isError = method !== 'log' || text.includes('|');
    if (isError && !/load fail|null object/.test(text)) reports.push(text);
  });
}

/** A player who can do everything that there is to do. */
async function begin(): Promise<void> {
  await me.enter(true);
  play.game.act(GlobalConfig.userId, ({ bag, game }) => {
    bag.add(Exp, game.tables.row('UserLevel', LEVEL)!.exp);
    bag.give(RICH);
    for (const { itemId, type } of game.tables.rows('Item')) {
      if (type === ItemKind.PlantItem || (type === ItemKind.Flower && bag.flower(itemId))) bag.add(itemId, EACH);
    }
  });
  await me.wait(3000);
  await me.closeScreens();
  for (const id of Object.values(Building)) await me.openBuilding(id);
}

/** Whatever answers taps on the screens, and on the pop-ups of the map. */
function buttons(): Sprite[] {
  const { plantView, reapView, handlerView, soldView } = Mgr.sceneView.popups;
  const popups = [plantView, reapView, handlerView, soldView].filter(({ isShown }) => isShown);
  return [stage, ...popups.map(({ disObj }: any) => disObj)].flatMap(buttonsOf).filter(isWithinReach);
}

it.each(Array.from({ length: Number(process.env.SEEDS ?? 2) }, (_, i) => i + 1))(
  'stays sound whatever is tapped (%i)',
  async (seed) => {
    await begin();
    const random = seededRandom(seed);
    const isLineBad = seed % 2 === 0;
    const oneOf = <T>(list: readonly T[]): T | undefined => list[random(list.length)];
    const sent = new Set<string>();
    play.onSend = (name) => sent.add(name);
    for (let round = 0; round < 200; round++) {
      const unit: any = oneOf([
        ...Mgr.sceneView.npcs.getValues(),
        ...Mgr.sceneView.tabelRenders,
        ...Mgr.sceneView.farmArray.slice(-24),
        ...Mgr.actor.actors,
      ]);
      Mgr.scene.setMapPosition(unit.mapX, unit.mapY);
      const { x, y } = unit.localToGlobal(new Point(0, -20));
      stage.tap(x, y);
      await me.wait(700);
      for (let taps = random(8); taps > 0; taps--) {
        const button = oneOf(buttons());
        const { x, y } = button ? middleOf(button) : new Point();
        stage.tap(x, y);
        if (isLineBad && random(20) === 0) play.cut();
        await me.wait(300 + random(800));
      }
      await me.closeScreens();
    }
    await me.wait(5000);
    play.onSend = null;
    expect(sent.size).toBeGreaterThan(15);
    expect(reports).toEqual([]);
    // What the client missed it learns with the next login at the latest.
    if (!isLineBad) expect(differences(play)).toEqual([]);
    await me.enter();
    expect(differences(play)).toEqual([]);
  },
);
