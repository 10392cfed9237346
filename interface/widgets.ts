// One of each widget of the kit, as packages declare them: the page of components shows them, and tests fill them.
import { btn_recharge3, costBtn3 } from './common';
import { component, key, list, text, use } from './dsl';
import { button } from './kit/buttons';
import { clock, picker, tabs } from './kit/controls';
import { DIALOG, dialog, entry, eventPage, listDialog, longList, shelves, stall, tickLine } from './kit/frames';
import { emptyNote, SOFT } from './kit/marks';
import { PLACES, personRow, podium, rankRow, recordRow } from './kit/people';
import { box, boxBar, boxContent, boxInfo, goods, rewardRow } from './kit/rewards';
import { CLAIM, GIFT, slot } from './kit/slots';
import { SCREEN } from './kit/surfaces';

const MID = 375;

export const reward = component({}, slot(GIFT, ['qualityImg', 'iconLoader', 'countLab']));
export const claimSlot = component(
  { status: CLAIM },
  slot(110, ['lightImg', 'img_light', 'iconImg', 'countLab', 'maskImg', 'gouImg', 'lockImg'], { by: 'status' }),
);
const named = component({}, slot(96, ['iconImg', 'countLab', 'nameLab']), { width: 130, height: 134 });

// ---- rows
export const task = component(
  {},
  rewardRow(reward, ['nameLab', 'valueLab', 'reward0', 'reward1', 'reward2', 'btn_get', 'btn_go', 'ylqImg']),
);
export const gift = component(
  {},
  rewardRow(reward, ['nameLab', 'limitLab', 'reward0', 'reward1', 'reward2', 'btn_buy'], btn_recharge3),
);
export const offer = component(
  { sold: ['on offer', 'sold'] },
  goods(['qualityImg', 'iconLoader', 'countLab', 'nameLab', 'limitLab', 'btn_cost', 'img_sold']),
);
export const rank = component(
  { rank: PLACES, show: ['others', 'own'] },
  rankRow(['rankLab', 'head', 'nameLab', 'valueLab'], { own: 'show' }),
);
export const person = component({}, personRow(['head', 'nameLab', 'desLab', 'timeLab', 'btn_get']));
export const record = recordRow();

// ---- screens
export const taskView = component(
  {},
  stall(
    { hue: 'honey' },
    '每日任务',
    {
      ...tabs(150, { tab_1: '每日任务', tab_2: '成长之路' }, ['redPoint1', 'redPoint2']),
      ...boxBar(330, box(), 0, 3),
      list: longList(task, 400),
    },
    { ...clock(MID, 1264, ['timeLab']), ...boxInfo(boxContent(named)) },
  ),
  SCREEN,
);
export const giftView = component({}, stall({ hue: 'petal' }, '特惠礼包', { list: longList(gift) }), SCREEN);
export const shopView = component({}, stall({ hue: 'petal' }, '兑换商店', { list: shelves(offer) }), SCREEN);
export const rankView = component(
  {},
  stall(
    { hue: 'sky' },
    '排行榜',
    {
      ...podium(150),
      list: longList(rank, 500),
    },
    { myInfo: use(rank).at(MID, 1258) },
  ),
  SCREEN,
);
export const buyView = component(
  {},
  {
    ...dialog(DIALOG.middle, key('CN_408')),
    ...slot(144, ['rewardIcon', 'countLab'], { x: MID - 72, y: 430 }),
    desLab: text('small', '', SOFT).at(MID, 610, 500),
    ...picker(690, ['btn_sub', 'buyLab', 'btn_add', 'btn_max', 'maxLab']),
    btn_cost: use(costBtn3).at(MID, 890),
  },
  SCREEN,
);
export const recordView = component(
  {},
  listDialog(DIALOG.high, '记录', {
    list: list(record, 'column', { selection: 'none' }).box(110, 310, 530, 720),
    list_empty: emptyNote('还没有记录').at(MID, 640).hidden(),
    ...tickLine(MID, 1068, '匿名'),
  }),
  SCREEN,
);
export const eventView = component(
  {},
  {
    ...eventPage('春日花会', {
      btn_task: entry('task', '任务'),
      btn_shop: entry('stall', '商店'),
      btn_gift: entry('gift', '礼包'),
      btn_rank: entry('cup', '排行'),
    }),
    btn_do: button('L', 'leaf', '去赏花', 300).at(MID, 1210),
  },
  SCREEN,
);
