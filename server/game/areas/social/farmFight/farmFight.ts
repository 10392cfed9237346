import { TaskType, VideoEnum } from '../../../../../src/core/config/ids';
import type { Draft, MultBox } from '../../../../../src/core/net/messages';
import { Line, refreshPrice } from '../../../../../src/game/social/farmFight/rules';
import { readAmounts } from '../../../amounts';
import { area, type Game } from '../../../area';
import type { Player } from '../../../player';
import { Code, need, whole } from '../../../refusal';
import { userOf, usersOf } from '../../player/account';
import { countWork } from '../../progression/tasks';
import {
  boxesOf,
  boxOf,
  type Cart,
  farmFight,
  farmFightToday,
  fieldsAround,
  fillField,
  freeWorkers,
  goHome,
  hasArrived,
  isDue,
  isLost,
  lookAt,
  newCart,
  newsFor,
  otherSettings,
  peopleOn,
  placesOn,
  setCrew,
  settleField,
  showCart,
  takesPart,
  writeLog,
} from './field';
import { farmFightHabits } from './habits';

const POWER = 20010004;
const CALL_BACK = 1;
const Dot = { reward: 17, log: 18 } as const;

/** How many others a list shows of each kind, and for how long (ms). */
const LISTED = 3;
const LIST_TIME = 30 * 60_000;
const LIST_PAUSE = 60_000;
const MOST_CLAIMS = 100;

/** A player who takes part, with a field on which the time has not stood still. */
function fieldOwner(game: Game, id: number): Player {
  const owner = game.player(id);
  need(owner && takesPart(owner), Code.nobody);
  settleField(owner);
  fillField(owner);
  return owner;
}

// ---- workers
interface Send {
  count: number;
  hasPower: boolean;
}
function sendToOwn(player: Player, cart: Cart, { count, hasPower }: Send): void {
  const masterPower = cart.masterCount ? cart.masterPower : hasPower && usePower(player);
  setCrew(player.game, cart, { masterCount: cart.masterCount + count, masterPower });
}
function sendToRob(player: Player, owner: Player, index: number, cart: Cart, { count, hasPower }: Send): void {
  const { robbed } = farmFight(player);
  const isThere = cart.otherCount > 0;
  need(isThere ? cart.otherId === player.id : !robbed[owner.id], Code.taken);
  const otherPower = isThere ? cart.otherPower : hasPower && usePower(player);
  setCrew(player.game, cart, { otherId: player.id, otherCount: cart.otherCount + count, otherPower });
  if (isThere) return;
  robbed[owner.id] = index;
  writeLog(player, { type: Line.own, targetId: 0, boxId: cart.kind });
  writeLog(owner, { type: Line.robbed, targetId: player.id, boxId: cart.kind });
  farmFight(owner).hasNews = true;
}
function usePower(player: Player): true {
  const state = farmFight(player);
  need(state.power > 0, Code.items);
  state.power--;
  return true;
}

function callBack(player: Player, owner: Player, cart: Cart, count: number): void {
  const isOwn = player === owner;
  need(isOwn || cart.otherId === player.id, Code.taken);
  const left = (isOwn ? cart.masterCount : cart.otherCount) - count;
  need(left >= 0, Code.items);
  if (isOwn) setCrew(player.game, cart, { masterCount: left, masterPower: left > 0 && cart.masterPower });
  else if (left > 0) setCrew(player.game, cart, { otherCount: left });
  else {
    setCrew(player.game, cart, { otherId: 0, otherCount: 0, otherPower: false });
    delete farmFight(player).robbed[owner.id];
  }
}

// ---- other carts
function refreshField(player: Player): void {
  const state = farmFight(player);
  const still = placesOn(player.game).filter((index) => !state.carts[index]?.EndTime);
  need(still.length > 0, Code.taken);
  for (const index of still) {
    state.carts[index] = newCart(player, state.level);
    showCart(player, index, 0, player);
  }
  countWork(player, TaskType.cartsRefreshed, 1);
}

