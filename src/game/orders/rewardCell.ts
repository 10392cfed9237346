import type { orderRewardItem } from '../../../interface/order';
import type { ItemInfo } from '../../core/config/itemInfo';
import { plain } from '../../core/session/items/prices';
import type { FGuiTextureMgr } from '../../core/ui/packages/fguiTextureMgr';
import type { Bound } from '../../engine/toolkit/bound';
import { renderImgOrLab } from '../../widgets/render/fit';
import { renderLoader } from '../../widgets/render/itemIcons';
import { boosted } from './rules';

/** Draws a reward: its amount, or the raised amount with how it comes about. */
export function drawReward(
  textures: FGuiTextureMgr,
  cell: Bound<typeof orderRewardItem>,
  { id, count }: Pick<ItemInfo, 'id' | 'count'>,
  factor: number,
): void {
  const isRaised = factor !== 1;
  for (const part of [cell.upImg, cell.rewardLab, cell.addLab]) part.visible = isRaised;
  cell.rewardLab2.visible = !isRaised;
  cell.rewardLab2.text = String(count);
  cell.rewardLab.text = String(boosted(count, factor));
  cell.addLab.text = `(${count}x${plain(factor)})`;
  renderImgOrLab([cell.rewardLab, cell.addLab], [10]);
  renderLoader(textures, cell.iconImg, id);
}
