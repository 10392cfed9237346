import { wear } from '../../server/game/areas/decoration';
import { openPlots, plots } from '../../server/game/areas/farm/plots';
import { pots } from '../../server/game/areas/guild/pots';
import { magicFlowers } from '../../server/game/areas/magic/flowers';
import { challenge } from '../../server/game/areas/orders/challenge';
import { identity } from '../../server/game/areas/player/account';
import { limitTask } from '../../server/game/areas/progression/limitTask';
import { setTask } from '../../server/game/areas/progression/tasks';
import { keepRecord } from '../../server/game/areas/social/records';
import { dayStart } from '../../server/game/days';
import type { GameServer } from '../../server/game/gameServer';
import { store } from '../../server/game/guild/buying';
import { donatedToday } from '../../server/game/guild/donations';
import { election } from '../../server/game/guild/growth';
import { about, members } from '../../server/game/guild/guild';
import { guildOf, membership } from '../../server/game/guild/membership';
import { sendLetter } from '../../server/game/letters';
import type { Player } from '../../server/game/player';
import { FixedItemId, ItemKind } from '../../src/core/config/ids';
import { type MessageClass, messages } from '../../src/core/net/messages';
import { Tier } from '../../src/game/guild/league/rules';

const HOUR = 3_600_000;
const { Gold, Diamond, Water, Exp } = FixedItemId;
const AMOUNTS: Record<number, number | undefined> = { [Gold]: 186_500, [Diamond]: 2350, [Water]: 60 };
const ONE_EACH: readonly number[] = [ItemKind.Seed, ItemKind.FlowerCard, ItemKind.Vase, ItemKind.HeadFrame];
const PACK_LEVEL = 35;
const CHAT = [
  '早呀，今天的花都浇了吗？',
  '我又种出一朵新花，开心！',
  '谁家的向日葵开啦？',
  '订单板上那朵花我正好有。',
  '谢谢大家昨天帮忙。',
];

/** Lets players of the town do things. What the game refuses is noted. */
class Hand {
  readonly refused: string[] = [];

  constructor(
    readonly game: GameServer,
    readonly id: number,
  ) {}

  act(what: string, work: (player: Player) => unknown, id = this.id): void {
    try {
      this.game.act(id, work);
    } catch (error) {
      const { code = '', message = String(error) } = error as { code?: number; message?: string };
      this.refused.push(`${what}: ${code} ${message}`);
    }
  }
  ask(name: string, request: object = {}, id = this.id): void {
    const Message = (messages as unknown as Record<string, MessageClass>)[name];
    this.act(name, (player) => this.game.handlers.get(name)?.(player, new Message(request), this.game), id);
  }
  /** The flowers he knows. */
  get flowers(): number[] {
    return Object.keys(this.game.player(this.id)!.bag.state.flowers).map(Number);
  }
}

/**
 * Makes a new garden one that has been played for long, with something in every place that a screen shows. Answers what
 * the game refused.
 */
export function growGarden(game: GameServer, id: number, level: number): string[] {
  const hand = new Hand(game, id);
  const people = game.playerIds.filter((other) => other !== id).slice(0, 12);
  fillBag(hand, level);
  growField(hand, level);
  for (const other of people.slice(0, 10)) hand.ask('C_FRIEND_APPLY', { friendIds: [id] }, other);
  // Some still wait for an answer.
  hand.ask('C_FRIEND_DEAL', { type: 1, friendIds: people.slice(0, 7) });
  growGuild(hand, people);
  useFlowers(hand);
  beginTasks(hand);
  fillLetterbox(hand, people);
  return hand.refused;
}

/** The same for somebody who has come as far and has nothing left: there, screens tell what is missing. */
export function emptyGarden(game: GameServer, id: number, level: number): string[] {
  const hand = new Hand(game, id);
  reachLevel(hand, level);
  hand.act('task', (player) => setTask(player, game.tables.rows('Training').at(-1)!.taskId));
  hand.act('bag', ({ bag }) => {
    for (const item of [Water, ...Object.keys(bag.state.items).map(Number)]) {
      if (item !== Exp) bag.add(item, -bag.count(item));
    }
  });
  return hand.refused;
}

