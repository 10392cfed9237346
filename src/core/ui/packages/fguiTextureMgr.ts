import type { GLoader } from '../../../engine/toolkit/loader';
import { Paths } from '../../framework/assets/paths';
import { SingletonUtil } from '../../framework/pools/singleton';

/** Remembers the loaders that a screen has pointed at picture files, so that it can clear them all when it sleeps. */
export class FGuiTextureMgr {
  private readonly loaders = new Set<GLoader>();

  constructor(readonly moduleId: number) {}

  addGLoader(loader: GLoader, url: string): void {
    loader.url = url;
    this.loaders.add(loader);
  }

  /** The file name comes with its ending. */
  addPanelBg(loader: GLoader, fileName: string): void {
    this.addGLoader(loader, Paths.getPanelBgPath(fileName));
  }

  addPanelTitle(loader: GLoader, fileName: string): void {
    this.addGLoader(loader, Paths.getPanelTitlePath(fileName));
  }

  removeGLoader(loader: GLoader): void {
    if (this.loaders.delete(loader)) loader.texture = null;
  }

  removeGLoaders(loaders: GLoader[] | null | undefined): void {
    for (const loader of loaders ?? []) this.removeGLoader(loader);
  }

  destroy(): void {
    this.removeGLoaders([...this.loaders]);
  }
}

/** One texture manager for each screen, by module id. */
export class FGuiResMgr {
  static get me(): FGuiResMgr {
    return SingletonUtil.getSingleton(FGuiResMgr);
  }

  private readonly adapters = new Map<number, FGuiTextureMgr>();

  getFguiAdp(moduleId: number): FGuiTextureMgr {
    let adapter = this.adapters.get(moduleId);
    if (!adapter) this.adapters.set(moduleId, (adapter = new FGuiTextureMgr(moduleId)));
    return adapter;
  }

  removeFguiAdp(moduleId: number): void {
    this.adapters.get(moduleId)?.destroy();
    this.adapters.delete(moduleId);
  }
}
