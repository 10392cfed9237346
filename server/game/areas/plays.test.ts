import { describe, expect, it } from 'vitest';
import { diamond, gold, item } from '../../../content/tables/rows';
import { FixedItemId, ProfileType } from '../../../src/core/config/ids';
import type { ProfileInfo } from '../../../src/core/net/messages';
import { BareClient, TestGame } from '../../../test/bareClient';
import { privileges } from '../privileges';
import { Code } from '../refusal';
import { withTown } from '../town/town';
import { areas } from './all';

const { Gold, Diamond, Exp, Water, SpeedUp, VipDays } = FixedItemId;
const SNOW = 40011001;
const SNOW_SEED = 42011001;
const SNOW_CARD = 41011001;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const open = { startTime: 0, endTime: 4_102_416_000 };

/** What the client would read of the profile at its next login. */
function profileOf(game: TestGame, id: number): Record<number, string> {
  const { profileInfoList } = new BareClient(game, id).ask('C_GAME_INFO');
  return Object.fromEntries(profileInfoList.map(({ infoType, info }: ProfileInfo) => [infoType, info]));
}

describe('the field', () => {
  it('is planted, watered, harvested and planted again', () => {
    const game = new TestGame();
    const client = game.play(1001);
    const [plot] = client.ask('C_PLANT', { itemId: SNOW, decorIds: [1, 2] }).data;
    expect(plot).toMatchObject({ decorId: 1, itemId: SNOW, status: 0, harvestNum: 1, level: 1, stealInfo: '[]' });
    const { data } = client.ask('C_PLANT_WATER', { decorIds: [1, 2] });
    expect(data[0]).toMatchObject({ status: 1, harvestTime: game.now + 1000, harvestCount: 4 });
    expect(client.totals).toEqual({ [Water]: 98 });

    game.pass(1001);
    const crop = client.ask('C_PLANT_HARVEST_V2', { decorIds: [1, 2] });
    const seeds = crop.rewardItems.get(SNOW_SEED) ?? 0;
    expect([crop.rewardItems.get(SNOW), crop.rewardItems.get(Exp), crop.data[0].itemId]).toEqual([8, 4, 0]);
    expect(client.totals).toEqual({ [SNOW]: 8, [Exp]: 4, ...(seeds ? { [SNOW_SEED]: seeds } : {}) });
    expect(crop.plantRewardList.get(SNOW_SEED) ?? 0).toBe(Math.ceil(seeds / 2));
    client.ask('C_PLANT', { itemId: SNOW, decorIds: [1] });
  });

  it('grows several crops on a flower of a higher level, which can be sped up or cleared', () => {
    const game = new TestGame();
    const client = game.play(1001);
    client.change(({ bag }) => (bag.flower(SNOW)!.level = 4));
    client.ask('C_PLANT', { itemId: SNOW, decorIds: [1, 2, 3] });
    client.ask('C_PLANT_WATER', { decorIds: [1, 2, 3] });
    game.pass(2000);
    const [plot] = client.ask('C_PLANT_HARVEST_V2', { decorIds: [1, 2, 3] }).data;
    expect(plot).toMatchObject({ status: 2, harvestNum: 3, harvestTime: game.now + 11_000 });
    expect(client.refusal('C_PLANT_HARVEST_V2', { decorIds: [1] })).toBe(Code.early);

    // Due within a minute, it costs nothing.
    client.ask('C_PLANT_SPEEDUP', { decorIds: [1], isFree: true });
    client.ask('C_PLANT_MOVE', { decorIds: [2] });
    expect(client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] }).data[0].status).toBe(3);
    expect(client.player.bag.count(SpeedUp)).toBe(5);
    expect(client.refusal('C_PLANT_MOVE', { decorIds: [2] })).toBe(Code.taken);
  });

  it('takes speed-up items for what is not due soon', () => {
    const game = new TestGame();
    const client = game.play(1001);
    const rare = 40013021;
    client.change(({ bag }) => {
      bag.add(Exp, game.server.tables.row('UserLevel', 20)!.exp);
      Object.assign(bag.flower(rare)!, { status: 2, level: 2 });
    });
    client.ask('C_PLANT', { itemId: rare, decorIds: [1] });
    client.ask('C_PLANT_WATER', { decorIds: [1] });
    game.pass(2000);
    client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] });
    expect(client.refusal('C_PLANT_SPEEDUP', { decorIds: [1], isFree: true })).toBe(Code.early);
    client.ask('C_PLANT_SPEEDUP', { decorIds: [1] });
    expect(client.totals).toEqual({ [SpeedUp]: 4 });
    client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] });
  });

  it('refuses what the player has not reached', () => {
    const client = new TestGame().play(1001);
    client.change(({ bag }) => bag.take(Water, 98));
    const cases: [Parameters<BareClient['refusal']>[0], object, number][] = [
      ['C_PLANT', { itemId: SNOW, decorIds: [10] }, Code.locked],
      ['C_PLANT', { itemId: 40011004, decorIds: [1] }, Code.locked],
      ['C_PLANT', { itemId: SNOW, decorIds: [] }, Code.trouble],
      ['C_PLANT_UNLOCK', { decorId: 10 }, Code.level],
      ['C_PLANT_UNLOCK', { decorId: 1 }, Code.taken],
      ['C_PLANT_UNLOCK', { decorId: 61 }, Code.trouble],
      ['C_PLANT_WATER', { decorIds: [1] }, Code.taken],
      ['C_PLANT_STEAL_V2', { decorId: 1, friendId: 1001 }, Code.nobody],
    ];
    for (const [name, request, code] of cases) expect(client.refusal(name, request), name).toBe(code);
    client.ask('C_PLANT', { itemId: SNOW, decorIds: [1, 2, 3] });
    expect(client.refusal('C_PLANT_WATER', { decorIds: [1, 2, 3] })).toBe(Code.items);
  });

  it('gives its flowers to guests, as far as the owner keeps enough', () => {
    const game = new TestGame({}, { areas: withTown(areas) });
    game.pass(0);
    game.pass(2000);
    const client = game.play(1001);
    const garden = client.ask('C_VISIT_INIT', { friendId: 103 });
    expect(garden.profileInfoList.map(({ infoType }) => infoType)).toEqual([105, 106]);
    const plot = garden.plantList.find((one) => one.status && !one.variationId && one.harvestTime < game.now)!;
    const steal = { decorId: plot.decorId, friendId: 103 };
    expect(client.ask('C_PLANT_STEAL_V2', steal)).toMatchObject({ stealNum: 1, stealCount: 1 });
    expect(client.totals).toEqual({ [plot.itemId]: 1 });
    expect(client.refusal('C_PLANT_STEAL_V2', steal)).toBe(Code.taken);
    game.play(1002).ask('C_PLANT_STEAL_V2', steal);
    expect(game.play(1003).refusal('C_PLANT_STEAL_V2', steal)).toBe(Code.late);

    expect(client.ask('C_VISIT_INIT', { friendId: 1001 })).toMatchObject({ friendId: 1001, stealCount: 1 });
    game.pass(DAY);
    expect(client.ask('C_VISIT_INIT', { friendId: 1001 }).stealCount).toBe(0);
    expect(client.refusal('C_VISIT_INIT', { friendId: 5 })).toBe(Code.nobody);
  });

  it('gives for each rabbit that has come, up to the most of a day', () => {
    const game = new TestGame();
    const client = game.play(1001);
    const refused = () => client.refusal('C_MONSTER_REWARD', {});
    expect(refused()).toBe(Code.level);
    client.change(({ bag }) => (bag.state.level = 5));
    expect([refused(), refused()]).toEqual([0, Code.early]);
    // Some wait for the player, but not a whole day's.
    game.pass(120 * MINUTE);
    expect(Array.from({ length: 9 }, refused).filter(Boolean)).toEqual([Code.early, Code.early]);
    for (let i = 8; i < 50; i++) {
      game.pass(10 * MINUTE);
      client.ask('C_MONSTER_REWARD');
    }
    game.pass(10 * MINUTE);
    expect(refused()).toBe(Code.spent);
    expect(client.player.bag.count(Gold)).toBe(8000);
  });

  it('gets water by the clock', () => {
    const game = new TestGame();
    const client = game.play(1001);
    client.change(({ bag }) => bag.take(Water, 100));
    const [minutes, step] = game.server.tables.setting('Water').split(',').map(Number);
    game.pass((2 * minutes + 0.5) * MINUTE);
    expect(client.player.bag.water).toEqual({ amount: 2 * step, time: game.now - 0.5 * MINUTE });
    game.pass(DAY);
    expect(client.player.bag.count(Water)).toBe(100);
    // What has run up in the last night as a VIP isn't lost in the morning.
    client.change(({ bag }) => bag.add(VipDays, 1));
    game.pass(1.5 * DAY);
    expect(client.player.bag.count(Water)).toBe(150);
  });
});

