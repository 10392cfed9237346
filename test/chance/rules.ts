import { Code, Refusal } from '../../server/game/refusal';
import { ItemKind } from '../../src/core/config/ids';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { ViewMgr } from '../../src/core/ui/screen/viewMgr';
import type { Sprite } from '../../src/engine/display/sprite';
import { stage } from '../../src/engine/display/stage';
import { findTouched } from '../../src/engine/display/touch';
import type { ScrollAxis } from '../../src/engine/toolkit/scrollAxis';
import { differences } from '../agreement';
import { isQuestion, type Play } from '../harness';
import { saidWords, shownParts } from '../shown';

/** What a client can't know before it asks, as the time may have come or gone. */
const { name, code, nobody, password, late, sold, early, over } = Code;
const UNKNOWN: readonly number[] = [name, code, nobody, password, late, sold, early, over];
/** The dragon boats' shop also opens what is sold out, and a VIP's greeting may be left open until he is none. */
const OVERTAKEN: Readonly<Record<string, number>> = { C_EXCHANGE: Code.spent, C_VIP_REWARD: Code.locked };
const BROKEN = /\{\d|undefined|NaN|\bnull\b|\[object|\bCN_\d/;
/** What comes and goes by itself, is chosen, or tells what others do: nobody goes by it. */
export const FLEETING = new RegExp(
  [
    // Stories, gifts, games and bunches in the making that begin anew.
    '^(story|107|145|206|251|264|298|317|318|319|321|334|348|349|410|411|1006)\\b',
    // The day of the first week that was chosen, and what only the first visit of a day brings.
    '^216\\.(dayList|taskList)|^285\\.middle\\.info\\.countLab',
    // Whose carts are near, and what all have brought to the flower god.
    '^281\\.show|^277\\.(car\\d|titleBox2)|^362\\.(valueLab|pb|btn_gift)',
    // What others have, do and write, also for the guild, with the task that he has looked at there, what that opens for all,
    // and his own place among them.
    '^115\\.(my|now)|^119\\.downBox\\.btn_election|^179.*actPointLab|^180\\.|^(224|244|279|303|323)\\.|^267\\.btn_gift|^210\\.(moneyLab|info|btn_|\\d|panel\\.\\d+\\.\\d)|^308\\.list|^368\\.(valueLab|panel)|^343\\.rewardLab|^159\\.mapC',
    // Crowns as they were when all were asked for, days that he looks back on, lists that begin with what he can take, and
    // cars that move on once he has seen what they brought.
    '^(?!103|219).*vipImg$|^144\\.|^156\\.list|^276\\.trainBox',
    // What he tries on, or is asked to offer, and how the last battle of the league went.
    '^219\\.(list|path)|^201\\.(countInput|priceLab)|^(232|306|313)\\.',
    // What he owns, as some screens bring something when they open, with the menu, which is away while he decorates; a bubble
    // that he has tapped for, news that run by, what the cashier says, advice, what only a visit to the farm fight tells,
    // and columns that he has folded, with the dot that sums up their icons'. Where the league's battles take minutes, they
    // begin without the midnight that tells of them.
    '^103\\.(top|maskBg|hallPage|buttom\\.taskBox|tipRect|runNotice|npc_cashier|.*(icon_(161|179)|img_jt)|\\w+Icons\\.(img_|redPoint))|^267\\.btn_shop',
    // When new goods come, if that is known already, those of the breeding shop, which stay until it is opened anew, and the
    // league, to which a tap on its house leads only once.
    '^320\\.desLab|^143\\b|^159$',
  ].join('|'),
);

export const screenOf = (path: string): string => path.split('.')[0];

type Words = ReadonlyMap<string, string>;

/** A list of heads tells of people and guilds: what others have, do and write, nobody is told while he looks at it. */
function isFleeting(path: string, ...all: Words[]): boolean {
  const [start] = path.match(/^.*?\.(?=\d+(\.|$))/) ?? [];
  const isHead = (one: string) => !!start && one.startsWith(start) && /^\d+\.head\d?$/.test(one.slice(start.length));
  return FLEETING.test(path) || all.some((words) => [...words.keys()].some(isHead));
}

export const UNTOLD = 'but not as told';
/** A tap sends what it sends at once (ms). On the slowest line that arrives so late. */
const [SOON, LATE] = [60, 2000];
const GAP = 8;
/** What the line sends by itself, and what the device asks with the first tap, wherever it goes. */
const ASIDE: readonly string[] = ['C_WS_BASE', 'C_WX_SUBSCRIBE'];

/** What must hold, whatever the player does. */
export class Rules {
  /** What didn't. */
  readonly faults: string[] = [];
  /** What he is refused now, his screen should have prevented. */
  isLineGood = true;
  /** So many requests have done something. */
  deeds = 0;
  /** The last tap, and what stood on the screen that it has hit. */
  private tap = { time: 0, words: '' };
  /** What is on its way to the server, with the words on which the player has sent it. */
  private sent: { name: string; time: number; words: string }[] = [];

  constructor(private readonly play: Play) {
    stage.touch = (kind, x, y, time) => {
      if (kind === 'up' && x >= 0) this.tap = { time: play.now, words: wordsAt(x, y) };
      Object.getPrototypeOf(stage).touch.call(stage, kind, x, y, time);
    };
    play.onSend = (name) => {
      const { time, words } = this.tap;
      if (!ASIDE.includes(name) && !isQuestion(name)) this.deeds++;
      if (play.isOnline) this.sent.push({ name, time: play.now, words: time > play.now - SOON ? words : '' });
    };
    play.onAsk = (path) => void (this.deeds += Number(path.endsWith('payment/create')));
    for (const method of ['log', 'warn', 'error'] as const) {
      console[method] = (...words) => {
        const text = words.map((word) => word?.stack ?? word).join(' ');
        // Errors are logged with a bar behind what failed, and plain lines without.
        const isError = method !== 'log' || text.includes('|');
        if (isError && !/load fail|null object/.test(text)) this.faults.push(text);
      };
    }
    const { handlers } = play.game;
    for (const [name, handler] of handlers) {
      handlers.set(name, (player, request, game) => {
        const { bag } = player;
        const taken: Record<number, number> = {};
        const isOwn = player.id === GlobalConfig.userId;
        const words = isOwn ? this.wordsFor(name) : '';
        if (isOwn) {
          bag.take = (id, count) => {
            Object.getPrototypeOf(bag).take.call(bag, id, count);
            taken[id] = (taken[id] ?? 0) + count;
          };
        }
        try {
          const answer = handler(player, request, game);
          if (isOwn) this.checkPrice(name, taken, words);
          return answer;
        } catch (error) {
          const { code } = error as Refusal;
          const isUnknown = UNKNOWN.includes(code) || OVERTAKEN[name] === code;
          const isExpected = error instanceof Refusal && (!this.isLineGood || isUnknown);
          if (!isExpected && isOwn) this.faults.push(`${name} ${error}`);
          throw error;
        }
      });
    }
  }

  /** On which words the player has sent what arrives now, also if it is refused. */
  private wordsFor(name: string): string {
    const i = this.sent.findIndex((one) => one.name === name && one.time > this.play.now - LATE);
    return this.sent.splice(0, i + 1).at(-1)?.words ?? '';
  }

  /** The money that the server takes has stood on the screen that was tapped for it. One of something goes without a number. */
  private checkPrice(name: string, taken: Readonly<Record<number, number>>, words: string): void {
    const plain = words.replace(/<[^>]*>|,|\bx\d+/gi, '');
    const numbers = (plain.match(/\d+/g) ?? []).map(Number);
    for (const [id, count] of Object.entries(taken)) {
      const isMoney = Mgr.cfg.row('Item', Number(id))?.type === ItemKind.Currency;
      // A question that was left open over midnight may tell of yesterday's price, which had risen, and of what it is for.
      const prices = plain.match(RegExp(`\\d+(?=${Mgr.cfg.getItemName(Number(id))})`, 'g'))?.map(Number) ?? numbers;
      const isLess = prices.length > 0 && Math.min(...prices) > count;
      if (words && isMoney && count > 1 && !numbers.includes(count) && !isLess)
        this.faults.push(`${name} takes item ${id}, ${UNTOLD}: ${count} | ${words}`);
    }
  }

  /** A list that has come to rest shows its items. */
  checkLists(): void {
    for (const [path, { scrollPane: pane }] of shownParts() as Map<string, any>) {
      // Gaps may leave some pixels free. What is paged ends on a whole page, on which there may be little.
      const isWithin = (place: number, content: number, { view, page }: ScrollAxis) =>
        place >= -GAP && place <= Math.max(0, content - (page ? 2 * GAP : view)) + GAP;
      if (!pane) continue;
      const { place, x, y, contentWidth, contentHeight } = pane;
      // What is nowhere never comes to rest.
      if ((pane.moving || pane.gesture.active) && !Number.isNaN(place.x + place.y)) continue;
      if (!isWithin(place.x, contentWidth, x) || !isWithin(place.y, contentHeight, y))
        this.faults.push(`${path.replace(/\.\d+/g, '')} stands beyond its end: ${place.x}, ${place.y}`);
    }
  }

  /** At a calm moment both ends tell the same, in whole sentences. Elsewhere the client has the garden of his host. */
  check(): void {
    if (Mgr.data.Main.Home.isHome) this.faults.push(...differences(this.play));
    for (const [path, words] of saidWords()) if (BROKEN.test(words)) this.faults.push(`${path} says: ${words}`);
  }

  /** All that one of them says, both say. */
  isSame(before: Words, after: Words): boolean {
    const passes = (path: string) => isFleeting(path, before, after);
    return [...before.keys(), ...after.keys()].every((path) => before.get(path) === after.get(path) || passes(path));
  }

  /**
   * What a screen said before, it says when it is opened anew. Some only open after something else. What has changed since
   * the `start` has followed, or was chosen.
   */
  compare(before: Words, after: Words, again = after, start = before): void {
    const told = (path: string) => [before, after].map((words) => words.get(path) ?? 'nothing');
    const all = [...new Set([...before.keys(), ...after.keys()])];
    // On some a time has run out in between. The main screen has many.
    const isOver = (path: string) => /#.*\|[^#]*$/.test(told(path).join('|'));
    const over = new Set(all.filter(isOver).map((path) => path.replace(/^(?!103)(\d+).*/, '$1')));
    const isBoth = (path: string) => [before, after].every((words) => words.has(screenOf(path)));
    // Another one may open over it.
    const isOverPage = all.some((path) => !path.startsWith('103') && isBoth(path));
    const isSeen = (path: string) => isBoth(path) || (path === screenOf(path) && !before.has(path) && isOverPage);
    const isSame = (path: string) =>
      told(path)[0] === told(path)[1] ||
      before.get(path) !== start.get(path) ||
      after.get(path) !== again.get(path) ||
      isFleeting(path, before, after);
    const changed = all.filter((one) => !isSame(one) && isSeen(one) && !over.has(one) && !over.has(screenOf(one)));
    const list = changed.map((path) => `\n  ${path}: ${told(path).join(' | ')}`).join('');
    if (list) this.faults.push(`screen ${screenOf(changed[0])} differs when it is opened anew:${list}`);
  }
}

/** What the screen says that lies under the finger. */
function wordsAt(x: number, y: number): string {
  const under = new Set<unknown>();
  for (let node = findTouched(stage, x, y); node; node = node.parent as Sprite | null) under.add(node);
  const id = Mgr.module.getOpenModules().find((one) => under.has(ViewMgr.me.getView(one)?.view?.displayObject));
  const words = [...saidWords()].filter(([path]) => id && !path.startsWith('103.'));
  const here = words.filter(([path]) => path.startsWith(`${id}.`)).map(([, text]) => text);
  // Some only ask, and the price stands on the screen below.
  return (/\d/.test(here.join()) ? here : words.map(([, text]) => text)).filter(Boolean).join(' ');
}

/** Faults of one kind have one cause. */
export const kindOf = (fault: string): string => fault.split(/[:\n]/)[0].replace(/(?<!(item|screen) \d*)\d+/g, '#');
