import type { Rows } from './rows';

const CUSTOMERS =
  '阿梨 小溪 青竹 阿棠 知夏 南风 小雪 云朵 阿木 初一 桃子 晚晚 石榴 小鹿 麦子 星辰 阿宁 松果 豆豆 夏至 阿澄 糯米 栗子 小舟 谷雨 阿岚 芝麻 朵朵 阿远 白露';

/** How the client tells about a refusal: 2 floats by, 3 waits for an answer. */
const REFUSALS: [id: number, text: string, type?: number][] = [
  [1001, '花园出了点小问题，请再试一次'],
  [1002, '道具不足'],
  [1003, '等级还不够，升级以后再来吧'],
  [1004, '还没有解锁'],
  [1005, '时间还没到'],
  [1006, '已经领取过了'],
  [1007, '次数已经用完了'],
  [1008, '名字里有不能用的词'],
  [1009, '没有找到，再看一看吧'],
  [1010, '没有这个兑换码，看看有没有写错'],
  [1011, '密码不对'],
  [1012, '这些花已经卖掉了'],
  [1013, '你的职位还不能这样做，请会长帮忙吧'],
  [1014, '已经满了'],
  [1015, '有人抢先了一步'],
  [1016, '这个账号已经有花园了，换一个账号绑定吧'],
  [1017, '活动已经结束啦'],
  [1020, '你已经叫这个名字了'],
  [1030, '你或对方的好友已经满了'],
  [13000, '账号在别的地方登录了', 3],
];

export const nameRows: Rows = {
  FlowerOrderName: CUSTOMERS.split(' ').map((nameDes, nameId) => ({ nameId, nameDes })),
  CodeCfg: REFUSALS.map(([id, msgCN, type = 2]) => ({ id, msgCN, type })),
  ErrorWord: [{ wordId: 'cn', word: '笨蛋|傻瓜|骗子|代练|外挂|私服' }],
};
