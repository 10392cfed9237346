import { ActAndFunType, FixedItemId, ItemKind } from '../../src/core/config/ids';
import { FLOWERS } from '../art/flowerKinds';
import type { HeadFrameName } from '../art/headFrames';
import type { IconName } from '../art/icons';
import { CAKE, PLANK } from './farmFight';
import { flowerOfKind } from './flowers';
import { functionIcon, functionTitle } from './functions';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { diamond, gold, item, items, type Rows, texts } from './rows';

/** People, and flowers for whoever has their card. */
const PEOPLE = 6;
export const FLOWER_HEADS = ['粉颊', '秋樱', '粉云', '星河'].map((name) =>
  FLOWERS.findIndex((flower) => flower.name === name),
);

const DAY = 86_400;
/** How a frame is had: by all, for a time, or for ever. */
const [FREE, TIMED, LASTING] = [1, 2, 3];
const HINT = 'frameHint_compose';

const frameId = (number: number) => number && ItemKind.HeadFrame * 10_000 + number;
interface Frame {
  id: number;
  name: string;
  art: HeadFrameName;
  type: number;
  days?: number;
  moves?: boolean;
  /** How it is had, if not by composing. */
  hint?: string;
}
/** A season of the guild league brings the frame of its tier. */
export const LEAGUE_FRAMES = [
  ['bronze', '青铜花冠'],
  ['silver', '白银花冠'],
  ['gold', '黄金花冠'],
  ['diamond', '钻石花冠'],
] as const satisfies [HeadFrameName, string][];
export const FRAMES: readonly Frame[] = [
  { id: frameId(0), name: '原木', art: 'wood', type: FREE },
  { id: frameId(1), name: '新叶', art: 'leaf', type: FREE },
  { id: frameId(2), name: '七日秋樱环', art: 'cosmos', type: TIMED, days: 7 },
  { id: frameId(3), name: '向阳花环', art: 'sun', type: LASTING },
  { id: frameId(4), name: '星夜花环', art: 'night', type: LASTING, moves: true },
  { id: frameId(5), name: '百花之王', art: 'harvest', type: TIMED, days: 7, hint: 'frameHint_rank' },
  { id: frameId(6), name: '育花大师', art: 'breeder', type: TIMED, days: 7, hint: 'frameHint_rank' },
  { id: frameId(7), name: '甘露使者', art: 'drop', type: TIMED, days: 7, hint: 'frameHint_rank' },
  { id: frameId(8), name: '繁荣之冠', art: 'glory', type: TIMED, days: 7, hint: 'frameHint_rank' },
  ...LEAGUE_FRAMES.map(
    ([art, name], i): Frame => ({ id: frameId(9 + i), name, art, type: TIMED, days: 4, hint: 'frameHint_league' }),
  ),
];
export const frame = (name: string) => item(FRAMES.find((one) => one.name === name)!.id, 1);
const [, , COSMOS, SUN, NIGHT] = FRAMES.map(({ id }) => id);

const MATERIALS = [DEW, POLLEN, LEAF_MOULD];
/** Tab, what is made, from how many of which materials, and the price on top. */
const recipes = [
  ...MATERIALS.map((made) => [1, made, 2, MATERIALS.filter((id) => id !== made), gold(20)] as const),
  [2, FixedItemId.SpeedUp, 4, [LEAF_MOULD, POLLEN, PLANK], gold(100)],
  [2, FixedItemId.Coupon, 5, [DEW, POLLEN, CAKE], gold(100)],
  [3, COSMOS, 10, [POLLEN], gold(300)],
  [3, SUN, 20, [LEAF_MOULD, POLLEN], gold(1000)],
  [3, NIGHT, 30, [DEW], diamond(50)],
] as const;

