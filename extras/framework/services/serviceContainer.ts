/*
 * Keeps a lookup by name beside the shared manager's own list, so that a service can be fetched by
 * a string and the start can be asked for through the same object.
 */
import type { ServiceBase } from './serviceBase';
import { ServiceManager } from './serviceManager';

const services = new Map<string, ServiceBase>();

/** Services by their names. */
export const ServiceContainer = {
  registerService(name: string, service: ServiceBase): void {
    service.serviceName = name;
    ServiceManager.instance.registerService(service);
    // A name used again keeps the later service here.
    services.set(name, service);
  },

  initService(callback: () => void, owner?: unknown): void {
    ServiceManager.instance.initService(callback, owner);
  },

  getService: <T extends ServiceBase>(name: string): T | null => (services.get(name) as T) ?? null,
};
