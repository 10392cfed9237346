import { Code, Refusal } from '../../server/game/refusal';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { differences } from '../agreement';
import type { Play } from '../harness';
import { saidWords } from '../shown';

/** What a client can't know before it asks, as the time may have come or gone. */
const { name, code, nobody, password, late, sold, early, over } = Code;
const UNKNOWN: readonly number[] = [name, code, nobody, password, late, sold, early, over];
const BROKEN = /\{\d|undefined|NaN|\bnull\b|\[object|\bCN_\d/;
/** What comes and goes by itself, or is chosen: boxes, icons and hints of the main screen, guests of events, the well's drop, the day of the first week's tasks, carts, gifts on trees, votes, the wheel, the order of friends. */
const FLEETING =
  /^(216|254|277|285|324|362)\.|^118\.firendList|^103\.(tipRect|maskBg|hallPage|runNotice|\w+Icons|top\.(res_tip|txt_)|buttom\.\w+Box|taskBar\.img_jt|npc_(cashier|mushroom|loongn|water))|choose\d/;

/** What must hold, whatever the player does. */
export class Rules {
  /** What didn't. */
  readonly faults: string[] = [];
  /** What he is refused now, his screen should have prevented. */
  isLineGood = true;

  constructor(private readonly play: Play) {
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
        try {
          return handler(player, request, game);
        } catch (error) {
          const isExpected = error instanceof Refusal && (!this.isLineGood || UNKNOWN.includes(error.code));
          if (!isExpected && player.id === GlobalConfig.userId) this.faults.push(`${name} ${error}`);
          throw error;
        }
      });
    }
  }

  /** At a calm moment both ends tell the same, in whole sentences. Elsewhere the client has the garden of his host. */
  check(): void {
    if (Mgr.data.Main.Home.isHome) this.faults.push(...differences(this.play));
    for (const [path, words] of saidWords()) if (BROKEN.test(words)) this.faults.push(`${path} says: ${words}`);
  }

  /** What a screen said before, it says when it is opened anew. Some only open after something else. */
  compare(before: ReadonlyMap<string, string>, after: ReadonlyMap<string, string>): void {
    const screenOf = (path: string) => path.split('.')[0];
    const told = (path: string) => [before, after].map((words) => words.get(path) ?? 'nothing');
    const all = [...new Set([...before.keys(), ...after.keys()])];
    // On some a time has run out in between. The main screen has many.
    const isOver = (path: string) => /#.*\|[^#]*$/.test(told(path).join('|'));
    const over = new Set(all.filter(isOver).map((path) => path.replace(/^(?!103)(\d+).*/, '$1')));
    const isSeen = (path: string) => [before, after].every((words) => words.has(screenOf(path)));
    const isSame = (path: string) => told(path)[0] === told(path)[1] || FLEETING.test(path);
    const changed = all.filter((one) => !isSame(one) && isSeen(one) && !over.has(one) && !over.has(screenOf(one)));
    const list = changed.map((path) => `\n  ${path}: ${told(path).join(' | ')}`).join('');
    if (list) this.faults.push(`screen ${screenOf(changed[0])} differs when it is opened anew:${list}`);
  }
}

/** Faults of one kind have one cause. */
export const kindOf = (fault: string): string => fault.split(/[:\n]/)[0].replace(/(?<!(item|screen) )\d+/g, '#');
