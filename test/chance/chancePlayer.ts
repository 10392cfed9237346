import { readdirSync, readFileSync } from 'node:fs';
import { seasonOf } from '../../server/game/league/calendar';
import { seededRandom } from '../../server/random';
import { Rpc } from '../../src/core/net/rpc';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { StartModule } from '../../src/core/session/start/startModule';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { ViewMgr } from '../../src/core/ui/screen/viewMgr';
import { InputField } from '../../src/engine/display/inputField';
import { resizeStage, stage } from '../../src/engine/display/stage';
import { findTouched } from '../../src/engine/display/touch';
import { UIPackage } from '../../src/engine/toolkit/package';
import { WxMsgPayController } from '../../src/game/commerce/purchase/wxMsgPayController';
import { ROOT } from '../../tools/files';
import { growGarden } from '../gallery/garden';
import { Gardener, isWithinReach } from '../gardener';
import { Play } from '../harness';
import { saidWords, seenUnits, shownParts } from '../shown';
import { kindOf, Rules, UNTOLD } from './rules';
import { type Dice, steps } from './steps';

const PAUSES = [150, 250, 700, 1500];
/** So many steps lie between two calm moments. */
const BUSY = 40;
const DAY = 86_400_000;
/** So long (ms) it may take until all has followed. */
const FOLLOWED = 3000;
/** Beside whatever a screen shows. */
const EDGE = 5;
const LIKED = 8;
/** Whoever waits so long (ms) doesn't tap twice. */
const PATIENT = 1000;
/** A choice: he never answers. */
const SILENT = 3;
/** So often he tries whether the way to a fault can be shorter. What comes and goes with the very second is none. */
const [TRIES, LATER] = [40, 'wait 13000 0 50'];
/** Most faults have to do with the last steps only. */
const [FEW, MANY] = [8, 50];
const ELSEWHERE = 1e6;
/** So long are the windows of phones. */
const HEIGHTS = [1334, 1624];
/** Who plays: how far his garden has grown, what takes place, and how long (ms) each piece of code is on its way. */
const ROLES = ['0', '30 all', '12 all', '30 league', '40 all', '40 next', '40 ending', '30 all 400'];

// What was loaded once is there at once the next time: so no game differs from the one before it.
const UI = 'resource/UI/';
for (const file of readdirSync(`${ROOT}build/${UI}`).filter((one) => one.endsWith('.bin'))) {
  UIPackage.addPackage(UI + file.slice(0, -4), readFileSync(`${ROOT}build/${UI}${file}`));
}

interface Place {
  readonly views: readonly (readonly [id: number, data: unknown])[];
  readonly taps: (readonly unknown[])[];
}

/** Somebody who does whatever can be done, and never tires. */
export class ChancePlayer extends Gardener {
  readonly rules = new Rules(this.play);
  /** What he does when the device asks him something. */
  choice = 0;
  readonly touched = new Map<string, number>();
  /** How he has come to where he is: the screens that were open, and what he has tapped there without doing anything. */
  private place: Place = { views: [], taps: [] };
  /** The screens on which he has done something last: there he comes again. */
  readonly liked: number[] = [];
  /** He has opened it, and touched nothing there. */
  isUntouched = false;
  /** What he has closed over a page that is still open: it may have come with the page, and comes with it again. */
  closed: readonly number[] = [];
  /** So much had been done after his last step. */
  private deeds = 0;

  protected override answer(count: number): Promise<number> {
    return this.choice === SILENT ? new Promise(() => {}) : Promise.resolve(Math.min(this.choice, count - 1));
  }

  /** Thinks of a step that can be taken now. */
  think(dice: Dice): string {
    const names = Object.entries(steps).flatMap(([name, [often]]) => Array<string>(often).fill(name));
    for (;;) {
      const name = names[dice(names.length)];
      const values = steps[name][1](dice, this);
      if (values) return [name, ...values, PAUSES[dice(PAUSES.length)]].join(' ');
    }
  }