it('a level brings its rewards, its flowers and its vases, in one push with the experience', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const amount = (id: number) => client.player.bag.count(id);
  const before = [Gold, Diamond, Water].map(amount);
  client.change(({ bag }) => bag.add(Exp, 63));
  game.pass(1000);
  expect(client.player.bag.level).toBe(3);
  expect([Gold, Diamond, Water].map(amount).every((now, i) => now > before[i])).toBe(true);
  expect(client.totals).toMatchObject({
    [Exp]: 63,
    [Gold]: amount(Gold),
    [Diamond]: amount(Diamond),
    [Water]: amount(Water),
    41011003: 1,
    40020002: 1,
  });
  expect(client.player.bag.flower(40011003)!.status).toBe(1);
});

it('arrangements are made, sold on a bed, and taken back in time', () => {
  const game = new TestGame();
  const client = game.play(1001);
  // One that takes its time to sell.
  const recipe = game.server.tables.rows('Ikebana').find(({ sellTime }) => sellTime === 300)!;
  const { id } = recipe;
  const { bag } = client.player;
  expect(client.refusal('C_IKEBANA_MAKE', { ikebanaId: id, count: 4 })).toBe(
    bag.count(recipe.vaseId) ? Code.items : Code.locked,
  );
  client.change(({ bag }) => {
    bag.add(recipe.vaseId, 1);
    bag.give(recipe.flowerCombinationId, 8);
  });
  client.ask('C_IKEBANA_MAKE', { ikebanaId: id, count: 8 });
  const sale = { indexId: 1, itemId: id, num: 4 };
  expect(client.refusal('C_FLOWERBED_ON_SHELF', { ...sale, num: 6 })).toBe(Code.trouble);
  const each = recipe.sellTime * 1000;
  expect(client.ask('C_FLOWERBED_ON_SHELF', sale).flowerbed!.harvestTime).toBe(game.now + 4 * each);
  expect(client.refusal('C_FLOWERBED_REWARD', { indexId: 1 })).toBe(Code.early);
  expect(client.refusal('C_FLOWERBED_OFF_SHELF', { indexId: 1 })).toBe(Code.early);
  game.pass(1.2 * each);
  const back = client.ask('C_FLOWERBED_OFF_SHELF', { indexId: 1 });
  expect([back.count, bag.state.arrangements]).toEqual([3, { [id]: 7 }]);

  client.ask('C_FLOWERBED_ON_SHELF', sale);
  game.pass(4 * each);
  const before = bag.count(Gold);
  const { gold: earned } = client.ask('C_FLOWERBED_REWARD', { indexId: 1 });
  expect(earned).toBeGreaterThanOrEqual(back.gold * 4);
  expect(client.totals).toEqual({ [Gold]: before + earned });
  // What is sold while a watched video doubles the price stays doubled, however late the gold is taken.
  client.change((player) => Object.assign(privileges(player), { videoBonus: game.now + 4 * each }));
  client.ask('C_FLOWERBED_ON_SHELF', { ...sale, num: 3 });
  game.pass(9 * each);
  expect(client.ask('C_FLOWERBED_REWARD', { indexId: 1 }).gold).toBeGreaterThan(earned);
  client.ask('C_FLOWERBED_UNLOCK', { indexId: 2 });
});

