import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { loadFile } from '../../../src/core/framework/assets/loadFile';
import { Loggers } from '../../../src/core/framework/log/loggers';
import { LogUtil } from '../../../src/core/framework/log/logUtil';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { loadFont } from '../../../src/engine/display/fonts';
import type { GComponent } from '../../../src/engine/toolkit/component';
import type { GObject } from '../../../src/engine/toolkit/object';
import { removePackage, UIPackage } from '../../../src/engine/toolkit/package';

type PackageDone = (made: UIPackage | null) => void;

const DIR = 'ui/skin';

/** UI packages by name, out of a folder of their own. */
export class GUIMgr {
  static readonly packageFileExtension = 'bin';
  static defaultFont = 'SimHei';

  static get me(): GUIMgr {
    return SingletonUtil.getSingleton(GUIMgr);
  }

  getDirPath(name: string, dir: string): string {
    return `res/${dir}/${name}`;
  }

  getFilePath(name: string, dir: string, ext = 'png'): string {
    return `${this.getDirPath(name, dir)}.${ext}`;
  }

  getGUIDirPath(pkgName: string): string {
    return this.getDirPath(pkgName, DIR);
  }

  getGUITexPath(pkgName: string, atlas = 0): string {
    return this.getFilePath(`${pkgName}_atlas${atlas}`, DIR);
  }

  getGUIDataPath(pkgName: string): string {
    return this.getFilePath(pkgName, DIR, GUIMgr.packageFileExtension);
  }

  /** Adds the files of a package to the list. */
  buildViewRes(pkgName: string, urls: string[], noTex = false): string[] {
    if (!noTex) urls.push(this.getGUITexPath(pkgName));
    urls.push(this.getGUIDataPath(pkgName));
    return urls;
  }

  preload(packages: { pkgName: string; noTex?: boolean }[], urls: string[], owner?: unknown, done?: () => void): void {
    const files = packages.flatMap(({ pkgName, noTex }) => this.buildViewRes(pkgName, [], noTex));
    loadAll([...files, ...urls], () => {
      for (const { pkgName, noTex } of packages) this.registerPackage(pkgName, noTex);
      done?.call(owner);
    });
  }

  loadPackage(pkgName: string, owner?: unknown, done?: PackageDone, urls: string[] = [], noTex = false): void {
    const files = this.buildViewRes(pkgName, [...urls], noTex);
    loadAll(files, () => this.registerPackage(pkgName, noTex, owner, done));
  }

  /** Takes a package whose files are loaded. Without them, `done` gets nothing. */
  registerPackage(pkgName: string, noTex = false, owner?: unknown, done?: PackageDone): void {
    const dataUrl = this.getGUIDataPath(pkgName);
    const texUrl = this.getGUITexPath(pkgName);
    const assets = AssetManager.instance;
    const missing = [
      ...(assets.isAssetLoaded(dataUrl) ? [] : [`dataUrl:${dataUrl}`]),
      ...(noTex || assets.isAssetLoaded(texUrl) ? [] : [`texUrl:${texUrl}`]),
    ];
    for (const file of missing) Loggers.error(`错误 :创建面板资源加载失败 ${pkgName}Module ${file}}`);
    const wrapper = missing.length === 0 ? assets.getAssetWrapper(dataUrl) : null;
    const made = wrapper && UIPackage.addPackage(this.getGUIDirPath(pkgName), wrapper.data);
    wrapper?.dispose();
    done?.call(owner, made);
  }

  /** Brings the pictures of a registered package into the cache. */
  loadAllAssets(pkgName: string): boolean {
    const found = UIPackage.getByName(pkgName);
    if (found) loadAll(found.atlasUrls, () => {});
    return !!found;
  }

  delPackage(pkgName: string): void {
    removePackage(pkgName);
  }

  createView(pkgName: string, component: string): GObject | null {
    return this.createObj(pkgName, component);
  }

  createObj(pkgName: string, component: string, userClass?: new () => GComponent): GObject | null {
    if (!UIPackage.getByName(pkgName)) {
      LogUtil.w(`package ${pkgName} isn't registered`);
      return null;
    }
    const made = UIPackage.createObject(pkgName, component, userClass);
    if (!made) LogUtil.w(`package ${pkgName} has no component ${component}`);
    return made;
  }

  /** Every later instance of the component is of this class. */
  bindComponent(url: string, type: new () => GComponent): void {
    UIPackage.setExtension(url, type);
  }

  /** The font is known by the name of its file. */
  async loadTTFFont(url: string, done?: (loaded: boolean) => void): Promise<void> {
    const name = url.slice(url.lastIndexOf('/') + 1).replace(/\.\w+$/, '');
    const loaded = await loadFont(name, url);
    if (loaded) this.setDefaultFont(name);
    done?.(loaded);
  }

  setDefaultFont(name: string): void {
    GUIMgr.defaultFont = name;
    this.onSetDefaultFont(name);
  }

  protected onSetDefaultFont(_name: string): void {}
}

/** Goes on when each of the files has come or failed. */
function loadAll(urls: string[], next: () => void): void {
  void Promise.allSettled(urls.map((url) => loadFile(url))).then(next);
}
