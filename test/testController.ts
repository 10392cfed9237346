import { type Draft, type MessageClass, MessageID, type Messages, MsgCode, messages } from '../src/core/net/messages';
import { controllers } from '../src/core/session/controller/controllers';
import type { MainController } from '../src/core/session/controller/mainController';
import { features, joinControllers } from '../src/core/session/features';
import { Busy } from '../src/core/session/requests/busy';
import { setServices } from '../src/core/ui/services';

/** The core controller of a test session, and the server's end of its connection. */
export class TestController {
  /** What was sent, and with which fields. */
  readonly sent: [name: string, fields: object][] = [];
  readonly connection = {
    isConnected: true,
    isWaiting: false,
    tryShowLoading() {},
    sendCmd: (message: unknown, id: number) => {
      if (this.connection.isConnected) this.sent.push([MsgCode[id]!, { ...(message as object) }]);
    },
    addCmdRegister: (id: number, handler: Function, owner: unknown) => {
      if (this.handlers.has(id)) throw new Error(`${MsgCode[id]} has two handlers`);
      this.handlers.set(id, handler.bind(owner));
    },
    removeCmdRegister() {},
  };
  readonly main: MainController;
  private readonly handlers = new Map<number, Function>();

  constructor() {
    Busy.clearAll();
    setServices({ connection: this.connection });
    for (const feature of features) joinControllers(feature);
    this.main = controllers.main;
  }

  /** A message of the server, as it comes over the line. */
  answer<N extends keyof Messages>(name: N, fields: Draft<Messages[N]> = {} as Draft<Messages[N]>): void {
    const type = messages[name] as MessageClass;
    const id = MessageID[name as keyof typeof MessageID];
    Busy.answered(id - 1);
    this.handlers.get(id)!(type.decode(type.encode(fields).finish()));
  }
}