it('the account keeps name, looks, guide and bindings', () => {
  const game = new TestGame();
  const client = game.play(1001);
  const rename = (value: string) => client.refusal('C_USER_EDIT', { type: 1, value });
  const faulty = ['', '  ', '傻瓜花', '一二三四五六七八', '花\u2028花', '\u3164'];
  expect(faulty.map(rename)).toEqual(faulty.map(() => Code.name));
  expect([rename('小兰'), rename('阿兰')]).toEqual([0, Code.items]);
  client.change(({ bag }) => bag.add(Diamond, 100));
  expect([rename('阿兰'), client.player.bag.count(Diamond)]).toEqual([0, 50]);
  // Asked once more, because the answer was lost.
  expect([rename('阿兰'), client.player.bag.count(Diamond)]).toEqual([Code.sameName, 50]);
  expect(client.refusal('C_USER_EDIT', { type: 2, value: String(Gold) })).toBe(Code.locked);
  client.ask('C_USER_EDIT', { type: 3, value: '4' });
  for (const value of ['1_1', '1_2', '1_1']) client.ask('C_GUIDE', { value });

  const bind = { type: 'wx', platformId: 'p', info: '{"uname":"Lan"}' };
  expect(client.refusal('C_GAME_BIND_REWARD', { type: 'wx' })).toBe(Code.locked);
  client.ask('C_GAME_BIND', bind);
  expect(client.refusal('C_GAME_BIND', { ...bind, type: 'ios' })).toBe(Code.taken);
  client.ask('C_GAME_BIND_REWARD', { type: 'wx' });
  expect(client.refusal('C_GAME_BIND_REWARD', { type: 'wx' })).toBe(Code.taken);
  expect(client.ask('C_UPDATE_WECHAT_DATA')).toMatchObject({ name: 'Lan', headImg: '4' });
  expect(client.refusal('C_UPDATE_WECHAT_DATA', {})).toBe(Code.early);
  const comeAs = (name: string, headImg: string) => {
    const player = game.play(1001);
    player.ask('C_USER_UPDATE', { name, headImg, sex: 2 });
    const { userInfo } = player.ask('C_GAME_INFO');
    return [userInfo!.name, userInfo!.headImg, userInfo!.sex];
  };
  expect(comeAs('兰兰', 'javascript:x')).toEqual(['兰兰', '4', 2]);
  expect(comeAs('\u200b', 'https://elsewhere.example/qlogo.cn/1')).toEqual(['兰兰', '4', 2]);
  expect(comeAs('\u202e花', 'https://qlogo.cn@elsewhere.example/1')).toEqual(['兰兰', '4', 2]);
  expect(comeAs('小兰', 'https://wx.qlogo.cn/1')).toEqual(['小兰', 'https://wx.qlogo.cn/1', 2]);
  expect(profileOf(game, 1001)).toMatchObject({
    [ProfileType.USER_INFO_TYPE_GUIDE]: '["1_2","1_1"]',
    [ProfileType.USER_INFO_TYPE_BIND_STATUS]: '{"wx":2}',
    [ProfileType.USER_INFO_TYPE_EDIT_NAME]: '1',
  });
});

