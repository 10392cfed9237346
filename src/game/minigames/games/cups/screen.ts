import type { happyGameThreeCup, happyGameThreeItem, happyGameThreeView } from '../../../../../interface/happygame';
import { VideoEnum } from '../../../../core/config/ids';
import { TweenUtil } from '../../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GObject } from '../../../../engine/toolkit/object';
import { getIconUrl, renderLoader } from '../../../../widgets/render/itemIcons';
import { GameId } from '../../park/games';
import { dragPieces, type Held, isOn, type Point } from '../../run/dragPiece';
import { FlowerGame } from '../../run/flowerGame';
import { effectAt } from '../../run/flying';
import { parkScreen } from '../../run/parkScreen';
import { fillRoom, newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { CupBoard, EMPTY, SLOTS } from './rules';

type Item = Bound<typeof happyGameThreeItem>;
interface Cup {
  readonly ui: Bound<typeof happyGameThreeCup>;
  /** By layer, the foremost first. */
  readonly items: readonly (readonly Item[])[];
  /** Its three are on their way out. */
  isClearing: boolean;
}

/** The middle of each cup: three columns of four. */
const placeOf = (cup: number): Point => ({ x: 131 + 244 * (cup % 3), y: 118 + 246 * Math.floor(cup / 3) });
const SLOT = { x: 52, y: 50, step: 60 };
const ICON = 84;
const [GROW, STAY] = [300, 1500];
/** Between the line that says what to do and the tools. */
const ROOM = [190, 1176] as const;

/** Flowers are moved from basket to basket. Three of a kind in front become a bouquet, and free what stands behind. */
export class HappyGameThreeMediator extends FlowerGame<Bound<typeof happyGameThreeView>> {
  protected readonly rules = { gameId: GameId.THREE, background: 'hg_three.jpg', waitsOnLeave: true };
  private board!: CupBoard;
  private cups: Cup[] = [];
  private held: { cup: number; slot: number } | undefined;

  protected begin(): void {
    const level = Mgr.cfg.row('HGThreeLevel', this.level);
    if (!level) {
      this.end(false);
      return;
    }
    this.board = new CupBoard(level, roll);
    this.held = undefined;
    this.cups = level.cups.map((cup) => this.newCup(placeOf(cup)));
    fillRoom(this, this.ui.itemView, ...ROOM);
    this.onRelease(() => {
      for (const { ui } of this.cups) TweenUtil.clearTarget(ui.iconLoader);
    });
    this.drawAll();
    this.offer('gather', this.ui.btn1, VideoEnum.cupsGather, '三消小游戏合成', level.AutoTimes);
    this.offer('shuffle', this.ui.btn2, VideoEnum.cupsShuffle, '三消小游戏随机', level.RondomTimes);
    dragPieces(this, (at) => this.take(at));
    this.start(level.time);
  }

  protected override get controls(): readonly GObject[] {
    const { ui } = this;
    return [ui.btn1, ui.btn2];
  }

  private newCup({ x, y }: Point): Cup {
    const ui = newPiece<Cup['ui']>(this, 'happyGameThreeCup', this.ui.itemView);
    ui.setXY(x, y);
    const items = [ui.itemView1, ui.itemView2, ui.itemView3].map((layer) =>
      Array.from({ length: SLOTS }, (_, slot) => {
        const item = newPiece<Item>(this, 'happyGameThreeItem', layer);
        item.setXY(SLOT.x + slot * SLOT.step, SLOT.y);
        return item;
      }),
    );
    return { ui, items, isClearing: false };
  }

  private drawAll(): void {
    for (const cup of this.cups.keys()) this.draw(cup);
  }

  private draw(index: number): void {
    const { board, held } = this;
    const { ui, items } = this.cups[index];
    const top = board.topOf(index);
    for (const [layer, flowers] of board.cups[index].entries()) {
      for (const [slot, flower] of flowers.entries()) {
        const item = items[layer][slot];
        const isHeld = held?.cup === index && held.slot === slot && layer === top;
        item.visible = flower !== EMPTY && !isHeld;
        if (!item.visible) continue;
        renderLoader(this.textureMgr, item.iconLoader, flower, false);
        item.iconLoader.grayed = layer !== top;
      }
    }
    const behind = board.cups[index].filter((layer) => layer.some((flower) => flower !== EMPTY)).length - 1;
    ui.valueLab.text = behind > 0 ? String(behind) : '';
    ui.iconLoader.visible = false;
  }

  // ---- moving flowers

  private cupAt(at: Point): number {
    return this.cups.findIndex(({ ui, isClearing }) => !isClearing && isOn(this.ui, ui, at));
  }

  private take(at: Point): Held | undefined {
    const { board } = this;
    const cup = this.isOpen ? this.cupAt(at) : -1;
    if (cup < 0) return undefined;
    const front = this.cups[cup].items[board.topOf(cup)] ?? [];
    // Each flower lies over the one on its left.
    const slot = front.findLastIndex((item) => item.visible && isOn(this.ui, item, at));
    const flower = board.flowerAt(cup, slot);
    if (slot < 0 || flower === EMPTY) return undefined;
    this.held = { cup, slot };
    this.draw(cup);
    this.playSoundEffect('Sound_Common_02');
    const drop = (end: Point) => this.drop(cup, slot, this.cupAt(end));
    return { url: getIconUrl(flower, false), size: ICON * this.ui.itemView.scaleX, drop };
  }

  private drop(from: number, slot: number, to: number): void {
    const { board } = this;
    this.held = undefined;
    const isMoved = this.isOpen && to >= 0 && board.canMove(from, to);
    if (isMoved) board.move(from, slot, to);
    this.draw(from);
    if (!isMoved) return;
    this.draw(to);
    this.check(to);
  }

  /** The move that brings the last three together stops the clock. */
  private check(index: number): void {
    const { board, ui: view } = this;
    const flower = board.tripleOf(index);
    if (flower === EMPTY) return;
    const cup = this.cups[index];
    const { ui, items } = cup;
    // They have left the board already: a tool may come while they bloom.
    board.clear(index);
    cup.isClearing = true;
    if (board.left === 0) this.holdWin();
    this.playSoundEffect('Sound_Right_01');
    const bloom = () => {
      for (const item of items.flat()) item.visible = false;
      renderLoader(this.textureMgr, ui.iconLoader, flower);
      ui.iconLoader.visible = true;
      ui.iconLoader.setScale(0);
      TweenUtil.get(ui.iconLoader).to({ scaleX: 1, scaleY: 1 }, GROW).wait(STAY).then(done);
    };
    const done = () => {
      cup.isClearing = false;
      this.draw(index);
      if (board.left === 0 && !this.isBusy) this.end(true);
    };
    effectAt(this, view.itemView, view.itemView, ui, 'tx_Xmas_02', 'idle', bloom);
  }

  // ---- tools

  protected get isBusy(): boolean {
    return this.cups.some(({ isClearing }) => isClearing);
  }

  protected gather(): void {
    const cup = this.board.gather();
    this.drawAll();
    if (cup !== undefined) this.check(cup);
  }

  protected shuffle(): void {
    this.board.shuffle();
    this.playSoundEffect('Sound_Common_05');
    this.drawAll();
  }
}

export const screens = [parkScreen(ModuleId.HappyGameThreeModule, 'happyGameThreeView', HappyGameThreeMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
