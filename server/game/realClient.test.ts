import { afterEach, beforeEach, expect, it } from 'vitest';
import { setServerTimeSource } from '../../src/core/framework/time/serverTime';
import { C_GAME_INFO, C_PLANT, C_VIDEO_REWARD, MessageID } from '../../src/core/net/messages';
import { ProtoMap } from '../../src/core/net/protoMap';
import { ProtoMsgIdMap } from '../../src/core/net/protoMsgIdMap';
import { Rpc } from '../../src/core/net/rpc';
import { ServerTimeMgr } from '../../src/core/net/serverTimeMgr';
import { useClock } from '../../src/engine/display/clock';
import { type SocketLine, setSocketBackend } from '../../src/engine/display/socket';
import { timers } from '../../src/engine/display/timers';
import { TestGame } from '../../test/bareClient';
import { GameLine } from '../../test/gameLine';
import { VERSION } from '../startup';
import { localLine } from './gate';

const SNOW = 40011001;
const HOUR = 3_600_000;

let client: GameLine;
let game: TestGame;
let heard: [string, any][];
let line: SocketLine | null;
let isDown: boolean;

const names = () => heard.map(([name]) => name);

/** Lets both ends live on. */
function pass(ms: number, step = 33): void {
  for (let left = ms; left > 0; left -= step) {
    client.pass(step, step);
    game.now = client.now;
    game.server.tick();
  }
}

function cut(): void {
  line?.close();
  pass(66);
}

beforeEach(() => {
  client = new GameLine();
  game = new TestGame({ Video: [{ videoId: 10004, limit: 9, freshTime: 1, rewardItems: '{"11000001":30}' }] });
  game.now = client.now;
  heard = [];
  isDown = false;
  const admission = { playerOfToken: () => 1001, sign: (texts: string[]) => texts.join() };
  Object.assign(client.host, { token: 'token', version: VERSION, sign: admission.sign });
  const connect = localLine(game.server, admission, (work) => timers.once(1, work, {}));
  setSocketBackend((url, events) => {
    if (!isDown) return (line = connect(url, events));
    timers.once(1, () => events.error('down'), {});
    return { send() {}, close() {} };
  });

  ProtoMsgIdMap.ins.register();
  ServerTimeMgr.me.startup();
  for (const name of ['S_GAME_INFO', 'S_PLANT', 'S_WS_DATA_SYNC', 'S_VIDEO_REWARD', 'S_MSG_EXCEPTION'] as const) {
    Rpc.me.addCmdRegister(MessageID[name], (message: object) => {
      heard.push([name, message]);
      if (name !== 'S_GAME_INFO') return;
      client.host.isEntered = true;
      ProtoMap.me.register();
    });
  }
  Rpc.me.connect('ws://garden', () => {
    Rpc.me.start();
    Rpc.me.sendCmd(new C_GAME_INFO(), MessageID.C_GAME_INFO);
  });
});

afterEach(() => {
  useClock();
  setServerTimeSource();
});

it('the client goes on after a loss before the snapshot, in a request, with waiting requests and for an hour', () => {
  client.pass(1);
  cut();
  expect(names()).toEqual([]);
  pass(1500);
  expect(names()).toEqual(['S_GAME_INFO']);

  const plant = (decorId: number) =>
    Rpc.me.sendCmd(new C_PLANT({ itemId: SNOW, decorIds: [decorId] }), MessageID.C_PLANT);
  plant(1);
  cut();
  pass(1500);
  plant(2);
  pass(100);
  expect(heard.at(-1)![1].data[0].decorId).toBe(2);

  plant(4);
  // The answer is on its way.
  pass(1, 1);
  cut();
  const planted = () => heard.filter(([, { data }]) => data?.[0].decorId === 4).length;
  expect(planted()).toBe(0);
  for (let i = 0; i < 3; i++) {
    pass(1500);
    expect(planted()).toBe(1);
    cut();
  }

  isDown = true;
  cut();
  Rpc.me.sendCmd(new C_VIDEO_REWARD({ videoId: 10004 }), MessageID.C_VIDEO_REWARD);
  pass(5000);
  isDown = false;
  pass(1500);
  expect(names().slice(-2)).toEqual(['S_VIDEO_REWARD', 'S_WS_DATA_SYNC']);

  isDown = true;
  cut();
  pass(HOUR, 500);
  isDown = false;
  pass(1500);
  plant(3);
  pass(100);
  expect(heard.at(-1)![1].data[0].decorId).toBe(3);
  expect(names().filter((name) => name === 'S_GAME_INFO').length).toBe(1);
});

it('what others send while the line is down comes once it is back, however much it is', () => {
  pass(100);
  const plant = (decorId: number) =>
    Rpc.me.sendCmd(new C_PLANT({ itemId: SNOW, decorIds: [decorId] }), MessageID.C_PLANT);
  plant(1);
  pass(100);
  const { connection } = game.server.player(1001)!;
  heard.length = 0;
  for (const decorId of [11, 12, 13]) {
    if (decorId === 12) cut();
    const data = Array.from({ length: decorId === 13 ? 20_000 : 1 }, () => ({ decorId }));
    connection!.push('S_PLANT', { data });
  }
  for (let i = 0; i < 20; i++) {
    pass(50);
    cut();
  }
  pass(1500);
  const told = heard.flatMap(([name, { data }]) => (name === 'S_PLANT' ? [[data[0].decorId, data.length]] : []));
  expect(told).toEqual([
    [11, 1],
    [12, 1],
    [13, 20_000],
  ]);
});

it.each([
  [VERSION, 1],
  ['1.0.0', 0],
])('a lost answer comes again to a client of version %s: %i', (version, times) => {
  client.host.version = version;
  pass(100);
  cut();
  pass(1500);
  Rpc.me.sendCmd(new C_PLANT({ itemId: SNOW, decorIds: [1] }), MessageID.C_PLANT);
  pass(1, 1);
  cut();
  pass(3000);
  expect(names().filter((name) => name === 'S_PLANT').length).toBe(times);
});
