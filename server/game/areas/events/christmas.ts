/*
 * Keeps a Christmas tree for each player, on which gifts ripen with time, and lets friends pick
 * from it. Nothing runs in the background: treeOf works out what has grown since the last look, so
 * the handlers go through it before they read or change a tree. A friend's pick leaves a guest
 * entry with the host, who later claims a present for it. Townspeople pick through the same
 * function as players.
 */
import { christmasPlan, spendingPlan, Thing } from '../../../../src/game/events/christmas/plan';
import { mayPick, periodsSince } from '../../../../src/game/events/christmas/rules';
import { byNumber } from '../../amounts';
import { area, type Game } from '../../area';
import { activityOf, noteFirstVisit, openActivity } from '../../events';
import { withLine } from '../../logs';
import type { Player } from '../../player';
import { Code, need } from '../../refusal';
import { statePart } from '../../state';
import type { Townsman } from '../../town/habit';
import { userOf, usersOf } from '../player/account';
import { friendIds } from '../social/friends';

const { functionId } = christmasPlan;
/** Mittens that everybody gets each morning. */
const MITTENS = 3;
const MOST_GUESTS = 30;
const VISITORS_DOT = 21;

/**
 * A function, so that each tree gets its own hanging, pickers and guests; one shared object would
 * mix up the trees of all players.
 */
const start = () => ({
  activityId: 0,
  /** When the gift that grows was begun (ms); how many are ready, and which. */
  since: 0,
  ready: 0,
  hanging: {} as Record<number, number>,
  /** Of which day the pickers are (ms), and how often each of them took one. */
  day: 0,
  pickers: {} as Record<number, number>,
  guests: [] as { id: string; userId: number; time: number; isTaken: boolean }[],
  isKnown: false,
});
const trees = statePart('christmas', start);

const rules = (game: Game) => game.tables.row('ChristmasOthers', 1)!;
const gifts = [Thing.bell, Thing.cane, Thing.sock, Thing.ball, Thing.cookie];

/** A player's tree as it stands now; each Christmas another one grows, and each day everybody may come again. */
function treeOf(player: Player, activityId: number) {
  const { game } = player;
  const tree = trees(player);
  const { now } = game;
  if (tree.activityId !== activityId) {
    // The zeros are needed because grow counts up with ++, which would turn a missing entry into
    // NaN. Guests and pickers of the Christmas before go as well.
    Object.assign(tree, start(), { activityId, since: now, hanging: Object.fromEntries(gifts.map((id) => [id, 0])) });
    // A new tree starts with three gifts, before any period has passed.
    grow(player, game, 3);
  }
  const today = game.today();
  if (tree.day !== today) Object.assign(tree, { day: today, pickers: {} });
  const { giftTime, limitGift } = rules(game);
  const periods = periodsSince(tree.since, now, giftTime);
  // Moves on by the counted periods instead of jumping to now, so the time already run towards the
  // next gift is kept. With giftTime 600 and 2 periods, that is 1,200,000 ms. It moves on for a
  // full tree too, so periods beyond the limit are not saved up.
  tree.since += periods * giftTime * 1000;
  // With a limit of 10, 9 gifts ready and 4 periods gone, min(4, 1) lets one gift grow.
  grow(player, game, Math.min(periods, limitGift - tree.ready));
  return tree;
}
/**
 * Keeps ready equal to the sum of hanging. A count below zero hangs nothing and leaves ready as it
 * is.
 */
function grow(player: Player, game: Game, count: number): void {
  const tree = trees(player);
  for (let i = 0; i < count; i++) tree.hanging[gifts[game.random(gifts.length)]]++;
  tree.ready += Math.max(0, count);
}
const grown = ({ hanging, since, ready }: ReturnType<typeof start>) => ({
  treeInfo: byNumber(hanging),
  treeTime: since,
  decorateCount: ready,
});

/**
 * Takes nothing off the friend's tree: the picker pays a mitten and gets a fixed reward, while
 * hanging and ready stay. False means that nothing was ready or that the picker may not pick now,
 * and then no mitten is spent.
 */
function pick(player: Player, friend: Player, activityId: number): boolean {
  const { game } = player;
  const tree = treeOf(friend, activityId);
  if (tree.ready === 0 || !mayPick(byNumber(tree.pickers), player.id, rules(game))) return false;
  player.bag.take(Thing.mitten, 1);
  player.bag.give(rules(game).pickReward);
  tree.pickers[player.id] = (tree.pickers[player.id] ?? 0) + 1;
  const guest = { id: `${game.now}-${player.id}`, userId: player.id, time: game.now, isTaken: false };
  tree.guests = withLine(tree.guests, guest, MOST_GUESTS);
  return true;
}

/** The people of the town have trees as well, and come to those of players. */
function visitTree({ player }: Townsman, host: Player): void {
  const activity = activityOf(host, functionId);
  if (!activity || !friendIds(host).includes(player.id)) return;
  // Given only to somebody who has none, so mittens don't pile up when a pick fails; the one left
  // over serves the next visit.
  if (player.bag.count(Thing.mitten) < 1) player.bag.add(Thing.mitten, 1);
  pick(player, host, activity.activityId);
}

