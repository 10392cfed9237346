import { wallClock } from '../../engine/display/clock';
import type { Texture } from '../../engine/display/texture';
import { type Atlas, cutRegions, pagesOf, type Regions, readAtlas } from '../../engine/skeletal/atlas';
import { SkeletonData } from '../../engine/skeletal/skeletonData';
import type { SkeletonFile } from '../../engine/skeletal/skeletonFile';
import { AssetManager } from '../framework/assets/assetManager';
import type { AssetType } from '../framework/assets/assetTypes';
import { Loggers } from '../framework/log/loggers';

/** How many skeletons stay read although nobody shows them, and how long each of them stays at least. */
const KEPT = 40;
const KEPT_MS = 15_000;

/** A skeleton that was read. Its pictures belong to the asset cache, and are held only while somebody shows it. */
interface Entry {
  readonly data: SkeletonData;
  readonly atlas: Atlas;
  /** Names and addresses of the pages. */
  readonly pages: readonly (readonly [name: string, url: string])[];
  /** The pages as they were cut last. */
  cut?: { textures: Texture[]; regions: Regions };
  uses: number;
  freeSince: number;
}

/** A counted use of a skeleton and its pictures, to be released once. */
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

/** One skeleton can be shown with different pictures. */
const keyOf = ({ skeleton, atlas, page }: SkeletonPaths) => [skeleton, atlas, page].join();

/** Nothing while a page isn't loaded. */
function useOf(entry: Entry): SkeletonUse | null {
  const files = entry.pages.flatMap(([, url]) => AssetManager.instance.getAssetWrapper<Texture>(url) ?? []);
  const letGo = () => {
    for (const file of files) file.dispose();
  };
  if (files.length < entry.pages.length) {
    letGo();
    return null;
  }
  entry.uses++;
  let isHeld = true;
  const release = () => {
    if (!isHeld) return;
    isHeld = false;
    letGo();
    if (--entry.uses > 0) return;
    entry.freeSince = wallClock();
    freeOldest();
  };
  const textures = files.map(({ data }) => data);
  return { data: entry.data, regions: regionsOf(entry, textures), release };
}

/** Cut anew only when the cache has let go of a page meanwhile. */
function regionsOf(entry: Entry, textures: Texture[]): Regions {
  if (!entry.cut?.textures.every((texture, i) => texture === textures[i])) {
    const pages = new Map(entry.pages.map(([name], i) => [name, textures[i]]));
    entry.cut = { textures, regions: cutRegions(entry.atlas, pages) };
  }
  return entry.cut.regions;
}

function freeOldest(): void {
  const excess = entries.size - KEPT;
  if (excess <= 0) return;
  const free = [...entries].filter(([, { uses, freeSince }]) => uses === 0 && wallClock() - freeSince > KEPT_MS);
  free.sort(([, a], [, b]) => a.freeSince - b.freeSince);
  for (const [key] of free.slice(0, excess)) entries.delete(key);
}

function loadAll(urls: string[], type: AssetType): Promise<void> {
  return new Promise((resolve, reject) => {
    AssetManager.instance.loadSurely(urls, type, resolve, { onError: (reason) => reject(new Error(reason)) });
  });
}

/** What a file says; the cache may forget it then. */
async function read(url: string, type: AssetType): Promise<any> {
  await loadAll([url], type);
  const file = AssetManager.instance.getAssetWrapper(url)!;
  const { data } = file;
  file.dispose();
  return data;
}

const plainPage = (file: SkeletonFile, name: string): string =>
  `\n${name}\n${Object.entries(file.regions ?? {})
    .map(([region, place]) => `${region} ${place.join(' ')}`)
    .join('\n')}\n`;

/** The file itself, read from its text form whatever its ending. */
export function readSkeleton(content: unknown): SkeletonFile {
  return content instanceof Uint8Array ? JSON.parse(new TextDecoder().decode(content)) : (content as SkeletonFile);
}

async function build({ skeleton, atlas, page }: SkeletonPaths): Promise<Entry> {
  const [content, listed] = await Promise.all([
    read(skeleton, skeleton.endsWith('.json') ? 'json' : 'binary'),
    atlas ? (read(atlas, 'text') as Promise<string>) : undefined,
  ]);
  const file = readSkeleton(content);
  const beside = atlas ?? page ?? skeleton;
  const folder = beside.slice(0, beside.lastIndexOf('/') + 1);
  const text = listed ?? plainPage(file, beside.slice(folder.length));
  const regions = readAtlas(text);
  return {
    data: new SkeletonData(file, (region) => regions.get(region)),
    atlas: regions,
    pages: pagesOf(text).map((name) => [name, folder + name]),
    uses: 0,
    freeSince: wallClock(),
  };
}

/** The skeleton, if it has been read and its pictures are there. */
export function skeletonNow(paths: SkeletonPaths): SkeletonUse | null {
  const entry = entries.get(keyOf(paths));
  return entry ? useOf(entry) : null;
}

/** Each skeleton is read once, however many ask for it. Nothing comes where a file is missing or broken. */
export function loadSkeleton(paths: SkeletonPaths, done: (use: SkeletonUse | null) => void): void {
  const key = keyOf(paths);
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
  load(key, paths).then(answer, (error) => {
    Loggers.error(`no skeleton ${paths.skeleton}`, error);
    answer(null);
  });
}

async function load(key: string, paths: SkeletonPaths): Promise<Entry> {
  const entry = entries.get(key) ?? (await build(paths));
  const pages = entry.pages.map(([, url]) => url);
  await loadAll(pages, 'image');
  entries.set(key, entry);
  return entry;
}
