import { decompressSync, strFromU8 } from 'fflate';
import { hasPage } from '../../engine/display/headless';
import { Dictionary } from '../framework/collections/dictionary';
import { Loggers } from '../framework/log/loggers';
import { LogUtil } from '../framework/log/logUtil';
import { SingletonUtil } from '../framework/pools/singleton';
import { type Cfg, type TableName, tables } from './tables';

/** The document of the game-data file: the rows of each table. */
export type GameData = { readonly [table: string]: { readonly data?: readonly object[] } | undefined };

/** Shown when the file can't be read. */
export const GAME_DATA_ERROR = '网络加载错误，请DEBUG';

const GZIP = 0x1f;

/** The browser does it by itself where it knows how, many times quicker than a script. */
async function unpack(file: Uint8Array): Promise<string> {
  if (!hasPage || typeof DecompressionStream === 'undefined') return strFromU8(decompressSync(file));
  const stream = new DecompressionStream(file[0] === GZIP ? 'gzip' : 'deflate');
  return new Response(new Blob([file as Uint8Array<ArrayBuffer>]).stream().pipeThrough(stream)).text();
}

/** Reads the game-data file, JSON packed by gzip or zlib. Fails when it is empty or damaged. */
export async function readGameData(file: Uint8Array): Promise<GameData> {
  const document: unknown = JSON.parse(await unpack(file));
  if (typeof document !== 'object' || document === null) throw new Error('The game data holds no tables');
  return document as GameData;
}

/** Hands out the tables of the game-data file. */
export class ConfigMgr {
  private data: GameData | undefined;
  private codes: Dictionary<Cfg<'CodeCfg'>> | undefined;

  static get me(): ConfigMgr {
    return SingletonUtil.getSingleton(ConfigMgr);
  }

  init(data: GameData): void {
    this.data = data;
    this.codes = undefined;
  }

  /** Builds a table anew: its rows by the text of their key, whole numbers first. Keep what you get. */
  getBean<N extends TableName>(name: N): Dictionary<Cfg<N>> {
    const table = new Dictionary<Cfg<N>>();
    if (!this.data) return table;
    const rows = this.data[name]?.data;
    if (!rows) Loggers.error(`config.data read error! no table ${name}`);
    const { key } = tables[name];
    for (const row of rows ?? []) {
      const value = (row as Record<string, string | number | null | undefined>)[key];
      if (value === undefined || value === null) LogUtil.w('获取配置表的唯一key 错误了。。。');
      else table.set(value, row as Cfg<N>);
    }
    return table;
  }

  /** How to tell the player about an error code of the server; nothing before the file has been read. */
  getCodeMessage(code: number | string): Cfg<'CodeCfg'> | undefined {
    if (this.data) this.codes ??= this.getBean('CodeCfg');
    return this.codes?.getValue(code);
  }
}
