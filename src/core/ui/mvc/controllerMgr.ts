import { SingletonUtil } from '../../framework/pools/singleton';
import type { GameController } from './gameController';

/** The types of the controllers by name. Whoever brings one adds it here. */
// biome-ignore lint/suspicious/noEmptyInterface: it grows by declarations elsewhere
export interface Controllers {}

/** The network controllers by name. */
export class ControllerMgr {
  private readonly controllers = new Map<string, GameController>();

  static get me(): ControllerMgr {
    return SingletonUtil.getSingleton(ControllerMgr);
  }

  register(type: new () => GameController, name: string): void {
    this.controllers.set(name, new type());
  }

  getController<N extends keyof Controllers>(name: N): Controllers[N] | undefined {
    return this.controllers.get(name) as Controllers[N] | undefined;
  }
}
