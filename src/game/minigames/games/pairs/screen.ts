import type { happyGameCardItem, happyGameCardView } from '../../../../../interface/happygame';
import type { Cfg } from '../../../../core/config/tables';
import { clientText } from '../../../../core/framework/text/clientTexts';
import { Words } from '../../../../core/framework/text/words';
import { TweenUtil } from '../../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../../core/session/locator/mgr';
import { StageUtil } from '../../../../core/ui/layers/stageUtil';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GObject } from '../../../../engine/toolkit/object';
import { renderLoader } from '../../../../widgets/render/itemIcons';
import { GameId } from '../../park/games';
import { flowersOnOffer } from '../../run/flowers';
import { effectAt } from '../../run/flying';
import { GameScreen } from '../../run/gameScreen';
import { parkScreen } from '../../run/parkScreen';
import { newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { PairsBoard, placeOf } from './rules';

type Card = Bound<typeof happyGameCardItem>;
const Side = { back: 0, face: 1 } as const;
/** All cards lie for a moment (`LIE`) before the first can be turned. */
const [HALF_TURN, GLIDE, LIE, LOOK] = [100, 300, 300, 200];

/** Pairs of cards are to be remembered and found, level after level against one clock. */
export class HappyGameCardMediator extends GameScreen<Bound<typeof happyGameCardView>> {
  protected readonly rules = { gameId: GameId.CARD, background: 'hg_f1.png', canRevive: true };
  private board!: PairsBoard;
  private layout!: Cfg<'HGCard'>;
  private round = 1;
  private cards: Card[] = [];
  /** Something moves that has to be seen to its end. */
  private isBusy = false;
  /** Two cards that didn't match, until they are turned back. */
  private readonly closing = new Set<number>();

  protected begin(): void {
    const { ui, textureMgr } = this;
    this.cards = [];
    this.onRelease(() => {
      for (const card of this.cards) TweenUtil.clearTarget(card);
    });
    textureMgr.addPanelBg(ui.topLoader, 'hg_f2.png');
    this.fitWindow(() => {
      const { stageWidth, stageHeight } = StageUtil;
      ui.topLoader.width = stageWidth;
      ui.topLoader.setXY((ui.width - stageWidth) / 2, (ui.height - stageHeight) / 2);
    });
    this.round = 1;
    this.deal();
    this.start(this.row.limitTime);
    ui.limitBox.visible = true;
  }

  protected override get controls(): readonly GObject[] {
    return [this.ui.itemPanel];
  }

  /** The first cards are spread once the count-down is over, and the clock waits for them. */
  protected override play(seconds?: number): void {
    this.spread(() => super.play(seconds));
  }

  protected override revive(): void {
    super.play(this.row.videoTime);
  }

  /** Puts the cards of the level on a pile. */
  private deal(): void {
    const { ui, round } = this;
    const { width, height } = ui.itemPanel;
    this.layout = Mgr.cfg.row('HGCard', round)!;
    const { numX, numY, scale } = this.layout;
    this.board = new PairsBoard(numX * numY, flowersOnOffer(), roll);
    this.closing.clear();
    ui.levelLab.text = clientText(Words.gameStage, round);
    for (const card of this.cards) card.visible = false;
    for (const [cell, flower] of this.board.cells.entries()) {
      const card = (this.cards[cell] ??= this.newCard(cell));
      renderLoader(this.textureMgr, card.iconLoader, flower);
      card.status.selectedIndex = Side.back;
      card.visible = true;
      card.setScale(scale);
      card.setXY(width / 2, height / 2);
    }
  }

  private newCard(cell: number): Card {
    const card = newPiece<Card>(this, 'happyGameCardItem', this.ui.itemPanel);
    this.addClickEvent(card, () => this.turn(cell), false);
    return card;
  }

  private spread(done: () => void): void {
    this.isBusy = true;
    this.playSoundEffect('Sound_Common_05');
    const last = this.board.cells.length - 1;
    for (const cell of this.board.cells.keys()) {
      const chain = TweenUtil.get(this.cards[cell]).to(placeOf(cell, this.layout, this.ui.itemPanel), GLIDE);
      if (cell !== last) continue;
      chain.wait(LIE).then(() => {
        this.isBusy = false;
        done();
      });
    }
  }

  private turn(cell: number): void {
    const { board, closing } = this;
    if (this.isBusy || closing.has(cell) || !board.canTurn(cell)) return;
    if (board.first === null) {
      board.first = cell;
      this.flip(cell, Side.face);
      return;
    }
    const { first } = board;
    this.isBusy = true;
    this.flip(cell, Side.face, () => {
      this.isBusy = false;
      if (board.match(cell)) this.collect(first, cell);
      else this.turnBack([first, cell]);
    });
  }

  private flip(cell: number, side: number, done = () => {}): void {
    const card = this.cards[cell];
    const { scale } = this.layout;
    TweenUtil.get(card)
      .to({ scaleX: 0 }, HALF_TURN)
      .then(() => {
        card.status.selectedIndex = side;
      })
      .to({ scaleX: scale }, HALF_TURN)
      .then(done);
  }

  private turnBack(cells: readonly number[]): void {
    for (const cell of cells) {
      this.closing.add(cell);
      TweenUtil.get(this.cards[cell])
        .wait(LOOK)
        .then(() => this.flip(cell, Side.back, () => this.closing.delete(cell)));
    }
  }

  /** The two glide together. The move that clears the level stops the clock. */
  private collect(first: number, second: number): void {
    const { ui, board } = this;
    const [a, b] = [this.cards[first], this.cards[second]];
    const middle = { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 };
    const { isCleared } = board;
    if (isCleared) this.holdWin();
    this.playSoundEffect('Sound_Right_01');
    for (const card of [a, b]) {
      ui.itemPanel.addChild(card);
      TweenUtil.get(card)
        .to(middle, GLIDE)
        .then(() => {
          card.visible = false;
          if (card === a) return;
          const done = () => {
            if (isCleared) this.nextRound();
          };
          effectAt(this, ui.aniShow, ui.itemPanel, middle, 'tx_Xmas_02', 'idle', done);
        });
    }
  }

  /** The time that is left goes on with the next cards. */
  private nextRound(): void {
    if (!Mgr.cfg.row('HGCard', this.round + 1)) {
      this.end(true);
      return;
    }
    this.announceNext(() => {
      this.round++;
      this.deal();
      this.play(this.clock.left / 1000);
    });
  }
}

export const screens = [parkScreen(ModuleId.HappyGameCardModule, 'happyGameCardView', HappyGameCardMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
