import { identity } from '../../server/game/areas/account';
import { wear } from '../../server/game/areas/decoration';
import { openPlots, plots } from '../../server/game/areas/plots';
import { keepRecord } from '../../server/game/areas/records';
import { setTask } from '../../server/game/areas/tasks';
import type { GameServer } from '../../server/game/gameServer';
import { donatedToday } from '../../server/game/guild/donations';
import { election } from '../../server/game/guild/growth';
import { about, members } from '../../server/game/guild/guild';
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

/**
 * Makes a new garden one that has been played for long, with something in every place that a screen shows. Answers what
 * the game refused.
 */
export function growGarden(game: GameServer, id: number, level: number): string[] {
  const refused: string[] = [];
  const tried = (what: string, work: () => unknown): void => {
    try {
      work();
    } catch (error) {
      const { code = '', message = String(error) } = error as { code?: number; message?: string };
      refused.push(`${what}: ${code} ${message}`);
    }
  };
  const act = (what: string, work: (player: Player) => unknown) => tried(what, () => game.act(id, work));
  const askAs = (other: number, name: string, request: object = {}) =>
    tried(name, () =>
      game.act(other, (player) => {
        const Message = (messages as unknown as Record<string, MessageClass>)[name];
        game.handlers.get(name)?.(player, new Message(request), game);
      }),
    );
  const ask = (name: string, request?: object) => askAs(id, name, request);
  const { tables } = game;

  // Whoever stops at a level that has a pack is offered it.
  for (const step of [Math.min(level, PACK_LEVEL), level]) {
    act('level', ({ bag }) => bag.add(Exp, Math.max(0, tables.row('UserLevel', step)!.exp - bag.exp)));
  }
  act('name', (player) => Object.assign(identity(player), { name: '花满溪', head: '3' }));
  // Something of everything, most in amounts as players have them.
  for (const { itemId, type } of tables.rows('Item')) {
    const isFrame = type === ItemKind.HeadFrame;
    if (itemId === Exp || type === ItemKind.Flower || (ONE_EACH.includes(type) && !isFrame)) continue;
    act(`item ${itemId}`, ({ bag }) => bag.add(itemId, AMOUNTS[itemId] ?? (isFrame ? 1 : 3 + ((itemId * 7) % 40))));
  }
  act('flowers', ({ bag }) => {
    // The newest are still to be bred.
    for (const [i, flower] of Object.values(bag.state.flowers).slice(0, -4).entries()) {
      Object.assign(flower, { status: 2, level: 1 + (i % 9), count: 20 + ((i * 13) % 60), seeds: (i * 5) % 12 });
    }
  });
  act('bunches', ({ bag }) => {
    for (const [i, { id }] of tables.rows('Ikebana').slice(0, 12).entries()) bag.addArrangements(id, 2 + i);
  });
  act('task', (player) => setTask(player, tables.rows('Training').at(-1)!.taskId));
  act('plots', openPlots);
  act('crops', (player) => {
    const kinds = Object.keys(player.bag.state.flowers).map(Number);
    for (const [i, plot] of Object.values(plots(player).byId).entries()) {
      if (i % 4 === 3) continue;
      const harvestTime = game.now + (i % 4 === 0 ? -1 : (i + 1) * 600_000);
      const itemId = kinds[i % (kinds.length - 4)];
      Object.assign(plot, { itemId, status: 1, harvests: 1, level: 1, harvestCount: 4, harvestTime });
    }
  });
  act('decorations', (player) => {
    const pieces = tables.rows('Toft').filter(({ unlockLv }) => unlockLv > 1 && unlockLv <= level * 0.6);
    for (const piece of pieces) player.bag.add(piece.id, 1);
    wear(
      player,
      pieces.map((piece) => piece.id),
    );
  });
  for (const { indexId } of tables.rows('Buildding')) ask('C_BUILDDING_UNLOCK', { indexId });

  const people = game.playerIds.filter((other) => other !== id).slice(0, 12);
  for (const other of people.slice(0, 10)) askAs(other, 'C_FRIEND_APPLY', { friendIds: [id] });
  // Some still wait for an answer.
  ask('C_FRIEND_DEAL', { type: 1, friendIds: people.slice(0, 7) });

  const guild = growGuild(game, id, people, { act, ask, askAs });
  const mine = Object.keys(game.player(id)!.bag.state.flowers).map(Number);
  act('store', (player) => {
    const { flowers } = guild.of(player)!.part('storage', (): { flowers: Record<number, number> } => ({ flowers: {} }));
    for (const flower of mine.slice(0, 9)) flowers[flower] = 12 + (flower % 40);
  });
  ask('C_TRADEITE_ONSHELF', { pos: 1, itemId: mine[3], num: 10, price: tables.row('Flower', mine[3])!.rdPrice });
  ask('C_FLOWER_WAR_V2');
  ask('C_FLOWER_WAR_FIGHT', { friendId: id, indexId: 1, num: 1 });
  ask('C_FLOWER_HALL_UNLOCK', { indexId: 1 });
  ask('C_FLOWER_HALL_SAVE', { list: new Map([1, 2, 3].map((place) => [place, mine[place + 3]])) });
  for (const quality of [1, 2, 3, 1, 2, 3, 1, 2]) ask('C_GILDING_VARIATION_OPEN', { type: 1, quality });
  act('magic flowers', (player) => {
    const { byId } = player.part('magicFlowers', (): { byId: Record<number, object> } => ({ byId: {} }));
    for (const [i, flower] of Object.values(byId).entries()) Object.assign(flower, { num: 6 + 5 * i });
  });
  act('limited tasks', (player) => {
    const id = tables.rows('LimitTask')[0]?.limitId;
    if (id)
      Object.assign(
        player.part('limitTask', () => ({})),
        { id, endTime: game.now + 1.5 * HOUR, done: {} },
      );
  });
  for (const i of [6, 7, 8]) ask('C_FLOWER_STAR_ACTIVATION', { itemId: mine[i], pos: 1 });
  act('challenge', (player) => {
    const day = new Date(game.now).setHours(0, 0, 0, 0);
    const order = { flowerId: mine[3], quantity: 4, asked: 3, isSecond: false, end: game.now + HOUR, day };
    const run = { ...order, deliveries: 3, gold: 120, exp: 36, isRewarded: false };
    Object.assign(
      player.part('challenge', () => ({})),
      { run },
    );
  });
  act('visitors', (player) => {
    for (const [i, other] of people.slice(0, 5).entries()) {
      const cost = Object.fromEntries(mine.slice(i, 2 * i + 1).map((flower) => [flower, 2 + i]));
      keepRecord(player, 'STEAL', game.player(other)!, { cost, itemType: i === 1 ? 1 : 0 });
    }
  });
  act('letters', (player) => {
    const items = [
      { entityID: Gold, value: 500 },
      { entityID: Water, value: 20 },
    ];
    const text = '今年的郁金香开得真好，送你一些水滴和金币，记得常来我家坐坐。';
    sendLetter(player, { title: '丰收的礼物', from: '兰奶奶', text, isWritten: true, items });
    const news = '本周的公会订单已经送到，大家一起加油！';
    sendLetter(player, { title: '公会通知', from: '晨露花园', text: news, isWritten: true });
  });
  return refused;
}

