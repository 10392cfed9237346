import { GameId } from '../../../src/game/minigames/park/games';
import { flowerOf } from '../flowers';
import { type Rows, texts } from '../rows';
import { levelGame } from './game';

/** Nobody takes one for another. */
const NAMES = ['晴天', '粉颊', '碧落', '绯霞', '紫雾', '初雪', '虎纹', '青瓷'];
const flowerIds = NAMES.map(flowerOf);
/** The middle ones first. */
const PLACES = [1, 2, 5, 6, 0, 3, 4, 7];
const COIN = 5;

interface Level {
  farms: number;
  /** Of the four plots of each farm. */
  prices: string;
  /** Seconds that a plot rests, that a boat waits, and of the level. */
  rest: number;
  wait: number;
  time: number;
  kinds: number;
  flowers: number;
  coins: number;
  boats: number;
}
const LEVELS: Level[] = [
  { farms: 2, prices: '0,0,20,20', rest: 4, wait: 25, time: 60, kinds: 2, flowers: 4, coins: 70, boats: 4 },
  { farms: 3, prices: '0,0,20,30', rest: 4, wait: 25, time: 70, kinds: 2, flowers: 5, coins: 100, boats: 6 },
  { farms: 3, prices: '0,0,20,40', rest: 5, wait: 25, time: 90, kinds: 3, flowers: 6, coins: 150, boats: 7 },
  { farms: 4, prices: '0,0,30,40', rest: 5, wait: 25, time: 90, kinds: 3, flowers: 6, coins: 180, boats: 8 },
  { farms: 4, prices: '0,0,30,40', rest: 5, wait: 25, time: 105, kinds: 3, flowers: 7, coins: 200, boats: 8 },
  { farms: 5, prices: '0,0,30,50', rest: 5, wait: 25, time: 114, kinds: 3, flowers: 7, coins: 220, boats: 9 },
  { farms: 6, prices: '0,0,30,50', rest: 5, wait: 25, time: 124, kinds: 3, flowers: 8, coins: 250, boats: 9 },
  { farms: 6, prices: '0,0,40,60', rest: 6, wait: 34, time: 150, kinds: 4, flowers: 8, coins: 280, boats: 10 },
  { farms: 7, prices: '0,0,40,60', rest: 6, wait: 36, time: 153, kinds: 4, flowers: 9, coins: 300, boats: 10 },
  { farms: 8, prices: '0,0,40,60', rest: 6, wait: 36, time: 180, kinds: 4, flowers: 9, coins: 350, boats: 11 },
];

export const harbourRows: Rows[] = [
  ...levelGame(
    {
      gameId: GameId.SHIP,
      name: '花港码头',
      rule: '船上写着要什么花、要几朵。点花田里的花，就会送上船。\n装满的船会付金币，等太久的船会空着开走。\n金币可以开新的花田，但过关时手里也要有足够的金币。',
    },
    LEVELS.length,
  ),
  {
    HGShipLevel: LEVELS.map(({ farms, prices, rest, wait, time, kinds, flowers, coins, boats }, i) => {
      const all = <T>(value: T) => new Array<T>(farms).fill(value);
      return {
        index: i + 1,
        time,
        needCoin: coins,
        needOrder: boats,
        shipTime: wait,
        maxFlower: kinds,
        maxCount: flowers,
        farm: PLACES.slice(0, farms),
        farmFlower: flowerIds.slice(0, farms),
        farmIndex: all(prices),
        flowerTime: all(rest),
        getCoin: all(COIN),
      };
    }),
  },
  texts({ 'CN_105 notEnoughCoins': '金币不够' }),
];
