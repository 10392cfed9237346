import { Loggers } from '../framework/log/loggers';
import { language } from '../framework/text/clientTexts';
import { StringUtil } from '../framework/text/stringUtil';
import { Words } from '../framework/text/words';
import { MainTask } from './limits';
import { SettingId } from './settings';
import type { ConfigCenter } from './tableCentre';
import type { Cfg, TableName } from './tables';

/** Rows of `CommonConfig` that hold one number. */
const numbers = {
  waterLimit: SettingId.WaterLimit,
  vipWaterLimit: SettingId.VipWaterLimit,
  vipExpAddPercent: SettingId.VipExp,
  videoCoinAddPercent: SettingId.VideoGold, // a factor, in spite of its name
  rabbitRefreshTime: SettingId.RabbitPause,
  trainShowLevel: SettingId.TrainLevel,
};

/** Rows of `CommonConfig` that are read as far as they are a whole number. */
const wholeNumbers = {
  MaxChat: SettingId.ChatMessages,
  NotVideoRabbit: SettingId.RabbitsBeforeVideo,
  NoticeFirstTime: SettingId.FirstNotice,
  NoticeLoopTime: SettingId.NextNotice,
  NoticeLoopSpeed: SettingId.NoticeSpeed,
  MaxGuildCondition: SettingId.GuildConditionLength,
  MaxGuildNotice: SettingId.GuildNoticeLength,
  New_Complete: SettingId.LastGuide,
  RabbitTipLevel: SettingId.RabbitHintLevel,
};

/** The longest names; they change with the language. */
const nameLimits = {
  MaxGuildName: SettingId.GuildNameLength,
  MaxName: SettingId.NameLength,
  MaxGuildLevelName: SettingId.GuildRankLength,
};

/** Rows of `CommonConfig` that hold a list. */
const lists = { levelsCfg: SettingId.StarLevels, starCosts: SettingId.StarPrices };

const clientTexts = {
  DAY: Words.days,
  HOUR: Words.hours,
  HOUR2: Words.hourUnit,
  MIN: Words.minutes,
  MIN2: Words.minuteUnit,
  SEC: Words.seconds,
  MONTH2: Words.months,
  BEFORE: Words.ago,
  AFTER: Words.later,
};

const RECHARGE_POINTS_TIP = 'N12000002';

/** Tables with a single row of settings, which is kept here. */
const settings = {
  ChrisCfg: 'ChristmasOthers',
  OrderC: 'OrderChallenge',
  guildOtherCfg: 'GuildOthers',
  farmFightOtherCfg: 'FlowerWarOther',
  DailyWaterCfg: 'ValleyWish',
  MatchOther: 'GuildCompetitionOther',
  Magic: 'Gilding',
  FlowerGod: 'FlowerGodOther',
  Tree: 'TreeV2',
  DFW: 'MonopolyOther',
} as const satisfies Record<string, TableName>;

/** What the game counts on. */
export const requiredRows = {
  commonConfig: Object.values(SettingId),
  settings: Object.values(settings),
  texts: [...Object.values(clientTexts), RECHARGE_POINTS_TIP],
};

/** What the constants take from the start-up configuration and the edition. */
export interface EditionFacts {
  extendsParams?: string | readonly (string | number)[];
  platform: string;
  isIos: boolean;
  isNovelapp: boolean;
}

type Named<Names, Value> = { [N in keyof Names]: Value };

interface GameConstants
  extends Named<typeof numbers & typeof wholeNumbers & typeof nameLimits, number>,
    Named<typeof lists, number[]>,
    Named<typeof clientTexts, string> {
  /** How long one step of water takes to come back (ms), and how much it is. */
  waterRecoveryTime: number;
  waterRecoveryCount: number;
  rabbitMax: number;
  MaxLevel: number;
  rpTip: string;
  /** Words to cover in players' names. */
  ErrorNameWord: string[];
  /** Power is always spent in the farm fight. */
  OpenPower: boolean;
  /** The right card is not on offer. */
  closeOne: boolean;
  /** 1: prices are shown as ten times the yuan, without a sign. */
  rechargeState: 0 | 1;
}

type Settings = { [S in keyof typeof settings]: Cfg<(typeof settings)[S]> };

const constants = {
  ShowGuildStorage: false,
  /** A list that is not virtual fills itself over `MaxTurn` frames from this many items on. */
  MaxList: 106,
  MaxTurn: 20,
  /** The task after which customers come to the garden. */
  customerNPCShowTask: MainTask.Customers,
  MoneyStr: '￥',

  get Language(): string {
    return language.code;
  },
  get LanguageSuffix(): string {
    return language.suffix;
  },

  startup(cfg: ConfigCenter, edition: EditionFacts): void {
    const param = paramsOf(cfg);
    const [minutes, count] = param(SettingId.Water).split(',');
    const switches = edition.extendsParams ?? '';
    Object.assign(this, {
      ...mapValues(numbers, (id) => Number(param(id))),
      ...mapValues(wholeNumbers, (id) => whole(param(id))),
      ...mapValues(lists, (id) => listOf(param(id), id)),
      ...mapValues(settings, (name) => firstRow(cfg, name)),
      waterRecoveryTime: Number(minutes) * 60_000,
      waterRecoveryCount: Number(count),
      rabbitMax: cfg.table('Monster').getValue(1)?.limit ?? 50,
      MaxLevel: cfg.rows('UserLevel').at(-1)?.level ?? 0,
      OpenPower: isOn(switches[0]),
      closeOne: isOn(switches[1]),
      rechargeState: edition.platform === 'tt' && edition.isIos && !edition.isNovelapp ? 1 : 0,
      rpTip: cfg.getCNValue(RECHARGE_POINTS_TIP),
      ErrorNameWord: param(SettingId.CoveredWords)
        .split(',')
        .filter((word) => word !== ''),
    });
    this.resetLanguage(cfg);
  },

  resetLanguage(cfg: ConfigCenter): void {
    const param = paramsOf(cfg);
    Object.assign(this, {
      ...mapValues(clientTexts, (key) => cfg.getCNValue(key)),
      ...mapValues(nameLimits, (id) => whole(param(id))),
    });
  },
};

/** The constants of the game. `startup` reads them from the tables once, before any screen opens. */
export const Config = constants as typeof constants & Readonly<GameConstants & Settings>;

function mapValues<K extends string, V, R>(map: Readonly<Record<K, V>>, read: (value: V) => R): Record<K, R> {
  return Object.fromEntries(Object.entries<V>(map).map(([key, value]) => [key, read(value)])) as Record<K, R>;
}

/** Reads a setting as text. One that is missing is logged and counts as empty. */
function paramsOf(cfg: ConfigCenter): (id: number) => string {
  return (id) => {
    const row = cfg.row('CommonConfig', id);
    if (!row) Loggers.error(`CommonConfig has no row ${id}`);
    return String(row?.param ?? '');
  };
}

function listOf(param: string, id: number): number[] {
  const list: unknown = StringUtil.$jsonToArray(param);
  if (Array.isArray(list)) return list;
  Loggers.error(`CommonConfig ${id} is no list`);
  return [];
}

function firstRow<N extends TableName>(cfg: ConfigCenter, name: N): Cfg<N> {
  const row = cfg.table(name).getValue(1);
  if (!row) Loggers.error(`${name} has no row 1`);
  return row ?? ({} as Cfg<N>);
}

/** The whole number that a text begins with. */
const whole = (text: string): number => Number.parseInt(text, 10);

const isOn = (value: string | number | undefined): boolean => whole(String(value)) === 1;
