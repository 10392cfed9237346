import { expect, test } from 'vitest';
import { EngineVersionManager, UrlUtils } from './engineVersionManager';

const versions = { verDic: { 'resource/a.png': 7, 'resource/zero.png': 0 }, defaultVer: 3 };

test('a published build loads every resource from the folder of its version', () => {
  const manager = new EngineVersionManager();
  manager.init({ isPublish: true, resRoot: 'resource/', webUrl: 'https://host/' }, versions);
  manager.init({ isPublish: false, webUrl: '' });
  const cases: [string, string][] = [
    ['resource/a.png', 'https://host/ver/7/resource/a.png'],
    ['resource/a.png?v=12', 'https://host/ver/7/resource/a.png'],
    ['http://page/resource/b.png', 'https://host/ver/3/resource/b.png'],
    ['resource/zero.png', 'https://host/ver/3/resource/zero.png'],
    ['loading.jpg', 'loading.jpg'],
  ];
  for (const [url, versioned] of cases) expect(manager.rewrite(url)).toBe(versioned);
  expect(manager.getVirtualUrl('resource/a.png', false)).toBe('ver/7/resource/a.png');
  expect(UrlUtils.getCdnUrl('ver/7/resource/a.png')).toBe('resource/a.png');
});

test('any other build loads them as they are', () => {
  const manager = new EngineVersionManager();
  manager.init({ isPublish: false, resRoot: '', webUrl: '' }, versions);
  expect(manager.rewrite('resource/a.png')).toBe('resource/a.png');
  expect(manager.getUrlVersion('resource/a.png')).toBe('1');
});
