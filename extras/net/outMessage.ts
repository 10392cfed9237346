import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { PoolUtil } from '../../src/core/framework/pools/poolUtil';

/** What a message is for; it stands at its beginning. */
export const MessageType = { SYSTEM: 0, LOGIN: 1, LOGIC: 2, CHAT: 3, BATTLE: 4, ADMIN: 50 } as const;

/** Those that begin with a command. */
export const hasCommand = (type: number): boolean => type >= MessageType.LOGIC;

const SystemCommand = { BINARY_SUPPORT: 0, CHAT_LOGIN: 1, SOCKET_ALIVE: 2, SERVER_ALIVE: 4 } as const;

/** What begins a message of each channel: 0 logic, 1 chat, 2 battle. */
export const channels = ['formatForLogicMessage', 'formatForChatMessage', 'formatForBattleMessage'] as const;

const CAPACITY = 1024;
const SEQUENCE_AT = 2;
const LAST_NUMBER = 2_147_483_646;

let nextNumber = 1;

/** A message to the server: a header, and behind it whatever the caller writes. High bytes come first. */
export class OutMessage extends ByteArray {
  /** Logic, chat and battle messages are numbered when they are sent. */
  needSeqNumber = false;
  /** The answer carries the same number. */
  messageNum = 0;
  formatted = false;
  cmd: string | null = null;

  constructor() {
    super(CAPACITY, false);
  }

  static fromPool(): OutMessage {
    const message = PoolUtil.pop(OutMessage);
    message.formatted = message.needSeqNumber = false;
    return message;
  }

  toPool(): void {
    PoolUtil.push(this);
  }

  formatForLogicMessage(cmd: string): this {
    return this.formatForCommand(MessageType.LOGIC, cmd);
  }

  formatForChatMessage(cmd: string): this {
    return this.formatForCommand(MessageType.CHAT, cmd);
  }

  formatForBattleMessage(cmd: string): this {
    return this.formatForCommand(MessageType.BATTLE, cmd);
  }

  formatForAdminMessage(cmd: string): this {
    return this.formatForCommand(MessageType.ADMIN, cmd);
  }

  /** A named request of the login service. */
  formatForLoginMessage(name: string, params?: object | null): this {
    this.begin(MessageType.LOGIN);
    this.writeUTF(name);
    this.writeUTF(JSON.stringify(params ?? {}));
    return this;
  }

  formatForSysMessage(command: number): this {
    this.begin(MessageType.SYSTEM);
    this.writeShort(command);
    return this;
  }

  formatForCheckBinarySupportMessage(): this {
    return this.formatForSysMessage(SystemCommand.BINARY_SUPPORT);
  }

  formatForChatLoginMessage(): this {
    return this.formatForSysMessage(SystemCommand.CHAT_LOGIN);
  }

  formatForSocketKeepAliveMessage(): this {
    return this.formatForSysMessage(SystemCommand.SOCKET_ALIVE);
  }

  formatForServerKeepAliveMessage(): this {
    return this.formatForSysMessage(SystemCommand.SERVER_ALIVE);
  }

  setSeqNumber(number: number): void {
    const { position } = this;
    this.position = SEQUENCE_AT;
    this.writeInt(number);
    this.position = position;
  }

  override writeCustomString(): never {
    throw new Error('call writeUTF!');
  }

  private formatForCommand(type: number, cmd: string): this {
    if (cmd === null || cmd === undefined) throw new Error('cmd can not be null!');
    this.begin(type);
    this.cmd = cmd;
    this.needSeqNumber = type !== MessageType.ADMIN;
    this.writeUTF(cmd);
    return this;
  }

  private begin(type: number): void {
    this.clear();
    this.cmd = null;
    this.needSeqNumber = false;
    this.formatted = true;
    this.messageNum = nextNumber;
    nextNumber = nextNumber === LAST_NUMBER ? 1 : nextNumber + 1;
    this.writeShort(type);
    this.writeInt(0);
    this.writeInt(this.messageNum);
  }
}
