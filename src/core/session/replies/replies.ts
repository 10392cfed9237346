import type { Messages } from '../../net/messages';
import { MessageID } from '../../net/messages';
import type { GameController } from '../../ui/mvc/gameController';

type ReplyName = keyof Messages & `S_${string}`;

/** Handlers of server messages, by message. Each is called with the controller as `this`. */
export type Replies<C extends GameController = any> = {
  [N in ReplyName]?: (this: C, message: Messages[N]) => void;
};

/** Registers a table; a message that has a handler already is refused and logged by the connection. */
export function register(controller: GameController, replies: Replies): void {
  for (const [name, handler] of Object.entries(replies)) {
    controller.addCmdRegister(MessageID[name as ReplyName], handler, controller);
  }
}
