import { afterEach, beforeEach, expect, it } from 'vitest';
import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { EnterFrameDispatcher } from '../../../src/core/framework/time/enterFrameDispatcher';
import { useClock } from '../../../src/engine/display/clock';
import { enginePass } from '../../../src/engine/display/loop';
import { BaseLoadNode, type LoadNode } from './baseLoadNode';
import { ResBackgroundLoader } from './resBackgroundLoader';
import { ResLoadHelper } from './resLoadHelper';

let loads: string[] = [];

beforeEach(() => {
  SingletonUtil.clear();
  loads = [];
  const loadRes = async (url: string) => {
    loads.push(url);
    return url.startsWith('missing') ? null : url;
  };
  AssetManager.instance.registerResLoader({ loadRes, disposeRes() {} });
});
afterEach(() => {
  useClock();
  SingletonUtil.clear();
});

const settle = async () => {
  for (let i = 0; i < 3; i++) {
    await new Promise((next) => setImmediate(next));
    enginePass();
  }
};
const isInUse = (url: string) => AssetManager.instance.cache.usingAssets().some((bundle) => bundle.url === url);

it('loads a batch once, tells how far it is, and holds it', async () => {
  const helper = new ResLoadHelper();
  const told: unknown[] = [];
  helper.setResLoadOnProgressCallback((fraction) => told.push(fraction));
  helper.setResLoadedCallback(() => told.push('done'));
  helper.start();
  for (const url of ['a.txt', 'b.txt', 'a.txt']) helper.addResList(url, 'text');
  helper.start();
  helper.start();
  await settle();
  expect([told, loads, isInUse('a.txt')]).toEqual([[0.5, 1, 'done'], ['b.txt', 'a.txt'], true]);
  helper.setResLoadErrorCallback(() => told.push('failed'));
  helper.setResLoadedCallback(() => told.push('never'));
  for (const url of ['c.txt', 'missing.txt']) helper.addResList(url, 'text');
  await settle();
  expect([told.slice(3), helper.hasResLoadFinished()]).toEqual([['failed'], true]);
});

it('fetches ahead, each file once', async () => {
  ResBackgroundLoader.loadRes('early.txt');
  for (const url of ['x.txt', 'x.txt', 'missing.txt']) ResBackgroundLoader.enable().loadRes(url, 'text');
  await settle();
  ResBackgroundLoader.loadRes('missing.txt');
  expect(loads).toEqual(['x.txt', 'missing.txt', 'missing.txt']);
  expect(isInUse('x.txt')).toBe(true);
  (EnterFrameDispatcher.instance as any).runFrame(0);
  expect(isInUse('x.txt')).toBe(false);
});

it('orders waiting loads by weight and joins wishes for one file', () => {
  const list = new BaseLoadNode();
  const node = (url: string, weight: number): LoadNode => ({
    url,
    weight,
    groupName: '',
    resType: 'image',
    callback: settle,
    caller: null,
  });
  const urls = () => (list as any)._dataList.map((task: { url: string }) => task.url).join('');
  for (const [url, weight] of [
    ['b', 2],
    ['a', 1],
    ['c', 3],
  ] as const) {
    list.addWorkerData(list.createWorkerData(node(url, weight)), true);
  }
  expect([urls(), list.joinLoadNode(node('c', 0), true), urls(), list.joinLoadNode(node('x', 0))]).toEqual([
    'abc',
    true,
    'cab',
    false,
  ]);
  expect([list.removeWorkerData(node('c', 3)), list.removeWorkerData(node('c', 3)), urls()]).toEqual([
    false,
    true,
    'ab',
  ]);
});
