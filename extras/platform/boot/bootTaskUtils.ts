import { gunzipSync } from 'fflate';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { BootTaskUtils as Files } from '../../../src/core/framework/assets/bootTaskUtils';
import { Paths } from '../../../src/core/framework/assets/paths';
import { ByteArray } from '../../../src/core/framework/bytes/byteArray';
import { decodeText } from '../../../src/core/framework/bytes/utf8';
import { loader } from '../../../src/engine/display/loader';
import { defaultFont } from '../../../src/engine/display/textLayout';
import { ConfigParser } from '../../config/configParser';
import { unpackText } from '../../framework/bytes/gzipUtils';
import type { MiniHostFiles } from '../../framework/files/miniHostFiles';
import { SuppliedResLoader } from '../../framework/files/suppliedResLoader';
import { JSEnvironment } from '../../framework/jsEnvironment';
import { UserInfo } from '../../framework/user/userInfo';
import { HttpUtils } from '../../net/httpUtils';
import { FGuiUIPackageLoadHelper } from '../../ui/packages/fGuiUIPackageLoadHelper';

/** Where a version of the game finds its servers and files; each text replaces the page's own. */
interface VersionRecord {
  verFile?: string;
  verFileA?: string;
  verFileB?: string;
  clientCfg?: object;
  [name: string]: unknown;
}

interface ServerCfg {
  versionCfg?: Record<string, VersionRecord>;
  onlineVer?: string;
  onlineVerCfg?: VersionRecord;
  newerVerCfg?: VersionRecord;
  olderVerCfg?: VersionRecord;
}

const PAGE_TEXTS = ['websocketProtocol', 'gatewayHost', 'webProtocol', 'webHost', 'webRelativePath', 'cdnList'];

let supplied: SuppliedResLoader | null = null;

/** Loads what a start may bring along beside the game data. */
export const BootTaskUtils = {
  ...Files,

  /** The game data, below the patches that the client configuration names; a host that unpacks archives has it in one. */
  async loadConfigData(url = Paths.getConfigPath(), host?: MiniHostFiles): Promise<ConfigParser> {
    const parser = new ConfigParser();
    await Promise.all([
      host ? unpackTables(parser, url, host) : readTables(parser, url),
      parser.loadPatches(UserInfo.clientCfg.cfgPatch),
    ]);
    return parser;
  },

  /** Many JSON files in one: into the cache for the whole run, or for the loads that ask for them later. */
  async loadCachedData(url: string, intoCache = false): Promise<void> {
    const assets = AssetManager.instance;
    const files = await Files.parseConfigData(
      (file) => JSON.parse(unpackText(file)) as [url: string, value: unknown][],
      url,
    );
    if (!intoCache && !supplied) assets.registerResLoader((supplied = new SuppliedResLoader()));
    for (const [name, value] of files) {
      if (!intoCache) {
        supplied!.cacheRes(name, value);
        continue;
      }
      assets.cache.cache(name, 'json', value);
      assets.cache.markAssetAlwaysKeep(name);
    }
  },

  loadAtlasData: (url = 'resource/assets/atlas.data'): Promise<void> => BootTaskUtils.loadCachedData(url),
  loadBattleCfgData: (url = 'res/battle/battlecfg.data'): Promise<void> => BootTaskUtils.loadCachedData(url, true),

  /** Texts are written in this font from now on; without it they keep theirs. */
  loadTTFData(url = 'res/defaultFont.ttf'): Promise<void> {
    return new Promise((resolve) => {
      loader.load(url, 'font', (family) => {
        if (family) defaultFont(family);
        resolve();
      });
    });
  },

  /** Registers all packages of one file. */
  async loadFGuiPkg(url = 'res/ui/fguipkg.bin'): Promise<void> {
    const bytes = await Files.parseConfigData((file) => new ByteArray(gunzipSync(file)), url);
    for (let left = bytes.readShort(); left > 0; left--) {
      const name = bytes.readUTF()!;
      FGuiUIPackageLoadHelper.parseUIPkg(name, bytes.take(bytes.readInt()).slice());
    }
  },

  /** Takes over the settings that the page's server has for this version of the game. */
  getServerCfgData(): Promise<void> {
    const address = JSEnvironment.getVar('webCfgFullPath');
    if (!address) return Promise.resolve();
    return new Promise((resolve) => {
      const read = (cfg: ServerCfg) => {
        const version = JSEnvironment.getVar('gameVersion');
        const record = version && recordFor(cfg, version);
        if (record) apply(record);
        resolve();
      };
      HttpUtils.send(address, null, read, false);
    });
  },
};

async function readTables(parser: ConfigParser, url: string): Promise<void> {
  parser.buildFromString(await Files.parseConfigData(unpackText, url));
}

async function unpackTables(parser: ConfigParser, url: string, host: MiniHostFiles): Promise<void> {
  const content = await host.loadCompressedData(url);
  if (content instanceof Uint8Array) parser.buildFromString(decodeText(content));
  else
    await parser.buildFromJsonFiles(
      content,
      () => {},
      (path) => host.readUnpacked(path),
    );
}

function recordFor(cfg: ServerCfg, version: string): VersionRecord | undefined {
  const own = cfg.versionCfg?.[version];
  if (own || !cfg.onlineVer) return own;
  const side = compareVersions(version, cfg.onlineVer);
  return side === 0 ? cfg.onlineVerCfg : side > 0 ? cfg.newerVerCfg : cfg.olderVerCfg;
}

/** Above 0 when the first is newer. Of two that begin alike the shorter one is older. */
export function compareVersions(a: string, b: string): number {
  const [left, right] = [a, b].map((version) => version.split('.').map(Number));
  const index = left.findIndex((part, i) => part !== right[i]);
  return index < 0 || index >= right.length ? left.length - right.length : left[index] - right[index];
}

function apply(record: VersionRecord): void {
  for (const name of PAGE_TEXTS) if (record[name]) JSEnvironment.updateVar(name, record[name]);
  const bundles: { verFile: string }[] = JSEnvironment.getVar('mainVersion') ?? [];
  bundles.forEach((bundle, i) => {
    bundle.verFile = [record.verFileA, record.verFileB][i] || record.verFile || bundle.verFile;
  });
  if (record.clientCfg) UserInfo.clientCfg = record.clientCfg;
}
