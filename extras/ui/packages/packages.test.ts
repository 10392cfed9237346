import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { stage } from '../../../src/engine/display/stage';
import { createTexture } from '../../../src/engine/display/texture';
import type { GComponent } from '../../../src/engine/toolkit/component';
import { UIPackage } from '../../../src/engine/toolkit/package';
import { AsyncFguiPanel } from '../components/asyncFguiPanel';
import { PanelFGuiComponent } from '../components/panelFGuiComponent';
import { PanelManager } from '../panels/panelManager';
import { arrive, clearScreen, startScreen } from '../testScreen';
import { FGuiUIPackageLoadHelper } from './fGuiUIPackageLoadHelper';
import { GUIMgr } from './guiMgr';

let count = 0;
let name = '';
const log: string[] = [];
const inUse = () => AssetManager.instance.cache.usingAssets().length;

/** The component "main" of a package, with a frame of 300 x 200 in it. */
const typeOf = (pkgName: string) => ({
  pkgName,
  createInstance: () => UIPackage.createObject(pkgName, 'main') as GComponent,
});

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  log.length = 0;
  // Packages stay for the run, so each test has its own.
  name = `extra${count++}`;
  const frame = { kind: 'graph', name: 'panel_container', x: 100, y: 50, width: 300, height: 200 };
  const main = { type: 'component', id: 'main', name: 'main', width: 750, height: 1334, children: [frame] };
  const bytes = (id: string) =>
    new TextEncoder().encode(JSON.stringify({ id, name: id, atlases: ['atlas0.png'], items: [main] }));
  const texture = createTexture({ width: 4, height: 4 });
  startScreen({
    [`resource/UI/${name}.bin`]: bytes(name),
    [`resource/UI/${name}_atlas0.png`]: texture,
    [`res/ui/skin/${name}b.bin`]: bytes(`${name}b`),
    [`res/ui/skin/${name}b_atlas0.png`]: texture,
  });
});
afterEach(() => {
  clearScreen();
  vi.restoreAllMocks();
});

it('brings packages in from their own folder, and lets them go', async () => {
  const gui = GUIMgr.me;
  gui.loadPackage(`${name}b`, null, (made) => log.push(`${made?.name}`));
  gui.loadPackage('none', null, (made) => log.push(`${made}`));
  await arrive();
  expect(log.sort()).toEqual([`${name}b`, 'null']);
  expect([gui.createView(`${name}b`, 'main')?.width, gui.createView(`${name}b`, 'other')]).toEqual([750, null]);
  gui.delPackage(`${name}b`);
  expect(gui.createView(`${name}b`, 'main')).toBeNull();
});

it('loads a package once for all who wait, and tells them when it does not come', async () => {
  const load = (pkg: string, word: string) =>
    FGuiUIPackageLoadHelper.loadPkg(
      pkg,
      () => log.push(word),
      null,
      () => log.push(`no ${word}`),
    );
  load(name, 'first');
  load(FGuiUIPackageLoadHelper.getPkgPath(name), 'second');
  load('none', 'third');
  await arrive();
  load(name, 'at once');
  expect(log).toEqual(['first', 'second', 'no third', 'at once']);
});

it('shows a component as a node that holds its pictures', async () => {
  const made = new PanelFGuiComponent(
    typeOf(name),
    null,
    () => log.push('bind'),
    () => true,
  );
  made.waitLoaded((ui) => log.push(`width ${ui?.width}`));
  const missing = new PanelFGuiComponent(typeOf('none'), null, null);
  missing.waitLoaded((ui) => log.push(`${ui}`));
  const gone = new PanelFGuiComponent(typeOf(name), () => log.push('gone'), null);
  gone.destroy();
  await arrive();
  expect([log.sort(), inUse()]).toEqual([['bind', 'null', 'width 750'], 1]);
  made.destroy();
  expect(inUse()).toBe(0);
});

it('shows a component as a panel that scales about its middle', async () => {
  class Shop extends AsyncFguiPanel {
    protected bindFGuiComponents(): void {}
  }
  const panel = new Shop(typeOf(name));
  panel.showWithCallback();
  await arrive();
  const content = panel.getContent()!;
  const { x, y, anchorOffsetX } = content.getChildByName('container');
  expect([x, y, anchorOffsetX, panel.ui!.x, content.stage]).toEqual([250, 150, 150, -100, stage]);
  new Shop(typeOf('none')).showWithCallback(null, () => log.push('closed'));
  await arrive();
  expect([log, PanelManager.instance.getTopPanel()]).toEqual([['closed'], panel]);
});
