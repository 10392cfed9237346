import { describe, expect, it } from 'vitest';
import { sampleRows } from '../../content/tables/all';
import { FixedItemId } from '../../src/core/config/ids';
import { MessageID, type Messages } from '../../src/core/net/messages';
import { BareClient, frameOf, TestGame } from '../../test/bareClient';
import { gameTables } from '../../tools/gameData';
import { seededRandom } from '../random';
import { inScenario } from '../scenario';
import { MemoryStore } from '../store/store';
import type { Area } from './area';
import { areas } from './areas/all';
import { admitted, localLine } from './gate';
import { Code } from './refusal';
import { statePart } from './state';

const { Gold, Water } = FixedItemId;
const HOUR = 3_600_000;

describe('login', () => {
  it('sends the whole snapshot, with each record that the client reads unasked', () => {
    const game = new TestGame();
    const info = new BareClient(game, 7001).ask('C_GAME_INFO');
    const required = `userInfo assets cultivateInfo flowerOrder otherParams cultivateResearchInfo challengeOrder
      guildCompetitionTask dailySignInInfo hotAirBalloon`;
    for (const field of required.split(/\s+/)) expect(info[field as keyof typeof info], field).toBeTypeOf('object');
    for (const text of [info.flowerOrder!.target, info.flowerOrder!.reward, info.dailySignInInfo!.progressStatus]) {
      expect(JSON.parse(text)).toBeTypeOf('object');
    }
    expect(info.userInfo).toMatchObject({ userId: 7001, level: 1, exp: 0 });
    expect(info.plantList.map(({ decorId }) => decorId)).toEqual([1, 2, 3, 4, 5, 6, 7, 8, 9]);
    expect(info.flowerbedList.map(({ indexId }) => indexId)).toEqual([1]);
    expect(info.flowerList.every(({ status }) => status === 2)).toBe(true);
  });

  it('answers the heartbeat at once, and keeps pushes back until the client plays', () => {
    const game = new TestGame();
    const client = new BareClient(game, 1001);
    const give = () => game.server.act(1001, ({ bag }) => bag.add(Gold, 10));
    client.ask('C_GAME_INFO');
    give();
    game.pass(1000);
    expect(client.ask('C_WS_BASE').gmt).toBe(game.now);
    expect(client.names).toEqual(['S_GAME_INFO', 'S_WS_BASE', 'S_WS_BASE']);
    client.ask('C_VASE_FLOWER_SPECTRUM');
    expect(client.names.slice(3)).toEqual(['S_WS_DATA_SYNC', 'S_VASE_FLOWER_SPECTRUM']);
    give();
    game.pass(1000);
    expect(client.totals).toEqual({ [Gold]: 520 });
  });

  it('tells the older connection when the account is used elsewhere, and nothing more', () => {
    const game = new TestGame();
    const old = game.play(1001);
    const client = game.play(1001);
    expect([old.heard, old.isClosed]).toEqual([[['S_MSG_EXCEPTION', { code: Code.replaced }]], true]);
    game.server.leave(old.connection);
    client.ask('C_WS_BASE');
    expect([client.isClosed, old.heard.length]).toEqual([false, 1]);
  });

  it('lets in whoever holds a token and signed for it, and tells whose session has ended', () => {
    const admission = {
      playerOfToken: (token: string) => (token === 'a+b' ? 5 : undefined),
      sign: (texts: string[]) => `<${texts}>`,
    };
    const address = (token: string, sign: string) =>
      `/?token=${encodeURIComponent(token)}&reqTime=1&sign=${encodeURIComponent(sign)}&version=&bt=32`;
    expect(admitted(address('a+b', '<a+b,1,,32>'), admission)).toBe(5);
    expect(admitted(address('a+b', '<a+b,2,,32>'), admission)).toBeUndefined();
    expect(admitted(address('ended', '<ended,1,,32>'), admission)).toBeNull();

    const game = new TestGame();
    const queue: (() => void)[] = [];
    const connect = localLine(game.server, admission, (work) => queue.push(work));
    const run = () => {
      while (queue.length) queue.shift()!();
    };
    const heard: unknown[] = [];
    const events = {
      open: () => heard.push('open'),
      message: (bytes: Uint8Array) => heard.push(bytes.length),
      close: () => heard.push('closed'),
      error: (error: unknown) => heard.push(error),
    };
    connect(address('a+b', 'wrong'), events);
    connect(address('ended', '<ended,1,,32>'), events);
    const line = connect(address('a+b', '<a+b,1,,32>'), events);
    expect(heard).toEqual([]);
    run();
    line.send(frameOf('C_WS_BASE', {}));
    run();
    line.close();
    run();
    expect(heard).toEqual(['refused', 'open', 'open', 9, 'closed', 13, 'closed']);
  });
});

