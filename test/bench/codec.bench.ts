import type protobuf from 'protobufjs';
import { type Draft, S_GAME_INFO } from '../../src/core/net/messages';
import { readSchema } from '../../tools/protocol';

const ROUNDS = 400;
const BATCHES = 15;

/** Reads and writes the login snapshot of a player with 500 items, beside the code that the codec library makes for it. */
export async function benchCodec(): Promise<Record<string, string | number>[]> {
  const bytes = S_GAME_INFO.encode(snapshot()).finish();
  const made = readSchema().lookupType('com.game.S_GAME_INFO') as protobuf.Type;
  const ours = S_GAME_INFO.decode(bytes);
  const theirs = made.decode(bytes);
  if (Buffer.compare(S_GAME_INFO.encode(ours).finish(), made.encode(theirs).finish()) !== 0) {
    throw new Error('the two codecs write different bytes');
  }
  const rows = [
    { name: 'encode', run: () => S_GAME_INFO.encode(ours).finish(), other: () => made.encode(theirs).finish() },
    { name: 'decode', run: () => S_GAME_INFO.decode(bytes), other: () => made.decode(bytes) },
  ];
  return rows.map(({ name, run, other }) => {
    const [ms, libraryMs] = fastest([run, other]);
    return {
      name: `${name} login snapshot`,
      bytes: bytes.length,
      ms: Number(ms.toFixed(4)),
      libraryMs: Number(libraryMs.toFixed(4)),
      ratio: Number((ms / libraryMs).toFixed(2)),
    };
  });
}

/** Time of one call in the best of several batches, which take turns so that both meet the same load. */
function fastest(runs: (() => unknown)[]): number[] {
  const best = runs.map(() => Number.POSITIVE_INFINITY);
  for (let batch = 0; batch < BATCHES; batch++) {
    for (const [i, run] of runs.entries()) {
      const start = performance.now();
      for (let round = 0; round < ROUNDS; round++) run();
      best[i] = Math.min(best[i], (performance.now() - start) / ROUNDS);
    }
  }
  return best;
}

function snapshot(): Draft<S_GAME_INFO> {
  const now = 1_760_000_000_000;
  const list = <T>(count: number, make: (i: number) => T) => Array.from({ length: count }, (_, i) => make(i));
  return {
    userInfo: { userId: 100000123, level: 37, exp: 123456, name: '花园主人', headImg: '12', registerTime: now },
    plantList: list(60, (i) => ({ decorId: i + 1, harvestTime: now + i, itemId: 12000001 + i, status: 1, level: 3 })),
    flowerList: list(120, (i) => ({ itemId: 12000001 + i, level: 2, num: i * 3, seedNum: i, status: 1 })),
    profileInfoList: list(40, (i) => ({ infoType: 100 + i, info: '{"1":2,"3":4}', time: now })),
    itemList: list(500, (i) => ({ itemId: 13000001 + i, num: i * 7, expireTime: i % 5 ? 0 : now })),
    assets: { diamond: 420, gold: 1234567 },
    redDotList: [1, 4, 9],
    videoList: new Map(list(20, (i) => [i + 1, i])),
  };
}
