import type { Record, S_RECORD } from '../../../core/net/messages';

/** What the player did on each of the last days, the oldest first. */
export class DailyRecordData {
  records: Record[] = [];

  parseRecords({ list }: S_RECORD): void {
    this.records = [...list].sort((a, b) => a.time - b.time);
  }
}