// ---- lists
/** Others of about the same level, who change from time to time. */
function chooseNeighbours(player: Player, enemies: readonly number[]): number[] {
  const { game, bag } = player;
  const before = farmFight(player).neighbours;
  const others = [...game.everybody].filter((one) => one !== player && takesPart(one) && !enemies.includes(one.id));
  return others
    .map((one) => {
      const isOld = before.includes(one.id) ? 20 : 0;
      return { id: one.id, far: Math.abs(one.bag.level - bag.level) + game.random(15) + isOld };
    })
    .sort((a, b) => a.far - b.far)
    .slice(0, LISTED)
    .map(({ id }) => id);
}
/** Those who came to rob, the last one first. */
function enemiesOf(player: Player): number[] {
  const robbers = farmFight(player).log.filter(({ type }) => type === Line.robbed);
  return [...new Set(robbers.map(({ targetId }) => targetId))].filter((id) => player.game.player(id)).slice(0, LISTED);
}
function listFields(game: Game, ids: readonly number[]): Map<number, Draft<MultBox>> {
  const known = ids.filter((id) => game.player(id));
  return new Map(known.map((id) => [id, { boxList: boxesOf(fieldOwner(game, id)) }]));
}
function neighboursOf(player: Player, isAsked = false) {
  const { game } = player;
  const state = farmFight(player);
  if (isAsked || state.neighboursUntil <= game.soon) {
    state.neighbours = chooseNeighbours(player, enemiesOf(player));
    state.neighboursUntil = game.now + LIST_TIME;
  }
  const adjacent = listFields(game, state.neighbours);
  return {
    adjacent,
    userList: usersOf(game, adjacent.keys()),
    autoRefreshTime: state.neighboursUntil,
    refreshTime: state.choiceUntil,
  };
}

