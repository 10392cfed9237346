/*
 * Turns plain objects into messages and back by the description that the parser holds for each
 * command. A description also picks the channel and whether the message goes through the socket
 * manager. Answers reach the caller of a send through his callback, and listeners through one
 * shared handler on the connection, each reading the message for itself.
 */
import type { AppEvent } from '../../src/core/framework/events/appEvent';
import { FuncCallInfo } from '../../src/core/framework/events/funcCallInfo';
import { Loggers } from '../../src/core/framework/log/loggers';
import { attempt } from '../framework/log/attempt';
import type { InMessage } from './inMessage';
import { NetManager, NetManagerEvent } from './netManager';
import { channels, OutMessage } from './outMessage';
import { ProtoCfgParser } from './protoCfgParser';
import { SocketManager } from './socketManager';

type Listener = (values: any) => void;

/**
 * By command. A command without listeners has no entry, so its messages are not parsed for
 * listeners.
 */
const listeners = new Map<string, FuncCallInfo[]>();

/** Sends and hears described messages as plain objects. */
export const ProtoCfgNetUtils = {
  send(cmd: string, values: object, callback?: Listener | null): void {
    const parser = ProtoCfgParser.instance;
    const info = parser.getProtoInfo(cmd);
    // A command without a description and one whose channel is not 0, 1 or 2 both end here, before
    // a message is taken from the pool.
    const format = info && channels[info.s];
    if (!format) {
      Loggers.error(`no channel for ${cmd}`);
      return;
    }
    const message = OutMessage.fromPool()[format](cmd);
    // The format has written the header and the command, so the fields follow behind them. Sending
    // gives the message away; nothing may be written later.
    parser.write(cmd, message, values);
    const reply = callback && ((answer: InMessage) => callback(parser.read(answer.cmd!, answer)));
    if (info.sm) SocketManager.instance.send(message, reply);
    else NetManager.instance.send(message, reply);
  },

  on(cmd: string, listener: Listener, owner?: unknown): void {
    // The connection keeps one of equal listeners.
    NetManager.instance.on(NetManagerEvent.LOGIC_MESSAGE, tell);
    const list = listeners.get(cmd) ?? [];
    listeners.set(cmd, list);
    if (!list.some((one) => one.isSame(listener, owner))) list.push(new FuncCallInfo(listener, owner));
  },

  // The shared handler stays on the connection and passes over commands that have no list.
  off(cmd: string, listener: Listener, owner?: unknown): void {
    const rest = (listeners.get(cmd) ?? []).filter((one) => !one.isSame(listener, owner));
    if (rest.length > 0) listeners.set(cmd, rest);
    else listeners.delete(cmd);
  },
};

function tell(_event: AppEvent, message: InMessage): void {
  const cmd = message.cmd!;
  const parser = ProtoCfgParser.instance;
  const list = listeners.get(cmd);
  if (!list || !parser.getProtoInfo(cmd)) return;
  // Listeners to the command itself were told first and may have read on.
  message.position = 0;
  const values = parser.read(cmd, message);
  // Goes through a copy, so that a listener added during a call waits for the next message. All
  // get the same object, and see what an earlier one changes in it.
  for (const { callback, thisObj } of [...list]) attempt(`协议回调失败!${cmd}`, () => callback?.call(thisObj, values));
}
