import type { happyGameDeleteBtn, happyGameDeleteItem, happyGameDeleteView } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Busy } from '../../../core/session/requests/busy';
import type { BaseRender } from '../../../core/ui/screen/baseRender';
import type { Bound } from '../../../engine/toolkit/bound';
import { renderLoader } from '../../../widgets/render/itemIcons';
import { partOf } from '../../../widgets/rewards';
import { flowersOnOffer } from '../run/flowers';
import { effectAt, middleOn } from '../run/flying';
import { newPiece } from '../run/pieces';
import { roll } from '../run/random';
import { type Spot, TileBoard, type TileKinds, type TilePlace, TRAY } from './tileBoard';

type Tile = Bound<typeof happyGameDeleteItem>;
type View = Bound<typeof happyGameDeleteView>;
export type Tool = Bound<typeof happyGameDeleteBtn>;
const Status = { free: 0, covered: 1 } as const;
const FLIGHT = 200;
/** Lifted tiles lie so far over the tray. */
const OVER_TRAY = 150;
/** Tiles meet here before they are dealt anew. */
const PILE = { x: 331, y: 325 };
const GATHER = [250, 350] as const;
const GATHERED = 400;

interface Ends {
  /** The last tile has gone. */
  won(): void;
  /** The tray is full, and nothing clears. */
  full(): void;
}

/** Shows tiles in layers and the tray, and lets them fly. Whoever opens it says what tools cost and how a loss ends. */
export class TileTable {
  readonly board: TileBoard;
  private readonly tiles = new Map<number, Tile>();
  /** So many things fly. */
  private moves = 0;

  constructor(
    private readonly screen: BaseRender<View>,
    layout: readonly TilePlace[],
    kinds: TileKinds,
    private readonly ends: Ends,
  ) {
    const { itemPanel } = screen.ui;
    const lifted = Array.from({ length: TRAY }, (_, slot) => {
      const { x, y } = this.slotPlace(slot);
      return { x: x - 44, y: y - 50 - OVER_TRAY };
    });
    this.board = new TileBoard(layout, kinds, flowersOnOffer(), lifted, roll);
    for (const { index } of layout) {
      const tile = newPiece<Tile>(screen, 'happyGameDeleteItem', itemPanel);
      this.tiles.set(index, tile);
      screen.addClickEvent(tile, () => this.take(index), false);
    }
    screen.onRelease(() => {
      for (const moved of [this, ...this.tiles.values()]) TweenUtil.clearTarget(moved);
    });
    this.draw();
    this.drawTray();
  }

  /** Nothing else begins while something flies, nor before a tool that was paid for is there. */
  get isBusy(): boolean {
    return this.moves > 0 || Busy.isWorking('C_ACTIVITY_GAME_COST');
  }

  /** The last tile flies back to where it lay. */
  undo(): void {
    const undone = this.board.undo();
    if (!undone) return;
    const { tile, slot } = undone;
    this.slot(slot).visible = false;
    this.fly(tile, this.slotPlace(slot), this.tilePlace(tile), () => {
      this.draw();
      this.drawTray();
    });
  }

  /** The first tiles of the tray are laid over it. */
  lift(): void {
    const tiles = this.board.lift();
    for (const [slot, tile] of tiles.entries()) {
      this.slot(slot).visible = false;
      this.fly(tile, this.slotPlace(slot), this.tilePlace(tile), () => {
        if (this.moves > 0) return;
        this.draw();
        this.drawTray();
      });
    }
  }

  /** All tiles meet in the middle, and come back with other flowers. */
  shuffle(): void {
    const tiles = this.board.stack;
    this.screen.playSoundEffect('Sound_Common_05');
    this.moves++;
    for (const tile of tiles) TweenUtil.get(this.tiles.get(tile)!).to(PILE, roll(...GATHER));
    this.after(GATHERED, () => {
      this.board.shuffle();
      this.draw(false);
      for (const tile of tiles) TweenUtil.get(this.tiles.get(tile)!).to({ ...this.tilePlace(tile) }, roll(...GATHER));
      this.after(GATHERED, () => {
        this.moves--;
        this.draw();
      });
    });
  }

  private take(tile: number): void {
    const { board } = this;
    if (this.isBusy || !board.canTake(tile)) return;
    const slot = board.take(tile);
    this.fly(tile, this.tilePlace(tile), this.slotPlace(slot), () => {
      this.draw();
      this.drawTray();
      this.clear();
    });
  }

  private clear(): void {
    const { board, screen, ends } = this;
    const slots = board.clearTriple();
    if (slots.length === 0) {
      if (board.isFull) ends.full();
      return;
    }
    screen.playSoundEffect('Sound_Right_01');
    const { ui } = screen;
    for (const [i, slot] of slots.entries()) {
      const place = this.slotPlace(slot);
      effectAt(screen, [ui.aniShow0, ui.aniShow1, ui.aniShow2][i], ui.itemPanel, place, 'tx_xiaoyouxi_02');
    }
    this.drawTray();
    this.draw();
    if (board.left === 0) ends.won();
  }

  // ---- what shows

  /** The tiles that lie on the board, the lowest first. While they fly their places are left alone. */
  private draw(isStill = true): void {
    const { board, screen } = this;
    const { itemPanel, desLab } = screen.ui;
    for (const [index, tile] of this.tiles) tile.visible = board.isOnBoard(index);
    for (const index of board.stack) {
      const tile = this.tiles.get(index)!;
      itemPanel.addChild(tile);
      renderLoader(screen.textureMgr, tile.iconLoader, board.flowers.get(index)!, false);
      tile.status.selectedIndex = board.isCovered(index) ? Status.covered : Status.free;
      const { x, y } = this.tilePlace(index);
      if (isStill) tile.setXY(x, y);
    }
    desLab.text = clientText(Words.tilesLeft, board.left);
  }

  private drawTray(): void {
    const { board, screen } = this;
    for (let i = 0; i < TRAY; i++) {
      const slot = this.slot(i);
      const tile = board.tray[i];
      slot.visible = tile !== undefined;
      if (slot.visible) {
        renderLoader(screen.textureMgr, slot.iconLoader, board.flowers.get(tile)!, false);
      }
    }
  }

  private slot(i: number): View['result0'] {
    return partOf<View['result0']>(this.screen.ui, `result${i}`)!;
  }

  // ---- places, as the panel counts: those of the middle of a tile

  private tilePlace(tile: number): Spot {
    const { x, y } = this.board.placeOf(tile);
    return { x: x + 44, y: y + 50 };
  }

  private slotPlace(i: number): Spot {
    return middleOn(this.screen.ui.itemPanel, this.slot(i));
  }

  private fly(tile: number, from: Spot, to: Spot, landed: () => void): void {
    const piece = this.tiles.get(tile)!;
    this.screen.ui.itemPanel.addChild(piece);
    piece.visible = true;
    piece.status.selectedIndex = Status.free;
    piece.setXY(from.x, from.y);
    this.moves++;
    TweenUtil.get(piece)
      .to({ x: to.x, y: to.y }, FLIGHT)
      .then(() => {
        this.moves--;
        landed();
      });
  }

  private after(ms: number, next: () => void): void {
    TweenUtil.get(this).wait(ms).then(next);
  }
}
