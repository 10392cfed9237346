import { stage } from '../../../engine/display/stage';
import { timers } from '../../../engine/display/timers';
import { LogUtil } from '../../framework/log/logUtil';
import { SingletonUtil } from '../../framework/pools/singleton';
import { services } from '../services';
import type { FguiView } from './fguiView';
import { FAILED, Module } from './module';
import { ModuleId, moduleName } from './moduleId';
import type { OpenWith, Screen } from './screen';

const SOON = 200;

/** Opens and closes the screens by id. */
export class ModuleMgr {
  private readonly screens = new Map<number, Screen>();
  private readonly modules = new Map<number, Module>();
  /** From the opening of a screen until its close animation has ended. */
  private readonly opened = new Set<number>();
  /** Screens that were opened before their code had come, each with its data. */
  private readonly awaited = new Map<number, unknown>();
  /** What the player has tapped for last. */
  private wanted = 0;
  /** Hurries the code of further screens; null when all of it is there. */
  askForMore: (() => void) | null = null;

  static get me(): ModuleMgr {
    return SingletonUtil.getSingleton(ModuleMgr);
  }

  register(screens: readonly Screen[]): void {
    for (const screen of screens) {
      const known = this.screens.get(screen.id);
      if (known && known !== screen)
        throw new Error(`${known.component} and ${screen.component} are both screen ${screen.id}`);
      this.screens.set(screen.id, screen);
    }
    for (const [id, data] of [...this.awaited]) {
      if (!this.screens.has(id)) continue;
      this.awaited.delete(id);
      this.open(id, data);
    }
  }

  /** No more screens come, at least for now. */
  giveUp(): void {
    for (const id of this.awaited.keys()) this.opened.delete(id);
    if (this.awaited.size > 0 && this.askForMore) services.prompt(FAILED);
    this.awaited.clear();
  }

  all(): Screen[] {
    return [...this.screens.values()];
  }

  exists(id: number): boolean {
    return this.screens.has(id);
  }

  /** More screens are on their way. */
  isComing(): boolean {
    return this.askForMore !== null;
  }

  /**
   * Opens a game screen for somebody who taps. Without a connection the reconnect overlay shows instead, nothing opens later,
   * and there is no answer; false says that there is no such screen.
   */
  openModule<Id extends number>(id: Id, ...data: OpenWith<Id>): boolean | undefined {
    return this.openNamed(id, ...data);
  }

  /** The same for a button. */
  opener<Id extends number>(id: Id, ...data: OpenWith<Id>): () => void {
    return () => void this.openNamed(id, ...data);
  }

  /** The same for a screen that a table names: only at run time is it known what it is. */
  openNamed(id: number, data?: unknown): boolean | undefined {
    if (!services.connection.isConnected) {
      services.connection.tryShowLoading();
      return undefined;
    }
    if (stage.isTouched) this.want(id);
    return this.open(id, data);
  }

  /** Whoever taps for something else no longer waits for what hasn't come yet: it would open over that. */
  private want(id: number): void {
    const last = this.wanted;
    this.wanted = id;
    if (last !== id && this.isLoading(last)) this.closeModule(last);
  }

  /** It has been opened, and can't be shown yet. */
  isLoading(id: number): boolean {
    return this.awaited.has(id) || this.modules.get(id)?.isComing === true;
  }

  /**
   * Opens what nobody taps for, and what comes only once: after an animation, a countdown or a round. Without a connection the
   * player sees that the game waits for it; then the screen opens.
   */
  openNext<Id extends number>(id: Id, ...data: OpenWith<Id>): void {
    this.openNextNamed(id, ...data);
  }

  /** The same for a screen that is known only at run time. */
  openNextNamed(id: number, data?: unknown): void {
    const { connection } = services;
    if (connection.isConnected) {
      this.open(id, data);
      return;
    }
    connection.tryShowLoading();
    timers.once(SOON, () => this.openNextNamed(id, data), this);
  }

  /** Opens a screen that needs no connection. */
  openLoginModule<Id extends number>(id: Id, ...data: OpenWith<Id>): boolean {
    return this.open(id, ...data);
  }

  private open(id: number, data?: unknown): boolean {
    let module = this.modules.get(id);
    if (!module) {
      const made = this.createModule(id);
      if (!made) return this.openLater(id, data);
      module = made;
      this.modules.set(id, module);
    }
    const note = data === null || data === undefined ? '' : `,参数:${data}`;
    LogUtil.me.log(`打开面板:${moduleName(id)}${note}`, this);
    this.opened.add(id);
    module.$open(data);
    return true;
  }

  createModule(id: number): Module | null {
    const screen = this.screens.get(id);
    return screen ? new Module(screen, this) : null;
  }

  removeModule(id: number): void {
    this.modules.get(id)?.destroy();
    this.modules.delete(id);
  }

  private openLater(id: number, data: unknown): boolean {
    if (!this.askForMore) return false;
    this.awaited.set(id, data);
    this.opened.add(id);
    this.askForMore();
    return true;
  }

  closeModule(id: number, data?: unknown): void {
    LogUtil.me.log(`关闭面板:${id}`, this);
    if (this.awaited.delete(id)) this.opened.delete(id);
    this.modules.get(id)?.$close(data);
  }

  /** Called when a screen has closed for good. */
  removeOpenModule(id: number): void {
    this.opened.delete(id);
    if (this.modules.get(id)?.$autoDispose) this.removeModule(id);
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
    return this.opened.has(id);
  }

  hasModule(id: number): boolean {
    return this.modules.has(id);
  }

  viewOf(id: number): FguiView | undefined {
    return this.modules.get(id)?.view;
  }

  private openIds(): number[] {
    return [...this.opened].sort((a, b) => a - b);
  }
}
