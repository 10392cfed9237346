import { FOLD_LEVEL } from '../../../core/config/limits';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { TweenUtil } from '../../../core/framework/tween/tweenUtil';
import { Mgr } from '../../../core/session/locator/mgr';
import { StageUtil } from '../../../core/ui/layers/stageUtil';
import { FguiView } from '../../../core/ui/screen/fguiView';
import { Ease } from '../../../engine/display/ease';
import { stage } from '../../../engine/display/stage';
import type { GObject } from '../../../engine/toolkit/object';
import { turnsPage } from '../../../widgets/render/fit';
import { PosType } from '../rewards/flights';
import type { UI_main } from './ui';

const SLIDE = 500;
/** So far up nothing of the top is seen. */
const TOP_AWAY = 300;
/** The flower that is bred stands highest over the lower edge. */
const BOTTOM_AWAY = 500;
const FOLD = 300;
/** How far a column folds away. */
const FOLD_WIDTH = 128;
const SHOW_DELAY = 300;

/** What of the display is there: all of it, the resources at the top, or nothing. */
type Display = 'shown' | 'top' | 'hidden';
type Place = { x?: number; y?: number };
const sides = ['left', 'right'] as const;
type Side = (typeof sides)[number];

/** The main screen's parts, where they rest and how they come and go. The last wish about them counts. */
export class MainView extends FguiView<UI_main> {
  private display: Display = 'hidden';
  private waiting = 0;
  private topY = 0;
  private bottomY = 0;
  private readonly columns = {
    left: { isShown: true, isChanging: false },
    right: { isShown: true, isChanging: false },
  };

  override onCreated(): void {
    const { view, columns } = this;
    columns.left.isShown = columns.right.isShown = Mgr.data.User.level >= FOLD_LEVEL;
    for (const part of [view.tipRect, view.maskBg]) turnsPage(part);
    // Beside the window it would still be drawn.
    view.hallPage.visible = view.top.bag.visible = false;
  }

  override onShowView(): void {
    this.onResize();
    this.move('shown', true);
  }

  override onResize(): void {
    const { view } = this;
    const { stageWidth: width, stageHeight: height } = StageUtil;
    const { buttom, top, leftIcons, rightIcons } = view;

    this.bottomY = height - buttom.height;
    buttom.btn_rank.x = width - buttom.btn_rank.width - 10;
    buttom.btn_vase.x = width - buttom.btn_vase.width;
    buttom.btn_cul.x = width - buttom.btn_cul.width + 50;
    for (const part of [buttom.idLab, buttom.taskBox, buttom.chatBox]) part.x = width / 2;

    // The page of the menu keeps its distance from the edge, be it open or not.
    view.hallPage.x += width - view.rect_ui.width;
    cover(view.rect_ui, width, height + 100, 0);
    for (const part of [view.tipRect, view.speedMask, view.maskBg]) cover(part, width + 100, height + 100, -50);

    this.topY = StageUtil.topY;
    view.runNotice.x = width / 2 + 40;
    view.hallPage.y = this.topY + top.height + 50;
    view.taskBar.y = this.topY + top.height + 40;
    // The left column may have moved up, where the task bar has gone.
    leftIcons.y += view.taskBar.y + 130 - rightIcons.y;
    rightIcons.y = view.taskBar.y + 130;
    view.friendHome.top.y = 0;
    const { bottom } = view.friendHome;
    bottom.y = height - bottom.height;
    bottom.btn_home.x = width - bottom.btn_home.width - 10;
    top.btn_menu.x = width - 110;
    view.btn_hide.setXY(width - 50, 100);
    this.place(false);

    const register = (type: number, part: GObject) => Mgr.ani.setPosition(type, part.x, this.topY + part.y);
    register(PosType.EXP, top.star);
    register(PosType.GOLD, top.gold);
    register(PosType.DIAMOND, top.diamond);
    register(PosType.WATER, top.water);
    register(PosType.BAG, top.bag);
    Mgr.ani.setPosition(PosType.VASEBOOK, buttom.btn_vase.x, this.bottomY + buttom.btn_vase.y);
  }

