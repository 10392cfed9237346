import { SingletonUtil } from '../pools/singleton';

/** What the start-up configuration says about resource addresses. */
export interface ResourceHost {
  /** Published builds keep each resource under a folder of its version. */
  isPublish: boolean;
  /** Where the resource path begins inside an address; without it no address is versioned. */
  resRoot?: string;
  /** Stands before every versioned path. */
  webUrl: string;
}

export interface VersionMap {
  verDic: Record<string, string | number>;
  defaultVer: string | number;
}

/** Knows the version of every resource and the address under which that version lies. */
export class EngineVersionManager {
  static get instance(): EngineVersionManager {
    return SingletonUtil.getSingleton(EngineVersionManager);
  }

  private isInitComplete = false;
  private host: ResourceHost = { isPublish: false, webUrl: '' };
  private versions: VersionMap = { verDic: {}, defaultVer: 1 };

  /** Only the first call counts: the versions are fixed for the run. */
  init(host: ResourceHost, versions?: VersionMap): void {
    if (this.isInitComplete) return;
    this.isInitComplete = true;
    this.host = host;
    if (host.isPublish && versions) this.versions = versions;
  }

  /** The address to load a resource from; goes into the engine's loader. */
  readonly rewrite = (url: string): string => (this.host.isPublish ? this.getVirtualUrl(url) : url);

  /** The address of the current version, or the same address when it leads to no resource. */
  getVirtualUrl(url: string, withHost = true): string {
    const { resRoot, webUrl } = this.host;
    const start = resRoot === undefined ? -1 : url.indexOf(resRoot);
    if (start < 0) return url;
    const path = url.slice(start).split('?v=')[0];
    return (withHost ? webUrl : '') + UrlUtils.getUrlWithVersion(path, this.getUrlVersion(path));
  }

  getUrlVersion(path: string): string {
    return String(this.versions.verDic[path] || this.versions.defaultVer);
  }
}

export const UrlUtils = {
  getUrlWithVersion: (path: string, version: string): string => `ver/${version}/${path}`,

  /** The address from its resource folder on. */
  getCdnUrl(path: string): string {
    return path.slice(Math.max(path.indexOf('resource/'), 0));
  },
};
