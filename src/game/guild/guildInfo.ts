import { LanguageCode } from '../../core/framework/records/codes';
import type { GUILD_INFO } from '../../core/net/messages';

export class GuildInfo {
  id = 0;
  name = '';
  level = 0;
  /** The slogan. */
  title = '';
  notice = '';
  /** The guild's funds. */
  money = 0;
  /** Of members. */
  count = 0;
  /** The leaders say who may join. */
  isCheck = true;
  condition = '';
  actPoint = 0;
  exp = 0;
  /** Tier in the league. */
  rank = 0;
  langType: string = LanguageCode.EN;

  private isinit = false;

  /** The server numbers the guild languages; there is one. */
  static guildLangTypeToLanguageCode(_type: number): string {
    return LanguageCode.ZH;
  }

  static languageCodeToGuildLangType(_code: string): number {
    return 1;
  }

  get isInit(): boolean {
    return this.isinit;
  }

  setData(guild: GUILD_INFO, withRank: boolean): void {
    this.id = guild.guildId;
    this.name = guild.name;
    this.level = guild.level;
    this.title = guild.slogan;
    this.notice = guild.notice;
    this.money = guild.money;
    this.count = guild.num;
    this.isCheck = guild.joinApprove === 1;
    this.condition = guild.requirement;
    this.actPoint = guild.activity;
    this.exp = guild.exp;
    if (withRank) this.rank = guild.quality;
    this.langType = GuildInfo.guildLangTypeToLanguageCode(guild.lang);
    this.isinit = true;
  }
}
