import { expect, it } from 'vitest';
import { TestSession } from '../../../test/testSession';
import type { CfgItem } from '../../core/config/tables/cells';
import { Mgr } from '../../core/session/locator/mgr';
import { ExchangeLimitType } from '../../core/session/records/kinds';
import { GTextField } from '../../engine/toolkit/textField';
import { givenBy } from '../rewards';
import { renderSaveLab } from './fit';
import { getIconUrl, itemQuality } from './itemIcons';
import { loopNumber, randomParts } from './numbers';
import { getLimitCountDes, getLimitTypeDes2, itemList } from './texts';

const FLOWER = 40010001;
const CARD = 41010001;
const VASE = 40020001;
const DRESS = 30010001;

const begin = () =>
  new TestSession({
    Item: [
      { itemId: FLOWER, type: 4001, icon: 'f', quality: 9, itemName: 'ROSE' },
      { itemId: CARD, type: 4101, icon: 'c' },
      { itemId: VASE, type: 4002, icon: 'v', quality: 2 },
      { itemId: DRESS, type: 3001 },
      { itemId: 5, type: 2001, icon: 'coin', quality: 3 },
    ],
    Flower: [{ flowerId: FLOWER, quality: 4 }],
    FlowerQuality: [{ quality: 4, showQuailty: 5 }],
    Toft: [{ id: DRESS, groupId: 2, type: 7 }],
    ClientCn: [
      ...['CN_748', 'CN_749', 'CN_750', 'CN_751'].map((id) => ({ id, value: `${id}<br>{0}` })),
      { id: 'ROSE', value: '玫瑰' },
    ],
  });

it.each([
  // item, its picture in the book and elsewhere, its quality
  [FLOWER, 'handbook/flower/ffg', 'flower/icon/f', 5],
  [CARD, 'handbook/flower/ffg', 'flower/icon/f', 5],
  [VASE, 'handbook/vase/vfs', 'handbook/vase/vfs', 2],
  [DRESS, 'dress/ui/2/7', 'dress/ui/2/7', 0],
  [5, 'item/coin', 'item/coin', 3],
  [999, '', '', 0],
])('finds the picture of item %i', (id, book, plain, quality) => {
  begin();
  const url = (name: string) => name && `resource/${name}.png`;
  expect([getIconUrl(id), getIconUrl(id, false)]).toEqual([url(book), url(plain)]);
  expect(itemQuality(id)).toBe(quality);
});

it('tells amounts and limits', () => {
  begin();
  const { All, DAY, MONTH } = ExchangeLimitType;
  const items = [
    { id: FLOWER, count: 3 },
    { id: FLOWER, count: 5 },
  ];
  expect([1, 2, 9].map((style) => itemList(items, style))).toEqual(['玫瑰x3,玫瑰x5', '3玫瑰,5玫瑰', '']);
  expect(itemList([], 1)).toBe('');
  expect([
    getLimitCountDes(All, -1, 0),
    getLimitCountDes(DAY, 5, 2),
    getLimitCountDes(MONTH, 5, 5, false),
    getLimitTypeDes2(MONTH, 4),
  ]).toEqual(['', 'CN_751<br>3/5', 'CN_749<font color="#FF0000">0</font>/5', 'CN_749<br>4']);
});

it('cuts a line where its place ends', () => {
  const label = new GTextField();
  label.fontSize = 20;
  const shown = (text: string) => {
    renderSaveLab(label, text, 100);
    return label.text;
  };
  // Room for ten letters, or five Chinese ones.
  expect(['garden', 'gardeners!', '花园里有', '花园里有花'].map(shown)).toEqual([
    'garden',
    'gardene...',
    '花园里有',
    '花园...',
  ]);
});

it('replaces a reward whose last flower or vase is there already', () => {
  begin();
  const cells = (...ids: number[]) => ids.map((entityID) => ({ entityID, value: 1 }));
  Mgr.data.addItem(VASE, 1);
  const replaceRewards = cells(9);
  const given = (rewardItems: CfgItem[]) => givenBy({ rewardItems, replaceRewards }, false);
  const replaced = [cells(VASE, CARD), cells(CARD, VASE, 5), cells(5), []].map((one) => given(one) === replaceRewards);
  expect(replaced).toEqual([false, true, false, false]);
  // With nothing else for it, what lies beside the vase still comes.
  expect(givenBy({ rewardItems: cells(5, VASE), replaceRewards: [] }, false)).toEqual(cells(5, VASE));
});

it('splits a number at random, within its bounds', () => {
  for (let i = 0; i < 20; i++) {
    const parts = randomParts(5, 1, 9, 20);
    expect([parts.length, parts.reduce((sum, part) => sum + part, 0)]).toEqual([5, 20]);
    expect(parts.every((part) => part >= 1 && part <= 9)).toBe(true);
  }
  expect([loopNumber(7, 3), loopNumber(3, 3)]).toEqual([1, 3]);
});