function reachLevel(hand: Hand, level: number): void {
  const { tables } = hand.game;
  // Whoever stops at a level that has a pack is offered it.
  for (const step of [Math.min(level, PACK_LEVEL), level]) {
    hand.act('level', ({ bag }) => bag.add(Exp, Math.max(0, tables.row('UserLevel', step)!.exp - bag.exp)));
  }
}

function fillBag(hand: Hand, level: number): void {
  const { tables } = hand.game;
  reachLevel(hand, level);
  hand.act('name', (player) => Object.assign(identity(player), { name: '花满溪', head: '3' }));
  // Something of everything, most in amounts as players have them.
  for (const { itemId, type } of tables.rows('Item')) {
    const isFrame = type === ItemKind.HeadFrame;
    if (itemId === Exp || type === ItemKind.Flower || (ONE_EACH.includes(type) && !isFrame)) continue;
    hand.act(`item ${itemId}`, ({ bag }) =>
      bag.add(itemId, AMOUNTS[itemId] ?? (isFrame ? 1 : 3 + ((itemId * 7) % 40))),
    );
  }
  hand.act('flowers', ({ bag }) => {
    // The newest are still to be bred.
    for (const [i, flower] of Object.values(bag.state.flowers).slice(0, -4).entries()) {
      Object.assign(flower, { status: 2, level: 1 + (i % 9), count: 20 + ((i * 13) % 60), seeds: (i * 5) % 12 });
    }
  });
  hand.act('bunches', ({ bag }) => {
    for (const [i, { id }] of tables.rows('Ikebana').slice(0, 12).entries()) bag.addArrangements(id, 2 + i);
  });
}

function growField(hand: Hand, level: number): void {
  const { game } = hand;
  hand.act('task', (player) => setTask(player, game.tables.rows('Training').at(-1)!.taskId));
  hand.act('plots', openPlots);
  hand.act('crops', (player) => {
    const kinds = hand.flowers;
    for (const [i, plot] of Object.values(plots(player).byId).entries()) {
      if (i % 4 === 3) continue;
      const harvestTime = game.now + (i % 4 === 0 ? -1 : (i + 1) * 600_000);
      const itemId = kinds[i % (kinds.length - 4)];
      Object.assign(plot, { itemId, status: 1, harvests: 1, level: 1, harvestCount: 4, harvestTime });
    }
  });
  hand.act('decorations', (player) => {
    const pieces = game.tables.rows('Toft').filter(({ unlockLv }) => unlockLv > 1 && unlockLv <= level * 0.6);
    for (const piece of pieces) player.bag.add(piece.id, 1);
    wear(
      player,
      pieces.map((piece) => piece.id),
    );
  });
  for (const { indexId } of game.tables.rows('Buildding')) hand.ask('C_BUILDDING_UNLOCK', { indexId });
}

/** A guild of his own, which some of the town have joined, with everything in use. */
function growGuild(hand: Hand, people: readonly number[]): void {
  const { game, id } = hand;
  const grown = people.filter((other) => game.player(other)!.bag.level >= 12);
  hand.ask('C_GUILD_LIST_V2');
  for (const other of grown) {
    const leaveOld = (player: Player) => {
      const old = guildOf(player);
      if (old) members(old).splice(0, members(old).length, ...members(old).filter(({ userId }) => userId !== other));
      Object.assign(membership(player), { guildId: 0, free: 0, applied: {} });
      donatedToday(player).count = 0;
      player.bag.give({ [Gold]: 300, [Diamond]: 20 });
    };
    hand.act('move', leaveOld, other);
  }
  hand.ask('C_GUILD_CREATE', { name: `晨露花园${id % 10}` });
  hand.act('guild', (player) => {
    const words = { notice: '早上好！今天也一起种花吧。', condition: '爱花就行，欢迎每一位新朋友。' };
    // It has been in the league before, so that it comes into the running season.
    const quality = Tier.bronze;
    Object.assign(about(guildOf(player)!), { level: 4, money: 36_000, exp: 820, activity: 460, quality, ...words });
  });
  const { guildId } = membership(game.player(id)!);
  for (const other of grown.slice(0, 6)) hand.ask('C_GUILD_APPLY', { guildId }, other);
  hand.act('election', (player) => {
    Object.assign(election(guildOf(player)!), { ends: game.now + 20 * HOUR, candidates: grown.slice(1, 4) });
  });
  hand.act('approval', (player) => Object.assign(about(guildOf(player)!), { joinApprove: true }));
  for (const other of grown.slice(6)) hand.ask('C_GUILD_APPLY', { guildId }, other);
  for (const [i, content] of CHAT.entries()) hand.ask('C_CHAT', { content }, i === 3 ? id : grown[i]);
  for (const [i, other] of grown.slice(0, 4).entries()) hand.ask('C_GUILD_DONATE', { indexId: 1 + (i % 2) }, other);
  useGuild(hand);
}

