import { UIPackage } from '../../../engine/toolkit/package';
import type { AssetWrapper } from '../../framework/assets/assetBundle';
import { AssetManager } from '../../framework/assets/assetManager';
import { Loggers } from '../../framework/log/loggers';
import { LogUtil } from '../../framework/log/logUtil';

type BuilderCallback = (builder: GUIBuilder) => void;

/**
 * Brings one UI package in for an owner, and holds its atlases until the owner leaves. The package itself stays for
 * the whole run: entering it again completes at once, and what is shown then asks for its own pictures.
 */
export class GUIBuilder {
  private _pkgName = '';
  private complete = false;
  /** Goes up with every `enter` and `exit`: what finishes for an older one is dropped. */
  private run = 0;
  private building = false;
  private isEnabled = false;
  private held: AssetWrapper[] = [];

  /** `onFail` is called when a file doesn't come; the builder has left by then and can enter again. */
  constructor(
    private readonly owner?: unknown,
    private readonly onComplete?: BuilderCallback,
    private readonly onBefore?: BuilderCallback,
    private readonly onFail?: BuilderCallback,
  ) {}

  get pkgName(): string {
    return this._pkgName;
  }

  get isBuilding(): boolean {
    return this.building;
  }

  /** Whether the package was loaded for this builder, which then holds its atlases. */
  get isComplete(): boolean {
    return this.complete;
  }

  /** Further files may be loaded with the package. */
  enter(pkgName: string, urls: string[] = []): void {
    if (this.building) return;
    this.building = true;
    this.isEnabled = true;
    this._pkgName = pkgName;
    const run = ++this.run;
    if (UIPackage.getByName(pkgName)) {
      LogUtil.me.log(`GUIBuilder uiPkg existed! pkgName:${pkgName}`, this);
      this.onComplete?.call(this.owner, this);
      return;
    }
    const binUrl = `resource/UI/${pkgName}.bin`;
    this.load(run, [...urls, binUrl], () => {
      this.onBefore?.call(this.owner, this);
      const atlases = this.addPackage(binUrl);
      if (atlases) this.load(run, atlases, () => this.finish(atlases));
      else this.fail();
    });
  }

  exit(): void {
    if (!this.building) return;
    this.run++;
    this.building = false;
    this.complete = false;
    for (const wrapper of this.held) wrapper.dispose();
    this.held = [];
  }

  /** While it is off, what comes is dropped. */
  setEnable(isEnabled: boolean): void {
    this.isEnabled = isEnabled;
  }

  private load(run: number, urls: string[], next: () => void): void {
    const current = (then: () => void) => () => {
      if (run === this.run && this.isEnabled) then();
    };
    const fail = current(() => this.fail());
    AssetManager.instance.loadAssetList(urls, current(next), null, fail);
  }

  /** Registers the package, and tells the files of its atlases. A broken package file is loaded anew next time. */
  private addPackage(binUrl: string): string[] | null {
    const assets = AssetManager.instance;
    const wrapper = assets.getAssetWrapper(binUrl);
    const made = wrapper && UIPackage.addPackage(binUrl.slice(0, -'.bin'.length), wrapper.data);
    wrapper?.dispose();
    if (made) return made.atlasUrls;
    Loggers.error(`错误:模块界面创建失败 ${this._pkgName}Module binUrl=>${binUrl}`);
    assets.clearAsset(binUrl);
    return null;
  }

  private finish(atlases: string[]): void {
    this.complete = true;
    this.held = atlases.flatMap((url) => AssetManager.instance.getAssetWrapper(url) ?? []);
    this.onComplete?.call(this.owner, this);
  }

  private fail(): void {
    this.exit();
    this.onFail?.call(this.owner, this);
  }
}
