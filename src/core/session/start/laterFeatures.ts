import { wallClock } from '../../../engine/display/clock';
import { SingletonUtil } from '../../framework/pools/singleton';
import { TimeMgr } from '../../framework/time/timeMgr';
import type { S_GAME_INFO } from '../../net/messages';
import { Rpc } from '../../net/rpc';
import { AppFacade } from '../../ui/mvc/appFacade';
import type { BaseData } from '../../ui/mvc/baseData';
import { ModuleMgr } from '../../ui/screen/moduleMgr';
import type { Feature } from '../feature';
import { features, joinControllers, makeAll } from '../features';
import { Mgr } from '../locator/mgr';
import { GameTimer } from './gameTimer';

/** The garden stays smooth: after so much work comes a pause. Most parts are small, and a pause takes two frames. */
const WORK = 10;
const PAUSE = 50;
/** So many are on their way meanwhile: one after the other, they would take ten seconds and more on an ordinary line. */
const AHEAD = 4;
/** Code that didn't come is asked for again: a few times soon, then now and then, and whenever the player needs it. */
const RETRY = 3000;
const TRIES = 3;
const REST = 20_000;

type Part = NonNullable<Feature['later']>;

/**
 * Brings the features' later parts once the garden stands. Whoever needs a screen before its code is there waits for it,
 * and so do messages of the server that only that code understands.
 */
export class LaterFeatures {
  /** The login's snapshot, until the last feature has taken its share. */
  snapshot: S_GAME_INFO | null = null;
  private parts: Part[] = [];
  private readonly coming = new Map<Part, ReturnType<Part>>();
  private isLoading = false;
  /** Somebody waits for a screen. */
  private isHurried = false;

  static get me(): LaterFeatures {
    return SingletonUtil.getSingleton(LaterFeatures);
  }

  /** Called when the features that come at once have joined. */
  expect(snapshot: S_GAME_INFO): void {
    this.snapshot = snapshot;
    this.parts = features.flatMap(({ later }) => later ?? []);
    Rpc.me.holdUnknown();
    ModuleMgr.me.askForMore = () => this.hurry();
  }

  private hurry(): void {
    this.isHurried = true;
    this.askAhead();
    this.load();
  }

  /** What doesn't come is asked for again. */
  private askAhead(): void {
    for (const part of this.isHurried ? this.parts : this.parts.slice(0, AHEAD)) {
      if (this.coming.has(part)) continue;
      const coming = part();
      this.coming.set(part, coming);
      coming.catch(() => this.coming.delete(part));
    }
  }

  load(): void {
    if (this.isLoading) return;
    this.isLoading = true;
    void this.loadAll();
  }

  private async loadAll(): Promise<void> {
    for (let tries = 0, worked = 0; this.parts.length > 0; ) {
      const { me } = LaterFeatures;
      try {
        this.askAhead();
        const { later } = await this.coming.get(this.parts[0])!;
        // The game of before has ended with its session.
        if (me !== this) return;
        this.parts.shift();
        const begun = wallClock();
        this.join(later);
        worked += wallClock() - begun;
        if (later.later) this.parts.push(later.later);
        tries = 0;
        if (this.isHurried || worked < WORK) continue;
        worked = 0;
        await pause(PAUSE);
      } catch (error) {
        console.error(error);
        if (++tries === TRIES) {
          this.isLoading = false;
          ModuleMgr.me.giveUp();
          TimeMgr.me.setTimeOut(this.load, this, REST);
          return;
        }
        await pause(RETRY);
      }
    }
    this.snapshot = null;
    Rpc.me.releaseHeld(true);
    ModuleMgr.me.askForMore = null;
    ModuleMgr.me.giveUp();
    // Now it is known which screens there are.
    Mgr.way.updateActivity();
  }

  private join(feature: Feature): void {
    features.push(feature);
    feature.join?.();
    Object.assign(Mgr.data.Main, makeAll(feature.models ?? {}));
    Object.assign(Mgr.data.CommonActivity, makeAll(feature.offers ?? {}));
    for (const { models = {} } of feature.events ?? []) Object.assign(Mgr.data.Activity, makeAll(models));
    for (const hub of Object.values(makeAll(feature.hubs ?? {}))) AppFacade.me.registerProxy(hub as BaseData);
    joinControllers(feature);
    feature.profile?.(Mgr.data.User.profile);
    if (this.snapshot) feature.login?.(this.snapshot);
    feature.start?.();
    for (const level of Mgr.data.User.levelUp.reached) feature.onLevel?.(level);
    GameTimer.me.catchUp(feature);
    if (feature.redDots) Mgr.data.Main.RedPoint.parseReds();
    Rpc.me.releaseHeld();
    ModuleMgr.me.register(feature.screens ?? []);
    if (feature.iconDots || feature.firstRequests) Mgr.way.updateActivity();
    if (feature.firstRequests) Mgr.startModule.requests.askNext();
  }
}

const pause = (ms: number) => new Promise<void>((resolve) => TimeMgr.me.setTimeOut(resolve, null, ms));