describe('requests', () => {
  const pocket = statePart('pocket', () => ({ stones: 0 }));
  const odd: Area = {
    handlers: {
      C_TEST: (player, { test2 }, game) => {
        pocket(player).stones = test2;
        player.bag.add(Water, 1);
        pocket(game.player(102)!).stones = test2;
        if (test2 > 5) player.bag.take(Gold, 1_000_000);
        if (test2 < 0) throw new Error('odd');
        return { test2 };
      },
    },
    redDots: (player) => (pocket(player).stones > 3 ? [90, 91] : []),
  };

  it('are answered first; then come the totals, and red dots once', () => {
    const game = new TestGame({}, { areas: [...areas, odd] });
    game.play(102);
    const client = game.play(1001);
    client.ask('C_TEST', { test2: 5 });
    client.ask('C_TEST', { test2: 4 });
    expect(client.heard.map(([name, message]) => [name, ...(message.redDotList ?? [])])).toEqual([
      ['S_TEST'],
      ['S_WS_DATA_SYNC'],
      ['S_WS_DATA_RED_BOT', 90, 91],
      ['S_TEST'],
      ['S_WS_DATA_SYNC'],
    ]);
    expect(new BareClient(game, 1001).ask('C_GAME_INFO').redDotList).toEqual(expect.arrayContaining([90, 91]));
  });

  it('change nothing at all when they are refused or fail', () => {
    const game = new TestGame({}, { areas: [...areas, odd] });
    game.play(102);
    const client = game.play(1001);
    const water = client.player.bag.count(Water);
    expect(client.refusal('C_TEST', { test2: 6 })).toBe(Code.items);
    expect(client.totals).toMatchObject({ [Gold]: 500, [Water]: water });
    expect(client.refusal('C_TEST', { test2: -1 })).toBe(Code.trouble);
    expect([pocket(client.player).stones, client.player.bag.count(Water)]).toEqual([0, water]);
    expect(pocket(game.server.player(102)!).stones).toBe(0);
    expect(game.logged).toEqual(['C_TEST failed']);
  });

  it('that nobody knows or that are damaged cost one frame', () => {
    const game = new TestGame();
    const client = game.play(1001);
    const good = frameOf('C_VASE_FLOWER_SPECTRUM', {});
    const stamp = new Array(8).fill(0);
    const bad = [
      [0, 0, 0, 6, 0x23, 0x2a, ...stamp],
      [0, 0, 0, 8, 0x04, 0x58, 0x0a, 0x7f, ...stamp],
      [0, 0, 0, 6, 0x04, 0x4d, ...stamp],
    ];
    for (const frame of [...bad, [0xff, 0, 0, 0, 4, 0x4c, 1], [0, 0, 0, 5, 4, 0x4c], [1]]) {
      client.connection.receive(new Uint8Array([...good, ...frame]));
    }
    client.connection.receive(new Uint8Array([...good, ...bad.flat(), ...good]));
    expect(client.names.filter((name) => name === 'S_VASE_FLOWER_SPECTRUM').length).toBe(8);
    // Whoever sends many of them doesn't fill the log.
    game.pass(60_000);
    client.connection.receive(new Uint8Array([1]));
    expect(game.logged).toEqual([
      'player 1001 sent the unknown message 9002',
      'player 1001 sent no frame; 8 more such lines were left out',
    ]);
    for (let i = 0; i < 2; i++) client.connection.receive(frameOf('C_TEST', {}));
    expect(game.logged.slice(2)).toEqual(['nothing answers C_TEST']);
  });

  it('can be anything: the server stays up and nobody gets rich', () => {
    const tables = inScenario(gameTables(sampleRows), 'all', new TestGame().now);
    const game = new TestGame({}, { tables });
    const events = game.server.tables.rows('Activity');
    game.pass(0);
    const client = game.play(1001);
    const random = seededRandom(5);
    const names = [
      ...Object.keys(MessageID).filter((name) => name.startsWith('C_')),
      ...new Array(20).fill(areas.flatMap(({ handlers }) => Object.keys(handlers ?? {}))).flat(),
    ];
    const values = [-1, 0, 1, 2, 7, 101, 1001, 40011001, 2 ** 31 - 1, -(2 ** 31)];
    const fields = 'itemId decorId indexId num count type friendId ikebanaId videoId tourId activityId test2'.split(
      ' ',
    );
    for (let i = 0; i < 6000; i++) {
      const value = () => values[random(values.length)];
      const request = {
        ...Object.fromEntries(fields.map((field) => [field, value()])),
        decorIds: [value(), value()],
        itemIds: [value()],
        activityId: events[random(events.length)].activityId,
        value: String(value()),
      };
      const name = names[random(names.length)] as keyof Messages;
      let frame: Uint8Array = new Uint8Array(random(60)).map(() => random(256));
      try {
        if (i % 4) frame = frameOf(name, request as object);
      } catch {
        // Messages with other types under these names.
      }
      if (i % 4 === 3) frame[random(frame.length)] = random(256);
      client.connection.receive(frame);
      if (i % 100 === 0) game.pass(1000);
    }
    const state = client.player.bag.state;
    const counts = [...Object.values(state.items), ...Object.values(state.flowers).flatMap(Object.values)];
    expect(counts.every((count) => Number.isSafeInteger(count) && count >= 0 && count < 100_000)).toBe(true);
    expect(game.logged.filter((text) => text.endsWith(' failed'))).toEqual([]);
    expect(client.ask('C_WS_BASE').gmt).toBe(game.now);
  });
});

