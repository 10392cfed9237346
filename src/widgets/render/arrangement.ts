import type { bagIke } from '../../../interface/main';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { Mgr } from '../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import type { GLoader } from '../../engine/toolkit/loader';

type Layers = Readonly<Record<'vaseImg' | 'flowerImg1' | 'flowerImg2' | 'flowerImg3', GLoader>>;

/** The names of an arrangement's pictures: its vase, and each flower as it stands in that. */
export const layersOf = ({ vaseId, flowerCombinationId }: Cfg<'Ikebana'>): string[] => [
  String(vaseId),
  ...flowerCombinationId.map(({ entityID }) => `${entityID}_${vaseId}`),
];

/** The small copy of such a picture, for the garden and for cells of lists. */
export const smallLayer = (name: string): string => Paths.getIkeIcon(`${name}_s`);

function show(textures: FGuiTextureMgr, loaders: readonly GLoader[], id: number, path: (name: string) => string): void {
  const row = Mgr.cfg.row('Ikebana', id);
  const names = row ? layersOf(row) : [];
  for (const [i, loader] of loaders.entries()) textures.addGLoader(loader, names[i] ? path(names[i]) : '');
}

/** Shows a finished arrangement in its layers; 0 shows nothing. */
export function showArrangement(textures: FGuiTextureMgr, layers: Layers, id: number): void {
  const { vaseImg, flowerImg1, flowerImg2, flowerImg3 } = layers;
  show(textures, [vaseImg, flowerImg1, flowerImg2, flowerImg3], id, Paths.getFlowerMaker);
}

export function showSmallArrangement(textures: FGuiTextureMgr, layers: Bound<typeof bagIke>, id: number): void {
  const { loader_vase, loader_1, loader_2, loader_3 } = layers;
  show(textures, [loader_vase, loader_1, loader_2, loader_3], id, smallLayer);
}