  showButtons(): void {
    this.showLater();
  }

  hideButtons(): void {
    this.move('hidden', true);
  }

  showButtonsTop(): void {
    this.showLater();
  }

  /** The resources stay, if they are there. */
  hideButtonsTop(): void {
    this.move(this.display === 'hidden' ? 'hidden' : 'top', true);
  }

  showButtonsNow(): void {
    this.move('shown', false);
  }

  hideButtonsNow(): void {
    this.move('hidden', false);
  }

  changeLeft(): void {
    this.fold('left');
  }

  changeRight(): void {
    this.fold('right');
  }

  /** Brings back what is folded away: a new level has opened something there. */
  showColumns(): void {
    for (const side of sides) if (!this.columns[side].isShown) this.fold(side);
  }

  private showLater(): void {
    TimeMgr.me.clearTimeOut(this.waiting);
    this.waiting = TimeMgr.me.setTimeOut(() => this.move('shown', true), this, SHOW_DELAY);
  }

  private move(display: Display, isAnimated: boolean): void {
    TimeMgr.me.clearTimeOut(this.waiting);
    if (display !== 'hidden' && Mgr.data.Main.isHide) return;
    this.display = display;
    this.place(isAnimated);
  }

  private place(isAnimated: boolean): void {
    const { view, display } = this;
    view.top.btn_menu.visible = display === 'shown';
    const topAway = display === 'hidden' ? TOP_AWAY : 0;
    const away = display === 'shown' ? 0 : 400;
    const places: [GObject, Place, typeof Ease.linear][] = [
      [view.top, { y: this.topY - topAway }, Ease.backOut],
      [view.runNotice, { y: this.topY + view.top.height - topAway }, Ease.backOut],
      [view.buttom, { y: this.bottomY + (away && BOTTOM_AWAY) }, Ease.backOut],
      [view.taskBar, { x: -away }, Ease.backOut],
      [view.leftIcons, { x: this.columnX('left') - away }, Ease.linear],
      [view.rightIcons, { x: this.columnX('right') + away }, Ease.linear],
    ];
    for (const [part, place, ease] of places) {
      TweenUtil.clearTarget(part);
      if (isAnimated) TweenUtil.get(part).to(place as Record<string, number>, SLIDE, ease);
      else Object.assign(part, place);
    }
    for (const side of sides) {
      this.columns[side].isChanging = false;
      this.showFold(side);
    }
  }

  private fold(side: Side): void {
    const column = this.columns[side];
    if (Mgr.data.User.level < FOLD_LEVEL || column.isChanging) return;
    column.isShown = !column.isShown;
    // Its icons pass below the finger.
    stage.turnPage(true);
    if (this.display !== 'shown') {
      this.showFold(side);
      return;
    }
    column.isChanging = true;
    const part = side === 'left' ? this.view.leftIcons : this.view.rightIcons;
    TweenUtil.clearTarget(part);
    TweenUtil.get(part)
      .to({ x: this.columnX(side) }, FOLD)
      .call(() => {
        column.isChanging = false;
        this.showFold(side);
      });
  }

  private columnX(side: Side): number {
    const away = this.columns[side].isShown ? 0 : FOLD_WIDTH;
    return side === 'left' ? -away : StageUtil.stageWidth - this.view.rightIcons.width + away;
  }

  /** The arrow points where the column will go. */
  private showFold(side: Side): void {
    const { isShown } = this.columns[side];
    const part = side === 'left' ? this.view.leftIcons : this.view.rightIcons;
    part.img_flower.visible = isShown;
    part.img_left.visible = isShown === (side === 'left');
    part.img_right.visible = !part.img_left.visible;
  }
}

function cover(part: GObject, width: number, height: number, offset: number): void {
  part.setSize(width, height);
  part.setXY(offset, -50);
}