  async take(step: string): Promise<void> {
    if (step === 'rest') return this.rest().then(() => this.rules.check());
    if (step === 'log in') return this.rest().then(() => this.enter());
    if (step === 'come back') return this.comeBack();
    const [name, ...values]: any[] = step.split(' ').map((word) => (Number.isNaN(Number(word)) ? word : Number(word)));
    const pause = values.pop() as number;
    // The device may have asked him something first.
    if (this.rules.deeds > this.deeds) this.place.taps.pop();
    const { deeds } = this.rules;
    const open = Mgr.module.getOpenModules();
    await steps[name][2](this, ...values);
    await this.wait(pause);
    const hasDone = this.rules.deeds > deeds;
    if (hasDone && open.length > 0)
      this.liked.splice(0, this.liked.length, ...new Set([...open, ...this.liked].slice(0, LIKED)));
    const now = Mgr.module.getOpenModules();
    this.closed = now.length > 0 ? [...this.closed, ...open].filter((id) => !now.includes(id)) : [];
    // What he has done may have led him elsewhere, or he has closed something: his taps of before don't lead there.
    if (now.length < open.length || (hasDone && String(now) !== String(open)))
      this.place = { views: this.views, taps: [] };
    else if (name === 'tap' && !hasDone && open.length > 0) this.place.taps.push(values);
    else if (!hasDone && /tap|way|leave|visit|poke|buy|stay|look/.test(name))
      this.place = { views: this.views, taps: [] };
    this.deeds = this.rules.deeds;
    this.isUntouched = name === 'way' || (this.isUntouched && /happen|lose|wait/.test(name));
    if (pause > 500) this.rules.checkLists();
    this.rules.isLineGood &&= this.play.lag === 0 && Rpc.me.isConnected;
  }

  protected override async closeScreen(tries = 0): Promise<boolean> {
    // The game only offers to start anew, which its device does.
    if (Mgr.module.isOpen(ModuleId.ReconnectModule)) {
      Object.assign(this.play, { lag: 0, isOnline: true });
      await this.enter();
      return true;
    }
    await this.watchStory();
    // Not everybody likes a game that the boat has come to, or a new name.
    const no = this.screen(ModuleId.DragonBoatGameModule)?.btn_left ?? this.screen(ModuleId.RenameModule)?.btn_cancel;
    if (no) await this.tap(no);
    return super.closeScreen(tries);
  }

  /** On a slow line he begins before all is there. */
  protected override async readNews(): Promise<void> {
    if (this.play.code.lag + this.play.lag === 0) await super.readNews();
  }

  /** A calm moment: whatever is on its way comes, also what was paid for. */
  async rest(): Promise<void> {
    Object.assign(this.play, { lag: 0, isOnline: true });
    const isPaid = () => WxMsgPayController.me.all.every((order) => order.state === 'kept' && !order.isPaid);
    await this.wait(3000);
    // After some breaks the game asks whether it shall try again.
    for (let tries = 0; !Rpc.me.isConnected && tries < 30; tries++)
      await this.closeScreen().then(() => this.wait(2000));
    await this.play.until('the goods', isPaid, 300_000);
    // Where nobody has let him in, he would be refused later, too.
    if (!this.rules.isLineGood) {
      await this.closeScreens();
      this.place = { views: this.views, taps: [] };
    }
    // Both ends begin a new day within seconds, but not in the same one.
    await this.wait(new Date(this.play.now).getMinutes() === 0 ? 60_000 : 6000);
    this.rules.isLineGood = true;
  }

  /** Whoever comes back later finds the same game. The others hold still meanwhile. */
  private async comeBack(): Promise<void> {
    const { game, code } = this.play;
    if (code.lag > 0) return this.rest().then(() => this.enter());
    game.live = () => {};
    const before = await this.lookAround();
    const { nextEnd } = this;
    const after = await this.beginAnew();
    // What differs from one login to the next is chance.
    if (this.nextEnd === nextEnd && !this.rules.isSame(before, after))
      this.rules.compare(before, after, await this.beginAnew());
    Reflect.deleteProperty(game, 'live');
    // Tomorrow there are other things to do, and some that were missed.
    await steps.wait[2](this, DAY, 1);
  }

