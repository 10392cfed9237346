import { ActAndFunType, ItemKind, VideoEnum, VideoReset } from '../../src/core/config/ids';
import { ToftType } from '../../src/core/config/mapIds';
import { ModuleId } from '../../src/core/ui/screen/moduleId';
import { From } from '../../src/game/decoration/rules';
import { CARD_SHOP } from './cards';
import { levelOf, wayOf } from './functions';
import { diamond, gold, itemMap, items, type Rows, texts } from './rows';

const { Cultivate, Bag, Order_Flower, Shop_Show, Happy_Game, Order_Shop, Guild, Friend_Shop, Tree } = ActAndFunType;
const { CARD, Dress_Gift } = ActAndFunType;

/** Twelve places of the shop, from floor tile to wall, in two suits. The first suit is there from the start. */
const PLACES = [
  [
    ['地砖', '下雨天踩上去，也是暖的。'],
    ['橱柜', '最下面一格，藏着饼干。'],
    ['茶具', '泡什么茶，都有花香。'],
    ['沙发', '坐下去，就不想起来了。'],
    ['书桌', '抽屉里，压着一朵干花。'],
    ['百宝箱', '钥匙早就丢了，幸好从来不锁。'],
    ['花架', '每天换一盆，从不重样。'],
    ['插花台', '桌角的划痕，是学徒留下的。'],
    ['石径', '石头缝里，偶尔长出小雏菊。'],
    ['地毯', '小兔最喜欢在上面打滚。'],
    ['栏杆', '牵牛花爬了三年，终于到顶了。'],
    ['围墙', '不高，刚好看得见里面的花。'],
  ],
  [
    ['贝纹地砖', '月亮出来时，一格一格地亮。'],
    ['珍珠橱柜', '打开门，有一点点海的味道。'],
    ['月光茶具', '倒进去的茶，会映出月亮。'],
    ['云朵沙发', '坐着坐着，就做起梦来。'],
    ['星砂书桌', '在上面写信，字会闪光。'],
    ['潮汐宝箱', '贴近听，里面有海浪声。'],
    ['弯月花架', '花挂在月牙上，像在荡秋千。'],
    ['贝壳花台', '小螃蟹来看过，说很像家。'],
    ['银沙小径', '走过以后，脚印会发光。'],
    ['紫罗地毯', '软得像刚摘下的花瓣。'],
    ['白玉栏杆', '靠一会儿，夏天也凉凉的。'],
    ['拱月围墙', '从这里看过去，月亮总是圆的。'],
  ],
];

/** The tiles of the map where they stand, which the player is shown when he picks a place. */
const TILES = [
  [54, 69],
  [52, 65],
  [57, 66],
  [57, 64],
  [52, 74],
  [50, 66],
  [60, 72],
  [50, 71],
  [60, 69],
  [54, 69],
  [57, 75],
  [50, 65],
];
const FIRST_PIECE = 5;
/** These pieces cost diamonds. */
const PRECIOUS = [5, 9];

/** These pieces of the second suit aren't sold in the shop. */
const elsewhere: Record<number, object | undefined> = {
  1: { from: From.feature, funId: CARD, wayId: CARD_SHOP, fromDes: 'toftSource_cards', costItems: [] },
  9: {
    from: From.giftPack,
    funId: Dress_Gift,
    wayId: wayOf(Dress_Gift),
    fromDes: 'toftSource_gift',
    costItems: [],
  },
};

const toftId = (suit: number, place: number) => ItemKind.Dress * 10_000 + suit * 100 + place + 1;

const decorations = PLACES.flatMap((pieces, suit) =>
  pieces.map(([name, about], place) => ({ id: toftId(suit, place), suit, place, name, about })),
);