it('decorations, buildings and characters open by level and price', () => {
  const desk = 30010105;
  const pieces = [30010101, 30010102, 30010103, desk];
  const fromShop = { from: 1, groupId: 2, bonanza: 40, costItems: [gold(400)] };
  const game = new TestGame({ Toft: pieces.map((id) => ({ id, type: id % 100, ...fromShop })) });
  const client = game.play(1001);
  expect(client.refusal('C_TOFT_REPLACE', { itemIds: [desk] })).toBe(Code.locked);
  expect(client.refusal('C_TOFT_BUY', { itemIds: pieces })).toBe(Code.items);
  expect(client.refusal('C_BUILDDING_UNLOCK', { indexId: 9 })).toBe(Code.level);
  expect(client.refusal('C_GAME_UNLOCK_NPC', { npc: 'npc_10' })).toBe(Code.level);
  client.change(({ bag }) => {
    bag.add(Exp, game.server.tables.row('UserLevel', 14)!.exp);
    bag.add(Gold, 100_000);
  });
  client.ask('C_TOFT_BUY', { itemIds: pieces });
  expect(client.refusal('C_TOFT_BUY', { itemIds: [desk] })).toBe(Code.taken);
  client.ask('C_TOFT_REPLACE', { itemIds: [desk, 30010001] });
  client.ask('C_TOFT_REWARD', { indexId: 1 });
  expect([1, 2].map((indexId) => client.refusal('C_TOFT_REWARD', { indexId }))).toEqual([Code.taken, Code.locked]);
  client.ask('C_BUILDDING_UNLOCK', { indexId: 9 });
  client.ask('C_GAME_UNLOCK_NPC', { npc: 'npc_10' });
  expect(profileOf(game, 1001)).toMatchObject({
    105: '160',
    106: '{"1":30010001,"5":30010105}',
    120: '[1]',
    128: '[9]',
    134: '["npc_10"]',
  });
});

