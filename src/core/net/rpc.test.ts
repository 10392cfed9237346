import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { seededRandom } from '../../../server/random';
import { GameLine } from '../../../test/gameLine';
import { useClock } from '../../engine/display/clock';
import { setErrorHook } from '../../engine/display/guard';
import { LogUtil } from '../framework/log/logUtil';
import {
  C_GAME_INFO,
  C_PLANT,
  C_VIDEO_REWARD,
  type MessageClass,
  MessageID,
  MsgCode,
  messages,
  S_GAME_INFO,
} from './messages';
import { ProtoMap } from './protoMap';
import { ProtoMsgIdMap } from './protoMsgIdMap';
import { Rpc } from './rpc';
import { ServerTimeMgr } from './serverTimeMgr';

const LOST = '请确认网络连接是否正常';
const GAVE_UP = 'reconnect: 您的网络不稳定,是否重新连接服务器!';

let line: GameLine;
let rpc: Rpc;
let errors: string[];

/** Begins as the login does, and opens the first connection. */
function login(): void {
  ProtoMsgIdMap.ins.register();
  ServerTimeMgr.me.startup();
  rpc.connect('ws://garden', () => {
    rpc.start();
    rpc.sendCmd(new C_GAME_INFO(), MessageID.C_GAME_INFO);
  });
  line.last.open();
}

/** Logs in and starts the game. */
function play(): void {
  login();
  line.host.isEntered = true;
  ProtoMap.me.register();
}

const take = (id: number, heard: unknown[]) => rpc.addCmdRegister(id, (message: unknown) => heard.push(message));

beforeEach(() => {
  errors = [];
  line = new GameLine();
  rpc = Rpc.me;
  setErrorHook((text) => errors.push(text));
});

afterEach(() => {
  useClock();
  setErrorHook(console.error);
  LogUtil.isLog = false;
  vi.restoreAllMocks();
});

describe('login', () => {
  it('signs the address and sends the heartbeat before the request for the snapshot', () => {
    Object.assign(line.host, { token: 'a+b&c#', version: '', sign: (texts: string[]) => `<${texts}>` });
    login();
    const query = new URL(line.last.url).searchParams;
    expect(Object.fromEntries(query)).toEqual({
      token: 'a+b&c#',
      reqTime: '1760000000',
      sign: '<a+b&c#,1760000000,,32>',
      version: '',
      bt: '32',
    });
    expect(line.last.names).toEqual(['C_WS_BASE', 'C_GAME_INFO']);
    expect([...line.last.raw[0]]).toEqual([0, 0, 0, 6, 0x23, 0x28]);
    expect([...line.last.raw[1].slice(0, 6), line.last.raw[1].length]).toEqual([0, 0, 0, 6, 0x04, 0x4c, 14]);
    expect(line.last.frames[1].stamp).toBe(line.now);
  });

  it('asks again when the connection is lost before the snapshot, and not after it', () => {
    login();
    line.last.close();
    line.pass(1100);
    line.last.open();
    expect(line.last.names).toEqual(['C_GAME_INFO']);

    take(MessageID.S_GAME_INFO, []);
    line.send(['S_GAME_INFO', {}]);
    line.host.isEntered = true;
    line.last.close();
    line.pass(1100);
    line.last.open();
    expect(line.last.names).toEqual([]);
    expect(line.shown).toEqual(['done', LOST, 'done', LOST, 'back', 'done']);
  });

  it('tries again when the first connection fails or does not open in time', () => {
    ServerTimeMgr.me.startup();
    rpc.connect('ws://garden', () => line.shown.push('login'));
    line.last.error('refused');
    line.pass(1100);
    expect(line.attempts.length).toBe(2);
    line.pass(31_100, 100);
    expect(line.attempts.map((attempt) => attempt.isClosed)).toEqual([true, true, false]);
    line.last.open();
    expect(line.shown).toEqual(['login', 'done']);
  });
});

describe('frames', () => {
  it('costs one frame when a message is damaged, unknown or makes its handler fail', () => {
    play();
    const heard: object[] = [];
    take(MessageID.S_WS_DATA_SYNC, heard);
    rpc.addCmdRegister(MessageID.S_PLANT, () => {
      throw new Error('handler');
    });
    const unknown = new Uint8Array([0, 0, 0, 6, 0x23, 0x2a]);
    const undecodable = new Uint8Array([0, 0, 0, 8, 0x23, 0x2b, 0x0a, 0x7f]);
    const sync = ['S_WS_DATA_SYNC', { items: { 5: 1 } }] as ['S_WS_DATA_SYNC', object];
    line.send(sync, ['S_PLANT', {}], undecodable, unknown, sync, ['S_TOFT_BUY', {}], sync);
    expect(heard.length).toBe(3);
    expect(errors.length).toBe(2);

    for (const rest of [[0, 0, 0, 5, 0x23, 0x2b], [0xff, 0, 0, 0, 0x23, 0x2b, 1], [0, 0, 0], []]) {
      line.send(sync, new Uint8Array(rest));
    }
    expect(heard.length).toBe(7);
  });

  it('stays up whatever arrives', () => {
    play();
    for (const id of Object.values(MessageID)) take(id, []);
    const random = seededRandom(11);
    const body = S_GAME_INFO.encode({ userInfo: { name: 'Ada' }, redDotList: [1, 2] }).finish();
    const whole = new Uint8Array([0, 0, 0, 6 + body.length, 0x04, 0x4d, ...body]);
    for (let i = 0; i < 3000; i++) {
      const bytes = i % 3 ? new Uint8Array(whole) : new Uint8Array(random(40)).map(() => random(256));
      if (i % 3) bytes[random(bytes.length)] = random(256);
      line.send(bytes);
    }
    rpc.removeCmdRegister(MessageID.S_PLANT);
    const heard: object[] = [];
    take(MessageID.S_PLANT, heard);
    line.send(['S_PLANT', {}]);
    expect([heard.length, rpc.isConnected]).toEqual([1, true]);
  });

  it('keeps the first handler of a message, and logs replies without passwords', () => {
    play();
    const log = vi.spyOn(console, 'info').mockImplementation(() => {});
    const fault = vi.spyOn(console, 'error').mockImplementation(() => {});
    LogUtil.isLog = true;
    const heard: object[][] = [[], []];
    for (const list of heard) take(MessageID.S_TRADEITE_INFO, list);
    line.send(['S_TRADEITE_INFO', { list: [{ password: 4711 }] }]);
    expect(heard.map((list) => list.length)).toEqual([1, 0]);
    expect(fault.mock.calls.join()).toContain('[error = addCmdRegister 添加重复的消息 msgId=1209]');
    expect(log.mock.calls.join()).toContain('[S_C:1209 S_TRADEITE_INFO]');
    expect(log.mock.calls.join()).not.toContain('4711');
  });
});

