/*
 * Keeps each player's friends, marks and waiting applications, and answers the requests that
 * change them. An application is stored with the one who was asked and stays there until he deals
 * with it, or until he applies in turn, which makes the two friends at once. Friendship is written
 * into both circles, and whoever didn't send the request hears of the change by a push if he is
 * connected. The townspeople use the same requests through their habits, so the same limits hold
 * for them.
 */
import { ActAndFunType, TaskType } from '../../../../src/core/config/ids';
import type { Draft, Friend } from '../../../../src/core/net/messages';
import { seededRandom } from '../../../random';
import { area, type Game } from '../../area';
import { guildName } from '../../guild/membership';
import { isReached } from '../../levels';
import type { Player } from '../../player';
import { Code, distinct, need } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { decorationPoints } from '../decoration';
import { ripeFor } from '../farm/plots';
import { needsHelp } from '../magic/magic';
import { userOf } from '../player/account';
import { hallList } from '../player/flowerHall';
import { countWork } from '../progression/tasks';

/**
 * If one player is in another's ids, the other must be in his, so changes are made on both sides.
 * A mark belongs to one side alone.
 */
const circle = statePart('friends', () => ({
  ids: [] as number[],
  marked: [] as number[],
  /** Who wants to be a friend. */
  applications: [] as number[],
  /** Who of the town has asked him by himself: once is enough, whatever the answer was. */
  greetedBy: [] as number[],
}));

/** The client's dot for applications. */
const APPLICATION_DOT = 11;
/**
 * Any other type in C_FRIEND_DEAL turns the applications down.
 */
const ACCEPT = 1;
const MOST_APPLICATIONS = 50;
const RECOMMENDED = 8;
const HOUR = 3_600_000;
/** So many of the town's people get in touch with a newcomer by themselves. */
const NEIGHBOURS = 4;

/**
 * Gives a new array, so the result has to be assigned back to the circle.
 */
const without = (ids: readonly number[], id: number) => ids.filter((one) => one !== id);
const hasRoom = (player: Player) => circle(player).ids.length < player.game.tables.number('Friends');
export const friendIds = (player: Player): readonly number[] => circle(player).ids;

/** What a player sees of another one. */
const seenBy =
  (player: Player) =>
  (other: Player): Draft<Friend> => ({
    ...userOf(other),
    isMarking: Number(circle(player).marked.includes(other.id)),
    isSteal: Number(ripeFor(player, other).length > 0),
    isHelp: needsHelp(other, player),
  });
/**
 * Ids without a player are left out, so the answer can be shorter than the list.
 */
const people = (player: Player, ids: readonly number[]) => ({
  data: ids.flatMap((id) => player.game.player(id) ?? []).map(seenBy(player)),
});

/** Whoever plays sees at once who has become his friend, and who is none any more. */
const tellFriends = (player: Player): void =>
  player.connection?.push('S_FRIEND_V2', people(player, circle(player).ids));
/** And who would like to be one. */
const tellApplications = (player: Player): void =>
  player.connection?.push('S_FRIEND_APPLICATION', people(player, circle(player).applications));

/** A player agrees to what another one has asked. */
function befriend(player: Player, other: Player): boolean {
  // Both circles are checked before either is changed, so a friendship can't end up on one side
  // only. On failure the application stays and can be accepted later.
  if (!hasRoom(player) || !hasRoom(other)) return false;
  for (const [one, friend] of [
    [player, other],
    [other, player],
  ]) {
    const mine = circle(one);
    // Taking the id out before adding it keeps it from standing there twice.
    mine.ids = [...without(mine.ids, friend.id), friend.id];
    // Clears an application in either direction, as each may have asked the other.
    mine.applications = without(mine.applications, friend.id);
  }
  // The other player alone needs a push: the one who agreed gets the answer to his own request.
  tellFriends(other);
  return true;
}

/** Who asks somebody that has asked himself is taken at his word. */
function apply(player: Player, other: Player): boolean {
  if (other === player || circle(player).ids.includes(other.id)) return false;
  if (circle(player).applications.includes(other.id)) return befriend(player, other);
  const { applications } = circle(other);
  // Asking again counts as success but adds nothing and sends no second notice. This comes before
  // the check for a full list, so an applicant who is already waiting gets true even then.
  if (applications.includes(player.id)) return true;
  if (applications.length >= MOST_APPLICATIONS) return false;
  applications.push(player.id);
  tellApplications(other);
  return true;
}

/**
 * Clears one side only; whoever ends a friendship calls it for both. The mark has to go too, or it
 * would be back if the two became friends again.
 */
function forget(player: Player, id: number): void {
  const mine = circle(player);
  mine.ids = without(mine.ids, id);
  mine.marked = without(mine.marked, id);
}

