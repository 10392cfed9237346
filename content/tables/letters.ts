import type { CfgItem } from '../../src/core/config/tables/cells';
import { functionNames } from './functions';
import { coupon, diamond, gold, orders, type Rows, speedUp, texts, water } from './rows';

/** A letter from the garden itself, which every player gets once he has come so far. */
export interface GardenLetter {
  /** Its texts are `mail_KEY`, with `_from` and `_text`. */
  readonly key: string;
  readonly level: number;
  readonly items?: readonly CfgItem[];
  /** Of a picture below the words. */
  readonly code?: string;
}

/** By key: the level, who writes, title and words, and what comes with it. */
const letters: Record<
  string,
  [level: number, title: string, from: string, words: string, rest?: Partial<GardenLetter>]
> = {
  welcome: [
    1,
    '欢迎来到花园',
    '花园管理处',
    '亲爱的园丁：\n\n你的花园已经收拾好了，土是松的，水是满的。\n随信送上一点心意，愿你种下的每一粒种子都开出好看的花。\n\n有空时多来邮箱看看，邻居们也会给你写信。',
    { items: [gold(300), water(20)] },
  ],
  help: [
    3,
    '有事找我们',
    '花园管理处',
    '浇水、插花、订单，哪里不明白，都可以来问。\n\n点下面的卡片，就能找到值班园丁。',
    { code: 'garden' },
  ],
  evening: [
    4,
    '会再开的花',
    '花婶',
    '出门以前，种上绯霞吧：先收一篮，半小时后它自己又开了。一滴水能收两篮花！\n\n急着用那块田的话，点一下花，加速或者铲掉都行。',
    { items: [speedUp(7)] },
  ],
  neighbours: [
    5,
    '邻居们的小提醒',
    '兰奶奶',
    '孩子，听说你可以去邻居家串门了。\n\n花开了记得早点收。路过的人看见满园的花，总忍不住带走一两朵。谁来过，访客簿上都写着，就是培育屋右边的留言板。\n你去别人家也是一样的，别客气。',
  ],
  rules: [
    6,
    '大家的约定',
    '花园管理处',
    '花园里的人越来越多，大家都守同一份约定。\n\n用户协议和隐私政策都放在“设置”里，点左上角的头像就能找到。\n谢谢你把花园照顾得这么好，这份礼物请收下。',
    { items: [speedUp(3), diamond(10)] },
  ],
  privacy: [
    7,
    '您的信息，我们这样保管',
    '花园管理处',
    '我们把怎样保管您的信息写成了一页说明。\n\n它就是“设置”里的“隐私政策”，什么时候想读都可以。',
  ],
  bunch: [
    8,
    '一束花的价钱',
    '小禾',
    '我在柜台后面数过了：三朵花插成一束，摆上花架，大约是单卖的两倍。\n\n客人点名要的那一种，比花架上的还值钱。花越少见，花束越贵，新种出来的花，先留几朵插瓶吧。',
    { items: [coupon(2), speedUp(5)] },
  ],
  night: [
    9,
    '睡前种的花',
    '花婶',
    '白鸽收过以后，两小时又开；珍品要等一夜，睡前种下，早上又是一篮。\n\n签到第七天，就能领到白蝶的花卡，它就是珍品。别忘了来！',
    { items: [water(40)] },
  ],
  stall: [
    10,
    '你的摊位搭好了',
    '陶叔',
    '多出来的花别浪费，摆到摊位上，好友会来买。还没有好友的话，可以去“推荐”里认识几位。\n\n价钱定得低一些，卖得快；不想被别人买走，就加一道密码。\n先送你一点金币。',
    { items: [orders(4, 10)] },
  ],
  collector: [
    12,
    '找一朵没见过的花',
    '鹿先生',
    '我常在你的园子里散步，你的花我都记在本子上了。\n\n我的篮子里也有几张花卡，别处种不出来。叫住我，我们换一换吧。',
    { items: [diamond(50), coupon(2)] },
  ],
};

export const gardenLetters: readonly GardenLetter[] = Object.entries(letters).map(([key, [level, , , , rest]]) => ({
  key,
  level,
  ...rest,
}));

/** What the members of a guild hear by mail. */
const guildLetters = {
  left: ['公会的来信', '你已经不在“{0}”了。\n\n花园还是你的花园。想找新的伙伴，随时可以去公会列表看看。'],
  dissolved: ['公会解散了', '“{0}”已经解散，谢谢你为它浇过的每一朵花。\n\n想找新的伙伴，随时可以去公会列表看看。'],
  orders: ['公会订单的奖励', '“{0}”上次一起完成的订单，你的那份奖励还没有领取。\n\n我们替你收好了，随信寄来。'],
  risen: ['公会升级的奖励', '“{0}”上次升级的钻石，你还没有领取。\n\n我们替你收好了，随信寄来。'],
  season: ['公会联赛的头像框', '“{0}”打完了一个赛季，有你的一份功劳。\n\n赛季的头像框随信寄来，戴上让大家看看吧！'],
  keys: ['公会联赛的钥匙', '你在“{0}”赢来的钥匙，还没有领取。\n\n我们替你收好了，随信寄来。'],
} as const;
export const guildLetter = (kind: keyof typeof guildLetters, guild: string) => {
  const [title, text] = guildLetters[kind];
  return { title, from: guild, text: text.replace('{0}', guild), isWritten: true };
};

/** What neighbours write by themselves. */
export const NEIGHBOURS_WORDS = [
  '今天路过你的花园，花开得真好。\n\n我家的也开了几朵，分你一些，插在瓶里看。',
  '今天把园子收拾了一下，清爽多了。\n\n一点小心意，请收下。',
  '昨夜下了小雨，今早的花特别精神。\n\n摘了几朵给你，趁新鲜。',
  '我种出了好看的颜色，第一个就想到你。\n\n有空来我家坐坐，茶已经泡好了。',
] as const;

/** With the code of the neighbour who writes. */
export const INVITATION =
  '听说填上邻居的邀请码，会有礼物。我的是 {0}，填进“邀请好友”就行。\n\n你的我也填好啦，以后一起种花吧！';

/** The row of `rankName` for the events of a function. */
export const nameOf = (funId: number): number => funId * 10_000 + 1;

/** Letters that the game fills. Names of events stand in their own texts. */
const filled = {
  mail_from: '花园管理处',
  mail_rank: '排名奖励',
  mail_rank_text: '恭喜你！在“{0}”里，你得到了第{1}名。\n\n奖励随信送上，请收下。',
  mail_score: '感谢参与',
  mail_score_text: '“{0}”结束了，你一共得到{1}积分。\n\n谢谢你一起玩，下次再来，一定会更好！',
  mail_left: '忘记领取的奖励',
  mail_left_text: '“{0}”结束了，你还有{1}份奖励没有领取。\n\n我们替你收好了，随信寄来。',
};

export const letterRows: readonly Rows[] = [
  // Of events, in letters about them
  { rankName: functionNames.map(({ funId, nameKey }) => ({ activityId: nameOf(funId), name: nameKey })) },
  texts({
    ...Object.fromEntries(
      Object.entries(letters).flatMap(([key, [, title, from, words]]) => [
        [`mail_${key}`, title],
        [`mail_${key}_from`, from],
        [`mail_${key}_text`, words],
      ]),
    ),
    ...filled,
    CN_352: '邮箱',
    CN_353: '邮箱空空的，有新邮件时会放在这里',
    CN_354: '一键领取',
    CN_355: '删除已读',
    'CN_356 deleteMail': '删除',
    CN_597: '附件',
    'CN_812 noMailToClaim': '没有可以领取的邮件',
  }),
];
