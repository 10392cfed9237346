import type { ProfileInfo as ProfileMessage } from '../../net/messages';

/** One of the small facts that the server keeps about a player. */
export class ProfileInfo {
  /** A `ProfileType`. */
  Type = 0;
  /** A number, a comma list or a JSON text, as the kind has it. */
  Info = '';
  Time = 0;

  static create(type: number, info: string, time: number): ProfileInfo {
    return Object.assign(new ProfileInfo(), { Type: type, Info: info, Time: time });
  }

  setData(message: ProfileMessage): void {
    this.Type = message.infoType;
    this.Info = message.info;
    this.Time = message.time;
  }
}