describe('saving', () => {
  const open = (texts: [string, string][] = []) => {
    const store = new MemoryStore(new Map(texts));
    return { store, game: new TestGame({}, { store }) };
  };

  it('brings a garden through a restart, and fills what an older one does not hold', () => {
    const { store, game } = open([['player/1001/bag', '{"level":3}']]);
    const client = game.play(1001);
    expect([client.player.bag.level, client.player.bag.count(Gold)]).toEqual([3, 500]);
    client.ask('C_PLANT', { itemId: 40011001, decorIds: [2] });
    const later = open([...store.texts]);
    expect(new BareClient(later.game, 1001).ask('C_GAME_INFO').plantList[1].itemId).toBe(40011001);
  });

  it('forgets whoever asks for it', () => {
    const { store, game } = open();
    const client = game.play(1001);
    expect(client.refusal('C_CANCEL_ACCOUNT', { name: '兰', idCard: '1' })).toBe(Code.trouble);
    expect(client.ask('C_CANCEL_ACCOUNT', { name: '兰', idCard: '11010119900101123X' }).status).toBe(true);
    game.pass(HOUR);
    expect([client.isClosed, [...store.read('player/1001/')]]).toEqual([true, []]);
    expect(game.play(1001).player.bag.level).toBe(1);
  });
});