it('knows by their order which request a refusal means', () => {
  play();
  const answered: string[] = [];
  line.host.onAnswered = (id) => MsgCode[id]?.startsWith('C_') && answered.push(MsgCode[id]);
  const ask = (...names: (keyof typeof MessageID)[]) => {
    for (const name of names) rpc.sendCmd({}, MessageID[name]);
  };
  ask('C_PLANT', 'C_VIDEO_REWARD', 'C_PLANT', 'C_EXCHANGE', 'C_PLANT');
  // Nobody answers the first one.
  line.send(['S_VIDEO_REWARD', {}], ['S_PLANT', {}], ['S_WS_DATA_SYNC', {}], ['S_MSG_EXCEPTION', { code: 1002 }]);
  expect(answered).toEqual(['C_VIDEO_REWARD', 'C_PLANT', 'C_EXCHANGE']);
  line.last.close();
  line.pass(5000);
  line.last.open();
  ask('C_EXCHANGE');
  line.send(['S_MSG_EXCEPTION', { code: 1002 }]);
  expect(answered.at(-1)).toBe('C_EXCHANGE');
});

describe('a lost connection', () => {
  it('keeps four kinds of request and sends one in a frame, stamped when it leaves', () => {
    play();
    line.last.close();
    rpc.sendCmd(new C_VIDEO_REWARD(), MessageID.C_VIDEO_REWARD);
    rpc.sendCmd(new C_PLANT(), MessageID.C_PLANT);
    rpc.sendCmd({}, MessageID.C_FLOWER_WAR_V2);
    line.refuse(5000);
    line.last.open();
    line.pass(33);
    expect(line.last.names).toEqual(['C_VIDEO_REWARD']);
    line.pass(100);
    expect(line.last.names).toEqual(['C_VIDEO_REWARD', 'C_FLOWER_WAR_V2']);
    expect(line.last.frames[0].stamp).toBeGreaterThan(line.now - 150);
    // They were lost with their line.
    line.last.close();
    line.pass(1100);
    line.last.open();
    line.send(['S_WS_BASE', { gmt: line.now }]);
    line.pass(100);
    expect(line.last.names).toEqual(['C_VIDEO_REWARD', 'C_FLOWER_WAR_V2']);
  });

  it('is tried again silently for an hour, and 29 times once somebody needs it', () => {
    play();
    line.shown = [];
    line.last.close();
    expect(line.refuse(3_600_000)).toBeGreaterThan(1500);
    expect(line.shown).toEqual([LOST]);

    rpc.tryShowLoading();
    expect(line.refuse(120_000)).toBe(29);
    expect(line.shown).toEqual([LOST, 'waiting', GAVE_UP, 'done']);
    rpc.tryShowLoading();
    rpc.reStart();
    expect([line.refuse(10_000), line.shown.length]).toEqual([0, 4]);
  });

  it('counts anew after it was open', () => {
    play();
    for (let round = 0; round < 3; round++) {
      line.last.close();
      rpc.tryShowLoading();
      line.refuse(20_000);
      line.last.open();
    }
    expect([rpc.isConnected, line.shown.includes(GAVE_UP)]).toEqual([true, false]);
  });

  it('stays lost when the account is used elsewhere', () => {
    play();
    const sent = line.last.names.length;
    rpc.addCmdRegister(MessageID.S_MSG_EXCEPTION, () => {
      line.host.isReplaced = true;
      ServerTimeMgr.me.clear();
      rpc.dispose();
    });
    line.send(['S_MSG_EXCEPTION', { code: 13000 }]);
    line.last.close();
    rpc.sendCmd(new C_VIDEO_REWARD(), MessageID.C_VIDEO_REWARD);
    ServerTimeMgr.me.start();
    rpc.reStart();
    line.pass(60_000, 500);
    expect([line.attempts.length, line.last.names.length]).toEqual([1, sent]);
  });
});

it('knows five messages while logging in and all that have a type in the game', () => {
  const { msgIdMap } = ProtoMsgIdMap.ins;
  expect(msgIdMap.size).toBe(0);
  ProtoMsgIdMap.ins.register();
  expect([...msgIdMap.keys()].sort()).toEqual([1000, 1100, 1101, 9000, 9001]);
  ProtoMap.me.register();
  ProtoMsgIdMap.ins.add(1100, messages.C_PLANT as MessageClass);
  const typed = Object.keys(MessageID).filter((name) => name in messages);
  expect([msgIdMap.size, msgIdMap.get(1100)]).toEqual([typed.length, C_GAME_INFO]);
});
