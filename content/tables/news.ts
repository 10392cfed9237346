import { diamond, gold, type Rows, speedUp, texts, water } from './rows';

/** The codes by which the editions find their notices. */
const EDITIONS = ['wx', 'tt', 'pazu', 'mavo', 'vonq'];
const FOR_EVER = 4_102_416_000;

/**
 * The words that the notices tell, and what they stand for: players get only the rows, by their place here, and gardens
 * remember which they have had. New ones stand at the end.
 */
export const GIFT_CODES = [
  { word: '百花齐放', level: 1, rewardItems: [gold(500), diamond(30), speedUp(3)] },
  { word: '细雨润花', level: 1, rewardItems: [water(40)] },
  { word: '花开富贵', level: 10, rewardItems: [gold(8000), diamond(100)] },
];
const [WELCOME, RAIN, WEALTH] = GIFT_CODES;

/** They open at the first, once a day: it tells what each new day brings. */
const NOTICES = [
  {
    title: '今天的花园',
    lines: [
      '新的一天：每日任务换了新的，签到有礼物，水井里也有水滴了。',
      '花开着过夜，邻居会带走一两朵。谁来过，都写在访客簿上：就是培育屋右边的留言板。',
      '出门前，先种会再开的花：绯霞过半小时又开，白鸽过两小时，珍品过一夜。',
      `开园礼还没领？点一下左上角的头像，在“兑换码”里输入“${WELCOME.word}”。`,
    ],
  },
  {
    title: '本周花事',
    lines: [
      '培育屋：挑一种还没种过的花，放进花材，等它发芽，图鉴里就多了一页。',
      '魔法花园：收花时遇到发光的花，就带去左上方的紫顶高塔，换魔法币。',
      '节日花会：隔些日子，花园就会热闹几天。两边出现新图标，花会就开始了。',
      `到了${WEALTH.level}级，在“兑换码”里输入“${WEALTH.word}”，有一份礼物。`,
    ],
  },
  {
    title: '园丁手记',
    lines: [
      '一、不用急着把水滴用完，睡一觉它就满了。',
      '二、“设置”里的一键收获开着时，满园的花一次就能收完。',
      '三、花的等级越高，一次收得越多，掉的花种也越多。',
      '四、园里跑来小兔子的话，轻轻点它一下，它会留下礼物。',
      '五、每天的收成都写在“日记”里，翻一翻，看看哪天最忙。',
    ],
  },
];

/** They run through the strip on the main screen. */
const RUNNING = [
  '今天的花园天气晴，适合播种，也适合发呆。',
  '订单屋开门以后，每天都有客人来买花。',
  '花园左上方有一座紫顶高塔，那里是魔法花园的入口。',
  `悄悄告诉你：兑换码“${RAIN.word}”，能换${RAIN.rewardItems[0].value}滴水。`,
  '听说有人在夜里的花田里，收到了一朵会发光的花……',
];

const newsTexts = Object.fromEntries([
  ...NOTICES.flatMap(({ title, lines }, i) => [
    [`notice_${i + 1}`, title],
    ...lines.map((line, j) => [`notice_${i + 1}_${j + 1}`, line]),
  ]),
  ...RUNNING.map((line, i) => [`runNotice_${i + 1}`, line]),
]);

export const newsRows: readonly Rows[] = [
  {
    Notice: EDITIONS.flatMap((platform, edition) =>
      NOTICES.map(({ lines }, i) => ({
        noticeId: edition * 100 + i + 1,
        title: `notice_${i + 1}`,
        content: lines.map((_, j) => `notice_${i + 1}_${j + 1}`),
        platform,
        startTime: 0,
        endTime: FOR_EVER * 1000,
      })),
    ),
    runNotice: EDITIONS.flatMap((platform, edition) =>
      RUNNING.map((_, i) => ({
        indexId: edition * 100 + i + 1,
        des: `runNotice_${i + 1}`,
        platform,
        startTime: 0,
        endTime: FOR_EVER,
      })),
    ),
    GiftCode: GIFT_CODES.map(({ level, rewardItems }, i) => ({ codeId: i + 1, level, rewardItems })),
  },
  texts({
    ...newsTexts,
    'CN_349 notice': '公告',
    CN_350: '遇到问题？点下面的卡片找客服',
    'CN_351 noNoticeToday': '今天没有新的公告',

    // Settings of the device
    CN_2381: '设置',
    CN_2382: '音效',
    CN_2383: '背景音乐',
    CN_2384: '一键收获',
    CN_2385: '一键浇水（贵宾）',
    CN_2386: '花朵动画',
    CN_2052: '用户协议',
    CN_2053: '隐私政策',

    // Another name
    CN_653: '给自己取一个新名字吧',
    CN_582: '第一次改名免费',
    CN_583: '改名需要',
    'CN_NAME_EMPTY newNameMissing': '还没有写下新名字',

    CN_357: '公告里常常藏着兑换码',

    // The diary
    CN_343: '花园日记',
    'CN_338 recordDate': '{0}',
    CN_339: '这一天，花园带来了',
    CN_340: '收获的鲜花：',
    CN_341: '卖出的花束：',
    CN_342: '完成的订单：',
    CN_2229: '打开的宝箱：',
  }),
];
