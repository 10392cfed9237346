import { coupon, diamond, gold, type Rows, speedUp, texts, water } from './rows';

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
  { word: '一瓶春天', level: 4, rewardItems: [gold(1000), coupon(2)] },
  { word: '远亲近邻', level: 6, rewardItems: [gold(2000), speedUp(5)] },
  { word: '七日花开', level: 7, rewardItems: [gold(4000), diamond(50)] },
];
const [WELCOME, RAIN, WEALTH, BUNCH, NEIGHBOURS, WEEK] = GIFT_CODES;
const code = ({ word, level }: (typeof GIFT_CODES)[number]) =>
  `到了${level}级，在“兑换码”里输入“${word}”，有一份礼物。`;

/** One for each day of the first week. They open at the first, which asks the player to turn the page. */
const NOTICES = [
  {
    title: '花园开门啦！',
    lines: [
      '欢迎来到小花园！这里一共有七页，每天往后翻一页，花园的事就都知道了。',
      '播种、浇水、等它开花，再把花交给订单桌前的客人。做得多了，客人会带来新的朋友。',
      `开园礼在这里：点左上角的头像，打开“兑换码”，输入“${WELCOME.word}”。`,
      '花不会谢，什么时候回来收都可以。慢慢来，花园会等你。',
    ],
  },
  {
    title: '会再开一次的花',
    lines: [
      '初雪和晴天浇了水就开，边玩边种。',
      '绯霞收过以后，半小时又开；白鸽等两小时，珍品等一夜。',
      '所以出门以前，先把它们种上、收一篮。回来的时候，花已经又开好了。',
      '一滴水能收两次花。水滴不多的时候，它们最划算。',
      '还有一件事：七日礼的第二天，有一张珊瑚的花卡。',
    ],
  },
  {
    title: '一束花的价钱',
    lines: [
      '三朵花插成一束，摆上花架，卖的钱差不多是单卖的两倍。',
      '圆瓶的花束一分钟卖一束。别的花瓶慢一些，价钱也更好，出门前正好摆满。',
      '花店里的客人会点名要一种花束。照着做给他，比摆在花架上还值钱。',
      '花越少见，花束越贵。新种出来的花，先留几朵插瓶吧。',
      code(BUNCH),
    ],
  },
  {
    title: '邻居来过了',
    lines: [
      '花开了一夜没有收，路过的邻居会带走一两朵，大半总是留给你的。',
      '谁来过、拿了什么，都写在访客簿里。',
      '想去看看他的花园？从访客簿就能过去，也可以带一两朵花回来。',
      code(NEIGHBOURS),
    ],
  },
  {
    title: '本周花事',
    lines: [
      '培育屋：挑一种还没种过的花，放进花材，等它发芽，图鉴里就多了一页。',
      '魔法花园：收花时遇到发光的花，就带去左上方的紫顶高塔，换魔法币。',
      '节日花会：隔些日子，花园就会热闹几天。两边出现新图标，花会就开始了。',
      code(WEALTH),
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
  {
    title: '第一个星期',
    lines: [
      '签到到第七天，就能领到白蝶的花卡。白蝶是珍品，睡前种下，早上又是一篮。',
      '收藏家鹿先生常在园里散步。他带着的花，别处种不出来。',
      '每日任务天天都不一样。今天的做不完也没关系，明天会有新的。',
      code(WEEK),
      '谢谢你把花园照顾得这么好。',
    ],
  },
];

/** They run through the strip on the main screen. */
const RUNNING = [
  '今天的花园天气晴，适合播种，也适合发呆。',
  '订单桌前又来了客人，去看看他想要什么花吧！',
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
