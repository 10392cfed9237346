import { readdirSync, readFileSync } from 'node:fs';
import { seededRandom } from '../../server/random';
import { Rpc } from '../../src/core/net/rpc';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { StartModule } from '../../src/core/session/start/startModule';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { UIPackage } from '../../src/engine/toolkit/package';
import { WxMsgPayController } from '../../src/game/commerce/purchase/wxMsgPayController';
import { ROOT } from '../../tools/files';
import { growGarden } from '../gallery/garden';
import { Gardener } from '../gardener';
import { Play } from '../harness';
import { saidWords, seenUnits } from '../shown';
import { kindOf, Rules } from './rules';
import { type Dice, steps } from './steps';

const PAUSES = [150, 250, 700, 2500];
/** So many steps lie between two calm moments, and so many of those between two logins. */
const [BUSY, LOGIN] = [40, 5];
/** So many of the screens that he has seen he looks at again, and leaves each open for so long. */
const [LOOKS, HOUR] = [4, 3_600_000];
/** A choice: he never answers. */
const SILENT = 3;
/** So often he tries whether the way to a fault can be shorter. What comes and goes with the very second is none. */
const [TRIES, LATER] = [100, 'wait 13000 0 50'];
/** Who plays: how far his garden has grown, and what takes place. */
const ROLES = ['0', '30 all', '12', '30 league', '40 ending', '40 next'];

// What was loaded once is there at once the next time: so no game differs from the one before it.
const UI = 'resource/UI/';
for (const file of readdirSync(`${ROOT}build/${UI}`).filter((one) => one.endsWith('.bin'))) {
  UIPackage.addPackage(UI + file.slice(0, -4), readFileSync(`${ROOT}build/${UI}${file}`));
}

/** Somebody who does whatever can be done, and never tires. */
export class ChancePlayer extends Gardener {
  readonly rules = new Rules(this.play);
  /** What he does when the device asks him something. */
  choice = 0;
  private readonly touched = new Map<string, number>();
  /** The screens that he has seen, and the ways that lead there. */
  private readonly known = new Map<number, number>();

  protected override answer(count: number): Promise<number> {
    return this.choice === SILENT ? new Promise(() => {}) : Promise.resolve(Math.min(this.choice, count - 1));
  }

  /** Thinks of a step that can be taken now. */
  think(dice: Dice): string {
    const names = Object.entries(steps).flatMap(([name, [often]]) => Array<string>(often).fill(name));
    for (;;) {
      const name = names[dice(names.length)];
      const values = steps[name][1](dice, this.touched);
      if (values) return [name, ...values, PAUSES[dice(PAUSES.length)]].join(' ');
    }
  }

  async take(step: string): Promise<void> {
    if (step === 'rest') return this.rest().then(() => this.rules.check());
    if (step === 'come back') return this.comeBack();
    const [name, ...values] = step.split(' ').map((word) => (Number.isNaN(Number(word)) ? word : Number(word)));
    const pause = values.pop() as number;
    await steps[name][2](this, ...values);
    await this.wait(pause);
    this.rules.isLineGood &&= this.play.lag === 0 && Rpc.me.isConnected;
    for (const { id, openModuleId } of Mgr.cfg.rows('GetWay')) {
      if (Mgr.module.isOpen(openModuleId)) this.known.set(openModuleId, id);
    }
  }

  protected override async closeScreen(): Promise<boolean> {
    await this.watchStory();
    // A game that the boat has come to is offered, and not everybody likes it.
    const offer = this.screen(ModuleId.DragonBoatGameModule);
    if (offer) await this.tap(offer.btn_left);
    return super.closeScreen();
  }

