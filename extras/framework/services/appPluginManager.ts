import { ClsNameUtil } from '../../../src/core/framework/log/clsNameUtil';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { attempt } from '../log/attempt';

export class AppPluginBase {
  private disposed = false;

  onInit(): void {}
  onActive(): void {}
  onDeactive(): void {}

  hasDisposed(): boolean {
    return this.disposed;
  }

  dispose(): void {
    this.disposed = true;
  }
}

const PluginState = { NONE: 0, INITED: 1, ACTIVE: 2 } as const;
type PluginState = (typeof PluginState)[keyof typeof PluginState];

const nameOf = (plugin: AppPluginBase) => ClsNameUtil.getQualifiedClassName(plugin);

/** Takes its plugins through their states together. They can't come or go meanwhile. */
export class AppPluginManager {
  static get instance(): AppPluginManager {
    return SingletonUtil.getSingleton(AppPluginManager);
  }

  private state: PluginState = PluginState.NONE;
  private isLocked = false;
  private plugins: AppPluginBase[] = [];

  /** The plugin catches up with the others. */
  addPlugin(plugin: AppPluginBase, _order = 0): void {
    if (this.refuses(plugin)) return;
    if (this.state >= PluginState.INITED) guarded('init', plugin, () => plugin.onInit());
    if (this.state === PluginState.ACTIVE) guarded('active', plugin, () => plugin.onActive());
    this.plugins.push(plugin);
  }

  isPluginExist(plugin: AppPluginBase): boolean {
    return this.plugins.some((known) => known === plugin || nameOf(known) === nameOf(plugin));
  }

  removePlugin(plugin: AppPluginBase): void {
    if (this.refuses(plugin) || !this.plugins.includes(plugin)) return;
    if (this.state > PluginState.NONE) dispose(plugin);
    this.plugins = this.plugins.filter((known) => known !== plugin);
  }

  init(): void {
    this.move('init', PluginState.NONE, PluginState.INITED, (plugin) => plugin.onInit());
  }

  active(): void {
    this.move('active', PluginState.INITED, PluginState.ACTIVE, (plugin) => plugin.onActive());
  }

  deactivate(): void {
    this.move('deactive', PluginState.ACTIVE, PluginState.INITED, (plugin) => plugin.onDeactive());
  }

  clearAllPlugin(): void {
    if (!this.walk(dispose)) return;
    this.plugins = [];
    this.state = PluginState.NONE;
  }

  private move(name: string, from: PluginState, to: PluginState, step: (plugin: AppPluginBase) => void): void {
    if (this.state !== from) Loggers.error(`state error, can not ${name}!${this.state}`);
    else if (this.walk((plugin) => guarded(name, plugin, step))) this.state = to;
  }

  private walk(visit: (plugin: AppPluginBase) => void): boolean {
    if (this.isLocked) {
      Loggers.error('plugin list is locked!');
      return false;
    }
    this.isLocked = true;
    this.plugins.forEach(visit);
    this.isLocked = false;
    return true;
  }

  private refuses(plugin: AppPluginBase): boolean {
    if (this.isLocked) Loggers.error(`plugin list locked!${nameOf(plugin)}`);
    return this.isLocked;
  }
}

function dispose(plugin: AppPluginBase): void {
  guarded('deactive', plugin, () => plugin.onDeactive());
  guarded('dispose', plugin, () => plugin.dispose());
}

function guarded(name: string, plugin: AppPluginBase, step: (plugin: AppPluginBase) => void): void {
  attempt(`plugin ${name} error!${nameOf(plugin)}`, () => step(plugin));
}
