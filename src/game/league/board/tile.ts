import type { guildMatchTaskItem } from '../../../../interface/guildmatch';
import { FixedItemId, ItemKind } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { countDown, stopCountDown } from '../../../widgets/countDown';
import { showHead } from '../../../widgets/heads';
import { renderLoader } from '../../../widgets/render/itemIcons';
import type { GuildMatchTaskInfo } from '../../guild/league/leagueTask';
import { showTaskIcon } from '../words';

export type Tile = Bound<typeof guildMatchTaskItem>;
const page = (isOn: boolean) => (isOn ? 1 : 0);

interface Look {
  isChosen: boolean;
  canDelete: boolean;
  /** A place that was empty for a while has its task. */
  filled(): void;
}

/** Draws one place of the board. */
export function drawTile(
  screen: BaseRender,
  tile: Tile,
  task: GuildMatchTaskInfo,
  { isChosen, canDelete, filled }: Look,
): void {
  const { textureMgr } = screen;
  const { isThere } = task;
  const isFree = task.id === 0;
  tile.indexLab.text = String(task.index);
  tile.status.selectedIndex = page(isThere);
  tile.choose.selectedIndex = page(isThere && isChosen);
  tile.selected.selectedIndex = page(task.isGold);
  tile.isUp.selectedIndex = page(isThere && task.isUp);
  tile.canDlete.selectedIndex = page(isThere && isFree && canDelete);
  tile.img_green.visible = tile.img_gray.visible = false;
  if (!isThere) {
    countDown(screen, tile.timeLab, task.cdTime, undefined, filled);
    return;
  }
  stopCountDown(screen, tile.timeLab);
  renderLoader(textureMgr, tile.rewardIcon, FixedItemId.LeagueCoin);
  renderLoader(textureMgr, tile.icon_up, FixedItemId.Diamond);
  tile.rewardLab.text = String(task.rewardCount);
  tile.iconImg.visible = isFree;
  showHead(screen, tile.head, isFree ? null : Mgr.data.Main.getPlayer(task.id));
  if (!isFree) return;
  showTaskIcon(screen, tile.iconImg, task.taskId, task.targetId);
  // Whether the player can grow what is asked for.
  if (Mgr.cfg.row('Item', task.targetId)?.type !== ItemKind.Flower) return;
  const isKnown = Mgr.data.Main.Bag.isFlowerCardUnlock(task.targetId);
  tile.img_green.visible = isKnown;
  tile.img_gray.visible = !isKnown;
}
