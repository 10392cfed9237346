import { createMp3Encoder, createOggEncoder } from 'wasm-media-encoders';
import type { Channels } from '../content/sounds/mix';
import { RATE } from '../content/sounds/synth';

const FRAME = 1152;
/** The encoder adds so much silence to the start. */
const ENCODER_DELAY = 576;
/** Decoders drop this much of the end by themselves. */
const DECODER_DELAY = 529;
/** 64 kbit/s, enough for the frame that tells the length. */
const HEAD_BITRATE = 5;
const HEAD_SIZE = (144 * 64000) / RATE;

/** So many samples are encoded at once. */
const PIECE = 1 << 20;

async function encode(
  encoder: Awaited<ReturnType<typeof createMp3Encoder | typeof createOggEncoder>>,
  channels: Channels,
  vbrQuality: number,
): Promise<Buffer> {
  // Equal streams in every build.
  const format = encoder.mimeType === 'audio/ogg' ? { oggSerialNo: 1 } : { outputSampleRate: RATE as 32000 };
  encoder.configure({ channels: channels.length as 1 | 2, sampleRate: RATE, vbrQuality, ...format });
  // The encoder keeps room for the longest piece that it has got, and uses its answers again, so they are copied.
  const parts: Buffer[] = [];
  for (let at = 0; at < channels[0].length; at += PIECE) {
    parts.push(Buffer.from(encoder.encode(channels.map((channel) => channel.subarray(at, at + PIECE)))));
  }
  return Buffer.concat([...parts, Buffer.from(encoder.finalize())]);
}

export const toOgg = async (channels: Channels) => encode(await createOggEncoder(), channels, 2);

/**
 * An mp3 has whole frames and starts late. Its first frame tells players where the sound begins and ends, so that a loop
 * goes round without a gap. A loop also gets its end before its start and its start behind its end: the frames at the
 * joint then hold what is really heard there.
 */
export async function toMp3(channels: Channels, goesRound: boolean, quality: number): Promise<Buffer> {
  const lead = goesRound ? FRAME : 0;
  const whole = channels.map((channel) => {
    const padded = new Float32Array(lead + channel.length + 2 * FRAME);
    if (goesRound) {
      padded.set(channel.subarray(-lead));
      padded.set(channel.subarray(0, 2 * FRAME), lead + channel.length);
    }
    padded.set(channel, lead);
    return padded;
  });
  const sound = await encode(await createMp3Encoder(), whole, quality);
  const frames = countFrames(sound);
  const before = ENCODER_DELAY + lead;
  const after = frames * FRAME - before - channels[0].length;
  if (after < DECODER_DELAY || after > 4095) throw new Error(`The encoder left ${after} samples behind the sound`);

  const head = Buffer.alloc(HEAD_SIZE);
  sound.copy(head, 0, 0, 4);
  head[2] = (HEAD_BITRATE << 4) | (head[2] & 0x0c);
  const tag = 4 + (channels.length === 1 ? 17 : 32);
  head.write('Xing', tag);
  // Of the usual fields only the number of frames and of bytes.
  head.writeUInt32BE(3, tag + 4);
  head.writeUInt32BE(frames, tag + 8);
  head.writeUInt32BE(sound.length + head.length, tag + 12);
  head.write('LAME3.100', tag + 16);
  head.writeUIntBE((before << 12) | after, tag + 37, 3);
  return Buffer.concat([head, sound]);
}

const BITRATES = [0, 32, 40, 48, 56, 64, 80, 96, 112, 128, 160, 192, 224, 256, 320];

function countFrames(sound: Buffer): number {
  let frames = 0;
  for (let at = 0; at + 4 <= sound.length; frames++) {
    if (sound.readUInt16BE(at) !== 0xfffb) throw new Error(`No mp3 frame at ${at}`);
    at += Math.floor((144000 * BITRATES[sound[at + 2] >> 4]) / RATE) + ((sound[at + 2] >> 1) & 1);
  }
  return frames;
}
