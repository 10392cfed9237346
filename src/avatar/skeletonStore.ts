import { wallClock } from '../engine/clock';
import type { Texture } from '../engine/texture';
import type { AssetWrapper } from '../framework/assets/assetBundle';
import { AssetManager } from '../framework/assets/assetManager';
import { Loggers } from '../framework/log/loggers';
import { pagesOf, type Regions, readAtlas } from '../skeletal/atlas';
import { SkeletonData } from '../skeletal/skeletonData';
import type { SkeletonFile } from '../skeletal/skeletonFile';

/** How many skeletons stay read although nobody shows them, and how long each of them stays at least. */
const KEPT = 40;
const KEPT_MS = 15_000;

interface Entry {
  readonly data: SkeletonData;
  readonly regions: Regions;
  readonly files: readonly AssetWrapper[];
  uses: number;
  freeSince: number;
}

/** A counted use of a skeleton, to be released once. */
export interface SkeletonUse {
  readonly data: SkeletonData;
  readonly regions: Regions;
  release(): void;
}

/** A skeleton with its pictures on one page, or one with an atlas text that names the pages beside it. */
export interface SkeletonPaths {
  skeleton: string;
  atlas?: string;
  page?: string;
}

const entries = new Map<string, Entry>();
const waiting = new Map<string, ((use: SkeletonUse | null) => void)[]>();

function useOf(entry: Entry): SkeletonUse {
  entry.uses++;
  let isHeld = true;
  const release = () => {
    if (!isHeld) return;
    isHeld = false;
    if (--entry.uses > 0) return;
    entry.freeSince = wallClock();
    freeOldest();
  };
  return { data: entry.data, regions: entry.regions, release };
}

function freeOldest(): void {
  const excess = entries.size - KEPT;
  if (excess <= 0) return;
  const free = [...entries].filter(([, { uses, freeSince }]) => uses === 0 && wallClock() - freeSince > KEPT_MS);
  free.sort(([, a], [, b]) => a.freeSince - b.freeSince);
  for (const [key, { files }] of free.slice(0, excess)) {
    entries.delete(key);
    for (const file of files) file.dispose();
  }
}

function loadAll(urls: string[], type: 'image' | 'text' | 'json' | 'binary'): Promise<AssetWrapper[]> {
  return new Promise((resolve, reject) => {
    const take = () => resolve(urls.map((url) => AssetManager.instance.getAssetWrapper(url)!));
    AssetManager.instance.loadAssetList(urls, take, null, (reason) => reject(new Error(reason)), type);
  });
}

const plainPage = (file: SkeletonFile, name: string): string =>
  `\n${name}\n${Object.entries(file.regions ?? {})
    .map(([region, place]) => `${region} ${place.join(' ')}`)
    .join('\n')}\n`;

/** The file itself, read from its text form whatever its ending. */
function readSkeleton(content: unknown): SkeletonFile {
  return content instanceof Uint8Array ? JSON.parse(new TextDecoder().decode(content)) : (content as SkeletonFile);
}

async function build({ skeleton, atlas, page }: SkeletonPaths): Promise<Entry> {
  const texts: AssetWrapper[] = [];
  let pages: AssetWrapper[] = [];
  const read = async (url: string, type: 'json' | 'binary' | 'text') => {
    const [text] = await loadAll([url], type);
    texts.push(text);
    return text.data;
  };
  try {
    const file = readSkeleton(await read(skeleton, skeleton.endsWith('.json') ? 'json' : 'binary'));
    const beside = atlas ?? page ?? skeleton;
    const folder = beside.slice(0, beside.lastIndexOf('/') + 1);
    const text: string = atlas ? await read(atlas, 'text') : plainPage(file, beside.slice(folder.length));
    const names = pagesOf(text);
    pages = await loadAll(
      names.map((name) => folder + name),
      'image',
    );
    const regions = readAtlas(text, new Map(names.map((name, i) => [name, pages[i].data as Texture])));
    const data = new SkeletonData(file, (region) => regions.get(region));
    return { data, regions, files: pages, uses: 0, freeSince: wallClock() };
  } catch (error) {
    for (const file of pages) file.dispose();
    throw error;
  } finally {
    for (const file of texts) file.dispose();
  }
}

/** The skeleton, if it has been read. */
export function skeletonNow({ skeleton }: SkeletonPaths): SkeletonUse | null {
  const entry = entries.get(skeleton);
  return entry ? useOf(entry) : null;
}

/** Each skeleton is read once, however many ask for it. Nothing comes where a file is missing or broken. */
export function loadSkeleton(paths: SkeletonPaths, done: (use: SkeletonUse | null) => void): void {
  const key = paths.skeleton;
  const others = waiting.get(key);
  if (others) {
    others.push(done);
    return;
  }
  const callers = [done];
  waiting.set(key, callers);
  const answer = (entry: Entry | null) => {
    waiting.delete(key);
    for (const call of callers) call(entry && useOf(entry));
  };
  const known = entries.get(key);
  if (known) {
    answer(known);
    return;
  }
  build(paths).then(
    (entry) => {
      entries.set(key, entry);
      answer(entry);
    },
    (error) => {
      Loggers.error(`no skeleton ${key}`, error);
      answer(null);
    },
  );
}
