import type { springCollectDetailItem, springCollectDetailView } from '../../../../interface/spring';
import { ActAndFunType } from '../../../core/config/ids';
import type { Cfg } from '../../../core/config/tables';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { coverWindow } from '../../../widgets/render/fit';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { givenBy, ifMany, partsOf, rewardId, SLOTS, showReward } from '../../../widgets/rewards';
import { EventPage } from '../pages/eventPage';
import type { SetRow } from './album';

type Row = Bound<typeof springCollectDetailItem>;
/** Where a row shows what it gives, seen from its corner. */
const GIFT = { x: 500, y: 20 };

/** The sets of a series: which of their things the player has, and what he gets for all of them. */
export class SpringCollectDetailMediator extends EventPage<
  Bound<typeof springCollectDetailView>,
  readonly [activity: Cfg<'Activity'>, sets: readonly SetRow[], series: number]
> {
  protected readonly functionId = ActAndFunType.SPRING;

  protected begin(): void {
    const { ui } = this;
    const [, , series] = this.openData;
    this.textureMgr.addPanelBg(ui.bgLoader, `spring_c${series}.png`);
    coverWindow(ui.boxRect, ui);
    this.preview(false);
    this.addClickEvent(ui.boxRect, () => this.preview(false), false);
    this.listen(ActivityCmd.COLLECT_UPDATE, this.draw);
    this.draw();
  }

  private preview(isShown: boolean): void {
    for (const part of [this.ui.box, this.ui.boxRect]) part.visible = isShown;
  }

  private draw(): void {
    const { item0, item1, item2 } = this.ui;
    const [, sets] = this.openData;
    for (const [i, row] of [item0, item1, item2].entries()) {
      row.visible = i < sets.length;
      if (row.visible) this.drawSet(row, sets[i]);
    }
  }

  private drawSet(row: Row, set: SetRow): void {
    const { unlockItems, index, activityId } = set;
    for (const [i, cell] of partsOf<Row['reward0']>(row, SLOTS).entries()) {
      const thing = unlockItems[i];
      cell.visible = thing !== undefined;
      this.removeTip(cell);
      if (!thing) continue;
      const id = rewardId(thing);
      cell.show.selectedIndex = Mgr.data.isOwned(id) ? 1 : 0;
      renderLoader(this.textureMgr, cell.iconLoader, id, false);
      this.addHint(cell, Mgr.cfg.getItemName(id));
    }
    const isTaken = Mgr.data.Activity.isCollect(activityId, index);
    const isDue = !isTaken && unlockItems.every((thing) => Mgr.data.isOwned(rewardId(thing)));
    row.img_get.visible = isTaken;
    row.redPoint.visible = isDue;
    this.addClickEvent(row.btn_show, () => {
      if (isDue) controllers.events.getCollectReward(activityId, index);
      else this.showGift(row, set, isTaken);
    });
  }

  private showGift(row: Row, { rewardItems, replaceItems }: SetRow, isTaken: boolean): void {
    const { box } = this.ui;
    const [reward] = givenBy({ rewardItems, replaceRewards: replaceItems }, isTaken);
    showReward(this, box, reward, { count: ifMany });
    box.setXY(row.x + GIFT.x, row.y + GIFT.y);
    this.preview(reward !== undefined);
  }
}
