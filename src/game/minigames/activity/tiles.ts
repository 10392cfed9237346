import type { happyGameDeleteView } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import type { S_ACTIVITY_GAME_COST } from '../../../core/net/messages';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import type { Bound } from '../../../engine/toolkit/bound';
import { coverWindow } from '../../../widgets/render/fit';
import { rewardId } from '../../../widgets/rewards';
import { roll } from '../run/random';
import { oneLayout } from '../tiles/tileBoard';
import { TileTable } from '../tiles/tileTable';
import { TileTools, Tool } from '../tiles/tileTools';
import type { ActGameResultInfo } from './feature';

declare module '../../../core/ui/notify/notices' {
  interface NoticeData {
    ACT_GAME_COST: S_ACTIVITY_GAME_COST;
  }
}

const QUESTIONS = {
  [Tool.shuffle]: Words.askBuyShuffle,
  [Tool.undo]: Words.askBuyUndo,
  [Tool.lift]: Words.askBuyLift,
} as const;

/** Flower tiles in layers, opened with the game. Only who clears them all is rewarded. */
export class ActGameDeleteMediator extends BaseRender<Bound<typeof happyGameDeleteView>, number> {
  private table!: TileTable;
  private isOver = false;

  override awake(): void {
    super.awake();
    this.isOver = false;
    const { ui, textureMgr } = this;
    const game = Mgr.cfg.row('ActivityGame', this.openData)!;
    coverWindow(ui.bgLoader, ui);
    textureMgr.addPanelBg(ui.bgLoader, 'surprisefindbg.jpg');
    const layout = oneLayout(Mgr.cfg.rows('ACTDelete'), roll);
    this.table = new TileTable(this, layout, game, { won: () => this.win(), full: () => this.lose() });
    const prices = { [Tool.shuffle]: game.items1, [Tool.undo]: game.items2, [Tool.lift]: game.items3 };
    const tools = new TileTools(this, this.table, game, (tool) => {
      if (this.isOver) return;
      const [price] = prices[tool];
      CoreFunction.alert({
        content: clientText(QUESTIONS[tool], price.value, Mgr.cfg.getItemName(rewardId(price))),
        okFunc: () => controllers.events.actGameCost(game.gameId, Mgr.data.Main.ActGame.gameKey, tool),
      });
    });
    this.listen(ActivityCmd.ACT_GAME_COST, ({ gameId, gameKey, type }) => {
      const { gameId: playedId, gameKey: playedKey } = Mgr.data.Main.ActGame;
      if (gameId === playedId && gameKey === playedKey) tools.add(type as Tool);
    });
    this.listen(ActivityCmd.ACT_GAME_EXIT, this.closeMe);
    this.addClickEvent(ui.closeBtn, this.askToLeave);
  }

  private win(): void {
    this.isOver = true;
    controllers.events.actGameEnd(this.openData, 0);
  }

  private lose(): void {
    this.isOver = true;
    Mgr.data.Main.ActGame.clear();
    const result: ActGameResultInfo = [this.openData, false];
    Mgr.module.openNext(ModuleId.ActGameResultModule, result);
  }

  /** A round that is left brings nothing. A result that is on its way comes all the same. */
  private askToLeave(): void {
    if (this.isOver) this.closeMe();
    else if (!this.table.isBusy) {
      CoreFunction.alert({ content: clientText(Words.askLeaveRound), okFunc: () => this.closeMe() });
    }
  }
}
