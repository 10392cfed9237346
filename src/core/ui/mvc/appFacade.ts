import { SingletonUtil } from '../../framework/pools/singleton';
import type { BaseData } from './baseData';
import type { Mediator } from './mediator';

/** Where the data hubs and the screens' mediators are found by name. */
export class AppFacade {
  private readonly proxies = new Map<string, BaseData>();
  private readonly mediators = new Map<string, Mediator>();

  static get me(): AppFacade {
    return SingletonUtil.getSingleton(AppFacade);
  }

  /** Replaces a proxy of the same name without telling it. */
  registerProxy(proxy: BaseData): void {
    this.proxies.set(proxy.getProxyName(), proxy);
    proxy.onRegister();
  }

  retrieveProxy<T extends BaseData = BaseData>(name: string): T | null {
    return (this.proxies.get(name) as T | undefined) ?? null;
  }

  hasProxy(name: string): boolean {
    return this.proxies.has(name);
  }

  removeProxy(name: string): BaseData | null {
    const proxy = this.retrieveProxy(name);
    this.proxies.delete(name);
    proxy?.onRemove();
    return proxy;
  }

  /** Keeps the first mediator of a name. */
  registerMediator(mediator: Mediator): void {
    const name = mediator.getMediatorName();
    if (this.mediators.has(name)) return;
    this.mediators.set(name, mediator);
    mediator.onRegister();
  }

  retrieveMediator<T extends Mediator = Mediator>(name: string): T | null {
    return (this.mediators.get(name) as T | undefined) ?? null;
  }

  hasMediator(name: string): boolean {
    return this.mediators.has(name);
  }

  removeMediator(name: string): Mediator | null {
    const mediator = this.retrieveMediator(name);
    this.mediators.delete(name);
    mediator?.onRemove();
    return mediator;
  }
}
