import { Code, Refusal } from '../../server/game/refusal';
import { GlobalConfig } from '../../src/core/platform/globalConfig';
import { Mgr } from '../../src/core/session/locator/mgr';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { ViewMgr } from '../../src/core/ui/screen/viewMgr';
import type { GObject } from '../../src/engine/toolkit/object';
import { mapState } from '../../src/game/scene/garden';
import { CartonMgr } from '../../src/game/scene/story/cartonMgr';
import { differences } from '../agreement';
import type { Play } from '../harness';

/** What a client can't know before it asks, as the time may have come or gone. */
const { name, code, nobody, password, late, sold, early, over } = Code;
const UNKNOWN: readonly number[] = [name, code, nobody, password, late, sold, early, over];
const BROKEN = /\{\d|undefined|NaN|\bnull\b|\[object|\bCN_\d/;
const CLOCK = /\d+(:\d+)+|(\d+(天|小时|分钟?|秒))+/g;
/** What comes and goes by itself, or is chosen: boxes and icons of the main screen, carts, gifts on trees, votes, the wheel, the order of friends. */
const FLEETING =
  /^(254|277|285|324|362)\.|^118\.firendList|^103\.(tipRect|maskBg|hallPage|runNotice|\w+Icons|top\.(res_tip|txt_)|buttom\.\w+Box)|choose\d/;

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

  /**
   * At a calm moment both ends tell the same, in whole sentences. Elsewhere the client has the garden of his host, and a new
   * level counts when it has been celebrated.
   */
  check(): void {
    const { Main } = Mgr.data;
    if (Main.Home.isHome) this.faults.push(...differences(this.play));
    for (const [path, words] of saidWords()) if (BROKEN.test(words)) this.faults.push(`${path} says: ${words}`);
  }

  /** What a screen said before a new login, it says after it. Some only open after something else. */
  compare(before: ReadonlyMap<string, string>, after: ReadonlyMap<string, string>): void {
    const screenOf = (path: string) => path.split('.')[0];
    const told = (path: string) => [before, after].map((words) => words.get(path) ?? '');
    const all = [...new Set([...before.keys(), ...after.keys()])];
    // On some a time has run out in between. The main screen has many.
    const isOver = (path: string) => /#.*\|[^#]*$/.test(told(path).join('|'));
    const over = new Set(all.filter(isOver).map((path) => path.replace(/^(?!103)(\d+).*/, '$1')));
    const changed = all.filter((path) => {
      const [then, now] = told(path);
      const isSeen = before.has(screenOf(path)) && after.has(screenOf(path));
      return then !== now && isSeen && !FLEETING.test(path) && !over.has(path) && !over.has(screenOf(path));
    });
    const list = changed.map((path) => `\n  ${path}: ${told(path).join(' | ')}`).join('');
    if (list) this.faults.push(`screen ${screenOf(changed[0])} differs after a login:${list}`);
  }
}

/** Faults of one kind have one cause. */
export const kindOf = (fault: string): string => fault.split(/[:\n]/)[0].replace(/(?<!(item|screen) )\d+/g, '#');

/** All parts of the open screens, of stories and of the pop-ups on the map, by their place: "119.list.0.btn_join". */
export function shownParts(): Map<string, GObject> {
  const found = new Map<string, GObject>();
  const add = (part: any, path: string): void => {
    if (!part || part.alpha === 0) return;
    found.set(path, part);
    const children: any[] = Array.from({ length: part.numChildren ?? 0 }, (_, i) => part.getChildAt(i));
    const shown = children.filter(({ displayObject }) => displayObject.visible);
    for (const [i, child] of shown.entries()) add(child, `${path}.${child.name || i}`);
  };
  for (const id of [ModuleId.MainModule, ...Mgr.module.getOpenModules()]) add(ViewMgr.me.getView(id)?.view, String(id));
  if (mapState.isStoryShowing) add((CartonMgr.me as any).view?.view, 'story');
  for (const name of ['plantView', 'reapView', 'handlerView', 'soldView'] as const) {
    if (Mgr.sceneView[name].isShown) add((Mgr.sceneView[name] as any).view, name);
  }
  return found;
}

/** All that the open screens say, but for the time. What takes no taps says so, too. */
export function saidWords(): Map<string, string> {
  const wordsOf = (part: any) => (part.touchable || !/btn/.test(part.name) ? '' : 'dead ') + (part.text ?? '');
  return new Map([...shownParts()].map(([path, part]) => [path, String(wordsOf(part)).replace(CLOCK, '#')]));
}