/** Strangers of about the same level, others each hour. */
function recommended(player: Player, game: Game): number[] {
  // Leaves out friends and applicants, and also those who already have an application from this
  // player.
  const { ids, applications } = circle(player);
  const isStranger = (other: Player) =>
    other !== player &&
    ![...ids, ...applications].includes(other.id) &&
    !circle(other).applications.includes(player.id) &&
    isReached(other, ActAndFunType.Friend);
  // The seed changes with the hour and differs between players within it, so asking again soon
  // doesn't reshuffle the list.
  const random = seededRandom(Math.floor(game.now / HOUR) + player.id);
  // The random part lets levels mix: a stranger 3 levels away who draws 5 gets 8 and comes before
  // one of the same level who draws 12. Each call draws anew, so the distance is taken once for
  // each stranger before sorting.
  const distance = (other: Player) => Math.abs(other.bag.level - player.bag.level) + random(20);
  return [...game.everybody]
    .filter(isStranger)
    .map((other) => [distance(other), other.id])
    .sort(([a], [b]) => a - b)
    .slice(0, RECOMMENDED)
    .map(([, id]) => id);
}

/**
 * The townspeople accept whoever has applied; with nobody waiting they send nothing, as an empty
 * deal is refused.
 */
function answer({ player, ask }: Townsman): void {
  const { applications } = circle(player);
  if (applications.length > 0) ask('C_FRIEND_DEAL', { type: ACCEPT, friendIds: [...applications] });
}

function greet({ player, ask }: Townsman, host: Player): void {
  const { ids, applications, greetedBy } = circle(host);
  // Friends and waiting applications count together: with 3 friends and 1 applicant nobody else
  // greets. A refusal makes room for another neighbour, but greetedBy keeps out the one who was
  // refused.
  const isKnown = ids.length + applications.length >= NEIGHBOURS || [...ids, ...greetedBy].includes(player.id);
  if (isKnown || !isReached(host, ActAndFunType.Friend)) return;
  ask('C_FRIEND_APPLY', { friendIds: [host.id] });
  greetedBy.push(player.id);
}

/** Who knows whom, and what one sees of the others. */
export const friendsArea = area({
  handlers: {
    C_FRIEND_V2: (player) => people(player, circle(player).ids),
    C_FRIEND_APPLICATION: (player) => people(player, circle(player).applications),
    C_FRIEND_RECOMMEND: (player, _, game) => people(player, recommended(player, game)),

    C_FRIEND_APPLY: (player, { friendIds }, game) => {
      const asked = distinct(friendIds).flatMap((id) => game.player(id) ?? []);
      countWork(player, TaskType.answered, 1);
      // Uses filter and not some, because apply must run for everybody asked and not stop at the
      // first success.
      return { status: asked.filter((other) => apply(player, other)).length > 0 };
    },
    C_FRIEND_DEAL: (player, { type, friendIds }, game) => {
      const done = distinct(friendIds).filter((id) => {
        const mine = circle(player);
        const other = game.player(id);
        // If a circle is full, befriend gives false: the id is missing from the answer and the
        // application is kept. In the other cases the application is just removed.
        if (type === ACCEPT && other && mine.applications.includes(id)) return befriend(player, other);
        mine.applications = without(mine.applications, id);
        return true;
      });
      // Refuses only when nothing was done; otherwise the answer names those who were dealt with.
      need(done.length > 0, Code.friends);
      return { type, friendIds: done };
    },
    C_FRIEND_DELETE: (player, { friendId }, game) => {
      // Comes before the lookup, so an id whose player can't be found is removed as well.
      forget(player, friendId);
      const friend = game.player(friendId);
      if (friend) {
        forget(friend, player.id);
        friend.connection?.push('S_FRIEND_DELETE', { friendId: player.id });
        tellFriends(friend);
      }
      return { friendId };
    },
    C_FRIEND_MARKING: (player, { friendId }) => {
      const mine = circle(player);
      need(mine.ids.includes(friendId), Code.nobody);
      // The same request sets a mark and takes it away.
      mine.marked = mine.marked.includes(friendId) ? without(mine.marked, friendId) : [...mine.marked, friendId];
      return { friendId };
    },

    C_FLOWER_HALL_FRIEND: (_, { friendId }, game) => {
      const other = game.player(friendId);
      need(other, Code.nobody);
      const places = hallList(other);
      // The list holds only places with an item, while flowerHallCount counts the empty ones too.
      return {
        list: places.filter(({ itemId }) => itemId > 0),
        data: { bonanza: decorationPoints(other, game), guildName: guildName(other), flowerHallCount: places.length },
      };
    },
  },

  leave(player, game) {
    // Searches the circles of the others, since an application by this player is stored only with
    // the one he asked.
    const isKnownTo = (one: Player) => [...circle(one).ids, ...circle(one).applications].includes(player.id);
    for (const { id } of [...game.everybody].filter(isKnownTo)) {
      const other = game.player(id)!;
      forget(other, player.id);
      // Needed besides forget, which leaves applications alone.
      circle(other).applications = without(circle(other).applications, player.id);
      tellFriends(other);
    }
  },

  redDots: (player) => (circle(player).applications.length > 0 ? [APPLICATION_DOT] : []),

  habits: [
    { name: 'answer', every: 1, atHome: answer },
    { name: 'greet', every: 2, atPlayers: greet },
  ],
});
