import type { happyGameResultItem, happyGameResultView } from '../../../../interface/happygame';
import type { CfgItem } from '../../../core/config/tables/cells';
import { Paths } from '../../../core/framework/assets/paths';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';
import { showOutcome } from '../run/outcome';
import type { HappyGameResultInfo } from './feature';
import { GameType } from './rules';

const PARK = 0;

/** How a round went, and what it brought. The game's screen closes with it. */
export class HappyGameResultMediator extends BaseRender<Bound<typeof happyGameResultView>, HappyGameResultInfo> {
  override awake(): void {
    super.awake();
    const { ui } = this;
    const [gameId, isWon, itemId, amount, level] = this.openData;
    const { gameIcon, gameType } = Mgr.cfg.row('HappyParadiseV2', gameId)!;
    const isLevel = gameType === GameType.level;
    this.textureMgr.addGLoader(ui.photo.bgLoader, Paths.getHappyGame(gameIcon, 'jpg'));
    ui.show.selectedIndex = PARK;
    ui.showReward.selectedIndex = isLevel ? 1 : 0;
    if (isLevel) {
      const row = Mgr.cfg.lastRow('HappyParadiseLevel', { gameId, level });
      const items = this.list(ui.list, (slot: Bound<typeof happyGameResultItem>, item: CfgItem) =>
        showReward(this, slot, item),
      );
      items.render(isWon ? row?.successItems : row?.failItems);
    } else ui.rewardLab.text = `${Mgr.cfg.getItemName(itemId)}+${amount}`;
    showOutcome(this, ui, gameId, isWon, () => this.leave());
  }

  private leave(): void {
    this.dispatch(MainCmd.HAPPY_GAME_EXIT);
    this.closeMe();
  }
}
