import { wallClock } from '../../../engine/display/clock';
import { timers } from '../../../engine/display/timers';
import { EngineVersionManager, UrlUtils } from './engineVersionManager';

export interface FileStat {
  isFile: boolean;
  size: number;
}

/** The files of a mini-game host. Codes are 0 for success. */
export interface MiniFileApi {
  /** Stands before the path of every file that ships with the mini-game. */
  getPkgPrefix(): string;
  accessSync(path: string): boolean;
  accessPkgSync(path: string): boolean;
  statSync(path: string): FileStat | null;
  /** All files below a folder. */
  statPathSync(folder: string): Record<string, FileStat>;
  mkdirSync(path: string): void;
  copyFileSync(from: string, to: string): void;
  removeFileSync(path: string): void;
  readFileSync(path: string, asText: true): string;
  writeFile(path: string, asText: true, content: string): void;
  readFile(path: string, asText: false, done: (code: number, content: Uint8Array) => void): void;
  readPkgFile(path: string, asText: false, done: (code: number, content: Uint8Array) => void): void;
  /** May tell of a temporary file that holds the download too. */
  download(url: string, path: string, done: (code: number, temporaryPath?: string) => void): void;
}

interface CachedFile {
  /** Last use, in seconds. */
  time: number;
  ver: string;
  size: number;
  tmpPath: string | null;
}

interface FileInfo {
  cachedSize: number;
  fileMap: Record<string, CachedFile>;
  /** Files that had to go while the host still had its temporary download of them. */
  tmpFileMap: Record<string, CachedFile>;
}

const INFO_FILE = 'mini_file_info.json';
const MI = 1024 * 1024;
const MAX_FILE_SIZE = 120 * MI;
const REDUCE_FILE_SIZE = 10 * MI;
const KEEP_MIN_TIME_IN_SEC = 30;
const REMOVALS_PER_PASS = 10;
const PAUSE = 3000;

const now = () => Math.floor(wallClock() / 1000);
/** Files take whole blocks on the device. */
const blocks = (size: number) => 4096 * Math.ceil(size / 4096);
const folderOf = (path: string) => path.slice(0, path.lastIndexOf('/'));

/** Keeps downloaded resources in the host's file space; the longest unused make room for new ones. */
export class MiniFileCache {
  private info: FileInfo;
  private readonly folders = new Set<string>();
  private writing = false;
  private changed = false;
  private trimming = false;

  constructor(private readonly api: MiniFileApi) {
    this.info = this.readInfo();
    this.matchFiles();
    this.tryFreeData();
  }

  async read(url: string): Promise<Uint8Array> {
    const path = await this.download(url);
    return new Promise((resolve, reject) => {
      const done = (code: number, content: Uint8Array) =>
        code === 0 ? resolve(content) : reject(new Error(`mfs load file fail!${code},${url}`));
      if (isPackaged(url)) this.api.readPkgFile(path, false, done);
      else this.api.readFile(path, false, done);
    });
  }

  /** Makes a resource a file of the device, and tells its path. */
  async download(address: string): Promise<string> {
    const { api } = this;
    if (isPackaged(address)) {
      const path = api.getPkgPrefix() + versions().getVirtualUrl(address);
      if (api.accessPkgSync(path)) return path;
      throw new Error(`mfs load file fail!-1,${address}`);
    }
    const url = UrlUtils.getCdnUrl(address);
    const path = this.cachedPath(url) ?? this.temporaryPath(url);
    return path ?? this.fetch(url);
  }

  protected cachedPath(url: string): string | undefined {
    const file = this.info.fileMap[url];
    if (!file) return undefined;
    if (file.ver !== versions().getUrlVersion(url)) {
      this.removeCachedUrl(url);
      return undefined;
    }
    file.time = now();
    this.syncCacheFile();
    return pathOf(url, file.ver);
  }

  protected temporaryPath(url: string): string | undefined {
    const file = this.info.tmpFileMap[url];
    if (!file) return undefined;
    if (file.ver === versions().getUrlVersion(url) && this.api.accessSync(file.tmpPath!)) return file.tmpPath!;
    delete this.info.tmpFileMap[url];
    this.syncCacheFile();
    return undefined;
  }

  private fetch(url: string): Promise<string> {
    const version = versions().getUrlVersion(url);
    const path = pathOf(url, version);
    this.makeFolder(path);
    return new Promise((resolve, reject) => {
      this.api.download(versions().getVirtualUrl(url), path, (code, temporaryPath) => {
        if (code !== 0) return reject(new Error(`mfs load file fail!${code},${url}`));
        this.cacheUrlData(url, version, temporaryPath);
        resolve(path);
      });
    });
  }

