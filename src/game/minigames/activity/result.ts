import type { happyGameResultItem, happyGameResultView } from '../../../../interface/happygame';
import { ItemInfo } from '../../../core/config/itemInfo';
import { PathCenter } from '../../../core/framework/assets/paths';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { EventRender } from '../../../core/session/controller/renders';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import type { Bound } from '../../../engine/toolkit/bound';
import { showReward } from '../../../widgets/rewards';
import { TopEffectPlay } from '../../../widgets/topEffectPlay';
import type { ActGameResultInfo } from './feature';

const EVENT = 1;
const ITEMS = 1;

/** How a round went, and what it brought. The game's screen closes with it. */
export class ActGameResultMediator extends EventRender<Bound<typeof happyGameResultView>, ActGameResultInfo> {
  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    const [gameId, isWon] = this.openData;
    const items = isWon ? ItemInfo.createItemsC(Mgr.cfg.row('ActivityGame', gameId)?.successItems ?? []) : [];
    ui.show.selectedIndex = EVENT;
    ui.showReward.selectedIndex = ITEMS;
    ui.status.selectedIndex = isWon ? 1 : 0;
    textureMgr.addGLoader(ui.titleLoader, PathCenter.me.getWordImg(isWon ? 'success' : 'fail'));
    ui.desLab1.text = clientText(isWon ? Words.CN_358 : Words.CN_361);
    this.list(ui.list, (slot: Bound<typeof happyGameResultItem>, item: ItemInfo) =>
      showReward(this, slot, item),
    ).render(items);
    for (const button of [ui.btn_again, ui.btn_exit]) this.addClickEvent(button, () => this.leave(items));
    if (!isWon) return;
    this.playSoundEffect('Sound_Congratulation_01');
    TopEffectPlay.me.play('tx_gonxihuode_01', 'animation');
  }

  private leave(items: ItemInfo[]): void {
    this.dispatch(ActivityCmd.ACT_GAME_EXIT);
    Mgr.ani.showItemsGet(items);
    this.closeMe();
  }
}