const shop: Rows = {
  Toft: decorations.map(({ id, suit, place }) => ({
    id,
    type: place + 1,
    tileName: String(id),
    desc: `D${id}`,
    // Each level brings two pieces.
    unlockLv: suit && FIRST_PIECE + (place >> 1),
    posX: TILES[place][0],
    posY: TILES[place][1],
    groupId: suit + 1,
    from: From.shop,
    fromDes: suit === 0 ? 'toftSource_start' : 'toftSource_shop',
    costItems: suit === 0 ? [] : [PRECIOUS.includes(place) ? diamond(60) : gold(3000 + place * 3500)],
    // What a garden has from the start doesn't count.
    bonanza: suit ? 10 + suit * 30 : 0,
    ...(suit === 1 && elsewhere[place]),
  })),
  ToftGroup: [
    { groupId: 1, name: 'toftGroup_1', icon: 'suit_1', decs: 'toftGroupDes_1' },
    { groupId: 2, name: 'toftGroup_2', icon: 'suit_2', decs: 'toftGroupDes_2' },
  ],
  ToftGroupReward: [
    { indexId: 1, groupId: 2, target: 4, rewardItems: [diamond(20)] },
    { indexId: 2, groupId: 2, target: 8, rewardItems: [diamond(40)] },
    { indexId: 3, groupId: 2, target: 12, rewardItems: [diamond(100)] },
  ],
  Flowerbed: [0, 500, 1500, 4000, 9000, 20000].map((cost, i) => ({
    id: i + 1,
    costItems: cost ? [gold(cost)] : [],
    maxNum: 5 + i,
  })),
  // Another suit is worth 480 points. What a level brings is seen at once: 43 coins become 47.
  BonanzaLevel: [0, 40, 80, 160, 240, 320, 400, 480].map((minNum, i, all) => ({
    level: i + 1,
    minNum,
    maxNum: (all[i + 1] ?? 10_000) - 1,
    // More on a flower bed, better prices, more experience, quicker sales.
    type: i ? [1, 2, 4, 5][i % 4] : 0,
    param: i ? (i % 4 ? 10 : 2) : 0,
  })),
};

const FIRST_FIELD = 9;

const field: Rows = {
  // The first field is free. Then nearly every level opens another plot, and each is something to save for.
  FarmUnlock: Array.from({ length: 60 }, (_, i) => {
    const bought = Math.max(0, i - FIRST_FIELD + 1);
    return {
      indexId: i + 1,
      unlockLv: bought ? Math.max(Math.floor(((bought + 2) * 2) / 3), Math.ceil((bought * 5) / 3) - 29) : 1,
      costItems: bought ? [gold(Math.min(10 * bought ** 3, 1000 * bought))] : [],
    };
  }),
  // A rabbit brings as much as an order when the first ones come.
  Monster: [{ monsterId: 1, rewardId: 11000001, rewardNum: 150, limit: 50 }],
  // Twice the reward for a rabbit; everything that grows is ripe.
  Video: [
    { videoId: VideoEnum.moreForRabbit, limit: 10, freshTime: VideoReset.Midnight, rewardItems: itemMap(gold(1000)) },
    { videoId: VideoEnum.ripeNow, limit: 5, freshTime: VideoReset.Midnight },
  ],
};

/** Whose padlocks hang in the garden: when they go, and what they say until then. */
const PADLOCKS: [house: number, funId: number, level: number, words: string, moduleId?: number][] = [
  [ToftType.BUILDING_CULITVATE, Cultivate, 2, '培育屋在{0}级开放', ModuleId.CultivateModule],
  [ToftType.BUILDING_STORAGE, Bag, 1, '仓库正在整理', ModuleId.BagModule],
  [ToftType.BUILDING_ORDER, Order_Flower, 1, '订单屋正在准备'],
  [ToftType.BUILDING_SHOP, Shop_Show, 3, '花店在{0}级开张'],
  [ToftType.BUILDING_HAPPY, Happy_Game, 9, '欢乐园在{0}级开放', ModuleId.HappyGameModule],
  [ToftType.BUILDING_TRAIN, Order_Shop, 8, '花市车站在{0}级通车'],
  [ToftType.BUILDING_GUILD, Guild, 12, '公会在{0}级开放', ModuleId.GuildModule],
  [ToftType.BUILDING_TRADE, Friend_Shop, 10, '交易摊位在{0}级开放'],
  // Awake at last, it tells what it wishes for.
  [ToftType.BUILDING_TREE, Tree, 14, '许愿树在{0}级苏醒', ModuleId.VishTreeTaskModule],
];

const buildings: Rows = {
  Buildding: PADLOCKS.map(([indexId, funId, unlockLevel, , moduleId = 0]) => ({
    indexId,
    funId,
    unlockLevel,
    moduleId,
    type: 0,
    buildNo: indexId,
    des: `building_${indexId}`,
  })),
  ...texts(
    Object.fromEntries(PADLOCKS.map(([id, , level, words]) => [`building_${id}`, words.replace('{0}', `${level}`)])),
  ),
};

