import type { guide_circle_mask, guideModal } from '../../../../interface/guide';
import { BaseAnimation } from '../../../core/avatar/baseAnimation';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { LayerManager } from '../../../core/ui/layers/layerManager';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { Point } from '../../../engine/display/geometry';
import { stage } from '../../../engine/display/stage';
import { findTouched, type TouchEvent, type TouchKind } from '../../../engine/display/touch';
import type { Bound } from '../../../engine/toolkit/bound';
import { UIPackage } from '../../../engine/toolkit/package';
import type { Aim, Spot } from './aims';
import { GuideOverlay } from './overlay';

const OVERLAP = 100;
const POINTER = 'uieffect_61';
const LOOK_EVERY = 4;
/** The arrow to the flower book, and the sheet that leads there wherever it is tapped. */
const BOOK = { arrow: 'tx_yindao01', x: 1842, y: 2342, width: 2000, height: 2500 };

/** Which tap is the end of the step by itself. */
type TapEnd = 'none' | 'target' | 'anywhere';

/** A finger, and a hole in an invisible wall: only what it points at can be tapped. */
export class GuideModalView extends GuideOverlay<Bound<typeof guideModal>> {
  private readonly pointer = BaseAnimation.create('skel', 1);
  private aim: Aim | null = null;
  private spot: Spot | null = null;
  private end: TapEnd = 'none';
  private canSkip = false;
  private isPressed = false;
  /** How often the player has tapped what it points at so far. */
  taps = 0;
  /** Looking what lies over the hole takes a while: not every frame does it. */
  private frames = 0;
  private arrow: BaseAnimation | null = null;
  private sheet: Bound<typeof guide_circle_mask> | null = null;

  constructor() {
    super('guideModal', OVERLAP);
    const { view } = this;
    for (const part of [view.ctrl, view.hand, view.circle]) part.visible = false;
    view.onClick((touch: TouchEvent) => touch.stopPropagation());
    view.ctrl.onClick(this.onMapTap, this);
    this.pointer.visible = false;
    this.over.addChild(this.pointer);
  }

  private get over() {
    return LayerManager.instance.get2dLayerByType('newbie')!;
  }

  // What it points at

  point(aim: Aim, canSkip: boolean, end: TapEnd): void {
    this.hideView();
    super.showView();
    this.showing = true;
    this.aim = aim;
    this.end = end;
    // On the map the hole takes the taps itself.
    this.view.ctrl.visible = this.view.ctrl.touchable = aim.isOnMap;
    this.frames = 0;
    this.isPressed = false;
    this.taps = 0;
    this.canSkip = canSkip;
    this.fit();
    this.once([this.view.btn_skip], () => Mgr.guide.skip());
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
    this.aim = this.spot = null;
    TimeMgr.me.removeFrame(this.follow, this);
    stage.off('touch', this.onAnyTouch, this);
    this.closeBookSheet();
    this.pointer.stop();
    this.pointer.visible = false;
    super.hideView();
  }

  private onMapTap(): void {
    if (this.spot) Mgr.scene.tapAt(this.spot.target.x, this.spot.target.y);
  }

  /** Whoever stops the tap elsewhere, it counts; not the end of the one that has led here. */
  private onAnyTouch(kind: TouchKind, x: number, y: number): void {
    if (kind === 'down') this.isPressed = this.isPointing;
    else if (kind === 'up' && this.isPressed) {
      const { aim, end } = this;
      const isHit = !!this.spot?.hole.contains(x, y);
      if (isHit) this.taps++;
      if (end === 'anywhere') Mgr.guide.next();
      // The target has its own use for the tap, and does it first.
      else if (end === 'target' && isHit) TimeMgr.me.doNext(() => aim === this.aim && Mgr.guide.next());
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
    this.spot = this.aim?.find() ?? null;
    if (this.spot) this.place(this.spot);
    if (!this.spot) this.disObj.visible = false;
    else if (this.frames++ % LOOK_EVERY === 0) this.disObj.visible = Mgr.guide.mask.isShown || this.reaches(this.aim!);
    this.updateUI();
  }

  /** Whether a tap would meet it. If not, the player can get at whatever lies over it. */
  reaches(aim: Aim): boolean {
    const spot = aim.find();
    if (!spot) return false;
    const { x, y } = spot.target;
    if (x < 0 || y < 0 || x >= stage.width || y >= stage.height) return false;
    const { disObj, sheet } = this;
    const wasVisible = disObj.visible;
    disObj.visible = false;
    if (sheet) sheet.visible = false;
    const isHit = aim.isHit(findTouched(stage, x, y), x, y);
    disObj.visible = wasVisible;
    this.updateUI();
    return isHit;
  }

  private place({ hole, tip }: Spot): void {
    const { view, over } = this;
    const from = over.globalToLocal(new Point(hole.x, hole.y));
    const to = over.globalToLocal(new Point(hole.x + hole.width, hole.y + hole.height));
    view.ctrl.setXY(from.x, from.y);
    view.ctrl.setSize(to.x - from.x, to.y - from.y);
    // It would take the taps on what lies under it.
    const { btn_skip } = view;
    const isOver = from.y < btn_skip.y + btn_skip.height && to.y > btn_skip.y && to.x > btn_skip.x;
    btn_skip.visible = this.canSkip && !isOver;
    const { x, y } = over.globalToLocal(tip, true);
    this.pointer.pos(x, y);
  }

  // The way to the flower book

  leadToBook(): void {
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

  protected override fit(): void {
    super.fit();
    if (!this.sheet) return;
    this.closeBookSheet();
    this.leadToBook();
  }

  private closeBookSheet(): void {
    this.arrow?.recover();
    this.sheet?.dispose();
    this.arrow = this.sheet = null;
  }
}
