import { jsonList } from '../../../core/framework/text/json';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId } from '../../../core/ui/screen/moduleId';
import { ViewMgr } from '../../../core/ui/screen/viewMgr';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { mapState } from '../../scene/garden';
import { elementAim, tileAim, walkerAim } from './aims';
import { isMapPopup, placeOf, walkerOf } from './places';
import { GuideStep } from './steps';

/** What lies beyond the window or under a button is brought into the middle after this. */
const HIDDEN = 500;
const BOOK_TOUR = { guideId: 19, step: 4 };

/** A finger points at something that is to be tapped. */
export abstract class PointerStep extends GuideStep {
  /** It is there, and the player can get at it. */
  abstract get isReachable(): boolean;

  override leave(): void {
    super.leave();
    this.guide.pointer.hideView();
  }
}

/** A finger points at an element of the interface. */
export class ElementStep extends PointerStep {
  private readonly aim = elementAim(() => this.look());
  private readonly names = jsonList<string>(this.row.targetName);

  override get isInGarden(): boolean {
    const { moduleId } = this.row;
    return moduleId === ModuleId.MainModule || isMapPopup(moduleId);
  }

  override get isReachable(): boolean {
    return this.guide.pointer.reaches(this.aim);
  }

  override enter(): void {
    const { guideId, step, showSkip, isClickNext } = this.row;
    this.guide.pointer.point(this.aim, showSkip > 0, isClickNext === 1 ? 'target' : 'none');
    if (guideId === BOOK_TOUR.guideId && step === BOOK_TOUR.step) this.guide.pointer.leadToBook();
    this.guide.mask.hide();
  }

  private look(): GObject | null {
    const { moduleId, targetParms, listItemParams } = this.row;
    const found = moduleId === ModuleId.MainModule ? this.onMainScreen() : this.onScreen();
    return found && targetParms ? Mgr.way.getTargetUI(found, [targetParms], listItemParams || undefined) : found;
  }

  private onMainScreen(): GObject | null {
    const { mainMediator } = Mgr.startModule;
    const { targetId } = this.row;
    return (targetId > 0 ? mainMediator?.getMainIcon(targetId)?.ui : mainMediator?.getUITarget(this.names)) ?? null;
  }

  private onScreen(): GObject | null {
    const { moduleId } = this.row;
    const screen = Mgr.module.isOpen(moduleId) ? ViewMgr.me.getView(moduleId)?.view : this.guide.viewOf(moduleId);
    return Mgr.way.getTargetUI(screen ?? null, this.names);
  }
}

/** A finger points at a place of the garden, or at somebody there. */
export class MapStep extends PointerStep {
  private walker: SceneActor | undefined;

  override get isReachable(): boolean {
    const isFree = Mgr.module.getOpenModules().length === 0 && !mapState.isStoryShowing;
    return isFree && placeOf(this.row) !== undefined;
  }

  override enter(): void {
    const { row, guide } = this;
    const { isForce, isFollow, offsetX, offsetY, showSkip } = row;
    guide.mask.hide();
    this.walker = walkerOf(row);
    const place = placeOf(row);
    const end = isForce === 1 ? 'none' : 'anywhere';
    if (this.walker && isFollow) {
      // The view follows him as he walks; where he stands already it goes at once.
      if (!this.walker.isMoving) Mgr.scene.move2MapPos(this.walker.mapX, this.walker.mapY);
      Mgr.scene.follower = this.walker;
      Mgr.scene.follow();
      guide.pointer.point(walkerAim(this.walker), showSkip > 0, end);
      return;
    }
    this.walker?.stop();
    if (place) guide.pointer.point(tileAim(place.mapX, place.mapY, offsetX, offsetY), showSkip > 0, end);
  }

  override leave(): void {
    super.leave();
    if (!this.walker) return;
    Mgr.scene.stop();
    Mgr.scene.follower = null;
    this.walker.goOn();
  }

  override watch(): void {
    const { pointer } = this.guide;
    const place = pointer.showing && !pointer.isPointing && !this.walker && placeOf(this.row);
    if (!this.lasts(!!place, HIDDEN)) return;
    this.lasts(false, 0);
    if (place) Mgr.scene.move2MapPos(place.mapX, place.mapY);
  }
}
