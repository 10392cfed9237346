import type { ProfileInfo as ProfileMessage } from '../../net/messages';

/** One of the small facts that the server keeps about a player. */
export class ProfileInfo {
  /** A `ProfileType`. */
  type = 0;
  /** A number, a comma list or a JSON text, as the kind has it. */
  info = '';
  time = 0;

  static create(type: number, info: string, time: number): ProfileInfo {
    return Object.assign(new ProfileInfo(), { type: type, info: info, time: time });
  }

  setData(message: ProfileMessage): void {
    this.type = message.infoType;
    this.info = message.info;
    this.time = message.time;
  }
}
