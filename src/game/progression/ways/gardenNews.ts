import type { Cfg } from '../../../core/config/tables';
import { clientText } from '../../../core/framework/text/clientTexts';
import { Words } from '../../../core/framework/text/words';
import { TimeMgr } from '../../../core/framework/time/timeMgr';
import { Msg } from '../../../core/platform/prompt/msg';
import { Mgr } from '../../../core/session/locator/mgr';
import { stage } from '../../../engine/display/stage';
import { hasPopup } from '../../scene/input/mapPopups';
import type { GetWayMgr } from './getWayMgr';
import { looseLock } from './screenWays';

type Way = Cfg<'GetWay'>;

/** The kinds of ways that lead to a place of the garden, and to somebody who may walk there. */
const IN_GARDEN = [2, 5];
/** How long words are read, and a place is looked at (ms). */
const READ = 2000;
const LOOK = 5000;

/** The player looks at his own garden, and nothing waits for his answer there. */
function isFree(): boolean {
  const isLed = Mgr.guide.isRunning || Mgr.scene.isStoryShowing;
  return !isLed && Mgr.data.Main.Home.isHome && Mgr.module.getOpenModules().length === 0 && !hasPopup();
}

/**
 * Shows what is new in the garden, such as what a level has opened: one thing after the other, so that the words belong to
 * what is seen. Whoever does something else meanwhile isn't torn away from it.
 */
export class GardenNews {
  private readonly steps: { show: () => void; time: number }[] = [];
  private timer = 0;
  private lastTouch = 0;

  constructor(private readonly way: GetWayMgr) {}

  tell(level: number, icons: readonly number[]): void {
    if (icons.length > 0) this.add(READ, () => this.tellIcons(icons));
    this.tellNewcomers(level);
    this.add(LOOK, () => {
      const lock = looseLock(({ unlockLevel }) => unlockLevel === level)?.lock;
      if (lock) this.way.showPlace(lock.mapX, lock.mapY, false);
    });
    this.lastTouch = stage.touchTime;
    this.goOn();
  }

  private add(time: number, show: () => void): void {
    this.steps.push({ show, time });
  }

  /** Somebody in the garden has something for the player; the words say what. */
  lead(way: Way, words = ''): void {
    const isIdle = this.steps.length === 0;
    if (words) this.add(READ, () => Msg.promptText(words));
    this.add(LOOK, () => this.way.showHand(way, false));
    if (isIdle) this.goOn();
  }

  private goOn(): void {
    TimeMgr.me.clearTimeOut(this.timer);
    const step = isFree() && this.lastTouch === stage.touchTime ? this.steps.shift() : undefined;
    // The guest keeps her hand until she is tapped: it would point at her while the words tell of something else.
    if (step) this.way.hideLTHand();
    step?.show();
    this.lastTouch = stage.touchTime;
    if (this.steps.length > 0) this.timer = TimeMgr.me.setTimeOut(this.goOn, this, step?.time ?? READ);
  }

  private tellIcons(icons: readonly number[]): void {
    const names = icons.map((id) => clientText(Mgr.cfg.row('FunOpen', id)?.funName ?? ''));
    const isLeft = (id: number) => this.way.getLeftFuns().some(({ funId }) => funId === id);
    const sides = [icons.some(isLeft) && Words.iconsLeft, !icons.every(isLeft) && Words.iconsRight];
    const where = sides.flatMap((side) => (side ? [clientText(side)] : []));
    Msg.promptText(Words.openSinceThisLevel, [...new Set(names)].join('、'), where.join('和'));
    Mgr.startModule.mainMediator?.revealIcon(icons[0]);
  }

  /** Who waits in the garden since this level, besides the house whose padlock tells of it. */
  private tellNewcomers(level: number): void {
    const locked = Mgr.cfg.rows('Buildding').find(({ unlockLevel }) => unlockLevel === level)?.funId;
    for (const { funId, minLevel, des, getway } of Mgr.cfg.rows('FunOpen')) {
      const way: Way | undefined = Mgr.cfg.row('GetWay', getway);
      const isNew = minLevel === level && des && funId !== locked && this.way.checkOpen(funId);
      if (!way || !IN_GARDEN.includes(way.type) || !isNew) continue;
      this.add(READ, () => Msg.promptText(des));
      this.add(LOOK, () => this.way.showHand(way, false));
    }
  }
}
