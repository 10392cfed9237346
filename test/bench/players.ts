import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { readFrame } from '../../src/core/net/frame';
import { MessageID } from '../../src/core/net/messages';
import { frameOf } from '../bareClient';
import { connect } from '../networkClient';

const SNOW = 40011001;
const PLOTS = [1, 2, 3, 4, 5, 6];
const ACT = 1000;

/** What each player does again and again. */
const acts = [
  { request: frameOf('C_PLANT', { itemId: SNOW, decorIds: PLOTS }), reply: MessageID.S_PLANT },
  { request: frameOf('C_PLANT_WATER', { decorIds: PLOTS }), reply: MessageID.S_PLANT_WATER },
  { request: frameOf('C_PLANT_HARVEST_V2', { decorIds: PLOTS }), reply: MessageID.S_PLANT_HARVEST_V2 },
];

interface Crowd {
  server: string;
  players: number;
  /** How often each of them acts. */
  rounds: number;
}

/** Lets many players act once a second, each at a moment of his own, and answers how long the replies took (ms). */
export async function work({ server, players, rounds }: Crowd): Promise<number[]> {
  const clients = await Promise.all(Array.from({ length: players }, (_, i) => enter(server, `bench${i}`)));
  // Their logins are not measured.
  await pause(ACT);
  const times: number[] = [];
  await Promise.all(
    clients.map(async (client, i) => {
      await pause((ACT * i) / players);
      const start = performance.now();
      for (let round = 0; round < rounds; round++) {
        await pause(start + round * ACT - performance.now());
        const { request, reply } = acts[round % acts.length];
        times.push(await client.ask(request, reply));
      }
      client.leave();
    }),
  );
  return times.sort((a, b) => a - b);
}

const pause = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

async function enter(server: string, platformId: string) {
  const socket = await connect(server, platformId);
  /** Answers how long the reply took. */
  const ask = (request: Uint8Array, reply: number) =>
    new Promise<number>((resolve, reject) => {
      const start = performance.now();
      const hear = (bytes: Buffer) => {
        const { id } = readFrame(new ByteArray(bytes, false))!;
        if (id !== reply && id !== MessageID.S_MSG_EXCEPTION) return;
        socket.off('message', hear);
        if (id === reply) resolve(performance.now() - start);
        else reject(new Error('a player was refused'));
      };
      socket.on('message', hear).send(request);
    });
  await ask(frameOf('C_GAME_INFO', {}), MessageID.S_GAME_INFO);
  return { ask, leave: () => socket.close() };
}
