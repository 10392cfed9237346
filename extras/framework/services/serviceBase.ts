import type { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import type { AppEvent } from '../../../src/core/framework/events/appEvent';
import { AppEventDispatcher } from '../../../src/core/framework/events/appEventDispatcher';
import { ClsNameUtil } from '../../../src/core/framework/log/clsNameUtil';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { LogUtil } from '../../../src/core/framework/log/logUtil';
import { GameBootTips } from './gameBootTips';
import { NetEvent, netLink, newMessage } from './netLink';

/** What a service asks of whoever opens its screen. */
export interface ServiceModules {
  canOpenModule(moduleId: number, data: unknown): boolean;
  /** Tells the player why the screen stays closed; `data` is what it was to be opened with. */
  onOpenModuleFail(moduleId: number, data: unknown, reason: unknown): unknown;
}

/** One lasting part of a game that starts with the others, one after another, and hears of every reconnect. */
export class ServiceBase extends AppEventDispatcher {
  static readonly INIT_SUCC = 'SE_ON_INIT_SUCC';
  static readonly INIT_ERROR = 'SE_ON_INIT_ERROR';
  /** Names, for the debug output, the services that do nothing after a reconnect. */
  static FORCE_HANDLE_RECONNECT = false;

  /** Its name in the `ServiceContainer`. */
  serviceName = '';
  private isInited = false;
  private isReady = false;
  private connectId = 0;
  private modules: ServiceModules | null = null;

  hasInited(): boolean {
    return this.isInited;
  }

  /** Begins the service, once. */
  init(): void {
    if (this.isInited) {
      Loggers.error(`service has inited!${this.constructorName()}`);
      return;
    }
    this.isInited = true;
    netLink().on(NetEvent.RECONNECT_MESSAGE, this.onReconnect, this);
    this.childInit();
  }

  /** The service's own beginning, which ends with `notifyInited` or `notifyInitError`. */
  protected childInit(): void {
    this.notifyInited();
  }

  /** All services have begun. */
  afterInit(): void {}

  /** Whether the service is ready; the start waits for it at its end. */
  hasInitSuccess(): boolean {
    return this.isReady;
  }

  getModuleType(): number {
    return 0;
  }

  getModuleChildType(): number {
    return -1;
  }

  /** The screen of the service; -1 for none. */
  getModuleId(): number {
    return -1;
  }

  handleReconnect(_handle?: () => void, _handleFinish?: () => void): void {
    if (ServiceBase.FORCE_HANDLE_RECONNECT) LogUtil.d(`${this.constructorName()} need handle reconnect!`);
  }

  protected notifyInited(): void {
    this.isReady = true;
    this.fire(ServiceBase.INIT_SUCC, { service: this });
  }

  protected notifyInitError(errorMsg: string): void {
    this.fire(ServiceBase.INIT_ERROR, { service: this, errorMsg });
  }

  hasConnectedToServer(): boolean {
    return netLink().hasLogin;
  }

  showTips(text: string): void {
    GameBootTips.instance.logTips(text);
  }

  getOutMsg(command: string): ByteArray {
    return newMessage(command);
  }

  protected onReconnect({ data }: AppEvent): void {
    this.connectId++;
    this.handleReconnect(data.handle, data.handleFinish);
  }

  /** How often the line has come back. */
  get _connectId(): number {
    return this.connectId;
  }

  constructorName(): string {
    return ClsNameUtil.getQualifiedClassName(this);
  }

  setModuleMgr(modules: ServiceModules | null): void {
    this.modules = modules;
  }

  onOpenModuleFail(data: unknown, reason: unknown): unknown {
    if (!this.modules) return false;
    return this.getModuleId() > 0 ? this.modules.onOpenModuleFail(this.getModuleId(), data, reason) : undefined;
  }

  canOpenModule(data: unknown): boolean | undefined {
    if (!this.modules) return false;
    return this.getModuleId() > 0 ? this.modules.canOpenModule(this.getModuleId(), data) : undefined;
  }

  override dispose(): void {
    netLink().off(NetEvent.RECONNECT_MESSAGE, this.onReconnect, this);
    super.dispose();
  }
}
