import { clientText } from '../../core/framework/text/clientTexts';
import { HtmlUtil } from '../../core/framework/text/htmlUtil';
import { Mgr } from '../../core/session/locator/mgr';
import type { Star } from './flowerStarInfo';

const TEXTS = ['CN_213', 'CN_214', 'CN_215', 'CN_216', 'CN_217', 'CN_218'] as const;

/** What a star does, with its value in the colour that tells how rare it is. */
export function starText({ additionType, value }: Pick<Star, 'additionType' | 'value'>): string {
  const key = TEXTS[additionType - 1];
  return key ? clientText(key, HtmlUtil.getColorText(value, Mgr.cfg.getStarColor(additionType, value))) : '';
}
