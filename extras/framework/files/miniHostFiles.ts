import { EngineVersionManager, UrlUtils } from '../../../src/core/framework/assets/engineVersionManager';
import { isPackaged, type MiniFileApi, MiniFileCache } from '../../../src/core/framework/assets/miniFileCache';

/** What a mini-game host can do with its files beside keeping them. Codes are 0 for success. */
export interface MiniHostApi extends MiniFileApi {
  /** The address under which the engine can load a file. */
  getUrl(path: string): string;
  /** Whether the engine can show pictures of the file space. */
  canUseImageUrl(): boolean;
  unzip(
    path: string,
    folder: string,
    version: string,
    done: (code: number, folder: string, files: string[]) => void,
  ): void;
}

/** The files of an archive, where the host has put them. */
export interface Unpacked {
  fullOutPath: string;
  subFiles: string[];
}

const withoutEnding = (url: string) => url.slice(0, url.lastIndexOf('.'));

/** The file space of a host that also unpacks archives, and lends its pictures to the engine. */
export class MiniHostFiles extends MiniFileCache {
  constructor(private readonly host: MiniHostApi) {
    super(host);
  }

  getPlatformApi(): MiniHostApi {
    return this.host;
  }

  /** A text of the device itself, at once. */
  readLocalFile(path: string): string {
    return this.host.readFileSync(path, true);
  }

  canUseImageUrl(): boolean {
    return this.host.canUseImageUrl();
  }

  /** Where the engine finds a picture without the network; null when it isn't on the device. */
  getImageFileUrl(url: string): string | null {
    if (!this.canUseImageUrl()) return null;
    if (isPackaged(url)) {
      const address = EngineVersionManager.instance.getVirtualUrl(url);
      return this.host.accessPkgSync(this.host.getPkgPrefix() + address) ? address : null;
    }
    const key = UrlUtils.getCdnUrl(url);
    const path = this.cachedPath(key);
    return path ? this.host.getUrl(path) : (this.temporaryPath(key) ?? null);
  }

  /** Unpacks the archive of a file, which has its name and the ending ".zip". */
  async unzip(url: string): Promise<Unpacked> {
    const zip = `${withoutEnding(url)}.zip`;
    const path = await this.download(zip);
    const version = EngineVersionManager.instance.getUrlVersion(UrlUtils.getCdnUrl(zip));
    return new Promise((resolve, reject) => {
      this.host.unzip(path, `${withoutEnding(url)}/`, version, (code, fullOutPath, subFiles) => {
        if (code === 0) resolve({ fullOutPath, subFiles });
        else reject(new Error(`unzip fail!${path},${code}`));
      });
    });
  }

  /** The content of a file out of its archive; of an archive with several, where they lie. */
  async loadCompressedData(url: string): Promise<Uint8Array | Unpacked> {
    const unpacked = await this.unzip(url);
    if (unpacked.subFiles.length !== 1) return unpacked;
    return this.readUnpacked(unpacked.fullOutPath + unpacked.subFiles[0]);
  }

  readUnpacked(path: string): Promise<Uint8Array> {
    return new Promise((resolve, reject) => {
      this.host.readFile(path, false, (code, content) => {
        if (code === 0) resolve(content);
        else reject(new Error(`read unzip file fail!${path},${code}`));
      });
    });
  }
}