/** Christmas trees: gifts grow on them, and friends come for some. */
export const christmasArea = area({
  events: [christmasPlan, spendingPlan],
  handlers: {
    C_GAME_CHRISTMAS(player, { activityId }) {
      openActivity(player, activityId, functionId);
      const tree = treeOf(player, activityId);
      if (noteFirstVisit(player, activityId)) player.bag.add(Thing.mitten, MITTENS);
      // Must be read before the flag is set in the next line, or no tree would ever be reported as
      // new.
      const isNew = !tree.isKnown;
      tree.isKnown = true;
      const { bag } = player;
      return {
        ...grown(tree),
        treeItems: player.bag.totals(gifts),
        state: isNew,
        buyNum: bag.count(Thing.mitten),
        star: bag.count(Thing.star),
        integral: bag.count(Thing.snow),
        stick: bag.count(Thing.stick),
      };
    },
    C_GAME_CHRISTMAS_TREE_REWARD(player, { activityId }) {
      openActivity(player, activityId, functionId);
      const tree = treeOf(player, activityId);
      need(tree.ready > 0, Code.early);
      // Hand out first, then clear: hanging is itself the list of what is given. Four ready gifts
      // also bring 4 snow.
      player.bag.give(tree.hanging);
      player.bag.add(Thing.snow, tree.ready);
      for (const id of gifts) tree.hanging[id] = 0;
      tree.ready = 0;
      // After a harvest friends may pick again on the same day. The running period goes on, since
      // its start is not touched.
      tree.pickers = {};
      return { ...grown(tree), treeItems: player.bag.totals(gifts) };
    },
    C_GAME_CHRISTMAS_SPEEDUP(player, { activityId }, game) {
      openActivity(player, activityId, functionId);
      const tree = treeOf(player, activityId);
      // Checked after treeOf, because gifts that ripened meanwhile may have filled the tree
      // already.
      need(tree.ready < rules(game).limitGift, Code.taken);
      player.bag.take(Thing.stick, 1);
      grow(player, game, 1);
      return { ...grown(tree), num: 1, stick: player.bag.count(Thing.stick) };
    },
    C_GAME_CHRISTMAS_COMPOSE(player, { activityId }, game) {
      openActivity(player, activityId, functionId);
      player.bag.pay(rules(game).combineCost);
      player.bag.give(rules(game).combineTarget);
      return { status: true };
    },

    C_GAME_CHRISTMAS_FRIEND(player, { activityId }, game) {
      openActivity(player, activityId, functionId);
      const friends = friendIds(player).flatMap((id) => game.player(id) ?? []);
      return {
        data: friends.map(userOf),
        treeData: friends.map((friend) => {
          // Looking at a friend's tree also brings it up to date, and begins it if the friend
          // hasn't opened this Christmas yet.
          const { pickers, hanging } = treeOf(friend, activityId);
          return { userId: friend.id, stealUIds: byNumber(pickers), treeInfo: JSON.stringify(hanging) };
        }),
      };
    },
    C_GAME_CHRISTMAS_STEAL(player, { activityId, friendId }, game) {
      openActivity(player, activityId, functionId);
      const friend = friendIds(player).includes(friendId) && game.player(friendId);
      need(friend, Code.nobody);
      // A pick that isn't possible is a normal answer with status false; only somebody who is no
      // friend or not in the game is refused.
      return { friendId, status: pick(player, friend, activityId) };
    },
    C_GAME_CHRISTMAS_LOG(player, { activityId }, game) {
      openActivity(player, activityId, functionId);
      // Whoever has left the game has no name, but his present can still be taken.
      const guests = treeOf(player, activityId).guests.filter(({ userId, isTaken }) => !isTaken || game.player(userId));
      return {
        list: guests.map(({ id, userId, time, isTaken }) => ({ userId, logId: id, status: isTaken ? 1 : 0, time })),
        userInfo: usersOf(game, guests),
      };
    },
    C_GAME_CHRISTMAS_LOG_REWARD(player, { activityId, logId }) {
      openActivity(player, activityId, functionId);
      const guest = treeOf(player, activityId).guests.find(({ id }) => id === logId);
      // An unknown logId gets the same refusal as a present already taken.
      need(guest && !guest.isTaken, Code.taken);
      guest.isTaken = true;
      const rewardItems = new Map([[Thing.snow, 5]]);
      player.bag.give(rewardItems);
      return { logId, rewardItems };
    },
  },
  redDots(player) {
    const { activityId, guests } = trees(player);
    // The state is read here without treeOf, so it may still be that of an earlier Christmas,
    // whose guests must not light the dot.
    const isHere = activityOf(player, functionId)?.activityId === activityId;
    return isHere && guests.some(({ isTaken }) => !isTaken) ? [VISITORS_DOT] : [];
  },
  habits: [{ name: 'christmas', every: 40, atPlayers: visitTree }],
});