  private cacheUrlData(url: string, ver: string, temporaryPath?: string): void {
    const path = pathOf(url, ver);
    const tmpPath = temporaryPath && this.api.accessSync(temporaryPath) ? temporaryPath : null;
    if (tmpPath) this.api.copyFileSync(tmpPath, path);
    if (this.info.fileMap[url]) this.forget(url);
    const stat = this.api.statSync(path);
    if (!stat?.isFile) return;
    this.info.fileMap[url] = { time: now(), ver, size: stat.size, tmpPath };
    this.info.cachedSize += blocks(stat.size);
    this.syncCacheFile();
    this.tryFreeData();
  }

  private forget(url: string): void {
    this.info.cachedSize -= blocks(this.info.fileMap[url].size);
    delete this.info.fileMap[url];
    this.syncCacheFile();
  }

  private removeCachedUrl(url: string): void {
    this.api.removeFileSync(pathOf(url, this.info.fileMap[url].ver));
    this.forget(url);
  }

  /** Brings a space that is over its limit well below it, a few files at a time. */
  private tryFreeData(): void {
    const { info } = this;
    if (info.cachedSize <= MAX_FILE_SIZE) return;
    let left = REMOVALS_PER_PASS;
    for (const [url, file] of Object.entries(info.fileMap).sort(([, a], [, b]) => a.time - b.time)) {
      if (info.cachedSize <= MAX_FILE_SIZE - REDUCE_FILE_SIZE) return;
      if (left-- === 0 || now() - file.time < KEEP_MIN_TIME_IN_SEC) {
        this.trimLater();
        return;
      }
      this.removeCachedUrl(url);
      if (!file.tmpPath || !this.api.accessSync(file.tmpPath)) continue;
      info.tmpFileMap[url] = file;
      this.syncCacheFile();
    }
  }

  private trimLater(): void {
    if (this.trimming) return;
    this.trimming = true;
    timers.once(PAUSE, () => {
      this.trimming = false;
      this.tryFreeData();
    });
  }

  /** Writes the record of all files, at most once in three seconds, and never misses the last change. */
  private syncCacheFile(): void {
    this.changed = true;
    if (this.writing) return;
    this.changed = false;
    this.writing = true;
    this.api.writeFile(INFO_FILE, true, JSON.stringify(this.info));
    timers.once(PAUSE, () => {
      this.writing = false;
      if (this.changed) this.syncCacheFile();
    });
  }

  private readInfo(): FileInfo {
    let info: Partial<FileInfo> = {};
    try {
      if (this.api.statSync(INFO_FILE)?.isFile) info = JSON.parse(this.api.readFileSync(INFO_FILE, true)) ?? {};
    } catch {
      // A broken record is an empty one: the files are downloaded again.
    }
    return { cachedSize: 0, fileMap: info.fileMap ?? {}, tmpFileMap: info.tmpFileMap ?? {} };
  }

  /** Only files that are recorded in their current version and size stay, and only records whose file is there. */
  private matchFiles(): void {
    const { info } = this;
    const recorded = info.fileMap;
    info.fileMap = {};
    for (const [path, { size }] of Object.entries(this.api.statPathSync(''))) {
      if (path === INFO_FILE) continue;
      const url = UrlUtils.getCdnUrl(path);
      const file = recorded[url];
      if (file?.size === size && file.ver === versions().getUrlVersion(url) && path === pathOf(url, file.ver)) {
        this.folders.add(folderOf(path));
        info.fileMap[url] = file;
        info.cachedSize += blocks(size);
      } else {
        this.api.removeFileSync(path);
      }
    }
    if (Object.keys(recorded).length !== Object.keys(info.fileMap).length) this.syncCacheFile();
  }

  private makeFolder(path: string): void {
    const folder = folderOf(path);
    if (this.folders.has(folder)) return;
    if (!this.api.accessSync(folder)) this.api.mkdirSync(folder);
    this.folders.add(folder);
  }
}

const versions = () => EngineVersionManager.instance;
const pathOf = (url: string, version: string) => UrlUtils.getUrlWithVersion(url, version);
/** Resources without a host ship with the mini-game itself. */
export const isPackaged = (url: string) => !versions().getVirtualUrl(url).includes(':');