/** Carts on a track, which their owners and robbers push to and fro. */
export const farmFightArea = area({
  handlers: {
    C_FLOWER_WAR_V2: (player, _, game) => {
      for (const owner of fieldsAround(player)) settleField(owner);
      const own = boxesOf(fieldOwner(game, player.id));
      const { level, workers, power, robbed, videoUntil } = farmFight(player);
      const robList = Object.entries(robbed).flatMap(([id, index]) => {
        const owner = game.player(Number(id));
        return owner ? boxOf(owner, index) : [];
      });
      const { bought, refreshed } = farmFightToday(player);
      return {
        info: { level, num: workers, usedNum: workers - freeWorkers(player), physical: power },
        boxList: own,
        robList,
        userList: peopleOn(game, [...own, ...robList]),
        buyCount: bought,
        refreshCount: refreshed,
        videoCd: videoUntil,
        settlementList: newsFor(player).map(({ key, name, items }) => ({ index: key, name, items })),
      };
    },
    C_FLOWER_WAR_FRIEND: (player, { friendId }, game) => {
      const owner = fieldOwner(game, friendId);
      lookAt(player, owner);
      const boxList = boxesOf(owner);
      return { friendId, boxList, userList: [userOf(owner), ...peopleOn(game, boxList)] };
    },
    C_FLOWER_WAR_LEAVE: (player) => {
      goHome(player);
      return { status: true };
    },
    C_FLOWER_WAR_FIGHT: (player, { friendId, indexId, num, physical, type }, game) => {
      const owner = game.player(friendId);
      need(owner && takesPart(player), Code.nobody);
      const cart = farmFight(owner).carts[indexId];
      need(cart && !hasArrived(cart, game.now), Code.taken);
      const robberId = cart.otherId;
      const count = whole(num);
      if (type === CALL_BACK) callBack(player, owner, cart, count);
      else {
        need(count <= freeWorkers(player), Code.items);
        const send = { count, hasPower: physical === 1 };
        if (owner === player) sendToOwn(player, cart, send);
        else sendToRob(player, owner, indexId, cart, send);
      }
      showCart(owner, indexId, cart.otherId || robberId, player);
      return { info: boxOf(owner, indexId), physical: farmFight(player).power };
    },

    C_FLOWER_WAR_UPGRADE: (player, _, game) => {
      const state = farmFight(player);
      const next = game.tables.row('FlowerWar', state.level + 1);
      need(next, Code.spent);
      player.bag.pay(next.costItems);
      state.level++;
      countWork(player, TaskType.fightLevelled, 1);
      return { status: true };
    },
    C_FLOWER_WAR_RECRUIT: (player, _, game) => {
      const state = farmFight(player);
      const next = game.tables.row('FlowerWarRecruit', state.workers + 1);
      need(next && state.workers < (game.tables.row('FlowerWar', state.level)?.recruitLimit ?? 0), Code.spent);
      player.bag.pay(next.costItems);
      state.workers++;
      countWork(player, TaskType.recruited, 1);
      return { status: true };
    },
    C_FLOWER_WAR_BUY: (player, _, game) => {
      const today = farmFightToday(player);
      const row = game.tables.row('FlowerWarPhysical', today.bought + 1);
      need(row, Code.spent);
      player.bag.pay(row.costItems);
      player.bag.give(row.rewardItems);
      today.bought++;
      return { status: true };
    },
    C_FLOWER_WAR_REFRESH: (player, _, game) => {
      const today = farmFightToday(player);
      player.bag.pay(refreshPrice(otherSettings(game), today.refreshed));
      refreshField(player);
      today.refreshed++;
      return { boxList: boxesOf(player) };
    },

    C_FLOWER_WAR_FIGHT_LIST: (player, _, game) => {
      const enemy = listFields(game, enemiesOf(player));
      const reply = neighboursOf(player);
      return { ...reply, enemy, userList: [...reply.userList, ...usersOf(game, enemy.keys())] };
    },
    C_FLOWER_WAR_REFRESH_ADJACENT_LIST: (player, _, game) => {
      const state = farmFight(player);
      need(state.choiceUntil <= game.soon, Code.early);
      state.choiceUntil = game.now + LIST_PAUSE;
      return neighboursOf(player, true);
    },
    C_FLOWER_WAR_LOG: (player, _, game) => {
      const state = farmFight(player);
      state.hasNews = false;
      const list = state.log.filter(({ targetId }) => !targetId || game.player(targetId));
      const people = list.map(({ targetId }) => targetId);
      return { list, userList: usersOf(game, people) };
    },
    /** Whoever asks again, as an answer was lost, has it already. */
    C_FLOWER_WAR_REWARD: (player, { index }) => {
      need(index.length <= MOST_CLAIMS);
      const state = farmFight(player);
      const claimed = state.settlements.filter((one) => index.includes(one.key) && !isLost(one));
      state.settlements = state.settlements.filter((one) => !claimed.includes(one));
      const things = claimed.flatMap((one) => Object.entries(one.items));
      const items = readAmounts(things.map(([entityID, value]) => ({ entityID, value })));
      player.bag.give(items);
      return { index, items };
    },
  },

  items: {
    [POWER]: {
      add(player, amount) {
        farmFight(player).power += amount;
      },
    },
  },
  videos: {
    [VideoEnum.cartRefresh]: (player, _, game) => {
      const state = farmFight(player);
      need(state.videoUntil <= game.soon, Code.early);
      refreshField(player);
      state.videoUntil = game.now + otherSettings(game).videoCd * 1000;
    },
  },

  redDots(player) {
    if (!takesPart(player)) return [];
    const { settlements, hasNews } = farmFight(player);
    return [...(settlements.some((one) => !isLost(one)) ? [Dot.reward] : []), ...(hasNews ? [Dot.log] : [])];
  },
  /** His workers go home, and so do those who were after his carts. */
  leave(player, game) {
    const { carts, robbed } = farmFight(player);
    for (const [id, index] of Object.entries(robbed)) {
      const owner = game.player(Number(id));
      const cart = owner && farmFight(owner).carts[index];
      if (cart) callBack(player, owner, cart, cart.otherCount);
    }
    for (const { otherId } of Object.values(carts)) {
      const robber = game.player(otherId);
      if (robber) delete farmFight(robber).robbed[player.id];
    }
  },
  login(player) {
    if (takesPart(player)) for (const owner of fieldsAround(player)) settleField(owner);
  },
  tick(game) {
    for (const player of game.present) {
      for (const owner of takesPart(player) ? fieldsAround(player) : []) {
        if (isDue(owner)) game.act(owner.id, settleField);
      }
    }
  },
  habits: farmFightHabits,
});