/** Who walks and works in the garden. `level` is when a character can be won over; the others are there at once. */
const PEOPLE: [id: string, name: string, about: string, level?: number][] = [
  ['npc_01', '兰奶奶', '每天来挑一束花，送给老伴。'],
  ['npc_02', '小棠', '带着卷轴的客人，总有急事相求。'],
  ['npc_03', '阿明', '花店对面的邮差。'],
  ['npc_04', '小羊', '爱笑的学徒，见谁都打招呼。'],
  ['npc_05', '花婶', '村里最会做花茶的人。'],
  ['npc_06', '林林', '为了看花，坐了一天火车。'],
  ['npc_07', '桃桃', '气球从不离手。'],
  ['npc_08', '陆博士', '研究花的颜色从哪里来。', 16],
  ['npc_09', '老潘', '订单桌后面的大忙人。'],
  ['npc_10', '小禾', '收银又快又准，还会插花。', 3],
  ['npc_11', '阿芸', '提着篮子卖花的姑娘。'],
  ['npc_12', '鹿先生', '收藏一切与花有关的东西。'],
  ['npc_13', '老白', '花店的装饰都出自他手。'],
  ['npc_14', '阿舟', '端午划龙舟，平时看湖。'],
  ['npc_15', '麦叔', '天不亮就起来烤面包，走到哪里香到哪里。'],
  ['npc_16', '小画', '想把全村的花都画一遍。'],
  ['npc_17', '圆圆', '走到哪里，书就看到哪里。'],
  ['npc_18', '小熊', '说自己是真的熊，请别拆穿。'],
  ['npc_19', '石爷爷', '村口那棵大树，是他小时候种的。'],
  ['npc_20', '周叔', '每天被小狗豆包牵着散步。'],
  ['npc_21', '卷卷', '头发里住过一只小鸟。'],
  ['npc_22', '伞姐姐', '怕晒，又舍不得不来看花。'],
  ['npc_23', '小雨', '天天穿着雨衣，等一场雨。'],
  ['npc_24', '丸子', '风车转，她也跟着转。'],
  ['npc_25', '梅婆婆', '篮子里总有给小朋友的糖。'],
];
const AT_WORK = ['npc_02', 'npc_08', 'npc_09', 'npc_10', 'npc_11', 'npc_12', 'npc_13', 'npc_14'];
/** Customers and walkers: so many that nobody has to be in two places. */
const VISITORS = PEOPLE.map(([id]) => id).filter((id) => !AT_WORK.includes(id));

const talk = (desId: string[]) => ({
  showDes: 1,
  desXPos: 20,
  desYPos: -228,
  desId,
  desLoopTime: 15_000,
  desTime: 4000,
});
const walker = (id: number, models: string[], more = {}) => ({
  id,
  npcType: 1,
  stayTime: 3000,
  randomModels: JSON.stringify(models),
  guideModel: models[0],
  ...more,
});
/** Stands at its place: a building, or a character at work. */
const standing = (id: number, funType: number, model = '0', more = {}) => ({
  id,
  funType,
  npcType: 2,
  effectId: model,
  idle2: model === '0' ? '' : 'idle',
  ...more,
});

const people: Rows = {
  Npc: [
    walker(3000, VISITORS),
    walker(3007, ['npc_12'], talk(['talk_collector'])),
    walker(3009, VISITORS),
    walker(3021, VISITORS),
    walker(3023, ['npc_02']),
    standing(3001, 1, 'npc_09', { randomModels: JSON.stringify(VISITORS), guideModel: 'npc_01', stayTime: 3000 }),
    standing(3002, 2),
    standing(3003, 3),
    standing(3004, 4),
    standing(3006, 6, 'npc_11'),
    ...[3008, 3015, 3016, 3017].map((id, stage) => standing(id, 8, `wishTree${stage + 1}`)),
    standing(3010, 10),
    standing(3011, 11),
    standing(3012, 12, 'npc_13'),
    standing(3013, 13),
    standing(3014, 14),
    standing(3018, 15, 'npc_10', talk(['talk_cashier1', 'talk_cashier2', 'talk_cashier3'])),
    standing(3019, 16, 'npc_08'),
    standing(3020, 17),
    standing(3022, 18),
    // So the table that it speaks of stays in view.
    standing(3101, 101, '0', { ...talk(['talk_order1', 'talk_order2']), desXPos: -100 }),
    standing(3102, 102, '0', talk(['talk_later'])),
    standing(3103, 103),
    standing(3104, 104, '0', talk(['talk_magic'])),
    standing(3105, 105),
    standing(3106, 106, 'npc_14', { randomModels: '["npc_14"]' }),
  ],
  NpcDes: PEOPLE.map(([id, , , level]) => ({
    id,
    npcName: `name_${id}`,
    npcDes: `about_${id}`,
    needUnlock: level ? 1 : 0,
    level: level ?? 1,
    needNpc: '-1',
  })),
};

