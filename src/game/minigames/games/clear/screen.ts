import type { happyGameDeleteView } from '../../../../../interface/happygame';
import { VideoEnum } from '../../../../core/config/ids';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GObject } from '../../../../engine/toolkit/object';
import { GameId } from '../../park/games';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { roll } from '../../run/random';
import { oneLayout } from '../../tiles/tileBoard';
import { TileTable } from '../../tiles/tileTable';
import { TileTools, Tool } from '../../tiles/tileTools';

/** What a further use of a tool takes: the video, what reports call it, and the question. */
const VIDEOS = {
  [Tool.shuffle]: [VideoEnum.tilesShuffle, '消除游戏刷新次数', Words.askShuffleByVideo],
  [Tool.undo]: [VideoEnum.tilesUndo, '消除游戏回溯次数', Words.askUndoByVideo],
  [Tool.lift]: [VideoEnum.tilesLift, '消除游戏上置次数', Words.askLiftByVideo],
} as const;

/** Flower tiles in layers: three of a kind clear each other in the tray. */
export class HappyGameDeleteMediator extends GameScreen<Bound<typeof happyGameDeleteView>> {
  protected readonly rules = { gameId: GameId.DELETE, background: 'surprisefindbg.jpg' };
  private table!: TileTable;

  protected begin(): void {
    const layout = oneLayout(Mgr.cfg.rows('HGDelete'), roll);
    this.table = new TileTable(this, layout, this.row, { won: () => this.end(true), full: () => this.onFull() });
    const tools = new TileTools(this, this.table, this.row, (tool) => {
      const [videoId, place, question] = VIDEOS[tool];
      this.offerHelp(videoId, clientText(question), place, () => tools.add(tool));
    });
    for (const [videoId, place] of Object.values(VIDEOS)) this.reportOffer(videoId, place);
    this.play();
  }

  protected override get controls(): readonly GObject[] {
    const { ui } = this;
    return [ui.itemPanel, ui.btn_fresh, ui.btn_undo, ui.btn_top];
  }

  protected override askToLeave(): void {
    if (this.isOver || !this.table.isBusy) super.askToLeave();
  }

  private onFull(): void {
    const goOn = () => {
      this.table.lift();
      this.play();
    };
    this.offerRevive(clientText(Words.askContinueByVideo), goOn, this.table.board.left);
  }

  protected override end(isWon: boolean, left = isWon ? undefined : this.table.board.left): void {
    super.end(isWon, left);
  }
}

export const screens = [parkScreen(ModuleId.HappyGameDeleteModule, 'happyGameDeleteView', HappyGameDeleteMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
