import type { magicItem2 } from '../../../interface/magic';
import { Paths } from '../../core/framework/assets/paths';
import { Mgr } from '../../core/session/locator/mgr';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import { renderLoader } from '../../widgets/render/itemIcons';

/** Shows a magic flower with its quality and its star sign. */
export function drawFlowerCell(
  textures: FGuiTextureMgr,
  cell: Bound<typeof magicItem2>,
  id: number,
  count: number,
  isDoubled = false,
): void {
  const row = Mgr.cfg.row('GildingVariationFlower', id);
  if (!row) return;
  const { getMainPath } = Paths;
  textures.addGLoader(cell.qualityImg, getMainPath(`q${row.quality}`));
  textures.addGLoader(cell.starLoader, getMainPath(`icon_starSign_${row.type}`));
  renderLoader(textures, cell.iconLoader, row.flowerId, false);
  cell.countLab.text = String(count);
  cell.valueLab.text = isDoubled ? 'X2' : '';
}
