import type { S_RECORD } from '../../../core/net/messages';
import { RecordInfo } from './recordInfo';

/** What the player did on each of the last days, the oldest first. */
export class DailyRecordData {
  records: RecordInfo[] = [];

  parseRecords({ list }: S_RECORD): void {
    this.records = list.map((line) => {
      const record = new RecordInfo();
      record.setData(line);
      return record;
    });
    this.records.sort((a, b) => a.time - b.time);
  }
}
