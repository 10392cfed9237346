import { SinglonUtil } from '../../framework/pools/singleton';
import type { GameController } from './gameController';

/** The network controllers by name. */
export class ControllerMgr {
  private readonly controllers = new Map<string, GameController>();

  static get me(): ControllerMgr {
    return SinglonUtil.getSinglon(ControllerMgr);
  }

  register(type: new () => GameController, name: string): void {
    this.controllers.set(name, new type());
  }

  getController<T extends GameController = GameController>(name: string): T | undefined {
    return this.controllers.get(name) as T | undefined;
  }
}
