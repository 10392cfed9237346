import { expect, it, vi } from 'vitest';
import { FixedItemId } from '../src/config/ids';
import { stage } from '../src/engine/stage';
import { findTouched } from '../src/engine/touch';
import { GlobalConfig } from '../src/platform/globalConfig';
import { SceneView } from '../src/scene/units/sceneView';
import { Mgr } from '../src/session/locator/mgr';
import { differences } from './agreement';
import { Building, Gardener } from './gardener';
import { Play } from './harness';
import { Point } from '../src/engine/geometry';
import { LayerManager } from '../src/ui/layers/layerManager';
import { seededRandom } from './random';

const play = new Play();
const me = new Gardener(play);
function buttons(): any[] {
  const found: any[] = [];
  const walk = (n: any) => {
    if (!n.visible || n.alpha === 0) return;
    if (n.touchEnabled && n.hasListener?.('pointertap') && n.parent) found.push(n);
    if (n.touchChildren !== false) for (const c of n.children) walk(c);
  };
  for (const name of ['popup', 'lobby', 'top', 'tip']) { const l = LayerManager.instance.get2dLayerByType(name as any); if (l) walk(l); }
  for (const v of ['plantView', 'reapView', 'handerView', 'soldView'] as const) if ((SceneView.me[v] as any)._isShow) walk((SceneView.me[v] as any).disObj);
  return found.filter((b) => {
    const q = b.localToGlobal(new Point(b.width / 2, b.height / 2));
    for (let n: any = findTouched(stage, q.x, q.y); n; n = n.parent) if (n === b) return true;
    return false;
  });
}
const out = (...a: unknown[]) => process.stdout.write(`LOG ${a.join(' ')}\n`);
it('monkey', async () => {
  const seen = new Map<string, number>();
  let trail: string[] = [];
  for (const m of ['error', 'warn'] as const) vi.spyOn(console, m).mockImplementation((...w) => {
    const t = w.map((x) => (x instanceof Error ? x.stack : String(x))).join(' ').slice(0, 700);
    if (/load fail|null object/.test(t)) return;
    const k = t.slice(0, 160);
    if (!seen.has(k)) out('ERR', t, 'TRAIL', trail.slice(-4).join(' | '));
    seen.set(k, (seen.get(k) ?? 0) + 1);
  });
  const SEED = Number(process.env.SEED ?? 1);
  const random = seededRandom(SEED);
  await me.enter(true);
  play.game.act(GlobalConfig.userId, ({ bag }) => {
    bag.add(FixedItemId.Exp, play.game.tables.row('UserLevel', Number(process.env.LEVEL ?? 16))!.exp);
    bag.add(FixedItemId.Gold, 100000); bag.add(FixedItemId.Diamond, 3000);
    for (const { itemId, type } of play.game.tables.rows('Item')) if (type === 4) bag.add(itemId, 100);
    for (const { flowerId } of play.game.tables.rows('Flower').slice(0, 12)) bag.add(flowerId, 100);
  });
  await me.wait(3000);
  await me.closeScreens();
  for (const id of [1, 3, 4, 6]) { await me.openBuilding(id); await me.closeScreens(); }
  await me.enter();
  const sent: Record<string, number> = {}; play.onSend = (n) => { sent[n] = (sent[n] ?? 0) + 1; trail.push(`>${n}`); };
  let known = new Set<string>();
  for (let i = 0; i < 1200; i++) {
    trail = [];
    const npcs = SceneView.me.npcs.getValues() as any[];
    const kind = random(4);
    if (kind === 0) { const n = npcs[random(npcs.length)]; trail.push(`npc ${n.npcType}`); Mgr.scene.setMapPosition(n.mapX, n.mapY); await me.wait(100); stage.tap(375, 667); }
    else if (kind === 1) { const w = Mgr.actor.actors[random(Math.max(1, Mgr.actor.actors.length))] as any; if (w) { trail.push(`walker ${w.orderInfo.actorType}`); Mgr.scene.setMapPosition(w.mapX, w.mapY); await me.wait(100); stage.tap(375, 640); } }
    else if (kind === 2) { const id = 1 + random(24); trail.push(`plot ${id}`); await me.tapPlot(id).catch(() => {}); }
    else { const x = random(750), y = random(1334); trail.push(`tap ${x},${y}`); stage.tap(x, y); }
    await me.wait(700);
    for (let k = 0; k < random(8); k++) {
      const all = buttons();
      const b = random(5) && all.length ? all[random(all.length)] : null;
      let x = random(750), y = random(1334);
      if (b) { const q = b.localToGlobal(new Point(b.width / 2, b.height / 2)); [x, y] = [q.x, q.y]; }
      trail.push(`tap ${x | 0},${y | 0} ${b?.owner?.name ?? b?.name ?? ''} in ${Mgr.module.getOpenModules()}`); stage.tap(x, y);
      if (process.env.CUT && random(12) === 0) { trail.push('CUT'); play.cut(); }
      await me.wait(300 + random(800)); }
    try { await me.closeScreens(); } catch (e) { out('STUCK', (e as Error).message, trail.slice(-12).join(' | ')); Mgr.module.closeModuleAll([103]); await me.wait(1000); }
    await me.wait(1500);
    const now = differences(play);
    const fresh = now.filter((d) => !known.has(d));
    if (fresh.length) out(i, 'DIFF', JSON.stringify(fresh), trail.join(' | '));
    known = new Set(now);
  }
  out('sent', JSON.stringify(sent)); out('end', JSON.stringify([...known]));
  await me.enter();
  expect(differences(play)).toEqual([]);
}, 200_000);
