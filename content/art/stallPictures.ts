import { bush } from '../garden/scenery';
import { stands } from '../garden/stands';
import { C } from './colours';
import type { Picture } from './picture';
import { at, clip, each, oval } from './svg';
import { grown } from './theme';
import { wordPicture } from './widgets';

/** The market of the friends, at the foot of their list. */
export const friendsMarket: Picture = {
  name: 'friends_market',
  width: 698,
  height: 260,
  draw: () =>
    clip(
      '<rect width="698" height="260"/>',
      oval(349, 300, 480, 110, '#C4E59C'),
      each([128, 349, 570], (x, i) => at(x, i === 1 ? 226 : 236, stands.npc_trade(), i === 1 ? 0.9 : 0.78)),
      each([24, 238, 460, 676], (x, i) => at(x, 254, bush('#93D07C', [C.petal, C.honey, C.white, C.lilac][i], 34))),
      grown(['晴天', '粉颊', '蓝铃', '初雪'], [66, 196, 282, 416, 502, 634], 26, 34, 258),
    ),
};

/** The words of the stall. */
export const stallPictures = {
  'wordImg/cn/shop.png': wordPicture('我的摊位', 'wood', 30),
  'wordImg/cn/btn_min.png': wordPicture('最小', 'sand', 24),
  'wordImg/cn/btn_max.png': wordPicture('最大', 'sand', 24),
};
