import { it } from 'vitest';
import { SceneView } from '../src/scene/units/sceneView';
import { stage } from '../src/engine/stage';
import { findTouched } from '../src/engine/touch';
import { Mgr } from '../src/session/locator/mgr';
import { inGarden } from './inGarden';
const { play } = inGarden({ level: 16 });
const log = (...a: unknown[]) => process.stdout.write(`LOG ${a.join(' ')}\n`);
it('probe', async () => {
  const desk = SceneView.me.deskRender as any;
  const c = (Mgr.scene as any).camera.container;
  for (let i = 0; i < 3; i++) {
    Mgr.scene.setMapPosition(desk.mapX, desk.mapY);
    let hit: any = findTouched(stage, 375, 667);
    log(hit.constructor.name, hit.name);
    for (let n = desk; n; n = n.parent) log('  ', n.constructor.name, n.name, n.visible, n.touchEnabled, n.touchChildren, n.measurable, n.scrollRect, n.children.length, n.renderable, n.culled, n.destroyed);
    for (let n = c; n; n = n.parent) log('  c', n.constructor.name, n.name, n.visible, n.touchEnabled, n.touchChildren, n.measurable, n.scrollRect, n.children.length);
    if (i === 1) stage.tap(375, 667);
    await play.pass(300, 100);
  }
});
