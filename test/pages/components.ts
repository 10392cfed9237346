import { Engine2D } from '../../src/boot/engine2D';
import { LayerManager } from '../../src/core/ui/layers/layerManager';
import { GUIBuilder } from '../../src/core/ui/packages/guiBuilder';
import type { Sprite } from '../../src/engine/display/sprite';
import { stage } from '../../src/engine/display/stage';
import type { GComponent } from '../../src/engine/toolkit/component';
import { UIPackage } from '../../src/engine/toolkit/package';

/**
 * Shows any component of any package, with its controllers as buttons:
 * "?package=common&component=alertView&status=1"; without "nav=0" a menu lies beside it. What no screen needs yet is
 * shown by "?extra=players&sample=grid", from the samples in "extras.players.ts".
 */
const query = new URLSearchParams(location.search);
const nav = document.querySelector('nav')!;
if (query.get('nav') === '0') nav.remove();

function choose(name: string, values: string[], value: string): void {
  const select = document.createElement('select');
  select.append(...values.map((one) => new Option(one, one, false, one === value)));
  select.onchange = () => {
    query.set(name, select.value);
    location.search = query.toString();
  };
  nav.append(select);
}

function showControllers(view: GComponent, names: string[]): void {
  for (const name of names) {
    const controller = view.getController(name)!;
    controller.selectedIndex = Number(query.get(name) ?? controller.selectedIndex);
    nav.append(name);
    controller.pages.forEach((page, index) => {
      const button = document.createElement('button');
      button.textContent = `${index} ${page}`;
      button.className = index === controller.selectedIndex ? 'on' : '';
      button.onclick = () => {
        controller.selectedIndex = index;
        for (const other of button.parentElement!.querySelectorAll(`[data-of="${name}"]`)) other.className = '';
        button.className = 'on';
      };
      button.dataset.of = name;
      nav.append(button);
    });
  }
}

/** Each sample puts what it shows onto the layer. */
async function showExtra(name: string): Promise<void> {
  const { samples }: { samples: Record<string, (layer: Sprite) => unknown> } = await import(`./extras.${name}.ts`);
  const names = Object.keys(samples);
  const sample = query.get('sample') ?? names[0];
  choose('sample', names, sample);
  await samples[sample](LayerManager.instance.get2dLayerByType('popup')!);
  Object.assign(globalThis, { ready: true });
}

const packages: string[] = await (await fetch('/packages.json')).json();
const packageName = query.get('package') ?? 'common';
await Engine2D.initEngineStage();
stage.bgColor = '#dcebc0';
// Other packages take pictures and components from these.
for (const name of ['common', 'main', 'vasebook']) {
  await new Promise<void>((loaded) => new GUIBuilder(null, () => loaded()).enter(name));
}
async function showComponent(): Promise<void> {
  const items = UIPackage.getByName(packageName)!.items.filter((item) => item.data.type === 'component');
  const component = query.get('component') ?? items[0].name;
  choose('package', packages, packageName);
  choose('component', items.map((item) => item.name).sort(), component);
  const view = UIPackage.createObject(packageName, component) as GComponent;
  const { logicWidth, logicHeight } = LayerManager.instance;
  view.setXY((logicWidth - view.width) / 2, (logicHeight - view.height) / 2);
  LayerManager.instance.get2dLayerByType('popup')!.addChild(view.displayObject);
  const item = items.find((one) => one.name === component)!;
  showControllers(view, (item.data.type === 'component' && item.data.controllers?.map((one) => one.name)) || []);
  if (packageName === 'widgets') await (await import('./components.samples')).fillSample(component, view);
  Object.assign(globalThis, { view, ready: true });
}

const extra = query.get('extra');
if (extra) await showExtra(extra);
else new GUIBuilder(null, showComponent).enter(packageName);
