import { expect, it } from 'vitest';
import { Config } from '../src/core/config/constants';
import { ConfigMgr, readGameData } from '../src/core/config/gameData';
import { TaskType } from '../src/core/config/ids';
import { ConfigCenter } from '../src/core/config/tableCentre';
import { checkTables } from './checkTables';
import { buildGameData, gameTables } from './gameData';

it('finds the sample game complete, and starts with it', async () => {
  expect(checkTables(gameTables())).toEqual([]);
  ConfigMgr.me.init(await readGameData(buildGameData()));
  const cfg = new ConfigCenter();
  Config.startup(cfg, { platform: 'web', isIos: false, isNovelapp: false });
  expect(Config.MaxLevel).toBe(60);
  expect(cfg.getItemName(cfg.rows('Flower')[0].flowerId)).toBe('初雪');
});

it('names each fault', () => {
  const data = structuredClone(gameTables()) as Record<string, { data: Record<string, unknown>[] }>;
  data.Itme = { data: [] };
  data.UserLevel.data.splice(4, 1);
  data.CommonConfig.data = data.CommonConfig.data.filter(({ id }) => id !== 1049);
  Object.assign(data.Item.data[0], { colour: 1, price: '5', itemName: 'N0', source: [77] });
  data.Item.data.push({ ...data.Item.data[1] }, { quality: 1 });
  data.Training.data[12].taskType = TaskType.bedUnlocked;
  const [pack] = data.PaymentLevel.data.filter(({ zkShow }) => zkShow === 'img_zk5');
  pack.zkShow = 'img_zk4';
  const { cardId } = data.Flower.data[2];
  data.SevenLogin.data[1].rewardItems = [{ entityID: cardId, value: 1 }];
  const id = data.Item.data[0].itemId;
  expect(checkTables(data, ['CN_nowhere'])).toEqual([
    'Itme: there is no such table',
    `Item ${data.Item.data[1].itemId}: stands there twice`,
    'Item: a row has no itemId',
    'CommonConfig 1049: missing',
    'ClientCn CN_nowhere: missing',
    'UserLevel 5: missing',
    'Training 13: asks for what a player may have already',
    `PaymentLevel ${pack.goodId}: costs 18 instead of 36, not 4折`,
    `Item ${id}: itemName names ClientCn N0, which is missing`,
    `Item ${id}: price can't hold "5"`,
    `Item ${id}: source names GetWay 77, which is missing`,
    `Item ${id}: there is no column colour`,
    `SevenLogin 2: gives ${cardId}, the card of a flower that comes with a level`,
  ]);
});

it('opens at most three icons or places with a level, once the first steps are done', () => {
  const { ClientCn, FunOpen, FunBtn, Buildding } = gameTables() as Record<string, { data: Record<string, number>[] }>;
  const shown = [...FunBtn.data.filter(({ isShowMain }) => isShowMain), ...Buildding.data].map(({ funId }) => funId);
  const opened = FunOpen.data.filter(({ funId, minLevel }) => shown.includes(funId) && minLevel > 5 && minLevel < 99);
  const crowded = opened.filter(({ minLevel }) => opened.filter((one) => one.minLevel === minLevel).length > 3);
  const nameOf = ({ funName }: Record<string, number>) => ClientCn.data.find(({ id }) => id === funName)?.value;
  expect(crowded.map((row) => `${nameOf(row)}: ${row.minLevel}`)).toEqual([]);
});
