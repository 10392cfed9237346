import { ActAndFunType, FixedItemId } from '../../src/core/config/ids';
import { ExchangeLimitType } from '../../src/core/session/records/kinds';
import { WorkerItem } from '../../src/game/events/worker/plan';
import { COMMON_PRIZES, type DrawEvent, drawEventRows, POOL_LIGHTS, SURE_WITHIN } from './drawEvents';
import { card, flowerOf } from './flowers';
import { helps } from './help';
import { DEW, LEAF_MOULD, POLLEN } from './items';
import { coupon, diamond, gold, item, type Rows, speedUp, texts, water } from './rows';

const WORKER = 1950001;
const { All, DAY } = ExchangeLimitType;

const ticket = (count: number) => item(WorkerItem.ticket, count);
const badge = (count: number) => item(WorkerItem.badge, count);

const prizes: DrawEvent['prizes'] = [
  [1, 1, card('晚霞'), badge(80)],
  [1, 2, card('星语'), badge(50)],
  [2, 4, item(POLLEN, 12)],
  [2, 4, item(DEW, 12)],
  [2, 4, diamond(50)],
  [2, 5, item(FixedItemId.VipDays, 1)],
  ...COMMON_PRIZES,
];
const exchanges: DrawEvent['exchanges'] = [
  [All, 1, badge(150), card('晚霞')],
  [All, 2, badge(40), item(FixedItemId.VipDays, 3)],
  [All, -1, badge(10), ticket(1)],
  [DAY, 5, badge(3), speedUp(2)],
  [DAY, 5, badge(3), coupon(1)],
  [DAY, 10, badge(2), item(LEAF_MOULD, 2)],
];
const packs: DrawEvent['packs'] = [
  ['一顶草帽', 1, DAY, 2, ticket(2), water(20)],
  ['一双手套', 8, DAY, 2, ticket(14), gold(20_000)],
  ['一车花苗', 18, All, 6, ticket(32), item(LEAF_MOULD, 10)],
  ['整座花房', 50, All, -1, ticket(95), diamond(220), badge(15)],
];
const tasks: DrawEvent['tasks'] = [
  ['plant', 15, 1],
  ['water', 15, 1],
  ['harvest', 30, 1],
  ['plant', 40, 1],
  ['harvest', 90, 2],
];
/** Where tickets come from. */
const ways: DrawEvent['ways'] = [
  [380, 'CN_2367'],
  [383, 'CN_332'],
  [382, 'CN_2368'],
];

/** The festival of the gardeners. */
export const workerRows: readonly Rows[] = [
  ...drawEventRows({
    activityId: WORKER,
    functionId: ActAndFunType.WORKER,
    day: 54,
    ticket: {
      itemId: WorkerItem.ticket,
      name: '园丁奖券',
      icon: 'ticketLeaf',
      about: '在园丁节抽奖用，节日结束就没用了。',
    },
    keepsake: {
      itemId: WorkerItem.badge,
      name: '园丁徽章',
      icon: 'gardenBadge',
      about: '抽奖时得到，在园丁节的集市里用。',
    },
    pool: {
      img_bg: 'worker_draw.jpg',
      img_logo: 'logo_event_05',
      desColor: '#8A5527',
      d_flower: flowerOf('晚霞'),
      ...POOL_LIGHTS,
      showFlowers: [flowerOf('星语')],
      aniName: 'tx_draw_tools',
      flowerShow: 'worker_story',
      storyReward: [ticket(5), gold(5000)],
    },
    packKey: 'worker_pack',
    prizes,
    exchanges,
    packs,
    tasks,
    ways,
  }),
  helps({
    378: [
      '园丁节',
      `用园丁奖券抽奖，每抽一次都会得到园丁徽章，徽章可以在集市里用。\n每天的任务都送奖券。${SURE_WITHIN}次之内，一定会抽到传说奖品。\n节日结束以后，没有用完的奖券和徽章就没有了。`,
    ],
  }),
  texts({
    worker_story:
      '一年里有那么一天，花园把门一开，所有的园丁都不用干活。\n浇水壶挂在墙上，铲子靠在门边，连草帽也摘下来晒太阳。\n可是没过多久，就有人忍不住去看自己的花苗，接着是第二个、第三个。\n到了傍晚，大家又都蹲在了田里，手上沾着泥，脸上笑着。\n这就是园丁节。',
    'CN_2367 festivalPacks': '节日礼包',
    'CN_2368 badgeMarket': '徽章集市',
    CN_2369: '去抽奖',
    'CN_2371 rechargeGifts': '累充好礼',
    'CN_2372 growingFlowers': '花儿长大',
  }),
];