it('the book rewards and raises flowers', () => {
  const game = new TestGame({ FlowerTreasureGuide: [{ indexId: 1, level: 1, rewardItems: [diamond(5)] }] });
  const client = game.play(1001);
  const { bag } = client.player;
  const reward = (type: number, itemId: number) => client.refusal('C_VASE_FLOWER_SPECTRUM_REWARD', { type, itemId });
  const vase = 40020001;
  expect([reward(2, SNOW), reward(2, SNOW), reward(2, 40011003)]).toEqual([0, Code.taken, Code.locked]);
  expect([reward(1, vase), reward(3, vase * 10 + 1), reward(4, vase)]).toEqual([0, Code.locked, 0]);
  const { flowerIds } = game.server.tables.row('FlowerVase', vase)!;
  client.change(({ bag }) => {
    for (const id of flowerIds) {
      if (!bag.flower(id)) bag.add(id + 1_000_000, 1);
      bag.flower(id)!.status = 2;
    }
  });
  expect([reward(4, vase), reward(4, vase)]).toEqual([0, Code.taken]);
  expect(new Set(client.ask('C_VASE_FLOWER_SPECTRUM').list)).toEqual(new Set([vase, ...flowerIds, vase * 10 + 1]));

  expect(client.refusal('C_FLOWER_UPGRADE', { itemId: SNOW })).toBe(Code.items);
  client.change(({ bag }) => bag.add(SNOW_SEED, 7));
  expect(client.ask('C_FLOWER_UPGRADE', { itemId: SNOW })).toEqual({ status: true, itemId: SNOW });
  expect([bag.flower(SNOW)!.level, bag.count(SNOW_SEED)]).toEqual([2, 2]);
  const treasure = () => client.refusal('C_FLOWER_TREASURE_REWARD', { type: 1, indexId: 1 });
  expect([treasure(), treasure()]).toEqual([0, Code.taken]);
});

it('gives a garden what is new at the levels that it has behind it', () => {
  const [lilyCard, jug] = [41011007, 40020003];
  const game = new TestGame();
  const client = game.play(1001);
  client.change(({ bag }) => {
    bag.add(Exp, game.server.tables.row('UserLevel', 6)!.exp);
    delete bag.state.flowers[40011007];
    bag.state.vases = bag.state.vases.slice(0, 1);
  });
  const { bag } = game.play(1001).player;
  expect([lilyCard, jug].map((id) => bag.count(id))).toEqual([1, 1]);
});

