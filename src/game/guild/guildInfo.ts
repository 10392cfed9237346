import { LanguageCode } from '../../core/framework/records/codes';
import type { GUILD_INFO } from '../../core/net/messages';

export class GuildInfo {
  Id = 0;
  Name = '';
  Level = 0;
  /** The slogan. */
  Title = '';
  Notice = '';
  /** The guild's funds. */
  Money = 0;
  /** Of members. */
  Count = 0;
  /** The leaders say who may join. */
  isCheck = true;
  Condition = '';
  ActPoint = 0;
  Exp = 0;
  /** Tier in the league. */
  Rank = 0;
  LangType: string = LanguageCode.EN;

  private isinit = false;

  /** The server numbers the guild languages; there is one. */
  static GuildLangTypeToLanguageCode(_type: number): string {
    return LanguageCode.ZH;
  }

  static LanguageCodeToGuildLangType(_code: string): number {
    return 1;
  }

  get isInit(): boolean {
    return this.isinit;
  }

  setData(guild: GUILD_INFO, withRank: boolean): void {
    this.Id = guild.guildId;
    this.Name = guild.name;
    this.Level = guild.level;
    this.Title = guild.slogan;
    this.Notice = guild.notice;
    this.Money = guild.money;
    this.Count = guild.num;
    this.isCheck = guild.joinApprove === 1;
    this.Condition = guild.requirement;
    this.ActPoint = guild.activity;
    this.Exp = guild.exp;
    if (withRank) this.Rank = guild.quality;
    this.LangType = GuildInfo.GuildLangTypeToLanguageCode(guild.lang);
    this.isinit = true;
  }
}
