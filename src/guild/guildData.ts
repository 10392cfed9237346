import type { MY_TASK } from '../net/messages';
import { BaseData } from '../ui/mvc/baseData';
import { GuildInfo } from './guildInfo';

/** One task of the guild league. */
export interface MatchTask {
  readonly TaskId: number;
  readonly TargetId: number;
  readonly FinishCount: number;
  readonly Count: number;
  readonly EndTime: number;
  readonly IsActive: boolean;
  readonly isComplete: boolean;
}

/** The player's guild and its league. He has none yet. */
export class GuildData extends BaseData {
  readonly Info = new GuildInfo();
  /** What the player may spend; unset until the guild is known. */
  MyMoney: number | undefined;
  /** The own guild in the league. */
  readonly MySelfMatch = { Point: 0 };
  /** When the first of the hired helpers leaves. */
  MyHireTime = Number.MAX_SAFE_INTEGER;
  ShareGetTimes = 0;
  /** The chat's lines, the latest last. */
  readonly Chats: { readonly Id: number; readonly Content: string }[] = [];
  /** The league's battle ran at login, and runs now. */
  LoginBattle = false;
  IsBattle = false;
  MatchBattleStartTime = 0;
  MatchBattleEndTime = 0;
  MatchLeftTimes = 0;
  MatchMaxTimes = 0;
  readonly MatchSelfInfo = { TaskIndex: 0 };
  GetMatchTask(_index: number): MatchTask | undefined {
    return undefined;
  }
  parseLoginGuildTask(_task: MY_TASK): void {}
}
