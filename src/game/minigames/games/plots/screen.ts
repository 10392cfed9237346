import type { happyGameFarmView, hg_farm_bed, hg_farm_item } from '../../../../../interface/happygame';
import { VideoEnum } from '../../../../core/config/ids';
import { TweenUtil } from '../../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../../core/session/locator/mgr';
import { ModuleId } from '../../../../core/ui/screen/moduleId';
import type { Bound } from '../../../../engine/toolkit/bound';
import type { GLoader } from '../../../../engine/toolkit/loader';
import type { GObject } from '../../../../engine/toolkit/object';
import { getIconUrl, renderLoader } from '../../../../widgets/render/itemIcons';
import { GameId } from '../../park/games';
import { dragPieces, type Held, isOn, type Point } from '../../run/dragPiece';
import { FlowerGame } from '../../run/flowerGame';
import { effectAt, fly, newPicture } from '../../run/flying';
import { parkScreen } from '../../run/parkScreen';
import { fillRoom, newPiece } from '../../run/pieces';
import { roll } from '../../run/random';
import { type Drop, EMPTY, PlotBoard, SLOTS } from './rules';

type Slot = Bound<typeof hg_farm_item>;
/** The middle of the first slot of each plot: two columns of three. */
const PLOTS = [0, 1, 2, 3, 4, 5].map((plot) => ({ x: plot < 3 ? 72 : 450, y: 66 + 210 * (plot % 3) }));
const STEP = 114;
const ICON = 92;
/** Between the flowers that wait and the tools. */
const ROOM = [330, 1066] as const;
/** How many of those that wait can be seen; the next one lies at the right end. */
const SEEN = 6;
const WAITING = { x: 645, y: 55, step: 118 };
const SLIDE = 1000;
const FALL = 1000;

const iconOf = (flower: number): string => getIconUrl(flower, false);

/** Flowers are moved from plot to plot. Three of a kind on one plot are harvested, and others fall from the queue. */
export class HappyGameFarmMediator extends FlowerGame<Bound<typeof happyGameFarmView>> {
  protected readonly rules = { gameId: GameId.FARM, background: 'hg_farm.jpg', waitsOnLeave: true };
  private board!: PlotBoard;
  private slots: Slot[] = [];
  private waiting: GLoader[] = [];
  protected isBusy = false;
  /** Where flowers of the queue are still to come down. Nothing else moves on these plots. */
  private readonly falling = new Set<number>();
  /** What is in the player's hand lies no more in its slot. */
  private held = -1;

  protected begin(): void {
    const { ui } = this;
    const level = Mgr.cfg.row('HGFarmLevel', this.level);
    if (!level) {
      this.end(false);
      return;
    }
    this.board = new PlotBoard(level, roll);
    this.isBusy = false;
    this.falling.clear();
    this.held = -1;
    this.slots = level.farms.flatMap((plot) => this.newPlot(PLOTS[plot]));
    fillRoom(this, ui.itemView, ...ROOM);
    this.waiting = Array.from({ length: SEEN }, () => newPicture(ui.list.itemView, '', ICON));
    this.onRelease(() => {
      for (const picture of this.waiting) {
        TweenUtil.clearTarget(picture);
        picture.dispose();
      }
    });
    this.draw();
    this.drawQueue();
    this.offer('gather', ui.btn_compose, VideoEnum.plotsGather, '花田小游戏合成', level.AutoTimes);
    this.offer('shuffle', ui.btn_fresh, VideoEnum.plotsShuffle, '花田小游戏随机', level.freshTimes);
    dragPieces(this, (at) => this.take(at));
    this.start(level.time);
  }

  protected override get controls(): readonly GObject[] {
    const { ui } = this;
    return [ui.btn_compose, ui.btn_fresh];
  }

  private newPlot({ x, y }: Point): Slot[] {
    const { itemView } = this.ui;
    newPiece<Bound<typeof hg_farm_bed>>(this, 'hg_farm_bed', itemView).setXY(x + STEP, y + 4);
    return Array.from({ length: SLOTS }, (_, i) => {
      const slot = newPiece<Slot>(this, 'hg_farm_item', itemView);
      slot.setXY(x + i * STEP, y);
      return slot;
    });
  }

