import type { happyGame2048View, hg2048Item } from '../../../../interface/happygame';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { controllers } from '../../../core/session/controller/controllers';
import { Mgr } from '../../../core/session/locator/mgr';
import { ActivityCmd } from '../../../core/ui/notify/names';
import { BaseRender } from '../../../core/ui/screen/baseRender';
import { CoreFunction } from '../../../core/ui/screen/coreFunction';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { stage } from '../../../engine/display/stage';
import { Touch, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { GoalNumber } from '../../../widgets/goalNumber';
import { coverWindow } from '../../../widgets/render/fit';
import { pop } from '../run/flying';
import { newPiece } from '../run/pieces';
import { dropQuestion } from '../run/question';
import { roll } from '../run/random';
import { BEGIN, CELL_TIME, GrowingBoard, MoveDirection, type MoveItem, type Travel } from './growing';

type Piece = Bound<typeof hg2048Item>;
/** From cell to cell, and from the corner of a tile to its middle. */
const [CELL, MIDDLE] = [158, 70];
/** A shorter stroke of the finger means nothing. */
const STROKE = 100;
/** All tiles stand for so long before the board is looked at. */
const REST = 50;
const GROW = 120;
/** Nobody is surprised by one. */
const SPROUT = 2;

/** Which way a stroke goes; nothing for a short one, or one that goes as far up as aside. */
export function directionOf(x: number, y: number): MoveDirection | undefined {
  const [dx, dy] = [Math.abs(x), Math.abs(y)];
  if ((dx < STROKE && dy < STROKE) || dx === dy) return undefined;
  if (dy < dx) return x < 0 ? MoveDirection.Left : MoveDirection.Right;
  return y < 0 ? MoveDirection.Up : MoveDirection.Down;
}

/** Flowers that grow when two equal ones meet, opened with the game. It goes on until nothing can move any more. */
export class ActGame2048Mediator extends BaseRender<Bound<typeof happyGame2048View>, number> {
  override ruleID = ModuleId.ActGameModule2;
  private board!: GrowingBoard;
  private pieces = new Map<MoveItem, Piece>();
  /** Those of tiles that have gone. */
  private spare: Piece[] = [];
  private score = 0;
  private points!: GoalNumber;
  /** The last step that a tile has reached in this round. */
  private highest = SPROUT;
  private isShowing = false;
  private isOver = false;
  private endCheck = 0;

  override awake(): void {
    super.awake();
    const { ui, textureMgr } = this;
    Object.assign(this, { score: 0, highest: SPROUT, isShowing: false, isOver: false, spare: [] });
    this.pieces.clear();
    coverWindow(ui.bgLoader, ui);
    textureMgr.addPanelBg(ui.bgLoader, 'bg_worker2.jpg');
    ui.titleLab.text = clientText(Words.growingGame);
    ui.btn_fresh.visible = false;
    this.addClickEvent(ui.btn_info, () => void Mgr.module.openModule(ModuleId.HappyGame2048InfoModule));
    this.addClickEvent(ui.closeBtn, this.askToLeave);
    this.listen(ActivityCmd.ACT_GAME_EXIT, this.closeMe);
    this.hearStrokes();
    this.onRelease(() => TimeMgr.me.clearTimeOut(this.endCheck));
    this.points = new GoalNumber(ui.nowLab);
    this.board = new GrowingBoard(roll);
    for (let i = 0; i < BEGIN; i++) this.add();
    this.showScore();
  }

  // ---- strokes

  private hearStrokes(): void {
    const { ui } = this;
    let from: { x: number; y: number } | undefined;
    const stop = () => {
      stage.off('touch', follow);
      from = undefined;
    };
    const follow = (kind: TouchKind, x: number, y: number) => {
      if (!from || kind === 'move' || kind === 'down') return;
      const direction = stage.isFingerLost ? undefined : directionOf(x - from.x, y - from.y);
      stop();
      if (direction && !this.isShowing) this.move(direction);
    };
    const press = ({ stageX, stageY }: TouchEvent) => {
      if (this.isShowing || from) return;
      from = { x: stageX, y: stageY };
      stage.on('touch', follow);
    };
    ui.on(Touch.DOWN, press);
    this.onRelease(() => {
      stop();
      ui.off(Touch.DOWN, press);
    });
  }

  // ---- tiles

  private move(direction: MoveDirection): void {
    const travels = this.board.move(direction);
    const times = travels.map(({ cells }) => cells * CELL_TIME);
    const longest = Math.max(0, ...times);
    this.isShowing = travels.length > 0;
    if (this.isShowing) this.playSoundEffect('Sound_Common_02');
    const grown = Math.max(0, ...travels.map(({ met, item }) => (met ? item.value : 0)));
    for (const [i, travel] of travels.entries()) {
      const piece = this.pieces.get(travel.item)!;
      TweenUtil.clearTarget(piece);
      piece.setScale(1);
      TweenUtil.get(piece)
        .to(placeOf(travel.item), times[i])
        .call(() => {
          this.arrive(travel);
          if (times[i] === longest && this.isShowing) this.settle(grown);
        });
    }
    TimeMgr.me.clearTimeOut(this.endCheck);
    this.endCheck = TimeMgr.me.setTimeOut(() => this.checkEnd(), this, longest + REST);
  }

  private arrive({ item, met, points }: Travel): void {
    if (!met) return;
    const piece = this.pieces.get(item)!;
    this.remove(met);
    piece.show.selectedIndex = item.value - 1;
    this.ui.itemPanel.addChild(piece);
    this.score += points;
    this.showScore();
    pop(piece, 1.15);
  }

  /** All tiles have arrived: new ones come, and more of them once the player has done well. */
  private settle(grown: number): void {
    this.isShowing = false;
    if (grown > 0) this.playSoundEffect(grown > this.highest ? 'Sound_Right_01' : 'Sound_Common_06');
    this.highest = Math.max(this.highest, grown);
    this.add();
    const { changeScore } = Mgr.cfg.row('ActivityGame', this.openData)!;
    if (this.score >= changeScore) this.add();
  }

  private add(): void {
    const item = this.board.add();
    if (!item) return;
    const piece = this.spare.pop() ?? newPiece<Piece>(this, 'hg2048Item', this.ui.itemPanel);
    const { x, y } = placeOf(item);
    this.pieces.set(item, piece);
    piece.show.selectedIndex = item.value - 1;
    piece.visible = true;
    piece.setXY(x, y);
    piece.setScale(0.3);
    TweenUtil.get(piece).to({ scaleX: 1, scaleY: 1 }, GROW);
  }

  private remove(item: MoveItem): void {
    const piece = this.pieces.get(item)!;
    TweenUtil.clearTarget(piece);
    piece.visible = false;
    this.pieces.delete(item);
    this.spare.push(piece);
  }

  private showScore(): void {
    const { maxLab, img_new } = this.ui;
    const { max } = Mgr.data.Activity.Worker;
    const isWon = Mgr.cfg
      .rowsBy('ActivityGameReward', 'gameId', this.openData)
      .some(({ minPoint }) => this.score >= minPoint);
    this.points.show(clientText(Words.growingScore) + this.score, isWon);
    maxLab.text = clientText(Words.growingBestScore) + Math.max(max, this.score);
    img_new.visible = this.score > max;
  }

  // ---- the end

  private checkEnd(): void {
    if (!this.board.canMove) this.end();
  }

  private end(): void {
    this.isOver = true;
    dropQuestion();
    controllers.events.actGameEnd(this.openData, this.score);
  }

  /** The score counts all the same. A result that is on its way comes without this screen, too. */
  private askToLeave(): void {
    if (this.isOver) this.closeMe();
    else CoreFunction.alert({ content: clientText(Words.askLeaveScoredRound), okFunc: this.end, callThis: this });
  }
}

/** The middle of a tile on its panel. */
const placeOf = ({ posX, posY }: MoveItem) => ({
  x: CELL * (posX - 1) + MIDDLE,
  y: CELL * (posY - 1) + MIDDLE,
});
