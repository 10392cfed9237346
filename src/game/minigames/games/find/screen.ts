/*
 * Runs a round of finding wanted flowers among many cells. FindBoard decides what counts as found,
 * while the screen remembers which view shows each cell and target, so that a tap can redraw just
 * those. A tap goes to take, which either flies the flower to its target and updates the count, or
 * hands over to refuse, which marks the cell as wrong for a while. The round is won when the board
 * is complete.
 */
import type {
  happyGameFindListItem,
  happyGameFindTargetItem,
  happyGameFindView,
} from '../../../../../interface/happygame';
import { Words } from '../../../../core/framework/text/words';
import { TimeMgr } from '../../../../core/framework/time/timeMgr';
import { Msg } from '../../../../core/platform/prompt/msg';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GObject } from '../../../../engine/toolkit/object';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { GameId } from '../../park/games';
import { flowersOnOffer } from '../../run/flowers';
import { fly, pop } from '../../run/flying';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { roll } from '../../run/random';
import { FindBoard } from './rules';

type Cell = Bound<typeof happyGameFindListItem>;
type Target = Bound<typeof happyGameFindTargetItem>;
const Show = { hidden: 0, found: 1, wrong: 2 } as const;
const WRONG_STAYS = 1500;

/** Some flowers are wanted, and hide among many others. */
export class HappyGameFindMediator extends GameScreen<Bound<typeof happyGameFindView>> {
  protected readonly rules = { gameId: GameId.FIND, background: 'bg_happy.jpg', canRevive: true, staysOnLeave: true };
  private board!: FindBoard;
  private readonly cells = new Map<number, Cell>();
  private readonly targets = new Map<number, Target>();
  /** Cells that show that they were wrong, with what takes the mark off. */
  private readonly wrong = new Map<number, number>();

  protected begin(): void {
    const { ui, row } = this;
    this.board = new FindBoard(row, flowersOnOffer(), roll);
    // Must come before the lists render, because drawing fills the first two maps and reads the
    // third.
    for (const map of [this.cells, this.targets, this.wrong]) map.clear();
    this.list(ui.targetList, this.drawTarget).render([...this.board.needed.keys()]);
    const cells = this.list(ui.list, this.drawCell, (_cell, index: number) => this.take(index));
    cells.render([...this.board.cells.keys()], true, false);
    // Otherwise a pending timer would still redraw its cell after the round is released.
    this.onRelease(() => {
      for (const timer of this.wrong.values()) TimeMgr.me.clearTimeOut(timer);
    });
    this.start(row.limitTime);
  }

  protected override get controls(): readonly GObject[] {
    return [this.ui.list];
  }

  private drawTarget(target: Target, flower: number): void {
    this.targets.set(flower, target);
    const needed = this.board.needed.get(flower) ?? 0;
    const missing = this.board.missingOf(flower);
    renderLoader(this.textureMgr, target.iconLoader, flower, false);
    // Counts upwards: with 4 needed and 1 missing it reads 3/4.
    target.countLab.text = `${needed - missing}/${needed}`;
    target.show.selectedIndex = missing === 0 ? 1 : 0;
  }

  private drawCell(cell: Cell, index: number): void {
    this.cells.set(index, cell);
    renderLoader(this.textureMgr, cell.iconLoader, this.board.cells[index], false);
    // Rolled on every draw, so a cell also turns when its mark changes.
    cell.iconLoader.rotation = roll(0, 360);
    cell.show.selectedIndex = this.board.isFound(index) ? Show.found : this.wrong.has(index) ? Show.wrong : Show.hidden;
  }

  private mark(index: number): void {
    const cell = this.cells.get(index);
    if (cell) this.drawCell(cell, index);
  }

  private take(index: number): void {
    const { board, wrong } = this;
    // A cell that still shows its wrong mark ignores taps, so it never has two timers at once.
    if (board.isFound(index) || wrong.has(index)) return;
    // This also refuses a wanted flower whose count is already full: if 3 are needed, the fourth
    // is wrong.
    if (!board.take(index)) {
      this.refuse(index);
      return;
    }
    const flower = board.cells[index];
    const [cell, target] = [this.cells.get(index)!, this.targets.get(flower)!];
    this.mark(index);
    this.playSoundEffect('Sound_Right_01');
    fly(this, cell.iconLoader.url, cell, target.iconLoader, { done: () => pop(target.iconLoader) });
    this.drawTarget(target, flower);
    if (board.isComplete) this.end(true);
  }

  private refuse(index: number): void {
    const reset = () => {
      // The entry has to go before the redraw, since drawCell reads it to choose the mark.
      this.wrong.delete(index);
      this.mark(index);
    };
    // Stored before the redraw for the same reason, and kept so that release can clear the timer.
    this.wrong.set(index, TimeMgr.me.setTimeOut(reset, this, WRONG_STAYS));
    this.mark(index);
    Msg.promptText(Words.wrongFlower);
    this.playSoundEffect('Sound_Wrong_01');
  }
}

export const screens = [parkScreen(ModuleId.HappyGameFindModule, 'happyGameFindView', HappyGameFindMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
