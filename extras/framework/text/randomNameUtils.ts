import { AssetManager } from '../../../src/core/framework/assets/assetManager';
import { loadFile } from '../../../src/core/framework/assets/loadFile';
import { unpackText } from '../bytes/gzipUtils';
import { JSEnvironment } from '../jsEnvironment';

let lists: string[][] = [];

const anyOf = (list: string[]) => list[Math.floor(Math.random() * list.length)];

/** Player names by chance. */
export const RandomNameUtils = {
  /** Reads a packed file of one or two lists, one name a line; the second holds what follows a name of the first. */
  async initRandomName(url: string, done: () => void): Promise<void> {
    try {
      RandomNameUtils.readNames(unpackText(await loadFile(url, 'binary')));
    } finally {
      AssetManager.instance.cache.markAssetNotCache(url);
    }
    done();
  },

  readNames(text: string): void {
    lists = text
      .split(/!split!\r?\n/)
      .filter(Boolean)
      .map((part) => part.split(/\r?\n/));
  },

  getRandomName(): string {
    if (lists.length === 0) return `rand${Math.floor(Math.random() * 100_000)}`;
    return lists.slice(0, 2).map(anyOf).join('');
  },

  /** Has the page check a text, where it can; 0 says that it may be used. */
  checkMsgValid(text: string, type: number, callback: (code: number, text: string) => void): void {
    if (JSEnvironment.getVar('funcCheckMsgValid')) JSEnvironment.callFunc('funcCheckMsgValid', text, type, callback);
    else callback(0, text);
  },
};
