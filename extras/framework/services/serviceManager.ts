/*
 * Runs the start of all services strictly in sequence: each one's init must fire INIT_SUCC before
 * the next begins. A service may report success before its data is there, so a barrier appended as
 * the last entry holds the end back until hasInitSuccess is true for those before it. Then
 * afterInit runs on the whole list, followed by the caller's callback. Services have to be
 * registered before initService; later ones are refused with a logged error.
 */
import type { AppEvent } from '../../../src/core/framework/events/appEvent';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { ServiceBase } from './serviceBase';

/** Begins the registered services one after another, then waits until all of them are ready. */
export class ServiceManager {
  static get instance(): ServiceManager {
    return SingletonUtil.getSingleton(ServiceManager);
  }

  private readonly services: ServiceBase[] = [];
  private readonly byModule = new Map<number, ServiceBase>();
  private current = 0;
  private isStarted = false;
  private complete: (() => void) | null = null;

  registerService(service: ServiceBase): void {
    if (this.isStarted) {
      Loggers.error('service manager has inited!');
    } else if (service.hasInited()) {
      Loggers.error(`service has inited!${service.constructorName()}`);
    } else {
      this.services.push(service);
      // An id of 0 or less leaves the service out of the module lookup. If two services share an
      // id, the later one takes its place in the map, while both stay in the list.
      if (service.getModuleId() > 0) this.byModule.set(service.getModuleId(), service);
    }
  }

  getService<T extends ServiceBase>(type: new (...args: any[]) => T): T | null {
    return (this.services.find((service) => service instanceof type) as T) ?? null;
  }

  getModuleService(moduleId: number): ServiceBase | null {
    return this.byModule.get(moduleId) ?? null;
  }

  /** Calls back when everything is ready; a service that fails ends the start. */
  initService(callback: () => void, owner?: unknown): void {
    if (this.isStarted) {
      Loggers.error('service manager has inited!');
      return;
    }
    // Has to come before isStarted is set, since registerService refuses everything after that.
    // Being last, the barrier is also started last.
    this.registerService(new ServiceBarrier(this));
    this.isStarted = true;
    this.complete = () => callback.call(owner);
    this.initNext();
  }

  afterServiceInited(): void {
    for (const service of this.services) service.afterInit();
    // The field is emptied before the call, so the callback can't be run a second time from here.
    const { complete } = this;
    this.complete = null;
    complete?.();
  }

  /** The first of the services so far that isn't ready. */
  getBlockingService(): ServiceBase | null {
    // Stops short of current, so the service now starting isn't asked. When the barrier at index 2
    // tests, only 0 and 1 are looked at, and it can't block itself.
    return this.services.slice(0, this.current).find((service) => !service.hasInitSuccess()) ?? null;
  }

  _testBarrier(): boolean {
    return !this.getBlockingService();
  }

  private initNext(): void {
    const service = this.services[this.current];
    if (!service) {
      this.afterServiceInited();
      return;
    }
    // The listeners go on before init, because a service may report success while init is still
    // running; the next service then begins before this call returns.
    service.on(ServiceBase.INIT_SUCC, this.onInited, this);
    service.on(ServiceBase.INIT_ERROR, this.onError, this);
    service.init();
  }

  private onInited(): void {
    // Must come before current moves on, since stopListening finds the service through current.
    this.stopListening();
    this.current++;
    this.initNext();
  }

  private onError({ data }: AppEvent): void {
    this.stopListening();
    // Neither current nor initNext is touched, so the services behind this one don't begin and the
    // callback isn't run.
    Loggers.error(`[${data.service.constructorName()}]${data.errorMsg}`);
  }

  private stopListening(): void {
    this.services[this.current].off(ServiceBase.INIT_SUCC, this.onInited, this);
    this.services[this.current].off(ServiceBase.INIT_ERROR, this.onError, this);
  }
}

/** The last service: it is ready when all others are. */
class ServiceBarrier extends ServiceBase {
  constructor(private readonly manager: ServiceManager) {
    super();
  }

  protected override childInit(): void {
    // When data is still missing, the test is repeated in each onEnterFrame until it passes.
    if (this.manager._testBarrier()) this.notifyInited();
    else EnterFrameDispatcher.instance.on(this);
  }

  override handleReconnect(): void {}

  onEnterFrame(): void {
    if (!this.manager._testBarrier()) return;
    EnterFrameDispatcher.instance.off(this);
    this.notifyInited();
  }
}
