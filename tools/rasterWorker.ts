import { deflateRawSync } from 'node:zlib';
import { Resvg } from '@resvg/resvg-js';

export interface RasterTask {
  svg: string;
  /** Keeps the empty edges. */
  whole: boolean;
  fonts: string[];
}

/** Draws a picture, cuts its empty edges off and answers it as it is kept: size, place, packed pixels. */
export function work({ svg, whole, fonts }: RasterTask): Uint8Array {
  const font = {
    loadSystemFonts: false,
    fontFiles: svg.includes('<text') ? fonts : [],
    defaultFontFamily: 'Noto Sans SC',
  };
  const { width, height, pixels } = new Resvg(svg, { font }).render();
  const [left, top, right, bottom] = whole ? [0, 0, width, height] : bounds(pixels, width, height);
  const [w, h] = [right - left, bottom - top];
  const cut = new Uint8Array(w * h * 4);
  for (let y = 0; y < h; y++) {
    const from = ((y + top) * width + left) * 4;
    cut.set(pixels.subarray(from, from + w * 4), y * w * 4);
  }
  straighten(cut);
  const head = new Uint8Array(new Int32Array([width, height, left, top, w, h]).buffer);
  const packed = deflateRawSync(cut, { level: 1 });
  const out = new Uint8Array(head.length + packed.length);
  out.set(head);
  out.set(packed, head.length);
  return out;
}

function bounds(pixels: Uint8Array, width: number, height: number) {
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (pixels[(y * width + x) * 4 + 3] < 2) continue;
      if (x < left) left = x;
      if (x >= right) right = x + 1;
      if (y < top) top = y;
      bottom = y + 1;
    }
  }
  return right ? [left, top, right, bottom] : [0, 0, 1, 1];
}

/**
 * The drawing comes multiplied by its alpha; files hold plain colours. Steps of 3 can't be told from single ones and
 * make the files a quarter smaller.
 */
function straighten(pixels: Uint8Array) {
  for (let i = 0; i < pixels.length; i += 4) {
    const alpha = pixels[i + 3];
    for (let j = i; j < i + 3; j++) {
      const plain = alpha ? Math.min(255, (pixels[j] * 255) / alpha) : 0;
      pixels[j] = Math.round(plain / 3) * 3;
    }
    pixels[i + 3] = Math.round(alpha / 3) * 3;
  }
}
