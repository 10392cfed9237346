import { Edispatch } from '../notify/edispatch';
import type { Sent } from '../notify/notices';
import { services } from '../services';

/** Base of the network controllers: they send requests and answer one server message per handler. */
export class GameController {
  static readonly NAME: string = 'GameController';

  constructor() {
    this.initListeners();
  }

  /**
   * Registers the handlers of the server's messages. It runs before the fields of a subclass are set, so handlers are
   * methods, passed with `this` as their owner.
   */
  initListeners(): void {}

  dispatch<Name extends string>(name: Name, ...data: Sent<Name>): void {
    Edispatch.me.dispatch(name, ...data);
  }

  addCmdRegister(messageId: number, handler: Function, owner: unknown): void {
    services.connection.addCmdRegister(messageId, handler, owner);
  }

  removeCmdRegister(messageId: number, handler?: Function, owner?: unknown): void {
    services.connection.removeCmdRegister(messageId, handler, owner);
  }

  sendCmd(message: unknown, messageId: number): void {
    services.connection.sendCmd(message, messageId);
  }
}
