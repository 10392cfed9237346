import { Dictionary } from '../../framework/collections/dictionary';
import { jsonList, jsonMap } from '../../framework/text/json';
import { TimeUtil } from '../../framework/time/timeUtil';
import type { ProfileInfo } from '../../net/messages';
import { whole } from './numbers';

/** What the server remembers of a player, one record for each `ProfileType`. A missing one reads like an empty one. */
export class Profile extends Dictionary<ProfileInfo> {
  text(type: number): string {
    return this.getValue(type)?.info ?? '';
  }

  number(type: number): number {
    return whole(this.text(type));
  }

  list<T = number>(type: number): T[] {
    return jsonList(this.text(type));
  }

  /** The entries of an object. */
  entries(type: number): [key: string, value: any][] {
    return Object.entries(jsonMap(this.text(type)));
  }

  /** The record was made today. */
  isToday(type: number): boolean {
    const record = this.getValue(type);
    return record !== undefined && TimeUtil.isTheSameDay(record.time);
  }
}