  /** All screens end at once, and so does the celebration of a level. */
  closeAll(): void {
    const closed = Mgr.module.closeModuleAll([ModuleId.MainModule]);
    if (closed.includes(ModuleId.LevelUpModule)) Mgr.data.User.levelUp.end();
  }

  /** What is unfolded over a page, as the menu, goes away with a tap beside it. */
  async fold(): Promise<void> {
    const covers = [...shownParts()].filter(([path]) => /^\d+\.(rect|blackRect|maskBg)$/.test(path));
    const touched = findTouched(stage, EDGE, EDGE);
    if (!covers.some(([, { displayObject }]) => displayObject === touched)) return;
    stage.tap(EDGE, EDGE);
    await this.wait(500);
  }

  /** Whether he comes there again without a tap. */
  get isNear(): boolean {
    return this.place.taps.length === 0;
  }

  /** What has closed by itself since he was there. */
  get gone(): number[] {
    return this.place.views.map(([id]) => id).filter((id) => !Mgr.module.isOpen(id));
  }

  /** What he has typed there is looked for when something else comes. */
  get hasTyped(): boolean {
    return this.place.taps.some(([path]) => shownParts().get(String(path))?.displayObject instanceof InputField);
  }

  private get views() {
    const open = [...((Mgr.module as any).opened as Set<number>)].filter((id) => id !== ModuleId.MainModule);
    return open.flatMap((id) => {
      const view = ViewMgr.me.getView(id);
      return view ? [[id, view.viewData] as const] : [];
    });
  }

  /** When the next event ends, or the next part of the league's season (ms). What the pages say ends with it, or just after. */
  get nextEnd(): number {
    const { game, now } = this.play;
    const ends = Mgr.cfg.rows('Activity').map(({ endTime }) => endTime * 1000);
    return Math.min(...[...ends, ...Object.values(seasonOf(game))].filter((end) => end > now - FOLLOWED));
  }

  /**
   * Closes all screens and comes back to the same place, until they say the same. Answers what they say then, or the very
   * `words` of before where there is nothing to compare.
   */
  async openAnew(words?: Map<string, string>, meanwhile?: () => void): Promise<Map<string, string>> {
    const { views, taps } = this.place;
    if (words && Mgr.module.getOpenModules().length === 0) return words;
    // What has closed by itself meanwhile stays closed, unless his taps began there.
    const open = views.filter(([id]) => !words || taps.length > 0 || Mgr.module.isOpen(id));
    this.closeAll();
    await this.wait(500);
    // Some lead back to another one.
    this.closeAll();
    await this.fold();
    meanwhile?.();
    for (const [i, [id, data]] of open.entries()) {
      // A page leads on once it has what it asks for.
      if (i > 0) await this.wait(this.play.lag);
      Mgr.module.openNamed(id, data);
      await this.wait(200);
    }
    for (const [i, values] of taps.entries()) {
      // A page that still turns takes no taps.
      await this.wait(1000);
      const find = () => shownParts().get(String(values[0]))?.displayObject;
      const isCovered = (part = find()) => !!part && !isWithinReach(part);
      // On a slow line it comes later.
      for (let looks = 0; looks < 8 && (!find() || isCovered()); looks++) await this.wait(600);
      // Under goods that have come his way ends, and where nothing has opened; so it does the next time.
      if (!find() || isCovered()) {
        if (words) return words;
        taps.length = i;
        break;
      }
      const { deeds } = this.rules;
      // An impatient second tap may meet something else each time.
      await steps.tap[2](this, ...values.slice(0, -1), PATIENT);
      await this.wait(100);
      // What did nothing before may do something by now: then there is nothing to compare, and he comes here without it.
      if (this.rules.deeds > deeds) {
        taps.length = i;
        return words ?? this.openAnew();
      }
    }
    await this.fold();
    let now = saidWords();
    for (let looks = 0; looks < 8 && !this.rules.isSame(words ?? now, now); looks++) {
      await this.wait(600);
      now = saidWords();
    }
    return now;
  }

  /** Reads what greets him, until nothing more comes. */
  async readAllNews(): Promise<void> {
    for (let looks = 0; !StartModule.me.isOpenComplete; looks++) {
      if (looks > 100) throw new Error('the news of the day never end');
      await this.closeScreens().then(() => this.wait(1000));
    }
  }

