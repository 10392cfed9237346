import { expect, it } from 'vitest';
import { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { readFrame } from '../../src/core/net/frame';
import { Heard } from '../../src/core/net/heard';
import { MessageID, S_TEST } from '../../src/core/net/messages';
import { seededRandom } from '../random';
import { packed } from './connection';
import { Sent } from './sent';

/** No message is longer on its way (ms). */
const SLOWEST = 9000;

it('brings every message once and in its order, wherever lines break', () => {
  for (let seed = 1; seed <= 10; seed++) {
    const random = seededRandom(seed);
    const sent = new Sent('');
    const heard = new Heard();
    const got: number[] = [];
    let line: { frame: Uint8Array; time: number }[] = [];
    let [time, pulse, count, missed] = [0, 0, 0, 0];
    const send = (frame: Uint8Array) => {
      sent.add(frame, time);
      line.push({ frame, time });
    };
    const beat = () => send(packed('S_WS_BASE', { gmt: (pulse = Math.max(time, pulse + 1)) }));
    const take = () => {
      const { id, body } = readFrame(new ByteArray(line.shift()!.frame, false))!;
      if (heard.noteRepeat(id, body)) return;
      if (id === MessageID.S_TEST) got.push(S_TEST.decode(body).test2);
      // What has no answer by now is asked again.
      else expect(got.length).toBeGreaterThanOrEqual(missed);
    };
    const goOn = () => {
      heard.begin();
      missed = count;
      line = sent.again().map((frame) => ({ frame, time }));
      beat();
    };
    beat();
    for (let step = 0; step < 1000; step++) {
      time += random(500);
      while (line.length > 0 && (line[0].time + SLOWEST < time || random(3) > 0)) take();
      if (random(3) > 0) send(packed('S_TEST', { test2: count++ }));
      if (random(5) === 0) sent.confirm(time);
      if (random(20) === 0) beat();
      if (random(20) === 0) goOn();
    }
    goOn();
    while (line.length > 0) take();
    expect(got).toEqual(Array.from({ length: count }, (_, i) => i));
  }
});
