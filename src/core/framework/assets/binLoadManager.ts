import { wallClock } from '../../../engine/display/clock';
import { loader } from '../../../engine/display/loader';
import { timers } from '../../../engine/display/timers';
import { MiniFsSystem } from './miniFsSystem';

const MAX_SIZE = 150 * 1024 * 1024;
const FREE_MIN_TIME = 60_000;
const CHECK_INTERVAL = 5000;
const DROPS_PER_CHECK = 10;

/** Keeps the bytes of loaded files, so that what was decoded from them and let go comes back without the network. */
export class BinLoadManager {
  /** The longest unused first. */
  private readonly entries = new Map<string, { bytes: Uint8Array; useTime: number }>();
  private size = 0;
  private checking = false;

  constructor(private readonly maxSize = MAX_SIZE) {}

  async load(url: string, onProgress?: (fraction: number) => void): Promise<Uint8Array> {
    const held = this.useAsset(url);
    if (held) return held;
    if (MiniFsSystem.isEnable() && !url.includes(':')) return MiniFsSystem.read(url);
    return this.fetch(url, onProgress);
  }

  /** The bytes when they are held, which counts as a use. */
  useAsset(url: string): Uint8Array | undefined {
    const entry = this.entries.get(url);
    if (entry) this.keep(url, entry.bytes);
    return entry?.bytes;
  }

  drop(url: string): void {
    this.size -= this.entries.get(url)?.bytes.length ?? 0;
    this.entries.delete(url);
  }

  private async fetch(url: string, onProgress?: (fraction: number) => void): Promise<Uint8Array> {
    const bytes = await new Promise<Uint8Array | null>((done) => loader.load(url, 'buffer', done, onProgress));
    loader.clear(url);
    if (!bytes) throw new Error(`null asset!${url}`);
    if (!this.entries.has(url)) this.size += bytes.length;
    this.keep(url, bytes);
    if (!this.checking) timers.loop(CHECK_INTERVAL, this.check, this);
    this.checking = true;
    return bytes;
  }

  private keep(url: string, bytes: Uint8Array): void {
    this.entries.delete(url);
    this.entries.set(url, { bytes, useTime: wallClock() });
  }

  private check(): void {
    let left = DROPS_PER_CHECK;
    for (const [url, { useTime }] of this.entries) {
      if (left-- === 0 || this.size <= this.maxSize || wallClock() - useTime < FREE_MIN_TIME) return;
      this.drop(url);
    }
  }
}
