import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { UIPackage } from '../../../src/engine/toolkit/package';
import { attempt } from '../../framework/log/attempt';

/** A package file, whoever needs it. */
export interface PackageRecord {
  uiPkg: UIPackage | null;
  atlasList: string[];
  cbList: { callback: PackageCallback; owner: unknown; onFail?: () => void }[];
}

type PackageCallback = (record: PackageRecord) => void;

const records = new Map<string, PackageRecord>();

const urlOf = (name: string) => (name.includes('/') ? name : FGuiUIPackageLoadHelper.getPkgPath(name));

/** Registers packages with the toolkit, each once, and tells all who wait for one. */
export class FGuiUIPackageLoadHelper {
  static getPkgPath(pkgName: string): string {
    return `resource/UI/${pkgName}.bin`;
  }

  /** Takes the name of a package or the address of its file. `onFail` is called when it doesn't come. */
  static loadPkg(name: string, callback: PackageCallback, owner?: unknown, onFail?: () => void): void {
    const url = urlOf(name);
    const known = records.get(url);
    if (known?.uiPkg) {
      callback.call(owner, known);
      return;
    }
    const record = known ?? newRecord(url);
    record.cbList.push({ callback, owner, onFail });
    if (known) return;
    const assets = AssetManager.instance;
    if (assets.isAssetLoaded(url)) readPkg(url);
    else assets.loadAsset(url, readPkg, null, 'binary', null, () => fail(url));
  }

  static parseUIPkg(name: string, bytes: Uint8Array): void {
    const url = urlOf(name);
    const record = records.get(url) ?? newRecord(url);
    if (record.uiPkg) return;
    record.uiPkg = UIPackage.addPackage(url.replace(/\.bin$/, ''), bytes);
    if (!record.uiPkg) {
      fail(url);
      return;
    }
    record.atlasList = [...new Set(record.uiPkg.atlasUrls)];
    for (const { callback, owner } of record.cbList.splice(0)) {
      attempt(`package callback fail!${url}`, () => callback.call(owner, record));
    }
  }
}

function newRecord(url: string): PackageRecord {
  const record = { uiPkg: null, atlasList: [], cbList: [] };
  records.set(url, record);
  return record;
}

function readPkg(url: string): void {
  const wrapper = AssetManager.instance.getAssetWrapper<Uint8Array>(url);
  const bytes = wrapper?.data;
  wrapper?.dispose();
  if (bytes) FGuiUIPackageLoadHelper.parseUIPkg(url, bytes);
  else fail(url);
}

/** Whoever asks for the package after this begins anew. */
function fail(url: string): void {
  const waiting = records.get(url)?.cbList ?? [];
  records.delete(url);
  Loggers.error(`package load fail!${url}`);
  for (const { onFail } of waiting) onFail?.();
}
