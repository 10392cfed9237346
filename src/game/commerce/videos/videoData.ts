import { VideoReset } from '../../../core/config/ids';
import { Mgr } from '../../../core/session/locator/mgr';

/** How often the player has watched each rewarded video since it began anew, and how often is left. */
export class VideoData {
  private readonly _videoList = new Map<number, number>();
  /** The videos that begin anew at midnight, and those that do at five in the morning. */
  private readonly list0 = new Set<number>();
  private readonly list5 = new Set<number>();

  setPB(videoList: ReadonlyMap<number, number>, hourVideoList: ReadonlyMap<number, number>): void {
    for (const [id, count] of videoList) this.file(this.list0, id, count);
    for (const [id, count] of hourVideoList) this.file(this.list5, id, count);
  }

  clearTimes(group: number): void {
    for (const id of group === VideoReset.Midnight ? this.list0 : this.list5) this._videoList.set(id, 0);
  }

  /** Below 0 when the server has counted more than there are. */
  getLeftVideoCount(videoId: number): number {
    const row = Mgr.cfg.row('Video', videoId);
    return row ? row.limit - (this._videoList.get(videoId) ?? 0) : 0;
  }

  addVideoCostCount(videoId: number, amount: number): void {
    const count = this._videoList.get(videoId);
    if (count !== undefined) this._videoList.set(videoId, count + amount);
    else {
      const isDaily = Mgr.cfg.row('Video', videoId)?.freshTime === VideoReset.Midnight;
      this.file(isDaily ? this.list0 : this.list5, videoId, amount);
    }
  }

  private file(list: Set<number>, videoId: number, count: number): void {
    list.add(videoId);
    this._videoList.set(videoId, count);
  }
}
