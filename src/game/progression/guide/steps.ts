import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Mgr } from '../../../core/session/locator/mgr';
import { whole } from '../../../core/session/records/numbers';
import { services } from '../../../core/ui/services';
import type { GuideMgr } from './guideMgr';
import { rabbitOf, walkerOf } from './places';
import type { GuideRow } from './resume';

/** One step of a guide while it is its turn. Nothing of it stays behind when it leaves. */
export abstract class GuideStep {
  protected hasLeft = false;
  private since = 0;

  constructor(
    protected readonly row: GuideRow,
    protected readonly guide: GuideMgr,
  ) {}

  /** It belongs to the garden, and waits until the player is back there. */
  get isInGarden(): boolean {
    return true;
  }

  /** Before it begins. */
  lookRound(): void {}

  abstract enter(): void;

  leave(): void {
    this.hasLeft = true;
  }

  /** Several times a second, while nothing else has the player's attention. */
  watch(): void {}

  /** As often, while what it teaches can be learnt: it goes where the player can go on. */
  lead(): void {}

  /** Whether something has been so for a while. */
  protected lasts(isSo: boolean, ms: number): boolean {
    const { ct: now } = TimeMgr.me;
    this.since = isSo ? this.since || now : 0;
    return isSo && now - this.since >= ms;
  }
}

/** Somebody says a line: in a screen, if the step names one. */
export class SpeechStep extends GuideStep {
  override get isInGarden(): boolean {
    return !this.row.moduleId;
  }

  override enter(): void {
    this.guide.dialog.showView(this.row);
    this.guide.mask.hide(0);
  }

  override leave(): void {
    super.leave();
    this.guide.dialog.hideView();
  }
}

const LONGEST_MOVE = 4000;

/** The map moves to a place, or to where somebody is. */
export class CameraStep extends GuideStep {
  override enter(): void {
    const { row } = this;
    const { mapX, mapY } = walkerOf(row) ?? rabbitOf(row) ?? row;
    // A place that is in the middle already is reached at once.
    Mgr.scene.move2MapPos(mapX, mapY, () => TimeMgr.me.doNext(this.arrive, this), this);
  }

  /** Something else may have taken the map over. */
  override watch(): void {
    if (this.lasts(true, LONGEST_MOVE)) this.arrive();
  }

  private arrive(): void {
    if (this.hasLeft) return;
    this.guide.mask.hide();
    this.guide.advance();
  }
}

const RETRY = 3000;

/** A screen opens. It goes on by itself when it wakes. */
export class ScreenStep extends GuideStep {
  override get isInGarden(): boolean {
    return false;
  }

  override enter(): void {
    const { moduleId, targetParms } = this.row;
    const isThere = moduleId > 0 && Mgr.module.openNamed(moduleId, targetParms || undefined);
    if (isThere === false) this.guide.advance();
  }

  /** Without a connection nothing opens, and a screen may fail to load: the player is free until it is tried again. */
  override watch(): void {
    const isClosed = !Mgr.module.isOpen(this.row.moduleId);
    if (isClosed) this.guide.mask.hide(0);
    if (!this.lasts(isClosed, RETRY) || !services.connection.isConnected) return;
    this.lasts(false, 0);
    this.guide.mask.show();
    this.enter();
  }
}

/** A way is followed, once the guide has gone on. */
export class WayStep extends GuideStep {
  override get isInGarden(): boolean {
    return false;
  }

  override enter(): void {
    const wayId = whole(this.row.targetParms);
    this.guide.advance();
    if (wayId) TimeMgr.me.doNext(() => Mgr.way.goto(wayId));
  }
}
