import type { COMPETITION_LOG, Record } from '../../../core/net/messages';

/** One line of the daily record. The task log of the guild league keeps its lines in the same form. */
export class RecordInfo {
  time = 0;
  /** Kind of a log line. */
  gold = 0;
  /** Place of a log line's task on the board. */
  exp = 0;
  /** Task of a log line. */
  diamond = 0;
  /** Score of a log line. */
  praise = 0;
  /** Amount of a log line. */
  harvest = 0;
  /** Item of a log line. */
  sale = 0;
  order = 0;
  box = 0;
  /** Who a log line is about. */
  name = '';

  setData(record: Record): void {
    this.time = record.time;
    this.gold = record.gold;
    this.exp = record.exp;
    this.diamond = record.diamond;
    this.praise = record.praise;
    this.harvest = record.harvest;
    this.sale = record.sale;
    this.order = record.order;
    this.box = record.box;
  }

  setData2(line: COMPETITION_LOG): void {
    this.time = line.time;
    this.gold = line.type;
    this.exp = line.pos;
    this.diamond = line.taskId;
    this.praise = line.score;
    this.harvest = line.num;
    this.sale = line.itemId;
    this.name = line.name;
  }
}
