import { jsonList } from '../../../core/framework/text/json';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { ModuleId, PopupId } from '../../../core/ui/screen/moduleId';
import { ViewMgr } from '../../../core/ui/screen/viewMgr';
import { services } from '../../../core/ui/services';
import type { GObject } from '../../../engine/toolkit/object';
import type { SceneActor } from '../../scene/actors/sceneActor';
import { mapState } from '../../scene/garden';
import { elementAim, tileAim, walkerAim } from './aims';
import { lessonOf } from './lessons';
import { isMapPopup, placeOf, walkerOf } from './places';
import type { GuideRow } from './resume';
import { GuideStep } from './steps';
import { findTarget } from './targetUi';

/** What lies beyond the window or under a button is brought into the middle after this. */
const HIDDEN = 500;
/** A finger that has lost its target looks for another way after the first of these, and lets go after the second. */
const Lost = { turns: 800, ends: 3000 } as const;
/** Nothing comes of a tap. */
const VAIN_TAPS = 3;

/** A finger points at something that is to be tapped. */
export abstract class PointerStep extends GuideStep {
  /** The later step that could have been taken already when this one began. */
  private ahead: GuideRow | undefined;
  private lostSince = 0;

  /** It is there, and the player can get at it. */
  abstract get isReachable(): boolean;

  private get later(): GuideRow | undefined {
    return this.guide.firstReachable(PointerStep, (step) => step > this.row.step);
  }

  override lookRound(): void {
    this.ahead = this.later;
  }

  override lead(): void {
    const { guide } = this;
    const { isPointing, taps } = guide.pointer;
    const { ct: now } = TimeMgr.me;
    const open = Mgr.module.getOpenModules();
    const isElsewhere = guide.isHeld && !Mgr.data.guide.lesson.some(({ moduleId }) => open.includes(moduleId));
    if ((isPointing && taps === 0) || isElsewhere || !services.connection.isConnected) {
      this.lostSince = guide.pointer.taps = 0;
      return;
    }
    this.lostSince ||= now;
    const lost = now - this.lostSince;
    const { later } = this;
    // The tap has brought something, or its target has gone with it.
    const hasAnswered = !isPointing || later !== this.ahead;
    const isEarlier = (step: number) => step < this.row.step;
    const earlier = !isPointing && lost > Lost.turns && guide.firstReachable(PointerStep, isEarlier);
    if (later && hasAnswered) guide.turnTo(later);
    else if (earlier) guide.turnTo(earlier);
    else if (lost > Lost.ends && (!isPointing || taps >= VAIN_TAPS)) guide.giveUp();
  }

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
    const { showSkip, isClickNext, hasBookArrow } = this.row;
    this.guide.pointer.point(this.aim, showSkip > 0, isClickNext === 1 ? 'target' : 'none');
    if (hasBookArrow) this.guide.pointer.leadToBook();
    this.guide.mask.hide();
  }

  /** An event has shown itself on its page. Whoever has closed that gets his garden back. */
  override watch(): void {
    const { isWeak, moduleId } = this.row;
    if (isWeak && !this.isInGarden && !Mgr.module.isOpen(moduleId)) this.guide.skip();
  }

  private look(): GObject | null {
    const { moduleId, targetParms, listItemParams } = this.row;
    const found = moduleId === ModuleId.MainModule ? this.onMainScreen() : this.onScreen();
    return found && targetParms ? findTarget(found, [targetParms], listItemParams || undefined) : found;
  }

  private onMainScreen(): GObject | null {
    const { mainMediator } = Mgr.startModule;
    const { targetId } = this.row;
    return (targetId > 0 ? mainMediator?.getMainIcon(targetId)?.ui : mainMediator?.getUITarget(this.names)) ?? null;
  }

  private onScreen(): GObject | null {
    const { moduleId, teachesId } = this.row;
    const screen = Mgr.module.isOpen(moduleId) ? ViewMgr.me.getView(moduleId)?.view : this.guide.viewOf(moduleId);
    const seed = moduleId === PopupId.Seeds ? lessonOf(this.row)?.seed?.(teachesId) : undefined;
    return findTarget(screen ?? null, seed === undefined ? this.names : [`flowe_${seed}`]);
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
