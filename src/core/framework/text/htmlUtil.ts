import { itemName } from './clientTexts';
import { StringUtil } from './stringUtil';

export const TextColor = {
  Red: '#FF0000',
  Green: '#00CC00',
  Pink: '#FF7182',
  Blue: '#3AC1FE',
  Green_white: '#8AE83C',
  White: '#FFFFFF',
  Brown: '#67230D',
  PurPle: '#FF00FF',
} as const;

/** Outline colours of the guild leagues, lowest first. */
export const GuildRankColor = {
  Bronze: '#B76E39',
  Sliver: '#3386B2',
  Gold: '#A3511E',
  Diamond: '#A622C4',
} as const;

const qualityColors = ['#8F853F', '#47A5B7', '#9C5CBE', '#FFA6B0', '#F99031'];

const references: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Builds the mark-up of coloured texts. */
export class HtmlUtil {
  /** For every text that a player wrote: in marked-up text it shows exactly as written. */
  static escape(text: string): string {
    return text.replace(/[&<>"]/g, (sign) => references[sign]);
  }

  static getColorText(text: string | number, color?: string | null): string {
    return color ? `<font color="${color}">${text}</font>` : String(text);
  }

  /** An amount against what is needed: green when it is enough. */
  static getNumText(have: number, need: number, short = false): string {
    const text = short || Number.isInteger(have) ? numberText(have, short) : have.toFixed(2);
    return `${HtmlUtil.getColorText(text, have < need ? TextColor.Red : TextColor.Green)}/${numberText(need, short)}`;
  }

  /** A count that must stay below a limit: green while it does. */
  static getAntiNumText(value: number, limit: number, short = false): string {
    return ratioText(value, limit, value < limit, short);
  }

  /** What is left of a total: green while anything is. */
  static getHaveNumText(value: number, total: number, short = false): string {
    return ratioText(value, total, value > 0, short);
  }

  static qualityColor(quality: number): string {
    return qualityColors[quality - 1] ?? TextColor.White;
  }

  /** "30 coins,2 roses" with the amounts in red. */
  static getCostItems(items: { entityID: string | number; value: string | number }[]): string {
    return items
      .map((item) => HtmlUtil.getColorText(item.value, TextColor.Red) + itemName(Number(item.entityID)))
      .join(',');
  }
}

const numberText = (value: number, short: boolean) => (short ? StringUtil.formatCount(value, 2) : String(value));

function ratioText(value: number, total: number, good: boolean, short: boolean): string {
  const color = good ? TextColor.Green : TextColor.Red;
  return `${HtmlUtil.getColorText(numberText(value, short), color)}/${numberText(total, short)}`;
}
