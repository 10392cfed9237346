import { fetchWhole } from './fetching';
import { loadFont } from './fonts';
import { guarded, reportError } from './guard';
import { hasPage } from './headless';
import { imageSize } from './imageSize';
import { createTexture, decodedTexture, destroyTexture, type Texture } from './texture';
import { timers } from './timers';

export type LoadType = 'buffer' | 'text' | 'json' | 'xml' | 'image' | 'sound' | 'font';
type Progress = (fraction: number) => void;
type Done = (data: any | null) => void;

/** What fetches files: the page's own, or a file system for programs without a page. */
export interface Transport {
  bytes(url: string, progress?: Progress): Promise<Uint8Array | null>;
}

const ATTEMPTS = 2;

let transport: Transport = {
  async bytes(url, progress) {
    const { status, body } = await fetchWhole(url, undefined, progress);
    return status >= 200 && status < 300 ? body : null;
  },
};

export function setTransport(next: Transport): void {
  transport = next;
}

/** Pictures come out as textures; without a page as blank ones of the file's size. Null when it is no picture. */
export async function decodeImage(bytes: Uint8Array): Promise<Texture | null> {
  if (!hasPage) {
    const size = imageSize(bytes);
    return size && createTexture(size);
  }
  // Whatever the file is called, the browser looks at what it holds.
  const decode = () =>
    createImageBitmap(new Blob([bytes as Uint8Array<ArrayBuffer>]), { premultiplyAlpha: 'premultiply' });
  return decodedTexture(() => decode().catch(() => null));
}

const DECODERS: Record<LoadType, (bytes: Uint8Array, url: string) => unknown> = {
  buffer: (bytes) => bytes,
  sound: (bytes) => bytes,
  text: (bytes) => new TextDecoder().decode(bytes),
  json: (bytes) => JSON.parse(new TextDecoder().decode(bytes)),
  xml: (bytes) => {
    const text = new TextDecoder().decode(bytes);
    return hasPage ? new DOMParser().parseFromString(text, 'text/xml') : text;
  },
  image: decodeImage,
  font: async (bytes, url) => {
    const name = url.replace(/^.*\//, '').replace(/\.\w+$/, '');
    const address = hasPage ? URL.createObjectURL(new Blob([bytes as Uint8Array<ArrayBuffer>])) : url;
    return (await loadFont(name, address)) ? name : null;
  },
};

interface Waiting {
  done: Done;
  progress?: Progress;
}

const loaded = new Map<string, unknown>();
const underWay = new Map<string, Waiting[]>();

async function fetchBytes(url: string, type: LoadType, progress: Progress): Promise<Uint8Array | null> {
  const read = loader.sources[type];
  for (let attempt = 1; attempt <= ATTEMPTS; attempt++) {
    try {
      const bytes = await (read?.(url) ?? transport.bytes(loader.rewrite(url), progress));
      if (bytes) return bytes;
    } catch (error) {
      if (attempt === ATTEMPTS) reportError(`load error! ${url}`, error);
    }
  }
  return null;
}

async function run(url: string, type: LoadType, waiting: Waiting[]): Promise<void> {
  let data: unknown = null;
  try {
    const bytes = await fetchBytes(url, type, (fraction) => {
      for (const { progress } of waiting) progress?.(fraction);
    });
    if (bytes) data = (await DECODERS[type](bytes, url)) ?? null;
  } catch (error) {
    reportError(`decode error! ${url}`, error);
  }
  const wanted = underWay.get(url) === waiting;
  if (wanted) {
    underWay.delete(url);
    if (data !== null) loaded.set(url, data);
  }
  for (const { done } of waiting) guarded('load handler', done, undefined, [data]);
}

/** Loads files and keeps what it has loaded. A failed load is tried once more. */
export const loader = {
  /** What a file is by its ending, for loads that don't say it. */
  types: {
    bin: 'buffer',
    data: 'buffer',
    txt: 'text',
    json: 'json',
    xml: 'xml',
    png: 'image',
    jpg: 'image',
    mp3: 'sound',
    ogg: 'sound',
    ttf: 'font',
    woff2: 'font',
  } as Record<string, LoadType>,

  /** Turns an address into the one that is asked for; what is loaded is kept under the first. */
  rewrite: (url: string): string => url,

  /** Where files of a type are read instead of being asked for. */
  sources: {} as Partial<Record<LoadType, (url: string) => Promise<Uint8Array>>>,

  /** Answers later than this call, also when the file is here already; null when it can't be had. */
  load(url: string, type: LoadType | null, done: Done, progress?: Progress): void {
    if (loaded.has(url)) {
      timers.next(() => done(loaded.get(url) ?? null));
      return;
    }
    const others = underWay.get(url);
    if (others) {
      others.push({ done, progress });
      return;
    }
    const waiting = [{ done, progress }];
    underWay.set(url, waiting);
    void run(url, type ?? loader.types[url.slice(url.lastIndexOf('.') + 1)] ?? 'buffer', waiting);
  },

  /** The bare file, which isn't kept; null when it can't be had. */
  fetch: (url: string): Promise<Uint8Array | null> => transport.bytes(loader.rewrite(url)).catch(() => null),

  get(url: string): any {
    return loaded.get(url) ?? null;
  },

  /** Forgets a file; one that is still on its way is delivered but not kept. */
  clear(url: string): void {
    const data = loaded.get(url);
    loaded.delete(url);
    underWay.delete(url);
    if (data && (data as Texture).isTexture) destroyTexture(data as Texture);
  },
};
