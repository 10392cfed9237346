import type { COMPETITION_LOG, Record } from '../../../core/net/messages';

/** One line of the daily record. The task log of the guild league keeps its lines in the same form. */
export class RecordInfo {
  Time = 0;
  /** Kind of a log line. */
  Gold = 0;
  /** Place of a log line's task on the board. */
  Exp = 0;
  /** Task of a log line. */
  Diamond = 0;
  /** Score of a log line. */
  Praise = 0;
  /** Amount of a log line. */
  Harvest = 0;
  /** Item of a log line. */
  Sale = 0;
  Order = 0;
  Box = 0;
  /** Who a log line is about. */
  Name = '';

  setData(record: Record): void {
    this.Time = record.time;
    this.Gold = record.gold;
    this.Exp = record.exp;
    this.Diamond = record.diamond;
    this.Praise = record.praise;
    this.Harvest = record.harvest;
    this.Sale = record.sale;
    this.Order = record.order;
    this.Box = record.box;
  }

  setData2(line: COMPETITION_LOG): void {
    this.Time = line.time;
    this.Gold = line.type;
    this.Exp = line.pos;
    this.Diamond = line.taskId;
    this.Praise = line.score;
    this.Harvest = line.num;
    this.Sale = line.itemId;
    this.Name = line.name;
  }
}
