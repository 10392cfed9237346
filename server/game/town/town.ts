import { type Person, townspeople } from '../../../content/tables/people';
import type { Area, Game, Handlers } from '../area';
import { identity } from '../areas/player/account';
import type { Player } from '../player';
import { statePart } from '../state';
import type { Habit, Townsman } from './habit';
import { moveIn } from './moveIn';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
/** They act one after the other, with this pause (ms) between two of them. */
const TURN = 5000;
/** When nobody was there for longer than this, they make up for it, in no more steps than so many. */
const STEP = 15 * MINUTE;
const MOST_STEPS = 12;
/** So many of them do so in a tick, and nobody goes on before. */
const AT_ONCE = 3;

interface Step {
  /** When it ends (ms), and how long it is. */
  time: number;
  passed: number;
}

/** When somebody of the town did something last (ms); 0 before he has moved in. */
const life = statePart('town', () => ({ since: 0 }));
/** Until when (ms) the people of the town have called on a player. */
const visits = statePart('visits', ({ game }) => ({ until: game.now }));

/** The ends of the steps in which a time is made up for. Of a long one only the last day counts. */
function steps(from: number, to: number, length: number): Step[] {
  const start = Math.max(from, to - DAY);
  const count = Math.min(MOST_STEPS, Math.floor((to - start) / length));
  const passed = (to - start) / count;
  return Array.from({ length: count }, (_, i) => ({ time: Math.round(start + passed * (i + 1)), passed }));
}

function isAwake({ day: [from, to] }: Person, time: number): boolean {
  const hour = new Date(time).getHours();
  return from < to ? from <= hour && hour < to : hour < to || from <= hour;
}

/**
 * The people whom the server moves. They live while a player is connected, and whoever comes back after a night finds
 * that they have lived on.
 */
class Town {
  /** Until when they have lived (ms). */
  private until = 0;
  /** Who may not have moved in yet. */
  private readonly newcomers = [...townspeople];
  /** What they still have to make up for, the oldest first. */
  private missed: [Person, Step][] = [];
  private turns = 0;
  private calls = 0;

  constructor(
    private readonly game: Game,
    private readonly habits: readonly Habit[],
    private readonly handlers: Handlers,
  ) {}

  tick(): void {
    const { now, present } = this.game;
    this.settle(1);
    if (present.size === 0) return;
    this.wake();
    if (this.missed.length > 0) {
      for (const [person, step] of this.missed.splice(0, AT_ONCE)) this.live(person, step);
      return;
    }
    if (now < this.until + TURN) return;
    const turn = this.turns++;
    const passed = (now - this.until) * townspeople.length;
    this.until = now;
    this.live(townspeople[turn % townspeople.length], { time: now, passed });
    this.callOn([...present][turn % present.size]);
  }

  welcome(player: Player): void {
    this.settle(townspeople.length);
    this.wake();
    this.callOn(player);
  }

  /** Lets some of them move in, who then have lived here since yesterday. */
  private settle(count: number): void {
    const time = this.game.now - DAY;
    for (const person of this.newcomers.splice(0, count)) {
      if (this.sinceOf(person.id)) continue;
      this.act(person, time, ({ player }) => moveIn(player, person));
      for (const { atHome } of this.habits) if (atHome) this.act(person, time, atHome);
    }
  }

  /** Somebody is there again: finds out what the town has missed since then. */
  private wake(): void {
    const { now } = this.game;
    if (now < this.until + STEP) return;
    // After a start of the server, their gardens tell.
    this.until ||= Math.max(...townspeople.map(({ id }) => this.sinceOf(id)));
    const missed = steps(this.until, now, STEP);
    this.missed = missed.flatMap((step) => townspeople.map((person): [Person, Step] => [person, step]));
    this.until = now;
  }

  private sinceOf(id: number): number {
    const player = this.game.player(id);
    return player ? life(player).since : 0;
  }

  private live(person: Person, { time, passed }: Step): void {
    if (!isAwake(person, time)) return;
    for (const { name, every, atHome } of this.habits) {
      const pause = (every * MINUTE) / (name === person.likes ? 2 : 1);
      if (atHome && this.isDue(passed, pause)) this.act(person, time, atHome);
    }
  }

  /** Somebody looks in at a player's once a minute, also while he is away. */
  private callOn(host: Player): void {
    const { game } = this;
    const missed = steps(visits(host).until, game.now, MINUTE);
    if (missed.length === 0) return;
    game.live(host.id, game.now, () => {
      for (const { time, passed } of missed) {
        const guest = this.nextGuest(time);
        for (const { every, atPlayers } of guest ? this.habits : []) {
          if (atPlayers && this.isDue(passed, every * MINUTE)) this.act(guest!, time, (me) => atPlayers(me, host));
        }
      }
      visits(host).until = identity(host).lastLogin = game.now;
    });
  }

  private nextGuest(time: number): Person | undefined {
    const first = this.calls++ % townspeople.length;
    return [...townspeople.slice(first), ...townspeople.slice(0, first)].find((person) => isAwake(person, time));
  }

  private isDue(passed: number, pause: number): boolean {
    return passed >= pause || this.game.townsDice(pause) < passed;
  }

  private act({ id }: Person, time: number, work: (me: Townsman) => void): void {
    const { game, handlers } = this;
    game.live(id, time, (player) => {
      work({ player, ask: (name, request) => handlers[name]!(player, request, game) });
      life(player).since = identity(player).lastLogin = time;
    });
  }
}

/**
 * The areas, and the people of the town with the habits that these list. What they did while a player was away stands in
 * his snapshot, so they come first.
 */
export function withTown(areas: readonly Area[]): Area[] {
  const habits = areas.flatMap((area) => area.habits ?? []);
  const handlers: Handlers = Object.assign({}, ...areas.map((area) => area.handlers));
  const towns = new WeakMap<Game, Town>();
  const townOf = (game: Game): Town => {
    const town = towns.get(game) ?? new Town(game, habits, handlers);
    towns.set(game, town);
    return town;
  };
  const town: Area = {
    tick: (game) => townOf(game).tick(),
    login: (player, game) => townOf(game).welcome(player),
  };
  return [town, ...areas];
}
