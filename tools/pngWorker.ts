import { deflateSync } from 'node:zlib';

export interface PngTask {
  width: number;
  height: number;
  /** Red, green, blue, alpha. */
  pixels: Uint8Array;
}

const table = Array.from({ length: 256 }, (_, n) => {
  for (let k = 0; k < 8; k++) n = n & 1 ? 0xedb88320 ^ (n >>> 1) : n >>> 1;
  return n >>> 0;
});
function crc(data: Uint8Array): number {
  let c = 0xffffffff;
  for (const byte of data) c = table[(c ^ byte) & 255] ^ (c >>> 8);
  return (c ^ 0xffffffff) >>> 0;
}
function chunk(type: string, data: Uint8Array): Buffer {
  const out = Buffer.alloc(data.length + 12);
  out.writeUInt32BE(data.length, 0);
  out.write(type, 4, 'latin1');
  out.set(data, 8);
  out.writeUInt32BE(crc(out.subarray(4, data.length + 8)), data.length + 8);
  return out;
}

/** Each row as differences to its neighbours, in the way of five that leaves the smallest ones. */
function filtered({ width, height, pixels }: PngTask): Uint8Array {
  const wide = width * 4;
  const out = new Uint8Array((wide + 1) * height);
  const rows = Array.from({ length: 5 }, () => new Uint8Array(wide));
  const empty = new Uint8Array(wide);
  for (let y = 0; y < height; y++) {
    const row = pixels.subarray(y * wide, (y + 1) * wide);
    const above = y ? pixels.subarray((y - 1) * wide, y * wide) : empty;
    const sums = [0, 0, 0, 0, 0];
    for (let i = 0; i < wide; i++) {
      const a = i < 4 ? 0 : row[i - 4];
      const b = above[i];
      const c = i < 4 ? 0 : above[i - 4];
      const p = a + b - c;
      const [pa, pb, pc] = [Math.abs(p - a), Math.abs(p - b), Math.abs(p - c)];
      const near = pa <= pb && pa <= pc ? a : pb <= pc ? b : c;
      const x = row[i];
      for (let kind = 0; kind < 5; kind++) {
        const guess = kind === 0 ? 0 : kind === 1 ? a : kind === 2 ? b : kind === 3 ? (a + b) >> 1 : near;
        const d = (x - guess) & 255;
        rows[kind][i] = d;
        sums[kind] += d < 128 ? d : 256 - d;
      }
    }
    const best = sums.indexOf(Math.min(...sums));
    out[y * (wide + 1)] = best;
    out.set(rows[best], y * (wide + 1) + 1);
  }
  return out;
}

export function work(task: PngTask): Uint8Array {
  const head = Buffer.alloc(13);
  head.writeUInt32BE(task.width, 0);
  head.writeUInt32BE(task.height, 4);
  head.set([8, 6, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from('89504e470d0a1a0a', 'hex'),
    chunk('IHDR', head),
    chunk('IDAT', deflateSync(filtered(task), { level: 9 })),
    chunk('IEND', new Uint8Array()),
  ]);
}
