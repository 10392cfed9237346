import { ProfileType } from '../../config/ids';
import { jsonMap } from '../../framework/text/json';
import { serverTime } from '../../framework/time/serverTime';
import type { ProfileInfo } from '../../net/messages';
import { Rpc } from '../../net/rpc';
import { BaseData } from '../../ui/mvc/baseData';
import { Profile } from '../records/profile';

/** The small facts that the server remembers of the player. */
export class ProfileRecords extends BaseData {
  profile = new Profile();
  /** Those of the garden on the screen, which may be another player's. */
  private shown = this.profile;

  /** Answers whether they are the player's own. */
  protected keepRecords(records: readonly ProfileInfo[], isVisiting: boolean): boolean {
    this.shown = new Profile();
    for (const record of records) this.shown.set(record.infoType, record);
    if (!isVisiting) this.profile = this.shown;
    return !isVisiting;
  }

  /** The worn decorations of the garden on the screen, by place. */
  get dresses(): Record<string, number> | undefined {
    const record = this.shown.getValue(ProfileType.USER_INFO_TYPE_TRIMMING_WEAR_INFO);
    return record && jsonMap(record.info);
  }

  /** The first change of the name is free. */
  get firstRename(): boolean {
    return !this.profile.hasKey(ProfileType.USER_INFO_TYPE_EDIT_NAME);
  }

  set firstRename(_isFree: boolean) {
    if (this.firstRename) this.setProfile(ProfileType.USER_INFO_TYPE_EDIT_NAME, '1');
  }

  get guildId(): number {
    return this.profile.number(ProfileType.USER_INFO_TYPE_GUILD_ID);
  }

  set guildId(id: number) {
    this.setProfile(ProfileType.USER_INFO_TYPE_GUILD_ID, String(id));
  }

  get isJoinGuild(): boolean {
    return this.guildId !== 0;
  }

  /** Rewards come without their video until then. */
  get videoFreeTime(): number {
    return this.profile.number(ProfileType.USER_INFO_TYPE_VIDEO_FREE);
  }

  get isVideoFree(): boolean {
    return this.videoFreeTime > serverTime();
  }

  /** Flowers sell for more until then. */
  get videoRewardTime(): number {
    return this.isVideoFree ? this.videoFreeTime : this.profile.number(ProfileType.USER_INFO_TYPE_VIDEO_BUFF);
  }

  get isVideoReward(): boolean {
    return this.hadVideoReward(serverTime());
  }

  hadVideoReward(time: number): boolean {
    return Math.max(this.videoFreeTime, this.profile.number(ProfileType.USER_INFO_TYPE_VIDEO_BUFF)) > time;
  }

  /** The daily reward of the VIPs was taken today. */
  get isVipReward(): boolean {
    return this.profile.isToday(ProfileType.USER_INFO_TYPE_VIP_REWARD);
  }

  set isVipReward(_isTaken: boolean) {
    this.setProfile(ProfileType.USER_INFO_TYPE_VIP_REWARD, '1', Rpc.me.unanswered.askedAt);
  }

  /** Days on which the reward for opening the game from a host's sidebar was taken. */
  get ttSliderRewardDays(): number {
    return this.profile.number(ProfileType.USER_INFO_TYPE_TT_SIDEBAR_DAY);
  }

  /** Today's was taken. */
  get isSidebarTaken(): boolean {
    return this.profile.isToday(ProfileType.USER_INFO_TYPE_TT_SIDEBAR_DAY);
  }

  set isSidebarTaken(_isTaken: boolean) {
    const days = String(this.ttSliderRewardDays + 1);
    this.setProfile(ProfileType.USER_INFO_TYPE_TT_SIDEBAR_DAY, days, Rpc.me.unanswered.askedAt);
  }

  /** The order boxes that were taken today. */
  get orderBox(): number[] {
    const type = ProfileType.USER_INFO_TYPE_FLOWER_ORDER_BOX;
    return this.profile.isToday(type) ? this.profile.list(type) : [];
  }

  /** Prolongs a record that holds the end of something. */
  protected prolong(type: number, duration: number): void {
    const now = serverTime();
    this.setProfile(type, String(Math.max(this.profile.number(type), now) + duration));
  }

  /** Replaces a record, as of now unless told otherwise. */
  setProfile(type: number, info: string, time: number = serverTime()): void {
    this.profile.set(type, { infoType: type, info, time });
  }
}