  private async lookAround(): Promise<Map<string, string>> {
    await this.closeScreens();
    await this.readAllNews();
    // An icon comes with the code of its screen.
    await this.play.until('the code of all screens', () => !Mgr.module.askForMore);
    // He may be on his way to a friend.
    await this.rest();
    // A tap may only close a tip.
    for (let taps = 0; taps < 3 && !Mgr.data.Main.Home.isHome; taps++)
      await this.tap(this.screen(ModuleId.MainModule).friendHome.bottom.btn_home, 3000);
    await this.fold();
    for (const part of shownParts().values()) (part as any).scrollPane?.scrollTop();
    return new Map([...saidWords(), ...seenUnits()]);
  }

  private async beginAnew(): Promise<Map<string, string>> {
    await this.enter();
    return this.lookAround();
  }
}

/** The player of a seed, in his garden, and what he thinks of next. */
export async function begin(seed: number) {
  const [level, scenario, lag] = ROLES[seed % ROLES.length].split(' ');
  const me = new ChancePlayer(Object.assign(new Play({ hasTown: true, scenario }), { frame: 50 }));
  resizeStage(stage.width, HEIGHTS[(seed >> 3) % HEIGHTS.length]);
  await me.enter(true);
  if (Number(level)) {
    growGarden(me.play.game, GlobalConfig.userId, Number(level));
    await me.enter();
  }
  await me.rest();
  if (lag) me.play.code = { lag: Number(lag), lostEach: 20 };
  me.rules.faults.length = 0;
  const [dice, luck] = [seededRandom(seed), seededRandom(seed)];
  // The first of all prizes is often the rarest.
  me.play.game.random = (limit) => (luck(3) ? luck(limit) : 0);
  const calm = ['come back', 'rest', 'log in', 'rest', 'log in'];
  const think = (i: number) => (i % BUSY ? me.think(dice) : calm[lag ? 0 : (i / BUSY) % calm.length]);
  return { me, think };
}

/** Lets a seed's player take these steps, or think of so many. Answers what he did up to the first fault. */
export async function live(seed: number, todo: readonly string[] | number) {
  const { me, think } = await begin(seed);
  const { faults } = me.rules;
  const taken: string[] = [];
  for (let i = 1; i <= (typeof todo === 'number' ? todo : todo.length) && faults.length === 0; i++) {
    const step = typeof todo === 'number' ? think(i) : todo[i - 1];
    taken.push(step);
    await me.take(step).catch((error) => faults.push(String(error?.stack ?? error)));
  }
  return { steps: taken, faults };
}

/** Lives so many steps. Answers what doesn't hold, and the shortest way to it, as a test would go it. */
export async function work([seed, count]: readonly [seed: number, count: number]): Promise<string> {
  const { steps, faults } = await live(seed, count);
  if (faults.length === 0) return '';
  const fails = async (way: string[]) =>
    (await live(seed, way)).faults.some((fault) => kindOf(fault) === kindOf(faults[0]));
  // An old price may stand for as long as the line is slow, but not only until the next picture.
  const all = steps.toSpliced(-1, 0, faults[0].includes(UNTOLD) ? 'wait 300 0 50' : LATER);
  // A look that differs only after a long life hangs on chance, or on what he has mistaken: he lives on elsewhere.
  const lasts = faults[0].startsWith('screen') ? [FEW, MANY] : [FEW, MANY, all.length];
  let way: string[] = [];
  for (const last of lasts) if (way.length === 0 && (await fails(all.slice(-last)))) way = all.slice(-last);
  if (way.length === 0) return work([seed + ELSEWHERE, count - steps.length]);
  for (let size = way.length >> 1, tries = 0; size > 0; size >>= 1) {
    for (let i = 0; i < way.length && tries < TRIES; tries++) {
      const shorter = way.toSpliced(i, size);
      if (await fails(shorter)) way = shorter;
      else i += size;
    }
  }
  return `${faults.join('\n')}\nawait live(${seed}, ${JSON.stringify(way, null, 2)});`;
}
