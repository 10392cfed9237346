import { MessageID } from '../../../build/protocol/messages';

export * from '../../../build/protocol/messages';
export { type Draft, type Known, logText, type MessageClass } from '../../../protocol/codec';

/** The numbers that the login speaks before the game itself starts. */
export const LoginMessageID = {
  MSG_EMPTY: MessageID.MSG_EMPTY,
  S_MSG_EXCEPTION: MessageID.S_MSG_EXCEPTION,
  C_WS_BASE: MessageID.C_WS_BASE,
  S_WS_BASE: MessageID.S_WS_BASE,
  C_GAME_INFO: MessageID.C_GAME_INFO,
  S_GAME_INFO: MessageID.S_GAME_INFO,
};

/** All numbers by name, and all names by number. */
export const MsgCode = {
  ...MessageID,
  ...Object.fromEntries(Object.entries(MessageID).map(([name, id]) => [id, name])),
} as typeof MessageID & { [id: number]: string | undefined };