function useGuild(hand: Hand): void {
  const mine = hand.flowers;
  for (const i of [1, 2, 3, 4]) {
    hand.ask('C_GUILD_UNLOCK_CELL', { cellId: i });
    hand.ask('C_GUILD_PLANT_UNLOCK', { indexId: i });
    if (i === 4) continue;
    hand.ask('C_GUILD_CELL_ON_SHELF', { cellId: i, itemId: mine[i], shelfCount: 10 * i });
    hand.ask('C_GUILD_PLANT_REPLACE', { indexId: [i], itemId: mine[i + 4] });
    hand.ask('C_GUILD_SHARE_UNLOCK', { indexId: i });
    if (i < 3) hand.ask('C_GUILD_SHARE_ON_SHELF', { indexId: i, itemId: mine[i + 2], num: 2 });
  }
  hand.act('pots', (player) => {
    for (const pot of Object.values(pots(player).byId)) if (pot.itemId) pot.time -= 6 * HOUR;
  });
  hand.act('store', (player) => {
    for (const flower of mine.slice(0, 9)) store(guildOf(player)!, flower, 12 + (flower % 40));
  });
}

/** Sells, shows and paints flowers. */
function useFlowers(hand: Hand): void {
  const mine = hand.flowers;
  const price = hand.game.tables.row('Flower', mine[3])!.rdPrice;
  hand.ask('C_TRADEITE_ONSHELF', { pos: 1, itemId: mine[3], num: 10, price });
  hand.ask('C_FLOWER_WAR_V2');
  hand.ask('C_FLOWER_WAR_FIGHT', { friendId: hand.id, indexId: 1, num: 1 });
  hand.ask('C_FLOWER_HALL_UNLOCK', { indexId: 1 });
  hand.ask('C_FLOWER_HALL_SAVE', { list: new Map([1, 2, 3].map((place) => [place, mine[place + 3]])) });
  for (const quality of [1, 2, 3, 1, 2, 3, 1, 2]) hand.ask('C_GILDING_VARIATION_OPEN', { type: 1, quality });
  hand.act('magic flowers', (player) => {
    for (const [i, flower] of Object.values(magicFlowers(player)).entries()) flower.num = 6 + 5 * i;
  });
  for (const i of [6, 7, 8]) hand.ask('C_FLOWER_STAR_ACTIVATION', { itemId: mine[i], pos: 1 });
}

function beginTasks(hand: Hand): void {
  const { now, tables } = hand.game;
  hand.act('limited tasks', (player) => {
    const id = tables.rows('LimitTask')[0]?.limitId;
    if (id) Object.assign(limitTask(player), { id, endTime: now + 1.5 * HOUR, done: {} });
  });
  hand.act('challenge', (player) => {
    const order = { flowerId: hand.flowers[3], quantity: 4, asked: 3, isSecond: false, end: now + HOUR };
    challenge(player).run = { ...order, day: dayStart(now), deliveries: 3, gold: 120, exp: 36, isRewarded: false };
  });
}

function fillLetterbox(hand: Hand, people: readonly number[]): void {
  hand.act('visitors', (player) => {
    for (const [i, other] of people.slice(0, 5).entries()) {
      const cost = Object.fromEntries(hand.flowers.slice(i, 2 * i + 1).map((flower) => [flower, 2 + i]));
      keepRecord(player, 'STEAL', hand.game.player(other)!, { cost, itemType: i === 1 ? 1 : 0 });
    }
  });
  hand.act('letters', (player) => {
    const items = [
      { entityID: Gold, value: 500 },
      { entityID: Water, value: 20 },
    ];
    const text = '今年的郁金香开得真好，送你一些水滴和金币，记得常来我家坐坐。';
    sendLetter(player, { title: '丰收的礼物', from: '兰奶奶', text, isWritten: true, items });
    const news = '本周的公会订单已经送到，大家一起加油！';
    sendLetter(player, { title: '公会通知', from: '晨露花园', text: news, isWritten: true });
  });
}
