import { decompressSync, strFromU8 } from 'fflate';
import { loadFile } from '../../src/core/framework/assets/loadFile';
import type { ByteArray } from '../../src/core/framework/bytes/byteArray';
import { decodeText } from '../../src/core/framework/bytes/utf8';
import { Loggers } from '../../src/core/framework/log/loggers';
import type { Unpacked } from '../framework/files/miniHostFiles';

type Rows = readonly object[];
/** The rows alone, or as the game-data file holds them. */
type Table = Rows | { readonly data?: Rows };

/** How the cells of a column are read, by the column's type. */
const cells: readonly ((bytes: ByteArray) => unknown)[] = [
  (bytes) => bytes.readBoolean(),
  (bytes) => bytes.readByte(),
  (bytes) => bytes.readShort(),
  (bytes) => bytes.readInt(),
  (bytes) => bytes.readFloat(),
  (bytes) => bytes.readDouble(),
  (bytes) => bytes.readCustomString(),
  (bytes) => bytes.readUTF(),
];

function times<T>(count: number, make: () => T): T[] {
  const list: T[] = [];
  for (let i = 0; i < count; i++) list.push(make());
  return list;
}

/** Reads tables in forms other than the game-data file's. Patches lie over them and replace whole tables. */
export class ConfigParser {
  private tables = new Map<string, Table>();
  private readonly patches = new Map<string, Rows>();

  /** Adds the tables of a typed binary file. */
  build(bytes: ByteArray): void {
    bytes.littleEndian = true;
    for (let left = bytes.readInt(); left > 0; left--) {
      const name = bytes.readCustomString();
      const columns = times(bytes.readInt(), () => ({ name: bytes.readCustomString(), type: bytes.readInt() }));
      const known = columns.filter(({ type }) => cells[type]);
      const readRow = () => Object.fromEntries(known.map((column) => [column.name, cells[column.type](bytes)]));
      this.tables.set(name, times(bytes.readInt(), readRow));
    }
  }

  /** Takes the tables of an unpacked archive, one a file, named after it. A file that can't be read is left out. */
  async buildFromJsonFiles(
    { fullOutPath, subFiles }: Unpacked,
    done: () => void,
    read = (path: string) => loadFile<Uint8Array>(path, 'binary'),
  ): Promise<void> {
    if (!fullOutPath || !subFiles?.length) return;
    const files = await Promise.allSettled(
      subFiles.map(async (file) => JSON.parse(decodeText(await read(fullOutPath + file))) as { data: Rows }),
    );
    this.tables = new Map();
    files.forEach((file, i) => {
      if (file.status === 'fulfilled') this.tables.set(subFiles[i].split('.')[0], file.value.data);
      else Loggers.error(`配置读取错误:${subFiles[i]}`, file.reason);
    });
    done();
  }

  /** Takes the tables of a text in the form of the game-data file. */
  buildFromString(text: string): void {
    this.tables = new Map(Object.entries(JSON.parse(text)));
  }

  /** The rows of a table that several patches name are those of the last. */
  addPatchCfg(patch: Readonly<Record<string, Rows>>): void {
    for (const [name, rows] of Object.entries(patch)) this.patches.set(name, rows);
  }

  /** Loads patches as plain text (".json") or packed (".bin"). One that can't be read is left out. */
  async loadPatches(urls: readonly string[] = []): Promise<void> {
    for (const url of urls) {
      try {
        if (url.endsWith('.json')) this.addPatchCfg(await loadFile(url, 'json'));
        else if (url.endsWith('.bin')) this.addPatchCfg(unpack(await loadFile(url, 'binary')));
        else Loggers.error(`can't find json patch file!${url}`);
      } catch (error) {
        Loggers.error(`load patch fail!${url}`, error);
      }
    }
  }

  getData(name: string): Rows | undefined {
    const table = this.patches.get(name) ?? this.tables.get(name);
    if (!table) Loggers.error(`config.data read error! no table ${name}`);
    return table && 'data' in table ? table.data : (table as Rows | undefined);
  }
}

const unpack = (file: Uint8Array) => JSON.parse(strFromU8(decompressSync(file)));
