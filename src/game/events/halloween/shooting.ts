import type { Cfg } from '../../../core/config/tables';
import type { Roll } from '../../minigames/run/random';

type Rules = Cfg<'HalloweenGame'>;
type Kind = Cfg<'HalloweenShoot'>;

/** Heights of the field, downwards. Shots begin at the lanterns and leave at the top; ghosts come the other way. */
export const Height = { ghosts: -65, top: -33, lanterns: 935, shots: 1033 } as const;
export const LANES = [1, 2, 3] as const;
/** The middle of a lane. */
export const laneX = (lane: number): number => 150 + 225 * (lane - 1);
/** A shot meets a ghost that is closer than this. */
const REACH = 80;
/** A lantern that is held this long (ms) is dragged, not tapped. */
export const LONG_PRESS = 150;

/** Colours 1 to 3 are those of the lanterns; two lanterns together shine in one of the others. */
const mixOf = (a: number, b: number): number => ({ 3: 4, 4: 6, 5: 5 })[a + b] ?? 0;

export interface Shot {
  readonly lane: number;
  readonly color: number;
  y: number;
}
export interface Ghost extends Pick<Kind, 'color' | 'speed' | 'score'> {
  readonly lane: number;
  y: number;
  /** The colour that breaks its shield; 0 without one. */
  shield: number;
}

/** What a finger fires that has pressed a lantern for so long (ms), and lets it go over another one, or none (0). */
export function aimOf(from: number, to: number, held: number): Pick<Shot, 'lane' | 'color'> | undefined {
  if (held < LONG_PRESS) return { lane: from, color: from };
  return to && to !== from ? { lane: to, color: mixOf(from, to) } : undefined;
}

export interface Meeting {
  readonly result: 'caught' | 'opened' | 'bounced';
  readonly shot: Shot;
  readonly ghost: Ghost;
  /** The shield that broke. */
  readonly shield: number;
}
export interface Step {
  readonly meetings: readonly Meeting[];
  /** A ghost is at the lanterns: the score as it was before the last meetings. */
  readonly lostWith?: number;
}

/** A round against the ghosts. It goes on by frames, not by time. */
export class Shooting {
  readonly shots = new Set<Shot>();
  readonly ghosts = new Set<Ghost>();
  score = 0;
  level: number;
  private readonly kinds = new Map<number, Kind[]>();

  constructor(
    private readonly rules: Rules,
    kinds: readonly Kind[],
    private readonly roll: Roll,
  ) {
    for (const kind of kinds) this.kinds.set(kind.level, [...(this.kinds.get(kind.level) ?? []), kind]);
    this.level = Math.min(...this.kinds.keys());
  }

  /** How long the next ghost takes to come (ms). */
  get pause(): number {
    return this.rules.freshTime[this.level - 1];
  }

  /** The field is empty again; score and level stay. */
  clear(): void {
    this.shots.clear();
    this.ghosts.clear();
  }

  /** Another ghost comes, unless there are enough. */
  haunt(): void {
    const kinds = this.kinds.get(this.level) ?? [];
    if (kinds.length === 0 || this.ghosts.size >= this.rules.maxGoast[this.level - 1]) return;
    const { pos: lane, color, shield, speed, score } = kinds[this.roll(0, kinds.length - 1)];
    this.ghosts.add({ lane, color, shield, speed, score, y: Height.ghosts });
  }

  fire({ lane, color }: Pick<Shot, 'lane' | 'color'>): void {
    this.shots.add({ lane, color, y: Height.shots });
  }

  /** One frame: all move, and the first shot of each lane meets the first ghost. */
  step(): Step {
    const shots: Shot[] = [];
    const ghosts: Ghost[] = [];
    const before = this.score;
    for (const shot of this.shots) {
      shot.y -= this.rules.itemSpeed;
      if (!shots[shot.lane] || shot.y < shots[shot.lane].y) shots[shot.lane] = shot;
      // It can still meet somebody at the edge.
      if (shot.y <= Height.top) this.shots.delete(shot);
    }
    let isLost = false;
    for (const ghost of this.ghosts) {
      ghost.y += ghost.speed;
      if (!ghosts[ghost.lane] || ghost.y > ghosts[ghost.lane].y) ghosts[ghost.lane] = ghost;
      isLost ||= ghost.y >= Height.lanterns;
    }
    const meetings = LANES.flatMap((lane) => this.meet(shots[lane], ghosts[lane]) ?? []);
    return { meetings, ...(isLost && { lostWith: before }) };
  }

  private meet(shot?: Shot, ghost?: Ghost): Meeting | undefined {
    if (!shot || !ghost || Math.abs(shot.y - ghost.y) >= REACH) return undefined;
    this.shots.delete(shot);
    const { shield } = ghost;
    if (shot.color !== (shield || ghost.color)) return { result: 'bounced', shot, ghost, shield: 0 };
    if (shield) {
      ghost.shield = 0;
      return { result: 'opened', shot, ghost, shield };
    }
    this.ghosts.delete(ghost);
    this.score += ghost.score;
    const { scores } = this.rules;
    while (this.level < scores.length && this.score >= scores[this.level]) this.level++;
    return { result: 'caught', shot, ghost, shield };
  }
}

/** The most that can be won in so many ms: more ghosts don't come. */
export function mostIn(ms: number, { freshTime }: Rules, kinds: readonly Kind[]): number {
  return Math.floor(ms / Math.min(...freshTime)) * Math.max(...kinds.map(({ score }) => score));
}
