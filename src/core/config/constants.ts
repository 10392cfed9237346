import { Loggers } from '../framework/log/loggers';
import { language } from '../framework/text/clientTexts';
import { MainTask } from './limits';
import { SettingId } from './settings';
import type { ConfigCenter } from './tableCentre';
import type { Cfg, TableName } from './tables';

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
  texts: [RECHARGE_POINTS_TIP],
};

/** What the constants take from the start-up configuration and the edition. */
export interface EditionFacts {
  extendsParams?: string | readonly (string | number)[];
  platform: string;
  isIos: boolean;
  isNovelapp: boolean;
}

interface GameConstants {
  rabbitMax: number;
  MaxLevel: number;
  rpTip: string;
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
    const switches = edition.extendsParams ?? '';
    Object.assign(this, {
      ...Object.fromEntries(Object.entries(settings).map(([name, table]) => [name, firstRow(cfg, table)])),
      rabbitMax: cfg.table('Monster').getValue(1)?.limit ?? 50,
      MaxLevel: cfg.rows('UserLevel').at(-1)?.level ?? 0,
      OpenPower: isOn(switches[0]),
      closeOne: isOn(switches[1]),
      rechargeState: edition.platform === 'tt' && edition.isIos && !edition.isNovelapp ? 1 : 0,
      rpTip: cfg.getCNValue(RECHARGE_POINTS_TIP),
    });
  },
};

/** The constants of the game. `startup` reads them from the tables once, before any screen opens. */
export const Config = constants as typeof constants & Readonly<GameConstants & Settings>;

function firstRow<N extends TableName>(cfg: ConfigCenter, name: N): Cfg<N> {
  const row = cfg.table(name).getValue(1);
  if (!row) Loggers.error(`${name} has no row 1`);
  return row ?? ({} as Cfg<N>);
}

const isOn = (value: string | number | undefined): boolean => Number.parseInt(String(value), 10) === 1;