  /** A calm moment: whatever is on its way comes, also what was paid for. */
  async rest(): Promise<void> {
    Object.assign(this.play, { lag: 0, isOnline: true });
    const isPaid = () => WxMsgPayController.me.all.every((order) => order.state === 'kept' && !order.isPaid);
    await this.wait(3000);
    // After some breaks the game asks whether it shall try again.
    for (let tries = 0; !Rpc.me.isConnected && tries < 30; tries++)
      await this.closeScreen().then(() => this.wait(2000));
    // In the end it only offers to start anew.
    if (!Rpc.me.isConnected) await this.enter();
    await this.play.until('the goods', isPaid, 300_000);
    // Both ends begin a new day within seconds, but not in the same one.
    await this.wait(new Date(this.play.now).getMinutes() === 0 ? 60_000 : 6000);
    this.rules.isLineGood = true;
  }

  /** Whoever comes back later finds the same game. The others hold still meanwhile. */
  private async comeBack(): Promise<void> {
    const { game } = this.play;
    game.live = () => {};
    const before = await this.lookAround();
    await this.enter();
    for (; !StartModule.me.isOpenComplete; await this.wait(1000)) await this.closeScreens();
    this.rules.compare(before, await this.lookAround());
    // A screen that stays open follows the time. A clock that only the old one still has should have gone.
    for (const [id, way] of this.seen) {
      const old = await this.read(id, way, HOUR);
      this.rules.compare(await this.read(id, way), old);
    }
    Reflect.deleteProperty(game, 'live');
    this.known.clear();
  }

  private async lookAround(): Promise<Map<string, string>> {
    await this.closeScreens();
    // He may be on his way to a friend.
    await this.rest();
    // A tap may only close a tip.
    for (let taps = 0; taps < 3 && !Mgr.data.Main.Home.isHome; taps++)
      await this.tap(this.screen(ModuleId.MainModule).friendHome.bottom.btn_home, 3000);
    const words = [...saidWords(), ...seenUnits()];
    for (const [id, way] of this.seen) words.push(...(await this.read(id, way)));
    return new Map(words);
  }

  private get seen() {
    return [...this.known].slice(-LOOKS);
  }

  /** What a screen says, after it has been open for a while. */
  private async read(id: number, way: number, ms = 0): Promise<Map<string, string>> {
    Mgr.way.goto(way);
    await this.play.pass(ms, ms >> 7);
    // The book fills its page flower by flower.
    await this.wait(3000);
    const words = [...saidWords()].filter(([path]) => path.split('.')[0] === String(id));
    Mgr.module.closeModuleAll([ModuleId.MainModule]);
    await this.wait(500);
    return new Map(words);
  }
}

/** Lets a seed's player take these steps, or think of so many. Answers what he did up to the first fault. */
export async function live(seed: number, todo: readonly string[] | number) {
  const [level, scenario] = ROLES[seed % ROLES.length].split(' ');
  const me = new ChancePlayer(Object.assign(new Play({ hasTown: true, scenario }), { frame: 50 }));
  await me.enter(true);
  if (Number(level)) {
    growGarden(me.play.game, GlobalConfig.userId, Number(level));
    await me.enter();
  }
  await me.rest();
  const { faults } = me.rules;
  faults.length = 0;
  const dice = seededRandom(seed);
  const think = (i: number) => (i % BUSY ? me.think(dice) : (i / BUSY) % LOGIN ? 'rest' : 'come back');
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
  const fails = async (way: string[]) =>
    (await live(seed, way)).faults.some((fault) => kindOf(fault) === kindOf(faults[0]));
  let way = steps.toSpliced(-1, 0, LATER);
  if (faults.length === 0 || !(await fails(way))) return '';
  for (let size = way.length >> 1, tries = 0; size > 0; size >>= 1) {
    for (let i = 0; i < way.length && tries < TRIES; tries++) {
      const shorter = way.toSpliced(i, size);
      if (await fails(shorter)) way = shorter;
      else i += size;
    }
  }
  return `${faults.join('\n')}\nawait live(${seed}, ${JSON.stringify(way, null, 2)});`;
}
