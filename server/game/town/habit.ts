import type { Draft, Messages } from '../../../src/core/net/messages';
import type { ReplyTo, RequestName } from '../area';
import type { Player } from '../player';

/** One of the town's people while he does something. */
export interface Townsman {
  readonly player: Player;
  /** Asks as a client would, by the rules of everybody. Once he is refused, nothing has happened. */
  ask<N extends RequestName>(name: N, request: Messages[N]): Draft<Messages[ReplyTo<N>]>;
}

/**
 * Something that the people of the town do by themselves. An area lists its habits beside its handlers:
 *
 *     habits: [
 *       { name: 'orders', every: 20, atHome: ({ ask }) => ask('C_FLOWER_ORDER_COMMIT', {}) },
 *       { name: 'theft', every: 90, atPlayers: ({ ask }, host) => … },
 *     ],
 *
 * It may run at a time that has passed: `game.now` then tells that time. What they do by the hour goes by it.
 */
export interface Habit {
  readonly name: string;
  /** How many minutes pass in between, as a rule: for each of them at home, and for each player whom they call on. */
  readonly every: number;
  atHome?(me: Townsman): void;
  /** At the place of a player, who may be away. */
  atPlayers?(me: Townsman, host: Player): void;
}
