import type { guide_circle_mask, guideModal } from '../../../../interface/guide';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Point, Rectangle } from '../../../engine/display/geometry';
import { stage } from '../../../engine/display/stage';
import { findTouched, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import type { GObject } from '../../../engine/toolkit/object';
import { UIPackage } from '../../../engine/toolkit/package';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { type Aim, elementAim, middleOf, type Spot, tileAim, walkerAim } from './aims';
import { GuideOverlay } from './overlay';

const OVERLAP = 100;
const POINTER = 'uieffect_61';
const LOOK_EVERY = 4;
/** The arrow to the flower book, and the sheet that leads there wherever it is tapped. */
const BOOK = { arrow: 'tx_yindao01', x: 1842, y: 2342, width: 2000, height: 2500 };

/** What is to be done to an element of the interface. */
export interface Target {
  /** Finds it, now or later. */
  look(): GObject | null;
  /** Its tap is the end of the step. */
  isClickNext: boolean;
  hasVaseArrow: boolean;
}

/** A finger, and a hole in an invisible wall: only what it points at can be tapped. */
export class GuideModalView extends GuideOverlay<Bound<typeof guideModal>> {
  private readonly pointer = BaseAnimation.create('skel', 1);
  private aim: Aim | null = null;
  /** What listens to the player's tap. */
  private readonly heard = new Set<GObject>();
  private isForced = true;
  private isPressed = false;
  private hole = new Rectangle();
  /** How often the player has tapped what it points at so far. */
  taps = 0;
  /** Looking what lies over the hole takes a while: not every frame does it. */
  private frames = 0;
  private arrow: BaseAnimation | null = null;
  private sheet: Bound<typeof guide_circle_mask> | null = null;

  constructor() {
    super('guideModal');
    const { view } = this;
    for (const part of [view.ctrl, view.hand, view.circle]) part.visible = false;
    view.onClick((touch: TouchEvent) => touch.stopPropagation());
    this.pointer.visible = false;
    this.over.addChild(this.pointer);
  }

  private get over() {
    return LayerManager.instance.get2dLayerByType('newbie')!;
  }

  // What it points at

  pointTarget({ look, isClickNext, hasVaseArrow }: Target, canSkip: boolean): void {
    const listen = (target: GObject) => {
      if (!isClickNext || this.heard.has(target)) return;
      this.heard.add(target);
      target.onClick(this.onTargetTap, this);
    };
    this.point(elementAim(look, listen), canSkip);
    if (hasVaseArrow) this.leadToBook();
  }

  /** A tap anywhere goes on, unless the place is forced on the player. */
  pointMap(tileX: number, tileY: number, offsetX: number, offsetY: number, isForced = true, canSkip = false): void {
    this.point(tileAim(tileX, tileY, offsetX, offsetY), canSkip, isForced);
  }

  pointActor(walker: SceneActor, isForced = true, canSkip = false): void {
    this.point(walkerAim(walker), canSkip, isForced);
  }

  private point(aim: Aim, canSkip: boolean, isForced = true): void {
    this.hideView();
    super.showView();
    this.showing = true;
    this.aim = aim;
    this.frames = 0;
    this.isPressed = false;
    this.taps = 0;
    this.fit(OVERLAP, canSkip);
    this.once([this.view.btn_skip], () => Mgr.guide.skip());
    this.isForced = isForced;
    stage.on('touch', this.onAnyTouch, this);
    // It may have been lost on its way before.
    this.pointer.load(POINTER);
    this.over.addChild(this.pointer);
    this.pointer.play('animation', -1);
    TimeMgr.me.addFrame(this.follow, this);
    this.follow();
  }

  override hideView(): void {
    this.showing = false;
    this.aim = null;
    TimeMgr.me.removeFrame(this.follow, this);
    stage.off('touch', this.onAnyTouch, this);
    for (const target of this.heard) target.offClick(this.onTargetTap, this);
    this.heard.clear();
    this.closeBookSheet();
    this.pointer.stop();
    this.pointer.visible = false;
    super.hideView();
  }

  /** The target has its own use for the tap, and may do it only now. */
  private onTargetTap(): void {
    const { aim } = this;
    TimeMgr.me.doNext(() => aim === this.aim && Mgr.guide.next());
  }

  /** Whoever stops the tap elsewhere, it counts; not the end of the one that has led here. */
  private onAnyTouch(kind: TouchKind, x: number, y: number): void {
    if (kind === 'down') this.isPressed = this.isPointing;
    else if (kind === 'up' && this.isPressed) {
      if (this.hole.contains(x, y)) this.taps++;
      if (!this.isForced) Mgr.guide.next();
    }
  }

  // Following it

  /** What it points at is there, and can be tapped. */
  get isPointing(): boolean {
    return this.showing && this.disObj.visible;
  }

  override updateUI(): void {
    const isShown = this.isPointing && Mgr.guide.isVisible;
    for (const part of [this.pointer, this.arrow, this.sheet]) if (part) part.visible = isShown;
  }

  private follow(): void {
    const spot = this.aim?.find() ?? null;
    if (spot) this.place(spot);
    if (!spot) this.disObj.visible = false;
    else if (this.frames++ % LOOK_EVERY === 0) this.disObj.visible = this.isReached(spot);
    this.updateUI();
  }

  /** Whether a tap into the hole meets what is pointed at. If not, the player can get at whatever lies over it. */
  private isReached({ hole }: Spot): boolean {
    if (Mgr.guide.mask.isShown) return true;
    if (this.sheet) this.sheet.visible = false;
    const { x, y } = middleOf(hole);
    const isInWindow = x >= 0 && y >= 0 && x < stage.width && y < stage.height;
    return isInWindow && this.aim!.isHit(findTouched(stage, x, y), x, y);
  }

  private place({ hole, tip }: Spot): void {
    const { view, over } = this;
    this.hole = hole;
    const from = over.globalToLocal(new Point(hole.x, hole.y));
    const to = over.globalToLocal(new Point(hole.x + hole.width, hole.y + hole.height));
    view.ctrl.setXY(from.x, from.y);
    view.ctrl.setSize(to.x - from.x, to.y - from.y);
    const { x, y } = over.globalToLocal(tip);
    this.pointer.pos(x, y);
  }

  // The way to the flower book

  private leadToBook(): void {
    const book = Mgr.startModule.mainMediator?.getUITarget(['btn_vase']);
    if (!book) return;
    const { x, y } = this.over.globalToLocal(book.localToGlobal());
    this.arrow = BaseAnimation.create('skel', 1);
    this.arrow.load(BOOK.arrow);
    this.arrow.play('animation', -1);
    this.sheet = UIPackage.createObject('guide', 'guide_circle_mask') as Bound<typeof guide_circle_mask>;
    this.sheet.setXY(x - BOOK.x, y - BOOK.y);
    this.sheet.setSize(BOOK.width, BOOK.height);
    this.once([this.sheet], () => {
      this.closeBookSheet();
      Mgr.module.openModule(ModuleId.VaseBookModule);
    });
    this.over.addChild(this.sheet.displayObject);
    this.over.addChild(this.arrow.pos(x + book.width / 2, y));
  }

  private closeBookSheet(): void {
    this.arrow?.recover();
    this.sheet?.dispose();
    this.arrow = this.sheet = null;
  }
}
