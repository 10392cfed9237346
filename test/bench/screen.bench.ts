import { AssetManager } from '../../src/core/framework/assets/assetManager';
import { Edispatch } from '../../src/core/ui/notify/edispatch';
import { BaseRender } from '../../src/core/ui/screen/baseRender';
import { ModuleMgr } from '../../src/core/ui/screen/moduleMgr';
import { services, setServices } from '../../src/core/ui/services';
import type { GComponent } from '../../src/engine/toolkit/component';
import type { GList } from '../../src/engine/toolkit/list';
import { UIPackage } from '../../src/engine/toolkit/package';
import type { ChildData, PackageData } from '../../src/engine/toolkit/packageData';

const ITEMS = Array.from({ length: 1000 }, (_, index) => ({ name: `item ${index}`, count: index * 7 }));
const SCREEN: number = 999_999;
const TIMES = 100;

const box = (name: string, x: number, y: number, width: number, height: number) => ({ name, x, y, width, height });

const children: ChildData[] = [
  { kind: 'graph', shape: 'rect', color: '#fffaee', radius: 36, ...box('panel', 20, 70, 710, 1100) },
  {
    kind: 'list',
    item: 'row',
    layout: 'column',
    lineGap: 12,
    scroll: { direction: 'vertical' },
    ...box('list', 44, 200, 662, 900),
  },
];
const row: ChildData[] = [
  { kind: 'graph', shape: 'rect', color: '#f5e4bf', radius: 20, ...box('back', 0, 0, 662, 120) },
  { kind: 'text', size: 28, color: '#5a4634', ...box('nameLab', 140, 24, 300, 40) },
  { kind: 'text', size: 24, color: '#8f8069', ...box('countLab', 140, 68, 300, 32) },
];
const data: PackageData = {
  id: 'benchpkg',
  name: 'bench',
  atlases: [],
  items: [
    { type: 'component', id: 'row', name: 'row', width: 662, height: 120, children: row },
    { type: 'component', id: 'view', name: 'view', width: 750, height: 1334, children },
  ],
};

class BenchMediator extends BaseRender<GComponent & { list: GList }> {
  override awake(): void {
    super.awake();
    const text = (cell: any, name: string, value: unknown) => {
      cell[name].text = String(value);
    };
    this.list(this.ui.list, (cell: GComponent, item: (typeof ITEMS)[number]) => {
      text(cell, 'nameLab', item.name);
      text(cell, 'countLab', item.count);
    }).render(ITEMS);
  }
}

const frame = () => new Promise(requestAnimationFrame);
const until = async (done: () => boolean) => {
  while (!done()) await frame();
};
const heap = () => {
  (globalThis as any).gc?.();
  return ((performance as any).memory?.usedJSHeapSize ?? 0) / 1024 / 1024;
};

/** Opens and closes a screen with a long list, many times: what an opening costs, and what stays in memory. */
export async function benchOpening(): Promise<{ median: number; worst: number; growth: number }> {
  UIPackage.add('resource/UI/bench', data);
  void AssetManager.instance;
  void Edispatch;
  setServices({ connection: { ...services.connection, isConnected: true } });
  const look = { package: 'bench', component: 'view', animation: 'none', autoDispose: true } as const;
  ModuleMgr.me.register([{ id: SCREEN, mediator: BenchMediator, ...look }]);

  const times: number[] = [];
  let before = 0;
  for (let i = -10; i < TIMES; i++) {
    if (i === 0) before = heap();
    const start = performance.now();
    ModuleMgr.me.openModule(SCREEN);
    times.push(performance.now() - start);
    await frame();
    ModuleMgr.me.closeModule(SCREEN);
    await until(() => !ModuleMgr.me.isOpen(SCREEN));
  }
  await frame();
  const sorted = times.slice(-TIMES).sort((a, b) => a - b);
  return { median: sorted[TIMES / 2], worst: sorted[TIMES - 1], growth: heap() - before };
}
