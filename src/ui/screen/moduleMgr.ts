import { LogUtil } from '../../framework/log/logUtil';
import { SinglonUtil } from '../../framework/pools/singleton';
import { services } from '../services';
import type { FguiView } from './fguiView';
import { Module } from './module';
import { ModuleId, moduleName } from './moduleId';
import type { Screen } from './screen';

/** Opens and closes the screens by id. */
export class ModuleMgr {
  private readonly screens = new Map<number, Screen>();
  private readonly modules = new Map<number, Module>();
  /** From the opening of a screen until its close animation has ended. */
  private readonly open = new Set<number>();

  static get me(): ModuleMgr {
    return SinglonUtil.getSinglon(ModuleMgr);
  }

  register(screens: readonly Screen[]): void {
    for (const screen of screens) this.screens.set(screen.id, screen);
  }

  /**
   * Opens a game screen. Without a connection the reconnect overlay shows instead, nothing opens later, and there is no
   * answer; false says that there is no such screen.
   */
  openModule(id: number, data?: unknown): boolean | undefined {
    if (services.connection.isConnected) return this.openLoginModule(id, data);
    services.connection.tryShowLoading();
    return undefined;
  }

  /** Opens a screen that needs no connection. */
  openLoginModule(id: number, data?: unknown): boolean {
    let module = this.modules.get(id);
    if (!module) {
      const screen = this.screens.get(id);
      if (!screen) return false;
      module = new Module(screen, this);
      this.modules.set(id, module);
    }
    const note = data === null || data === undefined ? '' : `,参数:${data}`;
    LogUtil.me.log(`打开面板:${moduleName(id)}${note}`, this);
    this.open.add(id);
    module.$open(data);
    return true;
  }

  closeModule(id: number, data?: unknown): void {
    LogUtil.me.log(`关闭面板:${id}`, this);
    this.modules.get(id)?.$close(data);
  }

  /** Called when a screen has closed for good. */
  removeOpenModule(id: number): void {
    this.open.delete(id);
    const module = this.modules.get(id);
    if (!module?.$autoDispose) return;
    this.modules.delete(id);
    module.destroy();
  }

  /** Closes all screens but those to keep; gives the ids of the closed ones. */
  closeModuleAll(kept: readonly number[] = []): number[] {
    const ids = this.openIds().filter((id) => !kept.includes(id));
    for (const id of ids) this.closeModule(id);
    return ids;
  }

  /** The open screens without the main screen. */
  getOpenModules(): number[] {
    return this.openIds().filter((id) => id !== ModuleId.MainModule);
  }

  isOpen(id: number): boolean {
    return this.open.has(id);
  }

  hasModule(id: number): boolean {
    return this.modules.has(id);
  }

  viewOf(id: number): FguiView | undefined {
    return this.modules.get(id)?.view;
  }

  private openIds(): number[] {
    return [...this.open].sort((a, b) => a - b);
  }
}
