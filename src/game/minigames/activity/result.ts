import type { happyGameResultItem, happyGameResultView } from '../../../../interface/happygame';
import { ItemInfo } from '../../../core/config/itemInfo';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';
import { showOutcome } from '../run/outcome';
import { pictureOf } from './entrance';
import type { ActGameResultInfo } from './feature';

const EVENT = 1;
const ITEMS = 1;

/** How a round went, and what it brought. The game's screen closes with it. */
export class ActGameResultMediator extends BaseRender<Bound<typeof happyGameResultView>, ActGameResultInfo> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [gameId, isWon] = this.openData;
    const game = Mgr.cfg.row('ActivityGame', gameId);
    const items = isWon ? ItemInfo.createItemsC(game?.successItems ?? []) : [];
    if (game) this.textureMgr.addGLoader(ui.photo.bgLoader, Paths.getHappyGame(pictureOf(game), 'jpg'));
    ui.show.selectedIndex = ui.photo.show.selectedIndex = EVENT;
    ui.showReward.selectedIndex = ITEMS;
    this.list(ui.list, (slot: Bound<typeof happyGameResultItem>, item: ItemInfo) =>
      showReward(this, slot, item),
    ).render(items);
    showOutcome(this, ui, gameId, isWon, () => this.leave(items));
  }

  private leave(items: ItemInfo[]): void {
    this.dispatch(ActivityCmd.ACT_GAME_EXIT);
    Mgr.ani.showItemsGet(items);
    this.closeMe();
  }
}