  private draw(): void {
    for (const [i, slot] of this.slots.entries()) {
      const flower = this.board.slots[i];
      slot.iconLoader.visible = flower !== EMPTY && i !== this.held && !this.falling.has(i);
      if (flower !== EMPTY) renderLoader(this.textureMgr, slot.iconLoader, flower, false);
    }
  }

  /** Those that wait come in from the left. */
  private drawQueue(slides = true): void {
    this.ui.list.visible = this.board.queue.length > 0;
    for (const [i, picture] of this.waiting.entries()) {
      const flower = this.board.queue[i];
      const x = WAITING.x - i * WAITING.step;
      TweenUtil.clearTarget(picture);
      picture.visible = flower !== undefined;
      if (picture.visible) picture.url = iconOf(flower);
      picture.setXY(slides ? x - WAITING.step * SEEN : x, WAITING.y);
      if (slides) TweenUtil.get(picture).to({ x }, SLIDE);
    }
  }

  // ---- moving flowers

  private slotAt(at: Point): number {
    const found = this.slots.findIndex((slot) => isOn(this.ui, slot, at));
    return this.board.slotsOf(Math.floor(found / SLOTS)).some((slot) => this.falling.has(slot)) ? -1 : found;
  }

  private take(at: Point): Held | undefined {
    const from = this.isOpen && !this.isBusy ? this.slotAt(at) : -1;
    const flower = this.board.slots[from] ?? EMPTY;
    if (flower === EMPTY) return undefined;
    this.held = from;
    this.draw();
    this.playSoundEffect('Sound_Common_02');
    return {
      url: iconOf(flower),
      size: ICON * this.ui.itemView.scaleX,
      drop: (end) => this.drop(from, this.slotAt(end)),
    };
  }

  private drop(from: number, to: number): void {
    const { board } = this;
    this.held = -1;
    const isMoved = this.isOpen && to >= 0 && board.canMove(from, to);
    if (isMoved) board.move(from, to);
    this.draw();
    if (isMoved) this.check(Math.floor(to / SLOTS));
  }

  /** Harvests the plot if it can be, and lets the next flowers come. The move that wins stops the clock. */
  private check(plot: number): void {
    const { board, ui } = this;
    if (!board.clear(plot)) return;
    this.isBusy = true;
    const drops = board.refill();
    for (const { slot } of drops) this.falling.add(slot);
    const { isWon } = board;
    if (isWon) this.holdWin();
    this.playSoundEffect('Sound_Harvest_01');
    this.draw();
    for (const [i, slot] of board.slotsOf(plot).entries()) {
      const done = () => {
        if (i > 0) return;
        if (isWon) this.end(true);
        else this.fall(drops);
      };
      effectAt(this, ui.itemView, ui.itemView, this.slots[slot], 'tx_Xmas_02', 'idle', done);
    }
  }

  private fall(drops: readonly Drop[]): void {
    this.isBusy = false;
    if (drops.length === 0) return;
    this.playSoundEffect('Sound_Falling_01');
    for (const [i, { slot, flower }] of drops.entries()) {
      const done = () => {
        this.falling.delete(slot);
        this.draw();
      };
      fly(this, iconOf(flower), this.waiting[i], this.slots[slot], { size: ICON, ms: FALL, done });
    }
    this.drawQueue();
  }

  // ---- tools

  protected gather(): void {
    const plot = this.board.gather();
    this.draw();
    this.drawQueue(false);
    if (plot !== undefined) this.check(plot);
  }

  protected shuffle(): void {
    this.board.shuffle();
    this.playSoundEffect('Sound_Common_05');
    this.draw();
    this.drawQueue();
  }
}

export const screens = [parkScreen(ModuleId.HappyGameFarmModule, 'happyGameFarmView', HappyGameFarmMediator)];

declare module '../../../../core/ui/screen/screen' {
  interface OpenData extends DataOf<typeof screens> {}
}
