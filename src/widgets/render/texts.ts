import type { ItemInfo } from '../../core/config/itemInfo';
import { clientText, itemName } from '../../core/framework/text/clientTexts';
import { HtmlUtil, TextColor } from '../../core/framework/text/htmlUtil';
import { Words } from '../../core/framework/text/words';
import { PlatformEnum } from '../../core/platform/editions/platformEnum';
import { PlatformConfig } from '../../core/platform/platformConfig';
import { ExchangeLimitType } from '../../core/session/records/kinds';

const { All, DAY, WEEK, MONTH } = ExchangeLimitType;
/** Over which time a limit counts, alone and with a number. */
const limits: Record<number, { name: string; filled: string } | undefined> = {
  [All]: { name: Words.eventLimit, filled: Words.eventLimitAmount },
  [DAY]: { name: Words.dailyLimit, filled: Words.dailyLimitAmount },
  [WEEK]: { name: Words.weeklyLimit, filled: Words.weeklyLimitAmount },
  [MONTH]: { name: Words.monthlyLimit, filled: Words.monthlyLimitAmount },
};
const UNLIMITED = -1;

const red = (text: string | number, isRed: boolean) => HtmlUtil.getColorText(text, isRed ? TextColor.Red : null);

/** The editions that have notices of their own. */
const noticeCodes: Record<string, string | undefined> = {
  [PlatformEnum.PF_TT]: 'tt',
  [PlatformEnum.PF_IOS]: 'tt',
  [PlatformEnum.PF_PAZU]: 'pazu',
  [PlatformEnum.PF_MAVO]: 'mavo',
  [PlatformEnum.PF_VONQ]: 'vonq',
};

/** Style 1 tells the name first, 2 and 3 the amount. */
export function itemList(
  items: readonly Pick<ItemInfo, 'id' | 'count'>[],
  style: number,
  redNames = false,
  redCounts = false,
) {
  return items
    .map(({ id, count: amount }) => {
      const [name, count] = [red(itemName(id), redNames), red(amount, redCounts)];
      if (style === 1) return `${name}x${count}`;
      return style === 2 || style === 3 ? count + name : '';
    })
    .filter((text) => text !== '')
    .join(',');
}

export function getLimitTypeDes(type: number): string {
  const limit = limits[type];
  return limit ? clientText(limit.name) : '';
}

export function getLimitTypeDes2(type: number, value: string | number): string {
  const limit = limits[type];
  return limit ? clientText(limit.filled, value) : '';
}

/** How often something can still be exchanged. */
export function getLimitCountDes(type: number, limit: number, used: number, keepsBreak = true): string {
  if (type === All && limit === UNLIMITED) return '';
  const text = getLimitTypeDes2(type, `${red(limit - used, used === limit)}/${limit}`);
  return keepsBreak ? text : text.replace('<br>', '');
}

/** The name of one of several days in a row. */
export const dayWords = (day: number, today: number): string =>
  day === today ? clientText(Words.today) : clientText(Words.dayNumber, day);

/** The edition by which notices are chosen. */
export const getNoticeAndRunType = (): string => noticeCodes[PlatformConfig.platform] ?? 'wx';
