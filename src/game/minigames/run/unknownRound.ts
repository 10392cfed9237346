import { Msg } from '../../../core/platform/prompt/msg';
import { Edispatch } from '../../../core/ui/notify/edispatch';

/** The server doesn't know the round any more: nobody waits for its result. `exit` closes its screen. */
export function leaveUnknown(exit: string): void {
  Msg.prompt('这一局已经结束了');
  Edispatch.me.dispatch(exit);
}
