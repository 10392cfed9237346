import { afterEach, beforeEach, expect, test } from 'vitest';
import { useClock } from '../../../engine/display/clock';
import { loader } from '../../../engine/display/loader';
import { enginePass } from '../../../engine/display/loop';
import { SingletonUtil } from '../pools/singleton';
import { EngineVersionManager } from './engineVersionManager';
import { type MiniFileApi, MiniFileCache } from './miniFileCache';
import { MiniFsSystem } from './miniFsSystem';

const MI = 1024 * 1024;
const INFO = 'mini_file_info.json';

/** The files of a host, in memory. A size stands for the content of a big file. */
class MemoryFiles implements MiniFileApi {
  files = new Map<string, string | Uint8Array | number>();
  downloads: string[] = [];
  writes = 0;
  /** Size of the next downloads. */
  size = 3;
  temporary = '';

  getPkgPrefix = () => 'pkg/';
  accessSync = (path: string) => this.files.has(path);
  accessPkgSync = (path: string) => this.files.has(path);
  statSync = (path: string) => (this.files.has(path) ? { isFile: true, size: this.sizeOf(path) } : null);
  statPathSync = () =>
    Object.fromEntries([...this.files.keys()].map((path) => [path, { isFile: true, size: this.sizeOf(path) }]));
  mkdirSync = () => {};
  copyFileSync = (from: string, to: string) => void this.files.set(to, this.files.get(from)!);
  removeFileSync = (path: string) => void this.files.delete(path);
  readFileSync = (path: string) => this.files.get(path) as string;
  readPkgFile = (path: string, _text: false, done: (code: number, content: Uint8Array) => void) =>
    done(0, this.files.get(path) as Uint8Array);
  readFile = this.readPkgFile;

  writeFile(path: string, _text: true, content: string): void {
    this.writes++;
    this.files.set(path, content);
  }

  download(url: string, path: string, done: (code: number, temporaryPath?: string) => void): void {
    this.downloads.push(url);
    const found = !url.endsWith('missing.png');
    if (found) this.files.set(path, this.size);
    if (this.temporary) this.files.set(this.temporary, this.size);
    done(found ? 0 : 404, this.temporary || undefined);
  }

  get info() {
    return JSON.parse(this.files.get(INFO) as string);
  }

  private sizeOf(path: string): number {
    const content = this.files.get(path)!;
    return typeof content === 'number' ? content : content.length;
  }
}

let now = 0;
let host: MemoryFiles;

function setVersions(version: number, webUrl = 'https://host/'): void {
  SingletonUtil.clear();
  EngineVersionManager.instance.init(
    { isPublish: true, resRoot: 'resource/', webUrl },
    { verDic: { 'resource/a.png': version }, defaultVer: 1 },
  );
}

/** Moves the clock and runs what is due. */
function wait(seconds: number): void {
  now += seconds * 1000;
  enginePass();
}

beforeEach(() => {
  now = 1_000_000;
  useClock(() => now);
  host = new MemoryFiles();
  setVersions(7);
});
afterEach(() => {
  SingletonUtil.clear();
  useClock();
});

test('a resource is downloaded once for each of its versions', async () => {
  const cache = new MiniFileCache(host);
  expect(await cache.download('resource/a.png')).toBe('ver/7/resource/a.png');
  expect(await cache.download('resource/a.png')).toBe('ver/7/resource/a.png');
  expect(host.downloads).toEqual(['https://host/ver/7/resource/a.png']);
  setVersions(8);
  expect(await cache.download('resource/a.png')).toBe('ver/8/resource/a.png');
  expect(host.accessSync('ver/7/resource/a.png')).toBe(false);
  await expect(cache.download('resource/missing.png')).rejects.toThrow('404');
});

test('only files that match their record survive a restart', async () => {
  const cache = new MiniFileCache(host);
  for (const name of ['a', 'b', 'c']) await cache.download(`resource/${name}.png`);
  expect(host.writes).toBe(1);
  wait(3);
  expect(host.writes).toBe(2);
  expect(host.info.cachedSize).toBe(3 * 4096);

  host.files.set('ver/1/resource/b.png', 4097);
  host.files.delete('ver/1/resource/c.png');
  new MiniFileCache(host);
  expect([...host.files.keys()].sort()).toEqual([INFO, 'ver/7/resource/a.png']);
  expect(Object.keys(host.info.fileMap)).toEqual(['resource/a.png']);
});

test('a full space loses its longest unused files, ten at a time, and none in use', async () => {
  const cache = new MiniFileCache(host);
  host.size = MI / 2;
  for (let i = 0; i < 240; i++) await cache.download(`resource/${i}.png`);
  const kept = () => [...host.files.keys()].length - 1;
  await cache.download('resource/last.png');
  expect(kept()).toBe(241);
  now += 31_000;
  await cache.download('resource/0.png');
  wait(0);
  expect(kept()).toBe(231);
  expect([host.accessSync('ver/1/resource/0.png'), host.accessSync('ver/1/resource/1.png')]).toEqual([true, false]);
});

test("the host's temporary download serves after the file had to go", async () => {
  const cache = new MiniFileCache(host);
  host.size = 121 * MI;
  host.temporary = 'tmp/1';
  await cache.download('resource/a.png');
  wait(31);
  expect(host.accessSync('ver/7/resource/a.png')).toBe(false);
  expect(await cache.download('resource/a.png')).toBe('tmp/1');
  host.files.delete('tmp/1');
  host.size = 3;
  expect(await cache.download('resource/a.png')).toBe('ver/7/resource/a.png');
});

test('files without a host come with the package', async () => {
  setVersions(7, '');
  const bytes = Uint8Array.of(1, 2);
  const cache = new MiniFileCache(host);
  host.files.set('pkg/ver/7/resource/a.png', bytes);
  expect(await cache.read('resource/a.png')).toBe(bytes);
  await expect(cache.read('resource/b.png')).rejects.toThrow('-1');
});

test('sounds come through the cache too', async () => {
  MiniFsSystem.enableMiniFsSystem(host);
  host.size = 3;
  const sound = new Promise((done) => loader.load('resource/a.ogg', 'sound', done));
  await sound;
  MiniFsSystem.enableMiniFsSystem(null);
  expect([await sound, host.downloads]).toEqual([3, ['https://host/ver/1/resource/a.ogg']]);
});
