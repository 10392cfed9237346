import { afterAll, expect, it } from 'vitest';
import { useClock } from '../src/engine/clock';
import { Point } from '../src/engine/geometry';
import { stage } from '../src/engine/stage';
import { MiniFsSystem } from '../src/framework/assets/miniFsSystem';
import { surround } from '../src/platform/simulator/start';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import { Play } from './harness';

const play = new Play();

afterAll(() => {
  useClock();
  MiniFsSystem.enableMiniFsSystem(null);
  Object.assign(globalThis, { sdkImpl: undefined, miniGameHost: undefined });
});

async function tapPlot(id: number): Promise<void> {
  const unit = SceneView.me.farms.getValue(id)!;
  Mgr.scene.setMapPosition(unit.mapX, unit.mapY);
  const { x, y } = unit.localToGlobal(new Point(0, 20));
  stage.tap(x, y);
  await play.pass(700);
}

it('is played for the first half hour', async () => {
  surround('wx', { service: 'http://garden/', ask: async () => 0 });
  await play.start({ platform: 'wx' });
  await play.until('the garden', () => SceneView.me.farms.getValue(60), 20_000);
  await play.pass(3000);
  const { Scene } = Mgr.data;
  await tapPlot(1);
  expect(SceneView.me.plantView._isShow).toBe(true);
  play.tap((SceneView.me.plantView as any).view.flowe_0);
  await play.pass(2500);
  const plot = Scene.getFarm(1) as any;
  console.log(plot.itemId, plot.statue, plot.canWater);
  await tapPlot(1);
  await play.pass(3000);
  console.log(plot.itemId, plot.statue, plot.canReap, Mgr.data.User.Water);
});
