import type { CELL, S_GUILD_CELL } from '../../../core/net/messages';

/** The flowers that the guild asks its members for. */
export class Buying {
  /** By their numbers; those that nothing was told of are locked. Unset until the board is known. */
  guildCellList: Map<number, CELL> | undefined = undefined;
  /** How often the player has given flowers today. */
  myCommitCount = 0;

  parseCellInfo({ list, commitCount }: S_GUILD_CELL): void {
    this.guildCellList = new Map();
    for (const cell of list) this.setCell(cell);
    this.myCommitCount = commitCount;
  }

  /** Without a flower it is empty. */
  setCell(cell: Pick<CELL, 'cellId'> & Partial<CELL>): void {
    this.guildCellList ??= new Map();
    this.guildCellList.set(cell.cellId, { itemId: 0, num: 0, shelfCount: 0, ...cell });
  }

  isCellUnlock(id: number): boolean {
    return this.getCellData(id) !== undefined;
  }

  getCellData(id: number): CELL | undefined {
    return this.guildCellList?.get(id);
  }

  /** What a cell asks for, if it asks for anything. */
  requestIn(id: number): CELL | undefined {
    const cell = this.getCellData(id);
    return cell?.itemId ? cell : undefined;
  }
}
