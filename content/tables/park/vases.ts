import { GameId } from '../../../src/game/minigames/park/games';
import { flowerOf } from '../flowers';
import { type Rows, texts } from '../rows';
import { scoreGame, tickets } from './game';

/** They stand on stems, and look different from afar. */
export const CUT_FLOWERS = [
  '绯霞',
  '焰心',
  '白鸽',
  '初雪',
  '秋樱',
  '晴天',
  '紫雾',
  '碧落',
  '粉颊',
  '珊瑚',
  '天青',
  '粉黛',
];
const flowerIds = CUT_FLOWERS.map(flowerOf);

export const vasesRows: Rows[] = [
  ...scoreGame({
    gameId: GameId.FLOWER,
    name: '插满花瓶',
    rule: '左边的花瓶慢慢往上走，上面写着要什么花、要几朵。\n从右边拖一朵花，放进要它的花瓶里。\n时间到之前插满所有花瓶，就赢了。花瓶后来会走得快一点。',
    limitTime: 90,
    successItems: [tickets(25)],
  }),
  {
    HGFlower: [
      {
        index: 1,
        flowerNum: 8,
        flowerMin: 1,
        flowerMax: 3,
        flowerCount: 16,
        showNum: 10,
        showMin: 1,
        showMax: 3,
        sec: 40,
        flowerIds,
      },
    ],
  },
  texts({ CN_2036: '把花拖进要它的花瓶' }),
];