/** The buttons that only the player's page has, by their rows. */
export const PAGE_BUTTONS: readonly [row: number, name: string, icon: IconName][] = [
  [1171, '重新登录', 'restart'],
  [1172, '设置', 'gear'],
  [1173, '绑定账号', 'keyGold'],
  [1196, '联系客服', 'girl'],
  [7001, '订阅提醒', 'horn'],
];
export const pageIcon = (row: number) => `icon_page_${row}`;
export const pageTitle = (row: number) => `name_page_${row}`;
const shared = [ActAndFunType.Code_Exchange, ActAndFunType.Notice].map(
  (funId) => [1000 + funId, functionIcon(funId), functionTitle(funId)] as const,
);

export const profileRows: readonly Rows[] = [
  {
    Head: [
      ...Array.from({ length: PEOPLE }, (_, i) => ({ headId: i + 1, headSource: `head_${i + 1}` })),
      ...FLOWER_HEADS.map((kind, i) => ({
        headId: PEOPLE + i + 1,
        headSource: `head_${PEOPLE + i + 1}`,
        flowerId: flowerOfKind(kind),
      })),
    ],
    HeadFrame: FRAMES.map(({ id, art, type, moves, hint = HINT }) => ({
      headFrameId: id,
      headFrameType: type,
      headFrameSource: type === FREE ? `frame_${art}` : hint,
      isAni: moves ? 1 : 0,
      headFrameName: `frameName_${art}`,
    })),
    FlowerHall: [gold(100), gold(1000), diamond(30), diamond(60)].map((cost, i) => ({
      indexId: i + 1,
      costItems: [cost],
    })),
    ItemCompose: recipes.map(([type, itemId, num, composeIds, cost]) => ({
      itemId,
      num,
      composeIds: [...composeIds],
      costItems: [cost],
      type,
      quality: 1,
    })),
  },
  {
    FunBtn: [...shared, ...PAGE_BUTTONS.map(([row]) => [row, pageIcon(row), pageTitle(row)] as const)].map(
      ([id, iconRes, nameRes]) => ({ id, iconRes, nameRes, soucePath: 1, effectRes: '-1' }),
    ),
  },
  items(
    FRAMES.filter(({ id }) => id).map(({ id, name, art, type, days = 0 }) => ({
      itemId: id,
      name,
      icon: `frame_${art}`,
      type: ItemKind.HeadFrame,
      quality: type + 1,
      expireTime: days * DAY,
    })),
  ),
  texts({
    ...Object.fromEntries(FRAMES.map(({ name, art }) => [`frameName_${art}`, name])),
    [HINT]: '在仓库的“合成”里做一个吧',
    frameHint_rank: '每周排行的第一名才有',
    frameHint_league: '公会联赛的赛季奖励',

    // The player's page
    CN_567: '我的名片',
    CN_568: '头像',
    CN_569: '头像框',
    CN_652: '花厅',
    'CN_149 playerNumber': '玩家编号',
    'CN_570 level': '等级',
    'CN_586 rabbitsCaught': '今天抓到{0}只小兔',
    CN_573: '使用',
    'CN_301 flowerCardNeeded': '有了{0}的花卡就能使用',
    CN_670: '解锁这一排花台',
    'CN_671 askUnlockShelfRow': '要用{0}解锁这一排花台吗？',
    CN_654: '选一朵花',
    CN_672: '每种花在花厅里只能摆一朵',
    'CN_878 profileNotUpdated': '没能更新头像和昵称，请稍后再试',
    'CN_863 unboundLoginWarning': '你还没有绑定账号。现在重新登录，可能会找不回这座花园。',
    'CN_861 loginAnyway': '仍要登录',
    'CN_865 askChangeAccount': '要回到登录页，换一个账号吗？',
    'CN_2365 askChangeLoginWay': '要回到登录页，换一种方式登录吗？',

    // The bag, and what is made of the things in it
    CN_554: '仓库',
    CN_302: '道具',
    CN_990: '合成',
    CN_518: '选材料',
    CN_519: '合成',
    'CN_520 makePortions': '做{0}份',
    'CN_521 chooseMaterials': '先选好要用的材料吧',
    'CN_539 makeAtLeastOne': '至少要做一份',
    MT_1: '材料',
    MT_2: '道具',
    MT_3: '装扮',
  }),
];
