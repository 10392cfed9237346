import type { MaterialServiceBase } from './materialServiceBase';

const services = new Map<number, MaterialServiceBase>();

/** The service of each type of material. */
export const MaterialServiceUtils = {
  registerService(type: number, service: MaterialServiceBase): void {
    services.set(type, service);
  },

  getMaterialService: (type: number): MaterialServiceBase | undefined => services.get(type),
};