describe('commerce', () => {
  const shopRow = { costItems: [diamond(2)], rewardItems: [gold(10)], limit: 5, limitType: 1 };
  const rows = {
    VipShop: [
      { id: 1, ...shopRow },
      { id: 2, ...shopRow, limit: -1 },
    ],
    ExchangeShop: [
      { id: 1, activityId: 9, ...shopRow, ...open },
      { id: 2, activityId: 9, ...shopRow, rewardItems: [item(SNOW_CARD, 1)], ...open },
      { id: 3, activityId: 9, ...shopRow, startTime: 0, endTime: 5 },
    ],
    Fund: [1, 2, 30].map((level, i) => ({ id: i + 1, type: 1, level, rewardItems: [gold(5)] })),
    TourGift: [
      {
        tourId: 1,
        flowerId: [SNOW, 40011002, 40011003],
        rewardItems1: [gold(1)],
        rewardItems2: [item(SNOW_CARD, 1)],
        replaceReward: [diamond(7)],
        ...open,
      },
    ],
    TimeLimitedTriggerGift: [
      { goodId: 51, type: 9, index: 1, timeLimit: 60 },
      { goodId: 52, type: 9, index: 2, timeLimit: 60 },
    ],
    Video: [
      { videoId: 10001, limit: 2, freshTime: 1, rewardItems: '600' },
      { videoId: 10004, limit: 1, freshTime: 2, rewardItems: '{"11000001":30}' },
      { videoId: 10007, limit: 9, freshTime: 1 },
      { videoId: 10017, limit: 9, freshTime: 1 },
    ],
  };

  it('sells to VIPs within the limits of the day', () => {
    const game = new TestGame(rows);
    const client = game.play(1001);
    const buy = (indexId: number, num: number) => client.refusal('C_VIP_SHOP_BUY', { indexId, num });
    const { specialDayId } = client.ask('C_VIP_SHOP_INFO');
    expect([buy(1, 1), client.refusal('C_VIP_REWARD', {})]).toEqual([Code.locked, Code.locked]);
    // A full well doesn't run over into the larger one.
    const water = client.player.bag.count(Water);
    game.pass(60 * MINUTE);
    client.change(({ bag }) => bag.add(VipDays, 2));
    expect(client.player.bag.count(Water)).toBe(water);
    expect([buy(1, 3), buy(1, 3)]).toEqual([0, Code.spent]);
    expect([buy(1, -1), buy(1, 0)]).toEqual([Code.trouble, Code.trouble]);
    expect([buy(2, 12), buy(2, 1000), buy(specialDayId, 1)]).toEqual([0, Code.items, 0]);
    const info = client.ask('C_VIP_SHOP_INFO');
    expect(Object.fromEntries(info.buyList)).toEqual({ 1: 3, 2: 12, [specialDayId]: 1 });
    client.ask('C_VIP_REWARD');
    expect(client.refusal('C_VIP_REWARD', {})).toBe(Code.taken);
    game.pass(DAY);
    client.ask('C_VIP_REWARD');
    expect(buy(1, 5)).toBe(0);
    game.pass(2 * DAY);
    expect(buy(2, 1)).toBe(Code.locked);
  });

  it('exchanges the things of an event', () => {
    const game = new TestGame(rows);
    const client = game.play(1001);
    const exchange = (indexId: number, num: number, activityId = 9) =>
      client.refusal('C_EXCHANGE', { activityId, indexId, num });
    expect([exchange(1, 2), exchange(1, 4), exchange(1, 1, 8)]).toEqual([0, Code.spent, Code.trouble]);
    expect([exchange(2, 1), exchange(3, 1)]).toEqual([Code.taken, Code.over]);
    expect(client.totals).toMatchObject({ [Diamond]: 46, [Gold]: 520 });
    expect([...client.ask('C_EXCHANGE_INFO', { activityId: 9 }).list]).toEqual([[1, 2]]);
  });

  it('rewards the fund and the sets, and offers gifts for a time', () => {
    const game = new TestGame(rows);
    const client = game.play(1001);
    const { bag } = client.player;
    expect(client.refusal('C_FUND_REWARD', { type: 1 })).toBe(Code.locked);
    client.change(({ bag }) => bag.add(60010004, 1));
    expect(client.ask('C_FUND_REWARD', { type: 1 }).ids).toEqual([1]);
    expect(client.refusal('C_FUND_REWARD', { type: 1 })).toBe(Code.taken);

    const tour = (indexId: number) => client.refusal('C_TOUR_GIFT_REWARD', { tourId: 1, indexId });
    expect([tour(1), tour(1), tour(2)]).toEqual([0, Code.taken, Code.locked]);
    client.change(({ bag }) => bag.add(41011003, 1));
    expect([tour(2), bag.count(Diamond)]).toEqual([0, 57]);
    expect(client.ask('C_TOUR_GIFT').tourGiftList).toEqual([{ tourId: 1, status1: 1, status2: 1 }]);

    const offer = () => client.ask('C_TIME_LIMITED_TRIGGER_GIFT', { type: 9 }).giftId;
    const first = [offer(), offer()];
    game.pass(MINUTE);
    expect([...first, offer()]).toEqual([51, 51, 52]);
  });

  it('rewards videos, and sets right what the client took too early', () => {
    const game = new TestGame(rows);
    const client = game.play(1001);
    const watch = (videoId: number, more = {}) => client.refusal('C_VIDEO_REWARD', { videoId, ...more });
    expect([watch(10004), watch(10004), watch(10001), watch(99)]).toEqual([0, Code.spent, 0, Code.trouble]);
    expect(client.totals).toEqual({ [Gold]: 530 });
    expect([SNOW, SNOW].map((id) => watch(10017, { param: String(id) }))).toEqual([0, Code.taken]);
    client.change(({ bag }) => (bag.flower(SNOW)!.level = 4));
    client.ask('C_PLANT', { itemId: SNOW, decorIds: [1] });
    client.ask('C_PLANT_WATER', { decorIds: [1] });
    game.pass(2000);
    client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] });
    watch(10007, { decorIds: [1] });
    client.ask('C_PLANT_HARVEST_V2', { decorIds: [1] });

    const counts = () => {
      const { videoList, hourVideoList, shareList } = new BareClient(game, 1001).ask('C_GAME_INFO');
      return [videoList.get(10001), hourVideoList.get(10004), shareList];
    };
    expect(counts()).toEqual([1, 1, [SNOW]]);
    game.pass(DAY / 2 + MINUTE);
    expect(counts()).toEqual([undefined, 1, [SNOW]]);
    game.pass(DAY / 4);
    expect(counts()).toEqual([undefined, undefined, [SNOW]]);
  });
});
