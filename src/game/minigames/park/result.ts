import type { happyGameResultItem, happyGameResultView } from '../../../../interface/happygame';
import type { CfgItem } from '../../../core/config/tables/cells';
import { PathCenter } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { MainRender } from '../../../core/session/controller/mainRender';
import { Mgr } from '../../../core/session/locator/mgr';
import { MainCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import type { HappyGameResultInfo } from './feature';
import { GameType } from './rules';

const PARK = 0;

/** How a round went, and what it brought. The game's screen closes with it. */
export class HappyGameResultMediator extends MainRender<Bound<typeof happyGameResultView>, HappyGameResultInfo> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [gameId, isWon, itemId, amount, level] = this.openData;
    const isLevel = Mgr.cfg.row('HappyParadiseV2', gameId)?.gameType === GameType.level;
    const words = clientText(isWon ? Words.CN_358 : Words.CN_361);
    ui.show.selectedIndex = PARK;
    ui.status.selectedIndex = isWon ? 1 : 0;
    ui.showReward.selectedIndex = isLevel ? 1 : 0;
    textureMgr.addGLoader(ui.titleLoader, PathCenter.me.getWordImg(isWon ? 'success' : 'fail'));
    ui.desLab1.text = ui.desLab2.text = words;
    if (isLevel) {
      const row = Mgr.cfg.lastRow('HappyParadiseLevel', { gameId, level });
      const items = this.list(ui.list, (slot: Bound<typeof happyGameResultItem>, item: CfgItem) =>
        showReward(this, slot, item),
      );
      items.render(isWon ? row?.successItems : row?.failItems);
    } else ui.rewardLab.text = `${Mgr.cfg.getItemName(itemId)}+${amount}`;
    for (const button of [ui.btn_again, ui.btn_exit]) this.addClickEvent(button, this.leave);
    if (!isWon) return;
    this.playSoundEffect('Sound_Congratulation_01');
    TopEffectPlay.me.play('tx_gonxihuode_01', 'animation');
  }

  private leave(): void {
    this.dispatch(MainCmd.HAPPY_GAME_EXIT);
    this.closeMe();
  }
}