interface Hand {
  act(what: string, work: (player: Player) => unknown): void;
  ask(name: string, request?: object): void;
  askAs(other: number, name: string, request?: object): void;
}

/** A guild of his own, which some of the town have joined, with everything in use. */
function growGuild(game: GameServer, id: number, people: readonly number[], { act, ask, askAs }: Hand) {
  const own = (player: Player) => player.part('guild', (): { guildId?: number } => ({}));
  const of = (player: Player) => game.guild(own(player).guildId ?? 0);
  const grown = people.filter((other) => game.player(other)!.bag.level >= 12);
  ask('C_GUILD_LIST_V2');
  for (const other of grown) {
    const player = game.player(other)!;
    act('move', () => {
      const old = of(player);
      if (old) members(old).splice(0, members(old).length, ...members(old).filter(({ userId }) => userId !== other));
      Object.assign(own(player), { guildId: 0, free: 0, applied: {} });
      donatedToday(player).count = 0;
    });
  }
  ask('C_GUILD_CREATE', { name: `晨露花园${id % 10}` });
  act('guild', (player) => {
    const words = { notice: '早上好！今天也一起种花吧。', condition: '爱花就行，欢迎每一位新朋友。' };
    // It has been in the league before, so that it comes into the running season.
    const quality = Tier.bronze;
    Object.assign(about(of(player)!), { level: 4, money: 36_000, exp: 820, activity: 460, quality, ...words });
  });
  const { guildId } = own(game.player(id)!);
  for (const other of grown.slice(0, 6)) askAs(other, 'C_GUILD_APPLY', { guildId });
  act('election', (player) => {
    Object.assign(election(of(player)!), { ends: game.now + 20 * HOUR, candidates: grown.slice(1, 4) });
  });
  act('approval', (player) => Object.assign(about(of(player)!), { joinApprove: true }));
  for (const other of grown.slice(6)) askAs(other, 'C_GUILD_APPLY', { guildId });
  for (const [i, content] of CHAT.entries()) askAs(i === 3 ? id : grown[i], 'C_CHAT', { content });
  for (const [i, other] of grown.slice(0, 4).entries()) askAs(other, 'C_GUILD_DONATE', { indexId: 1 + (i % 2) });
  const mine = Object.keys(game.player(id)!.bag.state.flowers).map(Number);
  for (const i of [1, 2, 3, 4]) {
    ask('C_GUILD_UNLOCK_CELL', { cellId: i });
    if (i < 4) ask('C_GUILD_CELL_ON_SHELF', { cellId: i, itemId: mine[i], shelfCount: 10 * i });
    ask('C_GUILD_PLANT_UNLOCK', { indexId: i });
    if (i < 4) ask('C_GUILD_PLANT_REPLACE', { indexId: [i], itemId: mine[i + 4] });
    if (i < 4) ask('C_GUILD_SHARE_UNLOCK', { indexId: i });
    if (i < 3) ask('C_GUILD_SHARE_ON_SHELF', { indexId: i, itemId: mine[i + 2], num: 2 });
  }
  act('pots', (player) => {
    const { byId } = player.part('guildPots', (): { byId: Record<number, { itemId: number; time: number }> } => ({
      byId: {},
    }));
    for (const pot of Object.values(byId)) if (pot.itemId) pot.time -= 6 * HOUR;
  });
  return { of };
}
