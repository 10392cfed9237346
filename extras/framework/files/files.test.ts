import { afterEach, expect, it } from 'vitest';
import { EngineVersionManager } from '../../../src/core/framework/assets/engineVersionManager';
import { SingletonUtil } from '../../../src/core/framework/pools/singleton';
import { type MiniHostApi, MiniHostFiles } from './miniHostFiles';

afterEach(() => SingletonUtil.clear());

function hostWith(archive: Record<string, string>): MiniHostApi {
  const files = new Map<string, string>();
  const stat = (path: string) => (files.has(path) ? { isFile: true, size: 1 } : null);
  return {
    getPkgPrefix: () => 'pkg/',
    accessSync: (path) => files.has(path),
    accessPkgSync: () => false,
    statSync: stat,
    statPathSync: () => ({}),
    mkdirSync() {},
    copyFileSync() {},
    removeFileSync: (path) => void files.delete(path),
    readFileSync: () => '',
    writeFile() {},
    readFile: (path, _text, done) => done(files.has(path) ? 0 : 2, new TextEncoder().encode(files.get(path))),
    readPkgFile() {},
    download(url, path, done) {
      files.set(path, url);
      done(url.includes('missing') ? 404 : 0);
    },
    getUrl: (path) => `host://${path}`,
    canUseImageUrl: () => true,
    unzip(_path, folder, version, done) {
      for (const [name, text] of Object.entries(archive)) files.set(`${version}/${folder}${name}`, text);
      done(0, `${version}/${folder}`, Object.keys(archive));
    },
  };
}

it('unpacks archives and lends pictures that are on the device', async () => {
  const versions = { verDic: { 'resource/config/config.zip': 3 }, defaultVer: 1 };
  EngineVersionManager.instance.init({ isPublish: true, resRoot: 'resource/', webUrl: 'https://cdn/' }, versions);
  const one = new MiniHostFiles(hostWith({ 'config.json': '{"a":1}' }));
  const content = (await one.loadCompressedData('resource/config/config.data')) as Uint8Array;
  expect(new TextDecoder().decode(content)).toBe('{"a":1}');
  const several = new MiniHostFiles(hostWith({ a: '1', b: '2' }));
  expect(await several.loadCompressedData('resource/config/config.data')).toEqual({
    fullOutPath: '3/resource/config/config/',
    subFiles: ['a', 'b'],
  });
  await expect(one.loadCompressedData('resource/missing.data')).rejects.toThrow('404');
  expect(one.getImageFileUrl('resource/a.png')).toBeNull();
  await one.download('resource/a.png');
  expect(one.getImageFileUrl('resource/a.png')).toBe('host://ver/1/resource/a.png');
});
