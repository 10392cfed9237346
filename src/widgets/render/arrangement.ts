import { Paths } from '../../core/framework/assets/paths';
import { Mgr } from '../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { GLoader } from '../../engine/toolkit/loader';

interface Layers {
  vaseImg: GLoader;
  flowerImg1: GLoader;
  flowerImg2: GLoader;
  flowerImg3: GLoader;
}

/** Shows a finished arrangement in its layers; 0 shows nothing. */
export function showArrangement(textures: FGuiTextureMgr, layers: Layers, arrangementId: number): void {
  const row = Mgr.cfg.row('Ikebana', arrangementId);
  const names = row ? [row.vaseId, ...row.flowerCombinationId.map(({ entityID }) => `${entityID}_${row.vaseId}`)] : [];
  for (const [i, loader] of [layers.vaseImg, layers.flowerImg1, layers.flowerImg2, layers.flowerImg3].entries()) {
    textures.addGLoader(loader, names[i] ? Paths.getFlowerMaker(names[i]) : '');
  }
}
