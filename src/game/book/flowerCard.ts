import type { flowerItem } from '../../../interface/vasebook';
import type { Cfg } from '../../core/config/tables';
import { Paths } from '../../core/framework/assets/paths';
import { clientText } from '../../core/framework/text/clientTexts';
import { Words } from '../../core/framework/text/words';
import { Mgr } from '../../core/session/locator/mgr';
import { FlowerStatus } from '../../core/session/records/flowerInfo';
import type { BaseRender } from '../../core/ui/screen/baseRender';
import type { Bound } from '../../engine/toolkit/bound';
import { flowerSource, renderDFlower, renderStarGroup } from '../../widgets/render/flowers';
import { renderSmall } from '../../widgets/render/itemIcons';

export type FlowerCard = Bound<typeof flowerItem>;
type Flower = Cfg<'Flower'>;

export const NAME_WIDTH = 180;
const IN_BOOK = 2;

/** Why a flower is not grown yet. */
function lockText(row: Flower): string {
  const status = Mgr.data.Main.Bag.getFlower(row.flowerId)?.status ?? FlowerStatus.Locked;
  if (status === FlowerStatus.Unlocked) return clientText(Words.readyToBreed);
  if (row.unlockLv !== -1) return clientText(Words.unlocksAtLevel, row.unlockLv);
  return clientText(flowerSource(row).sourceDes);
}

/** How many seeds there are for its next level. */
export function drawSeeds(card: FlowerCard, row: Flower): void {
  const { Vase } = Mgr.data.Main;
  const next = Vase.nextLevel(row);
  card.txt_num.text = next ? `${Mgr.data.getItemCount(row.seedId)}/${next.seeds}` : clientText(Words.topLevel);
  card.uplv.visible = Vase.canRise(row);
}

/** Shows a flower as a card of the book. */
export function drawFlowerCard(screen: BaseRender, card: FlowerCard, row: Flower): void {
  const textures = screen.textureMgr;
  const { flowerId, seedId } = row;
  const { Bag } = Mgr.data.Main;
  const isGrown = Bag.isCultivated(flowerId);
  const quality = Mgr.cfg.getFlowerQualityBgByQuality(row.quality) ?? 1;
  card.txt_level.text = String(Bag.getFlower(flowerId)?.level ?? 1);
  drawSeeds(card, row);
  card.txt_name.text = Mgr.cfg.getItemName(flowerId);
  renderSmall(textures, card.loader_seed, seedId);
  textures.addGLoader(card.loader_bg, Paths.getQualityCard(quality));
  textures.addGLoader(card.loader_seedBg, Paths.getQualityCard(`${quality}_s`));
  card.status.selectedIndex = isGrown ? 1 : 0;
  card.txt_lock.text = isGrown ? '' : lockText(row);
  renderStarGroup(card.starGroup2, flowerId);

  const isMoving = !!Mgr.cfg.row('Item', flowerId)?.aniRes;
  card.aniShow.visible = isMoving;
  card.loader_flower.visible = !isMoving;
  if (isMoving) renderDFlower(screen, card.aniShow, flowerId, IN_BOOK);
  else renderSmall(textures, card.loader_flower, flowerId);
}
