import { type Rows, texts } from './rows';

/** What the help button of a screen tells, by the screen's number. */
const ENTRIES: Record<number, [title: string, words: string]> = {
  351: [
    '魔法花园',
    '把魔法花放上祈愿台，过一会儿就会变成魔法币。\n花的品质越高，得到的越多。魔法币可以在魔法商店里用。',
  ],
  355: ['好友帮忙', '花田里有时会开出魔法花。\n请好友来帮忙，领取加成以后，魔法花会更常出现。'],
  358: [
    '魔法图鉴',
    '用魔法花种打开魔法花。打开过的花会变成它的花种。\n花种够了就能升级，等级越高，它在花田里出现得越多。',
  ],
  116: ['图鉴', '种过的花都记在图鉴里。\n集齐一只花瓶的六种花，就能领到奖励。'],
  117: ['鲜花订单', '客人在这里留下订单，按上面的数量交付鲜花，就能得到金币和经验。\n不想做的订单，可以换一份。'],
  121: ['培育屋', '选一朵花，再放进晨露、花粉和腐叶土。\n等它长大，就能得到新的花。'],
  134: [
    '研究所',
    '把博士需要的花放到盘子里，研究结束以后，实验田里会开出别的花。\n放得越多，得到的越多。幸运值满了，会得到更好的花。',
  ],
  217: [
    '花星',
    '花长到一定的等级，就能用钻石开启花星。\n每颗花星带来一种效果。同一种效果只算第一颗。\n不满意的效果，可以再换。',
  ],
  243: ['花园手册', '跟着手册一步一步来，花园会越来越热闹。\n每完成一项，都可以打开一只宝箱。'],
};

export const helpRows: Rows[] = [
  {
    Help: Object.keys(ENTRIES).map((id) => ({
      helpId: Number(id),
      title: `helpTitle_${id}`,
      content: `helpWords_${id}`,
    })),
  },
  texts(
    Object.fromEntries(
      Object.entries(ENTRIES).flatMap(([id, [title, words]]) => [
        [`helpTitle_${id}`, title],
        [`helpWords_${id}`, words],
      ]),
    ),
  ),
];