/** Roads of the map as tiles, by type: see the road lists of the garden. */
const ROADS: [type: number, index: number, ...tiles: number[]][] = [
  [1, 0, 8, 41, 37, 61, 41, 74, 43, 84, 58, 83, 65, 90, 77, 94, 102, 109],
  [1, 1, 89, 44, 90, 62, 77, 62, 77, 77, 64, 77, 62, 69, 64, 59, 50, 38, 42, 10],
  [1, 2, 26, 87, 42, 84, 60, 84, 64, 66, 54, 59, 36, 56, 8, 41],
  [1, 3, 102, 109, 90, 94, 98, 88, 90, 80, 96, 74, 90, 69, 90, 54, 72, 53, 66, 42, 42, 10],
  [1, 4, 42, 10, 50, 38, 36, 52, 38, 64, 42, 80, 43, 94, 52, 98, 64, 98, 64, 84, 77, 84, 89, 44],
  // Customers of the shop: already there, coming, leaving. They wait beside the shop's padlock.
  [2, 0, 58, 68, 58, 67],
  [2, 1, 56, 69, 56, 68],
  [2, 2, 54, 70, 52, 70],
  [3, 0, 89, 44, 58, 67],
  [3, 1, 8, 41, 56, 68],
  [3, 2, 102, 109, 52, 70],
  [4, 0, 58, 67, 62, 69, 42, 10],
  [4, 1, 56, 68, 62, 69, 26, 87],
  [4, 2, 52, 70, 62, 69, 89, 44],
  [5, 0, 64, 88, 64, 96, 56, 98, 44, 95, 43, 84, 56, 84], // collector
  [6, 0, 62, 71, 60, 91, 71, 97, 86, 47, 92, 84, 46, 86, 52, 55, 93, 62], // rabbit holes
  // The queue at the order desk, and where it leaves.
  [7, 0, 8, 41, 38, 58, 42, 58],
  [8, 0, 8, 41, 40, 58],
  [9, 0, 8, 41, 38, 58],
  [10, 0, 8, 41, 42, 10, 26, 87],
  [11, 0, 107, 56, 107, 83, 107, 112], // train
  [12, 0, 66, 93, 78, 93, 88, 93, 74, 93], // visitor with the scroll
  [13, 0, 50, 59, 62, 59],
  [13, 1, 64, 62, 64, 76],
  [14, 0, 64, 102, 64, 98, 52, 98, 44, 95, 52, 98, 64, 97], // guest of the dragon boat
];

export const gardenRows: Rows[] = [
  items(
    decorations.map(({ id, suit, name, about }) => ({
      itemId: id,
      name,
      about,
      type: ItemKind.Dress,
      quality: 1 + suit * 2,
    })),
  ),
  shop,
  field,
  buildings,
  people,
  { Route: ROADS.map(([type, index, ...tiles], i) => ({ id: i + 1, type, index, paths: JSON.stringify(tiles) })) },
  texts({
    ...Object.fromEntries(
      PEOPLE.flatMap(([id, name, about]) => [
        [`name_${id}`, name],
        [`about_${id}`, about],
      ]),
    ),
    toftSource_start: '花店开张时就有',
    toftSource_shop: '在装饰商店购买',
    toftSource_cards: `花牌商店${levelOf(ActAndFunType.CARD)}级起`,
    toftSource_gift: '随装饰礼包开售',
    toftGroup_1: '木趣田园',
    toftGroup_2: '月光茶会',
    toftGroupDes_1: '暖暖的木头，像外婆家的院子。',
    toftGroupDes_2: '珍珠白的桌椅，请月亮一起喝茶。',
    talk_cashier1: '欢迎光临，慢慢看！',
    talk_cashier2: '花束摆上花架，过一会儿就有人来买。',
    talk_cashier3: '收到的金币，我都一枚一枚数好啦。',
    talk_collector: '我在找一朵没见过的花。',
    talk_order1: '订单都写在旁边的小桌上。',
    talk_order2: '客人说越新鲜越好。',
    talk_magic: `塔里是魔法花园，${levelOf(ActAndFunType.MAGIC)}级以后来敲门吧！`,
    talk_later: '这里正在建新地方，敬请期待！',
  }),
];
